/*
 * Checks the number strings that skill descriptions show: talents by level, orb chains by length,
 * and ultimates. Each row names a skill and gives its fields as JSON, which Fields turns into the
 * settings that the skill reads. Talents are built directly, while chains and ultimates are put
 * into a copy of a loaded hero. The strings are then joined with spaces and compared as one text.
 */
using System.Text.Json;

namespace Trovanites.Game.Tests;

/// With settings of their own, since those of the game are tuned.
public sealed class SkillTextTests
{
    static SkillFields Fields(string json) => new(JsonElement.Parse(json));

    /// The numbers of a talent at a level, and with what the next one adds.
    [Theory]
    [InlineData("StatIncrease", """{ "baseAmount": 0.1, "amountPerLevel": 0.05 }""", 0, "10%", "10%<+5%>")]
    [InlineData("StatIncrease", """{ "baseAmount": 0.1, "amountPerLevel": 0.05 }""", 4, "25%", "25%<+5%>")]
    [InlineData("AttackSpeedIncreaseWhenSameTarget", """{ "increasePerLevel": 0.01 }""", 2, "6%", "6%<+1%>")]
    [InlineData("DamageIncreaseWhenNotHit", "{}", 1, "7.7 30%", "7.7<-0.3> 30%<+5>")]
    [InlineData("AttackAoeAfterAttacks", "{}", 1, "14", "14<-1>")]
    [InlineData("SecondLife", "{}", 3, "17% 144", "17%<+2%> 144<-12>")]
    [InlineData("TauntWhenHealthAbove", """{ "healthAbovePercentage": 0.5 }""", 1, "20% 50%", "20%<+5%> 50%")]
    [InlineData("HealPerSecond", "{}", 1, "0.1%", "0.1%<+0.1%>")]
    [InlineData("MaxChainIncrease", "{}", 2, "1", "1")]
    [InlineData("StatIncrease", """{ "baseAmount": 0.1 }""", 11, "", "")]
    public void Talents_tell_their_numbers(string skill, string fields, int level, string plain, string withNext)
    {
        // The rows leave out the ending of the skill's name, which is added here. The second
        // argument, 10, is the highest level: the row with level 11 expects no text. At level 4
        // the first talent tells 0.1 + 3 × 0.05 = 25%.
        var talent = new PassiveSkillSettings(1, 10, 0, skill + "PassiveSkill", Fields(fields));
        Assert.Equal(plain, string.Join(' ', talent.GetValueStringsWithColor(level, false, Color.White)));
        // The rows write the gain in short, and three replacements spell it out. "10%<+5%>"
        // becomes "10%<#FF0000FF>(+5%)</color>"; the last one mends the colour tag, whose own ">"
        // the second has replaced too.
        Assert.Equal(withNext.Replace("<", "<#FF0000FF>(").Replace(">", ")</color>").Replace("<#FF0000FF)</color>", "<#FF0000FF>"),
            string.Join(' ', talent.GetValueStringsWithColor(level, true, new(1, 0, 0))));
    }

    /// <summary>
    /// Shared by the tests, which change only copies made with "with".
    /// </summary>
    static readonly HeroSettings Hero = GameContent.Load(GameFiles.Content).Heroes[0];

    [Theory]
    [InlineData("AttackAllEnemiesOrbSkill", """{ "damageMultiplier": 4 }""", "400%")]
    [InlineData("DebuffDamageAttackSkill", """{ "damageMultiplier": 7, "damageDebuffMultiplier": 0.3, "debuffDuration": 8, "blind": true }""", "700% 30% 8")]
    [InlineData("DamageAndBuffSpeedOrbSkill", """{ "damageMultiplier": 9, "speedBuffMultiplier": 0.2, "speedDuration": 5 }""", "900% 20% 5 0%")]
    [InlineData("BuffAllyDamageOrbSkill", """{ "damageMultiplier": 10, "damageBuffMultiplier": 0.4, "damageBuffDuration": 8 }""", "1000% 40% 8")]
    public void A_chain_tells_its_numbers_from_three_orbs_on(string skill, string fields, string told)
    {
        // Three equal sets of fields are given, yet index 4 is read below as well: longer chains
        // tell the same numbers as a chain of three, at index 2.
        var chains = (Hero with { OrbSkill = new(skill, [.. Enumerable.Repeat(Fields(fields), 3)]) }).OrbSkillValueStrings;
        Assert.All(chains[0], static value => Assert.Equal("", value));
        Assert.Equal((told, told), (string.Join(' ', chains[2]), string.Join(' ', chains[4])));
    }

    /// <summary>
    /// Multipliers are told as percentages without the sign, so 4 gives "400". The 1.4 of the wave
    /// attack comes from none of the fields in its row.
    /// </summary>
    [Theory]
    [InlineData("DamageBuffUltimateSkill", """{ "damageIncrease": 4, "duration": 30 }""", "400 30")]
    [InlineData("WaveAoeAttackSkill", """{ "baseWaves": 5, "damageMultiplier": 1.5 }""", "5 150 1.4")]
    public void An_ultimate_tells_its_numbers(string skill, string fields, string told) =>
        Assert.Equal(told, string.Join(' ', (Hero with { Ultimate = new(skill, Fields(fields)) }).UltimateValueStrings));
}
