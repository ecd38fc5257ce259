namespace Trovanites.Game;

/// Golden monsters come, and bring more.
public sealed class GoldMonsterPowerUp : PowerUp
{
    readonly StatModifier goldMonsChance = new(StatModifier.Type.GoldenMonsterChanceIncrease, 1), goldIncrease = new(StatModifier.Type.MonsterGoldIncrease, 1);

    /// At once, but no boss is sent away for them.
    protected override void Begin()
    {
        GlobalStatManager.Instance.ApplyStat(goldMonsChance);
        GlobalStatManager.Instance.ApplyStat(goldIncrease);
        if (GameManager.Instance.CurrentWaveType is not (GameManager.WaveType.MiniBoss or GameManager.WaveType.Boss)) MonstersManager.Instance.EnterSparkMonsterWaves();
    }

    protected override void End()
    {
        GlobalStatManager.Instance.RemoveStat(goldMonsChance);
        GlobalStatManager.Instance.RemoveStat(goldIncrease);
    }
}
