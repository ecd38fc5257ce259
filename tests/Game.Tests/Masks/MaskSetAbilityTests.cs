/*
 * Holds what a full set does against the percentages in its own description. For each set of a
 * hero the test reads the promise, measures the dog, fills the set, measures again and compares
 * the quotient with the promised factor. Measures chooses what to look at from the set's main
 * stat; stats without a case of their own use the effects known to the base class. The bonus is
 * removed after each measure, so that the next set starts from the same strength.
 */
using System.Text.RegularExpressions;
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

/// Every full set is held against the numbers in its description.
public sealed class MaskSetAbilityTests : AbilityTests
{
    static double Damage() => Dog.AttackDamage.ToDouble();
    static double Health() => Dog.MaxHealth.ToDouble();

    /// <summary>
    /// Measures the health lost by a monster to one normal hit. The monster's dodge chance is
    /// lowered first, so that chance doesn't turn the hit into a miss.
    /// </summary>
    static double HitNormal()
    {
        // A normal wave may be the thief's.
        var monster = Boss();
        monster.InitMonster(MonsterType.Normal, Player.Stage, 1, 1, 1, null);
        monster.ApplyStat(new(DodgeChanceIncrease, -1));
        var before = monster.CurrentHealth;
        Dog.Attack(monster, Character.AttackType.Normal, 1e-7f, Element.Neutral);
        return (before - monster.CurrentHealth).ToDouble();
    }

    /// <summary>
    /// Elemental damage counts for a wearer of that element, so the measure puts on a mask of it
    /// before reading. As this happens in every call, the values before and after the set compare
    /// like with like.
    /// </summary>
    static Func<double> WithMaskOf(Element element) => () =>
    {
        long id = 8000 + (int)element;
        MasksManager.Instance.AddMaskFromServerReturnData(new() { id = id, heroId = TestGame.Dog, element = element, iLevel = 1 });
        Dog.Data.EquipMask(id);
        return Dog.ElementalDamageIncrease;
    };

    Func<double>[] Measures(MaskSetBonus set) => set.mainStat.ModifierType switch
    {
        AttackDamageAndMaxHealthIncrease => [Damage, Health],
        AttackDamageVsNormalIncrease => [HitNormal],
        FireDamageIncrease or IceDamageIncrease or ElectricDamageIncrease => [WithMaskOf(set.OfElement!.Value)],
        var type => [Effect(type)!.Value.Measure],
    };

    /// Of a hero in the team, and of one who waits.
    [Theory]
    [InlineData(TestGame.Dog)]
    [InlineData(TestGame.Bear)]
    public void Every_full_set_pays_what_it_promises(int heroId)
    {
        var owner = TestGame.Heroes.GetHeroDataByHeroId(heroId)!;
        var hero = TestGame.Heroes.GetHeroByHeroData(owner);
        foreach (var (name, set) in owner.maskSetDictionary)
        {
            string promise = Regex.Replace(set.GetDescription(owner.HeroSettings, Color.White), "<.*?>", "");
            double factor = 1;
            // A hero in the team earns both percentages: +100% for all and +20% for himself make 2
            // * 1.2 = 2.4. One who waits has no Hero object and gives the team just the first, a
            // factor of 2.
            foreach (Match number in Regex.Matches(promise, @"(\d+)%").Take(hero == null ? 1 : 2)) factor *= 1 + int.Parse(number.Groups[1].Value) / 100.0;
            foreach (var measure in Measures(set))
            {
                double before = measure();
                set.LoadData([]);
                // Adds places one by one until the set reports its buff, so the number of masks a
                // set needs isn't written down here.
                for (int i = 0; !set.HasBuff; i++) set.UpdateCollection(i, hero);
                Assert.True(Math.Abs(measure() / before - factor) < 0.002, $"{name}: {promise}, and it is {measure() / before:0.###}");
                TestGame.Heroes.RemoveTeamMaskSetStats();
                hero?.RemoveMaskSetStats();
            }
        }
    }
}
