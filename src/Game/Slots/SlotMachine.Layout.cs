/*
 * Builds the machine in two steps, because what is created later lies on top. Build makes the
 * cabinet, reels and totals; the window then adds its own counters and buttons and calls
 * AddResults for tiles, jackpot, bubbles and flash. AddResults takes the number of tiles and glows
 * from slotColumns and wires the bubbles at its end, so it cannot come first. Init in turn needs
 * the button and panel made there.
 */
namespace Trovanites.Game;

partial class SlotMachine
{
    /// <summary>
    /// WindowHeight is three rows of SlotColumn.REWARD_SIZE_Y, 3 * 160.
    /// </summary>
    const float CabinetSize = 960, WindowWidth = 696, WindowHeight = 480, WindowY = -160, ReelStep = 226, JackpotY = 60, JackpotScale = 1.9f;
    const int Perks = 6;

    /// They stop one after another.
    static readonly (float Time, int Rows)[] Reels = [(1, 30), (1.3f, 38), (1.6f, 46)];

    internal SlotColumn[] slotColumns = [];
    internal SlotRewardDisplayItem[] normalResults = [], jackpotPerkResults = [];
    internal SlotRewardDisplayItem jackpotResult = null!;
    internal Text jackpotTitle = null!;
    internal ImageButton resultButton = null!;
    RectTransform cabinet = null!;
    GameObject rewardResultPanel = null!, normalResultPanel = null!, jackpotResultPanel = null!;
    Image normalRewardOverlay = null!, rewardOverlay = null!, flashBg = null!;
    Image[] normalGlows = [], jackpotBeams = [];
    RectTransform jackpotRays = null!;
    ParticleSystem[] jackpotBursts = [];
    ParticleSystem jackpotRain = null!;
    PrizePicture startIcon = null!;
    InfoBubble otherInfo = null!, buffInfo = null!;
    MaskInfoDialogue maskInfo = null!;

    public RectTransform Cabinet => cabinet;
    public SlotTotals Totals { get; private set; } = null!;

    /// `picture` draws what a sum's key stands for. `AddResults` follows when all is there that stands behind the shows.
    public static SlotMachine Build(RectTransform parent, float y, float totalsY, bool isEvent, Action<PrizePicture, int> picture)
    {
        var machine = parent.Group("Machine").Fill().GameObject.Add<SlotMachine>();
        var main = machine.Rectangle;
        var cabinet = machine.cabinet = main.Group("Cabinet", 0, y, CabinetSize, CabinetSize);
        cabinet.Picture("slots/machine-back");
        var window = cabinet.Group("Window", 0, WindowY, WindowWidth, WindowHeight);
        window.GameObject.Add<Viewport>();
        machine.slotColumns = [.. Reels.Select((reel, i) => SlotColumn.Build(window, (i - 1) * ReelStep, reel.Time, reel.Rows, isEvent))];
        // Added after the reels and before the front picture, so it dims the symbols but not the
        // frame.
        machine.normalRewardOverlay = window.Surface(Palette.Ink.WithAlpha(0), 0, 0, WindowWidth, WindowHeight);
        cabinet.Picture("slots/machine");
        machine.Totals = SlotTotals.Build(main, 0, totalsY, picture);
        return machine;
    }

    /// Covers the upper edge, for what is counted there.
    public static RectTransform Strip(RectTransform main, string name, float height)
    {
        const float Outside = 60;
        var strip = main.Group(name).Anchor(0.5f, 1);
        // For a height of 150 the panel is 210 high with its centre at -45, and so reaches from 60
        // above the edge to 150 below it. The extra 60 keeps its upper border out of sight.
        strip.Picture("kit/panel", 0, (Outside - height) / 2, 1120, height + Outside).KeepsAspect = false;
        return strip;
    }

    /// Counters come from above once the machine stands, and go before it: what grew and shrank with it would fly through the picture.
    public static void HideStrip(RectTransform strip) => strip.Hidden().SetAnchoredPositionY(StripHidden);

