using System.Numerics;

namespace Trovanites.Game.Tests;

partial class TestGame
{
    public const int Hen = 0, Dog = 1, Eagle = 2, Mouse = 3, Stag = 4, Bear = 5, Cat = 6, Monkey = 7;

    /// The first of the team, or the one in battle.
    public Hero Hero { get => field ?? Heroes.Heroes[0]; private set; }
    public static HeroesManager Heroes => HeroesManager.Instance;

    /// A game whose managers are loaded, with the starting hero in his place.
    public static TestGame WithHeroes(string? folder = null)
    {
        var game = new TestGame(folder);
        game.CreateBattle();
        Heroes.Load();
        return game;
    }

    /// `Hero` fights one strong, harmless `Monster`.
    public static TestGame InBattle(int hero = Dog, double health = 1e6)
    {
        var game = WithHeroes();
        game.Monster = TestFighter.Add(game.Monsters, new TestSide(), health);
        game.Monster.Transform.Position = new(300, 0, 0);
        Heroes.PrestigeReset();
        game.Hero = game.Fight(hero);
        return game;
    }

    public TestSide Monsters { get; } = new();
    public TestFighter Monster { get; private set; } = null!;

    /// Brings a hero into the battle against `Monsters`.
    public Hero Fight(int heroId)
    {
        var data = Heroes.GetHeroDataByHeroId(heroId)!;
        var hero = Heroes.InstantiateHero(data.HeroSettings);
        hero.Init(Monsters, Heroes);
        hero.InitHero(data, GameViewManager.Instance.heroPositions[0]);
        hero.Activate();
        return hero;
    }

    /// Everything that fighters reach for. Nobody interrupts with lessons.
    public void CreateBattle()
    {
        GameStart.AddTemplates();
        GameStart.BuildMain();
        TutorialManager.Instance.SkipTutorial();
    }
}
