namespace Trovanites.Game;

/// Each power orb that any hero uses may trigger it.
public abstract class PowerOrbPassiveSkill : OrbChainPassiveSkill
{
    protected abstract TalentValue Chance { get; }
    protected override TalentValue[] Values => [Chance];

    protected override void React(OrbChain.Data chain)
    {
        for (int i = 0; i < chain.PowerOrbCount; i++) if (RandomEx.Chance01(Chance.At(Level))) Trigger();
    }

    protected abstract void Trigger();
}
