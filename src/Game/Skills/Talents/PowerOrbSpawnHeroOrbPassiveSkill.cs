namespace Trovanites.Game;

/// Power orbs may bring an orb of the hero.
public sealed class PowerOrbSpawnHeroOrbPassiveSkill : PowerOrbPassiveSkill
{
    internal float baseChance = 0.2f, chancePerLevel = 0.05f;

    protected override TalentValue Chance => TalentValue.Percent(baseChance, chancePerLevel);

    protected override void Trigger()
    {
        OrbsRailUIView.Instance.SetSpecificHeroOrb(Caster);
        OrbsRailUIView.Instance.SpawnOrbsWithDelay(1, OrbSpecialType.None, 0);
    }
}
