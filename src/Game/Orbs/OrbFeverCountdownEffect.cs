/*
 * Plays the countdown as a string of tween sequences on unscaled time. PlayCountdown resets the
 * pictures and turns them in, StartCountdown starts itself again for each lower number, and
 * EndCountdown fades everything out and sets IsCompleted. All sequences carry this component as
 * their id, so one Kill stops the countdown at any stage.
 */
namespace Trovanites.Game;

/// 3, 2, 1: the opening of an orb fever.
public sealed partial class OrbFeverCountdownEffect : Component
{
    const float Beat = 1, Step = 0.1f, Turn = 0.2f, NumberSize = 1.5f, BottomAlpha = 0.5f;

    Transform background = null!;
    Image bottomLayer = null!, topLayer = null!;
    Text countdownText = null!;
    int countdown, currentCount;
    Vector3 backgroundInitialAngle;

    /// It has faded out.
    public bool IsCompleted { get; private set; }

    protected override void OnCreated() => backgroundInitialAngle = background.LocalEuler;
    protected override void OnDestroyed() => Tweens.Kill(this);

    public void PlayCountdown()
    {
        // A replay must stop the old run first, or its callbacks would go on changing the number.
        Tweens.Kill(this);
        IsCompleted = false;
        ShowCount(countdown);
        Transform.LocalScale = Vector3.Zero;
        background.LocalEuler = backgroundInitialAngle;
        topLayer.SetAlpha(1);
        bottomLayer.SetAlpha(BottomAlpha);
        countdownText.SetAlpha(0);
        Tweens.Sequence().Unscaled().Id(this)
            .Append(Transform.ScaleTo(1, Turn)).Join(background.LocalRotateTo(-675, Turn))
            .Call(() => countdownText.SetAlpha(1))
            .Append(countdownText.Transform.ScaleTo(1, Step))
            .Call(Tick)
            .OnComplete(StartCountdown);
    }

    void StartCountdown()
    {
        // From 3 this runs two rounds, to 2 and to 1; the third call ends it, so 0 is not shown.
        if (currentCount <= 1) { EndCountdown(); return; }
        Tweens.Sequence().Unscaled().Id(this)
            .Interval(Beat - 2 * Step)
            .Append(background.RotateBy(-90, Step)).Join(countdownText.Transform.ScaleTo(0, Step))
            .Call(() => { ShowCount(currentCount - 1); Tick(); })
            .Append(countdownText.Transform.ScaleTo(1, Step))
            .OnComplete(StartCountdown);
    }

    void EndCountdown() => Tweens.Sequence().Unscaled().Id(this)
        .Interval(Beat - 2 * Step)
        .Append(background.LocalRotateTo(-720, Turn)).Join(Transform.ScaleTo(0, Turn))
        .Join(bottomLayer.FadeTo(0, Turn)).Join(topLayer.FadeTo(0, Turn)).Join(countdownText.FadeTo(0, Turn))
        .OnComplete(() => IsCompleted = true);

    void ShowCount(int count)
    {
        currentCount = count;
        countdownText.Value = count.ToString();
        // Starts too large; the step that follows brings it down to 1.
        countdownText.Transform.LocalScale = new(NumberSize);
    }

    static void Tick() => AudioManager.Instance.PlayAudio(AudioItem.SFX_ORB_FEVER_COUNTDOWN);
}
