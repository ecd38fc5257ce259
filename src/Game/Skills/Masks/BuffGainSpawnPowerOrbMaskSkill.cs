/*
 * While the mask is worn, each good buff the hero gains has a 30% chance by default to send one
 * power orb to the rail.
 */
namespace Trovanites.Game;

/// Each buff may bring a power orb of the hero.
public sealed class BuffGainSpawnPowerOrbMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseChance = 0.3f;

    protected override string Picture => "orbs/boost-power";
    protected override void Listen() => Caster.OnBuffGained += Caster_OnBuffGained;
    protected override void StopListening() => Caster.OnBuffGained -= Caster_OnBuffGained;

    void Caster_OnBuffGained(Character caster, BuffType type)
    {
        if (!type.IsGood || !RandomEx.Chance01(baseChance) || !OrbsRailUIView.isInstanceReady) return;
        // The spawn call names no hero, so he is set just before it.
        OrbsRailUIView.Instance.SetSpecificHeroOrb(Caster);
        OrbsRailUIView.Instance.SpawnOrbsWithDelay(1, OrbSpecialType.Power, 0);
        ShowOn(caster);
    }
}
