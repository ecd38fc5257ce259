/*
 * Casts orb skills in a running game and holds what the monsters lose against the numbers in the
 * skill's own description. Casts turns those numbers into one expected loss for each hero. Both
 * tests build a fresh game, start the cast with ActivateOrbSkillSpecial and then let game time
 * pass, since the blows land during Run.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

public sealed class OrbSkillTests
{
    /// What a monster loses by a chain of three and more, from the numbers in its description. Some strike all three monsters.
    public static TheoryData<int, bool, Func<double[], double>> Casts => new()
    {
        { TestGame.Dog, true, static told => told[0] },
        { TestGame.Mouse, false, static told => told[0] },
        // The team's new strength is his, too.
        { TestGame.Stag, false, static told => told[2] * (1 + told[0]) },
        // A chain of five weakens them afterwards.
        { TestGame.Eagle, true, static told => told[0] < 1 ? told[2] * (1 + told[0]) : told[0] },
        { TestGame.Bear, true, static told => told[0] },
        { TestGame.Hen, true, static told => told[0] },
        // The speed that it brings is a good effect.
        { TestGame.Cat, false, static told => told is [var damage, var more, _, _] ? damage + more : told[0] },
        { TestGame.Monkey, false, static told => told[0] },
    };

    [Theory, MemberData(nameof(Casts))]
    public void Longer_chains_strike_harder(int heroId, bool strikesAll, Func<double[], double> cast)
    {
        for (int length = 1; length <= HeroOrbSkill.MAX_CHAIN_LENGTH; length++)
        {
            using var game = TestGame.WithTeam(heroId);
            // Chains of one and two have fixed strengths; longer ones are described at index
            // length - 1, so a chain of three reads index 2.
            double strength = length switch { 1 => 1.2, 2 => 1.5, _ => cast(AbilityTests.Promises(game.Hero.Data.GetOrbSkillDescriptionByIndex(length - 1))) };
            game.Hero.ActivateOrbSkillSpecial(length);
            game.Run(4);
            // The first monster has to lose the strength at any length, the others only if
            // strikesAll holds and the chain is longer than two; otherwise they lose 0.
            Assert.All(game.Losses.Split(' ').Index(), loss => Assert.Equal(loss.Index == 0 || strikesAll && length > 2 ? strength : 0, double.Parse(loss.Item), 0.011));
            Assert.Equal(Hero.ActionState.Idle, game.Hero.CurrentActionState);
        }
    }

    [Theory]
    [InlineData(TestGame.Mouse)]
    [InlineData(TestGame.Eagle)]
    [InlineData(TestGame.Bear)]
    public void Who_falls_in_a_cast_keeps_neither_its_dagger_nor_its_aim(int heroId)
    {
        using var game = TestGame.WithTeam(heroId);
        var figure = game.Hero.SkeletonComponent!;
        game.Hero.ActivateOrbSkillSpecial(HeroOrbSkill.MAX_CHAIN_LENGTH);
        game.Run(0.6);
        game.Hero.Suicide();
        game.Run(2);
        var bounds = figure.Bounds;
        // Puts the dagger to rest by hand: if the bounds stay the same, it was there already.
        if (heroId == TestGame.Mouse) figure.SetAttachment("dagger", "rest");
        Assert.Equal((figure.Bounds, Vector3.Zero), (bounds, game.Hero.BoneAimTarget));
    }
}
