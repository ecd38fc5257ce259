/*
 * Checks the numbers of a single mask without any window: strength by rarity and level, element
 * stats, rune colours, the name of its look and the reroll of a bonus. Mask builds the data as the
 * server would send it, with defaults that each test overrides where it matters. The mask isn't
 * handed to a manager, so its methods are called directly; the rune test alone fills a manager,
 * from which the mask reads the worn runes.
 */
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class MaskTests : IDisposable
{
    readonly TestGame game = TestGame.WithHeroes();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A letter becomes a colour by its place in "RBG", so "RB" gives the colours 0 and 1. A unique
    /// bonus is there from Epic upwards; below that it is None.
    /// </summary>
    static MaskData Mask(RarityType rarity = RarityType.Normal, int level = 1, int enhance = 0, Element element = Element.Neutral, int skin = 0, string colors = "RB") => new(new MaskReturnData
    {
        id = 500, heroId = TestGame.Dog, skin = skin, rarity = rarity, iLevel = level, enhance = enhance, element = element, rollable = [AttackDamageIncrease, DodgeChanceIncrease],
        unique = rarity >= RarityType.Epic ? FireMaskIncreaseAttackDamageAndMaxHealth : None, runeBonuses = [.. colors.Select(c => (ColorType)"RBG".IndexOf(c))],
    });

    [Theory]
    [InlineData(RarityType.Normal, 1, 0, 1.23, "x1.23")]
    [InlineData(RarityType.Epic, 1, 0, 1.43125, "x1.43")]
    [InlineData(RarityType.Legendary, 10, 10, 7.0683, "x7.07")]
    [InlineData(RarityType.Legendary, 40, 10, 402.795, "x403")]
    public void Strength_follows_rarity_and_level(RarityType rarity, int level, int enhance, double amount, string text)
    {
        var mask = Mask(rarity, level, enhance);
        Assert.Equal(amount, mask.GetBaseStat().Amount, 3);
        Assert.Equal(text, mask.BaseStatDisplayAmount);
        // Grows by 0.01 a level from 0.1, so a legendary mask of level 10 has 0.19. Masks below
        // Epic must give 0 and not fail.
        Assert.Equal(rarity >= RarityType.Epic ? 0.1 + 0.01 * (level - 1) : 0, mask.GetUniqueBonusStat().Amount, 4);
        // Both sides are rounded to four places, because the lists are compared exactly and sums
        // like 0.1 + 0.09 aren't exact in binary. At level 10 this expects 0.19 and 0.038.
        Assert.Equal([Math.Round(0.1 + 0.01 * (level - 1), 4), Math.Round(0.02 + 0.002 * (level - 1), 4)], mask.GetRollableBonusStats().Select(s => Math.Round(s.Amount, 4)));
    }

    [Theory]
    [InlineData(Element.Neutral, "100: 0.3", "")]
    [InlineData(Element.Fire, "137: 0.1 109: 0.01", "119: 0.005")]
    [InlineData(Element.Ice, "137: 0.1 109: 0.01", "120: 0.005")]
    [InlineData(Element.Electric, "137: 0.1 109: 0.01", "121: 0.005")]
    public void Elements_serve_the_wearer_and_the_team(Element element, string own, string team)
    {
        // Leaves out null stats, so a neutral mask without a team stat gives an empty text.
        static string Text(params IEnumerable<StatModifier?> stats) =>
            string.Join(' ', stats.OfType<StatModifier>().Select(s => $"{(int)s.ModifierType}: {s.Amount}"));
        var mask = Mask(element: element);
        Assert.Equal((own, team), (Text(mask.GetElementStats()), Text(mask.GetGlobalElementStat())));
    }

    [Theory]
    [InlineData("RR", "RBR", 1.3)]
    [InlineData("RBG", "RRB", 1)]
    [InlineData("GGG", "GGG", 1.5)]
    [InlineData("BG", "B", 1)]
    public void Runes_of_the_right_colours_strengthen_it(string asked, string worn, double factor)
    {
        // Ids count from 1 in the order of the letters. With fewer than three letters, the test
        // later names ids that have no rune, as for empty slots.
        for (int i = 0; i < worn.Length; i++) RunesManager.Instance.AddRuneFromServerReturnData(new() { id = i + 1, color = (ColorType)"RBG".IndexOf(worn[i]), level = 1 });
        var mask = Mask(colors: asked);
        mask.CalculateRuneBonus([1, 2, 3]);
        // 1.23 is the strength without runes. Order doesn't matter: "RR" is met by the first and
        // third of "RBR". All colours must be there, though: "RBG" finds R and B in "RRB" but no
        // G, and the factor stays 1.
        Assert.Equal(1.23 * factor, mask.GetBaseStat().Amount, 3);
    }

    /// <summary>
    /// Looks count from 0 and names from 1, so look 2 is "mask3". Numbers beyond the last look or
    /// below zero fall back to the first one of the same rarity.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "mask3")]
    [InlineData(3, 4, "legend5")]
    [InlineData(0, 9, "mask1")]
    [InlineData(3, -1, "legend1")]
    public void An_unknown_look_becomes_the_first(int rarity, int skin, string name) => Assert.Equal(name, Mask((RarityType)rarity, skin: skin).SkinName);

    /// <summary>
    /// The mask starts with the bonuses 100 and 201 and the unique 508. Index 0 or 1 replaces that
    /// rolled bonus, and 3 replaces the unique one.
    /// </summary>
    [Theory]
    [InlineData(0, "200 201", 508)]
    [InlineData(1, "100 200", 508)]
    [InlineData(3, "100 201", 200)]
    public void A_reroll_changes_one_bonus(int index, string rolled, int unique)
    {
        var mask = Mask(RarityType.Epic);
        string calls = "";
        // The two handlers write into one text, so "2<>200" proves the order as well: first the
        // event before the roll, then the one after it, which already sees the new unique bonus.
        mask.OnPreMaskReroll += () => calls += mask.GetRollableBonusStats().Length + "<";
        mask.OnMaskReroll += () => calls += ">" + (int)mask.GetUniqueBonusStat().ModifierType;
        mask.RerollStat(index, MaxHealthIncrease);
        Assert.Equal((rolled, $"2<>{unique}", 1), (string.Join(' ', mask.GetRollableBonusStats().Select(s => (int)s.ModifierType)), calls, mask.RerollCount));
    }
}
