namespace Trovanites.Rules;

/// What holds modifiers and is told when one of them changes.
public interface IStatModifierContainer
{
    bool UpdatePermanentStat(StatModifier modifier, double oldAmount, double newAmount);
}
