/*
 * Plays one situation per row in a small game and compares the outcome with what the skill
 * promises, mostly the number in its text. A test makes the game with InCompany, runs the row's
 * action and then works out the promise, which often depends on what the action learned. A Case
 * starts its measurement before the action, while a Loss is compared with what the game recorded
 * for the monsters. The static helpers reach heroes, monsters and gold through static members, so
 * they need a game that is already made. The last test searches the rows' source text for talents
 * and legendary masks without a row.
 */
using System.Runtime.CompilerServices;
using static Trovanites.Game.Tests.TestGame;
using static Trovanites.Rules.StatModifier.Type;
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

/// What happens to a hero with his talents, orbs, ultimate and masks, and what comes of it, held against what the player was told.
public sealed class SkillEffectTests : IDisposable
{
    /// <summary>
    /// Text is the source code of the action, which CallerArgumentExpression fills in for the
    /// derived records. It names the row in the test results, and the completeness test searches
    /// it, so a skill has to be written out in the action itself.
    /// </summary>
    public abstract record Row(int HeroId, Action<SkillEffectTests> Happens, string Text)
    {
        /// <summary>
        /// Sealed, because each derived record would otherwise get a generated ToString that prints
        /// its members, delegates included.
        /// </summary>
        public sealed override string ToString() => Text;
    }

    /// `Effect` begins to measure before anything happens.
    public sealed record Case(int HeroId, Action<SkillEffectTests> Happens, Func<Func<double>> Effect, Func<double> Promise, [CallerArgumentExpression(nameof(Happens))] string Text = "")
        : Row(HeroId, Happens, Text);

    /// What the three monsters lose, in plain attacks of the hero.
    public sealed record Loss(int HeroId, Action<SkillEffectTests> Happens, Func<double[]> Losses, [CallerArgumentExpression(nameof(Happens))] string Text = "")
        : Row(HeroId, Happens, Text);

    /// <summary>
    /// The tests that play a row set it before anything else. xUnit makes a new instance of the
    /// class for each row and disposes of it afterwards, so no row sees the game of another. The
    /// completeness test makes no game, and the field is still null when that one is disposed.
    /// </summary>
    TestGame? game;

    public void Dispose() => game?.Dispose();

