namespace Trovanites.Game;


/// The length of the hero's orb chains.
public partial class MaxChainIncreasePassiveSkill : HeroSkill
{
    public virtual void InitPassiveSkill(HeroData.MaxChainPassiveSkill data) { }
}
