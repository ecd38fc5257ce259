/*
 * Builds the rail's objects in code and fills the fields that the rest of the class works with.
 * Build makes the root and lets AddGround lay the pictures, effects and containers of the rail
 * itself; overlays, flying things and the fever's screen follow. The order matters twice: what is
 * added later lies over what came before, and AddFeverScreen reads the position of the bottom
 * cover, which AddGround has to have made by then.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    /// <summary>
    /// Middle is halfway between the two rows: (-602 - 754) / 2 = -678. It has to move with them.
    /// </summary>
    const float Front = 444, UpperRow = -602, LowerRow = -754, Middle = -678, Width = 1080, Height = 336;

    static readonly Template<ParticleSystem> TrailTemplate = new("rail/trail", static () =>
    {
        // The particles run unscaled like the flight that moves them, so a changed game speed
        // doesn't pull trail and orb apart.
        var trail = GameObject.Rect("Trail").Add<ParticleSystem>();
        (trail.Settings, trail.Unscaled) = (ParticleSettings.Load("rail-trail"), true);
        return trail;
    });

    RectTransform bottomCoverRectTransform = null!;
    Transform chainEdges = null!, chainInsides = null!;
    Transform orbViewsContainerTransform = null!, orbChainsContainerTransform = null!, orbParticleContainerTransform = null!, orbParticleTrailContainerTransform = null!;

    /// On a canvas that covers the screen.
    public static OrbsRailUIView Build(Transform parent) => Templates.Build(() =>
    {
        var root = parent.Group("Orb rail").Fill();
        var view = root.GameObject.Add<OrbsRailUIView>();
        (view.spawnInterval, view.maxOrbs) = (Content.Game.Rail.SpawnInterval, Content.Game.Rail.MaxOrbs);
        view.railPath = [default, default, default, new(Front, UpperRow, 0)];
        view.AddGround(root.Group("Background"));
        view.heroUltimateUI = HeroUltimateUI.Build(root, LowerRow);
        view.orbsBarOverlay = root.Surface(Color.Black, 0, Middle, Width, Height).Hidden();
        // Trails come before the flying orbs, so an orb covers its own trail, and both pass over
        // the ultimates' bar and the overlay.
        view.orbParticleTrailContainerTransform = root.Group("Trails");
        view.orbParticleContainerTransform = root.Group("Flying orbs");
        view.ultiViewContainerTransform = root.Group("Flying ultimates", HeroUltimateUI.BAR_CLOSED_X, LowerRow);
        view.AddFeverScreen(root);
        view.AddTeamBurstRainbow(root);
        return view;
    });

    void AddGround(Transform ground)
    {
        var dockPicture = ground.Picture("rail/dock", 0, -707);
        dockPicture.TakesInput = true;
        dock = dockPicture.GameObject;
        AddFeverGround(ground);
        AddTeamBurstGauge(ground);
        rail = ground.Picture("rail/rail", 0, Middle).GameObject;
        glowBackgroundEffect = ground.Glow("effects/glow", 0, Middle, 1300, 460).Hidden();
        glowEffects = [ground.Effect("rail-quick", 0, Middle), ground.Effect("rail-pet", 0, Middle), ground.Effect("rail-many", 0, Middle)];
        glowBackgroundGreen = countdownBarGreen = Color.Hex("#7ED957");
        spawnCountdownBarImage = ground.Picture("rail/next", 78, Middle);
        // ShowCountdown reveals this picture bit by bit through FillAmount, which needs the filled
        // kind.
        spawnCountdownBarImage.Kind = ImageKind.Filled;
        fairyPortalBackground = ground.Glow("effects/glow", 0, Middle, 900, 500).Hidden();
        fairyPortalBackground.Color = Color.Hex("#FF8FB1");
        fairyPortalEffect = ground.Effect("rail-portal", 0, Middle);
        fairyPortalParent = ground.Group("Fairies", 0, Middle);
        (chainEdges, chainInsides) = (ground.Group("Chain edges"), ground.Group("Chain insides"));
        // Orbs lie over the chains' capsules and under the links. The bottom cover comes last, so
        // that it hides all of these where it lies.
        orbViewsContainerTransform = ground.Group("Orbs");
        orbChainsContainerTransform = ground.Group("Links");
        AddBottomCover(ground);
    }

    /// Under the orbs. All edges lie under all insides.
    public (Image[] Edges, Image[] Insides) AddChainFrame(int spans) =>
        ([.. Enumerable.Range(0, spans).Select(_ => OrbChain.BuildCapsule(chainEdges))], [.. Enumerable.Range(0, spans).Select(_ => OrbChain.BuildCapsule(chainInsides))]);

    /// The dock once more, over the place where orbs wait for their way in.
    void AddBottomCover(Transform ground)
    {
        bottomCoverRectTransform = ground.Group("BottomCover", 0, -903, Width, 114);
        bottomCoverRectTransform.GameObject.Add<Viewport>();
        // The offset of 196 in a group at -903 puts this picture at -707, right over the dock from
        // AddGround. If one of the three numbers changes, the others must follow, or the two
        // pictures no longer line up.
        bottomCoverRectTransform.Picture("rail/dock", 0, 196).TakesInput = true;
    }
}
