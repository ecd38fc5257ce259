/*
 * Sets an attacker and a target on opposing sides and checks what a blow does to health, shield
 * and events. The constructor subscribes to the events of both and writes each as a short text
 * into told, so the tests can compare their order as well as the numbers. The plain case shows the
 * values the others build on: 100 health, and 10 damage at a multiplier of 1. Effects that come
 * later, such as burns, stuns and static, are checked by running the game between the blow and the
 * assertion.
 */
using static Trovanites.Game.Character;
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class DamageTests : IDisposable
{
    readonly TestGame game = new();
    readonly TestSide left = new(), right = new();
    readonly TestFighter attacker, target;
    readonly List<string> told = [];

    public DamageTests()
    {
        game.CreateBattle();
        attacker = TestFighter.Add(left, right);
        target = TestFighter.Add(right, left);
        attacker.OnCriticalAttack += _ => told.Add("critical");
        attacker.OnCriticalMissed += _ => told.Add("no critical");
        attacker.OnAttackHit += (_, _, _) => told.Add("hit");
        attacker.OnAttackMissed += (_, _, _) => told.Add("missed");
        attacker.OnKilledByOrbSkill += (_, _) => told.Add("killed by skill");
        target.OnPreDeath += (_, _) => told.Add("pre-death");
        target.OnDeath += _ => told.Add("death");
        target.OnDeathByAttacker += (_, _) => told.Add("death by attacker");
        target.OnDodged += (_, _) => told.Add("dodged");
        target.OnShieldBroken += (_, _) => told.Add("shield broken");
        // The amount is the whole blow, not the health lost: a shield of 30 that takes all of a 30
        // blow is still told as "damage 30".
        target.OnDamageReceived += (_, _, damage) => told.Add($"damage {damage.ToDouble():0.##}");
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Each row gives a name, a preparation, the multiplier, the events in order, and the health
    /// and shield left. Capped: 50 is cut to 0.05 of 100 health, so 5. Shield breaks: 50 less 30 of
    /// shield leaves 20, so 80 health. Second life: a prevented death leaves 1 health and the heal
    /// adds half of 100, so 51.
    /// </summary>
    public static TheoryData<string, Action<TestFighter, TestFighter>, float, string, double, double> Attacks => new()
    {
        { "plain", (_, _) => { }, 1, "damage 10, no critical, hit", 90, 0 },
        { "critical", (a, _) => a.ApplyStat(new(CriticalRateIncrease, 1)), 1, "damage 30, critical, hit", 70, 0 },
        { "dodged", (_, t) => t.ApplyStat(new(DodgeChanceIncrease, 1)), 1, "dodged, no critical, missed", 100, 0 },
        { "invulnerable", (_, t) => t.ApplyTemporaryInvulnerability(3, true), 1, "damage 0, no critical, hit", 100, 0 },
        { "cancelled", (_, t) => t.BeforeDamageReceive += _ => true, 1, "no critical, hit", 100, 0 },
        { "capped", (_, t) => t.ApplyStat(new(DamageCap, 0.05f)), 5, "damage 5, no critical, hit", 95, 0 },
        { "amplified", (_, t) => t.ApplyStat(new(ExtraDamageAmplify, 0.5f)), 1, "damage 15, no critical, hit", 85, 0 },
        { "deadly", (_, _) => { }, 10, "pre-death, death, death by attacker, damage 100, no critical, killed by skill, hit", 0, 0 },
        { "shield holds", (_, t) => t.CurrentShield = 30, 3, "damage 30, no critical, hit", 100, 0 },
        { "shield breaks", (_, t) => t.CurrentShield = 30, 5, "shield broken, damage 50, no critical, hit", 80, 0 },
        { "prevented", (_, t) => t.OnPreDeath += (_, e) => e.IsPreventDeath = true, 10, "pre-death, damage 100, no critical, hit", 1, 0 },
        { "second life", (_, t) => t.OnPreDeath += (f, e) => { e.IsPreventDeath = true; f.ReceiveHeal(f, 0.5f); }, 10, "pre-death, damage 100, no critical, hit", 51, 0 },
    };

    [Theory, MemberData(nameof(Attacks))]
    public void An_attack_ends_as_the_target_allows(string name, Action<TestFighter, TestFighter> prepare, float multiplier, string events, double health, double shield)
    {
        // Runs after the constructor has subscribed, so "pre-death" is told before a row's own
        // handler prevents the death.
        prepare(attacker, target);
        attacker.Attack(target, AttackType.Skill, multiplier, Element.Neutral);
        // The name is part of both tuples only so that a failure shows which row it was.
        Assert.Equal((name, events, health, shield), (name, string.Join(", ", told), Math.Round(target.CurrentHealth.ToDouble(), 3), target.CurrentShield.ToDouble()));
    }

    /// <summary>
    /// The plain hit is 10. Fire at 0.5 adds 5; at 0.001 the share would be 0.01, but 1 is added.
    /// Ice without a multiplier adds 1 on a target with Frost, and Neutral ignores the multiplier.
    /// </summary>
    [Theory]
    [InlineData(Element.Fire, 0.5f, 0, 15)]
    [InlineData(Element.Fire, 0.001f, 0, 11)]
    [InlineData(Element.Ice, 0, 1, 11)]
    [InlineData(Element.Neutral, 0.5f, 0, 10)]
    public void Elements_and_frost_add_to_a_hit(Element element, float elemental, float frozen, double total)
    {
        attacker.ApplyStat(new(ElementalDamageMultiplier, elemental));
        target.ApplyStat(new(Frost, frozen));
        attacker.Attack(target, AttackType.Normal, 1, element);
        Assert.Equal(100 - total, target.CurrentHealth.ToDouble(), 3);
    }

    [Fact]
    public void An_ally_takes_half_of_a_redirected_hit_without_its_element()
    {
        var ally = TestFighter.Add(right, left);
        target.ApplyStat(new(RedirectDamageChanceIncrease, 1));
        // The ally loses 20, half of 40. Had the fire bonus of 1 counted, it would have been more.
        // The second value of the result says that the hit was redirected.
        Assert.Equal((true, true), target.ReceiveDamage(attacker, AttackType.Normal, 40, element: Element.Fire, elementDamageMultiplier: 1));
        Assert.Equal((100, 80), (target.CurrentHealth.ToDouble(), ally.CurrentHealth.ToDouble()));
        // With the ally dead nobody is left to take the hit, so the same certain chance no longer
        // redirects it.
        ally.Suicide();
        Assert.Equal((true, false), target.ReceiveDamage(attacker, AttackType.Normal, 40));
    }

    [Fact]
    public void The_blind_miss_half_and_keep_their_bonus()
    {
        // Enough health to outlive 400 hits, so that none of them is lost to the target's death.
        target.MaxHealth = target.CurrentHealth = 1e6;
        attacker.ApplyStat(new(Blind, 1));
        for (int i = 0; i < 400; i++)
        {
            // Set anew each round because a hit uses the bonus up and leaves 0, while a miss has
            // to keep the 2.
            attacker.AutoAttackBonusMultiplier = 2;
            told.Clear();
            attacker.Attack(target, AttackType.Normal, 1, Element.Neutral);
            Assert.Equal(told.Contains("missed") ? 2 : 0, attacker.AutoAttackBonusMultiplier);
        }
        // A hit with the bonus does 20, so the health lost divided by 20 counts the hits. Half of
        // 400 is 200 with a standard deviation of 10; the range allows four of them each way, so
        // chance alone hardly ever fails the test.
        Assert.InRange((1e6 - target.CurrentHealth.ToDouble()) / 20, 160, 240);
    }

    [Fact]
    public void A_stunning_attack_strikes_again_a_moment_later()
    {
        attacker.ApplyStat(new(AutoAttackStunChance, 1));
        attacker.ApplyStat(new(AutoAttackStunDamage, 2));
        attacker.Attack(target, AttackType.Normal, 1, Element.Neutral);
        Assert.True(target.IsStunned);
        // The first strike does the plain 10 and stuns at once. The second, 2 times 10, lands
        // within the next 0.4 seconds and leaves 70.
        Assert.Equal(90, target.CurrentHealth.ToDouble());
        game.Run(0.4);
        Assert.Equal(70, target.CurrentHealth.ToDouble());
        game.Run(2.7);
        Assert.False(target.IsStunned);
    }

    [Fact]
    public void Burns_tick_side_by_side_and_wait_for_the_end_of_a_pause()
    {
        GameManager.Instance.TogglePause(true);
        target.ApplyBurn(attacker, 2.5f);
        target.ApplyBurn(attacker, 1);
        game.Run(3);
        // Both burns together took 10 as they were applied; three seconds of pause add nothing.
        Assert.Equal(90, target.CurrentHealth.ToDouble());
        GameManager.Instance.TogglePause(false);
        game.Run(0.9);
        // The next tick is a full second away, so 0.9 seconds after the pause the health is
        // unchanged. The three seconds that follow outlast both burns and bring the last 10.
        Assert.Equal(90, target.CurrentHealth.ToDouble());
        game.Run(3);
        Assert.Equal(80, target.CurrentHealth.ToDouble());
        // A burn without an attacker does no damage.
        target.ApplyBurn(null, 3);
        Assert.Equal(80, target.CurrentHealth.ToDouble());
        attacker.ElementalDamageIncrease = 2;
        target.ApplyBurn(attacker, 1);
        Assert.Equal(70, target.CurrentHealth.ToDouble());
    }

    [Fact]
    public void Static_jumps_once_to_living_allies()
    {
        var near = TestFighter.Add(right, left);
        var dies = TestFighter.Add(right, left);
        (near.Transform.Position, dies.Transform.Position) = (new(400, 0, 0), new(900, 0, 0));
        // The cast gives the list a type to loop over. Static goes to the target and near, but not
        // to dies.
        foreach (var f in (Character[])[target, near]) f.ApplyStat(new(Static, 1));
        target.ApplyStatic(100);
        target.ReceiveDamage(attacker, AttackType.Normal, 10);
        game.Run(0.1);
        Assert.Equal(100, near.CurrentHealth.ToDouble());
        game.Run(0.2);
        Assert.Equal(90, near.CurrentHealth.ToDouble());
        // Falls before the last second runs. Afterwards near still has 90, so it was struck just
        // once.
        dies.Suicide();
        game.Run(1);
        Assert.Equal((90, 0), (near.CurrentHealth.ToDouble(), dies.CurrentHealth.ToDouble()));
    }
}