    /// <summary>
    /// The lambdas run late: TalentSays inside an action is read after its Learn, and the promise
    /// after the whole action. Many limits are tried from both sides, such as a health 0.01 above
    /// and below the told share. Stacks are driven one step too far: Attack(TalentSays[1] + 1)
    /// still promises TalentSays[1] * TalentSays[0], and six hurts with
    /// BuffStackDamageOnHurtMaskSkill promise 1.2^5 - 1 = 1.488, the same as five. Where luck would
    /// decide, the chance is set to 1. Plain numbers in a promise don't follow the texts and must
    /// be changed by hand with the skill.
    /// </summary>
    static readonly Case[] cases =
    [
        new(Dog, _ => Learn<StatIncreasePassiveSkill>(3), Own(AttackDamageIncrease), () => TalentSays[0]),
        new(Dog, _ => { Learn<StatIncreasePassiveSkill>(3); Hero.Suicide(); }, Own(AttackDamageIncrease), () => 0),
        new(Dog, _ => { Learn<StatIncreasePassiveSkill>(3); Hero.Suicide(); Revive(); }, Own(AttackDamageIncrease), () => TalentSays[0]),
        new(Stag, _ => { Learn<GlobalStatIncreasePassiveSkill>(3); Hero.Suicide(); }, Teams(MonsterGoldIncrease), () => TalentSays[0]),
        new(Dog, _ => Learn<GlobalIncreaseDamageWhenAllAlliesAlivePassiveSkill>(3), Own(AttackDamageIncrease), () => TalentSays[0]),
        new(Dog, _ => { Learn<GlobalIncreaseDamageWhenAllAlliesAlivePassiveSkill>(3); Friend.Suicide(); }, Own(AttackDamageIncrease), () => 0),
        new(Dog, _ => { Learn<GlobalIncreaseDamageWhenAllAlliesAlivePassiveSkill>(3); Friend.Suicide(); Friend.ReviveCountdownTick(false); }, Own(AttackDamageIncrease), () => TalentSays[0]),
        new(Stag, t => { Learn<MonsterGoldIncreaseWhenSkillActivePassiveSkill>(2); t.Ultimate(3); }, Teams(MonsterGoldIncrease), () => TalentSays[0]),
        new(Stag, t => { Learn<MonsterGoldIncreaseWhenSkillActivePassiveSkill>(2); t.Ultimate(UltimateSays[1] + 10); }, Teams(MonsterGoldIncrease), () => 0),
        new(Bear, _ => { Learn<DamageReductionWhenHealthBelowPassiveSkill>(1); SetHealth(TalentSays[0] - 0.01); }, Own(ArmorIncrease), () => TalentSays[1]),
        new(Bear, _ => { Learn<DamageReductionWhenHealthBelowPassiveSkill>(1); SetHealth(TalentSays[0]); SetHealth(TalentSays[0] + 0.02); }, Own(ArmorIncrease), () => 0),
        new(Bear, _ => { Learn<DamageReductionWhenHealthAbovePassiveSkill>(1); SetHealth(TalentSays[0] + 0.01); }, Own(ArmorIncrease), () => TalentSays[1]),
        new(Bear, _ => { Learn<DamageReductionWhenHealthAbovePassiveSkill>(1); SetHealth(TalentSays[0] - 0.01); }, Own(ArmorIncrease), () => 0),
        new(Bear, _ => { Learn<DamageReductionWhenHealthAbovePassiveSkill>(1); Hero.Suicide(); Revive(); }, Friends(ArmorIncrease), () => TalentSays[1]),
        new(Bear, _ => { Learn<TauntWhenHealthAbovePassiveSkill>(1, talent => talent.baseTauntChance = 1); SetHealth(TalentSays[0] + 0.01); }, Attention, () => 1),
        new(Dog, t => { Learn<DamageIncreaseWhenNotHitPassiveSkill>(1); t.Run(TalentSays[1] - 0.2); }, Own(AttackDamageIncrease), () => 0),
        new(Dog, t => { Learn<DamageIncreaseWhenNotHitPassiveSkill>(1); t.Run(5); Hurt(); t.Run(TalentSays[1] - 4.7); }, Own(AttackDamageIncrease), () => TalentSays[0]),
        new(Dog, t => { Learn<DamageIncreaseWhenNotHitPassiveSkill>(1); t.Run(TalentSays[1] + 0.3); Hurt(); }, Own(AttackDamageIncrease), () => 0),
        new(Bear, _ => { Learn<DamageTakenChargeUltimatePassiveSkill>(1, talent => talent.chancePerLevel = 1); Hurt(2); }, Charge, () => 6),
        new(Dog, _ => { Learn<AttackSpeedIncreaseWhenSameTargetPassiveSkill>(3); Attack(2); }, Own(AttackSpeedIncrease), () => 2 * TalentSays[0]),
        new(Dog, _ => { Learn<AttackSpeedIncreaseWhenSameTargetPassiveSkill>(3); Attack(TalentSays[1] + 1); }, Own(AttackSpeedIncrease), () => TalentSays[1] * TalentSays[0]),
        new(Dog, _ => { Learn<AttackSpeedIncreaseWhenSameTargetPassiveSkill>(3); Attack(2); Monster.Suicide(); }, Own(AttackSpeedIncrease), () => 0),
        new(Eagle, _ => { Learn<CriticalRateIncreaseWhenAttackPassiveSkill>(2); Attack(3); }, Own(CriticalRateIncrease), () => 3 * TalentSays[0]),
        new(Eagle, _ => { Learn<CriticalRateIncreaseWhenAttackPassiveSkill>(2); Attack(2); StrikeCritically(); }, Own(CriticalRateIncrease), () => 0),
        new(Cat, _ => { Learn<CritDamageIncreaseOnCritPassiveSkill>(2); StrikeCritically(TalentSays[1] + 1); }, Own(CriticalDamageIncrease), () => TalentSays[1] * TalentSays[0]),
        new(Cat, _ => { Learn<CritDamageIncreaseOnCritPassiveSkill>(2); StrikeCritically(2); Strike(); }, Own(CriticalDamageIncrease), () => 0),
        new(Eagle, _ => { Learn<DebuffCritOnAttackPassiveSkill>(1, talent => talent.baseChance = 1); Strike(); }, Monsters(CriticalResistDecrease), () => 0.2),
        new(Bear, t => { Learn<StunOnPowerOrbActivatePassiveSkill>(1, talent => talent.baseChance = 1); t.Fire("-P"); }, Monsters(Stun), () => 1),
        new(Mouse, t => { Learn<PowerOrbChargeUltiPassiveSkill>(1, talent => talent.baseChance = 1); t.Fire("PP"); }, Charge, () => 2 + 2 * 3),
        new(Mouse, t => { Learn<PowerOrbIncreaseAttackSpeedPassiveSkill>(3); t.Fire("PP"); }, Own(AttackSpeedIncrease), () => TalentSays[0]),
        new(Dog, t => { Learn<PowerOrbSpawnHeroOrbPassiveSkill>(1, talent => talent.baseChance = 1); t.Fire("PP"); t.Run(1); }, Orbs, () => 2),
        new(Stag, t => { Learn<GoldOnSoulOrbActivatePassiveSkill>(6); t.Fire("SS"); t.Run(4); }, Gold, () => 2 * TalentSays[0]),
        // Soul orbs charge by themselves, too.
        new(Hen, t => { Learn<FillUltimateWhenActivateSoulOrbPassiveSkill>(3); t.Fire("SS"); }, Charge, () => 12 + 2 * TalentSays[0]),
        new(Hen, t => { Learn<ShieldAllyOnSoulOrbActivatePassiveSkill>(3); SetHealth(0.5); t.Fire("S"); }, Shield, () => TalentSays[0]),
        new(Stag, t => { Learn<SpawnSoulOrbOnOrbUsePassiveSkill>(10); t.UseOrbs(TalentSays[0] - 1); t.Run(1); }, Orbs, () => 0),
        new(Stag, t => { Learn<SpawnSoulOrbOnOrbUsePassiveSkill>(10); t.UseOrbs(TalentSays[0]); t.Run(1); }, Orbs, () => 1),
        new(Stag, t => { Learn<UltiSpawnOrbPassiveSkill>(2); t.Ultimate(3); }, Orbs, () => TalentSays[0]),
        new(Monkey, t => { Learn<UltiExtendOnWaveKillPassiveSkill>(2); t.Ultimate(4); t.BeatWave(); t.BeatWave(); t.Run(UltimateSays[1] - 1.5); },
            Own(ArmorIncrease), () => UltimateSays[0]),
        new(Monkey, t => { Learn<UltiExtendOnWaveKillPassiveSkill>(2); t.Ultimate(4); t.Run(UltimateSays[1] - 1.5); }, Own(ArmorIncrease), () => 0),
        new(Stag, t => { Learn<SlowAttackSpeedPassiveSkill>(1, talent => talent.baseChance = 1); t.BringWave(); }, Monsters(AttackSpeedDecrease), () => 0.4),
        new(Cat, _ => { Learn<BuffCountIncreaseDamagePassiveSkill>(3); BuffTwice(); }, Own(AttackDamageIncrease), () => 2 * TalentSays[0]),
        new(Cat, t => { Learn<BuffCountIncreaseDamagePassiveSkill>(3); BuffTwice(); t.Run(3); }, Own(AttackDamageIncrease), () => 0),
        new(Cat, _ => { Learn<BuffIncreaseDodgePassiveSkill>(3); BuffTwice(); }, Own(DodgeChanceIncrease), () => TalentSays[0]),
        new(Cat, _ => { Learn<DodgeIncreaseWhenAttackPassiveSkill>(2); Attack(3); }, Own(DodgeChanceIncrease), () => 3 * TalentSays[0]),
        new(Cat, _ => { Learn<DodgeIncreaseWhenAttackPassiveSkill>(2); Attack(2); Dodge(Hero); }, Own(DodgeChanceIncrease), () => 0),
        new(Cat, _ => { Learn<DodgeIncreaseWhenHealthAbovePassiveSkill>(3); SetHealth(TalentSays[0] + 0.01); }, Own(DodgeChanceIncrease), () => TalentSays[1]),
        new(Cat, _ => { Learn<DodgeIncreaseWhenHealthAbovePassiveSkill>(3); SetHealth(TalentSays[0] - 0.01); }, Own(DodgeChanceIncrease), () => 0),
        new(Cat, _ => { Learn<DodgeIncreaseWhenHealthAbovePassiveSkill>(3); Hero.Suicide(); Revive(); }, Own(DodgeChanceIncrease), () => TalentSays[1]),
        new(Monkey, t => { Learn<OrbSkillTauntChanceIncreasePassiveSkill>(3); t.Fire("---"); t.Run(1); }, Own(TauntChanceIncrease), () => TalentSays[0] + ChainSays(3)[1]),
        new(Monkey, t => { Learn<OrbSkillTauntChanceIncreasePassiveSkill>(3); t.Fire("---"); t.Run(1); }, Own(ArmorIncrease), () => TalentSays[1]),
        new(Monkey, t => { Learn<OrbSkillTauntChanceIncreasePassiveSkill>(3); t.Fire("---"); t.Run(ChainSays(3)[2] + 3); }, Own(ArmorIncrease), () => 0),
        new(Monkey, t => { Learn<OrbSkillTauntChanceIncreasePassiveSkill>(3); t.Fire("---"); Hero.Suicide(); Revive(); }, Own(ArmorIncrease), () => 0),
        new(Dog, _ => { Learn<AutoAttackBonusAfterCriticalPassiveSkill>(2); StrikeCritically(); }, () => () => Hero.AutoAttackBonusMultiplier, () => 1 + TalentSays[0]),
        new(Eagle, t => { Learn<FillUltiOnEnemyDefeatPassiveSkill>(1, talent => talent.baseChance = 1); t.BringWave(); Enemies.Monsters[0].Suicide(); }, Charge, () => 3),
        new(Hen, _ => { Learn<SecondLifePassiveSkill>(1); Fell(Hero); }, Health, () => TalentSays[0]),
        new(Hen, t => { Learn<SecondLifePassiveSkill>(1); Fell(Hero); t.Run(9); Fell(Hero); }, Health, () => 0),
        new(Bear, t => { Learn<HealPerSecondPassiveSkill>(10); SetHealth(0.5); t.Run(5.1); }, Health, () => 0.5 + 5 * TalentSays[0]),
        // Some leave the game open for weeks.
        new(Bear, t => { Learn<HealPerSecondPassiveSkill>(10); t.game!.Engine.Step(7 * 86400); SetHealth(0.5); t.Run(5.1); }, Health, () => 0.5 + 5 * TalentSays[0]),
        new(Monkey, t => { Learn<DeflectDamagePassiveSkill>(3, talent => talent.baseChance = 1); Learn<DeflectHealPassiveSkill>(1); SetHealth(0.5); Hurt(); t.Run(1); },
            Health, () => 0.5 + TalentSays[2]),

        new(Mouse, t => { SetHealth(0.5); t.Fire("----"); t.Run(3); }, Health, () => 0.5 + ChainSays(4)[1]),
        new(Stag, t => { t.Fire("----"); t.Run(3); }, Friends(AttackDamageIncrease), () => ChainSays(4)[0]),
        new(Eagle, t => { t.Fire("----"); t.Run(3); }, Monsters(ExtraDamageAmplify), () => ChainSays(4)[0]),
        new(Eagle, t => { t.Fire("-----"); t.Run(3); }, Monsters(Blind), () => 1),
        new(Bear, t => { t.Fire("---"); t.Run(3); }, Monsters(AttackDamageReduction), () => -ChainSays(3)[1]),
        new(Hen, t => { SetHealth(0.1); t.Fire("----"); t.Run(3); }, Health, () => 0.1 + 3 * ChainSays(4)[1]),
        new(Cat, t => { t.Fire("-----"); t.Run(2); }, Own(AttackSpeedIncrease), () => ChainSays(5)[2]),
        new(Monkey, t => { t.Fire("-----"); t.Run(3); Hurt(7); t.Run(4); }, Gold, () => 5 * 0.4),

        new(Cat, t => t.Ultimate(3), Own(CriticalRateIncrease), () => UltimateSays[0]),
        new(Cat, t => t.Ultimate(3), Own(CriticalDamageIncrease), () => UltimateSays[0]),
        new(Dog, t => t.Ultimate(3), Own(AttackDamageIncrease), () => UltimateSays[0]),
        new(Dog, t => t.Ultimate(UltimateSays[1] + 5), Own(AttackDamageIncrease), () => 0),
        new(Stag, t => t.Ultimate(3), Friends(AttackSpeedIncrease), () => UltimateSays[0]),
        new(Mouse, t => t.Ultimate(4), Friends(DodgeChanceIncrease), () => UltimateSays[0]),
        new(Mouse, t => { t.Ultimate(4); Strike(); Strike(); t.Run(4); }, Gold, () => 2 * ((BuffAllyDodgeSkill)Hero.UltimateSkill!).goldPercent),
        new(Monkey, t => t.Ultimate(3), Friends(ArmorIncrease), () => UltimateSays[0]),
        new(Bear, t => t.Ultimate(3), Monsters(Stun), () => 1),
        new(Hen, t => { SetHealth(0.1); Friend.Suicide(); t.Ultimate(3); }, Health, () => 1),
        new(Hen, t => { SetHealth(0.1); Friend.Suicide(); t.Ultimate(3); }, Standing, () => 2),
        new(Hen, t => t.Ultimate(3), Shield, () => UltimateSays[0]),

        new(Hen, _ => { Wear<PreventDeathAndGiveShieldMaskSkill>(); Fell(Friend); }, Standing, () => 2),
        new(Hen, _ => { Wear<PreventDeathAndGiveShieldMaskSkill>(); Fell(Hero); }, Shield, () => 0.2),
        new(Hen, t => { Wear<PreventDeathAndGiveShieldMaskSkill>(); Fell(Friend); t.Run(2); Fell(Friend); }, Standing, () => 1),
        new(Hen, _ => { Wear<PreventDeathAndGiveShieldMaskSkill>(); TakeOff(); Fell(Friend); }, Standing, () => 1),
        new(Hen, t => { Learn<SecondLifePassiveSkill>(1); Wear<PreventDeathAndGiveShieldMaskSkill>(); Fell(Hero); t.Run(9); Fell(Hero); }, Standing, () => 2),
        new(Hen, t => { Wear<ReduceReviveWhenAutoAttackMaskSkill>(); Friend.Suicide(); for (int i = 0; i < 2; i++) { Attack(); t.Run(1); } }, Waited, () => 2 + 2 * 2),
        new(Hen, _ => Wear<StatIncreaseLegendaryMaskSkill>(), Teams(GlobalMaxHealthIncrease), () => Worn<StatIncreaseLegendaryMaskSkill>().baseAmount),
        new(Hen, _ => { Wear<StatIncreaseLegendaryMaskSkill>(); Hero.Suicide(); }, Teams(GlobalMaxHealthIncrease), () => 0),
        new(Hen, _ => { Hero.Suicide(); Wear<StatIncreaseLegendaryMaskSkill>(); }, Teams(GlobalMaxHealthIncrease), () => 0),
        new(Hen, _ => { Hero.Suicide(); Wear<StatIncreaseLegendaryMaskSkill>(); Revive(); },
            Teams(GlobalMaxHealthIncrease), () => Worn<StatIncreaseLegendaryMaskSkill>().baseAmount),
        new(Dog, t => { Wear<UltiIncreaseAttackSpeedMaskSkill>(); t.Ultimate(3); }, Own(AttackSpeedIncrease), () => 0.5),
        new(Dog, t => { Wear<UltiIncreaseAttackSpeedMaskSkill>(); TakeOff(); t.Ultimate(3); }, Own(AttackSpeedIncrease), () => 0),
        new(Dog, t => { Wear<UltiApplyAllAlliesMaskSkill>(); t.Ultimate(3); }, Friends(AttackDamageIncrease), () => UltimateSays[0] / 2),
        new(Dog, _ => { Wear<DamageIncreaseWhenHealthAboveMaskSkill>(); SetHealth(0.96); }, Own(AttackDamageIncrease), () => 1),
        new(Dog, _ => { Wear<DamageIncreaseWhenHealthAboveMaskSkill>(); SetHealth(0.94); }, Own(AttackDamageIncrease), () => 0),
        new(Dog, _ => { Wear<DamageIncreaseWhenHealthAboveMaskSkill>(); SetHealth(0.94); SetHealth(0.96); Hero.Suicide(); }, Own(AttackDamageIncrease), () => 0),
        new(Dog, _ => { Wear<DamageIncreaseWhenHealthAboveMaskSkill>(); Hero.Suicide(); Revive(); }, Own(AttackDamageIncrease), () => 1),
        new(Dog, _ => { Wear<DamageIncreaseWhenHealthAboveMaskSkill>(); TakeOff(); SetHealth(0.96); }, Own(AttackDamageIncrease), () => 0),
        new(Eagle, _ => { Wear<OrbSkillKillGainUltiMaskSkill>(); Kill(Character.AttackType.Skill); }, Charge, () => 3),
        new(Eagle, _ => { Wear<OrbSkillKillGainUltiMaskSkill>(); Kill(Character.AttackType.Normal); }, Charge, () => 0),
        new(Mouse, t => { Wear<UltiDurationIncreaseMaskSkill>(); t.Ultimate(2 * UltimateSays[1] - 5); }, Friends(DodgeChanceIncrease), () => UltimateSays[0]),
        new(Mouse, t => { Wear<UltiHealMaskSkill>(); t.Ultimate(4); }, Friends(RegenerateHealth), () => 0.1),
        new(Mouse, t => { Wear<UltiHealMaskSkill>(); Wear<UltiDurationIncreaseMaskSkill>(); t.Ultimate(4); }, Friends(RegenerateHealth), () => 0),
        new(Mouse, _ => { Wear<BuffStackDamageOnHurtMaskSkill>(); Hurt(2); }, Own(AttackDamageIncrease), () => Math.Pow(1.2, 2) - 1),
        new(Mouse, _ => { Wear<BuffStackDamageOnHurtMaskSkill>(); Hurt(6); }, Own(AttackDamageIncrease), () => Math.Pow(1.2, 5) - 1),
        new(Stag, t => { Wear<UltiIncreaseCritChanceMaskSkill>(); t.Ultimate(3); }, Friends(CriticalRateIncrease), () => 0.2),
        new(Stag, t => { Wear<OrbSkillDamageBoostIncreaseMaskSkill>(); t.Fire("----"); t.Run(3); }, Friends(AttackDamageIncrease), () => 0.2 + ChainSays(4)[0]),
        new(Stag, t => { Wear<BuffGainSpawnPowerOrbMaskSkill>(mask => mask.baseChance = 1); BuffTwice(); t.Run(2); }, Orbs, () => 2),
        new(Bear, t => { Wear<UltiBuffDamageSpeedMaskSkill>(); t.Ultimate(3); }, Friends(AttackSpeedIncrease), () => 0.3),
        new(Bear, t => { Wear<UltiBuffDamageSpeedMaskSkill>(); t.Ultimate(3); }, Friends(AttackDamageIncrease), () => 0.3),
        new(Bear, _ => { Wear<ShieldOnHurtMaskSkill>(); Hurt(2); }, Shield, () => 0.25),
        new(Bear, _ => Wear<StatIncreaseLegendaryMaskSkill>(), Own(MaxHealthIncrease), () => Worn<StatIncreaseLegendaryMaskSkill>().baseAmount),
        new(Bear, _ => Wear<StatIncreaseLegendaryMaskSkill>(), Own(AutoAttackStunChance), () => Worn<StatIncreaseLegendaryMaskSkill>().baseAmount2),
        new(Cat, t => { Wear<CritExtendUltiDurationMaskSkill>(mask => mask.baseChance = 1); t.Ultimate(3); StrikeCritically(2); t.Run(UltimateSays[1] - 1); },
            Own(CriticalRateIncrease), () => UltimateSays[0]),
        new(Cat, _ => { Wear<DodgeChargeUltiMaskSkill>(); Dodge(Hero); Dodge(Hero); }, Charge, () => 2 * 2),
        new(Cat, _ => { Wear<BuffCountIncreaseSpeedMaskSkill>(); BuffTwice(); Hero.ApplyBuff(BuffType.Stun, new StatModifier(None, 0), 2); },
            Own(AttackSpeedIncrease), () => 2 * 0.1),
        new(Monkey, t => { Wear<UltiReduceDamageIncreaseMaskSkill>(); t.Ultimate(3); },
            Friends(ArmorIncrease), () => UltimateSays[0] * Worn<UltiReduceDamageIncreaseMaskSkill>().baseAmount),
        new(Monkey, t => { Learn<DeflectDamagePassiveSkill>(3, talent => talent.baseChance = 1); Wear<DeflectBuffOrbDamageMaskSkill>(); Hurt(); t.Run(1); },
            Friends(OrbSkillDamageIncrease), () => 0.3),
        new(Monkey, t => { Wear<TauntDropGoldMaskSkill>(); Hero.ApplyStat(new(TauntChanceIncrease, 1)); Heroes.GetSingleTarget(false); t.Run(4); }, Gold, () => 0.2),
    ];

