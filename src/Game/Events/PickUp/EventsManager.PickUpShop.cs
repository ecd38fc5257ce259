namespace Trovanites.Game;

/// What the season's currency buys.
partial class EventsManager
{
    public static int FinalRewardCost => Content.Events.PickUps.FinalCost;

    /// Bought rewards of the season's tree.
    public List<int> PickUpReward => [.. ToldSeason.rewards.Except(LostRewards)];
    /// Paid for, but the answer never came. The player gets them when he asks again.
    IEnumerable<int> LostRewards => ToldSeason.rewards.Where(id => ServerManager.Instance.IsPickUpRewardLost(ToldSeason.id, id));

    /// `nextCost`: of the one that it leads to.
    public void BuyPickUpReward(PickUpShopRewardData reward, int nextCost, Action<ServerManager.PlayerActionResult>? callback) => BuyPickUpReward(reward.Id, () =>
    {
        // The player has followed the hint. The next one waits for something dearer.
        if (PickUpNotify) HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop)?.ToggleNotification(false);
        PickUpNotify = false;
        AddPickUpReward(reward.Id, nextCost);
    }, callback);

    public void AddPickUpReward(int id, int nextCost)
    {
        if (!ToldSeason.rewards.Contains(id)) ToldSeason.rewards.Add(id);
        if (PickUpNotifyCost < nextCost) (PickUpNotify, PickUpNotifyCost) = (true, nextCost);
    }

    /// Can be had again and again.
    public void BuyFinalReward(Action<ServerManager.PlayerActionResult>? callback) => BuyPickUpReward(EventsSettings.PickUp.FinalRewardId, null, callback);

    void BuyPickUpReward(int id, Action? bought, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.BuyPickUpRewards(GetEvent(EventCode.PickUpShop)?.Id ?? "", id, ServerManager.Book<EventShopReturnData>(answer =>
        {
            ShopManager.Instance.GiveEventPickUpReward(answer.shopReturnData);
            bought.Raise();
            TellCurrency();
            GameManager.Instance.SaveGame(true);
        }, callback));

    /// The player has seen what he can buy.
    public void ForgetPickUpNotification() => PickUpNotify = false;
}
