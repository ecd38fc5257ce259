/*
 * Base of the mask skills; ToggleEquip is a hook for subclasses.
 */
namespace Trovanites.Game;


public abstract partial class LegendaryMaskHeroSkill : HeroSkill
{
    public int ID { get; internal set; }
    public virtual void ToggleEquip(bool on) { }
}