    /// <summary>
    /// A row gives one loss for each monster, in their order, and adds up the blows that each one
    /// takes: [1 + 1.2, 1.2, 1.2] is a plain hit on the first and a blow of 1.2 on all three. When
    /// two talents are learned, TalentSays joins their numbers in the order of AllPassiveSkillData,
    /// not in the order of learning, so the later places can belong to the other talent.
    /// </summary>
    static readonly Loss[] losses =
    [
        new(Eagle, t => { Learn<AttackAoeAfterAttacksPassiveSkill>(10); Attack(TalentSays[0] - 1); t.Run(2); }, () => [1, 0, 0]),
        new(Eagle, t => { Learn<AttackAoeAfterAttacksPassiveSkill>(10); Attack(TalentSays[0]); t.Run(2); }, () => [1 + 1.2, 1.2, 1.2]),
        new(Dog, t => { Learn<ExtraAutoAttackTargetsPassiveSkill>(1, talent => talent.baseChance = 1); Attack(); t.Run(1); }, () => [1, 1, 1]),
        new(Mouse, t => { Learn<AttackWhenAnyHeroDodgePassiveSkill>(3); Dodge(Friend); t.Run(2); }, () => [TalentSays[0], 0, 0]),
        new(Mouse, t => { Learn<AttackWhenAnyHeroDodgePassiveSkill>(3); Heroes.UnlockHero(Heroes.GetHeroDataByHeroId(Stag)!); t.Run(2); Dodge(Heroes.Heroes[^1]); t.Run(2); },
            () => [TalentSays[0], 0, 0]),
        new(Monkey, t => { Learn<DeflectDamagePassiveSkill>(3, talent => talent.baseChance = 1); Hurt(); t.Run(1); }, () => [TalentSays[1], 0, 0]),
        new(Monkey, t => { Learn<DeflectDamagePassiveSkill>(3, talent => talent.baseChance = 1); Learn<DeflectDamageIncreasePassiveSkill>(2); SetHealth(0.25); Hurt(); t.Run(1); },
            () => [TalentSays[1] + TalentSays[2] + 7 * TalentSays[3], 0, 0]),
        new(Monkey, t => { Learn<DeflectDamagePassiveSkill>(1); Learn<SoulOrbIncreaseDeflectChancePassiveSkill>(1, talent => talent.baseChance = 1); t.Fire("S"); Hurt(); t.Run(1); },
            () => [1.2 + TalentSays[1], 0, 0]),
        new(Monkey, t =>
        {
            // Without a chance of its own, the talent can deflect only by what the soul orb adds.
            Learn<DeflectDamagePassiveSkill>(1, talent => talent.baseChance = 0);
            Learn<SoulOrbIncreaseDeflectChancePassiveSkill>(1, talent => talent.baseChance = 1);
            t.Fire("S");
            // Long enough for the soul orb's help to end. The hurt that follows must not be
            // deflected, which leaves the 1.2 that the single orb itself strikes for; the row
            // above hurts him at once and gets TalentSays[1] on top.
            t.Run(10);
            Hurt();
            t.Run(1);
        }, () => [1.2, 0, 0]),

        new(Monkey, t => { t.Ultimate(3); Hurt(2); t.Run(UltimateSays[1] + 5); }, () => Each(1 + 2 * UltimateSays[2])),
        new(Monkey, t => { for (int i = 0; i < 2; i++) { t.Ultimate(3); Hurt(); t.Run(UltimateSays[1] + 5); } }, () => Each(2 * (1 + UltimateSays[2]))),
        new(Monkey, t => { t.Ultimate(3); Hurt(2); t.Burst(); t.Run(UltimateSays[1] - 1); }, () => Each(1 + 2 * UltimateSays[2])),
        new(Monkey, t => { t.Ultimate(UltimateSays[1] - 3); Hurt(2); t.Burst(); t.Run(7); }, () => Each(1 + 2 * UltimateSays[2])),
        new(Eagle, t => t.Ultimate(12), () => Each(UltimateSays[0] * UltimateSays[2])),
        new(Bear, t => t.Ultimate(3), () => Each(UltimateSays[0])),

        new(Eagle, t => { Wear<UltiDoubleWaveMaskSkill>(); t.Ultimate(19); }, () => Each(2 * UltimateSays[0] * 0.75 * UltimateSays[2])),
        new(Eagle, t => { Wear<AutoAttackExtraTargetMaskSkill>(); Attack(); t.Run(2); }, () => [1, 0.5, 0]),
        new(Monkey, t => { Wear<UltiReduceDamageIncreaseMaskSkill>(); t.Ultimate(3); Hurt(2); t.Run(UltimateSays[1] + 5); }, () => Each((1 + 2 * UltimateSays[2]) * 0.8)),
    ];

