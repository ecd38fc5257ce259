using System.Data;
using System.Reflection;
using System.Text.RegularExpressions;
using static Trovanites.Rules.StatModifier;

namespace Trovanites.Game.Tests;

/// Talents and ultimates: what happens, and what comes of it.
public sealed partial class SkillEffectTests
{
    /// Talents with their levels; "!" makes their chance certain. What happens in order. What is measured, and its gain; one loss is that of each monster.
    /// Braces reckon with the numbers of the settings.
    public static readonly TheoryData<int, string, string, string, string> Cases = new()
    {
        { TestGame.Dog, "StatIncrease 3", "", "AttackDamageIncrease", "{baseAmount + 2 * amountPerLevel}" },
        { TestGame.Dog, "StatIncrease 3", "die", "AttackDamageIncrease", "0" },
        { TestGame.Dog, "StatIncrease 3", "die, revive", "AttackDamageIncrease", "{baseAmount + 2 * amountPerLevel}" },
        { TestGame.Stag, "GlobalStatIncrease 3", "die", "MonsterGoldIncrease", "{baseAmount + 2 * amountPerLevel}" },
        { TestGame.Dog, "GlobalIncreaseDamageWhenAllAlliesAlive 3", "", "AttackDamageIncrease", "{baseAmount + 2 * amountPerLevel}" },
        { TestGame.Dog, "GlobalIncreaseDamageWhenAllAlliesAlive 3", "friend dies", "AttackDamageIncrease", "0" },
        { TestGame.Stag, "MonsterGoldIncreaseWhenSkillActive 2", "ultimate, 3", "MonsterGoldIncrease", "0.28" },
        { TestGame.Stag, "MonsterGoldIncreaseWhenSkillActive 2", "ultimate, {channelingDuration + 10}", "MonsterGoldIncrease", "0" },
        { TestGame.Bear, "DamageReductionWhenHealthBelow 1", "health {100 * healthBelowPercentage + 2}", "ArmorIncrease", "0.65" },
        { TestGame.Bear, "DamageReductionWhenHealthBelow 1", "health {100 * healthBelowPercentage + 3}, health {100 * healthBelowPercentage + 5}", "ArmorIncrease", "0" },
        { TestGame.Bear, "DamageReductionWhenHealthAbove 1", "health {100 * healthAbovePercentage + 1}", "ArmorIncrease", "0.37" },
        { TestGame.Bear, "DamageReductionWhenHealthAbove 1", "health {100 * healthAbovePercentage - 1}", "ArmorIncrease", "0" },
        { TestGame.Bear, "DamageReductionWhenHealthAbove 1", "die, revive", "friend ArmorIncrease", "0.37" },
        { TestGame.Bear, "TauntWhenHealthAbove 1!", "health {100 * healthAbovePercentage + 1}", "attention", "1" },
        { TestGame.Dog, "DamageIncreaseWhenNotHit 1", "7.5", "AttackDamageIncrease", "0" },
        { TestGame.Dog, "DamageIncreaseWhenNotHit 1", "5, hurt, 3", "AttackDamageIncrease", "0.3" },
        { TestGame.Dog, "DamageIncreaseWhenNotHit 1", "8, hurt", "AttackDamageIncrease", "0" },
        { TestGame.Bear, "DamageTakenChargeUltimate 1!", "hurt, hurt", "charge", "6" },
        { TestGame.Dog, "AttackSpeedIncreaseWhenSameTarget 3", "attack, attack", "AttackSpeedIncrease", "{2 * (0.05 + 2 * increasePerLevel)}" },
        { TestGame.Dog, "AttackSpeedIncreaseWhenSameTarget 3", "attack, attack, attack, attack, attack, attack", "AttackSpeedIncrease", "{maxStacks * (0.05 + 2 * increasePerLevel)}" },
        { TestGame.Dog, "AttackSpeedIncreaseWhenSameTarget 3", "attack, attack, kill", "AttackSpeedIncrease", "0" },
        { TestGame.Eagle, "CriticalRateIncreaseWhenAttack 2", "attack, attack, attack", "CriticalRateIncrease", "0.39" },
        { TestGame.Eagle, "CriticalRateIncreaseWhenAttack 2", "attack, attack, crit", "CriticalRateIncrease", "0" },
        { TestGame.Cat, "CritDamageIncreaseOnCrit 2", "crit, crit, crit, crit, crit, crit", "CriticalDamageIncrease", "0.6" },
        { TestGame.Cat, "CritDamageIncreaseOnCrit 2", "crit, crit, strike", "CriticalDamageIncrease", "0" },
        { TestGame.Eagle, "AttackAoeAfterAttacks 10", "attack, attack, attack, attack, 2", "losses", "1 0 0" },
        { TestGame.Eagle, "AttackAoeAfterAttacks 10", "attack, attack, attack, attack, attack, 2", "losses", "2.2 1.2 1.2" },
        { TestGame.Eagle, "DebuffCritOnAttack 1!", "strike", "monster CriticalResistDecrease", "0.2" },
        { TestGame.Bear, "StunOnPowerOrbActivate 1!", "chain -P", "monster Stun", "1" },
        { TestGame.Mouse, "PowerOrbChargeUlti 1!", "chain PP", "charge", "8" },
        { TestGame.Mouse, "PowerOrbIncreaseAttackSpeed 3", "chain PP", "AttackSpeedIncrease", "0.4" },
        { TestGame.Dog, "PowerOrbSpawnHeroOrb 1!", "chain PP, 1", "orbs", "2" },
        { TestGame.Stag, "GoldOnSoulOrbActivate 6", "chain SS", "gold", "2" },
        { TestGame.Hen, "FillUltimateWhenActivateSoulOrb 3", "chain SS", "charge", "{16 + 4 * ultimateChargePerSoulOrbPerLevel}" },
        { TestGame.Hen, "ShieldAllyOnSoulOrbActivate 3", "health 50, chain S", "shield", "0.2" },
        { TestGame.Stag, "SpawnSoulOrbOnOrbUse 10", "chain --, chain --, chain --, chain --, chain --, 1", "orbs", "0" },
        { TestGame.Stag, "SpawnSoulOrbOnOrbUse 10", "chain --, chain --, chain --, chain --, chain --, chain -, 1", "orbs", "1" },
        { TestGame.Stag, "UltiSpawnOrb 2", "ultimate, 3", "orbs", "4" },
        { TestGame.Monkey, "UltiExtendOnWaveKill 2", "ultimate, 4, wave killed, wave killed, {duration - 1}", "ArmorIncrease", "{armor}" },
        { TestGame.Monkey, "UltiExtendOnWaveKill 2", "ultimate, 4, {duration - 1}", "ArmorIncrease", "0" },
        { TestGame.Stag, "SlowAttackSpeed 1!", "wave comes", "monster AttackSpeedDecrease", "0.4" },
        { TestGame.Cat, "BuffCountIncreaseDamage 3", "buff SpeedPet, buff HealPet", "AttackDamageIncrease", "0.32" },
        { TestGame.Cat, "BuffCountIncreaseDamage 3", "buff SpeedPet, buff HealPet, 3", "AttackDamageIncrease", "0" },
        { TestGame.Cat, "BuffIncreaseDodge 3", "buff SpeedPet, buff HealPet", "DodgeChanceIncrease", "{baseDodge + 2 * dodgePerLevel}" },
        { TestGame.Cat, "DodgeIncreaseWhenAttack 2", "attack, attack, attack", "DodgeChanceIncrease", "{3 * (0.055 + dodgePerAttackPerLevel)}" },
        { TestGame.Cat, "DodgeIncreaseWhenAttack 2", "attack, attack, dodge", "DodgeChanceIncrease", "0" },
        { TestGame.Cat, "DodgeIncreaseWhenHealthAbove 3", "health 86", "DodgeChanceIncrease", "{baseDodge + 2 * dodgePerLevel}" },
        { TestGame.Cat, "DodgeIncreaseWhenHealthAbove 3", "health 84", "DodgeChanceIncrease", "0" },
        { TestGame.Cat, "DodgeIncreaseWhenHealthAbove 3", "die, revive", "DodgeChanceIncrease", "{baseDodge + 2 * dodgePerLevel}" },
        { TestGame.Monkey, "OrbSkillTauntChanceIncrease 3", "chain ---, 1", "TauntChanceIncrease", "{0.18 + tauntChance}" },
        { TestGame.Monkey, "OrbSkillTauntChanceIncrease 3", "chain ---, 1", "ArmorIncrease", "0.2" },
        { TestGame.Monkey, "OrbSkillTauntChanceIncrease 3", "chain ---, {tauntDuration + 3}", "ArmorIncrease", "0" },
        { TestGame.Monkey, "OrbSkillTauntChanceIncrease 3", "chain ---, die, revive", "ArmorIncrease", "0" },
        { TestGame.Dog, "AutoAttackBonusAfterCritical 2", "crit", "bonus", "2.2" },
        { TestGame.Dog, "ExtraAutoAttackTargets 1!", "attack, 1", "losses", "1" },
        { TestGame.Eagle, "FillUltiOnEnemyDefeat 1!", "monster dies", "charge", "3" },
        { TestGame.Hen, "SecondLife 1", "deadly blow", "health", "0.13" },
        { TestGame.Hen, "SecondLife 1", "deadly blow, 9, deadly blow", "health", "0" },
        { TestGame.Bear, "HealPerSecond 10", "health 50, 5.1", "health", "0.55" },
        { TestGame.Mouse, "AttackWhenAnyHeroDodge 3", "friend dodges, 2", "losses", "1.3 0 0" },
        { TestGame.Mouse, "AttackWhenAnyHeroDodge 3", "friend joins, 2, friend dodges, 2", "losses", "1.3 0 0" },
        { TestGame.Monkey, "DeflectDamage 3!", "hurt, 1", "losses", "0.7 0 0" },
        { TestGame.Monkey, "DeflectDamage 3!, DeflectDamageIncrease 2", "health 25, hurt, 1", "losses", "1.09 0 0" },
        { TestGame.Monkey, "DeflectDamage 3!, DeflectHeal 1", "health 50, hurt, 1", "health", "0.54" },
        { TestGame.Monkey, "DeflectDamage 1, SoulOrbIncreaseDeflectChance 1!", "chain S, hurt, 1", "losses", "1.7 0 0" },
        { TestGame.Monkey, "DeflectDamage 1, SoulOrbIncreaseDeflectChance 1!", "chain S, 10", "deflect", "0" },
        { TestGame.Mouse, "", "health 50, chain ----, 3", "health", "{0.5 + healMultiplier}" },
        { TestGame.Stag, "", "chain ----, 3", "friend AttackDamageIncrease", "{damageBuffMultiplier}" },
        { TestGame.Eagle, "", "chain ----, 3", "monster ExtraDamageAmplify", "{damageDebuffMultiplier}" },
        { TestGame.Eagle, "", "chain -----, 3", "monster Blind", "1" },
        { TestGame.Bear, "", "chain ---, 3", "monster AttackDamageReduction", "{-weakenMultiplier}" },
        { TestGame.Hen, "", "health 10, chain ----, 3", "health", "{0.1 + 3 * healPercentage}" },
        { TestGame.Cat, "", "chain -----, 2", "AttackSpeedIncrease", "{speedBuffMultiplier}" },
        { TestGame.Monkey, "", "chain -----, 3, hurt, hurt, hurt, hurt, hurt, hurt, hurt", "gold", "2" },
        { TestGame.Cat, "", "ultimate, 3", "CriticalRateIncrease", "{critIncrease}" },
        { TestGame.Cat, "", "ultimate, 3", "CriticalDamageIncrease", "{critIncrease}" },
        { TestGame.Dog, "", "ultimate, 3", "AttackDamageIncrease", "{damageIncrease}" },
        { TestGame.Dog, "", "ultimate, {duration + 5}", "AttackDamageIncrease", "0" },
        { TestGame.Stag, "", "ultimate, 3", "friend AttackSpeedIncrease", "{attackSpeedIncrease}" },
        { TestGame.Mouse, "", "ultimate, 4", "friend DodgeChanceIncrease", "{dodgeChance}" },
        { TestGame.Mouse, "", "ultimate, 4, strike, strike", "gold", "{2 * goldPercent}" },
        { TestGame.Monkey, "", "ultimate, 3", "friend ArmorIncrease", "{armor}" },
        { TestGame.Monkey, "", "ultimate, 3, hurt, hurt, {duration + 5}", "losses", "{1 + 2 * dmgPercent}" },
        { TestGame.Monkey, "", "ultimate, 3, hurt, {duration + 5}, ultimate, 3, hurt, {duration + 5}", "losses", "{2 + 2 * dmgPercent}" },
        { TestGame.Monkey, "", "ultimate, 3, hurt, hurt, burst, {duration - 1}", "losses", "{1 + 2 * dmgPercent}" },
        { TestGame.Monkey, "", "ultimate, {duration - 3}, hurt, hurt, burst, 7", "losses", "{1 + 2 * dmgPercent}" },
        { TestGame.Eagle, "", "ultimate, 12", "losses", "{baseWaves * damageMultiplier}" },
        { TestGame.Bear, "", "ultimate, 3", "losses", "{damageMultiplier}" },
        { TestGame.Bear, "", "ultimate, 3", "monster Stun", "1" },
        { TestGame.Hen, "", "health 10, friend dies, ultimate, 3", "health", "1" },
        { TestGame.Hen, "", "health 10, friend dies, ultimate, 3", "friends", "2" },
        { TestGame.Hen, "", "ultimate, 3", "shield", "1" },
        { TestGame.Hen, "mask 1", "friend falls", "friends", "2" },
        { TestGame.Hen, "mask 1", "deadly blow", "shield", "0.2" },
        { TestGame.Hen, "mask 1", "friend falls, 2, friend falls", "friends", "1" },
        { TestGame.Hen, "mask 1, off", "friend falls", "friends", "1" },
        { TestGame.Hen, "SecondLife 1, mask 1", "deadly blow, 9, deadly blow", "friends", "2" },
        { TestGame.Hen, "mask 2", "friend dies, attack, 1, attack, 1", "wait", "6" },
        { TestGame.Hen, "mask 3", "", "GlobalMaxHealthIncrease", "{baseAmount}" },
        { TestGame.Hen, "mask 3", "die", "GlobalMaxHealthIncrease", "0" },
        { TestGame.Hen, "", "die, mask 3", "GlobalMaxHealthIncrease", "0" },
        { TestGame.Hen, "", "die, mask 3, revive", "GlobalMaxHealthIncrease", "{baseAmount}" },
        { TestGame.Dog, "mask 1", "ultimate, 3", "AttackSpeedIncrease", "0.5" },
        { TestGame.Dog, "mask 1, off", "ultimate, 3", "AttackSpeedIncrease", "0" },
        { TestGame.Dog, "mask 2", "ultimate, 3", "friend AttackDamageIncrease", "{damageIncrease / 2}" },
        { TestGame.Dog, "mask 3", "health 96", "AttackDamageIncrease", "1" },
        { TestGame.Dog, "mask 3", "health 94", "AttackDamageIncrease", "0" },
        { TestGame.Dog, "mask 3", "health 94, health 96, die", "AttackDamageIncrease", "0" },
        { TestGame.Dog, "mask 3", "die, revive", "AttackDamageIncrease", "1" },
        { TestGame.Dog, "mask 3, off", "health 96", "AttackDamageIncrease", "0" },
        { TestGame.Eagle, "mask 1", "ultimate, 19", "losses", "{1.5 * baseWaves * damageMultiplier}" },
        { TestGame.Eagle, "mask 2", "attack, 2", "losses", "1 0.5 0" },
        { TestGame.Eagle, "mask 3", "orb kills", "charge", "3" },
        { TestGame.Eagle, "mask 3", "blow kills", "charge", "0" },
        { TestGame.Mouse, "mask 1", "ultimate, {buffDuration + 10}", "friend DodgeChanceIncrease", "{dodgeChance}" },
        { TestGame.Mouse, "mask 2", "ultimate, 4", "friend RegenerateHealth", "0.1" },
        { TestGame.Mouse, "mask 2, mask 1", "ultimate, 4", "friend RegenerateHealth", "0" },
        { TestGame.Mouse, "mask 3", "hurt, hurt", "AttackDamageIncrease", "0.44" },
        { TestGame.Mouse, "mask 3", "hurt, hurt, hurt, hurt, hurt, hurt", "AttackDamageIncrease", "1.488" },
        { TestGame.Stag, "mask 1", "ultimate, 3", "friend CriticalRateIncrease", "0.2" },
        { TestGame.Stag, "mask 2", "chain ----, 3", "friend AttackDamageIncrease", "{0.2 + damageBuffMultiplier}" },
        { TestGame.Stag, "mask 3!", "buff SpeedPet, buff HealPet, 2", "orbs", "2" },
        { TestGame.Bear, "mask 1", "ultimate, 3", "friend AttackSpeedIncrease", "0.3" },
        { TestGame.Bear, "mask 1", "ultimate, 3", "friend AttackDamageIncrease", "0.3" },
        { TestGame.Bear, "mask 2", "hurt, hurt", "shield", "0.25" },
        { TestGame.Bear, "mask 3", "", "MaxHealthIncrease", "{baseAmount}" },
        { TestGame.Bear, "mask 3", "", "AutoAttackStunChance", "{baseAmount2}" },
        { TestGame.Cat, "mask 1!", "ultimate, 3, crit, crit, {duration - 1}", "CriticalRateIncrease", "{critIncrease}" },
        { TestGame.Cat, "mask 2", "dodge, dodge", "charge", "4" },
        { TestGame.Cat, "mask 3", "buff SpeedPet, buff HealPet, buff Stun", "AttackSpeedIncrease", "0.2" },
        { TestGame.Monkey, "mask 1", "ultimate, 3", "friend ArmorIncrease", "{baseAmount * armor}" },
        { TestGame.Monkey, "mask 1", "ultimate, 3, hurt, hurt, {duration + 5}", "losses", "{(1 + 2 * dmgPercent) * (1 - demeritAmount)}" },
        { TestGame.Monkey, "mask 2, DeflectDamage 3!", "hurt, 1", "friend OrbSkillDamageIncrease", "0.3" },
        { TestGame.Monkey, "mask 3", "teased, 2", "gold", "0.2" },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Skills_do_what_they_say(int heroId, string talents, string events, string measured, string gain)
    {
        using var game = TestGame.WithTeam(heroId, heroId == TestGame.Dog ? TestGame.Cat : TestGame.Dog);
        var hero = game.Hero;
        (events, gain) = (Reckon(events), Reckon(gain));
        double before = measured == "losses" ? 0 : Measure(game, measured);
        foreach (string talent in talents.Split(", ", StringSplitOptions.RemoveEmptyEntries)) Learn(hero, talent);
        foreach (string what in events.Split(", ", StringSplitOptions.RemoveEmptyEntries)) Happen(game, what);
        if (measured == "losses")
        {
            double[] losses = [.. gain.Split(' ').Select(static g => Math.Round(double.Parse(g), 2))];
            Assert.Equal(string.Join(' ', losses.Length == 1 ? Enumerable.Repeat(losses[0], 3) : losses), game.Losses);
            return;
        }
        double after = Measure(game, measured);
        bool isFactor = Enum.TryParse(measured.Split(' ')[^1], out StatModifier.Type stat) && GetStatComputeType(stat) != StatComputeType.Addition;
        Assert.Equal(double.Parse(gain), isFactor ? after / before - 1 : measured is "health" or "friends" ? after : after - before, 0.005);

        string Reckon(string text) => SkillEffectTests.Reckon(hero.HeroSettings, $"{talents}, {events},", text);
    }

    [GeneratedRegex(@"\{(.*?)\}")] private static partial Regex Sum();
    [GeneratedRegex(@"[a-zA-Z]\w+")] private static partial Regex Name();

    /// The names are looked up in the settings of what is learned, of the chain that is fired, and of the ultimate.
    static string Reckon(HeroSettings hero, string happens, string text)
    {
        SkillFields?[] settings =
        [
            .. hero.PassiveSkillSettings.Where(t => happens.StartsWith(t.Skill.Replace("PassiveSkill", " "))).Select(static t => t.Fields),
            .. hero.LegendaryMaskSkills.Where((_, i) => happens.Contains($"mask {i + 1}")).Select(static m => m.Fields),
            .. hero.OrbSkill.SkillData.Where((_, i) => happens.Contains($"chain {new string('-', i + 3)},")),
            hero.Ultimate.Fields,
        ];
        string Value(Match name) => settings.First(s => s?.Names.Contains(name.Value) == true)![name.Value].ToString();
        string Result(Match sum)
        {
            object found = new DataTable().Compute(Name().Replace(sum.Groups[1].Value, Value), null);
            return Math.Round(Convert.ToDouble(found), 4).ToString();
        }
        return Sum().Replace(text, Result);
    }

    [Theory]
    [InlineData("burst, 3", false)]
    [InlineData("burst, 0.6, ultimate, 3", true)]
    [InlineData("ultimate, 3, burst, orb, 3", true)]
    [InlineData("ultimate, 3, burst, orb, {duration + 5}", false)]
    public void Spirits_stay_as_long_as_the_ultimate(string events, bool isThere)
    {
        using var game = TestGame.WithTeam(TestGame.Dog, TestGame.Cat);
        foreach (string what in Reckon(game.Hero.HeroSettings, events, events).Split(", ")) Happen(game, what);
        Assert.Equal(isThere, game.Hero.PersonaController!.GameObject.ActiveSelf);
    }

    [Fact]
    public void Every_talent_is_in_the_table()
    {
        string known = string.Join(' ', Cases.Select(c => c[1]));
        Assert.All(GameContent.Load(GameFiles.Content).Heroes.SelectMany(h => h.PassiveSkillSettings), t => Assert.Contains(t.Skill[..^"PassiveSkill".Length] + " ", known));
    }

    [Fact]
    public void Every_legendary_mask_is_in_the_table()
    {
        foreach (int hero in Enumerable.Range(0, 8))
            for (int mask = 1; mask <= 3; mask++) Assert.Contains(Cases, c => c[0].Equals(hero) && ((string)c[1]).StartsWith($"mask {mask}"));
    }

    static void Learn(Hero hero, string talent)
    {
        if (talent.StartsWith("mask"))
        {
            var mask = hero.GetLegendMaskSkillById(hero.HeroSettings.HeroId * 100 + (talent[5] - '0'))!;
            if (talent.EndsWith('!')) mask.GetType().GetField("baseChance", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(mask, 1f);
            foreach (var worn in hero.legendMaskSkills.Where(static s => s.IsEquip)) worn.ToggleEquip(false);
            mask.ToggleEquip(true);
            return;
        }
        if (talent == "off")
        {
            foreach (var worn in hero.legendMaskSkills.Where(static s => s.IsEquip)) worn.ToggleEquip(false);
            return;
        }
        var (name, level) = (talent.Split(' ')[0], int.Parse(talent.Split(' ')[1].TrimEnd('!')));
        var skill = hero.PassiveSkills.First(s => s.GetType().Name == name + "PassiveSkill");
        if (talent.EndsWith('!'))
        {
            string field = ((string[])["baseChance", "baseTauntChance", "chancePerLevel"]).First(f => skill.GetType().GetField(f, BindingFlags.Instance | BindingFlags.NonPublic) != null);
            skill.GetType().GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(skill, 1f);
        }
        hero.Data.IncreasePassiveSkillPoints(level);
        for (int i = 0; i < level; i++) hero.Data.UpgradePassiveSkill(skill.Settings.Id);
    }

    static void Happen(TestGame game, string what)
    {
        var (hero, friend, monster) = (game.Hero, TestGame.Heroes.Heroes[1], game.Monsters.Members[0]);
        string[] words = what.Split(' ');
        switch (words[0])
        {
            case "die": hero.Suicide(); break;
            case "revive": hero.ReviveCountdownTick(false); break;
            case "mask": Learn(hero, what); break;
            case "kill": monster.Suicide(); break;
            case "friend" when words[1] == "dies": friend.Suicide(); break;
            case "friend" when words[1] == "falls": friend.ReceiveDamage(monster, Character.AttackType.Normal, friend.MaxHealth * 100); break;
            case "teased":
                hero.ApplyStat(new(StatModifier.Type.TauntChanceIncrease, 1));
                TestGame.Heroes.GetSingleTarget(false);
                break;
            case "orb" when words.Length == 1: hero.TriggerOrb(new() { Length = 1 }); break;
            case "orb" or "blow":
                monster.CurrentHealth = 1;
                hero.Attack(monster, words[0] == "orb" ? Character.AttackType.Skill : Character.AttackType.Normal, 1, Element.Neutral);
                break;
            case "friend" when words[1] == "joins": TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(TestGame.Stag)!); break;
            case "friend": Dodge(TestGame.Heroes.Heroes[^1], monster); break;
            case "dodge": Dodge(hero, monster); break;
            case "health": hero.CurrentHealth = hero.MaxHealth * (int.Parse(words[1]) / 100.0); break;
            case "hurt": hero.ReceiveDamage(monster, Character.AttackType.Normal, 1); break;
            case "deadly": hero.ReceiveDamage(monster, Character.AttackType.Normal, hero.MaxHealth * 100); break;
            case "attack": hero.TriggerAutoAttack(); break;
            case "strike": hero.Attack(monster, Character.AttackType.Normal, 1, Element.Neutral); break;
            case "crit":
                hero.CriticalChance = 1;
                hero.Attack(monster, Character.AttackType.Normal, 1, Element.Neutral);
                hero.RecalculateStats();
                break;
            case "buff": hero.ApplyBuff(Enum.Parse<BuffType>(words[1]), new StatModifier(StatModifier.Type.None, 0), 2); break;
            case "chain": game.FireChain(hero, words[1]); break;
            case "ultimate": hero.UltimateAttack(); break;
            case "burst": Burst(game, hero.PersonaController!); break;
            case "wave" when words[1] == "comes": Tell<Action>(nameof(MonstersManager.OnWaveSpawned))(); break;
            case "wave": Tell<Action<Monster?>>(nameof(MonstersManager.OnAllMonstersDead))(null); break;
            case "monster": Tell<Action<Monster>>(nameof(MonstersManager.OnMonsterDeath))(null!); break;
            default: game.Run(double.Parse(what)); break;
        }
    }

    /// As the spirit sees it.
    static void Burst(TestGame game, PersonaController spirit)
    {
        spirit.ActivateSpecial();
        game.Run(1.3);
        spirit.ActivateBeam();
        game.Run(3.5);
        spirit.DeactivateBeam();
    }

    static void Dodge(Hero hero, Character monster)
    {
        hero.DodgeChance = 1;
        hero.ReceiveDamage(monster, Character.AttackType.Normal, 1);
        hero.RecalculateStats();
    }

    /// As if a real wave had done it.
    static T Tell<T>(string moment) =>
        (T)typeof(MonstersManager).GetField(moment, BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(MonstersManager.Instance)!;

    static double Measure(TestGame game, string what)
    {
        var hero = game.Hero;
        switch (what)
        {
            case "health": return hero.CurrentHealthPercentage;
            case "friends": return TestGame.Heroes.GetAllTargets(false).Length;
            case "shield": return hero.CurrentShieldPercentage;
            case "charge": return hero.UltimateCharge;
            case "wait": return TestGame.Heroes.Heroes[1] is { CurrentState: Character.State.Dead } fallen ? fallen.ReviveDuration - fallen.ReviveCountdown : 0;
            case "bonus": return hero.AutoAttackBonusMultiplier;
            case "orbs": return TestGame.Rail.Orbs.Count;
            case "deflect": return hero.ReceiveDamage(null, Character.AttackType.Normal, 1).landed ? 0 : 1;
            case "attention": return Enumerable.Range(0, 30).All(_ => TestGame.Heroes.GetSingleTarget(false) == hero) ? 1 : 0;
            case "gold":
                game.Run(4);
                return (PlayerManager.Instance.Gold / PlayerManager.Instance.GetCurrentStageMonsterGold()).ToDouble();
            case var stat when stat.StartsWith("monster "): return game.Monsters.Members[0].StatContainer.GetStatAmount(Enum.Parse<StatModifier.Type>(stat[8..]));
            case var stat when stat.StartsWith("friend "): return TestGame.Heroes.Heroes[1].GetLocalAndGlobalStatAmount(Enum.Parse<StatModifier.Type>(stat[7..]));
            default:
                var type = Enum.Parse<StatModifier.Type>(what);
                return GlobalEnemyStatTypeList.Contains(type) ? GlobalStatManager.Instance.GetStatAmount(type) : hero.GetLocalAndGlobalStatAmount(type);
        }
    }
}
