/*
 * Compares numbers written out in English texts with the settings and constants they speak of, so
 * that a change to one without the other fails. The expected piece of text is built from the live
 * value and then looked for in what `Language.Get` returns. All tests share one running
 * `TestGame`, which is made anew for each case.
 */
namespace Trovanites.Game.Tests;

/// Some texts have to name numbers themselves. Who tunes one finds here what tells of it.
public sealed class NumbersInTextsTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// `talent` counts from 1 as in the text's key, the array from 0. The skill is built from its
    /// settings, so the percentage is read from the field that the game itself uses. A talent of
    /// another class throws, so a new kind needs its own arm here.
    /// </summary>
    static float Health(int hero, int talent)
    {
        var settings = CurrentGame.Content.Heroes.Single(h => h.HeroId == hero).PassiveSkillSettings[talent - 1];
        return SkillFactory.Sample<HeroSkill>(settings.Skill, settings.Fields) switch
        {
            DodgeIncreaseWhenHealthAbovePassiveSkill dodge => dodge.healthAbovePercentage,
            DamageReductionWhenHealthAbovePassiveSkill armour => armour.healthAbovePercentage,
            var other => throw new InvalidOperationException($"{other} asks for no health"),
        };
    }

    [Theory]
    [InlineData("MOUSE_TALENT7_DESC", TestGame.Mouse, 7)]
    [InlineData("CAT_TALENT2_DESC", TestGame.Cat, 2)]
    [InlineData("BEAR_TALENT8_DESC", TestGame.Bear, 8)]
    [InlineData("HEN_TALENT6_DESC", TestGame.Hen, 6)]
    public void Talents_name_the_health_that_they_need(string key, int hero, int talent) =>
        Assert.StartsWith($"Above {SkillTexts.Percent(Health(hero, talent))} health ", Language.Get(key, "hero"));

    [Fact]
    public void Lessons_and_fairy_name_the_numbers_of_the_settings()
    {
        var heroes = CurrentGame.Content.Heroes;
        // The text names the first level after the threshold: 20 spent points would read "From
        // level 21 on".
        Assert.Contains($"From level {heroes[0].MaxChainPassiveSkillSettings.SpentSkillPointsProgress[2] + 1} on", Language.Get("TUTORIAL_INFO_UPGRADE", "tutorial"));
        Assert.Contains($"{heroes.Min(static h => h.UltimateCost)} to {heroes.Max(static h => h.UltimateCost)}", Language.Get("FAIRY_ULTI_ADDESC", "fairy"));
        // The first amount is left out, and the text lists the three that follow it.
        string[] factors = [.. CurrentGame.Content.Midas.GoldBoostAmount[1..].Select(static factor => $"x{factor}")];
        Assert.Contains($"{factors[0]}, {factors[1]}, then <hl>{factors[2]}</hl>", Language.Get("TUTORIAL_INFO_MIDAS2", "tutorial"));
    }

    [Fact]
    public void Advice_names_the_stages_of_the_settings()
    {
        string prestige = $"From stage {MilestoneManager.StageOf(RewardType.Prestige)} on, a <hl>prestige</hl>", gold = $"From stage {GameManager.FirstStageWithIdleGold} on your heroes find gold";
        Assert.Contains(prestige, Language.Get("TUTORIAL_INFO_HEROESFULL", "tutorial"));
        // This tip is plain text, so the marks are taken out before comparing.
        Assert.Contains(prestige.Replace("<hl>", "").Replace("</hl>", ""), Language.Get("UI_VIDEO_TIP_1", "game"));
        Assert.All(["UI_VIDEO_TIP_3", "PAGE_GUIDE"], key => Assert.Contains(gold, Language.Get(key, "game")));
        // The limit is in seconds; 172800 of them make the two days.
        Assert.Equal(2, TimeSpan.FromSeconds(OFFLINE_GOLD_TIME_LIMIT).TotalDays);
    }
}
