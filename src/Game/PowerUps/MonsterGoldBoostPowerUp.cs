/*
 * Raises gold and the chance of golden monsters by amounts that depend on MidasManager's level,
 * and lasts as long as its countdown says.
 */
namespace Trovanites.Game;

/// The golden cat's. She knows how strong it is and when it ends.
public sealed class MonsterGoldBoostPowerUp : PowerUp
{
    readonly StatModifier gold = new(StatModifier.Type.GoldBoostMultiplier, 1), goldenMonsters = new(StatModifier.Type.GoldenMonsterChanceIncrease, 0);

    /// <summary>
    /// Replaces the base class's own reckoning, so SetDuration has no effect on it. Infinity
    /// doesn't fall to 0, so an endless boost ends only by Deactivate.
    /// </summary>
    public override float DurationRemaining => MidasManager.Instance.IsEndless ? float.PositiveInfinity : (float)MidasManager.Instance.GetClawOfMidasCountdown();

    protected override void Begin()
    {
        // Read only at the beginning: a new level counts after Deactivate and a further Activate.
        int level = MidasManager.Instance.Level;
        gold.UpdateAmount(MidasManager.GetGoldBoostAmount(level));
        goldenMonsters.UpdateAmount(MidasManager.GetGoldenMonsterBoostAmount(level));
        GlobalStatManager.Instance.ApplyStat(gold);
        GlobalStatManager.Instance.ApplyStat(goldenMonsters);
    }

    protected override void End()
    {
        GlobalStatManager.Instance.RemoveStat(gold);
        GlobalStatManager.Instance.RemoveStat(goldenMonsters);
    }
}
