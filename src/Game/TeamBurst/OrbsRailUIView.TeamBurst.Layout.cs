/*
 * Builds the gauge and the rainbow that the other half of this class animates. AddTeamBurstGauge
 * sets up the filled bar, its glow, the segment for added charge and the mark; AddTeamBurstRainbow
 * makes the light behind a full gauge. Pivots matter here, as they fix the side from which each
 * piece grows or shrinks.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    const float TEAM_BURST_BAR_MAX = 1028, SegmentHeight = 18, GaugeY = -485;
    /// The mark's height over which its diamond lies on the bar.
    const float DiamondAt = 0.26f;

    /// <summary>
    /// The mark swells from the small size to the big one and back with each pulse. The rainbow's
    /// height is where its sweep ends.
    /// </summary>
    static readonly Vector2 TEAM_BURST_INDICATOR_SMALL = new(70, 129), TEAM_BURST_INDICATOR_BIG = new(70, 310), TEAM_BURST_RAINBOW = new(1500, 3500);

    Transform teamBurstBar = null!;
    /// Before the player has it, its place is plain.
    GameObject teamBurstParent = null!;
    ProgressBar teamBurstChargeProgressBar = null!;
    /// Its zero is the bar's left end, like that of `teamBurstBarSpecialParent`.
    RectTransform teamBurstIndicatorParent = null!, teamBurstProgressIndicator = null!, teamBurstBarSpecialParent = null!, teamBurstBarSpecialRect = null!;
    Image teamBurstFullBar = null!, teamBurstRainbow = null!;

    void AddTeamBurstGauge(Transform ground)
    {
        teamBurstBar = ground.Group("Team burst", 0, GaugeY);
        var gauge = teamBurstBar.Picture("rail/gauge").Transform;
        teamBurstParent = gauge.GameObject;
        var fill = gauge.Picture("rail/gauge-fill");
        fill.Kind = ImageKind.Filled;
        teamBurstChargeProgressBar = fill.GameObject.Add<ProgressBar>();
        teamBurstChargeProgressBar.bar = fill;
        teamBurstFullBar = gauge.Glow("rail/gauge-fill", 0, 0, 1060, 46);
        teamBurstFullBar.SetAlpha(0);
        // Half the bar's length to the left of its centre, so a position of share times
        // TEAM_BURST_BAR_MAX lies right on the bar.
        var leftEnd = gauge.Group("Left end", -TEAM_BURST_BAR_MAX / 2);
        teamBurstBarSpecialParent = leftEnd.Group("Added");
        // Hangs by its right end, so scaling it to zero draws the segment towards the new charge.
        teamBurstBarSpecialParent.Pivot = new(1, 0.5f);
        teamBurstBarSpecialRect = teamBurstBarSpecialParent.Surface(Color.White).Hidden().Rectangle.Anchor(0, 0.5f);
        // Fixed at the left, so the light runs from the old charge to the new one.
        teamBurstBarSpecialRect.Pivot = new(0, 0.5f);
        teamBurstIndicatorParent = leftEnd.Group("Mark").Hidden();
        var mark = teamBurstIndicatorParent.Picture("rail/gauge-mark");
        mark.KeepsAspect = false;
        teamBurstProgressIndicator = mark.Rectangle;
        teamBurstProgressIndicator.Pivot = new(0.5f, DiamondAt);
        teamBurstProgressIndicator.AnchoredPosition = default;
    }

    /// Over everything that belongs to the rail, up from its lower edge.
    void AddTeamBurstRainbow(Transform root)
    {
        teamBurstRainbow = root.Glow("rail/rainbow", 0, -960, TEAM_BURST_RAINBOW.X, 1);
        teamBurstRainbow.Rectangle.Pivot = new(0.5f, 0);
        // Starts flat; with the pivot at the lower edge, SweepRainbow only has to raise the
        // height.
        teamBurstRainbow.Rectangle.SizeDelta = TEAM_BURST_RAINBOW with { Y = 0 };
    }
}
