/*
 * Lays out the hero window: figure and texts in the middle, talents down both sides, then mask,
 * runes and skills, with covers and detail panels above them. Build calls the Add methods in turn,
 * and each stores its controls in fields that the other parts of the class fill and listen to.
 * Places are measured downwards from the panel's top edge, so y values are negative. The two
 * detail panels start hidden.
 */
namespace Trovanites.Game;

/// The talents frame the figure; below stand mask, runes and skills.
partial class HeroInfoPopUp
{
    /// <summary>
    /// Rows of talents start at FirstNodeY and lie NodeStep apart; LastNodeY is set on its own for
    /// the single talent at the bottom. Half of Height gives the panel's middle, which the
    /// full-size layers use.
    /// </summary>
    const float Height = 1840, NodeX = 392, FirstNodeY = -330, NodeStep = 214, LastNodeY = -1166;
    const float MaskX = -243, RunesX = 243, EquipmentY = -1426, SkillsY = -1668;

    Text dialogueText = null!, descriptionText = null!, roleText = null!, lockedText = null!, ultimateName = null!,
        ultimateButtonName = null!, orbSkillName = null!, ultimateDescription = null!, dmgHpText = null!, infoText = null!,
        availableSkillPointsText = null!, selectedSkillNameText = null!, selectedSkillDescText = null!, selectedSkillLevelText = null!,
        talentPointAmountText = null!, selectedSkillRequirementText = null!;
    Image roleImage = null!, ultimateButtonImage = null!, ultimateGround = null!, ultimateIcon = null!, orbImage = null!, maskBackground = null!, maskIcon = null!, maskElementIcon = null!;
    Rig skeletonGraphic = null!;
    BaseButton OuterLayer = null!, skillInfoBlackLayer = null!;
    internal ImageButton ultimateButton = null!, leftButton = null!, rightButton = null!, skinButton = null!, heroBackstoryButton = null!, maxChainButton = null!, maskButton = null!,
        resetSkillsButton = null!, closeSkillInfoButton = null!;
    internal AlertImageButton selectedSkillLevelUpButton = null!;
    internal GameObject ultimateSkillInfoPanel = null!, lockedOverlay = null!, SkillInfoObject = null!,
        maxLevelObject = null!, requirementProgressBarBackground = null!;
    ParticleSystem levelUpEffect = null!;
    FloatEffect skinNotification = null!, infoItem = null!;
    ProgressBar[] maxChainProgressBar = [];
    ProgressBar requirementProgressBar = null!;
    RectTransform maskSlot = null!, runeBackground = null!;
    internal HeroInfoRuneButton[] runeButtons = [];
    RuneBonusIndicator runeBonusIndicator = null!;
    internal HeroPassiveSkillItem[] passiveSkillItems = [];
    HeroPassiveSkillItem skillItem = null!;
    TalentBranchLine[] fillLines = [];

    /// <summary>
    /// The order matters, since later children lie over earlier ones. The locked cover hides the
    /// figure, talents, equipment and skills but not the paging buttons added after it, and the two
    /// detail panels come last to lie over everything.
    /// </summary>
    public static HeroInfoPopUp Build() => PopUpFrame.Large<HeroInfoPopUp>("", static pop =>
    {
        pop.AddFigure(pop.Panel);
        pop.AddTree(pop.Panel);
        pop.AddEquipment(pop.Panel);
        pop.AddSkills(pop.Panel);
        pop.AddCover(pop.Panel);
        pop.AddPaging(pop.Panel);
        pop.AddUltimatePanel(pop.Panel);
        pop.AddSelection(pop.Panel);
    }, Height);

    void AddFigure(RectTransform panel)
    {
        panel.Glow("effects/glow", 0, -600, 760, 760).Color = Palette.Edge.WithAlpha(0.35f);
        panel.Picture("effects/shadow", 0, -866, 300, 76);
        skeletonGraphic = panel.Figure(0, -870, 1.46f);
        roleImage = panel.Place(-86, -252, 48, 48);
        roleText = panel.Label("", -52, -252, TextKind.Label, align: TextAlign.Left, width: 220);
        dialogueText = panel.Label("", 0, -936, TextKind.Words, Palette.Gold, width: 590);
        descriptionText = panel.Label("", 0, -1014, TextKind.Note, width: 590, height: 110);
    }

    /// <summary>
    /// Even indices go left and odd ones right, two to a row: index 5 is in row 2, at x 392 and y
    /// -330 - 2 * 214 = -758. Index 8 stands alone in the centre, where both sides meet.
    /// </summary>
    static Vector2 NodePlace(int index) => index == 8 ? new(0, LastNodeY) : new(index % 2 == 0 ? -NodeX : NodeX, FirstNodeY - index / 2 * NodeStep);

