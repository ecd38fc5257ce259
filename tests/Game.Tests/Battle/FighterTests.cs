/*
 * Checks what a single TestFighter keeps up by himself: his attack timer, the limits of health and
 * shield, regeneration, buffs, their icons and what death leaves of them. The constructor puts him
 * alone on the left side, so nobody strikes him unless a test adds an opponent or deals the blow
 * itself. Stats and buffs are applied directly, the game runs for a set time, and the values are
 * compared on both sides of a limit. He begins with 100 health and 10 damage.
 */
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class FighterTests : IDisposable
{
    readonly TestGame game = new();
    readonly TestSide left = new(), right = new();
    readonly TestFighter fighter;

    public FighterTests()
    {
        game.CreateBattle();
        fighter = TestFighter.Add(left, right);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// An attack is due every 2 seconds, so 9 seconds hold four. Slowed by 0.9 he waits about 10
    /// seconds, five times as long and not ten times, so the slowdown is not taken in full.
    /// </summary>
    [Theory]
    [InlineData(1.9, 0, 0)]
    [InlineData(2.1, 0, 1)]
    [InlineData(9, 0, 4)]
    [InlineData(9.9, 0.9f, 0)]
    [InlineData(10.1, 0.9f, 1)]
    public void Attacks_come_on_their_timer(double seconds, float slowed, int attacks)
    {
        // The constructor leaves the right side empty; this gives the fighter somebody to attack.
        TestFighter.Add(right, left);
        fighter.ApplyStat(new(AttackSpeedDecrease, slowed));
        game.Run(seconds);
        Assert.Equal(attacks, fighter.Attacks);
    }

    [Fact]
    public void Health_and_shield_follow_their_maximum()
    {
        fighter.CurrentHealth = 50;
        fighter.CurrentShield = 40;
        fighter.ApplyStat(new(MaxHealthIncrease, 1));
        // Doubling the maximum adds the 100 gained to the health, 50 to 150, but scales the shield
        // with it, 40 to 80.
        Assert.Equal((150, 200, 80), (fighter.CurrentHealth.ToDouble(), fighter.MaxHealth.ToDouble(), fighter.CurrentShield.ToDouble()));
        fighter.MaxHealth = 0;
        // The maximum never goes below 1, and the health is pulled down with it.
        Assert.Equal((1, 1), (fighter.CurrentHealth.ToDouble(), fighter.MaxHealth.ToDouble()));
        fighter.CurrentHealth = -5;
        Assert.Equal(Character.State.Dead, fighter.CurrentState);
        // Once he is dead, healing, suicide and dying again all report false, even with the
        // overheal meant for the shield.
        Assert.False(fighter.ReceiveHeal(fighter, 1, overhealToShield: true) || fighter.Suicide() || fighter.Die());
    }

    [Theory]
    [InlineData(25, 125)]
    [InlineData(175, 275)]
    public void A_bonus_that_is_exchanged_heals_only_what_it_grows_by(double before, double after)
    {
        var bonus = new StatModifier(MaxHealthIncrease, 1);
        fighter.ApplyStat(bonus);
        game.Step();
        fighter.CurrentHealth = before;
        // The maximum goes from 200 to 300, so 100 is added: 25 becomes 125 and 175 becomes 275.
        // Taking the old bonus off first would cut 175 to 100, and adding the whole new one would
        // then heal 200.
        bonus.UpdateAmount(2);
        Assert.Equal((after, 300), (fighter.CurrentHealth.ToDouble(), fighter.MaxHealth.ToDouble()));
    }

    /// A friend's death lowers the maximum in the frame in which the same blow strikes the next hero. What he does when hurt reckons all his numbers anew.
    [Theory]
    [InlineData(60, 40)]
    [InlineData(500, 0)]
    public void What_a_lower_maximum_has_cut_off_heals_no_blow(double blow, double left)
    {
        var bonus = new StatModifier(MaxHealthIncrease, 1);
        fighter.ApplyStat(bonus);
        game.Step();
        // The maximum falls from 200 back to 100 and takes the health above it along, so a blow of
        // 60 must leave 40 and not 140.
        fighter.RemoveStat(bonus);
        var dodge = new StatModifier(DodgeChanceIncrease, 0.1f);
        // Applying a stat here makes the fighter work out his values again in the middle of the
        // blow, the moment at which the health cut off might come back.
        fighter.OnHealthUpdated += self => self.ApplyStat(dodge);
        fighter.ReceiveDamage(null, Character.AttackType.Skill, blow);
        Assert.Equal((left, left == 0), (fighter.CurrentHealth.ToDouble(), fighter.CurrentState == Character.State.Dead));
    }

    [Fact]
    public void What_heals_too_much_becomes_a_shield()
    {
        int gained = 0;
        fighter.OnShieldGained += _ => gained++;
        fighter.CurrentHealth = 95;
        // 95 plus 10 is 5 too many, and these become shield; the next call adds 20, which makes
        // 25. OnShieldGained is raised once for the two.
        fighter.ReceiveHeal(fighter, 0.1f, overhealToShield: true);
        fighter.ReceiveShield(fighter, 0.2f);
        Assert.Equal((100, 25, 1), (fighter.CurrentHealth.ToDouble(), fighter.CurrentShield.ToDouble(), gained));
    }

    [Fact]
    public void Regeneration_heals_every_second()
    {
        fighter.CurrentHealth = 50;
        fighter.ApplyStat(new(RegenerateHealth, 0.02f));
        fighter.ApplyStat(new(RegenerateHealthWhenHasShield, 0.03f));
        game.Run(2.1);
        // Two ticks of 2 each. The stat that needs a shield adds nothing yet; with one, the third
        // tick heals 2 plus 3, so 59.
        Assert.Equal(54, fighter.CurrentHealth.ToDouble(), 3);
        fighter.ReceiveShieldExact(fighter, 10);
        game.Run(1);
        Assert.Equal(59, fighter.CurrentHealth.ToDouble(), 3);
    }

    [Fact]
    public void Conditions_last_as_long_as_their_buffs()
    {
        int stuns = 0;
        fighter.OnStunned += _ => stuns++;
        fighter.ApplyBuff(BuffType.Stun, new StatModifier(Stun, 1), 1);
        fighter.ApplyBuff(BuffType.Stun, new StatModifier(Stun, 1), 2);
        fighter.ApplyBuff(BuffType.Marked, new StatModifier(MarkedDamageAmplify, 0.5f), 3);
        Assert.True(fighter.IsStunned && fighter.IsMarkedActive && !fighter.CanAttack);
        // The second stun falls on a fighter already stunned and raises no event. DamageReduction
        // is a factor on the damage, which the mark lifts from 1 to 1.5.
        Assert.Equal((1, 1.5), (stuns, fighter.DamageReduction));
        game.Run(2.1);
        // The stun lasts as long as the longer of its two buffs, 2 seconds; the mark has 3.
        Assert.True(fighter.CanAttack && fighter.IsMarkedActive);
        game.Run(1);
        Assert.False(fighter.IsMarkedActive);
        Assert.Equal(1, fighter.DamageReduction);
    }

    [Fact]
    public void Icons_count_equal_buffs_and_close_up()
    {
        var iconic = TestFighter.Add(left, right, isSeen: true);
        void Apply(BuffType type, float duration) => iconic.ApplyBuff(type, new StatModifier(None, 1), duration);
        // Reads the visible icons row by row and from left to right, each as its group with the
        // number shown on it.
        string Icons() => string.Join(" ", iconic.All<BuffIconItem>().Where(i => i.GameObject.ActiveSelf).OrderBy(i => i.Transform.LocalPosition.Y).ThenBy(i => i.Transform.LocalPosition.X)
            .Select(i => $"{i.GroupType}{i.GameObject.GetInChildren<Text>()!.Value}"));
        Apply(BuffType.Weaken, 1);
        Apply(BuffType.Weaken, 3);
        Apply(BuffType.Stun, 2);
        Apply(BuffType.Stun, 2);
        Apply(BuffType.Blind, 9);
        Apply(BuffType.Marked, 9);
        // Two Weaken buffs share one icon that counts 2, while the two stuns are shown as 1.
        Assert.Equal("DamageDebuff2 Stun1 Blind1 Marked1", Icons());
        game.Run(1.1);
        Assert.Equal("DamageDebuff1 Stun1 Blind1 Marked1", Icons());
        game.Run(2);
        // By 3.1 seconds the second Weaken and the stuns have run out as well.
        Assert.Equal("Blind1 Marked1", Icons());
    }

    [Fact]
    public void Death_leaves_only_what_outlasts_it()
    {
        var removed = new List<BuffType>();
        fighter.OnBuffRemoved += (_, type) => removed.Add(type);
        fighter.ApplyBuff(BuffType.Burn, new StatModifier(Burn, 1), 9);
        // last keeps the buff through death: no removal is told for it, and the attack damage
        // stays at 10 plus 100 percent, so 20.
        fighter.ApplyBuff(BuffType.DamageGod, new StatModifier(AttackDamageIncrease, 1), 9, last: true);
        fighter.IsTauntActive = true;
        fighter.Suicide();
        Assert.Equal([BuffType.Burn], removed);
        Assert.False(fighter.IsBurnActive || fighter.IsTauntActive);
        Assert.Equal(20, fighter.AttackDamage.ToDouble());
    }
}
