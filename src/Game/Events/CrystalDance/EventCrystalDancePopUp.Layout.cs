/*
 * Builds the crystal dance window: a vertical ladder of bars with a slot for each tier, a mark
 * that carries the score, the pig, a gem counter and two info boxes. AddLadder goes upwards and
 * calls AddTier at the top of each bar, so that index i means the same tier in every array. The
 * heights come from the same constants with which ShowLadder later moves the mark, so a change to
 * one needs the other.
 */
namespace Trovanites.Game;

partial class EventCrystalDancePopUp
{
    /// <summary>
    /// The event's tier and reward lists need at least this many entries, as ShowLadder and
    /// ShowTier index them by the parts built here.
    /// </summary>
    const int Tiers = 5;
    /// The mark's point lies this far above its place.
    const float MarkHeight = 62.5f, LadderX = -230, LadderY = -850, LadderWidth = 58, SlotX = 175;

    internal ProgressBar[] progressBars = [];
    ToggleImage bottomBar = null!, topBar = null!;
    internal RectTransform milestone = null!, scoreRect = null!;
    RectTransform milestoneBg = null!, pigImage = null!;
    internal GameObject milestoneBg2 = null!;
    GameObject infoBox = null!, pigInfoBox = null!;
    Text scoreText = null!, gemText = null!;
    GameObject[] rewardBgs = [], rewardClaimBgs = [], notifications = [];
    internal ImageButton[] rewardButtons = [];
    ToggleRichText[] rewardToggleTexts = [];
    ImageButton infoButton = null!, pigInfoButton = null!;
    BaseButton infoOverlay = null!;
    internal CanvasGroup gemTextParent = null!;
    Text[] milestoneTexts = [], gemTexts = [];

    public static EventCrystalDancePopUp Build() => PopUpFrame.Large<EventCrystalDancePopUp>(Words("UI_POPUP_CRYSTAL_DANCE_TITLE"), static pop =>
    {
        pop.EventCode = EventCode.CrystalDance;
        var panel = pop.Panel;
        pop.descText = panel.Label("", 0, -262, TextKind.Words, width: 820, height: 90);
        pop.countdownText = panel.Label("", 0, -336, TextKind.Note, width: 800);
        pop.infoButton = panel.InfoButton(-424, PopUpFrame.TitleY, 70);
        pop.AddLadder(panel.Group("Ladder", LadderX, LadderY));
        pop.AddPig(panel);
        pop.gemText = panel.Balance(Util.SpriteType.Gem, 0, 70, 340, 76);
        pop.gemTextParent = pop.gemText.Transform.Parent!.GameObject.Add<CanvasGroup>().Hidden();
        // Hidden and transparent: ShowClaimed first activates it, then fades it in. While it is
        // active the window cannot be closed.
        pop.gemTextParent.Alpha = 0;
        pop.AddBoxes();
    }, 1420);

    void AddLadder(RectTransform ladder)
    {
        // The ladder starts where the mark's point is at zero points: -544 + 62.5 = -481.5. After
        // the 25 high end piece and the first bar of 93, the first tier lies at -363.5, and the
        // later ones follow 166 apart.
        float y = MILESTONE_Y + MarkHeight;
        bottomBar = End(ladder, y + MILESTONE_ADD_Y3 / 2);
        y += MILESTONE_ADD_Y3;
        for (int i = 0; i < Tiers; i++)
        {
            float length = i == 0 ? MILESTONE_ADD_Y : MILESTONE_ADD_Y2;
            // Bars are placed by their middle, hence half the length.
            var bar = ladder.Bar(0, y + length / 2, LadderWidth, length);
            bar.Bar.FillMethod = FillMethod.Vertical;
            progressBars = [.. progressBars, bar];
            y += length;
            AddTier(ladder, y);
        }
        topBar = End(ladder, y + MILESTONE_ADD_Y3 / 2);
        milestone = ladder.Group("Mark");
        milestoneBg = milestone.Picture("events/dance-mark").Rectangle;
        // With the pivot at its bottom edge the mark flips around that edge, which PlaceMark makes
        // up for by raising it.
        milestoneBg.Pivot = new(0.5f, 0);
        milestoneBg2 = milestone.Picture("events/dance-mark-even", 0, MarkHeight).GameObject;
        // The outer group holds the fixed offset of 31, so PlaceMark can set the inner one by
        // itself: -5 there means 26 above the mark's place.
        scoreRect = milestone.Group("Score at", 0, 31).Group("Score");
        scoreText = scoreRect.Label("", 0, 0, TextKind.Number, width: 160);
    }