    /// <summary>
    /// Made from the same arrays that the completeness test reads, so a row can't count there
    /// without being run here.
    /// </summary>
    public static TheoryData<Case> Cases => [.. cases];
    public static TheoryData<Loss> Losses => [.. losses];

    [Theory, MemberData(nameof(Cases))]
    public void Skills_do_what_they_say(Case what)
    {
        game = InCompany(what.HeroId);
        // This call takes the starting value, and the function it returns reads the later one. It
        // has to stand between the making of the game and the action: after the action, a stat
        // would seem to have gained nothing.
        var effect = what.Effect();
        what.Happens(this);
        // The promise comes after the action, since TalentSays leaves out talents of level 0 and
        // would be empty before. The tolerance is absolute: for a share it is half a percentage
        // point, for a count it allows no miss.
        Assert.Equal(what.Promise(), effect(), 0.005);
    }

    [Theory, MemberData(nameof(Losses))]
    public void Skills_strike_as_hard_as_they_say(Loss what)
    {
        game = InCompany(what.HeroId);
        what.Happens(this);
        // Compared as text, without a tolerance: [1, 0.5, 0] becomes "1 0.5 0", which must match
        // the game's own string to the last digit. The promises are rounded to two decimals for
        // that. They are worked out after the action, as in the other test.
        Assert.Equal(string.Join(' ', what.Losses().Select(static loss => Math.Round(loss, 2))), game.Losses);
    }

