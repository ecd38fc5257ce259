namespace Trovanites.Game;

/// An idle motion without end, on unscaled time.
public abstract class LoopedEffect : Component
{
    public bool playOnEnable;
    protected Sequence? sequence;

    public bool IsPlaying => sequence != null;

    protected abstract Sequence Build();
    protected abstract void Rest();

    public virtual void PlayEffect()
    {
        if (GameObject.ActiveInHierarchy) Begin();
    }

    /// From its beginning if it moves, so that marks beside each other do it in step.
    public void Replay()
    {
        if (IsPlaying) Begin();
    }

    protected void Begin()
    {
        StopEffect();
        sequence = Build().Loops(-1).Unscaled().Id(this);
    }

    public void StopEffect()
    {
        Tweens.Kill(this);
        sequence = null;
        Rest();
    }

    /// Shown and moving, or hidden; also while its screen isn't seen.
    public void Toggle(bool on)
    {
        if (on == IsPlaying) return;
        GameObject.SetActive(on);
        Move(on);
    }

    /// Or at rest; also while its screen isn't seen.
    public void Move(bool on)
    {
        if (on == IsPlaying) return;
        if (on) Begin();
        else StopEffect();
    }

    /// What is built into a screen that stands already is enabled before it is told to play.
    protected override void OnStart() { if (playOnEnable && !IsPlaying) PlayEffect(); }
    protected override void OnEnabled() { if (playOnEnable) PlayEffect(); }
    protected override void OnDisabled() { if (playOnEnable) StopEffect(); }
    protected override void OnDestroyed() => Tweens.Kill(this);
}
