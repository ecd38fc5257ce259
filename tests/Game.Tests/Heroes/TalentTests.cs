/*
 * Checks how the dog's talents open, cost and give back points, and how bought steps turn into
 * levels, points and chain length. The tests act on one hero's data in a fresh game, which is
 * disposed of after each case.
 */
namespace Trovanites.Game.Tests;

public sealed class TalentTests : IDisposable
{
    readonly TestGame game = TestGame.WithHeroes();
    /// <summary>
    /// Field initialisers run from top to bottom, so the game stands before its hero data is looked
    /// up.
    /// </summary>
    readonly HeroData dog = TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The ids of the open talents in list order, as one string: talents 1, 2 and 3 give "123".
    /// </summary>
    string Open => string.Concat(dog.AllPassiveSkillData.Where(t => t.IsConnected).Select(t => t.Id));

    [Theory]
    [InlineData("", 30, "12")]
    [InlineData("1", 30, "123")]
    [InlineData("1357", 30, "12357")]
    [InlineData("12345678", 30, "123456789")]
    [InlineData("135724687", 30, "123456789")]
    [InlineData("13", 4, "123")]
    [InlineData("133", 9, "1235")]
    [InlineData("11111111111", 30, "123")]
    public void Talents_open_along_their_branches(string upgrades, int points, string open)
    {
        dog.IncreasePassiveSkillPoints(points);
        foreach (char id in upgrades) dog.UpgradePassiveSkill(id - '0');
        Assert.Equal(open, Open);
        // One upgrade costs one point. Of the eleven upgrades of talent 1 only ten are paid for,
        // as it is full by then.
        Assert.Equal(Math.Min(upgrades.Length, upgrades.StartsWith("1111") ? 10 : 99), dog.SpentPassiveSkillPoints);

        // A reset gives back the points and leaves 1 and 2 open, so the same order of upgrades
        // must lead to the same result again.
        dog.ResetAllPassiveSkills();
        Assert.Equal(("12", points, 0), (Open, dog.PassiveSkillPoints, dog.SpentPassiveSkillPoints));
        foreach (char id in upgrades) dog.UpgradePassiveSkill(id - '0');
        Assert.Equal(open, Open);
    }

    [Fact]
    public void Nothing_happens_without_points_or_talent()
    {
        dog.UpgradePassiveSkill(1);
        dog.IncreasePassiveSkillPoints(1);
        // The first call failed for want of a point; this one has a point but no such talent, and
        // must not spend it.
        dog.UpgradePassiveSkill(10);
        Assert.Equal((1, 0), (dog.PassiveSkillPoints, dog.SpentPassiveSkillPoints));
    }

    [Fact]
    public void A_talent_for_a_whole_team_works_from_the_start()
    {
        dog.IncreasePassiveSkillPoints(1);
        dog.UpgradePassiveSkill(game.Hero.PassiveSkills.First(static s => s is GlobalIncreaseDamageWhenAllAlliesAlivePassiveSkill).Settings.Id);
        double Damage() => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.AttackDamageIncrease);
        Assert.Equal(1, Damage());
        TestGame.Heroes.StartGame();
        Assert.True(Damage() > 1);
    }

    /// Level, bought steps before → after, talent points, chain length.
    [Theory]
    [InlineData(1, 5, 2, 1, 2)]
    [InlineData(1, 4, 1, 0, 1)]
    [InlineData(5, 35, 10, 9, 4)]
    public void Steps_become_levels_points_and_longer_chains(int level, int steps, int endLevel, int points, int chain)
    {
        var hero = game.Hero;
        if (level > 1) hero.LevelUp(level - 1, false);
        // The loop runs steps + 1 times: 6 calls lift level 1 to 2, while 5 calls leave it at 1.
        for (int i = 0; i <= steps; i++) hero.Upgrade();
        Assert.Equal((endLevel, points, chain), (hero.Level, dog.TotalSkillPoint, dog.MaxChainPassiveSkillData.Level));
    }
}
