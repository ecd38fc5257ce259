/*
 * Armours the heroes and counts the hits the caster takes, to set the strength of the persona's
 * final blow. Activate resets the total, GiveBuffs starts the count, and the loss of ArmorMonkey
 * leads to LosePersona, which stops it and hands the total over. A looping sound starts in Begin
 * and is stopped by both LosePersona and Abort.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The monkey armours the team and pays the monsters back at the end, the more the oftener they hit him.
public sealed class DamageReduceCounterUltimateSkill : BuffUltimateSkill
{
    internal float armor = 0.6f, duration = 15, dmgPercent = 0.05f;
    float totalCounterDmg = 1;
    bool isCounting;

    protected override BuffType MainBuff => BuffType.ArmorMonkey;
    protected override float BaseDuration => duration;
    public override string[] GetValueString() => [SkillTexts.Number(armor * 100), SkillTexts.Number(duration), SkillTexts.Number(dmgPercent * 100)];

    public override void Activate()
    {
        totalCounterDmg = 1;
        base.Activate();
    }

    protected override void Begin() => AudioManager.Instance.PlayAudio(AudioItem.SFX_MONKEY_ULTIMATE_LOOP);

    protected override void GiveBuffs(float duration)
    {
        float amount = armor * (Modifier > 0 ? Modifier : 1);
        foreach (var hero in HeroesManager.Instance.GetAllTargets(true))
        {
            Give(hero, BuffType.ArmorMonkey, Stat.ArmorIncrease, amount, duration);
            if (Modifier > 0) ShowMask(hero);
        }
        Count(true);
    }

    void Count(bool on)
    {
        // Keeps the handler single, so that one hit counts once.
        if (on == isCounting) return;
        isCounting = on;
        if (on) Caster.OnDamageReceived += Caster_OnDamageReceived;
        else Caster.OnDamageReceived -= Caster_OnDamageReceived;
    }

    /// <summary>
    /// The size of the damage does not matter: ten hits at 0.05 bring the total from 1 to 1.5.
    /// </summary>
    void Caster_OnDamageReceived(Character caster, Character attacker, BigFloat damage) => totalCounterDmg += dmgPercent;

    protected override void LosePersona()
    {
        Count(false);
        if (ExtraModifier > 0) totalCounterDmg *= 1 - ExtraModifier;
        (Persona as MonkeyPersonaController)?.SetFinalDamage(totalCounterDmg);
        // The persona must have its total before this deactivates it.
        base.LosePersona();
        StopLoop();
    }

    public override void Abort()
    {
        base.Abort();
        StopLoop();
    }

    static void StopLoop()
    {
        AudioManager.Instance.StopAudio(AudioItem.SFX_MONKEY_ULTIMATE_LOOP);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_MONKEY_ULTIMATE_END);
    }
}
