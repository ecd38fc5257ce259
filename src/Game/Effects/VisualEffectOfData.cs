/*
 * Adds typed data to an effect. The typed PlayEffect stores the data and the typed handlers before
 * it starts the run, and each moment reaches the plain listeners before the typed ones.
 */
namespace Trovanites.Game;

/// An effect that is told what to show each time.
public abstract class VisualEffect<T> : VisualEffect
{
    protected Action<VisualEffect<T>>? onCompleteGenericHandler, onTriggerGenericHandler;

    public T EffectData { get; private set; } = default!;

    public virtual void SetData(T effectData) => EffectData = effectData;

    public virtual void PlayEffect(T data, Action<VisualEffect<T>>? onCompleteHandler, Action<VisualEffect<T>>? onTriggerHandler)
    {
        SetData(data);
        (onCompleteGenericHandler, onTriggerGenericHandler) = (onCompleteHandler, onTriggerHandler);
        // The nulls drop plain handlers left by an earlier run, so that they do not hear of this
        // one.
        Begin(null, null);
    }

    public override void InvokeTriggerEvent()
    {
        base.InvokeTriggerEvent();
        onTriggerGenericHandler.Raise(this);
    }

    public override void InvokeCompleteEvent()
    {
        base.InvokeCompleteEvent();
        onCompleteGenericHandler.Raise(this);
    }
}