    void AddTree(RectTransform panel)
    {
        // One line runs down each side, from the first row to the height of the last talent: 1166
        // - 330 = 836 long. They are built before the nodes, so the nodes cover them.
        fillLines = [.. new[] { -NodeX, NodeX }.Select(x => TalentBranchLine.Build(panel, x, FirstNodeY, FirstNodeY - LastNodeY, NodeStep))];
        var nodes = new HeroPassiveSkillItem[9];
        for (int i = 0; i < nodes.Length; i++) nodes[i] = HeroPassiveSkillItem.Build(panel, NodePlace(i).X, NodePlace(i).Y);
        // The array order is the order of NodePlace, so an index here also fixes a talent's place
        // on screen.
        passiveSkillItems = nodes;
        availableSkillPointsText = panel.Counter(Util.SpriteType.TalentPoint, "", -240, -1242, 220);
        resetSkillsButton = panel.TextButton(Language.Get("UI_HERO_RESET", "game"), 240, -1242, 220, 80, "secondary");
    }

    /// What slides in from the sides or from above stays within the frame.
    static RectTransform Window(RectTransform panel, float x, float y, float width, float height)
    {
        var window = panel.Group("Window", x, y, width, height);
        window.GameObject.Add<Viewport>();
        return window;
    }

    void AddEquipment(RectTransform panel)
    {
        // Both cards fit the clipping window of 976: the mask card reaches from -479 to -7 and the
        // rune card from 7 to 479, within 488 to either side.
        var row = Window(panel, 0, EquipmentY, 976, 280);
        maskButton = row.Button<ImageButton>("kit/row", MaskX, 0, 472, 200);
        maskSlot = maskButton.Rectangle;
        maskBackground = maskSlot.Picture("kit/tile-normal", -134, 2, 168, 168);
        maskIcon = maskSlot.Place(-134, 4, 138, 138);
        maskElementIcon = maskSlot.Place(-72, -54, 56, 56);
        dmgHpText = maskSlot.Amount(Util.SpriteType.AttackHealthStat, "", 94, 38, TextKind.Heading, TextAlign.Center, 250);
        runeBonusIndicator = RuneBonusIndicator.Build(maskSlot, 94, -40, 62, 72);
        infoItem = maskSlot.BobbingBadge(216, 84, out infoText);
        infoItem.GameObject.SetActive(true);
        runeBackground = row.Picture("kit/row", RunesX, 0, 472, 200).Rectangle;
        runeButtons = runeBackground.Line(3, 0, 0, 150, HeroInfoRuneButton.Build);
    }

    void AddSkills(RectTransform panel)
    {
        (ultimateButton, ultimateButtonName) = SkillButton(panel, MaskX, "UI_HERO_ULTIMATE", -24);
        ultimateGround = ultimateButton.Transform.Picture("rail/ultimate-ground", -142, 2, 160, 160);
        ultimateButtonImage = ultimateButton.Transform.Place(-142, 2, 130, 130);
        (maxChainButton, orbSkillName) = SkillButton(panel, RunesX, "UI_HERO_CHAINS", 8);
        orbImage = maxChainButton.Transform.Place(-142, 2, 160, 160);
        // Five bars, each 50 wide at a step of 52, which leaves a gap of 2 between them.
        maxChainProgressBar = maxChainButton.Transform.Line(5, 86, -52, 52, static (card, x, y) => card.Bar(x, y, 50, 34));
    }

    static (ImageButton, Text) SkillButton(Transform panel, float x, string words, float nameY)
    {
        var button = panel.Button<ImageButton>("kit/row", x, SkillsY, 472, 200);
        button.Transform.Label(Language.Get(words, "game"), 86, 58, TextKind.Note, width: 270);
        // The sign of nameY also chooses the height: the ultimate's name at -24 gets 110 for more
        // than one line, while the chain's at 8 gets 50 and leaves room for the bars below it.
        return (button, button.Transform.Label("", 86, nameY, TextKind.Words, width: 270, height: nameY < 0 ? 110 : 50));
    }

    void AddCover(RectTransform panel)
    {
        // Place and height both depend on ContentY so that the edges come out right: the top lies
        // 2 below ContentY and the bottom at -1818, which is 22 above the panel's lower edge at
        // -1840. Change the two formulas together.
        var cover = panel.Surface(Palette.Ink.WithAlpha(0.8f), 0, (PopUpFrame.ContentY - Height + 20) / 2, 966, Height + PopUpFrame.ContentY - 24);
        (lockedOverlay, cover.TakesInput) = (cover.GameObject, true);
        cover.Transform.Picture("kit/lock", 0, 330, 132, 144);
        lockedText = cover.Transform.Label("", 0, 210, TextKind.Heading, width: 800);
    }

