/*
 * Fires a hero's orb skill at growing chain lengths and compares what the three monsters lose with
 * the expected strings. A string's place in its row is the chain length: the Dog's third, "1.2 1.2
 * 1.2", belongs to a chain of 3.
 */
namespace Trovanites.Game.Tests;

public sealed class OrbSkillTests
{
    /// What the three monsters lose by chains of 1, 2 and so on, in attacks of the hero.
    [Theory]
    [InlineData(TestGame.Dog, "1.2 0 0", "1.5 0 0", "1.2 1.2 1.2", "1.6 1.6 1.6", "2.4 2.4 2.4", "2.4 2.4 2.4")]
    [InlineData(TestGame.Mouse, "1.2 0 0", "1.5 0 0", "2 0 0", "2.5 0 0", "3 0 0")]
    [InlineData(TestGame.Stag, "1.2 0 0", "1.5 0 0", "2.4 0 0", "3.25 0 0", "4.2 0 0")]
    [InlineData(TestGame.Eagle, "1.2 0 0", "1.5 0 0", "1.2 1.2 1.2", "1.75 1.75 1.75", "2 2 2")]
    [InlineData(TestGame.Bear, "1.2 0 0", "1.5 0 0", "1 1 1", "1.4 1.4 1.4", "2 2 2")]
    [InlineData(TestGame.Hen, "1.2 0 0", "1.5 0 0", "0.8 0.8 0.8", "1.1 1.1 1.1", "1.8 1.8 1.8")]
    [InlineData(TestGame.Cat, "1.2 0 0", "1.5 0 0", "2 0 0", "2.5 0 0", "5.3 0 0")]
    [InlineData(TestGame.Monkey, "1.2 0 0", "1.5 0 0", "2 0 0", "2.5 0 0", "3.5 0 0")]
    public void Longer_chains_strike_harder(int heroId, params string[] losses)
    {
        for (int length = 1; length <= losses.Length; length++)
        {
            // A new game for each length keeps one chain's losses out of the next one's.
            using var game = TestGame.WithTeam(heroId);
            game.Hero.ActivateOrbSkillSpecial(length);
            game.Run(4);
            // The length stands on both sides so that a failure names its chain.
            Assert.Equal((length, losses[length - 1]), (length, game.Losses));
            Assert.Equal(Hero.ActionState.Idle, game.Hero.CurrentActionState);
            Assert.Empty(game.Faults);
        }
    }
}
