/*
 * Fuses runes in pairs and pays mastery experience for it. If that raises the mastery rank, runes
 * below the new rank are lifted too.
 */
namespace Trovanites.GameServer;

sealed class RuneActions : PlayerActions
{
    [Answers("runes.fuse")]
    public FuseMultipleRuneReturnData Fuse(long runeId1, long runeId2) => FuseMultiple([runeId1, runeId2]);

    /// In pairs: the first rune rises, the second is used up.
    [Answers("runes.fuseMultiple")]
    public FuseMultipleRuneReturnData FuseMultiple(long[] runeList)
    {
        // Distinct ids keep a rune from being fused with itself or used in two pairs.
        Refusal.Unless(runeList.Length > 0 && runeList.Length % 2 == 0 && runeList.Distinct().Count() == runeList.Length);
        // For the list 5, 8, 3, 9 the runes 5 and 3 rise, 8 and 9 are used up.
        long[] risen = [.. runeList.Where((_, i) => i % 2 == 0)], used = [.. runeList.Where((_, i) => i % 2 == 1)];
        // The rank is read before experience is added, to compare with afterwards.
        int rank = Turn.MasteryRank, experience = 0;
        foreach (var (risenId, usedId) in risen.Zip(used))
        {
            var (rune, other) = (Find(risenId), Find(usedId));
            Refusal.Unless(rune.shape == other.shape && rune.color == other.color && rune.level == other.level);
            // Counts the level before it rises: two runes of level 3 bring 4.
            experience += rune.level + 1;
            State.Runes.Remove(usedId);
            rune.level++;
        }
        Player.masteryExp += experience;

        // Many pairs can bring several ranks at once.
        List<long> lifted = [];
        // Goes rank by rank. From rank 2 to 4, a rune of level 1 rises to 2 and then to 3, and its
        // id is listed twice; one of level 3 rises only in the second round.
        for (int reached = rank + 1; reached <= Turn.MasteryRank; reached++)
            foreach (var weaker in State.Runes.All.Where(r => r.level < reached))
            {
                weaker.level++;
                lifted.Add(weaker.id);
            }
        return new() { upgradedRunes = risen, removedRunes = used, expReward = experience, masteryUpgradedRunes = [.. lifted], isMasteryLevelUp = Turn.MasteryRank > rank };
    }

    RuneReturnData Find(long id) => State.Runes.Find(id) ?? throw Refusal.Invalid;
}
