namespace Trovanites.GameServer;

/// What the server gives or takes together with something that only the game's own save holds, such as a charm or a finished quest.
/// The save names the requests whose answers it contains, until several have done so. At the next load the others are undone, and the game can ask anew.
sealed partial class Turn
{
    public const string Paid = "paidGoods", Identified = "identifiedMasks", SeasonReward = "seasonReward", FreeSpins = "freeSpins", FinishedSpins = "finishedSpins",
        BoughtTokens = "boughtTokens", Prestige = "prestige";
    const string Quest = "quest", BirthdayQuest = "birthdayQuest", Mail = "mail", GiftCode = "giftCode";

    /// The game has to name this request in its save.
    public bool HasReceipt { get; private set; }

    /// Without a key of its own, a grant goes by the name of its request.
    public void Keep(string kind, ShopReturnData granted, string? key = null, PrestigeFormer? former = null)
    {
        State.Claims.Put(new() { kind = kind, key = key ?? request!, request = request, season = Season?.id ?? "", granted = granted, former = former });
        HasReceipt = true;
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

    public ShopReturnData GiveMail(MessageRow message)
    {
        Refusal.IfOwned(message.isClaimed);
        message.isClaimed = true;
        var given = Book(Reward(message.gifts.Select(static g => new ItemData(g.ItemType, g.Amount))));
        Keep(Mail, given, message.id);
        return given;
    }

    public ShopReturnData GiveForCode(GrantSettings.GiftCode gift)
    {
        Refusal.IfOwned(HasClaimed(GiftCode, gift.Code));
        var given = Book(Reward(gift.Gifts));
        Keep(GiftCode, given, gift.Code);
        return given;
    }

    List<ClaimRow> OpenClaims => [.. State.Claims.All.Where(static c => c.granted != null && !IsMilestone(c))];

    /// Without any save the game begins anew, and nothing is asked for again.
    public void UndoWhatWasNotReceived(RunDocument run)
    {
        foreach (var claim in OpenClaims)
        {
            // Those of earlier builds name no request. After a prestige the run itself tells of it.
            bool isReceived = claim.request == null || run.Receipts?.Contains(claim.request) != false || claim.kind == Prestige && run.Prestige == Player.prestige;
            if (isReceived || !TryUndo(claim)) Settle(claim);
        }
    }

    /// What the oldest save that is kept here names too is on the game's disk by now, if that can be written. Answers with the names that its next saves can leave out.
    public string[] SettleWhatIsSafe(RunDocument run)
    {
        if (run.Receipts is not { Length: > 0 } named || OldestRun() is not { Receipts: { } safe }) return [];
        string[] settled = [.. named.Intersect(safe)];
        foreach (var claim in OpenClaims) if (settled.Contains(claim.request)) Settle(claim);
        return settled;
    }

    void Settle(ClaimRow claim)
    {
        State.Claims.Remove((claim.kind, claim.key));
        if (claim.kind == GiftCode) ClaimOnce(GiftCode, claim.key);
    }

    /// The game asks again for what it paid for, before the next load has told that the answer was lost.
    public bool TryUndoUnanswered(string kind, string key) =>
        State.Claims.Find((kind, key)) is { request: { } lost } claim && server.Repeated.IsKept(State.User, lost) && TryUndo(claim);

    bool TryUndo(ClaimRow claim)
    {
        if (!TryReopen(claim)) return false;
        Player.gems += claim.granted!.gemCost;
        TakeBack(claim.granted);
        if (State.Events.Find(claim.season) is { } season) SetCurrency(season, Math.Max(0, season.currency - CurrencyOf(claim)));
        State.Claims.Remove((claim.kind, claim.key));
        return true;
    }

    /// False for what couldn't be asked for again. It stays given.
    bool TryReopen(ClaimRow claim)
    {
        switch (claim.kind)
        {
            case Mail:
                if (new Inbox(this).Find(claim.key) is not { } message) return false;
                message.isClaimed = false;
                break;
            case Quest:
                Player.questsSinceChest = claim.granted!.maskDustQuantity > 0 ? Settings.Limits.QuestsPerChest : Math.Max(0, Player.questsSinceChest - 1);
                break;
            case BirthdayQuest:
                if (Running(EventCode.HeroBirthday) is not { tier: > 0 } birthday) return false;
                birthday.tier--;
                break;
            case SeasonReward:
                if (Running(EventCode.PickUpShop) is { } shop && shop.boughtNodes.RemoveAll(n => Key(n) == claim.key) > 0) break;
                // The season is over. For so much he can have the same charms again.
                Player.gems += claim.granted!.newPerksWithIndex.Sum(p => p.quantity * Content.Perks.CostOf(p.index, Player.empress));
                return false;
            case FreeSpins or FinishedSpins when !IsRunning(EventCode.PickUp): return false;
            case FreeSpins: Player.slotResetTime = Now; break;
            case FinishedSpins: Player.hasFinishedSpins = true; break;
            case BoughtTokens:
                if (!Store.TryForget(claim.key)) return false;
                Player.iapSlotDatas = [];
                break;
            case Prestige:
                if (claim.former is not { } former) return false;
                Player.prestige--;
                (Player.lastSouls, Player.maskDropStages, Player.superTranscendTime) = (former.lastSouls, former.maskDropStages, former.superTranscendTime);
                (Player.slotDatas, Player.iapSlotDatas, Player.adsSlotData) = (former.slotDatas, former.iapSlotDatas, former.adsSlotData);
                break;
        }
        return true;
    }
}
