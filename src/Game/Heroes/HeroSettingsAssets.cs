using System.Collections.Concurrent;

namespace Trovanites.Game;

/// The pictures, moves and sounds that belong to a hero's settings.
public static class HeroSettingsAssets
{
    /// For each figure, so that a fight needn't look its moves up again.
    sealed record Moves(RigData Data)
    {
        public readonly RigAnimation? Idle = Data.Animation("idle"), Revive = Data.Animation("revive"), Death = Data.Animation("death"), Dead = Data.Animation("dead"),
            FloatUp = Data.Animation("float-up"), FloatDown = Data.Animation("float-down"), Drop = Data.Animation("drop");
        public readonly RigAnimation[] AutoAttacks = [.. new[] { Data.Animation("attack"), Data.Animation("attack2") }.OfType<RigAnimation>()];
        public readonly RigEvent? Hit = Data.Event("hit"), Pause = Data.Event("pause");
    }

    static readonly ConcurrentDictionary<RigData, Moves> Known = new();

    static Moves MovesOf(HeroSettings hero) => Known.GetOrAdd(RigData.Load(hero.Rig), static data => new(data));

    extension(HeroSettings hero)
    {
        public string HeroPrefabPath => hero.Rig;
        public RigData SkeletonDataAsset => RigData.Load(hero.Rig);
        public RigAnimation? IdleAnimationAsset => MovesOf(hero).Idle;
        public RigAnimation? ReviveAnimationAsset => MovesOf(hero).Revive;
        public RigAnimation? DeathAnimationAsset => MovesOf(hero).Death;
        public RigAnimation? DeathIdleAnimationAsset => MovesOf(hero).Dead;
        public RigAnimation? FloatUpAnimationAsset => MovesOf(hero).FloatUp;
        public RigAnimation? FloatDownAnimationAsset => MovesOf(hero).FloatDown;
        public RigAnimation? DropAnimationAsset => MovesOf(hero).Drop;
        public RigAnimation[] AutoAttackAnimations => MovesOf(hero).AutoAttacks;
        /// The moment at which an attack or cast hits.
        public RigEvent? HitEventAsset => MovesOf(hero).Hit;
        public RigEvent? PauseEventAsset => MovesOf(hero).Pause;

        public AudioItem AutoAttackAudio => hero.Sound("NORMAL");
        public AudioItem LightHitAudio => hero.Sound("IMPACT_LIGHT");
        public AudioItem HeavyHitAudio => hero.Sound("IMPACT_HEAVY");
        /// One of the hero's family of sounds: "ORB3", "ULTIMATE".
        public AudioItem Sound(string name) => Enum.TryParse($"SFX_{hero.StringTableKey}_{name}", out AudioItem item) ? item : AudioItem.NONE;

        public Color LinkColor => Color.Hex(hero.OrbChainLinkColor);
        public Sprite? OrbSprite => Art.Sprite("orbs/orb-" + hero.Key);
        /// While he is down.
        public Sprite? HeroDeathOrbSprite => Art.Sprite($"orbs/orb-{hero.Key}-faint");
        public Sprite? UltimateSprite => Art.Sprite("portraits/" + hero.Key);
        /// By skin name: "mask1", "legend3", "cosmetic1".
        public Sprite? MaskSprite(string skin) => Art.Sprite($"masks/{hero.Key}-{skin.Replace("mask", "").Replace("cosmetic1", "feast").Replace("cosmetic2", "season")}");
    }
}
