/*
 * Answers each activation of the hero's ultimate, heard through the handler set in
 * InitPassiveSkill, by sending orbs to the rail.
 */
namespace Trovanites.Game;

/// The hero's ultimate brings orbs.
public sealed class UltiSpawnOrbPassiveSkill : HeroPassiveSkill
{
    internal int baseCount = 3, orbPerLevel = 1;

    TalentValue OrbCount => TalentValue.Number(baseCount, orbPerLevel);
    protected override TalentValue[] Values => [OrbCount];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnUltimateActivated += Caster_OnUltimateActivated;
    }

    void Caster_OnUltimateActivated(Hero caster)
    {
        // The cast drops any fraction of the count at this level.
        if (IsReady) OrbsRailUIView.Instance.SpawnOrbsWithDelay((int)OrbCount.At(Level), OrbSpecialType.None, 0);
    }
}
