/*
 * Builds the battle scene in code and fills the fields that the rest of GameViewManager works
 * with. Build makes the camera, the background, the fighters' group with its places, pets and
 * perks, and then the overlays. Positions are written as pixels from the upper left corner of a
 * 1080 by 1920 screen, and ToWorld turns them into world units around the middle. Depth comes from
 * z, where a smaller number is nearer to the player. ShowBackground later puts a ground's pictures
 * on the layers built here.
 */
namespace Trovanites.Game;

partial class GameViewManager
{
    /// Size of the figures at the back and at the front.
    const float FarSize = 0.8f, NearSize = 0.87f, BackY = 200, FrontY = -450;
    /// A shot that hits nobody lands this far behind the place.
    const float MissDistance = 160;

    /// Feet, from the upper left corner of the screen.
    static readonly Vector2[] HeroFeet = [new(324, 846), new(160, 998), new(440, 1182), new(236, 1370)];
    /// <summary>
    /// Not sorted by depth: the index counts, as GetAllMonstersPosition lets the boss's place stand
    /// for the first of these.
    /// </summary>
    static readonly Vector2[] MonsterFeet = [new(810, 844), new(695, 1118), new(825, 1350), new(955, 1045)];
    static readonly Vector2 BossFeet = new(780, 1180);

    /// Middles, between and above the heroes.
    static readonly Vector2[] PetHomes = [new(100, 540), new(500, 610), new(440, 1290)];

    /// <summary>
    /// Names of picture files, and also the keys for the living ground and the music. Their order
    /// is the order of the areas, and the player's saved index points into it, so a name put in the
    /// middle shifts saved places.
    /// </summary>
    static readonly string[] BattleGrounds = ["forest", "marsh", "coast", "canyon", "pines", "cave"];
    const string PrestigeGround = "spirit";
    static readonly string[] Layers = ["far", "middle", "ground"];

    /// Over what the rail leaves free.
    const float ThreatY = 250;
    static readonly Vector2 ThreatSize = new(1140, 1500);

    /// What stands between the ground and the fighters in great moments.
    static readonly Color Dark = Color.Hex("#0B0720");

    /// <summary>
    /// Filled at the first use, so the pictures are looked for only once.
    /// </summary>
    string[]? grounds;
    /// The first is the prestige's.
    string[] Grounds => grounds ??= [IsDrawn(PrestigeGround) ? PrestigeGround : BattleGrounds[0], .. BattleGrounds.Where(IsDrawn)];
    /// <summary>
    /// Looks for the far layer only. A ground without it drops out of Grounds, and those after it
    /// move up by one.
    /// </summary>
    static bool IsDrawn(string ground) => Art.In(Application.ContentFolder).Find($"backgrounds/{ground}-far") != null;

    /// <summary>
    /// The order matters: `fighters` must exist before places, pets and perks are hung under it,
    /// and the hero places before AddPerks gives them their blessings.
    /// </summary>
    public static GameViewManager Build()
    {
        var camera = new GameObject("Battle camera").Add<Camera>();
        camera.GameObject.Add<CustomCameraScaler>();
        camera.Transform.LocalPosition = Vector3.Zero;
        var view = new GameObject("Battle").Add<GameViewManager>();
        view.quake = camera.GameObject.Add<Quake>();
        view.quake.Enabled = false;
        // Far, middle and ground get z 1000, 999 and 998. The hanging masks at 999.5 fall between
        // far and middle, the air at 997 before all three.
        view.background = [.. Layers.Select((layer, i) => view.Add<SpriteRenderer>(layer, SortingLayer.Background, 1000 - i))];
        view.hangingMasks = view.Add<Rig>("Hanging masks", SortingLayer.Background, 999.5f);
        view.air = view.Add<ParticleSystem>("Air", SortingLayer.Background, 997);
        // The three layers come first and the masks last. ColourBackground staggers its change by
        // this order, and IsInLimbo reads the first.
        view.backgroundSpriteController = [.. view.background.Append<Renderer>(view.hangingMasks).Select(static b =>
        {
            var controller = b.GameObject.Add<SpriteShaderController>();
            controller.invertEnabled = controller.grayscaleEnabled = true;
            return controller;
        })];
        view.fighters = view.Node("Fighters", Vector3.Zero).GameObject.Add<CanvasGroup>();
        view.heroPositions = [.. HeroFeet.Select((feet, i) => view.Place("Hero " + i, feet, -1))];
        view.monsterPositions = [.. MonsterFeet.Select((feet, i) => view.Place("Monster " + i, feet, 1))];
        view.bossMonsterPosition = view.Place("Boss", BossFeet, 1);
        // Heroes have entries 0 to 3, monsters 4 to 7, the boss 8.
        view.BattlePlaces = [.. view.heroPositions, .. view.monsterPositions, view.bossMonsterPosition];
        view.petInGames = [.. PetHomes.Select(home => PetInGame.Build(view.fighters.Transform, CurrencyManager.CalculateZPos(ToWorld(home))))];
        view.AddPerks();
        view.heroCenterPosition = view.Node("Heroes' centre", ToWorld(new(280, 1080)));
        view.monsterCenterPosition = view.Node("Monsters' centre", ToWorld(new(800, 1080)));
        view.monstersContainerTransform = view.AmongFighters("Monsters", Vector3.Zero);
        view.floatingTextContainer = view.AmongFighters("Texts", Vector3.Zero);
        view.heroesContainer = view.AmongFighters("Heroes", Vector3.Zero);
        // Pooled effects hang under the fighters too, so ShowFighters fades them together.
        EffectPool.Root.SetParent(view.fighters.Transform);
        view.ultimateDimOverlay = view.Overlay("Dim", Color.Black, SortingLayer.Overlay, 0);
        view.burstDark = view.Overlay("Burst", Dark, SortingLayer.Default, 995);
        view.AddMonsterUltimateLayer();
        view.whiteOverlay = view.Overlay("White", Color.White, SortingLayer.OnTop, -900);
        view.AddPrestige();
        return view;
    }

