namespace Trovanites.Game;

/// More armour from the monkey, but he throws less back.
public sealed class UltiReduceDamageIncreaseMaskSkill : UltimateMaskSkill
{
    internal float baseAmount = 0.7f, demeritAmount = 0.2f;

    protected override string Picture => "icons/armor";
    public override float GetUltiModifier() => IsActive ? baseAmount : 0;
    public override float GetExtraUltiModifier() => IsActive ? demeritAmount : 0;
}
