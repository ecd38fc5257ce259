namespace Trovanites.Game;

/// What a result of the token machine means for the game.
static class SlotResults
{
    const double TeamBuff = 0.1, TeamJackpot = 1;

    /// Without the event's shop its currency is worth nothing: the whole team gets stronger instead.
    public static void ReplaceEventCurrency(this SlotReturnData result)
    {
        if (EventsManager.Instance.CheckIsEventActive(EventCode.PickUpShop)) return;
        var types = result.slotTypeList;
        bool isLastReplaced = types[^1] == SlotType.EventCurrency;
        for (int i = 0; i < types.Length; i++)
        {
            if (types[i] != SlotType.EventCurrency) continue;
            types[i] = SlotType.AllBuff;
            result.rewardDataList[i] = TeamReward(TeamBuff);
        }
        if (!isLastReplaced || types.Any(static t => t != SlotType.AllBuff)) return;
        result.isJackpot = true;
        for (int i = 0; i < types.Length; i++) result.rewardDataList[i] = TeamReward(i == 0 ? TeamJackpot : 0);
    }

    static SlotRewardReturnData TeamReward(double amount) => new() { heroBuff = new() { heroIndex = -1, buffAmount = amount } };

    /// By team slot; -1 for the whole team.
    public static IEnumerable<(int HeroIndex, double Amount)> Buffs(this SlotReturnData result)
    {
        foreach (var reward in result.rewardDataList) if (reward.heroBuff is { buffAmount: > 0 } buff) yield return (buff.heroIndex, buff.buffAmount);
    }

    /// What only the device keeps.
    public static void GiveBuffs(this SlotReturnData result)
    {
        foreach (var (hero, amount) in result.Buffs())
            for (int i = 0; i < HeroesManager.TEAM_SIZE; i++) if (hero < 0 || hero == i) HeroesManager.Instance.RegisterSlotMachineBuff(i, (float)amount);
    }

    /// The server has granted them; now the player sees them, too.
    public static void GiveItems(this SlotReturnData result)
    {
        foreach (var mask in result.rewardDataList.SelectMany(static r => r.newMasksWithId)) MasksManager.Instance.AddMaskFromServerReturnData(mask);
        foreach (var rune in result.rewardDataList.SelectMany(static r => r.newRunesWithId)) RunesManager.Instance.AddRuneFromServerReturnData(rune);
    }

    public static void GivePerksAndDust(this SlotReturnData result)
    {
        foreach (var reward in result.rewardDataList) if (reward.maskDustQuantity > 0) PlayerManager.Instance.AddMaskDust(reward.maskDustQuantity);
        foreach (var perk in result.rewardDataList.SelectMany(static r => r.newPerksWithIndex)) PerksManager.Instance.GetPerkByIndex(perk.index)?.AddInventoryCount(perk.quantity);
    }
}