    /// <summary>
    /// Moves the origin to the middle and turns y upward: the boss's feet at (780, 1180) become
    /// (240, -220).
    /// </summary>
    static Vector3 ToWorld(Vector2 fromUpperLeft) => new(fromUpperLeft.X - 540, 960 - fromUpperLeft.Y, 0);

    Transform Node(string name, Vector3 at)
    {
        var node = new GameObject(name, Transform).Transform;
        node.LocalPosition = at;
        return node;
    }

    /// Seen only while the menu doesn't cover the battle.
    Transform AmongFighters(string name, Vector3 at)
    {
        var node = Node(name, at);
        node.SetParent(fighters.Transform);
        return node;
    }

    /// <summary>
    /// `away` is -1 for heroes and 1 for monsters, so that a miss lands behind them, to the left or
    /// to the right. Size grows with nearness: y 200 or higher gives 0.8, y -450 or lower 0.87, and
    /// the boss at -220 about 0.845.
    /// </summary>
    PositionCharacter Place(string name, Vector2 feet, int away)
    {
        var at = CurrencyManager.CalculateZPos(ToWorld(feet));
        var place = AmongFighters(name, at).GameObject.Add<PositionCharacter>();
        float size = float.Lerp(FarSize, NearSize, Math.Clamp((BackY - at.Y) / (BackY - FrontY), 0, 1));
        place.Transform.LocalScale = new(size, size, 1);
        // Hangs under the view and not under the place, whose scale would shrink the distance.
        place.missPosition = Node(name + " missed", at + new Vector3(MissDistance * away, 60, 0));
        return place;
    }

    /// <summary>
    /// Stays outside `fighters`, so ShowFighters doesn't fade what is made here.
    /// </summary>
    T Add<T>(string name, SortingLayer layer, float z) where T : Renderer, new()
    {
        var renderer = new GameObject(name, Transform).Add<T>();
        renderer.Layer = layer;
        renderer.Transform.LocalPosition = new(0, 0, z);
        return renderer;
    }

    /// <summary>
    /// Begins clear and switched off: Show switches it on, and Hide switches it off once it has
    /// faded. The size reaches 160 beyond the sides and 190 beyond top and bottom of a 1080 by 1920
    /// screen.
    /// </summary>
    SpriteRenderer Overlay(string name, Color color, SortingLayer layer, float z)
    {
        var overlay = Add<SpriteRenderer>(name, layer, z);
        (overlay.Sprite, overlay.Size, overlay.Color, overlay.Enabled) = (Sprite.White, new(1400, 2300), color.WithAlpha(0), false);
        return overlay;
    }

    /// Dark behind the fighters, with a threat at its edges.
    void AddMonsterUltimateLayer()
    {
        // At 995 it lies before the ground layers and the air but behind the fighters. The group's
        // alpha fades darkness and threat together, so the dark never gets past 0.75.
        monsterUltimateLayer = AmongFighters("Monster's ultimate", new(0, 0, 995)).GameObject.Add<CanvasGroup>();
        monsterUltimateLayer.Alpha = 0;
        monsterUltimateLayer.Transform.WorldPicture(null, size: new(1400, 2300), color: Dark.WithAlpha(0.75f), layer: SortingLayer.Default).Sprite = Sprite.White;
        monsterUltimateLayer.Transform.WorldPicture("effects/threat", new(0, ThreatY, -0.1f), ThreatSize, layer: SortingLayer.Default);
    }

    /// <summary>
    /// Relies on `background` having the same order as Layers, as Build makes it.
    /// </summary>
    void ShowBackground(string ground)
    {
        for (int i = 0; i < background.Length; i++) background[i].Sprite = Art.Sprite($"backgrounds/{ground}-{Layers[i]}");
        LivingGround.Show(ground, hangingMasks, air);
        AudioManager.Instance.ArrangeMusic(ground);
    }
}
