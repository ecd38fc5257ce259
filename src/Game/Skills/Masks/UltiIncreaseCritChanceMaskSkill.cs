namespace Trovanites.Game;

/// Those whom the stag quickens also strike critically more often.
public sealed class UltiIncreaseCritChanceMaskSkill : UltimateMaskSkill
{
    internal float baseAmount = 0.2f;

    protected override string Picture => "icons/critical";
    public override float GetUltiModifier() => IsActive ? baseAmount : 0;
}