    /// <summary>
    /// Tells whether the spirit is still there at the end. Burst alone takes 4.8 seconds, and three
    /// seconds later the spirit must be gone. An ultimate begun 0.6 seconds after a burst keeps it.
    /// The last two rows cast a single orb after a burst within the ultimate: the spirit must
    /// outlast that cast, yet be gone once the time in UltimateSays[1] and five seconds more have
    /// passed.
    /// </summary>
    public static readonly TheoryData<Action<SkillEffectTests>, bool> Spirits = new()
    {
        { t => { t.Burst(); t.Run(3); }, false },
        { t => { t.Burst(); t.Run(0.6); t.Ultimate(3); }, true },
        { t => { t.Ultimate(3); t.Burst(); Hero.TriggerOrb(new() { Length = 1 }); t.Run(3); }, true },
        { t => { t.Ultimate(3); t.Burst(); Hero.TriggerOrb(new() { Length = 1 }); t.Run(UltimateSays[1] + 5); }, false },
    };

    [Theory, MemberData(nameof(Spirits))]
    public void Spirits_stay_as_long_as_the_ultimate(Action<SkillEffectTests> happens, bool isThere)
    {
        game = InCompany(Dog);
        happens(this);
        Assert.Equal(isThere, Hero.PersonaController!.GameObject.ActiveSelf);
    }

