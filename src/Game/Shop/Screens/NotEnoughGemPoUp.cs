/*
 * Checks whether the player's gems suffice and, if not, offers two packs. CanPay is what other
 * windows call before gems are spent; on a shortage it shows this pop-up or a short alert and
 * returns false. SetData connects the tiles and picks their packs, and claiming a purchase's VIP
 * points plays the effect and closes the window.
 */
namespace Trovanites.Game;

/// Something costs more gems than there are. Offers the pack that suffices, and a better one.
public sealed class NotEnoughGemPoUp : PopUp<NotEnoughGemPoUp.Data>
{
    /// The whole price.
    public readonly record struct Data(long gemNeeded);

    internal GemShopUIItem[] gemShopUIItems = [];

    /// Otherwise the player is told so; a new one only in a short line.
    public static bool CanPay(long price)
    {
        if (PlayerManager.Instance.Gem >= price) return true;
        if (MilestoneManager.IsVipAvailable) PopUpManager.Show(PopupWindowType.NOT_ENOUGH_GEM, new Data(price));
        else PopUpManager.Alert("UI_GEM_NOTENOUGH");
        return false;
    }

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        foreach (var item in gemShopUIItems)
        {
            item.analyticsCartType = "NotEnoughGemPopUp";
            item.OnClaimVipPoint += OnClaimVipPointCallback;
        }
        UpdateGemShopItems();
    }

    void UpdateGemShopItems()
    {
        var packs = ShopManager.Instance.AllGemItemDatas;
        long missing = PopUpData.gemNeeded - PlayerManager.Instance.Gem;
        // The smallest pack that covers the gap: a price of 500 with 300 gems leaves 200, so of
        // packs with 150, 250 and 600 it takes 250. If none covers it, BestValue is used.
        int enough = packs.Where(p => p.crystalsAmount >= missing).MinBy(static p => p.crystalsAmount)?.index ?? GemShopUIItem.BestValue;
        // BestValue goes to the second tile below, so the first one shows MostPopular here;
        // otherwise both would offer the same pack.
        if (enough == GemShopUIItem.BestValue) gemShopUIItems[0].AssignGemItem(packs[GemShopUIItem.MostPopular], GemShopUIItem.PraiseOf(packs[GemShopUIItem.MostPopular]));
        else gemShopUIItems[0].AssignGemItem(packs[enough], Language.Get("UI_GEM_JUST_ENOUGH", "shop"));
        // If pack 1 is enough, this is pack 3; if 3 or 4 is, it is pack 5.
        var better = packs[enough < GemShopUIItem.MostPopular ? GemShopUIItem.MostPopular : GemShopUIItem.BestValue];
        gemShopUIItems[1].AssignGemItem(better, GemShopUIItem.PraiseOf(better));
    }

    /// They were counted with the purchase.
    void OnClaimVipPointCallback(Vector3 position, ShopReturnData given, int index, bool isBurst)
    {
        UIManager.Instance.PlayGetVipPointEffect(position, given, index, forceFlyToShopTab: true, skipAddVipPoint: true, isBurst: isBurst);
        CloseThePop();
    }

    public static NotEnoughGemPoUp Build() => PopUpFrame.Small<NotEnoughGemPoUp>(Language.Get("UI_GEM_NOTENOUGH", "game"), static pop =>
    {
        pop.Panel.Balance(Util.SpriteType.Gem, 0, -260);
        pop.gemShopUIItems = pop.Panel.Line(2, 0, -610, GemShopUIItem.Width + 16, GemShopUIItem.Build);
    }, 920);
}
