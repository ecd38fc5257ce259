/*
 * Lengthens the ArmorMonkey buff on the heroes each time all monsters are dead while this hero
 * carries it. Gaining the buff starts the watch on MonstersManager; losing it, reaching the limit
 * or being destroyed ends it.
 */
namespace Trovanites.Game;

/// Each wave cleared under the armour of the hero's ultimate lengthens it for everybody.
public sealed class UltiExtendOnWaveKillPassiveSkill : HeroPassiveSkill
{
    internal float baseSec = 0.4f, secPerLevel = 0.2f, maxExtend = 20;
    float currentExtend;
    bool isWatching;

    TalentValue Seconds => TalentValue.Number(baseSec, secPerLevel);
    protected override TalentValue[] Values => [Seconds];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnBuffGained += Caster_OnBuffGained;
        Caster.OnBuffRemoved += Caster_OnBuffRemoved;
        // The buff handler needs IsActive, so a talent that is already learned must be switched on
        // here.
        CheckEffectState();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Watch(false);
    }

    void Caster_OnBuffGained(Character caster, BuffType type)
    {
        if (type != BuffType.ArmorMonkey || !IsActive) return;
        // Each new buff starts with the full allowance.
        currentExtend = 0;
        Watch(true);
    }

    void Caster_OnBuffRemoved(Character caster, BuffType type)
    {
        if (type == BuffType.ArmorMonkey) Watch(false);
    }

    void Watch(bool on)
    {
        // Repeated calls change nothing, so the handler is never subscribed twice.
        if (on == isWatching || !MonstersManager.isInstanceReady) return;
        isWatching = on;
        if (on) MonstersManager.Instance.OnAllMonstersDead += MonstersManager_OnAllMonstersDead;
        else MonstersManager.Instance.OnAllMonstersDead -= MonstersManager_OnAllMonstersDead;
    }

    void MonstersManager_OnAllMonstersDead(Monster? last)
    {
        float seconds = Seconds.At(Level);
        foreach (var hero in HeroesManager.Instance.GetAllTargets(true)) hero.StatContainer.ExtendBuffTime(BuffType.ArmorMonkey, seconds);
        currentExtend += seconds;
        // Tested after adding, so the total may pass the limit by part of a step: at 0.6 seconds a
        // wave, it ends at 20.4 after 34 waves.
        if (currentExtend >= maxExtend) Watch(false);
    }
}
