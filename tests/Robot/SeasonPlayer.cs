/*
 * Plays the event shop with one tap per call. LooksIn opens it through its event button, and Act
 * then taps inside the window that came up. Both ask CanBuy first, so they leave the shop alone
 * until the next goal can be paid. Nothing is remembered between calls: the goal is worked out
 * anew from the rewards already picked up.
 */
namespace Trovanites.Robot;

/// Spends the season's currency on the way to the nearest mask, then on whatever is cheapest.
static class SeasonPlayer
{
    static EventsManager Events => EventsManager.Instance;
    static IEnumerable<PickUpShopRewardData> Left => Events.PickUpShopData?.PickUpRewards.Where(static r => !Events.PickUpReward.Contains(r.Id)) ?? [];

    static bool IsLinked(PickUpShopRewardData reward) => reward.Previous.IsEmpty || reward.Previous.Any(Events.PickUpReward.Contains);

    static IEnumerable<PickUpShopRewardData> Previous(PickUpShopRewardData reward) => reward.Previous.Select(static id => Events.GetPickUpShopData(id)!);

    /// <summary>
    /// A reward is linked once one of its predecessors is bought; until then the cheapest chain
    /// before it is added. Three in a row for 10, 20 and 30 with nothing bought make 60 for the
    /// last.
    /// </summary>
    static int CostUpTo(PickUpShopRewardData reward) => reward.Cost + (IsLinked(reward) ? 0 : Previous(reward).Min(CostUpTo));

    static PickUpShopRewardData? Next()
    {
        // False sorts before true, so rewards with a mask come first and the cost of their way
        // decides among them. The loop then walks back to the first step that can be bought now.
        var next = Left.MinBy(static r => (r.Items.All(static i => i.Type != ItemType.Masks), CostUpTo(r)));
        while (next != null && !IsLinked(next)) next = Previous(next).MinBy(CostUpTo);
        return next;
    }

    static bool CanBuy => Events.CheckIsEventActive(EventCode.PickUpShop) && Events.EventCurrency >= (Next()?.Cost ?? EventsManager.FinalRewardCost);

    public static bool LooksIn()
    {
        if (!CanBuy || HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop) is not { IsEnabled: true, GameObject.ActiveInHierarchy: true } button) return false;
        Hand.Tap(button);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        if (popUp is not EventPickUpPopUp shop || !CanBuy) return false;
        if (Next() is not { } next) Hand.Tap(shop.finalRewardBuyButton);
        else if (shop.rewardInfo.IsShown) Hand.Tap(shop.rewardInfo.buyButton);
        else Hand.TapIn(shop.scrollRect, Array.Find(shop.rewardButtons, n => n.Id == next.Id)!);
        return true;
    }
}