    /// Lit when the points have come so far.
    static ToggleImage End(Transform ladder, float y) => ladder.Plate(Palette.Raised, 0, y, LadderWidth, MILESTONE_ADD_Y3).Toggle(Palette.Gold, Palette.Raised);

    void AddTier(Transform ladder, float y)
    {
        ladder.Plate(Palette.Edge, 0, y, LadderWidth + 26, 10);
        var points = ladder.Label("", -LadderWidth / 2 - 30, y, TextKind.Number, align: TextAlign.Right, width: 130);
        var lit = points.GameObject.Add<ToggleRichText>();
        (lit.textLabel, lit.enabledTint) = (points, Palette.Gold);
        (milestoneTexts, rewardToggleTexts) = ([.. milestoneTexts, points], [.. rewardToggleTexts, lit]);

        // Positions here are relative to the ladder, so its own x is taken off: 175 + 230 = 405
        // puts the slot at 175 on the panel.
        var slot = ladder.Picture("kit/row", SlotX - LadderX, y, 560, 146).Transform;
        slot.Picture("icons/gem", -200, 0, 96, 96);
        gemTexts = [.. gemTexts, slot.Label("", -60, 0, TextKind.Heading, width: 180)];
        rewardBgs = [.. rewardBgs, slot.Picture("kit/lock", 160, 0, 60, 60).GameObject];
        var button = slot.TextButton(Words("UI_POPUP_CRYSTAL_DANCE_CLAIM"), 150, 0, 220, 108).WayOut();
        notifications = [.. notifications, button.Transform.Badge(98, 44, out _).GameObject];
        rewardButtons = [.. rewardButtons, button];
        // Slightly larger than the claim button and on the same spot, so it covers the button,
        // which stays active but disabled after a claim.
        var taken = slot.Plate(Palette.Raised, 150, 0, 226, 114);
        taken.Transform.Picture("events/check", 0, 0, 84, 84);
        rewardClaimBgs = [.. rewardClaimBgs, taken.GameObject];
    }

    void AddPig(RectTransform panel)
    {
        pigInfoButton = panel.Button<ImageButton>("events/pig", LadderX, LadderY + 425, 170, 170);
        pigInfoButton.Bouncing();
        // A large copy over the small button. Half the height of popMain turns a distance from the
        // top into one from the middle.
        pigImage = popMain.Picture("events/pig", LadderX, LadderY + 425 + popMain.Size.Y / 2, 820, 820).Rectangle;
        // Scaled to the button's 170, so the swap in PlayPigExpandEffect does not show; from there
        // it grows to its full 820.
        pigImage.LocalScale = new(170f / 820);
        pigImage.GameObject.SetActive(false);
    }

    void AddBoxes()
    {
        infoOverlay = popMain.TapArea<BaseButton>().Hidden();
        // Reaches 500 beyond each side, so a tap outside the window closes an info box too.
        infoOverlay.Rectangle.Fill(-500, -500, -500, -500);

        infoBox = popMain.Picture("kit/row", 0, popMain.Size.Y / 2 - 545, 860, 330).Hidden().GameObject;
        AddSource("CHAIN_4", EVENT_GEMDANCE_CHAIN4_POINT, 92);
        AddSource("CHAIN_5", EVENT_GEMDANCE_CHAIN5_POINT, 0);
        AddSource("ASTRAL", EVENT_GEMDANCE_ASTRAL_POINT, -92);
        pigInfoBox = popMain.Picture("kit/row", 0, popMain.Size.Y / 2 - 620, 860, 170).Hidden().GameObject;
        pigInfoBox.Transform.Label(Words("UI_POPUP_CRYSTAL_DANCE_PIG_INFO"), 0, 0, TextKind.Number, width: 780, height: 130);

        // The source completes the text's key, so a new row needs a text under that name. Rows lie
        // 92 apart around the box's middle.
        void AddSource(string source, int points, float y)
        {
            infoBox.Transform.Label(Words("UI_POPUP_CRYSTAL_DANCE_INFO_" + source), -380, y, TextKind.Number, align: TextAlign.Left, width: 560);
            infoBox.Transform.Label(Words("UI_POPUP_CRYSTAL_DANCE_INFO_POINTS", points), 380, y, TextKind.Amount, Palette.Gold, TextAlign.Right, 180);
        }
    }
}
