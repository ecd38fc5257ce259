/*
 * Opens a portal, slides the tunnel past the floating heroes and hands the battle back when they
 * land. Init has to run before PlayEffect, because it sets the place, the starting scale and the
 * spinning discs. PlayEffect puts the journey on one sequence and the heroes' floating on a delay
 * of its own. Arrive is the last step: it wakes the heroes, clears the warp flag and hides the
 * object.
 */
namespace Trovanites.Game;

/// The portal of a beaten void monster: it carries the heroes to a far stage. Its end lets the battle go on.
public sealed partial class VoidWarpEffect : Component
{
    const float FloatAfter = 1, OpenTime = 1, OpenBy = 0.4f, FillTime = 0.7f, TravelTime = 3, TravelWay = -10000;
    /// <summary>
    /// The names with At count seconds from the start of the sequence. LandAt has to stay OpenTime
    /// + TravelTime, 1 + 3 = 4, so that Arrive comes as the slide ends.
    /// </summary>
    const float StarsAt = 1.35f, GroundChangesAt = 2.8f, RailReturnsAt = 3.5f, LandAt = 4, SafeFor = 5;

    GameObject tunnel = null!;
    SpriteRenderer portalBg = null!, portalMid = null!;
    Transform portalParent = null!;

    public Transform ThisTransform => Transform;

    public void Init(Transform initPos, Vector2 initSize)
    {
        // A run leaves the tunnel active, so it is hidden again before the portal opens anew.
        tunnel.SetActive(false);
        Transform.SetParent(initPos);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = new(initSize, 1);
        portalParent.LocalEuler = new(0, 55, 0);
        portalParent.LocalRotateTo(new Vector3(0, 45, 0), 0.7f);
        Spin(portalBg.Transform, 2);
        Spin(portalMid.Transform, 3);
    }

    /// <summary>
    /// Linear turns of 360 degrees that add up without end, so the disc never jumps back or slows.
    /// Only a kill ends them, which Arrive sees to.
    /// </summary>
    static void Spin(Transform disc, float lap)
    {
        disc.LocalEuler = Vector3.Zero;
        disc.RotateBy(360, lap).Ease(Ease.Linear).Loops(-1, LoopType.Incremental);
    }

    public void ToggleSortingLayer(bool on) => portalBg.Layer = portalMid.Layer = on ? SortingLayer.Default : SortingLayer.OnTop;

    public void PlayEffect()
    {
        // The heroes are looked up when the delay is over, so it is those present then who float.
        Tweens.AfterReal(FloatAfter, static () =>
        {
            foreach (var hero in HeroesManager.Instance.Heroes)
            {
                hero.PlayFloatAndHoldAnimation();
                hero.ToggleUI(false);
            }
        });
        var view = GameViewManager.Instance;
        // Read at the start, so the opening adds to the scale from Init: 0.3 grows to 0.7 in x and
        // y before the portal fills out to 1.
        var small = Transform.LocalScale;
        Tweens.Sequence()
            .Append(Transform.ScaleTo(small + new Vector3(OpenBy, OpenBy, 0), OpenTime))
            .CallAt(OpenTime, () =>
            {
                // At this moment the tunnel appears, the discs move to the top layer, and both the
                // growth to full scale and the slide to the left begin.
                tunnel.SetActive(true);
                ToggleSortingLayer(false);
                view.ChangePerksPetsLayering(true, 0);
            })
            .Insert(OpenTime, Transform.ScaleTo(Vector3.One, FillTime))
            .Insert(OpenTime, Transform.MoveXTo(TravelWay, TravelTime).Relative().Ease(Ease.InSine))
            .CallAt(StarsAt, static () => EffectManager.Instance.CreateVoidWarpStarsEffect(Vector3.Zero)?.SetActive(true))
            .CallAt(GroundChangesAt, () => view.SetBackgroundSprite(false))
            .CallAt(RailReturnsAt, () =>
            {
                OrbsRailUIView.Instance.ToggleOrbsBarOverlay(false);
                view.ChangePerksPetsLayering(false, 1001);
            })
            .CallAt(LandAt, Arrive);
    }

    void Arrive()
    {
        foreach (var hero in HeroesManager.Instance.Heroes)
        {
            hero.TogglePauseAnimation(false);
            hero.ToggleUI(true);
            // The float took the place of the death pose, so a dead hero is put back into it. The
            // others cannot be hurt for 5 seconds after landing.
            if (hero.CurrentActionState == Hero.ActionState.Dead) hero.PlayDeathAnimationSpecial();
            else hero.ApplyTemporaryInvulnerability(SafeFor, true);
        }
        GameViewManager.Instance.IsWarpOpen = false;
        TutorialManager.Instance.MilestoneClaiming(on: false, toggleSwipe: false, holder: ScreenHolder.Warp);
        // The endless spins would outlive the run, and Init would add new ones to them next time.
        foreach (var part in (Transform[])[portalBg.Transform, portalMid.Transform, portalParent]) Tweens.Kill(part);
        GameObject.SetActive(false);
    }
}
