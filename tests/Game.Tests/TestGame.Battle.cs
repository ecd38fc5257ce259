/*
 * Builds the managers and places that a fight needs without playing the loading scene, so that a
 * test can put fighters in directly. WithHeroes makes the game, runs CreateBattle and loads the
 * heroes last, because HeroesManager exists only once CreateBattle has ended. AddFightingHero
 * comes after that, as it reads the hero data and the first of the places. Everything is reached
 * through static instances, so the helpers here hold no state of their own.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

partial class TestGame
{
    /// <summary>
    /// Not places in the team: the mouse is 3 here, yet a loaded team can have him at index 1.
    /// </summary>
    public const int Hen = 0, Dog = 1, Eagle = 2, Mouse = 3, Stag = 4, Bear = 5, Cat = 6, Monkey = 7;

    /// The first of the team.
    public Hero Hero => HeroesManager.Instance.Heroes[0];
    public static HeroesManager Heroes => HeroesManager.Instance;

    /// A game whose managers are loaded, with the starting hero in his place.
    public static TestGame WithHeroes(string? folder = null)
    {
        var game = new TestGame(folder);
        game.CreateBattle();
        Heroes.Load();
        return game;
    }

    /// A hero in battle against these.
    public Hero AddFightingHero(int heroId, ITargetProvider enemies)
    {
        // An id without data gets past this line and fails on the next one.
        var data = Heroes.GetHeroDataByHeroId(heroId)!;
        var hero = Heroes.InstantiateHero(data.HeroSettings);
        hero.Init(enemies, Heroes);
        hero.InitHero(data, GameViewManager.Instance.heroPositions[0]);
        hero.Activate();
        return hero;
    }

    /// Everything that fighters reach for.
    public void CreateBattle()
    {
        Game.Hero.AddTemplates(CurrentGame.Content);
        GameManager.createInstance();
        GlobalStatManager.createInstance();
        RunesManager.createInstance();
        MasksManager.createInstance();
        EventsManager.createInstance();
        PlayerManager.createInstance();
        TutorialManager.createInstance();
        MissionManager.createInstance();
        AudioManager.createInstance();
        EffectManager.createInstance();
        FloatingTextManager.createInstance();
        PopUpManager.createInstance();
        UIManager.createInstance();
        PetsManager.createInstance();
        OrbsRailUIView.Build(Canvas.Create("Main", 0).Transform);
        CurrencyManager.createInstance();
        MonstersManager.createInstance();
        GameViewManager.createInstance();
        var view = GameViewManager.Instance;
        // Four places a side, at x -300 and 300, with y 0, 100, 200 and 300. The centres below are
        // simply the first of each side, so they can be set only after this loop.
        for (int i = 0; i < 4; i++)
        {
            view.heroPositions.Add(Place(-300, 100 * i));
            view.monsterPositions.Add(Place(300, 100 * i));
        }
        view.heroCenterPosition = view.heroPositions[0].Transform;
        view.monsterCenterPosition = view.monsterPositions[0].Transform;
        HeroesManager.createInstance();
    }

    static PositionCharacter Place(float x, float y)
    {
        var place = new GameObject("Place").Add<PositionCharacter>();
        place.Transform.Position = new Vector3(x, y, 0);
        place.missPosition = place.Transform;
        return place;
    }
}
