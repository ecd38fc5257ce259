/*
 * Builds the pieces of the large mask pop-up and stacks those whose number depends on the mask.
 * Build runs once per pop-up and gives the card, rune plate and element plate fixed places, while
 * bonus lines and their titles are left at 0 in height. PlaceLines then reads PopUpData, so it
 * needs the mask to be set; it hides what the mask lacks, moves the rest up, puts the buttons
 * below and fits the pop-up's height.
 */
namespace Trovanites.Game;

/// Pieces below the title band count from the band's upper edge. What a rarity lacks leaves no gap.
partial class MaskInfoPopUp
{
    /// <summary>
    /// Heights are positive here and subtracted when placing, as y falls downwards. FirstLineY
    /// leaves 18 below the element plate, which ends at 550 + 52 = 602. LineStep is a LineHeight of
    /// 74 and a gap of 8.
    /// </summary>
    const float BandY = -84, FirstLineY = 620, LineHeight = 74, LineStep = 82, TitleHeight = 42, SkillHeight = 112, ButtonsGap = 22, ButtonsHeight = 250;

    Image maskBackground = null!, maskIcon = null!, maskLight = null!, elementIcon = null!, elementStatIcon = null!,
        elementStatBackground = null!, enhanceLevelBackground = null!, runePlateImage = null!;
    Text rarityText = null!, enhanceLevelText = null!, dmgHpText = null!, elementStatNameText = null!,
        elementStatText = null!, epicStatNameText = null!, legendaryStatNameText = null!, runeBonusText = null!,
        runeInfoText = null!, maskDustText = null!;
    readonly Text[] allBonusStats = new Text[MaskData.BONUS_LINES];
    readonly Image[] allBonusBackground = new Image[MaskData.BONUS_LINES], allBonusWhiteLayer = new Image[MaskData.BONUS_LINES];
    /// <summary>
    /// Has a place for each line before the skill, which can't be rerolled. AddLines and PlaceLines
    /// index it for every line but the skill, so the skill must stay the last line, or they would
    /// run past the end.
    /// </summary>
    internal readonly MaskRerollStatImageButton[] rerollButton = new MaskRerollStatImageButton[MaskData.SKILL_LINE];
    readonly GameObject[] eventIcons = new GameObject[MaskData.SKILL_LINE];
    RuneBonusIndicator runeBonusIndicator = null!;
    GameObject enhanceMaxLevel = null!, maskDustBackground = null!;
    ParticleSystem enhanceEffectOnMask = null!;
    RectTransform matchingRuneInfo = null!, buttons = null!;
    BaseButton closeInfoLayer = null!;
    internal ImageButton matchingRuneButton = null!;
    internal AlertImageButton disenchantButton = null!;
    internal PriceButton enhanceButton = null!;

    public static MaskInfoPopUp Build() => PopUpFrame.Large<MaskInfoPopUp>("", static pop =>
    {
        var band = pop.Panel.Group("Below the band", 0, BandY);
        pop.AddCard(band);
        pop.AddElement(band);
        pop.AddLines(band);
        pop.AddButtons(band);
        pop.enhanceLevelBackground = band.Picture("kit/level", 0, -4, 124, 66);
        pop.enhanceLevelText = pop.enhanceLevelBackground.Transform.Label("", 0, 1, TextKind.Number, width: 100);
        pop.AddRuneInfo(band);
    });

    void AddCard(RectTransform band)
    {
        maskBackground = band.Picture("kit/tile-normal", -290, -304, 348, 348);
        maskBackground.Transform.Glow("reveal/rays", 0, 0, 310, 310).Color = Color.White.WithAlpha(0.9f);
        maskIcon = maskBackground.Transform.Place(0, 2, 290, 290);
        maskLight = maskBackground.Transform.Glow("effects/glow", 0, 0, 520, 520);
        // The glow is there from the start but can't be seen until it is given a colour.
        maskLight.Color = Color.Clear;
        enhanceEffectOnMask = maskBackground.Transform.Effect("mask-enhance");
        rarityText = band.Label("", -88, -158, TextKind.Name, align: TextAlign.Left, width: 400);
        elementIcon = band.Place(432, -158, 60, 60);
        dmgHpText = band.Amount(Util.SpriteType.AttackHealthStat, "", -88, -264, 88, width: 540);
        runePlateImage = band.Picture("kit/rune-plate", 184, -408, 552, 116);
        runeBonusIndicator = RuneBonusIndicator.Build(runePlateImage.Transform, -114, 0, 74, 92);
        runeBonusText = runePlateImage.Transform.Label("", 108, 0, TextKind.Amount, width: 130);
        matchingRuneButton = runePlateImage.Transform.InfoButton(218, 0, 68);
    }

    void AddElement(RectTransform band)
    {
        elementStatBackground = band.Plate(Color.White, 0, -550, 928, 104);
        elementStatIcon = elementStatBackground.Transform.Place(-408, 0, 70, 70);
        elementStatNameText = elementStatBackground.Transform.Label("", -350, 21, TextKind.Number, Palette.Gold, TextAlign.Left, 780);
        elementStatText = elementStatBackground.Transform.Label("", -350, -21, TextKind.Label, Color.White, TextAlign.Left, 780);
    }

