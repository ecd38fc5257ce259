/*
 * Holds the active skill of each pet in the content against a table of promises: a value to read,
 * the change expected in it and, for some, the time after which it returns. The constructor
 * prepares two heroes and a monster, stops attacks on both sides and empties the orb rail, so that
 * little besides the pet moves the values. The main test picks a pet's rows, reads them, activates
 * the skill and compares twice, after the strike and after the effect's end. The readers use the
 * instance's fields, so those must be set before the first reading.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class PetSkillTests : IDisposable
{
    /// <summary>
    /// Seconds of game time: the wait between activation and the first comparison, and a margin
    /// after an effect's end.
    /// </summary>
    const double UntilStrike = 1.2, AfterEnd = 0.3;
    const int Orbs = 5;

    /// `Value` changes by `Change`, and returns after `Seconds`; without them it stays or goes on by itself.
    sealed record Promise(int Pet, Func<PetSkillTests, double> Value, Func<PetSkill, double> Change, Func<PetSkill, double>? Seconds = null);

    static double Amount(PetSkill skill) => skill.baseSkillAmount;
    static double Duration(PetSkill skill) => skill.duration;
    /// <summary>
    /// For values made by `Is`, which go from 0 to 1 when the state begins.
    /// </summary>
    static double Once(PetSkill skill) => 1;

    /// <summary>
    /// Rows with the same number belong to one pet and are read together. `Change` is a difference
    /// from the value before: with an amount of 0.5, the five orbs of pet 6 must add 5 * (1 + 0.5)
    /// = 7.5 to the summed multiplier. For pet 14 the skill's amount is the length of the effect,
    /// while the change is fixed at -0.5.
    /// </summary>
    static readonly Promise[] promises =
    [
        new(0, static t => t.Harm, Amount), new(0, static t => Is(t.monster.IsStunned), Once, Duration),
        // The burn hurts at once.
        new(3, static t => t.Harm, static skill => Amount(skill) + 0.5), new(3, static t => Is(t.monster.IsBurnActive), Once, Duration),
        new(7, static t => t.Harm, Amount), new(7, static t => Is(t.monster.IsFrostActive), Once, Duration),
        new(5, static t => t.Harm, Amount), new(5, static t => Is(t.monster.IsStaticActive), Once, Duration),
        new(6, static t => t.fired.Count, static _ => Orbs), new(6, static t => t.fired.Sum(f => f.OrbAttackDamageMultiplier), static skill => Orbs * (1 + Amount(skill))),
        new(8, static t => t.fired.Count, static _ => Orbs), new(8, static t => t.fired.Sum(f => f.ExtraGoldPercent), static skill => Orbs * Amount(skill)),
        // It charges a little by itself, too.
        new(9, static t => t.hero.UltimateCharge / 10, static skill => (int)Amount(skill) / 10),
        new(12, static t => t.hero.AttackDamage.ToDouble() / t.attack, Amount, Duration),
        new(17, static t => t.hero.CriticalChance, Amount, Duration),
        new(13, static t => t.hero.DodgeChance, Amount, Duration),
        new(11, static t => t.hero.StatContainer.GetStatAmount(Stat.AttackSpeedIncrease), Amount, Duration),
        new(15, static _ => Special(OrbSpecialType.Power), Amount),
        new(16, static _ => Special(OrbSpecialType.Soul), Amount),
        new(18, static _ => TestGame.Rail.Orbs.Count, static _ => 10),
        new(14, static _ => GlobalStatManager.Instance.GetStatAmount(Stat.OrbSpawnSpeedIncrease), static _ => -0.5, Amount),
        new(1, static t => (t.hero.CurrentShield / t.hero.MaxShield).ToDouble(), Amount),
        new(4, static t => t.hero.HealPerSecond, Amount, static _ => 10),
        new(10, static t => Is(t.fallen.CurrentState == Character.State.Alive), Once), new(10, static t => Is(t.Harm > 0), Once),
        new(2, static _ => (TestGame.Player.Gold / TestGame.Player.GetCurrentStageMonsterGold()).ToDouble(), Amount),
        new(19, static _ => Is(Find("rail-portal").IsEmitting), Once, static _ => 4), new(19, static _ => FairyManager.Instance.Fairies.Count, Amount),
        new(20, static _ => TestGame.Rail.TeamBurstCharge, Amount),
    ];

    readonly TestGame game = TestGame.Started(30);
    /// <summary>
    /// Grows with each activated orb chain and is never emptied; the tests compare only its growth.
    /// </summary>
    readonly List<OrbChain.Data> fired = [];
    readonly Hero hero, fallen;
    readonly Character monster;
    double attack;

    public PetSkillTests()
    {
        var heroes = TestGame.Heroes;
        TestGame.Enemies.ToggleDisableAttack(true);
        // Gives the team its second hero, who becomes `fallen`.
        heroes.UnlockHero(heroes.GetHeroDataByHeroId(TestGame.Cat)!);
        game.Clear();
        game.Run(3);
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        (hero, fallen, monster) = (heroes.Heroes[0], heroes.Heroes[1], TestGame.Enemies.GetAllTargets(false)[0]);
        foreach (var watching in heroes.Heroes) watching.ForceDisableAttack = true;
        TestGame.Rail.DebugClearOrbs();
        TestGame.Rail.ToggleOrbSpawn(false);
        // Subscribed last, so that chains activated during the preparation are not recorded.
        TestGame.Rail.OnOrbChainActivated += (_, data) => fired.Add(data);
    }

    public void Dispose() => game.Dispose();

    /// Coins and orbs need time to arrive.
    static bool IsSlow(PetSkill skill) => skill is GiveGoldPetSkill or OrbDamagePetSkill or GoldOnOrbPetSkill or PowerSoulOrbPetSkill or SpawnOrbPetSkill;

    static double Is(bool holds) => holds ? 1 : 0;
    static double Special(OrbSpecialType type) => TestGame.Rail.Orbs.Count(o => o.Special == type);
    /// What the monster has lost, in attacks of the team.
    double Harm => ((monster.MaxHealth - monster.CurrentHealth) / TestGame.Heroes.TeamAttackDamage).ToDouble();

    /// <summary>
    /// Gives null if no effect has this name, and the reader then throws.
    /// </summary>
    static ParticleSystem Find(string effect) => TestGame.Rail.All<ParticleSystem>().Find(p => p.GameObject.Name == effect)!;

    /// <summary>
    /// Taken from the game's content, so a pet added there without a row in `promises` fails the
    /// test instead of going unnoticed.
    /// </summary>
    public static TheoryData<int> Pets => [.. GameContent.Load(GameFiles.Content).Pets.Select(p => p.Id)];

    [Theory, MemberData(nameof(Pets))]
    public void A_pet_does_what_it_promises(int id)
    {
        var kept = promises.Where(p => p.Pet == id).ToArray();
        Assert.True(kept.Length > 0, $"`promises` says nothing of pet {id}");
        PetsManager.Instance.AddPetFromServerReturnData(new() { id = id, level = 1 });
        var pet = PetsManager.Instance.AllPets[id];
        // Nobody can charge the team burst before.
        if (pet.ActiveSkill is AstralBurstPetSkill) TestGame.Player.Prestige = 1;
        PetsManager.Instance.EquipPet(pet, null);
        // Read after the pet is equipped, so that whatever equipping adds is not counted as the
        // skill's work.
        attack = hero.AttackDamage.ToDouble();
        // A thousand times his full health fells him whatever reduces the blow a little, which
        // gives the reviving pet somebody to raise.
        fallen.ReceiveDamage(null, Character.AttackType.Normal, fallen.MaxHealth * 1000);
        // Lays out the orbs that skills can fire or change. A skill that spawns orbs itself starts
        // with none of these on the rail.
        for (int i = 0; i < Orbs && pet.ActiveSkill is not SpawnOrbPetSkill; i++)
        {
            TestGame.Rail.SetSpecificHeroOrb(hero);
            TestGame.Rail.SpawnOrb(true, OrbSpecialType.None, 0);
        }
        game.Run(1);
        double[] before = [.. kept.Select(p => p.Value(this))];

        pet.ActivateSkill();
        game.Run(UntilStrike);
        if (IsSlow(pet.ActiveSkill)) game.Run(2);
        foreach (var (promise, start) in kept.Zip(before))
        {
            double change = promise.Change(pet.ActiveSkill);
            // The tolerance grows with the change: 0.0075 for 0.5, but 0.055 for 10.
            Assert.Equal(change, promise.Value(this) - start, 0.005 + Math.Abs(change) * 0.005);
        }
        // A loop of its own, because running to the end of one effect would spoil first
        // comparisons still to be made.
        foreach (var (promise, start) in kept.Zip(before))
        {
            if (promise.Seconds == null) continue;
            // The time already run is taken off. For an effect of 5 seconds this runs 5 - 1.2 +
            // 0.3 + 0.9 = 5, which ends 6.2 seconds after activation. A further timed row of the
            // same pet adds its own run on top.
            game.Run(promise.Seconds(pet.ActiveSkill) - UntilStrike + AfterEnd + 0.9);
            Assert.Equal(start, promise.Value(this), 3);
        }
    }

    /// A grown pet changes many at once.
    [Fact]
    public void Each_orb_that_becomes_special_has_its_ring()
    {
        // Counts only active rings, so those that are switched off do not matter.
        static int Rings() => TestGame.Rail.All<ParticleSystem>().Count(static p => p.GameObject is { Name: "power-ring", ActiveSelf: true });
        PetsManager.Instance.AddPetFromServerReturnData(new() { id = 15, level = 100 });
        var pet = PetsManager.Instance.AllPets[15];
        PetsManager.Instance.EquipPet(pet, null);
        for (int i = 0; i < 10; i++) TestGame.Rail.SpawnOrb(true, OrbSpecialType.None, 0);
        game.Run(1);
        pet.ActivateSkill();
        // Stops at the first ring and then expects all ten, so the rings must appear together and
        // not one after another.
        game.RunUntil(static () => Rings() > 0);
        Assert.Equal(10, Rings());
    }
}
