/*
 * Gives each new wave a chance to start with slowed attacks. Chance and duration are kept in
 * fields that UpdateEffect fills at the start, at each level-up and when the talent switches on;
 * the wave handler only reads them.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// A new wave may begin slowed.
public sealed class SlowAttackSpeedPassiveSkill : HeroPassiveSkill
{
    const float Slower = 0.4f;
    internal float baseChance = 0.2f, chancePerLevel = 0.05f;
    internal int baseDuration = 8, durationPerLevel = 2;
    float chance, duration;

    TalentValue Chance => TalentValue.Percent(baseChance, chancePerLevel, TalentValue.Plain);
    TalentValue Seconds => TalentValue.Number(baseDuration, durationPerLevel);
    protected override TalentValue[] Values => [Chance, Seconds];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        // Base init computes nothing here, so this fills both fields before the first wave can
        // read them.
        UpdateEffect();
        MonstersManager.Instance.OnWaveSpawned += MonstersManager_OnWaveSpawned;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        MonstersManager.Living?.OnWaveSpawned -= MonstersManager_OnWaveSpawned;
    }

    protected override void UpdateEffect()
    {
        chance = Chance.At(Level) + (float)Caster.GetLocalAndGlobalStatAmount(Stat.DebuffChanceIncrease);
        // The stat multiplies the seconds, while the one above is added to the chance: level 2
        // lasts 10 seconds times the stat.
        duration = Seconds.At(Level) * (float)GetStat(Stat.DebuffDurationIncrease);
    }

    void MonstersManager_OnWaveSpawned()
    {
        // One roll decides for the whole wave, not for each enemy.
        if (!IsReady || !RandomEx.Chance01(chance)) return;
        var slower = new StatModifier(Stat.AttackSpeedDecrease, Slower);
        foreach (var enemy in Caster.EnemyTargetProvider.GetAllTargets(false)) enemy.ApplyBuff(BuffType.SlowAttack, slower, duration, attacker: Caster);
    }
}
