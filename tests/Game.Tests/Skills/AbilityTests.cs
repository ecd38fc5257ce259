/*
 * Gives tests of abilities the means to compare the numbers in a description with what the game
 * does. Promises reads the numbers out of the text; Effect gives, for a stat type, a function that
 * measures it, the way the measure changes and the tolerance. The constructor starts a game with a
 * hero, a mask and runes whose chance effects are held down. The measures work on that one game
 * and partly change it, so many of them first bring it into a known state, and a second
 * measurement stays comparable with the first.
 */
using System.Text.RegularExpressions;
using static Trovanites.Rules.StatModifier.Type;
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

/// Holds what descriptions promise against what the game then does.
public abstract partial class AbilityTests : IDisposable
{
    /// <summary>
    /// Factor is for measures that scale with the promised amount, Sum for those that shift by it:
    /// a chance of 0.05 raised by 0.1 becomes 0.15 as a sum.
    /// </summary>
    protected enum Change { Factor, Sum }

    /// <summary>
    /// Field initializers run before the constructor's body, so the game and its managers are there
    /// when the body reaches for them.
    /// </summary>
    private protected readonly TestGame game = TestGame.Started(stage: 20);
    readonly MaskData mask;
    readonly Dictionary<ColorType, RuneData> runes = [];

    protected static PlayerManager Player => TestGame.Player;
    protected static Hero Dog => TestGame.Heroes.Heroes[0];

