namespace Trovanites.Game;

public abstract partial class HeroSkill : Component
{
    internal Hero hero = null!;
    protected Hero Caster => hero;
    /// The skill's effect is on.
    public virtual bool IsActive { get; protected set; }
    /// The numbers of its description.
    public virtual string[] GetValueString() => [""];
}
