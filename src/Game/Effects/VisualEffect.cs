/*
 * Keeps the shared state of one effect run. Begin stores the handlers of the run and marks it as
 * playing, and the two Invoke methods report its moments, first to the events and then to the
 * handlers. Nothing in this class fires those moments by itself, so a subclass or a caller has to.
 * Event listeners stay from run to run, while the handlers are replaced by the next Begin.
 */
namespace Trovanites.Game;

/// What can be played at a place, with moments that code waits for.
public abstract class VisualEffect : Component
{
    protected Action<VisualEffect>? onCompleteHandler, onTriggerHandler;
    protected Transform? originalParent;

    public event Action? OnComplete, OnTrigger;
    public event Action<VisualEffect>? OnCompleteEffect, OnTriggerEffect;

    public bool IsPlaying { get; private set; }
    /// Effects that face a target turn towards this point of the world.
    public Vector3 LookAtPosition { get; set; }

    public virtual void PlayEffect() => PlayEffect(null, null);
    public virtual void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler) => Begin(onCompleteHandler, onTriggerHandler);
    /// From `time` seconds on, where the effect can.
    public virtual void PlayFrom(float time, Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler) =>
        Begin(onCompleteHandler, onTriggerHandler);
    public virtual void StopEffect() { }

    protected void Begin(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler) =>
        (this.onCompleteHandler, this.onTriggerHandler, IsPlaying) = (onCompleteHandler, onTriggerHandler, true);

    public virtual void InvokeTriggerEvent()
    {
        OnTrigger.Raise();
        OnTriggerEffect.Raise(this);
        onTriggerHandler.Raise(this);
    }

    public virtual void InvokeCompleteEvent()
    {
        // Falls before anyone is told, so listeners already see the effect as finished.
        IsPlaying = false;
        OnComplete.Raise();
        OnCompleteEffect.Raise(this);
        onCompleteHandler.Raise(this);
    }

    /// Until `ResetParent`.
    public virtual void ChangeParent(Transform? newParent, bool worldPositionStays)
    {
        // Recorded only while none is held: after moves to A and then B, ResetParent still goes
        // back to the parent before A.
        if (!originalParent.Exists()) originalParent = Transform.Parent;
        Transform.SetParent(newParent, worldPositionStays);
    }

    public virtual void ResetParent()
    {
        if (originalParent.Exists()) Transform.SetParent(originalParent);
    }
}
