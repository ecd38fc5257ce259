/*
 * Shoots one target and, from chains of 3, swings the staff and makes the monsters turn to the
 * hero, with extra armour if a modifier gives it. Begin picks the target and keeps it in the cast,
 * so that aiming, swinging and striking share it. A chain of 5 also listens for hits on the hero
 * and drops coins until the count is used up.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The monkey: one target, and the monsters turn to him. A chain of 5 pays gold for the next hits he takes.
public sealed partial class DamageAndTauntBuffOrbSkill : HeroOrbSkill<DamageAndTauntBuffOrbSkill.DamageAndTauntBuffOrbSkillData>
{
    public sealed class DamageAndTauntBuffOrbSkillData : Row
    {
        public float tauntChance, tauntDuration;
    }

    const int PaidHits = 5;
    const float GoldPerHit = 0.4f;

    /// <summary>
    /// Starts full, which means that no hits are being paid and the handler is not attached.
    /// </summary>
    int orb5DmgCount = PaidHits;
    IOrbSkillEffectModifier? orbSkillModifier;
    StatModifier armorPassiveSkillStat = null!;

    public void RegisterSkillModifier(IOrbSkillEffectModifier modifier) => orbSkillModifier = modifier;

    protected override string[] Texts(DamageAndTauntBuffOrbSkillData row) =>
        [SkillTexts.Percent(row.damageMultiplier), SkillTexts.Percent(row.tauntChance), SkillTexts.Number(row.tauntDuration)];

    protected override void Init()
    {
        base.Init();
        armorPassiveSkillStat = new(Stat.ArmorIncrease, 0);
        // Applied once with 0; later only its amount changes, in Strike and when the taunt ends.
        Caster.ApplyStat(armorPassiveSkillStat);
        Caster.OnBuffRemoved += Caster_OnBuffRemoved;
    }

    /// The armour lasts as long as the taunt.
    void Caster_OnBuffRemoved(Character caster, BuffType type)
    {
        if (type == BuffType.TauntMonkey) armorPassiveSkillStat.UpdateAmount(0);
    }

    protected override void Begin(SkillActivation cast)
    {
        cast.attackTarget = PickTarget(cast);
        if (cast.skillData == null) return;
        AimStaff(cast.attackTarget);
        if (cast.Length < 5) return;
        // Attach only when the last count has run out, or a hit would pay twice. A new chain after
        // 3 paid hits keeps the handler and grants 5 more.
        if (orb5DmgCount >= PaidHits) Caster.OnDamageReceived += Caster_OnDamageReceived;
        // Must come after the check above, which needs the old count.
        orb5DmgCount = 0;
    }

    void Caster_OnDamageReceived(Character caster, Character attacker, BigFloat damage)
    {
        CoinBurst.Drop(GoldPerHit, Caster.Transform.Position);
        if (++orb5DmgCount >= PaidHits) Caster.OnDamageReceived -= Caster_OnDamageReceived;
    }

    protected override void Strike(SkillActivation cast)
    {
        // The target may have died since Begin. Even after a miss, the taunt below still applies.
        if (cast.attackTarget is { CurrentState: Character.State.Alive } target) Shoot(cast, target, false);
        else Miss(cast, true);
        if (cast.skillData is not { } row) return;
        float chance = row.tauntChance + Math.Max(0, orbSkillModifier?.GetModifier() ?? 0);
        // With no modifier, or one of 0 or less, the armour amount is left as it is.
        if (orbSkillModifier?.GetExtraModifier() is > 0 and var armor) armorPassiveSkillStat.UpdateAmount(armor);
        Caster.ApplyBuff(BuffType.TauntMonkey, new StatModifier(Stat.TauntChanceIncrease, chance), row.tauntDuration);
    }

    protected override void React(SkillActivation cast, RigEvent moment)
    {
        if (moment.Name == "staff" && cast.skillData != null) SwingStaff(cast);
    }
}
