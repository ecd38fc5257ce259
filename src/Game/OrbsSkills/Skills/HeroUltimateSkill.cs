namespace Trovanites.Game;

public abstract partial class HeroUltimateSkill : HeroSkill
{
    /// How a legendary mask changes an ultimate; 0 for not at all.
    public interface IUltiSkillModifier
    {
        float GetUltiModifier();
        float GetExtraUltiModifier();
    }

    public event Action? OnActivated, OnDeactivated;

    public virtual void Activate() => OnActivated.Raise();
    public virtual void Deactivate() => OnDeactivated.Raise();
    /// The hero died or was cut short before the ultimate took effect.
    public virtual void Abort() => Caster.ToggleUltiActive(false);
}
