/*
 * Gives Character's calculations their strength from plain fields, through overrides, and only
 * counts automatic attacks instead of dealing damage. Add builds a fighter, readies it against the
 * other side and enters it among its allies.
 */
namespace Trovanites.Game.Tests;

/// A fighter of given strength on which nothing acts but what the test says.
public sealed class TestFighter : Character
{
    public double Damage = 10, Health = 100, Reduction = 1;
    public int Attacks;

    public static TestFighter Add(TestSide allies, TestSide enemies, double health = 100, double damage = 10, bool isSeen = false)
    {
        var root = new GameObject("Fighter");
        var fighter = Templates.Build(() =>
        {
            var made = root.Add<TestFighter>();
            made.statContainer = root.Add<StatModifierContainer>();
            if (isSeen) made.AddBars(172, "kit/bar-health");
            return made;
        });
        (fighter.Health, fighter.Damage) = (health, damage);
        // Init takes the enemies first, unlike Add. The strength is set before it, so the
        // overrides already answer with the wanted values here and in Activate.
        fighter.Init(enemies, allies);
        fighter.Activate();
        allies.Members.Add(fighter);
        return fighter;
    }

    public override void AutoAttack(Character targetCharacter) => Attacks++;
    protected override BigFloat CalculateBaseDamage() => Damage;
    protected override BigFloat CalculateBaseHealth() => Health;
    protected override double CalculateArmorDamageReduction() => Reduction;
    protected override double CalculateBaseCritDamage() => 3;
}
