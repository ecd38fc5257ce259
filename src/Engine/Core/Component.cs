namespace Trovanites.Engine;

public abstract class Component : EngineObject
{
    bool enabled = true;
    internal readonly ComponentType Type;
    internal bool Created, InEffect, Started, StartQueued;
    /// Frame in which the component came into effect after the update phase had begun.
    internal long AppearedIn = -1;
    internal int RoutineCount;

    protected Component() => Type = ComponentType.Of(GetType());

    public GameObject GameObject { get; internal set; } = null!;
    public Transform Transform => GameObject.Transform;
    public RectTransform Rectangle => GameObject.Rectangle;

    /// Off: no `OnUpdate`, no drawing, no input. Routines go on.
    public bool Enabled
    {
        get => enabled;
        set { enabled = value; RefreshEffect(); }
    }

    /// Enabled, and the object shown with all its parents.
    public bool IsInEffect => InEffect && !Destroyed;

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnAppPaused(bool paused) { }
    protected internal virtual void OnAppQuit() { }

    public T? Get<T>() where T : class => GameObject.Get<T>();

    public Routine StartRoutine(IEnumerator<Wait> steps) => GameObject.Engine.Routines.Start(this, steps);
    public void StopRoutines() => GameObject.Engine.Routines.StopAll(this);

    /// Housekeeping timers on game time: they go on while the object is hidden. Pass method groups, not lambdas.
    public void Call(Action method, float delay) => GameObject.Engine.Calls.Add(this, method, delay, 0);
    public void Repeat(Action method, float first, float period) => GameObject.Engine.Calls.Add(this, method, first, period);
    public void CancelCalls(Action method) => GameObject.Engine.Calls.Cancel(this, method);

    public void Destroy()
    {
        if (!Destroyed) GameObject.Engine.Lifecycle.Destroy(this);
    }

    internal void RefreshEffect()
    {
        if (!Created || Destroyed) return;
        bool now = enabled && GameObject.ActiveInHierarchy;
        if (!GameObject.ActiveInHierarchy && RoutineCount > 0) StopRoutines();
        if (now == InEffect) return;
        InEffect = now;
        GameObject.Engine.Lifecycle.EffectChanged(this, now);
    }

    public override string ToString() => $"{GameObject} ({GetType().Name})";
}
