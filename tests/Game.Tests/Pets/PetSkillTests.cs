using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class PetSkillTests : IDisposable
{
    const double UntilStrike = 1.2, AfterEnd = 0.3;
    const int Orbs = 5, Juggler = 18, Comet = 20;
    /// Coins and orbs need time to arrive.
    static readonly int[] slow = [2, 6, 8, 15, 16, Juggler];

    /// `Value` changes by `Change`, and returns after `Seconds`; 0 for what stays or goes on by itself.
    sealed record Promise(int Pet, Func<PetSkillTests, double> Value, double Change, double Seconds = 0);

    static readonly Promise[] promises =
    [
        new(0, static t => t.Harm, 2), new(0, static t => Is(t.monster.IsStunned), 1, 3),
        // The burn hurts at once.
        new(3, static t => t.Harm, 2.5), new(3, static t => Is(t.monster.IsBurnActive), 1, 5),
        new(7, static t => t.Harm, 2), new(7, static t => Is(t.monster.IsFrostActive), 1, 5),
        new(5, static t => t.Harm, 2), new(5, static t => Is(t.monster.IsStaticActive), 1, 5),
        new(6, static t => t.fired.Count, Orbs), new(6, static t => t.fired.Sum(f => f.OrbAttackDamageMultiplier), Orbs * 1.5),
        new(8, static t => t.fired.Count, Orbs), new(8, static t => t.fired.Sum(f => f.ExtraGoldPercent), Orbs * 0.5),
        // It charges a little by itself, too.
        new(9, static t => t.hero.UltimateCharge / 10, 1),
        new(12, static t => t.hero.AttackDamage.ToDouble() / t.attack, 0.3, 10),
        new(17, static t => t.hero.CriticalChance, 0.1, 10),
        new(13, static t => t.hero.DodgeChance, 0.1, 10),
        new(11, static t => t.hero.StatContainer.GetStatAmount(Stat.AttackSpeedIncrease), 0.2, 10),
        new(15, static _ => Special(OrbSpecialType.Power), 2),
        new(16, static _ => Special(OrbSpecialType.Soul), 1),
        new(18, static _ => TestGame.Rail.Orbs.Count, 10),
        new(14, static _ => GlobalStatManager.Instance.GetStatAmount(Stat.OrbSpawnSpeedIncrease), -0.5, 10),
        new(1, static t => (t.hero.CurrentShield / t.hero.MaxShield).ToDouble(), 0.2),
        new(4, static t => t.hero.HealPerSecond, 0.02, 10),
        new(10, static t => Is(t.fallen.CurrentState == Character.State.Alive), 1), new(10, static t => Is(t.Harm > 0), 1),
        new(2, static _ => (TestGame.Player.Gold / TestGame.Player.GetCurrentStageMonsterGold()).ToDouble(), 5),
        new(19, static _ => Is(Find("rail-portal").IsEmitting), 1, 4), new(19, static _ => FairyManager.Instance.Fairies.Count, 1),
        new(Comet, static _ => TestGame.Rail.TeamBurstCharge, 15),
    ];

    readonly TestGame game = TestGame.Started(30);
    readonly List<OrbChain.Data> fired = [];
    readonly Hero hero, fallen;
    readonly Character monster;
    double attack;

    public PetSkillTests()
    {
        var heroes = TestGame.Heroes;
        TestGame.Enemies.ToggleDisableAttack(true);
        heroes.UnlockHero(heroes.GetHeroDataByHeroId(TestGame.Cat)!);
        game.Clear();
        game.Run(3);
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        (hero, fallen, monster) = (heroes.Heroes[0], heroes.Heroes[1], TestGame.Enemies.GetAllTargets(false)[0]);
        foreach (var watching in heroes.Heroes) watching.ForceDisableAttack = true;
        TestGame.Rail.DebugClearOrbs();
        TestGame.Rail.ToggleOrbSpawn(false);
        TestGame.Rail.OnOrbChainActivated += (_, data) => fired.Add(data);
    }

    public void Dispose()
    {
        Assert.Empty(game.Faults);
        game.Dispose();
    }

    static double Is(bool holds) => holds ? 1 : 0;
    static double Special(OrbSpecialType type) => TestGame.Rail.Orbs.Count(o => o.Special == type);
    /// What the monster has lost, in attacks of the team.
    double Harm => ((monster.MaxHealth - monster.CurrentHealth) / TestGame.Heroes.TeamAttackDamage).ToDouble();

    static ParticleSystem Find(string effect) => TestGame.Rail.All<ParticleSystem>().Find(p => p.GameObject.Name == effect)!;

    public static TheoryData<int> Pets => [.. GameContent.Load(GameFiles.Content).Pets.Select(p => p.Id)];

    [Theory, MemberData(nameof(Pets))]
    public void A_pet_does_what_it_promises(int id)
    {
        var kept = promises.Where(p => p.Pet == id).ToArray();
        Assert.True(kept.Length > 0, $"`promises` says nothing of pet {id}");
        // Nobody can charge the team burst before.
        if (id == Comet) TestGame.Player.Prestige = 1;
        PetsManager.Instance.AddPetFromServerReturnData(new() { id = id, level = 1 });
        var pet = PetsManager.Instance.AllPets[id];
        PetsManager.Instance.EquipPet(pet, null);
        attack = hero.AttackDamage.ToDouble();
        fallen.ReceiveDamage(null, Character.AttackType.Normal, fallen.MaxHealth * 1000);
        for (int i = 0; i < Orbs && id != Juggler; i++)
        {
            TestGame.Rail.SetSpecificHeroOrb(hero);
            TestGame.Rail.SpawnOrb(true, OrbSpecialType.None, 0);
        }
        game.Run(1);
        double[] before = [.. kept.Select(p => p.Value(this))];

        pet.ActivateSkill();
        game.Run(UntilStrike);
        if (slow.Contains(id)) game.Run(2);
        Assert.Equal(kept.Select(p => p.Change), kept.Select((p, i) => Math.Round(p.Value(this) - before[i], 2)));
        foreach (var (promise, start) in kept.Zip(before))
        {
            if (promise.Seconds <= 0) continue;
            game.Run(promise.Seconds - UntilStrike + AfterEnd + 0.9);
            Assert.Equal(start, promise.Value(this), 3);
        }
    }
}
