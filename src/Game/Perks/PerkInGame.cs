/*
 * Shows a charm at work. Perk.Activate assigns the charm and switches the object on, PlayEffect
 * rocks it, and a tap shows the time left for a moment. When the charm ends, Perk.Deactivate stops
 * the rocking, starts the leaving sequence and takes the charm away; the sequence ends in Reset,
 * which puts all parts back and switches the object off. Tweens carry the id of this, perkPivot or
 * timer, so that each kind can be killed without the others.
 */
namespace Trovanites.Game;

/// A charm that acts hangs over the battle. A tap tells how long it still does.
public sealed partial class PerkInGame : Component, IPointerClick
{
    public const float SquashTime = 0.25f, ReleaseTime = 0.1f;
    const float Swing = 10;
    const float Sink = 50, SinkTime = 0.25f, ShadowTime = 0.15f, LeaveHeight = 1500, LeaveTime = 0.4f;
    const float TimeStays = 2, TimeFades = 0.3f, PlateAlpha = 0.5f, ShadowZ = 0.01f;

    static readonly Vector3 Squashed = new(1.15f, 0.85f, 1);

    SpriteRenderer perkImage = null!, shadow = null!, timerBackground = null!;
    Transform perkWithTimer = null!, perkPivot = null!;
    GameObject timer = null!;
    Text timerText = null!;
    ParticleSystem particleEffect = null!;
    Vector3 initialPosition, shadowInitialPosition;
    Perk? assignedPerk;
    /// <summary>
    /// Set only while the figure is leaving.
    /// </summary>
    Sequence? deactivateSequence;

    /// Where it hangs, wherever it may be just now.
    public Vector3 Home => Transform.Parent!.ToWorld(initialPosition);
    public Transform PerkPivot => perkPivot;
    /// Its width on the battle ground.
    public float Size => perkImage.Size.X;
    public bool IsDeactivating { get; set; }

    /// One that is just leaving is back at once.
    public void AssignPerk(Perk? perk)
    {
        assignedPerk = perk;
        // Deactivate passes null just after the leaving has begun, so the picture must stay as it
        // is until it is gone.
        if (perk == null) return;
        perkImage.Sprite = perk.IconSprite;
        perkImage.Color = Color.White;
        // Completing the sequence runs Reset, which switches the object off. Perk.Activate
        // therefore switches it on after this call, not before.
        deactivateSequence?.Complete();
    }

    protected override void OnUpdate()
    {
        if (assignedPerk != null && timer.ActiveSelf) timerText.Value = DateTimeEx.SecondsToHourMinutesString(assignedPerk.DurationRemaining);
    }

    public void OnPointerClick(PointerEvent e) => OnClicked();

    void OnClicked()
    {
        // One that is leaving has no charm any more and tells no time.
        if (assignedPerk == null) return;
        HUDUIManager.Instance.CloseDialogues();
        // A tap while the plate still shows starts its time anew: without this the earlier fade
        // would go on and hide it too soon. The alphas are set back because that fade may have
        // begun.
        Tweens.Kill(timer);
        timerBackground.SetAlpha(PlateAlpha);
        timerText.SetAlpha(1);
        timer.SetActive(true);
        // Both fades start after 2 seconds and take 0.3, so the plate is gone 2.3 seconds after
        // the last tap.
        Tweens.Sequence().Id(timer).Insert(TimeStays, timerBackground.FadeTo(0, TimeFades)).Insert(TimeStays, timerText.FadeTo(0, TimeFades)).OnComplete(() => timer.SetActive(false));
    }

    /// Rocks until it is stopped.
    public void PlayEffect()
    {
        StopEffect();
        perkPivot.LocalEuler = Vector3.Zero;
        // Half a swing first, from 0 to -10 degrees in 0.5 seconds, then the full 20 degrees to
        // the other side in 1 second, back and forth without end. The second tween needs the id as
        // well, or StopEffect couldn't find it.
        perkPivot.LocalRotateTo(-Swing, 0.5f).Ease(Ease.InOutSine).Id(perkPivot).OnComplete(() =>
            perkPivot.LocalRotateTo(Swing, 1).Ease(Ease.InOutSine).Loops(-1, LoopType.Yoyo).Id(perkPivot));
    }

    /// <summary>
    /// Leaves the pivot at the angle it has just then; PlayEffect and Reset set it straight.
    /// </summary>
    public void StopEffect() => Tweens.Kill(perkPivot);
    public void PlayParticleEffect() => particleEffect.Play();

    /// The weight of what lands.
    public static Tween Squash(Transform what, float duration, float scale = 1) => what.ScaleTo(Squashed * scale, duration).Ease(Ease.OutCubic);

    public void DeactivateAnimation()
    {
        IsDeactivating = true;
        // Squash and release, a hop to 50 below while the shadow sinks along, squash and release
        // again, then up and away. That takes 0.25 + 0.1 + 0.25 + 0.25 + 0.1 + 0.4 = 1.35 seconds.
        // The shadow goes off before the rise, as it would be carried up with the root.
        deactivateSequence = Tweens.Sequence().Id(this).Append(Squash(perkPivot, SquashTime)).Append(perkPivot.ScaleTo(1, ReleaseTime))
            .Append(perkWithTimer.LocalJump(new(0, -Sink, 0), 80, 1, SinkTime)).Join(shadow.Transform.LocalMoveYTo(shadowInitialPosition.Y - Sink, ShadowTime))
            .Append(Squash(perkPivot, SquashTime)).Append(perkPivot.ScaleTo(1, ReleaseTime)).Call(() => shadow.GameObject.SetActive(false))
            .Append(Transform.LocalMoveYTo(LeaveHeight, LeaveTime).Ease(Ease.OutCubic)).OnComplete(Reset);
    }

    void Reset()
    {
        // From here on AssignPerk has nothing to complete.
        deactivateSequence = null;
        // Undoes all that the sequence and the rocking moved, since the same object is used again
        // for the next run.
        Transform.LocalPosition = initialPosition;
        perkWithTimer.LocalPosition = Vector3.Zero;
        shadow.Transform.LocalPosition = shadowInitialPosition;
        shadow.GameObject.SetActive(true);
        perkPivot.LocalEuler = Vector3.Zero;
        timer.SetActive(false);
        GameObject.SetActive(false);
        IsDeactivating = false;
    }

    /// Behind the scene, or back into the battle.
    public void PrestigeLayering(bool on, float zPos)
    {
        perkImage.Layer = shadow.Layer = on ? SortingLayer.Background : SortingLayer.Characters;
        // In the battle both get back the depths they were built with, 0 and ShadowZ.
        perkImage.Transform.SetLocalPositionZ(on ? zPos : 0);
        shadow.Transform.SetLocalPositionZ(on ? zPos : ShadowZ);
        perkImage.TakesInput = !on;
        // The plate and its text keep their layer, so they would stay in front of the scene.
        if (on) timer.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        // One for each id in use: leaving, rocking and the timer's fade. Any left running would
        // touch destroyed objects.
        foreach (object key in (ReadOnlySpan<object>)[this, perkPivot, timer]) Tweens.Kill(key);
    }
}
