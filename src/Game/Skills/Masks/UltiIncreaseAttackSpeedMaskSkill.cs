/*
 * Offers the hero's ultimate a modifier of baseSpeed while the effect is on, otherwise 0.
 */
namespace Trovanites.Game;

/// The dog also gets faster.
public sealed class UltiIncreaseAttackSpeedMaskSkill : UltimateMaskSkill
{
    internal float baseSpeed = 0.5f;

    protected override string Picture => "icons/speed";
    public override float GetUltiModifier() => IsActive ? baseSpeed : 0;
}