    /// <summary>
    /// Fails when the content gains a talent or legendary mask that no row mentions. It makes no
    /// game and only reads the content and the rows' text.
    /// </summary>
    [Fact]
    public void Every_talent_and_every_legendary_mask_is_in_the_table()
    {
        Row[] rows = [.. cases, .. losses];
        foreach (var hero in GameContent.Load(GameFiles.Content).Heroes)
        {
            // A talent may be learned in a row of any hero, as its type is what counts. The search
            // is for the literal `Learn<...>`, so a talent that is learned inside a helper would
            // not be found.
            Assert.All(hero.PassiveSkillSettings, talent => Assert.Contains(rows, row => row.Text.Contains($"Learn<{talent.Skill}>")));
            // A mask needs a row of the same hero, because one type can work differently for two
            // of them: StatIncreaseLegendaryMaskSkill raises GlobalMaxHealthIncrease for Hen, but
            // MaxHealthIncrease and AutoAttackStunChance for Bear.
            Assert.All(hero.LegendaryMaskSkills, mask => Assert.Contains(rows, row => row.HeroId == hero.HeroId && row.Text.Contains($"Wear<{mask.Skill}>")));
        }
    }

    /// <summary>
    /// The companion is Dog, or Cat when Dog himself is tested, so the team never has the same hero
    /// twice. The tested hero goes first, which Hero and Friend rely on.
    /// </summary>
    static TestGame InCompany(int heroId) => WithTeam(heroId, heroId == Dog ? Cat : Dog);

