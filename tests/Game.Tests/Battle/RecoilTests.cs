/*
 * Hits the hero in a running battle and looks at his figure a few hundredths of a second later:
 * the jump back, the return, and the freeze after a great chain. IsAtRest compares offset, scale
 * and freeze together, because a recoil that is broken off could leave one of them behind.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

public sealed class RecoilTests : IDisposable
{
    readonly TestGame game = TestGame.InBattle();

    public void Dispose() => game.Dispose();

    Rig Figure => game.Hero.SkeletonComponent!;
    bool IsAtRest => (Figure.Transform.LocalPosition, Figure.Scale, Figure.Frozen) == (Vector3.Zero, Vector2.One, false);

    void Hit(double damage = 1) => game.Hero.ReceiveDamage(game.Monster, Character.AttackType.Normal, damage);

    [Fact]
    public void Who_is_hit_jumps_back_from_his_attacker_and_returns()
    {
        Hit();
        game.Run(0.06);
        Assert.True(Figure.Transform.LocalPosition.X < -8);
        game.Run(0.1);
        Assert.True(IsAtRest);
    }

    [Fact]
    public void A_hit_while_casting_leaves_the_figure_in_place()
    {
        game.Hero.TriggerOrb(new() { Length = 1, OrbAttackDamageMultiplier = 1 });
        Hit();
        game.Run(0.06);
        Assert.True(IsAtRest);
    }

    [Theory]
    [InlineData("killed")]
    [InlineData("replaced")]
    [InlineData("hidden")]
    public void Whatever_interrupts_a_recoil_the_figure_ends_where_it_belongs(string how)
    {
        Hit(how == "killed" ? 1e9 : 1);
        game.Hero.Recoil!.Stop();
        game.Run(0.02);
        // Who is hidden gets no more time, so the hiding itself must put the figure back. The
        // others have 0.3 seconds, and the one who is moved must stand at his new place.
        var place = GameViewManager.Instance.heroPositions[2];
        if (how == "replaced") game.Hero.RelocatePosition(place);
        if (how == "hidden") game.Hero.GameObject.SetActive(false);
        else game.Run(0.3);
        Assert.True(IsAtRest);
        if (how == "replaced") Assert.Equal(place.Transform.Position, Figure.Transform.Position);
    }

    /// <summary>
    /// A chain of 3 freezes nobody, one of 5 does, while Clock.Scale stays at 1. The freeze must
    /// also end in a pause, with the camera back at its height.
    /// </summary>
    [Fact]
    public void A_great_chain_stops_the_fighters_and_never_the_clock()
    {
        game.Hero.Strike(game.Hero, 3, 0.01f);
        Assert.False(Figure.Frozen);
        game.Hero.Strike(game.Hero, 5, 0.01f);
        Assert.Equal((true, 1f), (Figure.Frozen, Clock.Scale));
        GameManager.Instance.TogglePause(true);
        game.Run(0.3);
        Assert.Equal((false, 0f), (Figure.Frozen, Camera.Battle.Transform.LocalPosition.Y));
        game.Hero.Attack(game.Hero, Character.AttackType.Normal, 0.01f, Element.Neutral);
        Assert.False(Figure.Frozen);
    }
}
