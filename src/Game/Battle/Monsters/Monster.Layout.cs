/*
 * Builds a monster from its figure path. AddTemplates registers a template for each path, and
 * Build makes the object and calls the Add methods in an order that matters: AddFigure loads the
 * rig, and AddShots reads its bones, events and ultimate. Optional animations and events that the
 * rig lacks stay null, while missing shot pictures and sounds have fallbacks. The last part of the
 * path, the rank, decides on the wide bar, the timer and the jester's slam.
 */
namespace Trovanites.Game;

partial class Monster
{
    const float BarWidth = 172, LargeBarWidth = 196, ShotSpeed = 1300, UltimateShot = 1.7f;

    internal MonsterSpecies monsterSpecies;
    string path = "";
    Rig skeleton = null!;
    RigAnimation idleAnimation = null!;
    RigAnimation? spawnAnimation, deathAnimation, attackAnimation, ultimateAttackAnimation;
    RigEvent? shootEventData, chargeEventData;
    RigBone? targetBone;
    MonsterTimer? monsterTimer;
    ProjectileController projectileController = null!;
    ProjectileController? ultimateProjectileController;
    ParticleSystemEffect? chargeEffectsOnHero, trailEffectOnWeapon;
    /// <summary>
    /// A jester replaces this in AddSlam. InitMonster also uses it as his starting count.
    /// </summary>
    int ultimateAttackBaseCooldown = 4;
    bool hasUltimateAttack, showUltimateBlackLayer = true, ultimateAimCenter = true;
    BonePoint maskBoneFollower = null!, portalBoneFollower = null!;
    Transform? leaveEffectPoint;
    ParticleSystem? appearParticleSystem, deathParticleSystem;
    AudioItem attackAudio, ultimateAttackAudio;
    SpriteRenderer? jesterHitBg, jesterHitBg2;
    ParticleSystemEffect? jesterSlamGroundEffect;
    ParticleSystemEffect[] jesterUltiHitEffect = [];

    public MonsterSpecies Species => monsterSpecies;
    public Sprite? IconSprite { get; private set; }
    public string BossName => NameOf(path);
    public MonsterTimer? Timer => monsterTimer;
    public bool HasUltimateAttack => hasUltimateAttack;
    public Vector3 LeaveEffectPoint => leaveEffectPoint?.Position ?? BodyPoint;

    /// One template for each figure that an area may field.
    public static void AddTemplates(GameContent content)
    {
        // Wave groups may name the same figure, so Distinct keeps a path from being registered
        // twice.
        foreach (string path in content.AllAreaSettings.Concat(content.BeginnerAreaSettings).SelectMany(static a => a.MonsterWaveGroups).SelectMany(Paths).Distinct())
            Templates.Add(new Template<Monster>(path, () => Build(path)));
    }

    static IEnumerable<string> Paths(AreaSettings.MonsterWaveGroup g) =>
    [
        .. g.NormalMonsterPrefabPaths, .. g.SmallMonsterPrefabPaths, .. g.GoldenMonsterPrefabPaths, .. g.MiniBossPrefabPaths,
        g.BossPrefabPath, g.MaskMonsterPrefabPath, g.VoidMonsterPrefabPath, g.JesterMonsterPrefabPath,
    ];

    /// "monsters/reptile/norm01" is a "REPTILE_NORM01".
    static string KindOf(string path) => string.Join('_', path.Split('/').Skip(1)).ToUpperInvariant();
    /// <summary>
    /// "monsters/reptile/norm01" looks up "BOSS_REPTILE_NORM01", and "monsters/golden" looks up
    /// "BOSS_GOLDEN".
    /// </summary>
    internal static string NameOf(string path) => Language.Get("BOSS_" + KindOf(path), "game");

    /// `path`: "monsters/reptile/norm01", "monsters/golden".
    static Monster Build(string path)
    {
        string[] parts = path.Split('/');
        string rank = parts[^1];
        // A mini boss is known by the start of its rank, so "mboss01" counts, while the other
        // large ranks must match exactly.
        bool isMiniBoss = rank.StartsWith("mboss"), isLarge = isMiniBoss || rank is "boss" or "void" or "jester";
        var root = new GameObject(path);
        var monster = root.Add<Monster>();
        monster.path = path;
        // Only three-part paths name a species. "monsters/golden" keeps the enum's default, and a
        // middle part that is no species name makes the parse throw.
        if (parts.Length == 3) monster.monsterSpecies = Enum.Parse<MonsterSpecies>(parts[1], true);
        monster.statContainer = root.Add<StatModifierContainer>();
        // Must come before AddShots, which needs the skeleton, hasUltimateAttack and
        // chargeEventData.
        monster.AddFigure(path);
        monster.AddBars(isLarge ? LargeBarWidth : BarWidth, "kit/bar-boss");
        monster.AddShots(path, parts);
        monster.AddSounds();
        if (isLarge) monster.AddTimer();
        monster.showUltimateBlackLayer = !isMiniBoss;
        if (rank == "jester") monster.AddSlam();
        return monster;
    }

