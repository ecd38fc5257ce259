/*
 * Builds what a fever adds to the rail: a panel behind the orbs, a header with time and score, and
 * a dark overlay that carries the countdown effect. AddFeverGround runs within AddGround,
 * AddFeverScreen later from Build. All three start hidden; ShowExpanded switches panel and header,
 * ToggleOrbFeverOverlay the overlay.
 */
namespace Trovanites.Game;

/// The long rail covers the open menu's place, smaller than usual so that nine rows have room.
partial class OrbsRailUIView
{
    const float ExpandedSize = 0.78f, ExpandedY = 548, FeverPictureY = -1216, FeverPanelY = -1127, FeverPanelHeight = 1615, FeverPanelWidth = 1400, FeverHeaderY = -392;
    const float CoverAwayY = -2300, FeverDark = 0.6f;

    RectTransform railRoot = null!;
    GameObject dock = null!, rail = null!, feverGround = null!, feverHeader = null!;
    OrbFeverCountdownEffect orbFeverCountdownEffect = null!;
    ProgressBar orbFeverCountdownBar = null!;
    Text orbFeverCountdownText = null!, orbFeverScoreText = null!;
    Image orbFeverScoreBackground = null!, orbFeverScoreFlashImage = null!, orbFeverOverlay = null!;
    float coverStartY;

    /// Behind the orbs.
    void AddFeverGround(Transform ground)
    {
        var panel = ground.Picture("kit/panel", 0, FeverPanelY, FeverPanelWidth, FeverPanelHeight);
        panel.TakesInput = true;
        // Positions in the panel count from its middle: the effect sits at the lower edge, 1615 /
        // 2 = 807.5 down, and the picture below at -1216 + 1127 = -89.
        panel.Transform.Effect("rail-fever", 0, -FeverPanelHeight / 2, playsWhenShown: true);
        panel.Transform.Picture("rail/fever", 0, FeverPictureY - FeverPanelY);
        feverGround = panel.Hidden().GameObject;
    }

    /// Time and score above the orbs, and the dark before and after.
    void AddFeverScreen(RectTransform root)
    {
        railRoot = root;
        // Kept before a fever moves the cover to CoverAwayY, since Shrink brings it back to this
        // height.
        coverStartY = bottomCoverRectTransform.AnchoredPosition.Y;
        var header = root.Group("Fever", 0, FeverHeaderY);
        feverHeader = header.Hidden().GameObject;
        header.Picture("icons/time", -590, 0, 84, 84);
        orbFeverCountdownBar = header.Bar(-255, 0, 560, 64, "kit/bar-boss");
        orbFeverCountdownText = orbFeverCountdownBar.Transform.Label("", 0, 0, TextKind.Title);
        orbFeverScoreBackground = header.Picture("kit/pill", 340, 0, 560, 100);
        orbFeverScoreText = orbFeverScoreBackground.Transform.Label("", 0, 2, TextKind.Title, Palette.Gold, width: 500);
        orbFeverScoreFlashImage = orbFeverScoreBackground.Transform.Glow("effects/glow", 0, 0, 900, 320);
        orbFeverOverlay = root.Surface(Color.Black, 0, FeverPanelY, FeverPanelWidth, FeverPanelHeight).Hidden();
        // While the overlay is active it takes the taps meant for the orbs beneath, so they can't
        // be fired before the fever starts or after it ends.
        orbFeverOverlay.TakesInput = true;
        orbFeverCountdownEffect = OrbFeverCountdownEffect.Build(orbFeverOverlay.Transform);
        orbFeverCountdownEffect.GameObject.SetActive(false);
    }
}
