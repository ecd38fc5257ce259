namespace Trovanites.Game;

/// Whoever hides in the fog of the mouse heals, too.
public sealed class UltiHealMaskSkill : UltimateMaskSkill
{
    internal float baseHeal = 0.1f;

    protected override string Picture => "icons/health";
    public override float GetUltiModifier() => IsActive ? baseHeal : 0;
}