    void AddPaging(RectTransform panel)
    {
        leftButton = Arrow(panel, -262, -1);
        rightButton = Arrow(panel, 262, 1);
        heroBackstoryButton = panel.SmallButton<ImageButton>("icons/story", -262, -252, 80);
        // The button starts hidden at SkinHiddenY inside its own clipping window, so it is cut off
        // at the window's edge while it moves.
        skinButton = Window(panel, 262, -250, 170, 160).IconButton("icons/costume", 0, SkinHiddenY, 88).Hidden();
        skinNotification = skinButton.Transform.BobbingBadge(36, 36, out _);
    }

    static ImageButton Arrow(RectTransform panel, float x, int way)
    {
        var button = panel.SmallButton<ImageButton>("kit/arrow", x, -600, 84);
        button.repeats = Repeats.Counted;
        // A scale of -1 mirrors the one arrow picture for the left side, and the same sign makes
        // each arrow bob outwards.
        button.Transform.LocalScale = new(way, 1, 1);
        button.Bobbing(12 * way, 0, 1, true);
        return button;
    }

    /// A tap anywhere closes it.
    void AddUltimatePanel(RectTransform panel)
    {
        // Larger than the panel, so that the dark layer and its tap area also cover what lies
        // around the frame.
        var dark = panel.Surface(Color.Black.WithAlpha(0.5f), 0, -Height / 2, 1400, 2200);
        (ultimateSkillInfoPanel, dark.TakesInput) = (dark.GameObject, true);
        OuterLayer = dark.GameObject.Add<BaseButton>();
        // Placed from the middle of the dark layer: -920 - 460 = -1380 in the panel. Its lower
        // edge at -1545 stays just above the skill buttons, whose top is at -1568.
        var plate = dark.Transform.Picture("kit/panel", 0, -460, 900, 330);
        ultimateIcon = plate.Transform.Place(-320, 0, 190, 190);
        ultimateName = plate.Transform.Label("", -200, 96, TextKind.Name, align: TextAlign.Left, width: 600);
        ultimateDescription = plate.Transform.Label("", -200, -26, TextKind.Words, align: TextAlign.Left, width: 590, height: 190);
        ultimateSkillInfoPanel.SetActive(false);
    }

    void AddSelection(RectTransform panel)
    {
        var selection = panel.Group("Selection", 0, -Height / 2);
        SkillInfoObject = selection.GameObject;
        var dark = selection.Surface(Color.Black.WithAlpha(0.6f), 0, 0, 1400, 2200);
        dark.TakesInput = true;
        skillInfoBlackLayer = dark.GameObject.Add<BaseButton>();
        var ground = selection.Picture("kit/panel", 0, 0, 900, 760);
        // The plate takes input itself, so a tap on it does not fall through to the dark layer,
        // which closes the panel.
        ground.TakesInput = true;
        var plate = ground.Transform;
        closeSkillInfoButton = plate.CloseButton(386, 316);
        skillItem = HeroPassiveSkillItem.Build(plate, -300, 236, isPreview: true);
        selectedSkillNameText = plate.Label("", -196, 268, TextKind.Name, align: TextAlign.Left, width: 500);
        selectedSkillLevelText = plate.Label("", -196, 208, TextKind.Number, align: TextAlign.Left, width: 500);
        selectedSkillDescText = plate.Label("", 0, 50, TextKind.Number, width: 800, height: 200);
        talentPointAmountText = plate.Counter(Util.SpriteType.TalentPoint, "", 0, -120, 220);
        // The price of 1 is fixed in the text and stands for the one talent point that a level
        // costs.
        selectedSkillLevelUpButton =
            plate.TextButton<AlertImageButton>(Language.Get("UI_HERO_LEVELUP", "game") + "  " + Util.InsertSprite(Util.SpriteType.TalentPoint) + "1", 0, -250, 600, 140, "price");
        (selectedSkillLevelUpButton.enableHoldInvoke, selectedSkillLevelUpButton.enableHoldAndClick, selectedSkillLevelUpButton.skipHoldInvokePopUpChecking) = (true, true, true);
        levelUpEffect = skillItem.Transform.Effect("hero-talent");
        // This label, the level-up button and the requirement bar share one place.
        // UpdateSelectedPassiveSkillInfo shows exactly one of them: the bar while locked, the
        // button while levels remain, the label at the maximum.
        var max = plate.Label(Language.Get("UI_MAX", "game"), 0, -250, TextKind.Title, Palette.Gold);
        maxLevelObject = max.GameObject;
        requirementProgressBar = plate.Bar(0, -250, 600, 62);
        // The bar's parent is what gets switched, so background, bar and text appear and vanish
        // together.
        requirementProgressBarBackground = requirementProgressBar.Transform.Parent!.GameObject;
        selectedSkillRequirementText = requirementProgressBar.Transform.Label("", 0, 1, TextKind.Number);
        SkillInfoObject.SetActive(false);
    }
}
