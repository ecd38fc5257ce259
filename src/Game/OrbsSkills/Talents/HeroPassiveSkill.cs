namespace Trovanites.Game;


public abstract partial class HeroPassiveSkill : HeroSkill
{
    internal PassiveSkillSettings skillSettings = null!;
    public PassiveSkillSettings Settings => skillSettings;
    public virtual void InitPassiveSkill(HeroData.PassiveSkill? data) { }
    public virtual void CheckEffectState() { }
}
