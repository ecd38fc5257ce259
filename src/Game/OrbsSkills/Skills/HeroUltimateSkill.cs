namespace Trovanites.Game;


public abstract partial class HeroUltimateSkill : HeroSkill
{
    public virtual void Activate() { }
    /// The hero died or was cut short before the ultimate took effect.
    public virtual void Abort() => Caster.ToggleUltiActive(false);
}
