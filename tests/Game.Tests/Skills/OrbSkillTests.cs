namespace Trovanites.Game.Tests;

public sealed class OrbSkillTests
{
    /// What the three monsters lose by chains of 1, 2 and so on, in attacks of the hero.
    [Theory]
    [InlineData(TestGame.Dog, "1.2 0 0", "1.5 0 0", "4 4 4", "5.5 5.5 5.5", "7 7 7", "7 7 7")]
    [InlineData(TestGame.Mouse, "1.2 0 0", "1.5 0 0", "8 0 0", "11 0 0", "14 0 0")]
    [InlineData(TestGame.Stag, "1.2 0 0", "1.5 0 0", "7.2 0 0", "10.4 0 0", "14 0 0")]
    [InlineData(TestGame.Eagle, "1.2 0 0", "1.5 0 0", "4.8 4.8 4.8", "6.87 6.87 6.87", "7 7 7")]
    [InlineData(TestGame.Bear, "1.2 0 0", "1.5 0 0", "5 5 5", "7 7 7", "9 9 9")]
    [InlineData(TestGame.Hen, "1.2 0 0", "1.5 0 0", "4 4 4", "5.5 5.5 5.5", "7 7 7")]
    [InlineData(TestGame.Cat, "1.2 0 0", "1.5 0 0", "9 0 0", "12.5 0 0", "17 0 0")]
    [InlineData(TestGame.Monkey, "1.2 0 0", "1.5 0 0", "9 0 0", "12.5 0 0", "16 0 0")]
    public void Longer_chains_strike_harder(int heroId, params string[] losses)
    {
        for (int length = 1; length <= losses.Length; length++)
        {
            using var game = TestGame.WithTeam(heroId);
            game.Hero.ActivateOrbSkillSpecial(length);
            game.Run(4);
            Assert.Equal((length, losses[length - 1]), (length, game.Losses));
            Assert.Equal(Hero.ActionState.Idle, game.Hero.CurrentActionState);
            Assert.Empty(game.Faults);
        }
    }
}
