/*
 * Counts the orbs in the hero's own chains and spawns a soul orb when the count reaches the price,
 * 20 at level 1 and 18 at level 3.
 */
namespace Trovanites.Game;

/// A soul orb for every so many of the hero's orbs.
public sealed class SpawnSoulOrbOnOrbUsePassiveSkill : HeroPassiveSkill
{
    internal int baseCount = 20, countPerLevel = 1;
    int orbUsed;

    TalentValue OrbCount => TalentValue.Number(baseCount, -countPerLevel);
    protected override TalentValue[] Values => [OrbCount];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnOrbTriggered += Caster_OnOrbTriggered;
    }

    void Caster_OnOrbTriggered(Hero caster, OrbChain.Data chain)
    {
        if (!IsReady) return;
        orbUsed += chain.Length;
        int count = (int)OrbCount.At(Level);
        if (orbUsed < count) return;
        // Keeps what is left over: at a price of 20, 19 used orbs and a chain of 4 leave 3.
        orbUsed -= count;
        OrbsRailUIView.Instance.SpawnOrbsWithDelay(1, OrbSpecialType.Soul, 0);
    }
}
