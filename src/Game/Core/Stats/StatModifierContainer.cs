/*
 * Holds an owner's permanent modifiers and the running totals by type, to which buffs add as well.
 * Every amount goes in through Add and out through Remove; these ask StatTotals whether the total
 * changed and if so notify listeners. Reading a stat therefore needs no walk over the modifiers.
 */
namespace Trovanites.Game;

/// The stat modifiers that act on one owner, folded into one total for each type.
public sealed partial class StatModifierContainer : Component, IStatModifierContainer, IStatTotals
{
    readonly HashSet<StatModifier> permanentModifiersHashSet = [];
    readonly StatTotals modifiersAmount = new();

    /// After every change of a total.
    public event Action<StatModifier.Type, StatModifier>? OnStatsUpdated;
    public event Action? OnUpdated;

    public double GetStatAmount(StatModifier.Type type) => modifiersAmount.GetStatAmount(type);

    public bool AddPermanentStat(StatModifier modifier)
    {
        // The set keeps a modifier from counting twice; false means nothing was changed.
        if (!permanentModifiersHashSet.Add(modifier)) return false;
        Add(modifier, modifier.Amount);
        modifier.Register(this);
        return true;
    }

    public bool RemovePermanentStat(StatModifier modifier)
    {
        if (!permanentModifiersHashSet.Remove(modifier)) return false;
        Remove(modifier, modifier.Amount);
        modifier.Unregister(this);
        return true;
    }

    /// <summary>
    /// The caller passes the old amount, since the total must lose exactly what it was given.
    /// Listeners may be told twice, first with the old amount out and then with the new one in.
    /// </summary>
    public bool UpdatePermanentStat(StatModifier modifier, double oldAmount, double newAmount)
    {
        if (!permanentModifiersHashSet.Contains(modifier)) return false;
        Remove(modifier, oldAmount);
        Add(modifier, newAmount);
        return true;
    }

    /// For good or for the time of a buff.
    public bool Holds(StatModifier modifier) => permanentModifiersHashSet.Contains(modifier) || buffsList.Exists(b => b.StatModifier.Contains(modifier));

    /// Forgets all totals silently. Buffs stay.
    public void ClearAll()
    {
        permanentModifiersHashSet.Clear();
        modifiersAmount.Clear();
    }

    void Add(StatModifier modifier, double amount)
    {
        if (modifiersAmount.Add(modifier.ModifierType, amount)) Tell(modifier);
    }

    void Remove(StatModifier modifier, double amount)
    {
        if (modifiersAmount.Remove(modifier.ModifierType, amount)) Tell(modifier);
    }

    void Tell(StatModifier modifier)
    {
        // The event with the type comes first, then the general one for those who don't care which
        // stat changed.
        OnStatsUpdated.Raise(modifier.ModifierType, modifier);
        OnUpdated.Raise();
    }
}
