/*
 * Walks through the data of the heroes and puts their texts through a local check, which fills in
 * the skill's values and collects what goes wrong. Faults are gathered in one list and asserted at
 * the end, so a single run names the broken texts together instead of stopping at the first.
 */
namespace Trovanites.Game.Tests;

public sealed class HeroTextTests
{
    /// Each text has a place for each number of its skill, and no others.
    [Fact]
    public void Descriptions_take_the_numbers_of_their_skills()
    {
        using var game = TestGame.WithHeroes();
        List<string> faults = [];
        void Check(string key, string format, string[] values)
        {
            try
            {
                // The values serve as format arguments: with two of them, a text that holds {2}
                // throws and is caught below. The opposite fault, a value without a place, raises
                // nothing, so the loop looks for it.
                string text = string.Format(format, values);
                if (format.Contains("#!#")) faults.Add(key + " is missing");
                for (int i = 0; i < values.Length; i++) if (values[i] != "" && !format.Contains($"{{{i}}}")) faults.Add($"{key} leaves out {values[i]}: {text}");
            }
            catch (FormatException) { faults.Add($"{key} asks for more than {values.Length} numbers: {format}"); }
        }

        foreach (var data in TestGame.Heroes.AllHeroDatas)
        {
            var hero = data.HeroSettings;
            string key = hero.StringTableKey;
            string[] own = [hero.Name, hero.NameNonCaps, hero.Dialogue, hero.Desc, hero.UltimateName, hero.OrbSkillName, hero.GetBirthday(), hero.GetBackstory()];
            for (int i = 0; i < own.Length; i++) Check($"{key} text {i}", own[i], []);
            for (int i = 0; i < hero.GetUnlockDialogCount(); i++) Check($"{key} line {i}", hero.GetUnlockDialog(i), []);
            Check(key + " ultimate", hero.UltimateDescFormat, hero.UltimateValueStrings);
            string[] chains = [hero.OrbSkill3DescFormat, hero.OrbSkill4DescFormat, hero.OrbSkill5DescFormat];
            // Index 2 holds the values of the chain of 3. A "0%" is blanked, which frees the text
            // from having to mention it.
            for (int i = 0; i < 3; i++) Check($"{key} chain of {i + 3}", chains[i], [.. hero.OrbSkillValueStrings[i + 2].Select(v => v == "0%" ? "" : v)]);
            for (int i = 0; i < 3; i++) Check($"{key} legend {i}", Language.Get($"{key}_SKILL_{i + 1}", "mask"), hero.LegendMaskSkillValueStrings[i]);
            foreach (var talent in data.AllPassiveSkillData) Check($"{key} talent {talent.Id}", talent.Name + talent.Description, talent.GetValueStrings());
            for (int i = 0; i < 10; i++) Check($"{key} mask {i}", hero.GetMaskName(i % 5, i % 2 == 0, i > 4), []);
        }
        Assert.Empty(faults);
    }
}
