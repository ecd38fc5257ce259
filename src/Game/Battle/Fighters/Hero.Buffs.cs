/*
 * Adds icons, effects and longer durations to the buffs that heroes give. LookOf decides for both
 * directions: ApplyBuff uses it to show a buff, StatContainer_OnBuffsRemoved to clear it. Types it
 * doesn't know go straight to the base class.
 */
using IconType = Trovanites.Game.BuffIconItem.IconType;

namespace Trovanites.Game;

partial class Hero
{
    /// <summary>
    /// Places in buffEffects; -1 is never a valid index, so HasIndex skips it.
    /// </summary>
    const int DodgeEffect = 0, PowerEffect = 1, NoEffect = -1;

    /// The icon and the effect of a hero's own buffs; null for all others.
    static (IconType Icon, int Effect)? LookOf(BuffType type) => type switch
    {
        >= BuffType.DamageDog and <= BuffType.DamagePet => (IconType.Damage, PowerEffect),
        BuffType.DodgeMouse => (IconType.Dodge, DodgeEffect),
        BuffType.DodgePet => (IconType.Dodge, NoEffect),
        >= BuffType.SpeedStag and <= BuffType.SpeedPet => (IconType.Speed, PowerEffect),
        BuffType.HealMouse or BuffType.HealPet => (IconType.Heal, NoEffect),
        >= BuffType.CriticalStag and <= BuffType.CriticalPet => (IconType.Critical, NoEffect),
        BuffType.CritDamageCat => (IconType.CritDamage, NoEffect),
        BuffType.GoldMouse => (IconType.Gold, NoEffect),
        BuffType.TauntMonkey => (IconType.Taunt, NoEffect),
        BuffType.ArmorMonkey => (IconType.Armor, NoEffect),
        BuffType.OrbDamageMonkey => (IconType.OrbDamage, NoEffect),
        BuffType.DeflectMonkey => (IconType.Deflect, NoEffect),
        _ => null,
    };

    public override bool ApplyBuff(BuffType buffType, StatModifier[] statModifier, float duration, bool last = false, Character? attacker = null)
    {
        if (LookOf(buffType) is { } look)
        {
            if (buffEffects.HasIndex(look.Effect)) buffEffects[look.Effect].PlayEffect();
            UpdateBuffIcons(buffType, look.Icon, false);
            // With a stat of 1.2 a buff of 10 seconds lasts 12. DeflectMonkey keeps the duration
            // it was given.
            if (buffType != BuffType.DeflectMonkey) duration *= (float)GetLocalAndGlobalStatAmount(StatModifier.Type.BuffDurationIncrease);
        }
        return base.ApplyBuff(buffType, statModifier, duration, last, attacker);
    }

    protected override void StatContainer_OnBuffsRemoved(BuffType type)
    {
        base.StatContainer_OnBuffsRemoved(type);
        if (LookOf(type) is not { } look) return;
        UpdateBuffIcons(type, look.Icon, true);
        // Of the effects started in ApplyBuff, only the dodge effect is stopped here.
        if (type == BuffType.DodgeMouse && buffEffects.HasIndex(DodgeEffect)) buffEffects[DodgeEffect].StopEffect();
        // Both heal buffs share this icon, so the end of either brings the heal rate up to date.
        if (look.Icon == IconType.Heal) RecalculateHealPerSecond();
    }
}