    void AddFigure(string path)
    {
        skeleton = new GameObject("Figure", Transform).Add<Rig>();
        skeleton.Load(RigData.Load(path));
        skeleton.Layer = SortingLayer.Characters;
        var data = skeleton.Data;
        // The one animation a rig must have: entrances read its duration. The four below may be
        // missing, and a rig without "ultimate" has no ultimate attack.
        idleAnimation = data.Animation("idle")!;
        (spawnAnimation, deathAnimation, attackAnimation, ultimateAttackAnimation) = (data.Animation("spawn"), data.Animation("death"), data.Animation("attack"), data.Animation("ultimate"));
        hasUltimateAttack = ultimateAttackAnimation != null;
        (shootEventData, chargeEventData) = (data.Event("shoot"), data.Event("charge"));
        targetBone = skeleton.Bone("aim");
        maskBoneFollower = BonePoint.Add(skeleton, "mask");
        portalBoneFollower = BonePoint.Add(skeleton, "portal");
        AddBody(skeleton.Transform, data.Height);
        // Set after AddBody, so that the clouds of limbo start and end at the body point.
        leaveEffectPoint = bodyPointTransform;
        appearParticleSystem = FighterEffect.Add(skeleton.Transform, "monster-appear", data.Height / 2);
        deathParticleSystem = FighterEffect.Add(skeleton.Transform, "monster-death", data.Height / 2);
        IconSprite = Art.Sprite($"rigs/{path}/icon");
    }

    void AddShots(string path, string[] parts)
    {
        var art = Art.In(Application.ContentFolder);
        string own = $"rigs/{path}/projectile", shared = $"rigs/monsters/{parts[1]}/projectile";
        // The figure's own picture wins, then that of its species, then the spark. For
        // "monsters/reptile/norm01" the second try is "rigs/monsters/reptile/projectile". For a
        // two-part path both tries are the same name.
        string picture = art.Find(own) != null ? own : art.Find(shared) != null ? shared : "effects/spark";
        var hand = BonePoint.Add(skeleton, "hand");
        // Both kinds of shot share the picture, the speed and the hand they leave from. Only name
        // and size differ, 1 against 1.7.
        ProjectileController Shots(string name, float size)
        {
            var shots = new GameObject(name, Transform).Add<ProjectileController>();
            shots.projectilePrefab = SkillShot.Template(picture, size, speed: ShotSpeed);
            shots.projectileSpawnTransform = hand.Transform;
            return shots;
        }
        projectileController = Shots("Shots", 1);
        if (hasUltimateAttack) ultimateProjectileController = Shots("Ultimate shots", UltimateShot);
        // These two strike each hero, the others all at once.
        ultimateAimCenter = monsterSpecies is not (MonsterSpecies.Fish or MonsterSpecies.Insect);
        // A rig without a "charge" event leaves both effects null.
        if (chargeEventData == null) return;
        chargeEffectsOnHero = FighterEffect.AddPlayed(Transform, "monster-charge", 0);
        trailEffectOnWeapon = FighterEffect.AddPlayed(hand.Transform, "monster-trail", 0);
    }

    void AddSounds()
    {
        // Sound names shorten two species: "monsters/reptile/norm01" asks for
        // "SFX_MONSTER_REPT_NORM01_ATTACK".
        string name = "SFX_MONSTER_" + KindOf(path).Replace("REPTILE", "REPT").Replace("AMPHIBIAN", "AMPH");
        attackAudio = Enum.TryParse(name + "_ATTACK", out AudioItem attack) ? attack : AudioItem.NONE;
        // A missing ultimate sound falls back to the attack sound, which may itself be NONE.
        ultimateAttackAudio = Enum.TryParse(name + "_ULTIMATE", out AudioItem ultimate) ? ultimate : attackAudio;
    }

    void AddTimer()
    {
        monsterTimer = GameObject.Add<MonsterTimer>();
        // Must be set before the timer's OnCreated runs, which subscribes to this monster's
        // OnActivated.
        monsterTimer.monster = this;
        var parent = uiContainer!.Transform;
        (monsterTimer.timerBar, _) = Bar(parent, "kit/bar-charge", LargeBarWidth, 22, -30);
        monsterTimer.timerText = new GameObject("Time", parent).Add<Text>();
        (monsterTimer.timerText.Size, monsterTimer.timerText.Layer) = (26, SortingLayer.Characters);
        monsterTimer.timerText.Transform.LocalPosition = new(0, -30, 0);
    }

    void AddSlam()
    {
        ultimateAttackBaseCooldown = Content.Jester.UltimateAttackBaseCooldown;
        jesterHitBg = Backdrop(new(720, 1100), FirstWipe);
        jesterHitBg2 = Backdrop(new(560, 1000), SecondWipe);
        jesterSlamGroundEffect = FighterEffect.AddPlayed(Transform, "monster-slam", 0);
        // One effect for each of the first four hero indexes. Jester_OnHitManual picks them by the
        // hero's place in the array.
        jesterUltiHitEffect = [.. Enumerable.Range(0, 4).Select(_ => FighterEffect.AddPlayed(Transform, "monster-slam", 0))];
    }

    /// In a scale in which what hides it is gone after `wipe`.
    SpriteRenderer Backdrop(Vector2 size, float wipe)
    {
        // Chosen so that a local move of `wipe` carries the mask across the picture's width and
        // its soft edge. For 720 and -520 the scale is 720 * 1.3 / 520 = 1.8, and 520 local units
        // become 936, which is 720 * 1.3.
        float scale = size.X * (1 + WipeSoft) / MathF.Abs(wipe);
        // The picture and its mask are sized in local units, so the scale set below brings them
        // back to the size asked for.
        size /= scale;
        var backdrop = Transform.WorldPicture("effects/slam", size: size, layer: SortingLayer.Default);
        backdrop.Transform.LocalScale = new(scale);
        backdrop.HiddenBy = new GameObject("Wipe", backdrop.Transform).Add<SpriteMask>();
        (backdrop.HiddenBy.Size, backdrop.HiddenBy.Soft) = (size, WipeSoft);
        backdrop.GameObject.SetActive(false);
        return backdrop;
    }
}
