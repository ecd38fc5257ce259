/*
 * Opens and closes the bubbles over prizes and sums. WireInfo ties normal tiles to holding,
 * jackpot tiles to clicking and the totals to their own bubble. Texts come from Describe and
 * DescribeTotal, which are read when a bubble opens, so a window may set them after the wiring.
 */
namespace Trovanites.Game;

/// Bubbles that tell of a prize or of a sum.
partial class SlotMachine
{
    const float BubbleOverlap = 24;

    SlotRewardDisplayItem? previousSlotItem;

    /// What a window says of its prizes: text and size.
    public Func<SlotRewardDisplayItem, (string Text, Vector2 Size)?> Describe = static _ => null;
    public Func<int, double, string> DescribeTotal = static (_, _) => "";

    void WireInfo()
    {
        foreach (var tile in normalResults) tile.OnItemHold += UpdateRewardInfo_OnHold;
        foreach (var tile in (ReadOnlySpan<SlotRewardDisplayItem>)[jackpotResult, .. jackpotPerkResults]) tile.OnItemClick += UpdateRewardInfo_OnClick;
        Totals.OnHold += UpdateBuffInfo;
    }

    void UpdateRewardInfo_OnHold(bool isHolding, SlotRewardDisplayItem tile)
    {
        if (isHolding) ShowRewardInfo(tile);
        else HideInfo();
    }

    /// The same one again only closes its bubble.
    void UpdateRewardInfo_OnClick(SlotRewardDisplayItem tile)
    {
        // Must be read before HideInfo, which clears previousSlotItem.
        bool isSame = tile == previousSlotItem;
        HideInfo();
        if (isSame) return;
        ShowRewardInfo(tile);
        previousSlotItem = tile;
    }

    void ShowRewardInfo(SlotRewardDisplayItem tile)
    {
        var place = tile.Transform.ToWorld(new(0, SlotRewardDisplayItem.Size / 2 - BubbleOverlap, 0));
        // A mask takes precedence and replaces a text bubble. A text opens only if none is shown,
        // so a second tile held meanwhile changes nothing, and a null from Describe leaves things
        // as they are.
        if (tile.AssignedMaskData is { } mask)
        {
            otherInfo.Toggle(false);
            maskInfo.PointAt(place);
            maskInfo.AssignMask(mask);
            maskInfo.Toggle(true);
        }
        else if (!otherInfo.IsShown && Describe(tile) is var (text, size))
        {
            maskInfo.Toggle(false);
            otherInfo.Show(place, text, size);
        }
    }

    void UpdateBuffInfo(int? key, Vector3 place)
    {
        // A null key means the hold has ended.
        if (key is { } held) buffInfo.Show(place, DescribeTotal(held, Totals.Sums[held]), InfoBubble.Taller, hangs: true);
        else buffInfo.Toggle(false);
    }

    public void HideInfo()
    {
        previousSlotItem = null;
        maskInfo.Toggle(false);
        otherInfo.Toggle(false);
    }
}
