namespace Trovanites.Game;

/// After the blow of the bear everybody is stronger and faster.
public sealed class UltiBuffDamageSpeedMaskSkill : UltimateMaskSkill
{
    internal float baseAmount = 0.3f;

    protected override string Picture => "icons/speed";
    public override float GetUltiModifier() => IsActive ? baseAmount : 0;
}
