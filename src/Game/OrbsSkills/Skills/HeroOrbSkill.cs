namespace Trovanites.Game;


public abstract partial class HeroOrbSkill : HeroSkill
{
    public virtual void Activate(OrbChain.Data orbChainData) { }
}
