namespace Trovanites.Game;

/// Particles that begin and end together and may grow and shrink.
public sealed class ParticleSubEffect : DelayedStopSubEffect
{
    /// All on it and below it, unless others are named.
    public ParticleSystem[] particleSystems = [];
    public float scaleDuration, scaleEndDelayDuration;
    public Vector3 startScale = Vector3.One, endScale = Vector3.One;
    public Ease scaleEasing = Ease.Linear;

    public ParticleSystem[] GetParticleSystems => particleSystems;

    protected override void OnCreated()
    {
        if (particleSystems.Length == 0) particleSystems = EffectTemplates.Systems(GameObject);
    }

    /// What lies below it is shown only after it, and can't be played before.
    protected override void OnEnabled()
    {
        if (playOnEnable) foreach (var system in particleSystems) system.PlaysWhenShown = true;
        base.OnEnabled();
    }

    public override void Init() { }

    public override void Play()
    {
        foreach (var system in particleSystems) system.Play();
    }

    public override void Kill()
    {
        foreach (var system in particleSystems) system.Stop();
    }

    Tween ScaleTo(Vector3 scale, float duration) => Transform.ScaleTo(scale, duration).Ease(scaleEasing).Id(this);

    /// Along a flight; it ends as it began.
    public override void PlayScaleStart(float duration)
    {
        Transform.LocalScale = startScale;
        ScaleTo(endScale, duration).OnComplete(() => Transform.LocalScale = startScale);
    }

    public override void PlayScaleStart()
    {
        Transform.LocalScale = startScale;
        ScaleTo(endScale, scaleDuration);
    }

    public override void PlayScaleEnd() => Tweens.AfterReal(scaleEndDelayDuration, () =>
    {
        Transform.LocalScale = endScale;
        ScaleTo(startScale, scaleDuration);
    });

    public void PlayExtraScaleEnd(Vector3 scale, float scaleDuration, float delay) => Tweens.AfterReal(delay, () => ScaleTo(scale, scaleDuration)).Id(this);

    protected override void OnDestroyed() => Tweens.Kill(this);
}
