/*
 * Builds the fixed layout of the mask card; the values come later from AssignedMaskData. Build
 * makes the ground, adds the component to it and then lets AddCard, AddBonuses and AddButtons hang
 * their pieces below the same upper edge. The fields they set are used without null checks
 * elsewhere in the class, so a card has to be made through Build.
 */
namespace Trovanites.Game;

/// Places count from the middle of its upper edge; horns and title band take the first 214.
partial class MaskInfoItem
{
    public const float Width = 520, Height = 770;

    Image infoBackground = null!, infoTextBackground = null!, maskBackground = null!, maskIcon = null!,
        elementIcon = null!, enhanceLevelBackground = null!, readyEnhanceIcon = null!, betterIcon = null!;
    Text maskNameText = null!, rarityText = null!, dmgHpText = null!, enhanceLevelText = null!;
    Text[] allBonusStats = [];
    RuneBonusIndicator runeBonusIndicator = null!;
    GameObject equippedText = null!;
    internal ImageButton equipButton = null!, disenchantButton = null!, infoButton = null!;

    public static MaskInfoItem Build(Transform parent, float x, float y)
    {
        var ground = parent.Picture("kit/popup-normal", x, y, Width, Height);
        ground.TakesInput = true;
        var item = ground.GameObject.Add<MaskInfoItem>();
        item.infoBackground = ground;
        var top = ground.Rectangle.Top();
        item.maskNameText = top.Label("", 0, PopUpFrame.TitleY, TextKind.Name, width: 430);
        item.enhanceLevelBackground = top.Picture("kit/level", 0, -88, 104, 56);
        item.enhanceLevelText = item.enhanceLevelBackground.Transform.Label("", 0, 1, TextKind.Label, Color.White, width: 90);
        item.AddCard(top);
        item.AddBonuses(top);
        item.AddButtons(top);
        return item;
    }

    void AddCard(RectTransform top)
    {
        maskBackground = top.Picture("kit/tile-normal", -146, -308, 176, 176);
        maskIcon = maskBackground.Transform.Place(0, 2, 146, 146);
        // Places on the tile count from its middle. The tile reaches 88 to each side and this icon
        // 66 + 27 = 93, so it juts out a little over the corner.
        elementIcon = maskBackground.Transform.Place(66, -62, 54, 54);
        readyEnhanceIcon = maskBackground.Transform.Picture("icons/dust", 66, 66, 50, 50);
        rarityText = top.Label("", 92, -244, TextKind.Label, width: 270);
        dmgHpText = top.Amount(Util.SpriteType.AttackHealthStat, "", 92, -302, 52, TextAlign.Center, 270);
        betterIcon = maskBackground.Transform.Picture("icons/up", -70, 70, 62, 62);
        runeBonusIndicator = RuneBonusIndicator.Build(top, 92, -364, 54, 64);
    }

    void AddBonuses(RectTransform top)
    {
        infoTextBackground = top.Plate(Color.White, 0, -518, 476, 220);
        allBonusStats = infoTextBackground.Transform.Column(MaskData.BONUS_LINES, -220, 88, 37,
            static (plate, x, y) => plate.Label("", x, y, TextKind.Note, Color.White, TextAlign.Left, 440));
        // The skill may be a longer text, so it wraps and gets a height of 60. Centred at -72 it
        // spans -42 to -102, still within the plate, whose lower edge is at -110.
        var skill = allBonusStats[MaskData.SKILL_LINE];
        (skill.Wrap, skill.MinSize) = (true, 16);
        skill.Rectangle.SetHeight(60);
        skill.Rectangle.SetAnchoredPositionY(-72);
    }

    void AddButtons(RectTransform top)
    {
        equipButton = top.TextButton(Language.Get("UI_MASK_EQUIP", "game"), 0, -690, 250, 100);
        equipButton.enabledAudio = AudioItem.UI_MASK_EQUIP;
        disenchantButton = top.IconButton("icons/dust", -184, -690, 100);
        infoButton = top.InfoButton(184, -690, 84);
        // Lies over the places of both the equip and the disenchant button, from -190 to 110, so
        // it can't be shown together with them.
        var worn = top.Label(Language.Get("UI_MASK_WORN", "game"), -40, -690, TextKind.Heading, Palette.Good, width: 300);
        equippedText = worn.GameObject;
        // Has to come last, as it switches the label and both buttons, which must exist by then. A
        // new card starts as not worn.
        SetEquipStatus(false);
    }
}