    static Hero Hero => Heroes.Heroes[0];
    static Hero Friend => Heroes.Heroes[1];
    /// <summary>
    /// Looked up anew at each use, so it can be another monster after a kill. Keep it in a variable
    /// where the same one is meant throughout.
    /// </summary>
    static Character Monster => Hero.EnemyTargetProvider.GetAllTargets(true)[0];

    /// The numbers that the player reads, in their order: of the talents that are learned, of a chain, of the ultimate.
    static double[] TalentSays =>
        [.. Hero.Data.AllPassiveSkillData.Where(t => t.Level > 0).SelectMany(t => AbilityTests.Promises(string.Format(t.Description, t.GetValueStrings())))];
    /// <summary>
    /// The length counts from one and the descriptions from zero: ChainSays(4)[0] is the first
    /// number in the description at index 3.
    /// </summary>
    static double[] ChainSays(int length) => AbilityTests.Promises(Hero.Data.GetOrbSkillDescriptionByIndex(length - 1));
    /// <summary>
    /// The places mean different things from hero to hero. For Dog, Stag and Monkey, [1] is the
    /// duration in seconds that the rows wait for, while Eagle's loss is [0] * [2].
    /// </summary>
    static double[] UltimateSays => AbilityTests.Promises(Hero.Data.UltimateDesc);

    /// `change` may make sure of a chance.
    static void Learn<T>(int level, Action<T>? change = null) where T : HeroPassiveSkill
    {
        // Takes the hero's own talent and throws if he has none of this type, so a row with the
        // wrong hero fails here instead of measuring nothing.
        var talent = Hero.PassiveSkills.OfType<T>().First();
        // Comes before the points are spent, so that the levels are gained with the changed chance
        // in place.
        change?.Invoke(talent);
        // The points have to be there before they can be spent. Each upgrade below is one level,
        // so as many are given as levels are wanted.
        Hero.Data.IncreasePassiveSkillPoints(level);
        for (int i = 0; i < level; i++) Hero.Data.UpgradePassiveSkill(talent.Settings.Id);
    }

    /// <summary>
    /// Finds the mask among those that the hero can wear, whether it is on or not; Wear needs it
    /// before it is put on. Single throws if the hero has no mask of this type, or two.
    /// </summary>
    static T Worn<T>() where T : LegendaryMaskHeroSkill => Hero.legendMaskSkills.OfType<T>().Single();

    static void Wear<T>(Action<T>? change = null) where T : LegendaryMaskHeroSkill
    {
        // Leaves one mask at a time. The row that wears UltiHealMaskSkill and then
        // UltiDurationIncreaseMaskSkill counts on it and expects no healing.
        TakeOff();
        change?.Invoke(Worn<T>());
        Worn<T>().ToggleEquip(true);
    }

    /// <summary>
    /// Does nothing when no mask is on, so Wear can call it without asking.
    /// </summary>
    static void TakeOff()
    {
        foreach (var worn in Hero.legendMaskSkills.Where(s => s.IsEquip)) worn.ToggleEquip(false);
    }

    /// <summary>
    /// Takes a share of MaxHealth, like the limits in the texts, so the two can be added:
    /// TalentSays[0] + 0.01 is one percentage point above the limit.
    /// </summary>
    static void SetHealth(double share) => Hero.CurrentHealth = Hero.MaxHealth * share;
    static void Revive() => Hero.ReviveCountdownTick(false);
    /// <summary>
    /// Deals far more than the hero can bear, but by way of ReceiveDamage, so that skills which
    /// prevent a death get their turn. Rows that simply need a dead hero call Suicide.
    /// </summary>
    static void Fell(Hero hero) => hero.ReceiveDamage(Monster, Character.AttackType.Normal, hero.MaxHealth * 100);

    /// <summary>
    /// Each hit is one point of damage, for effects that count hits. It must stay small beside
    /// MaxHealth, because some rows read the health afterwards to within 0.005.
    /// </summary>
    static void Hurt(int times = 1)
    {
        for (int i = 0; i < times; i++) Hero.ReceiveDamage(Monster, Character.AttackType.Normal, 1);
    }

    static void Dodge(Hero hero)
    {
        // A chance of 1 makes this one hit miss for certain. RecalculateStats then works the
        // chance out again, so that later hits aren't dodged because of it and
        // Own(DodgeChanceIncrease) doesn't measure the forced value.
        hero.DodgeChance = 1;
        hero.ReceiveDamage(Monster, Character.AttackType.Normal, 1);
        hero.RecalculateStats();
    }

    /// <summary>
    /// Takes a double because the count often comes from a text. A fraction is rounded up, so 2.5
    /// means three attacks; zero or less means none.
    /// </summary>
    static void Attack(double times = 1)
    {
        for (int i = 0; i < times; i++) Hero.TriggerAutoAttack();
    }

    /// <summary>
    /// Calls the hero's attack directly, where Attack goes through TriggerAutoAttack.
    /// StrikeCritically needs this, since its forced chance lasts only until the call returns.
    /// </summary>
    static void Strike() => Hero.Attack(Monster, Character.AttackType.Normal, 1, Element.Neutral);

