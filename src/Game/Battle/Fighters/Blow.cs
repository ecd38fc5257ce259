namespace Trovanites.Game;

/// A hit on its way to a fighter.
public readonly record struct Blow(Character? Attacker, Character.AttackType Type, BigFloat Damage)
{
    public bool IsCritical { get; init; }
    /// An ally was meant.
    public bool IsRedirected { get; init; }
    public Element Element { get; init; }
    /// What its element adds, for each point of damage. 0 where all of it comes from the element.
    public double ElementalDamage { get; init; }
    /// From a bolt between allies.
    public bool IsStatic { get; init; }
    public bool IsBurn { get; init; }
    /// Its weight: the length of the chain of orbs that it comes from, 0 for none. Some ultimates strike as heavily as the longest one.
    public int Chain { get; init; }
}
