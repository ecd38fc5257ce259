namespace Trovanites.Game;

/// An idle motion without end, on unscaled time.
public abstract class LoopedEffect : Component
{
    public bool playOnEnable;
    protected Sequence? sequence;

    public bool IsPlaying => sequence != null;

    protected abstract Sequence Build();
    protected abstract void Rest();

    public void PlayEffect()
    {
        if (GameObject.ActiveInHierarchy) Begin();
    }

    void Begin()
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

    protected override void OnEnabled() { if (playOnEnable) PlayEffect(); }
    protected override void OnDisabled() { if (playOnEnable) StopEffect(); }
    protected override void OnDestroyed() => Tweens.Kill(this);
}
