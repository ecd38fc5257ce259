namespace Trovanites.Game;

/// Raises a stat of the whole team.
public abstract class StatEvolutionSkill : GodEvolutionSkill
{
    protected abstract StatModifier Stat { get; }
    /// With what others add to the same stat.
    protected double Total => GlobalStatManager.Instance.GetStatAmount(Stat.ModifierType);

    protected override void TurnOn() => GlobalStatManager.Instance.ApplyStat(Stat);
    protected override void TurnOff() => GlobalStatManager.Instance.RemoveStat(Stat);
}
