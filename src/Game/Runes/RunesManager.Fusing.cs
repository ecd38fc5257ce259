namespace Trovanites.Game;

/// Two equal runes become one of the next level, and fusing raises the player's mastery.
partial class RunesManager
{
    const int StarsAboveMastery = 4;

    public int RuneMasteryExp { get; private set; }
    /// From 1 on.
    public int RuneMastery => Content.Runes.RankAt(RuneMasteryExp);
    /// The best level that rewards may show.
    public int RuneMasteryMaxStar => MaxStarAt(RuneMastery);
    public static int MaxStarAt(int rank) => rank + StarsAboveMastery;
    /// Gained since the last rise.
    public int RuneMasteryExpInRank => RuneMasteryExp - (RuneMastery > 1 ? Content.Runes.RuneMasteryExpReq[RuneMastery - 2] : 0);

    /// What the step from this rank to the next one takes; 0 at the end.
    public static int GetMasteryExpReq(int rank)
    {
        var needed = Content.Runes.RuneMasteryExpReq;
        if (rank < 1 || rank > needed.Length) return 0;
        return needed[rank - 1] - (rank > 1 ? needed[rank - 2] : 0);
    }

    public void FuseRunes(IEnumerable<RunePair> pairs, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.FuseMultipleRunes(pairs, ServerManager.Book<FuseMultipleRuneReturnData>(FuseMultipleRune, callback));

    /// A higher rank lifts the weaker ones of the runes that are left.
    public void FuseMultipleRune(FuseMultipleRuneReturnData data)
    {
        foreach (var (upgradedId, removedId) in data.upgradedRunes.Zip(data.removedRunes))
        {
            if (GetRuneDataById(upgradedId) is not { } upgraded || GetRuneDataById(removedId) is not { } removed) continue;
            removed.EquippedHero?.UnequipRune(removedId);
            Lift(upgraded);
            RemoveRune(removed);
            OnRuneFused.Raise();
        }
        RuneMasteryExp += data.expReward;
        foreach (long id in data.masteryUpgradedRunes) if (GetRuneDataById(id) is { } rune) Lift(rune);
        if (data.isMasteryLevelUp) OnMasteryRankUp.Raise();
        GameManager.Instance.SaveGame(true);
    }

    void Lift(RuneData rune)
    {
        Change(rune, rune.Upgrade);
        Reach(rune.Level);
    }
}
