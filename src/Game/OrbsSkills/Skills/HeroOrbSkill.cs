namespace Trovanites.Game;

public abstract partial class HeroOrbSkill : HeroSkill
{
    public const int MAX_CHAIN_LENGTH = 5;

    /// Another skill that strengthens this one; 0 while it is off.
    public interface IOrbSkillEffectModifier
    {
        float GetModifier();
        float GetExtraModifier();
    }

    public virtual void Activate(OrbChain.Data orbChainData) { }
    public virtual string[] GetOrbSkillValueString(int orbChainLength) => [""];
}
