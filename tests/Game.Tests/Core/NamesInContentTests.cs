using System.Text.Json;
using System.Text.RegularExpressions;

namespace Trovanites.Game.Tests;

/// A name that leads nowhere is found here, not by a player.
public sealed partial class NamesInContentTests
{
    [GeneratedRegex("\"([A-Z][A-Z0-9_]+)\", \"([a-z_]+)\"")] private static partial Regex KeyAndSheet();

    [Fact]
    public void Every_text_that_the_code_names_is_there()
    {
        var sheets = Directory.GetFiles(Path.Combine(TestGame.ContentFolder, "texts", "Languages", "EN"))
            .ToDictionary(static f => Path.GetFileNameWithoutExtension(f), static f => JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(f))!);
        var missing = from file in Directory.EnumerateFiles(Path.Combine(TestGame.ContentFolder, "..", "src", "Game"), "*.cs", SearchOption.AllDirectories)
                      from Match m in KeyAndSheet().Matches(File.ReadAllText(file))
                      where sheets.TryGetValue(m.Groups[2].Value, out var sheet) && !sheet.ContainsKey(m.Groups[1].Value)
                      select $"{Path.GetFileName(file)}: {m.Value}";
        Assert.Empty(missing);
    }

    [Fact]
    public void Every_skill_has_its_class_and_the_class_its_fields()
    {
        using var game = new TestGame();
        List<string> wrong = [];
        void Check(string owner, string skill, SkillFields? fields = null)
        {
            try { if (SkillFactory.Sample<HeroSkill>(skill, fields) == null) wrong.Add($"{owner}: there is no {skill}"); }
            catch (ArgumentException e) { wrong.Add($"{owner}: {e.Message}"); }
        }
        foreach (var hero in GameContent.Load(TestGame.ContentFolder).Heroes)
        {
            Check(hero.Key, hero.OrbSkill.Skill);
            foreach (var skill in (SkillSettings[])[hero.Ultimate, .. hero.LegendaryMaskSkills]) Check(hero.Key, skill.Skill, skill.Fields);
            foreach (var talent in (PassiveSkillSettings[])[hero.MaxChainPassiveSkillSettings, .. hero.PassiveSkillSettings]) Check(hero.Key, talent.Skill, talent.Fields);
        }
        foreach (var god in GameContent.Load(TestGame.ContentFolder).Gods)
            foreach (var talent in god.EvolutionSkills)
                try { if (SkillFactory.Sample<GodEvolutionSkill>(talent.Skill, talent.Fields) == null) wrong.Add($"{god.GodType}: there is no {talent.Skill}"); }
                catch (ArgumentException e) { wrong.Add($"{god.GodType}: {e.Message}"); }
        Assert.Empty(wrong);
    }
}
