/*
 * Counts the places in the English text of each hero's longer chains, ultimate and talents against
 * the values that the game has for them. Mismatches are gathered in one list, so that a single run
 * names them all.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Trovanites.Game.Tests;

public sealed class SkillDescriptionTests
{
    /// One for each number that isn't nothing.
    [Fact]
    public void Descriptions_have_places_for_their_numbers()
    {
        var texts = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(Path.Combine(GameFiles.Content, "texts/Languages/EN/hero.json")))!;
        var wrong = new List<string>();
        void Check(string key, string[] values)
        {
            // A place that is used twice counts once: "{0}, {0} and {2}" has two, which fits the
            // values 20%, 0% and 5%.
            int places = Regex.Matches(texts[key], @"\{(\d)\}").Select(m => m.Value).Distinct().Count();
            if (places != values.Count(static v => v != "0%")) wrong.Add($"{key} has {places} places for {string.Join(' ', values)}");
        }
        foreach (var hero in GameContent.Load(GameFiles.Content).Heroes)
        {
            string key = hero.StringTableKey;
            for (int length = 3; length <= 5; length++) Check($"{key}_ORB{length}_DESC", hero.OrbSkillValueStrings[length - 1]);
            Check(key + "_ULTI_DESC", hero.UltimateValueStrings);
            foreach (var talent in hero.PassiveSkillSettings) Check($"{key}_TALENT{talent.Id}_DESC", talent.GetValueStringsWithColor(1, false, Color.White));
        }
        Assert.Empty(wrong);
    }
}