    protected AbilityTests()
    {
        Dog.LevelUp(30, true);
        // The hero must not fall during a measurement, and critical hits would make the damage
        // vary from one hit to the next, so their rate is lowered by 1, which is 100%.
        Dog.ApplyStat(new(Invulnerable, 1));
        Dog.ApplyStat(new(CriticalRateIncrease, -1));
        game.Server.Give(masks: 1, pets: 1);
        // Comes after the gift of a mask, as the last entry of the list is taken and an empty list
        // would throw.
        mask = MasksManager.Instance.GetAllMasks()[^1];
        // The same expression stores the rune by colour and hands it to the manager, so that
        // Effect can ask for the rune of a colour later.
        foreach (var color in Enum.GetValues<ColorType>()) RunesManager.Instance.AddRune(runes[color] = RunesManager.GetNewRuneData(900 + (int)color, color, ShapeType.Round, 1));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The groups are sign, digits and percent sign. Promises removes tags first, so that digits
    /// inside them don't count, and turns "-15%" into -0.15. The digits may take in the full stop
    /// of a sentence; "3." still parses as 3.
    /// </summary>
    [GeneratedRegex(@"([+-]?)(\d[\d.]*)(%?)")] private static partial Regex Number();

    /// "+12.5% damage for 3 seconds": 0.125 and 3.
    internal static double[] Promises(string description) => [.. Number().Matches(Regex.Replace(description, "<.*?>", ""))
        .Select(static n => double.Parse(n.Groups[2].Value) * (n.Groups[1].Value == "-" ? -1 : 1) * (n.Groups[3].Value == "%" ? 0.01 : 1))];

    /// <summary>
    /// A description without a number throws here.
    /// </summary>
    protected static double Promise(string description) => Promises(description)[0];

    protected static Monster Spawn(GameManager.WaveType wave, MonsterType type)
    {
        // The type has to be set before the wave is spawned, as the spawn call itself doesn't name
        // it.
        TestGame.Enemies.SetSaveMonster(type);
        TestGame.Enemies.SpawnNewWave(Player.Stage, wave, true);
        return TestGame.Enemies.Monsters[0];
    }

    protected static Monster Boss() => Spawn(GameManager.WaveType.Boss, MonsterType.Boss);

    protected static double Hit(Character.AttackType type)
    {
        // A new boss for each hit, so that earlier damage plays no part.
        var boss = Boss();
        // Takes 1 off the dodge chance, since a dodged hit would measure as no damage.
        boss.ApplyStat(new(DodgeChanceIncrease, -1));
        var before = boss.CurrentHealth;
        Dog.Attack(boss, type, 1e-7f, Element.Neutral);
        return (before - boss.CurrentHealth).ToDouble();
    }

    /// <summary>
    /// Gives the gold received for each piece thrown, 1 without any bonus. For a chance p of ten
    /// times the gold the mean is 1 + 9p, which is why Effect subtracts 1 and divides by 9: a mean
    /// of 1.9 gives 0.1. Many throws are needed to bring that mean close.
    /// </summary>
    static double Gold(double thrown, int times)
    {
        // Gold still on its way from before must land first, or it would be counted after the
        // purse is emptied.
        Pending.Settle();
        // Large numbers swallow small ones.
        Player.AddGold(-Player.Gold);
        for (int i = 0; i < times; i++) CurrencyManager.Instance.CreateRectangleCoinExplosion(thrown, 1, Vector3.Zero, new(default, 10, 10), CurrencyManager.ExplosionType.Burst);
        Pending.Settle();
        return Player.Gold.ToDouble() / thrown / times;
    }

    /// The first ones leave at once, the second ones have yet to come.
    double Fairies(int sent)
    {
        // Takes the last fairy until none is left, so the loop relies on DeactivateFairy removing
        // it from the list.
        static void SendAway()
        {
            while (FairyManager.Instance.Fairies is [.., var fairy]) FairyManager.Instance.DeactivateFairy(fairy, false);
        }
        for (int i = 0; i < sent; i++)
        {
            FairyManager.Instance.SpawnFairy(false);
            SendAway();
        }
        // Long enough for the second fairies to arrive. With 4000 sent and a chance of 25%, about
        // 1000 follow, and 5000 against 4000 is the factor 1.25.
        game.Run(1.1);
        int second = FairyManager.Instance.Fairies.Count;
        // Leaves no fairy behind for the next measurement.
        SendAway();
        return sent + second;
    }

    double IdleGold()
    {
        // Emptied first, so that the result is the gold of this absence alone.
        Player.UncollectedOfflineGold = 0;
        game.Away(3600);
        game.Run(0.5);
        double gold = Player.UncollectedOfflineGold.ToDouble();
        // Closes what the return has opened, so that later measures find no window in the way.
        PopUpManager.Instance.TerminateAllPop();
        return gold;
    }

    static double PriceOfALevel()
    {
        var row = UIManager.Instance.GetMenuUI<HeroUpgradeUI>().listItems[0];
        row.RefreshUpgradeButton();
        // Worked out before the click, which changes the level and the experience that the formula
        // takes.
        var full = FormulaCalculations.CalculateHeroCost(Dog.Level, Dog.Exp);
        // Twice the full price, so that the purchase can't fail for lack of gold.
        Player.AddGold(2 * full);
        var before = Player.Gold;
        row.upgradeButton.TriggerClick();
        // As a share of the full price the result can be compared between levels, though each call
        // buys one: with 10% off it is 0.9.
        return ((before - Player.Gold) / full).ToDouble();
    }

    /// <summary>
    /// Returns a double although it counts whole orbs, since Effect divides 1 by it and integers
    /// would give 0. Fewer frames per second make a long measurement cheaper: 400 seconds at 10 are
    /// 4000 steps, 120 at 60 are 7200.
    /// </summary>
    protected double Orbs(int seconds, int framesPerSecond)
    {
        TestGame.Rail.DebugClearOrbs();
        int orbs = 0;
        for (int i = 0; i < seconds; i++)
        {
            for (int frame = 0; frame < framesPerSecond; frame++) game.Engine.Step(1.0 / framesPerSecond);
            // Counted and cleared after each second, so that orbs don't pile up on the rail.
            orbs += TestGame.Rail.Orbs.Count;
            TestGame.Rail.DebugClearOrbs();
        }
        return orbs;
    }

    /// What it tells is what it pays.
    static double GoldCharm()
    {
        // Relies on the gold charm being the first perk.
        var charm = PerksManager.Instance.AllPerks[0];
        Pending.Settle();
        Player.AddGold(-Player.Gold);
        // Brings the amount up to date with stats applied since the last measurement, before it is
        // paid.
        charm.Recalculate();
        charm.Activate();
        Pending.Settle();
        return Player.Gold.ToDouble();
    }

    /// <summary>
    /// The sign is turned so that a shorter wait is a larger number: from 8 hours to 6 the measure
    /// goes from -8 to -6, a sum of +2.
    /// </summary>
    static double HoursToFreeChest()
    {
        ShopManager.Instance.ResetLastFreeChestDate();
        return -ShopManager.Instance.GetFreeChestCountdown() / 3600;
    }

    double Tokens()
    {
        int before = Player.FateToken;
        Spawn(GameManager.WaveType.Boss, MonsterType.Jester);
        game.Clear();
        // The tokens need a moment to reach the player after the wave is cleared.
        game.Run(1);
        return Player.FateToken - before;
    }

    /// <summary>
    /// Without a parameter, so that Effect can pass it as a function.
    /// </summary>
    static double Charge() => Charge(20);

    protected static double Charge(int orbs)
    {
        // Starts from zero, so that the result is what this one orb brings.
        Dog.UltimateCharge = 0;
        Dog.TriggerOrb(new() { Length = 1, OrbAttackDamageMultiplier = 1, UltimateChargeIncrease = orbs });
        return Dog.UltimateCharge;
    }

    /// <summary>
    /// Asks the formula directly, so no monster of that type has to appear.
    /// </summary>
    static double GoldOf(MonsterType type) => FormulaCalculations.CalculateMonsterGold(Player.Stage, type, 1e6f, GlobalStatManager.Instance).ToDouble();

    /// Of a god with one step.
    static double Share(GodType type)
    {
        var god = GodsManager.Instance.GetGodList.First(g => g.Settings.GodType == type);
        // Only a god at level 0 is upgraded, so a second call measures the same level as the
        // first.
        if (god.Level == 0) god.Upgrade();
        return god.CurrentStatAmount;
    }

    double BossTime()
    {
        // A new boss starts the timer afresh. The time is read from the label, so it is only as
        // fine as the digits shown, and Effect allows 0.051 for it.
        Boss();
        return double.Parse(TestGame.Enemies.BossTimer!.timerText.Value);
    }

    /// What all relics add to health, in the bonus of the latest.
    static double RelicBonus() => ArtifactsManager.Instance.OrderedOwnedArtifactSetsList.FirstOrDefault()?.OrderedArtifacts.Last() is { } relic
        ? ArtifactsManager.Instance.GetAllBonusStat(relic.BonusType) / relic.GetStats()[^1].Amount : 1;

    /// Null for what nothing asks for yet.
    protected (Func<double> Measure, Change Change, double Tolerance)? Effect(Stat type) => type switch
    {
        GlobalAttackDamageIncrease or RuneStarDamageAndHealthIncrease => (static () => Dog.AttackDamage.ToDouble(), Change.Factor, 0.001),
        GlobalMaxHealthIncrease => (static () => Dog.MaxHealth.ToDouble(), Change.Factor, 0.001),
        AttackDamageVsBossIncrease => (static () => Hit(Character.AttackType.Normal), Change.Factor, 0.001),
        OrbSkillDamageIncrease => (static () => Hit(Character.AttackType.Skill), Change.Factor, 0.001),
        AttackSpeedIncrease => (static () => 1 / Dog.AttackCooldown, Change.Factor, 0.001),
        CriticalRateIncrease => (static () => Dog.CriticalChance, Change.Sum, 0.001),
        DodgeChanceIncrease => (static () => Dog.DodgeChance, Change.Sum, 0.001),
        CriticalDamageIncrease => (static () => Dog.CriticalDamage, Change.Factor, 0.001),
        GlobalArmorIncrease => (static () => Dog.Armor.ToDouble(), Change.Factor, 0.001),
        GlobalElementalDamageIncrease => (static () => Dog.ElementalDamageIncrease, Change.Factor, 0.001),
        ReviveTimeReduction => (static () => Dog.ReviveDuration, Change.Factor, 0.001),
        SpawnPowerOrbChance => (static () => Dog.PowerOrbChance, Change.Sum, 0.001),
        SpawnSoulOrbChance => (static () => Dog.SoulOrbChance, Change.Sum, 0.001),
        UltimateChargeIncrease => (Charge, Change.Factor, 0.03),
        BossTimerIncrease => (BossTime, Change.Sum, 0.051),
        GoldenMonsterChanceIncrease => (TestGame.Enemies.CalculateGoldenMonsterChance, Change.Sum, 0.001),
        MonsterGoldIncrease or MonsterBossGoldIncrease => (static () => Boss().Gold.ToDouble(), Change.Factor, 0.001),
        MonsterNormalGoldIncrease => (static () => GoldOf(MonsterType.Normal), Change.Factor, 0.001),
        MonsterGoldenGoldIncrease => (static () => GoldOf(MonsterType.Golden), Change.Factor, 0.001),
        GodDestructionBonusIncrease => (static () => Share(GodType.DESTRUCTION), Change.Factor, 0.001),
        GodWealthBonusIncrease => (static () => Share(GodType.WEALTH), Change.Factor, 0.001),
        GodHealthBonusIncrease or GodBonusIncrease => (static () => Share(GodType.HEALTH), Change.Factor, 0.001),
        GodLuckBonusIncrease => (static () => Share(GodType.LUCK), Change.Factor, 0.001),
        AllGoldIncrease => (static () => Gold(1e6, 1), Change.Factor, 0.001),
        GetExtraGoldChance => (static () => (Gold(1, 2000) - 1) / 9, Change.Sum, 0.015),
        IdleGoldIncrease => (IdleGold, Change.Factor, 0.01),
        UpgradeCostDecrease => (PriceOfALevel, Change.Factor, 0.01),
        // Less time between them is more of them.
        OrbSpawnSpeedIncrease => (() => 1 / Orbs(120, 60), Change.Factor, 0.02),
        SpawnExtraOrbChance => (() => Orbs(400, 10), Change.Factor, 0.05),
        FairyGoldIncrease => (static () => FairyManager.CalculateFinalGoldAmount(isSmallGold: false, ignoreEvent: false).ToDouble(), Change.Factor, 0.001),
        DoubleFairiesChanceIncrease => (() => Fairies(4000), Change.Factor, 0.02),
        MaskBonusIncrease => (() => mask.GetBaseStat().Amount, Change.Factor, 0.001),
        MaskEnhanceCostReduction => (() => MasksManager.GetEnhanceCost(mask), Change.Factor, 0.1),
        RuneRedBonusIncrease => (() => runes[ColorType.Red].GetStat().Amount, Change.Factor, 0.001),
        RuneGreenBonusIncrease => (() => runes[ColorType.Green].GetStat().Amount, Change.Factor, 0.001),
        RuneBlueBonusIncrease => (() => runes[ColorType.Blue].GetStat().Amount, Change.Factor, 0.001),
        ArtifactBonusIncrease => (RelicBonus, Change.Factor, 0.001),
        PetBonusIncrease => (static () => PetsManager.Instance.AllPassives.Values.Sum(), Change.Factor, 0.001),
        FreePetCoreCooldownReduction => (static () => -PetsManager.FreeCoreCooldown / 60, Change.Sum, 0.001),
        FreeChestCooldownReduction => (HoursToFreeChest, Change.Sum, 0.01),
        SkipMonsterWave => (static () => -Player.TotalWaves, Change.Sum, 0),
        SkipMonsterStage => (static () => Enumerable.Range(0, 500).Count(static stage => TestGame.Flow.GetStagesIncreased(stage) > 1), Change.Sum, 0),
        ChestPointsRequirementReduction => (static () => Player.ChestPointTarget, Change.Sum, 0),
        VoidMonsterChanceIncrease => (static () => Player.VoidMonsterChance, Change.Sum, 0.001),
        VoidWarpDistanceIncrease => (static () => Player.VoidWarpDistance, Change.Sum, 0),
        GoldPerkAmountIncrease => (GoldCharm, Change.Factor, 0.001),
        PerkDurationIncrease => (static () => PerksManager.Instance.AllPerks.OfType<DurationPerk>().First().ActualDurationInHours, Change.Sum, 0),
        JesterTokenDropIncrease => (Tokens, Change.Sum, 0),
        PrestigeArcanaIncrease => (static () => SoulsAt(9000), Change.Factor, 0.001),
        _ => null,
    };

    /// <summary>
    /// Sets the stage just for the reading and puts it back, so that later measures see the stage
    /// they expect. Souls are whole numbers, so a high stage is needed to keep the rounding small
    /// against the tolerance of 0.001.
    /// </summary>
    protected static double SoulsAt(int stage)
    {
        int present = Player.Stage;
        Player.Stage = stage;
        long souls = Player.PrestigeSouls;
        Player.Stage = present;
        return souls;
    }
}
