/*
 * Activates one timed charm per case and holds the ratio of each measure after and before, plus
 * the duration in hours, against the numbers in the charm's description. `Measures` must list its
 * readers in the order of those numbers, since the two arrays are compared place by place, with
 * the duration last.
 */
namespace Trovanites.Game.Tests;

/// Every timed charm is held against the numbers in its description.
public sealed class PerkAbilityTests : AbilityTests
{
    Func<double>[] Measures(PerkType type) => type switch
    {
        PerkType.Damage => [static () => Dog.AttackDamage.ToDouble()],
        PerkType.Ultimate => [static () => Charge(5)],
        PerkType.Revive => [static () => Dog.Armor.ToDouble(), static () => Dog.ReviveSpeed],
        _ => [() => Orbs(120, 60)],
    };

    [Theory]
    [InlineData(PerkType.Damage)]
    [InlineData(PerkType.Ultimate)]
    [InlineData(PerkType.Revive)]
    [InlineData(PerkType.Orb)]
    public void A_timed_charm_does_what_it_promises(PerkType type)
    {
        var charm = (DurationPerk)PerksManager.Instance.AllPerks.First(p => p.GetPerkType == type);
        var measures = Measures(type);
        double[] before = [.. measures.Select(static m => m())];
        charm.Activate();
        double[] found = [.. measures.Select((measure, i) => Math.Round(measure() / before[i], 1)), charm.ActualDurationInHours];
        Assert.Equal(Numbers(charm.Description.Replace("twice", "2")), found);
    }

    /// <summary>
    /// Only words that parse whole count: "3" gives 3, while "50%" becomes 0 and is dropped.
    /// </summary>
    static double[] Numbers(string description) =>
        [.. description.Split(' ').Select(static w => double.TryParse(w, out double number) ? number : 0).Where(static n => n > 0)];
}
