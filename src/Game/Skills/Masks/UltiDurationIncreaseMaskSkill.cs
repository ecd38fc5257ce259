namespace Trovanites.Game;

/// The fog of the mouse stays longer, by this share.
public sealed class UltiDurationIncreaseMaskSkill : UltimateMaskSkill
{
    internal float baseAmount = 1;

    protected override string Picture => "icons/time";
    public override float GetExtraUltiModifier() => IsActive ? baseAmount : 0;
}
