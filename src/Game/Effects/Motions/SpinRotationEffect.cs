namespace Trovanites.Game;

/// Turns about itself without end.
public sealed class SpinRotationEffect : Component
{
    const float QuickestTurn = 0.5f;

    public float rotateSpeed = 10, duration = 1;
    public bool playOnAwake, randomDirection;

    protected override void OnStart()
    {
        if (playOnAwake) PlayEffect();
    }

    /// `rotateSpeed` degrees in `duration` seconds.
    public void PlayEffect()
    {
        float angle = randomDirection ? EffectRandom.Range(-rotateSpeed, rotateSpeed) : rotateSpeed, time = randomDirection ? EffectRandom.Range(QuickestTurn, duration) : duration;
        // A whole turn ends where it began. An angle that grew for weeks would lose its decimals.
        Transform.RotateBy(MathF.CopySign(360, angle), time * 360 / MathF.Abs(angle)).Ease(Ease.Linear).Unscaled().Id(this).Loops(-1);
    }

    public void StopEffect()
    {
        Tweens.Kill(this);
        GameObject.SetActive(false);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