    void AddLines(RectTransform band)
    {
        // The height of 0 is provisional for both titles, as for the lines and reroll buttons
        // below; PlaceLines sets the real one.
        epicStatNameText = band.Label("", -434, 0, TextKind.Words, align: TextAlign.Left, width: 800);
        legendaryStatNameText = band.Label(Language.Get("UI_MASK_SKILL", "game"), -434, 0, TextKind.Words, Palette.Of(RarityType.Legendary), TextAlign.Left, 800);
        for (int i = 0; i < allBonusStats.Length; i++)
        {
            bool isSkill = i == MaskData.SKILL_LINE;
            // A plain line leaves room for its reroll button: 814 wide around -57 it ends at 350,
            // and the button begins at 414 - 46 = 368. The skill has no button and takes the full
            // 928.
            var (width, height) = isSkill ? (928f, SkillHeight) : (814f, LineHeight);
            var line = allBonusBackground[i] = band.Plate(UIManager.GetMaskRaritySetting(RarityType.Legendary)!.bonusStatBackgroundColor[i], isSkill ? 0 : -57, 0, width, height);
            // Starts 30 from the plate's left edge and is 60 narrower than it, which leaves 30 on
            // the right too. For a plain line that is x = 30 - 407 = -377 and a width of 754.
            allBonusStats[i] = line.Transform.Label("", 30 - width / 2, 1, TextKind.Label, Color.White, TextAlign.Left, width - 60, isSkill ? height : 0);
            // Covers the line but is transparent; Unfold turns it white and fades it out again
            // after a reroll.
            allBonusWhiteLayer[i] = line.Transform.Plate(Color.White.WithAlpha(0), 0, 0, width, height);
            if (isSkill) continue;
            rerollButton[i] = band.IconButton<MaskRerollStatImageButton>("icons/reroll", 414, 0, 92);
            rerollButton[i].Rectangle.SetHeight(LineHeight + 4);
            // A child of the reroll button, so it vanishes with it.
            eventIcons[i] = rerollButton[i].Transform.Picture("events/mask-reroll", 38, 26, 44, 44).GameObject;
        }
    }

    void AddButtons(RectTransform band)
    {
        buttons = band.Group("Buttons");
        var dust = buttons.Group("Dust", -310, -28);
        maskDustBackground = dust.GameObject;
        maskDustText = dust.Balance(Util.SpriteType.MaskDust, 0, 0, 306, 62);
        disenchantButton = buttons.TextButton<AlertImageButton>(Language.Get("UI_MASK_DISENCHANT", "game"), -310, -142, 300, 116, "secondary");
        enhanceButton = buttons.PriceButton(Language.Get("UI_MASK_ENHANCE", "game"), Util.SpriteType.MaskDust, "", 164, -100, 600, 200);
        enhanceButton.repeats = Repeats.Counted;
        // Covers the same rectangle as the enhance button, so code that shows one has to hide the
        // other.
        var max = buttons.Picture("kit/tile-gold", 164, -100, 600, 200);
        max.Transform.Label(Language.Get("UI_MAX", "game"), 0, 0, TextKind.Title, Palette.Gold, width: 520);
        enhanceMaxLevel = max.GameObject;
    }

    void AddRuneInfo(RectTransform band)
    {
        closeInfoLayer = band.TapArea<BaseButton>(0, -600, 1400, 2400);
        // The plate is a child of the tap layer, so hiding or showing the layer does the same to
        // the text.
        var plate = closeInfoLayer.Transform.Picture("kit/row", 150, 40, 620, 190);
        matchingRuneInfo = plate.Rectangle;
        runeInfoText = plate.Transform.Label("", 0, 0, TextKind.Label, Color.White, width: 560, height: 160);
        closeInfoLayer.Hidden();
    }

    void PlaceLines()
    {
        // The upper edge of the next piece, moved down as pieces are placed. With two plain lines
        // their middles are at -657 and -739 and y ends at -784, so the buttons go to -806 and the
        // height becomes 22 + 250 + 784 + 84 = 1140.
        float y = -FirstLineY;
        for (int i = 0; i < allBonusStats.Length; i++)
        {
            bool isShown = PopUpData.HasBonus(i), isSkill = i == MaskData.SKILL_LINE;
            allBonusBackground[i].GameObject.SetActive(isShown);
            if (!isSkill) rerollButton[i].GameObject.SetActive(isShown);
            // Only the unique line and the skill have a title above them. It is hidden along with
            // its line and then takes no height.
            if ((isSkill ? legendaryStatNameText : i == MaskData.UNIQUE_LINE ? epicStatNameText : null) is { } title)
            {
                title.GameObject.SetActive(isShown);
                title.Rectangle.SetAnchoredPositionY(y - 16);
                if (isShown) y -= TitleHeight;
            }
            if (!isShown) continue;
            // Places count from a piece's middle, so half its height is added to the way down.
            // After a title at y = -784, y is -826 and a plain line's middle is -863.
            float middle = y - (isSkill ? SkillHeight : LineHeight) / 2;
            allBonusBackground[i].Rectangle.SetAnchoredPositionY(middle);
            if (!isSkill) rerollButton[i].Rectangle.SetAnchoredPositionY(middle);
            y -= isSkill ? SkillHeight : LineStep;
        }
        buttons.SetAnchoredPositionY(y - ButtonsGap);
        // y is negative and counts from the band, which itself lies 84 below the upper edge, so
        // subtracting both adds them to the height.
        popMain.SetHeight(ButtonsGap + ButtonsHeight - y - BandY);
    }
}
