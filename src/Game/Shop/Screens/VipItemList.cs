/*
 * Shows one VIP level as a block: a title bar with name and needed points, a badge, and a line for
 * each bonus. Build makes it at its least height; AssignVipItemList fills it and stretches it to
 * fit its lines. VipInfoPopUp reads ItemParentHeight after that to place the next block. Lines are
 * added without removing earlier ones, so a block is meant to be assigned once.
 */
namespace Trovanites.Game;

/// One VIP level with all it gives.
public sealed class VipItemList : Component
{
    public readonly record struct ColorSetting(Color backgroundColor, Color titleColor, Color titleTextColor, Color bonusTextColor);

    const float NameHeight = 70, LeastHeight = 200, IconSize = 116;

    Image background = null!, nameBackground = null!, vipIcon = null!;
    Text vipNameText = null!, targetPointText = null!;

    public float ItemParentHeight => Rectangle.Size.Y;

    public void AssignVipItemList(int level, ColorSetting colors)
    {
        UpdateColor(colors);
        vipNameText.Value = ShopManager.GetVipLevelName(level);
        // The needed points show only for levels that the player hasn't reached.
        targetPointText.GameObject.SetActive(ShopManager.Instance.VipLevel < level);
        if (ShopManager.GetVipSetting(level) is { } setting)
        {
            Util.SetTextWithSprite(targetPointText, Util.SpriteType.VipPoint, setting.vipPointsTarget.ToString());
            vipIcon.Sprite = setting.vipIcon;
        }
        // Runs along as the upper edge of the next line, starting below the title bar.
        float height = NameHeight;
        foreach (var (type, amount) in VipBonuses.GetVipStats(level))
        {
            VipItem.Build(Transform, -height, Rectangle.Size.X)
                .Assign(ShopManager.GetVipBonusName(type, amount), ShopManager.GetVipBonusAmount(type, amount), colors.bonusTextColor, type == StatModifier.Type.ShinyName ? amount : 0);
            height += VipItem.Height;
        }
        // Two bonuses need 70 + 120 = 190 and get the least height, 200; three need 250 and get
        // 260.
        Rectangle.SetHeight(height <= LeastHeight ? LeastHeight : height + 10);
    }

    public void UpdateColor(ColorSetting colors) =>
        (background.Color, nameBackground.Color, vipNameText.Color, targetPointText.Color) = (colors.backgroundColor, colors.titleColor, colors.titleTextColor, colors.titleTextColor);

    /// `y` is its upper edge.
    public static VipItemList Build(Transform parent, float y, float width)
    {
        var ground = parent.Plate(Color.White, 0, y, width, LeastHeight);
        // Keeps the upper edge in place, so the block grows downwards when its height is set.
        ground.Rectangle.Pivot = new(0.5f, 1);
        var block = ground.GameObject.Add<VipItemList>();
        block.background = ground;
        block.nameBackground = ground.Transform.Plate(Color.White, 0, -NameHeight / 2, width, NameHeight);
        var name = block.nameBackground.Transform;
        block.vipNameText = name.Label("", 30 - width / 2, 0, TextKind.Value, align: TextAlign.Left, width: 300);
        block.targetPointText = name.Label("", width / 2 - 30, 0, TextKind.Number, align: TextAlign.Right, width: 300);
        block.targetPointText.PictureScale = 1.3f;
        // The badge reaches down to -70 - 66 - 58 = -194, which the least height of 200 still
        // holds.
        block.vipIcon = ground.Transform.Place(96 - width / 2, -NameHeight - 66, IconSize, IconSize);
        return block;
    }
}
