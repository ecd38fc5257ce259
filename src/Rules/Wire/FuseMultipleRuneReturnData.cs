/*
 * Names runes by id in three lists, upgraded, removed and upgraded through mastery, with the
 * experience gained.
 */
namespace Trovanites.Rules;

public sealed class FuseMultipleRuneReturnData
{
    public long[] upgradedRunes = [], removedRunes = [];
    public int expReward;
    public long[] masteryUpgradedRunes = [];
    public bool isMasteryLevelUp;
}