    static void StrikeCritically(double times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            // Set again for each strike, because RecalculateStats ends every round by working the
            // chance out anew. Without that last step a following Strike would be critical as
            // well, and the row in which a plain strike ends the bonus of
            // CritDamageIncreaseOnCritPassiveSkill would fail.
            Hero.CriticalChance = 1;
            Strike();
            Hero.RecalculateStats();
        }
    }

    static void Kill(Character.AttackType type)
    {
        // With one point of health left, a single blow is enough. The kind of attack is then the
        // only difference between the rows: a kill by Skill must charge 3, one by Normal nothing.
        Monster.CurrentHealth = 1;
        Hero.Attack(Monster, type, 1, Element.Neutral);
    }

    /// For two seconds.
    static void BuffTwice()
    {
        // Two different types, so that they count as two buffs: the rows promise 2 *
        // TalentSays[0]. Their modifier is None with 0 and adds to no stat, which leaves the
        // talent or mask as the source of the gain. Rows that run three seconds afterwards find
        // both ended.
        foreach (var type in (BuffType[])[BuffType.SpeedPet, BuffType.HealPet]) Hero.ApplyBuff(type, new StatModifier(None, 0), 2);
    }

    void Run(double seconds) => game!.Run(seconds);
    /// Plain, power and soul orbs: "-PS".
    void Fire(string orbs) => game!.FireChain(Hero, orbs);

    /// <summary>
    /// Each orb is fired as a chain of its own. One fewer than TalentSays[0] must bring no soul
    /// orb, and exactly that many must bring one.
    /// </summary>
    void UseOrbs(double count)
    {
        for (int i = 0; i < count; i++) Fire("-");
    }

    /// <summary>
    /// Starts the ultimate without charging it first. The seconds count from its start, so
    /// UltimateSays[1] + 10 looks well past the end of one that lasts UltimateSays[1].
    /// </summary>
    void Ultimate(double seconds)
    {
        Hero.UltimateAttack();
        Run(seconds);
    }

    /// As the spirit sees it.
    void Burst()
    {
        // The whole burst uses 4.8 seconds of game time, 1.3 before the beam and 3.5 with it,
        // which a row has to reckon with. Begun three seconds before an ultimate ends, it makes
        // that end fall while the beam is on.
        var spirit = Hero.PersonaController!;
        spirit.ActivateSpecial();
        Run(1.3);
        spirit.ActivateBeam();
        Run(3.5);
        spirit.DeactivateBeam();
    }

    /// Beside the three monsters that the team fights.
    void BringWave()
    {
        // Loading is a coroutine and has to run to its end before the wave is spawned.
        game!.Run(Enemies.LoadMonsterWaveGroupCoroutine(CurrentGame.Content.BeginnerAreaSettings[0].MonsterWaveGroups[0]));
        Enemies.SpawnNewWave(1, GameManager.WaveType.Normal, false);
    }

    /// <summary>
    /// Kills all that Enemies counts as targets, the new wave and the earlier monsters alike. Two
    /// beaten waves must keep Monkey's ultimate going 2.5 seconds beyond UltimateSays[1]: the row
    /// waits 4 seconds and then UltimateSays[1] - 1.5. Its twin without waves expects the effect to
    /// be gone.
    /// </summary>
    void BeatWave()
    {
        BringWave();
        foreach (var monster in Enemies.GetAllTargets(false)) monster.Suicide();
    }

    /// What a stat has gained since.
    static Func<double> Gain(Stat type, Func<double> amount)
    {
        // Read once, when the measurement begins; the returned function asks for the amount again.
        // Stats that add up give the difference, so 0.1 to 0.3 is 0.2. The others give the growth,
        // so 1.2 to 1.5 is 0.25, and they need a starting amount other than zero.
        double before = amount();
        return StatModifier.GetStatComputeType(type) == StatModifier.StatComputeType.Addition ? () => amount() - before : () => amount() / before - 1;
    }

    /// <summary>
    /// These four return a function that starts the measurement when the test calls it, not when
    /// the table is built, as there is no game at that time. Own and Friends count the hero's stats
    /// together with the global ones, Monsters only what the monster itself carries, and Teams only
    /// the global ones. Friends therefore shows whether the companion gets a share.
    /// </summary>
    static Func<Func<double>> Own(Stat type) => () => Gain(type, () => Hero.GetLocalAndGlobalStatAmount(type));
    static Func<Func<double>> Friends(Stat type) => () => Gain(type, () => Friend.GetLocalAndGlobalStatAmount(type));
    static Func<Func<double>> Monsters(Stat type) => () => Gain(type, () => Monster.StatContainer.GetStatAmount(type));
    static Func<Func<double>> Teams(Stat type) => () => Gain(type, () => GlobalStatManager.Instance.GetStatAmount(type));

    /// <summary>
    /// From here on the starting value isn't taken: the outer call does nothing and the inner one
    /// reads the state as it is. A row that expects 0.5 + TalentSays[2] must set the health to 0.5
    /// itself.
    /// </summary>
    static Func<double> Health() => () => Hero.CurrentHealthPercentage;
    static Func<double> Shield() => () => Hero.CurrentShieldPercentage;
    static Func<double> Charge() => () => Hero.UltimateCharge;
    /// <summary>
    /// Counts the heroes that can be targeted, which is 2 while both of the team stand.
    /// </summary>
    static Func<double> Standing() => () => Heroes.GetAllTargets(false).Length;
    /// <summary>
    /// The seconds of waiting that are already over, whether they passed or a mask took them off:
    /// two seconds of Run and two attacks worth 2 each make 6.
    /// </summary>
    static Func<double> Waited() => () => Friend.ReviveDuration - Friend.ReviveCountdown;
    static Func<double> Orbs() => () => Rail.Orbs.Count;
    /// In normal monsters of the stage.
    static Func<double> Gold() => () => (Player.Gold / Player.GetCurrentStageMonsterGold()).ToDouble();
    /// How many of 30 attacks meant for anybody.
    static Func<double> Attention() => () => Enumerable.Range(0, 30).Count(_ => Heroes.GetSingleTarget(false) == Hero) / 30.0;

    /// <summary>
    /// For blows that hit all three monsters alike.
    /// </summary>
    static double[] Each(double loss) => [loss, loss, loss];
}
