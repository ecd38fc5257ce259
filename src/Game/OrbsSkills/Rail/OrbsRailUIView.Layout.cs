/*
 * Builds the rail's whole object tree and hands its parts to the fields that the other methods
 * use. Build makes the layers in order: ground, ultimate buttons, overlay, then trails, flying
 * orbs and flying ultimates. AddGround fills the lowest layer with the dock, rail, glows, portal
 * and the containers for orbs and links, and ends with the bottom cover. The order of these calls
 * is the order of siblings, so moving one changes what overlaps what.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    /// <summary>
    /// Seven orbs 148 apart span 6 * 148 = 888, so a front at 444 centres the row. The rows are one
    /// orb height, 152, apart, and their middle is -678, where the rail's pictures sit.
    /// </summary>
    const float Front = 444, UpperRow = -602, LowerRow = -754;

    static readonly Template<ParticleSystem> TrailTemplate = new("rail/trail", () => RailPicture.AddEffect(null!, "rail-trail", playsWhenShown: true));

    RectTransform bottomCoverRectTransform = null!;
    Transform orbViewsContainerTransform = null!, orbChainsContainerTransform = null!, orbParticleContainerTransform = null!, orbParticleTrailContainerTransform = null!;

    /// On a canvas that covers the screen.
    public static OrbsRailUIView Build(Transform parent) => Templates.Build(() =>
    {
        var root = GameObject.Rect("Orb rail", parent);
        root.Rectangle.Fill();
        var view = root.Add<OrbsRailUIView>();
        (view.spawnInterval, view.maxOrbs) = (Content.Game.Rail.SpawnInterval, Content.Game.Rail.MaxOrbs);
        // Only the front is known here; OnCreated works out the other three from it.
        view.railPath = [default, default, default, new(Front, UpperRow, 0)];
        view.AddGround(RailPicture.Group(root.Transform, "Background"));
        view.heroUltimateUI = HeroUltimateUI.Build(root.Transform, LowerRow);
        // Spans -510 to -846, which covers both rows and ends where the bottom cover begins. It
        // has no picture, only the black set next.
        view.orbsBarOverlay = RailPicture.Add(root.Transform, "Overlay", null, new(0, -678), new(1080, 336)).Hidden();
        view.orbsBarOverlay.Color = Color.Black;
        view.orbParticleTrailContainerTransform = RailPicture.Group(root.Transform, "Trails");
        view.orbParticleContainerTransform = RailPicture.Group(root.Transform, "Flying orbs");
        view.ultiViewContainerTransform = RailPicture.Group(root.Transform, "Flying ultimates");
        return view;
    });

    void AddGround(Transform ground)
    {
        RailPicture.Add(ground, "Dock", "rail/dock", new(0, -707)).TakesInput = true;
        AddGauge(ground);
        RailPicture.Add(ground, "Rail", "rail/rail", new(0, -678));
        glowBackgroundEffect = RailPicture.Add(ground, "Glow", "effects/glow", new(0, -678), new(1300, 460)).Hidden();
        glowBackgroundEffect.Blend = Blend.Additive;
        // The order matters: ToggleGlowEffect's index 0 is the orb-speed power-up, 1 a pet's
        // effect and 2 a pet that brings orbs.
        glowEffects = [RailPicture.AddEffect(ground, "rail-quick", new(0, -678)), RailPicture.AddEffect(ground, "rail-pet", new(0, -678)), RailPicture.AddEffect(ground, "rail-many", new(0, -678))];
        (glowBackgroundGreen, countdownBarGreen) = (Color.Hex("#7ED957"), Color.Hex("#7ED957"));
        spawnCountdownBarImage = RailPicture.Add(ground, "Next orb", "rail/next", new(78, -678));
        // Filled, so that the bar can show a part of itself as the countdown runs.
        spawnCountdownBarImage.Kind = ImageKind.Filled;
        fairyPortalBackground = RailPicture.Add(ground, "Portal", "effects/glow", new(0, -678), new(900, 500)).Hidden();
        fairyPortalBackground.Color = Color.Hex("#FF8FB1");
        fairyPortalEffect = RailPicture.AddEffect(ground, "rail-portal", new(0, -678));
        fairyPortalParent = RailPicture.Group(ground, "Fairies", new(0, -678));
        orbViewsContainerTransform = RailPicture.Group(ground, "Orbs");
        orbChainsContainerTransform = RailPicture.Group(ground, "Links");
        // Comes last, to lie over the orbs and links added just before.
        AddBottomCover(ground);
    }

    /// The dock once more, where orbs wait for their way in.
    void AddBottomCover(Transform ground)
    {
        bottomCoverRectTransform = GameObject.Rect("BottomCover", ground).Rectangle;
        bottomCoverRectTransform.SetSize(1080, 114);
        // With a height of 114 it spans -846 to -960. The rail's path starts at -602 - 307 = -909,
        // behind this strip.
        bottomCoverRectTransform.AnchoredPosition = new(0, -903);
        bottomCoverRectTransform.GameObject.Add<Viewport>();
        // -903 + 196 = -707, the place of the dock in AddGround, so both pictures line up; move
        // them together.
        RailPicture.Add(bottomCoverRectTransform, "Dock", "rail/dock", new(0, 196)).TakesInput = true;
    }

    void AddGauge(Transform ground) => RailPicture.Add(ground, "Gauge", "rail/gauge", new(0, -485));
}
