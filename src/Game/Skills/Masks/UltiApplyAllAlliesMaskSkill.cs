namespace Trovanites.Game;

/// The dog's friends get a share of his strength.
public sealed class UltiApplyAllAlliesMaskSkill : UltimateMaskSkill
{
    internal float baseAmount = 0.5f;

    protected override string Picture => "icons/attack";
    public override float GetExtraUltiModifier() => IsActive ? baseAmount : 0;
}
