namespace Trovanites.Game;

/// Two equal runes become one of the next level, and fusing raises the player's mastery.
partial class RunesManager
{
    const int StarsAboveMastery = 4;

    /// The first one stays and rises; the second one goes.
    public struct RunePair
    {
        public long runeId1, runeId2;
    }

    public int RuneMasteryExp { get; private set; }
    /// From 1 on.
    public int RuneMastery => Content.Runes.RankAt(RuneMasteryExp);
    /// The best level that rewards may show.
    public int RuneMasteryMaxStar => RuneMastery + StarsAboveMastery;

    /// What the step from this rank to the next one takes; 0 at the end.
    public static int GetMasteryExpReq(int rank)
    {
        var needed = Content.Runes.RuneMasteryExpReq;
        if (rank < 1 || rank > needed.Length) return 0;
        return needed[rank - 1] - (rank > 1 ? needed[rank - 2] : 0);
    }

    /// The mastery's share follows when its show is over, in one of the two calls below.
    public void FuseMultipleRune(FuseMultipleRuneReturnData data)
    {
        foreach (var (upgradedId, removedId) in data.upgradedRunes.Zip(data.removedRunes))
        {
            if (GetRuneDataById(upgradedId) is not { } upgraded || GetRuneDataById(removedId) is not { } removed) continue;
            removed.EquippedHero?.UnequipRune(removedId);
            Change(upgraded, upgraded.Upgrade);
            RemoveRune(removed);
            OnRuneFused.Raise();
            Reach(upgraded.Level);
        }
        GameManager.Instance.SaveGame(true);
    }

    public void AddRuneMasteryExp(int value)
    {
        RuneMasteryExp += value;
        GameManager.Instance.SaveGame(true);
    }

    public void MasteryLevelUpRunes(FuseMultipleRuneReturnData data)
    {
        AddRuneMasteryExp(data.expReward);
        foreach (long id in data.masteryUpgradedRunes) if (GetRuneDataById(id) is { } rune) Change(rune, rune.Upgrade);
        OnMasteryRankUp.Raise();
    }
}
