/*
 * Puts one hero before a monster with a million health and checks his attacks, casts, ultimate,
 * death and return. TestSkill takes the place of his orb skill: it notes the length of each chain
 * it casts, moves him into SkillAnimation and, after Duration, back to Idle. Chains started during
 * a cast or before a death wait in the hero, so the order in Casts shows how that queue is worked
 * off. Most tests run the game to just before and just after a limit to pin it down.
 */
using static Trovanites.Game.Hero.ActionState;
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class HeroTests : IDisposable
{
    /// Casts for a while, or never comes to an end.
    sealed class TestSkill : HeroOrbSkill
    {
        /// <summary>
        /// Chain lengths in the order of their casts; tests give each chain its own length to tell
        /// them apart.
        /// </summary>
        public readonly List<int> Casts = [];
        public float Duration = 1;

        public override void Activate(OrbChain.Data orbChainData)
        {
            Casts.Add(orbChainData.Length);
            Caster.UpdateActionState(SkillAnimation);
            // At a Duration of 0 nothing here brings the hero back to Idle, so only his own time
            // limit can end the cast.
            if (Duration > 0) Tweens.After(Duration, () => Caster.UpdateActionState(Idle)).Id(this);
        }
    }

    readonly TestGame game = TestGame.InBattle(TestGame.Dog);
    readonly Hero hero;
    readonly TestSkill skill;

    public HeroTests()
    {
        hero = game.Hero;
        skill = hero.GameObject.Add<TestSkill>();
        (skill.hero, hero.orbSkill) = (hero, skill);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The damage the monster has taken so far, counted from its starting health.
    /// </summary>
    double Lost => 1e6 - game.Monster.CurrentHealth.ToDouble();

    [Fact]
    public void His_health_bar_is_full_when_he_is_healed_at_once()
    {
        hero.CurrentHealth = 1;
        // Both changes fall into one frame, so the bar has to settle on the later value and not on
        // the 1 set before it.
        hero.CurrentHealth = hero.MaxHealth;
        game.Run(0.5);
        Assert.Equal(1, hero.healthBar!.Value, 0.01f);
    }

    [Fact]
    public void His_bars_lie_with_him_and_show_his_health_again_when_he_is_raised()
    {
        var bars = hero.uiContainer!.Transform;
        // Taken before his death, so that the bars can be compared with the same place once he is
        // up again.
        var standing = bars.Position;
        hero.Suicide();
        game.Run(1);
        Assert.Equal((true, true, false), (bars.Position.Y < standing.Y, hero.reviveBar!.Value > 0, hero.healthText!.GameObject.ActiveSelf));
        hero.SpecialRevive(null, 1, null);
        game.Run(1);
        Assert.Equal((standing, 0f, true), (bars.Position, hero.reviveBar.Value, hero.healthText.GameObject.ActiveSelf));
    }

    /// <summary>
    /// Times are in cooldowns, and each allows for the throw to land: 1.5 holds one hit, 10.9 holds
    /// ten.
    /// </summary>
    [Theory]
    [InlineData(0.9, 0, 0)]
    [InlineData(1.5, 0, 1)]
    [InlineData(10.9, 0, 10)]
    [InlineData(10.9, 1, 10)]
    public void He_throws_at_his_pace(double cooldowns, float faster, int hits)
    {
        int landed = 0;
        hero.OnAttackHit += (_, _, _) => landed++;
        hero.ApplyStat(new(AttackSpeedIncrease, faster));
        // The cooldown is read after the stat is applied, so a faster hero is given less time and
        // still lands the same ten hits.
        game.Run(cooldowns * hero.AttackCooldown);
        Assert.Equal(hits, landed);
        Assert.Equal(hits > 0, Lost > 0);
    }

    [Fact]
    public void Every_hero_can_fight()
    {
        foreach (var settings in CurrentGame.Content.Heroes)
        {
            int landed = 0;
            AudioManagerSettings? sounds = null;
            settings.AudioSettingsReference.Load().OnLoaded += found => sounds = found;
            var fighter = game.Fight(settings.HeroId);
            fighter.OnAttackHit += (_, _, _) => landed++;
            game.Run(5);
            fighter.Suicide();
            game.Run(10);
            // The key only names the hero when a comparison fails. Each must land two hits in 5
            // seconds, have his heavy hit among his loaded sounds, and be alive again 10 seconds
            // after his death.
            Assert.Equal((settings.Key, true, true, Character.State.Alive), (settings.Key, landed >= 2, sounds!.AudioItemSettings.Any(s => s.Item == settings.HeavyHitAudio), fighter.CurrentState));
        }
    }

    [Fact]
    public void Chains_wait_for_each_others_casts()
    {
        foreach (int length in (int[])[1, 2, 3]) hero.ActivateOrbSkillSpecial(length);
        // All three chains start in one frame but only the first is cast. A cast takes one second,
        // so the second follows after 1 and the third after 2.
        Assert.Equal([1], skill.Casts);
        game.Run(1.1);
        Assert.Equal([1, 2], skill.Casts);
        game.Run(2);
        Assert.Equal((3, Idle), (skill.Casts.Count, hero.CurrentActionState));
    }

    [Fact]
    public void A_cast_without_end_is_ended()
    {
        skill.Duration = 0;
        hero.ForceDisableOrbCast = true;
        hero.ActivateOrbSkillSpecial(1);
        // The limit is 4 seconds: at 3.9 he is still casting, at 4.1 he is idle, the block on orb
        // casts is lifted and a warning has been given.
        game.Run(3.9);
        Assert.Equal(SkillAnimation, hero.CurrentActionState);
        game.Run(0.2);
        Assert.Equal((Idle, false), (hero.CurrentActionState, hero.ForceDisableOrbCast));
        Assert.Contains("Stuck in SkillAnimation for more than 4 seconds", game.Warnings);
    }

    [Fact]
    public void A_cast_outlasts_a_pause()
    {
        skill.Duration = 0;
        hero.ActivateOrbSkillSpecial(1);
        game.Run(2);
        GameManager.Instance.TogglePause(true);
        game.Run(10);
        GameManager.Instance.TogglePause(false);
        // 2 and 1.9 seconds make 3.9 of play. If the 10 seconds of pause counted, the cast would
        // have been ended long before.
        game.Run(1.9);
        Assert.Equal(SkillAnimation, hero.CurrentActionState);
        game.Run(0.2);
        Assert.Equal(Idle, hero.CurrentActionState);
    }

    [Fact]
    public void One_full_charge_pays_for_one_ultimate()
    {
        int ready = 0;
        hero.OnUltimateReady += _ => ready++;
        hero.UltimateCharge = hero.UltimateCost;
        hero.ActivateOrbSkillSpecial(1);
        // The cast of the chain still runs, so the ultimate has to wait for it. Its charge is
        // already spent, which is why one more point does not make it ready a second time.
        hero.UltimateAttack();
        hero.IncreaseUltimateCharge(1);
        game.Run(0.5);
        Assert.Equal((1, false, false), (ready, hero.IsUltimateReady, hero.IsUltiActive));
        // By 1.5 seconds the one-second cast is over and the ultimate has begun.
        game.Run(1);
        Assert.True(hero.IsUltiActive);
    }

    [Fact]
    public void A_chain_tapped_after_a_return_is_cast_to_its_end()
    {
        hero.ActivateOrbSkillSpecial(1);
        hero.ActivateOrbSkillSpecial(2);
        hero.Suicide();
        // More than the whole countdown, so that only the animation of his return is left to wait
        // for.
        hero.DecreaseReviveCountdown(99);
        game.Run(hero.HeroSettings.ReviveAnimationAsset!.Duration - 0.1);
        // Tapped while he is still rising. It goes ahead of chain 2, which has waited since before
        // his death, and 2 follows only once the full second of 3 is over.
        hero.ActivateOrbSkillSpecial(3);
        game.Run(0.8);
        Assert.Equal([1, 3], skill.Casts);
        game.Run(0.5);
        Assert.Equal([1, 3, 2], skill.Casts);
    }

    [Fact]
    public void The_fallen_cast_only_after_their_return()
    {
        int revived = 0;
        hero.OnRevived += _ => revived++;
        hero.ActivateOrbSkillSpecial(1);
        hero.ActivateOrbSkillSpecial(2);
        hero.Suicide();
        Assert.Equal((Dead, 9f), (hero.CurrentActionState, hero.ReviveCountdown));
        game.Run(4);
        // Of 9 seconds 4 have gone and the orb takes off 3, which leaves 2, so he is up after
        // another 2.2. The chain itself is not cast while he is dead.
        hero.TriggerOrb(new() { Length = 1, ReviveTimerReduction = 3 });
        Assert.Equal([1], skill.Casts);
        game.Run(2.2);
        // He returns with full health and cannot be hurt at first. Chain 2, left from before his
        // death, is cast within 2 seconds, and the protection ends within 4.
        Assert.Equal((1, Character.State.Alive, 1f, true), (revived, hero.CurrentState, hero.CurrentHealthPercentage, hero.IsInvulnerable));
        game.Run(2);
        Assert.Equal([1, 2], skill.Casts);
        game.Run(2);
        Assert.False(hero.IsInvulnerable);
    }

    [Fact]
    public void Whoever_is_hurried_returns_after_half_the_time()
    {
        // The 9 seconds become 4.5: at 4.4 he is still dead, at 4.6 alive.
        hero.ApplyStat(new(ReviveSpeedIncrease, 2));
        hero.Suicide();
        game.Run(4.4);
        Assert.Equal(Character.State.Dead, hero.CurrentState);
        game.Run(0.2);
        Assert.Equal(Character.State.Alive, hero.CurrentState);
    }

    [Theory]
    [InlineData(Element.Neutral)]
    [InlineData(Element.Fire)]
    [InlineData(Element.Ice)]
    [InlineData(Element.Electric)]
    public void A_mask_that_is_taken_off_leaves_nothing_behind(Element element)
    {
        MasksManager.Instance.AddMaskFromServerReturnData(new()
        {
            id = 500, heroId = TestGame.Dog, rarity = RarityType.Epic, iLevel = 20, element = element, rollable = [AttackDamageIncrease, MaxHealthIncrease],
            unique = FireMaskIncreaseAttackDamageAndMaxHealth, runeBonuses = [ColorType.Red, ColorType.Blue],
        });
        // Measured once the new mask is owned but not yet worn, so that wearing it is the only
        // difference.
        var (before, worn) = (Strength(), hero.Data.EquippedMaskId);
        hero.Data.EquipMask(500);
        // Exchanges a bonus while the mask is worn. The old one has to go at that moment, or it
        // would stay behind when the mask is taken off.
        MasksManager.RerollMaskBonus(MasksManager.Instance.GetMaskDataByMaskId(500)!, 0, CriticalRateIncrease);
        Assert.NotEqual(before, Strength());
        hero.Data.EquipMask(worn);
        Assert.Equal(before, Strength());

        // Takes in each stat type, so a leftover shows wherever it lands. Rounding to 5 decimals
        // hides the tiny remainders that adding and subtracting fractions leaves.
        double[] Strength() => [hero.AttackDamage.ToDouble(), hero.MaxHealth.ToDouble(),
            .. Enum.GetValues<StatModifier.Type>().Select(t => Math.Round(hero.GetLocalAndGlobalStatAmount(t), 5))];
    }

    /// <summary>
    /// 5 times 1.5 is 7.5 and becomes 8, while 3 times 1.5 is 4.5 and becomes 4: halves go to the
    /// even number.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 5)]
    [InlineData(0.5f, 5, 8)]
    [InlineData(0.5f, 3, 4)]
    public void Chains_charge_the_ultimate(float stronger, int charge, int gained)
    {
        hero.ApplyStat(new(UltimateChargeIncrease, stronger));
        hero.TriggerOrb(new() { Length = 1, UltimateChargeIncrease = charge });
        Assert.Equal(gained, hero.UltimateCharge);
    }

    [Fact]
    public void The_ultimate_charges_up_to_its_price_and_rests_while_it_runs()
    {
        int ready = 0;
        hero.OnUltimateReady += _ => ready++;
        game.Run(10.1);
        // Left alone he gains 2 points in ten seconds. The 1000 that follow stop at the price and
        // raise the event once.
        Assert.Equal(2, hero.UltimateCharge);
        hero.IncreaseUltimateCharge(1000);
        int price = hero.HeroSettings.UltimateCost;
        Assert.Equal((price, true, 1), (hero.UltimateCharge, hero.IsUltimateReady, ready));
        hero.ApplyStat(new(UltimateCostDecrease, 10.4f));
        // A decrease of 10.4 lowers the price by 10, and the full charge goes down with it, so he
        // stays ready.
        Assert.Equal((price - 10, true), (hero.UltimateCharge, hero.IsUltimateReady));

        hero.UltimateAttack();
        hero.ToggleUltiActive(true);
        // Points that come while the ultimate runs are dropped, so the charge is 0 when it ends.
        hero.IncreaseUltimateCharge(5);
        hero.ApplyStat(new(UltimateCostDecrease, 500));
        // However large the decrease, the price stays at 1 or more; at 0 an empty charge would
        // already count as full.
        Assert.Equal((1, false), (hero.UltimateCost, hero.IsUltimateReady));
        hero.ToggleUltiActive(false);
        Assert.Equal((0, false), (hero.UltimateCharge, hero.IsUltimateReady));
    }

    [Fact]
    public void Nothing_hurts_him_in_his_ultimates_animation()
    {
        hero.UpdateActionState(UltimateAnimation);
        // The blow would kill him many times over, but in this state it neither lands nor is
        // redirected. Back in Idle even a blow of 1 lands.
        Assert.Equal((false, false), hero.ReceiveDamage(game.Monster, Character.AttackType.Normal, 1e9));
        hero.UpdateActionState(Idle);
        Assert.True(hero.ReceiveDamage(game.Monster, Character.AttackType.Normal, 1).landed);
    }

    [Fact]
    public void A_steady_fight_allocates_little()
    {
        // Lets what is allocated only once, at the start of a fight, happen before the count
        // begins.
        game.Run(20);
        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Run(60);
        // 60 seconds at 60 frames each are 3600 frames, so this is the average per frame in whole
        // bytes, for this thread only.
        long each = (GC.GetAllocatedBytesForCurrentThread() - before) / 3600;
        Assert.InRange(each, 0, 100);
    }
}
