namespace Trovanites.Game;

/// Twice as many arrows, each worth this share.
public sealed class UltiDoubleWaveMaskSkill : UltimateMaskSkill
{
    internal float baseAmount = 0.75f;

    protected override string Picture => "skills/feather";
    public override float GetUltiModifier() => IsActive ? baseAmount : 0;
}
