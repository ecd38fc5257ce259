namespace Trovanites.Game;


public abstract partial class HeroSkill : Component
{
    internal Hero hero = null!;
    protected Hero Caster => hero;
    public virtual bool IsActive { get; protected set; }
}
