/*
 * Measures each god's base bonus and each talent against the number in its own description. Check
 * measures three times: before it is taken, while it is held and after a prestige reset, so the
 * order of these steps is the test. The helpers each turn one effect into a plain number, a share
 * or a difference, and Effect picks the helper for a talent. They share Dog, other and the running
 * game, so each one sets the health, shields or monsters it depends on.
 */
using static Trovanites.Rules.StatModifier.Type;
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

/// What gods and their talents promise happens, and is over when a prestige takes them.
public sealed class GodTalentTests : AbilityTests
{
    /// <summary>
    /// Enough to measure a chance: at 0.05 the measured share strays by about 0.0035, well inside
    /// the tolerance of 0.01.
    /// </summary>
    const int Hits = 4000;

    /// <summary>
    /// The one who falls, so that Dog stays alive to be measured.
    /// </summary>
    readonly Hero other;

    public GodTalentTests()
    {
        // Takes a whole 1 off his critical rate, so that luck doesn't sway the damage LastBlow
        // compares.
        other = TestGame.Heroes.Heroes[1];
        other.ApplyStat(new(CriticalRateIncrease, -1));
        // Damage and health that last as long as he lives.
        other.Data.IncreasePassiveSkillPoints(10);
        for (int i = 0; i < 10; i++) other.Data.UpgradePassiveSkill(9);
        // More damage for everybody until somebody falls.
        Dog.Data.IncreasePassiveSkillPoints(1);
        Dog.Data.UpgradePassiveSkill(6);
        // Blows from monsters would change the health and shields being measured.
        TestGame.Enemies.ToggleDisableAttack(true);
    }

    static double FifthAttack()
    {
        // The hit before the five attacks is the yardstick: 100 before and 150 after give 0.5.
        double plain = Hit(Character.AttackType.Normal);
        for (int i = 0; i < 5; i++) Dog.TriggerAutoAttack();
        return Hit(Character.AttackType.Normal) / plain - 1;
    }

    double Courage()
    {
        var plain = Dog.AttackDamage;
        game.Clear();
        double raised = (Dog.AttackDamage / plain).ToDouble() - 1;
        game.Run(5.1);
        // The bonus must be gone after 5.1 seconds. NaN fails the comparison in Check, so a bonus
        // that stays is reported as wrong.
        return Dog.AttackDamage == plain ? raised : double.NaN;
    }

    static double AtHealth(double share, Func<BigFloat> value)
    {
        // Dog keeps this health afterwards. Callers set shares on both sides of a threshold, such
        // as 0.7 and 0.69, and compare the two values.
        Dog.CurrentHealth = Dog.MaxHealth * share;
        return value().ToDouble();
    }

    /// Golden ones can't be removed.
    Monster SpawnNormal()
    {
        Monster monster = null!;
        // Spawns again until the type is right, as a golden one may come instead.
        game.RunUntil(() => (monster = Spawn(GameManager.WaveType.Normal, MonsterType.Normal)).Type == MonsterType.Normal);
        return monster;
    }

    /// Never a boss.
    double Removed()
    {
        var boss = Boss();
        // Hits without damage, so only the talent could kill.
        for (int i = 0; i < Hits; i++) boss.ReceiveDamage(Dog, Character.AttackType.Normal, 0);
        Assert.Equal(Character.State.Alive, boss.CurrentState);
        var monster = SpawnNormal();
        int removed = 0;
        for (int i = 0; i < Hits; i++)
        {
            monster.ReceiveDamage(Dog, Character.AttackType.Normal, 0);
            // A survivor takes the next hit too; only a removed monster is replaced.
            if (monster.CurrentState == Character.State.Alive) continue;
            removed++;
            // The next area may have to load.
            if (TestGame.Enemies.MonsterCount == 0) game.Run(0.5);
            monster = SpawnNormal();
        }
        return (double)removed / Hits;
    }

    /// In waves.
    static double Gold(Action<Monster> cause)
    {
        var boss = Boss();
        // Settled before and after the cause, so that gold still under way from earlier isn't
        // counted as its yield.
        Pending.Settle();
        var before = Player.Gold;
        cause(boss);
        Pending.Settle();
        return ((Player.Gold - before) / TestGame.Enemies.CurrentWaveTotalGold).ToDouble();
    }

    static void Fire(int length) => Dog.TriggerOrb(new() { Length = length, OrbAttackDamageMultiplier = 1 });

    static double Healed(Action cause)
    {
        // Half health leaves room to heal; the result is the healed share of the maximum.
        Dog.CurrentHealth = Dog.MaxHealth / 2;
        cause();
        return (Dog.CurrentHealth / Dog.MaxHealth).ToDouble() - 0.5;
    }

    static BigFloat Shielded(Action cause)
    {
        // Old shields would hide the new one. The largest in the team counts, whoever received it.
        foreach (var hero in TestGame.Heroes.Heroes) hero.CurrentShield = 0;
        cause();
        return TestGame.Heroes.Heroes.Max(static hero => hero.CurrentShield);
    }

    void Fall()
    {
        other.Die();
        // Brings him back at once, so that the next measurement can let him fall again.
        other.ReviveCountdownTick(false);
    }

