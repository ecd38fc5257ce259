/*
 * Sets up the game's managers without showing its menus and puts one hero and one stunned monster
 * on the battle ground. Run prepares the managers and adds the component; OnStart then makes the
 * buttons, the monster and the first hero. Screen buttons and keys share one table of actions,
 * which OnUpdate watches for key presses. The fighters reach each other through the two target
 * providers, so a new hero must also become the target in `heroes`.
 */
using Trovanites.Desktop;
using Trovanites.Game;

namespace Trovanites.Gallery;

/// One hero against a monster that never acts, to try his skills. Left and right change the hero, up and down his place, with shift the monster's;
/// 1 to 5 fire a chain of that length, 6 the ultimate.
sealed class CheckHero : Component
{
    static readonly (Key Key, string Label, Vector2 At, Action<CheckHero> Do)[] Buttons =
    [
        (Key.Left, "<", new(-420, -480), static c => c.ChangeHero(-1)),
        (Key.Right, ">", new(420, -480), static c => c.ChangeHero(1)),
        (Key.Up, "place -", new(-140, -480), static c => c.Move(-1)),
        (Key.Down, "place +", new(140, -480), static c => c.Move(1)),
        Chain(1), Chain(2), Chain(3), Chain(4), Chain(5),
        (Key.Digit6, "ultimate", new(0, -720), static c => c.currentHero.UltimateAttack()),
    ];

    /// <summary>
    /// Needs digit keys with consecutive values: length 3 gives Digit1 + 2 and x = -420 + 420 = 0,
    /// the middle of the five buttons.
    /// </summary>
    static (Key, string, Vector2, Action<CheckHero>) Chain(int length) =>
        (Key.Digit1 + length - 1, $"chain {length}", new(-420 + 210 * (length - 1), -600), c => c.currentHero.TriggerOrb(new() { Length = length }));

    readonly TestTargetProvider heroes = new(), monsters = new();
    /// <summary>
    /// Keys that have already acted in their current press.
    /// </summary>
    readonly HashSet<Key> held = [];
    Hero currentHero = null!;
    Monster targetMonster = null!;
    Text name = null!;
    int currentHeroIndex, currentHeroPositionIndex, currentTargetIndex;

    static GameViewManager Ground => GameViewManager.Instance;

    public static int Run(string[] args) => GameLoop.Run("Heroes", args, static () =>
    {
        LocalServer.Start();
        BackendManagers.Create();
        GameStart.AddTemplates();
        GameStart.BuildMain();
        TutorialManager.Instance.SkipTutorial();
        HeroesManager.Instance.Load();
        HeroesManager.Instance.PrestigeReset();
        FloatingTextManager.Instance.Load();
        Ground.Load();
        UIManager.Instance.HideLoadingOverlay();
        // The canvases are switched off and not destroyed, so they still exist for code that
        // reaches them through their managers.
        foreach (var canvas in (Component[])[UIManager.Instance, HUDUIManager.Instance, TutorialManager.Instance]) canvas.GameObject.SetActive(false);
        new GameObject("Check").Add<CheckHero>();
    });

    protected override void OnStart()
    {
        var canvas = Canvas.Create("check", 500).Transform;
        name = Kit.Label(canvas, "", new(0, -390), 48);
        foreach (var (_, label, at, act) in Buttons) Kit.Button(canvas, label, at, 190, () => act(this));
        (heroes.Center, monsters.Center) = (Ground.heroCenterPosition, Ground.monsterCenterPosition);
        (heroes.Places, monsters.Places) = (Ground.heroPositions, Ground.monsterPositions);
        targetMonster = Templates.Find<Monster>(CurrentGame.Content.AllAreaSettings[0].MonsterWaveGroups[0].NormalMonsterPrefabPaths[0])!.Create(Ground.monstersContainerTransform);
        monsters.Target = targetMonster;
        targetMonster.Init(heroes, monsters);
        targetMonster.InitMonster(MonsterType.Normal, 1, 1e8f, 0, 0, Ground.monsterPositions[0]);
        targetMonster.ApplyStat(new(StatModifier.Type.Stun, 1));
        // A turn by 0 makes the hero at the current index, so the monster has a target before it
        // is activated.
        ChangeHero(0);
        targetMonster.Activate();
    }

    protected override void OnUpdate()
    {
        // Add returns true only for a key not yet in the set, so a held key acts once and must be
        // released before it acts again.
        foreach (var (key, _, _, act) in Buttons)
            if (!Input.IsDown(key)) held.Remove(key);
            else if (held.Add(key)) act(this);
    }

    /// <summary>
    /// Adding `count` keeps a step back from going below zero: from 0 by -1 of 5 gives 4. It needs
    /// a count above zero and a `by` not below -count.
    /// </summary>
    static int Turn(int index, int by, int count) => (index + by + count) % count;

    void ChangeHero(int by)
    {
        var all = HeroesManager.Instance.AllHeroDatas;
        // There is no hero yet on the first call. Later the old one goes before its successor
        // takes the same place.
        if (currentHero.Exists()) currentHero.GameObject.Destroy();
        var data = all[currentHeroIndex = Turn(currentHeroIndex, by, all.Count)];
        currentHero = HeroesManager.Instance.InstantiateHero(data.HeroSettings);
        heroes.Target = currentHero;
        currentHero.Init(monsters, heroes);
        currentHero.InitHero(data, Ground.heroPositions[currentHeroPositionIndex]);
        currentHero.Activate();
        name.Value = data.HeroSettings.Name;
    }

    void Move(int by)
    {
        if (!Input.IsDown(Key.LeftShift))
        {
            currentHeroPositionIndex = Turn(currentHeroPositionIndex, by, Ground.heroPositions.Count);
            currentHero.RelocatePosition(Ground.heroPositions[currentHeroPositionIndex]);
            return;
        }
        // The old place is released before the new one is taken, so that no two places hold the
        // monster.
        Ground.monsterPositions[currentTargetIndex].AssignedCharacter = null;
        var place = Ground.monsterPositions[currentTargetIndex = Turn(currentTargetIndex, by, Ground.monsterPositions.Count)];
        place.AssignedCharacter = targetMonster;
        targetMonster.Transform.Position = place.Transform.Position;
    }
}
