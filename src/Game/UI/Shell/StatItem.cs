/*
 * Shows one stat as a row of icon, name and amount. Template builds the empty row for the pool,
 * AssignStat fills it for a given stat, and UpdateAmountText later changes the number alone.
 * StatItemList owns the rows and decides their order and place.
 */
namespace Trovanites.Game;

/// Name and amount of one stat.
public sealed class StatItem : Component
{
    public readonly record struct ColorSetting(Color backgroundColor, Color displayStatColor, Color statAmountColor);
    /// `forceDisplay`: also while the stat has its neutral value.
    public readonly record struct StatSettings(DisplayStat displayStatType, bool forceDisplay = true);

    public const float Height = 60, Width = 888;

    Text displayStatText = null!, statAmountText = null!;
    Image background = null!, icon = null!;

    public DisplayStat DisplayStatType { get; private set; }
    public string Amount => statAmountText.Value;

    public void AssignStat(DisplayStat displayStat, string amount, ColorSetting colors, int index)
    {
        DisplayStatType = displayStat;
        icon.Sprite = Art.Sprite(StatIcons.Of(displayStat));
        displayStatText.Value = UIManager.GetDisplayStatName(displayStat, colors.displayStatColor);
        statAmountText.Value = amount;
        // Stripes the list: rows 0, 2 and 4 are painted, 1 and 3 are clear. Clear has to be set as
        // well, because a pooled row may have been painted before.
        background.Color = index % 2 == 0 ? colors.backgroundColor : Color.Clear;
    }

    public void UpdateAmountText(string amount) => statAmountText.Value = amount;

    public static readonly Template<StatItem> Template = new("stats/row", static () =>
    {
        var item = GameObject.Rect("Stat").Add<StatItem>();
        // With the pivot at the top, a row's y is its upper edge: at -76 it covers -76 to -136.
        item.Rectangle.Anchor(0.5f, 1).Pivot = new(0.5f, 1);
        item.Rectangle.SizeDelta = new(Width, Height);
        item.background = item.Rectangle.Surface(Color.Clear, 0, -Height / 2, Width, Height);
        var at = item.background.Transform;
        item.icon = at.Place(-Width / 2 + 44, 0, 48, 48);
        // The name runs from -360 to 110 and the amount from 126 to 416, so long texts keep 16
        // apart.
        item.displayStatText = at.Label("", -Width / 2 + 84, 0, TextKind.Words, align: TextAlign.Left, width: 470);
        item.statAmountText = at.Label("", Width / 2 - 28, 0, TextKind.Words, align: TextAlign.Right, width: 290);
        return item;
    });
}