    public static void BringStrip(RectTransform strip, PopUp window)
    {
        // HideStrip leaves the strip switched off as well as moved up, so it has to be switched on
        // before it slides.
        strip.GameObject.SetActive(true);
        strip.AnchorYTo(0, StripTime).Unscaled().Id(window);
    }

    public void SendAway(float seconds, PopUp window, params ReadOnlySpan<Transform> counters)
    {
        foreach (var counter in (ReadOnlySpan<Transform>)[Totals.Transform, .. counters]) counter.ScaleTo(0, seconds).Unscaled().Id(window);
    }

    public void AddResults(RectTransform main)
    {
        // Results hang on main and not on the cabinet, so the window's height is worked out anew:
        // with the cabinet at 130 it is 130 - 160 = -30. The cabinet's shake therefore does not
        // move them.
        float y = cabinet.AnchoredPosition.Y + WindowY;
        var results = main.Group("Results").Fill();
        rewardResultPanel = results.GameObject;
        rewardOverlay = results.Surface(Color.Black.WithAlpha(0));
        rewardOverlay.Rectangle.Fill();
        // Made before the tiles, so that the glows lie behind them.
        normalGlows = [.. slotColumns.Select((_, i) => results.Glow("effects/glow", (i - 1) * ReelStep, y, 420, 420))];
        var tiles = results.Group("Tiles");
        normalResultPanel = tiles.GameObject;
        normalResults = [.. slotColumns.Select((_, i) => SlotRewardDisplayItem.Build(tiles, (i - 1) * ReelStep, y, false))];
        AddJackpot(results);

        maskInfo = MaskInfoDialogue.Build(main);
        otherInfo = InfoBubble.Build(main);
        buffInfo = InfoBubble.Build(main);
        // Made last, to cover even the bubbles when it turns white.
        flashBg = main.Surface(Color.White.WithAlpha(0));
        flashBg.Rectangle.Fill();
        // Reads the tile arrays and Totals, so they must be filled by now.
        WireInfo();
    }

    void AddJackpot(RectTransform results)
    {
        var panel = results.Group("Jackpot");
        jackpotResultPanel = panel.GameObject;
        jackpotRays = panel.Group("Rays", 0, JackpotY);
        jackpotRays.Glow("effects/glow", 0, 0, 1300, 1300).Color = Palette.Gold.WithAlpha(0.7f);
        jackpotRays.Picture("reveal/rays", 0, 0, 1500, 1500).Turning(30).Color = Palette.Gold.WithAlpha(0.6f);
        jackpotRain = panel.Effect("slot-jackpot-rain", 0, 1000);
        jackpotTitle = panel.Label("", 0, 480, 92, width: 1000);
        (jackpotTitle.GradientTop, jackpotTitle.GradientBottom) = (Color.White, Palette.Gold);
        var prize = panel.Group("Prize", 0, JackpotY);
        // The enlargement sits on the parent, which leaves the tile's own scale free for its
        // effects.
        prize.LocalScale = new(JackpotScale);
        jackpotResult = SlotRewardDisplayItem.Build(prize, 0, 0, true);
        // They start on one spot; PlacePerks spreads as many as are needed.
        jackpotPerkResults = [.. Enumerable.Range(0, Perks).Select(_ => SlotRewardDisplayItem.Build(panel, 0, JackpotY, true))];
        resultButton = panel.TextButton(Language.Get("UI_CLAIM", "game"), 0, -440, 420, 140).WayOut();
        // Belongs to results and not to the panel, because it must stay visible after HideJackpot
        // has switched the panel off.
        startIcon = PrizePicture.Build(results, 0, JackpotY, 190).Hidden();
        // Beams and bursts also stay outside the panel, since they play before ShowJackpot
        // switches it on.
        jackpotBeams = [results.Glow("reveal/cone", 0, 0, 460, 1900), results.Glow("reveal/cone", 0, 0, 460, 1900)];
        foreach (var beam in jackpotBeams) beam.Hidden().Color = Palette.Gold;
        jackpotBursts = [results.Effect("slot-jackpot-crash"), results.Effect("slot-jackpot-sparks")];
    }
}
