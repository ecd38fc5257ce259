/*
 * Builds the parts of a mask tile and places them by the tile's size, measured from its centre.
 * Build makes the cell and its button, AddMask adds the picture and the lines below it, and
 * AddMarks puts the frame, icons and badges on the same tile. AddMask has to come first, as it
 * sets mainPart, which carries the rest. A new tile is empty until AssignedMaskData gives it a
 * mask.
 */
namespace Trovanites.Game;

partial class SmallMaskInfoItem
{
    public const float Width = 260, Height = 290;

    static readonly Color Worn = Color.Hex("#2F8F55");

    BaseButton triggerInfoButton = null!;
    GameObject mainPart = null!, disenchantSelectedBackground = null!, notification = null!;
    Image ground = null!, maskIcon = null!, elementIcon = null!, enhanceLevelBackground = null!,
        readyEnhanceIcon = null!, betterIcon = null!, equippedBackground = null!, infoBackgroundOverlay = null!,
        selectedBackground = null!, disenchantSelectedImage = null!;
    Text dmgHpText = null!, enhanceLevelText = null!, equippedText = null!;
    RuneBonusIndicator runeBonusIndicator = null!;

    public BaseButton InfoButton => triggerInfoButton;
    public RectTransform Rect => Rectangle;

    public static SmallMaskInfoItem Build(Transform parent, float x = 0, float y = 0, float width = Width, float height = Height)
    {
        // Stays visible and keeps taking taps when mainPart is hidden; this is the empty cell.
        var cell = parent.Plate(Palette.Ink.WithAlpha(0.5f), x, y, width, height);
        cell.TakesInput = true;
        var item = cell.GameObject.Add<SmallMaskInfoItem>();
        // The button's own sound is off, because TriggerInfoButton_OnClick picks one for each
        // case.
        item.triggerInfoButton = cell.GameObject.Add<BaseButton>();
        (item.triggerInfoButton.enablePressEffect, item.triggerInfoButton.findScrollRect, item.triggerInfoButton.enabledAudio) = (true, true, AudioItem.NONE);
        item.AddMask(cell.Transform, width, height);
        item.AddMarks(item.mainPart.Transform, width, height);
        // Must be last, since it touches marks that the two calls above create.
        item.HideMainPart();
        return item;
    }

    /// The picture takes what the lines below it leave.
    void AddMask(Transform cell, float width, float height)
    {
        ground = cell.Picture("kit/tile-normal", 0, 0, width, height);
        mainPart = ground.GameObject;
        var (tile, low) = (ground.Transform, -height / 2);
        // Keeps 30 free at each side, 106 below and 10 above. At 260 by 290 the size is min(200,
        // 174) = 174 and the middle 48, so the picture reaches from -39 to 135, with the top edge
        // at 145.
        float size = MathF.Min(width - 60, height - 116), middle = low + 106 + size / 2;
        maskIcon = tile.Place(0, middle, size, size);
        elementIcon = tile.Place(width / 2 - 38, low + 118, 50, 50);
        equippedBackground = tile.Plate(Worn, 0, low + 120, 116, 40);
        equippedText = equippedBackground.Transform.Label(Language.Get("UI_MASK_WORN", "game"), 0, 1, TextKind.Note, Color.White, width: 100);
        dmgHpText = tile.Amount(Util.SpriteType.AttackHealthStat, "", 0, low + 78, TextKind.Value, TextAlign.Center, width - 30);
        // Three stones of 38 at a step of 46 take 130 across.
        runeBonusIndicator = RuneBonusIndicator.Build(tile, 0, low + 34, 38, 46);
    }

    void AddMarks(Transform tile, float width, float height)
    {
        selectedBackground = tile.Picture("kit/frame", 0, 0, width + 10, height + 10);
        betterIcon = tile.Picture("icons/up", 34 - width / 2, height / 2 - 36, 64, 64);
        readyEnhanceIcon = tile.Picture("icons/dust", 38 - width / 2, 118 - height / 2, 46, 46);
        // Its centre lies 12 below the top edge and it is 50 high, so it stands out 13 above the
        // tile.
        enhanceLevelBackground = tile.Picture("kit/level", 0, height / 2 - 12, 92, 50);
        enhanceLevelText = enhanceLevelBackground.Transform.Label("", 0, 1, TextKind.Label, Color.White, width: 80);
        infoBackgroundOverlay = tile.Plate(Color.Black.WithAlpha(0.6f), 0, 0, width, height);
        disenchantSelectedImage = tile.Picture("kit/checkbox", width / 2 - 38, height / 2 - 38, 62, 62);
        // The same object as the image: one field switches the checkbox on and off, the other
        // changes its picture.
        disenchantSelectedBackground = disenchantSelectedImage.GameObject;
        notification = tile.Badge(width / 2 - 28, height / 2 - 26, out _).GameObject;
    }
}