    double LastBlow()
    {
        var boss = Boss();
        // A dodged blow would measure as nothing.
        boss.ApplyStat(new(DodgeChanceIncrease, -1));
        Fall();
        // The boss is fresh, so all the health it lacks comes from the fall: 2 means twice his
        // attack damage.
        return ((boss.MaxHealth - boss.CurrentHealth) / other.AttackDamage).ToDouble();
    }

    /// 0 without the talent.
    Func<double> Effect(GodEvolutionSkill talent) => talent switch
    {
        Every5thAutoAttackDealExtraDamageEvolutionSkill => FifthAttack,
        AttackDamageTempIncreaseOnEnemyDeathEvolutionSkill => Courage,
        StatIncreaseWhenHealthAboveEvolutionSkill => static () => AtHealth(0.7, static () => Dog.AttackDamage) / AtHealth(0.69, static () => Dog.AttackDamage) - 1,
        DamageReductionWhenHPBelowEvolutionSkill => static () => AtHealth(0.39, static () => Dog.Armor) / AtHealth(0.41, static () => Dog.Armor) - 1,
        InstantKillNormalEnemyEvolutionSkill => Removed,
        StunMonsterDropGoldEvolutionSkill => static () => Gold(static monster => monster.ApplyBuff(BuffType.Stun, new StatModifier(Stun, 1), 1)),
        GoldRainForOrbChain5OrMoreEvolutionSkill => static () => Gold(static _ => Fire(5)) - Gold(static _ => Fire(4)),
        HealWhenActivateOrbSkillEvolutionSkill => static () => Healed(static () => Fire(3)) - Healed(static () => Fire(2)),
        RegenerateHealthEvolutionSkill => () => Healed(() => game.Run(3.1)),
        ShieldOnAllyDieEvolutionSkill => () => (Shielded(Fall) / other.MaxHealth).ToDouble(),
        ShieldOnStageIncreaseEvolutionSkill => static () => (Shielded(static () => Player.IncreaseStages(1, 0, 0, true)) / Dog.MaxShield).ToDouble(),
        DealDamageToAllEnemiesOnDeathEvolutionSkill => LastBlow,
        _ => static () => double.NaN,
    };

    /// Some leave the game open for weeks.
    [Fact]
    public void Health_still_returns_after_a_week()
    {
        var talent = GodsManager.Instance.GetGodList.SelectMany(static god => god.EvolutionSkills).OfType<RegenerateHealthEvolutionSkill>().Single();
        talent.Activate();
        // One tick of 604800 seconds. In single precision neighbouring values there lie 0.0625
        // apart, so a timer that went on summing from it would miss short frames.
        talent.Tick(7 * 86400);
        // Runs just past one delay, so exactly one healing is expected.
        Assert.Equal(talent.healPercentage, Healed(() => game.Run(talent.healDelay + 0.1)), 3);
        talent.Deactivate();
    }

    [Fact]
    public void Every_god_and_talent_does_what_it_promises_until_the_prestige()
    {
        // Failures are gathered, so one run names every broken promise.
        List<string> wrong = [];
        foreach (var god in GodsManager.Instance.GetGodList)
        {
            string key = god.Settings.GodType.ToString();
            Check(key, god.Settings.StatModifierType, god.Upgrade, string.Format(Language.Get(key + "_BASE", "god"), god.Settings.StatAmountPerLevel * 100));
            for (int i = 0; i < god.EvolutionSkills.Length; i++)
            {
                var (index, talent) = (i, god.EvolutionSkills[i]);
                // A talent that only raises a stat is measured by that stat; for the others the
                // type is null and Effect chooses by the talent's class.
                Check($"{key} {i + 1}", (talent as StatIncreaseEvolutionSkill)?.statModifierType, () => god.AddTalent(index), Language.Get($"{key}_EVO_{i + 1}", "god"), talent);
            }

            void Check(string name, Stat? stat, Action take, string description, GodEvolutionSkill? talent = null)
            {
                // A stat brings its own way of measuring and tolerance. One that has none yields a
                // null measure and is reported below instead of being passed over.
                var (measure, change, tolerance) = stat is { } type ? Effect(type) ?? default : (Effect(talent!), Change.Sum, 0.01);
                if (measure == null)
                {
                    wrong.Add($"{name}: nothing shows {stat}");
                    return;
                }
                double before = measure();
                take();
                double promise = Promise(description), with = measure();
                // Reset before the last measurement, which also leaves the god bare for the next
                // check.
                god.PrestigeReset();
                double after = measure();
                // A factor from 100 to 110 counts as 0.1, a sum from 0.2 to 0.3 likewise.
                double Found(double value) => change == Change.Factor ? value / before - 1 : value - before;
                // Negated on purpose: a comparison with NaN is false, so a NaN lands in the list,
                // where a plain greater-than would let it through. A promise of 0.5 with a
                // tolerance of 0.01 may be missed by 0.0125.
                if (!(Math.Abs(Found(with) - promise) <= tolerance + Math.Abs(promise) * 0.005)) wrong.Add($"{name}: promises {promise}, gives {Found(with):0.####}");
                if (!(Math.Abs(Found(after)) <= tolerance)) wrong.Add($"{name}: leaves {Found(after):0.####}");
            }
        }
        Assert.True(wrong.Count == 0, string.Join(Environment.NewLine, wrong));
    }
}
