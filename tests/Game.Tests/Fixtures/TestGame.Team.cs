/*
 * Sets up a fight in which damage reads as small numbers. WithTeam readies the heroes and the
 * rail, then sizes the monsters' health by the first hero's attack; FireChain spawns a chain and
 * taps it, and Losses turns the health lost into a count of such attacks.
 */
namespace Trovanites.Game.Tests;

partial class TestGame
{
    /// These heroes, who don't attack by themselves or critically, against three strong and harmless monsters.
    public static TestGame WithTeam(params int[] heroIds)
    {
        var game = WithHeroes();
        Heroes.PrestigeReset();
        for (int i = 0; i < 3; i++)
        {
            var (place, monster) = (GameViewManager.Instance.monsterPositions[i], TestFighter.Add(game.Monsters, new TestSide()));
            monster.Transform.Position = place.Transform.Position;
            place.AssignedCharacter = monster;
        }
        Heroes.AddHeroFromSelection([.. heroIds.Select(id =>
        {
            var hero = Heroes.CreateHeroForSelection(Heroes.GetHeroDataByHeroId(id)!);
            hero.Init(game.Monsters, Heroes);
            return hero;
        })]);
        Heroes.StartGame();
        Rail.Load();
        Rail.HeroUltimateUI.Load();
        Rail.StartGame();
        Rail.ToggleOrbSpawn(false);
        foreach (var hero in Heroes.Heroes)
        {
            hero.ForceDisableAttack = true;
            hero.ApplyStat(new(StatModifier.Type.CriticalRateIncrease, -1));
            hero.ApplyStat(new(StatModifier.Type.MaxChainLengthIncrease, 4));
            hero.ApplyStat(new(StatModifier.Type.AttackDamageIncrease, 9999));
            hero.ApplyStat(new(StatModifier.Type.MaxHealthIncrease, 99));
        }
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.MonsterGoldIncrease, 9999));
        // Read only after the stats above are applied, since they change it. Hero is the first of
        // the team here, as nothing has set another.
        double attack = game.Hero.AttackDamage.ToDouble();
        foreach (TestFighter monster in game.Monsters.Members)
        {
            // One attack is thus 1% of health: an attack of 50 gives 5000, and a loss of 125 shows
            // as 2.5 in Losses. Add has activated the monster with 100 health, so it is activated
            // again after the change.
            monster.Health = 100 * attack;
            monster.Activate();
        }
        game.Step();
        return game;
    }

    /// What each monster has lost, in plain attacks of the first hero at the start.
    public string Losses => string.Join(' ', Monsters.Members.Select(m => Math.Round(100 * (1 - m.CurrentHealthPercentage), 2)));

    /// Taps a chain of plain, power and soul orbs: "-PS".
    public void FireChain(Hero hero, string orbs)
    {
        foreach (char kind in orbs)
        {
            Rail.SetSpecificHeroOrb(hero);
            var orb = Rail.SpawnOrb(true, OrbSpecialType.None, 0)!;
            // Any letter but P and S gives a plain orb.
            orb.Special = kind switch { 'P' => OrbSpecialType.Power, 'S' => OrbSpecialType.Soul, _ => OrbSpecialType.None };
        }
        Run(0.6);
        // Activates whatever orb is first on the rail, so start with an empty one.
        Assert.True(Rail.Orbs[0].Activate());
        Run(0.6);
    }
}
