using System.Globalization;

namespace Trovanites.GameServer;

sealed partial class Turn
{
    const string LastPrestige = "prestige", Identified = "identifiedMasks", Paid = "paidGoods", Quest = "quest", BirthdayQuest = "birthdayQuest";

    /// Grants that may be taken back must say what they gave.
    public static bool IsKnown(ClaimRow claim, GameContent content) => claim.kind switch
    {
        Milestone => int.TryParse(claim.key, CultureInfo.InvariantCulture, out int index) && index >= 0 && index < content.Milestones.Length,
        Identified or Paid or Quest or BirthdayQuest => claim.granted != null && int.TryParse(claim.key, CultureInfo.InvariantCulture, out _),
        _ => true,
    };

    public void KeepRun(string text) => RunStore.Add(server.Store.Database, State.User, text);
    public (string Text, RunDocument Document)? NewestRun() => RunStore.Newest(server.Store.Database, State.User, Content.Game.VersionCode);

    public void KeepPrestige(PrestigeFormer former) => State.Claims.Put(new() { kind = LastPrestige, former = former });

    /// The game still is where it was before the last prestige.
    public void TakeBackPrestige(RunDocument run)
    {
        if (run.Prestige != Player.prestige - 1 || State.Claims.Find((LastPrestige, ""))?.former is not { } former) return;
        foreach (var reward in Player.slotDatas.SelectMany(r => r.rewardDataList)) TakeBack(reward);
        Player.souls = Math.Max(0, Player.souls - former.souls);
        Player.gems += former.gemCost;
        Player.prestige--;
        (Player.lastSouls, Player.maskDropStages, Player.superTranscendTime) = (former.lastSouls, former.maskDropStages, former.superTranscendTime);
        (Player.slotDatas, Player.iapSlotDatas, Player.adsSlotData) = (former.slotDatas, former.iapSlotDatas, former.adsSlotData);
        State.Claims.Remove((LastPrestige, ""));
    }

    public void KeepIdentified(ShopReturnData masks)
    {
        Player.identifiedMasks += masks.newMasksWithId.Count;
        State.Claims.Put(new() { kind = Identified, key = Key(Player.identifiedMasks), granted = masks });
    }

    /// The game still has the masks that it gave for these.
    public void TakeBackIdentified(RunDocument run)
    {
        foreach (var claim in State.Claims.All.Where(c => c.kind == Identified).ToList())
        {
            if (int.Parse(claim.key, CultureInfo.InvariantCulture) > run.MasksIdentified) TakeBack(claim.granted!);
            State.Claims.Remove((claim.kind, claim.key));
        }
        Player.identifiedMasks = run.MasksIdentified ?? 0;
    }

    /// Takes gems for what only the game's save holds. Answers with the price.
    public long Sell(long cost)
    {
        TakeGems(cost);
        Keep(Paid, new() { gemCost = cost });
        return cost;
    }

    /// Only the game's save knows that the quest is done. It pays the gems out itself, so the answer holds only the chest.
    public ShopReturnData PayQuest(int gems, ChestSettings? chest, bool isBirthday = false)
    {
        var reward = new ShopReturnData();
        if (chest != null) Fill(reward, chest);
        Book(reward);
        Player.gems += gems;
        Keep(isBirthday ? BirthdayQuest : Quest,
            new() { gemsQuantity = gems, maskDustQuantity = reward.maskDustQuantity, newMasksWithId = reward.newMasksWithId, newRunesWithId = reward.newRunesWithId });
        return reward;
    }

    void Keep(string kind, ShopReturnData granted) => State.Claims.Put(new() { kind = kind, key = Key(++Player.paidGoods), granted = granted });

    /// The game ended before it had saved what these gems bought, or which quest they were for.
    public void RefundPaidGoods(RunDocument run)
    {
        foreach (var claim in State.Claims.All.Where(static c => c.kind is Paid or Quest or BirthdayQuest).ToList())
        {
            if (int.Parse(claim.key, CultureInfo.InvariantCulture) > run.PaidGoods) Undo(claim.kind, claim.granted!);
            State.Claims.Remove((claim.kind, claim.key));
        }
        Player.paidGoods = run.PaidGoods ?? 0;
    }

    void Undo(string kind, ShopReturnData granted)
    {
        Player.gems += granted.gemCost;
        TakeBack(granted);
        if (kind == Quest) Player.questsSinceChest = granted.maskDustQuantity > 0 ? Settings.Limits.QuestsPerChest : Math.Max(0, Player.questsSinceChest - 1);
        if (kind != BirthdayQuest || Running(EventCode.HeroBirthday) is not { tier: > 0 } joined) return;
        joined.tier--;
        State.Events.Put(joined);
    }
}
