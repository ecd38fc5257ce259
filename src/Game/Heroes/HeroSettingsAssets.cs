/*
 * Gives HeroSettings extra properties for the animations, events, sounds, colour and sprites that
 * belong to a hero. Most of them go through Of, which builds a Found on first use and keeps it in
 * Known, so later reads cost little more than a lookup. Mask sprites and sounds asked for by name
 * are looked up on each call instead. Animations, events and sprites may be null and a sound may
 * be NONE, so callers must allow for both.
 */
using System.Collections.Concurrent;

namespace Trovanites.Game;

/// The pictures, moves and sounds that belong to a hero's settings.
public static class HeroSettingsAssets
{
    /// Found once for each figure.
    sealed class Found(HeroSettings hero, RigData data)
    {
        public readonly RigAnimation? Idle = data.Animation("idle"), Revive = data.Animation("revive"), Death = data.Animation("death"), Dead = data.Animation("dead"),
            FloatUp = data.Animation("float-up"), FloatDown = data.Animation("float-down"), Drop = data.Animation("drop");
        /// <summary>
        /// OfType drops the nulls: a rig with one of the two attacks gives an array of one, a rig
        /// with neither an empty array. Check the length before choosing from it.
        /// </summary>
        public readonly RigAnimation[] AutoAttacks = [.. new[] { data.Animation("attack"), data.Animation("attack2") }.OfType<RigAnimation>()];
        public readonly RigEvent? Hit = data.Event("hit"), Pause = data.Event("pause");
        public readonly AudioItem AutoAttack = SoundOf(hero, "NORMAL"), LightHit = SoundOf(hero, "IMPACT_LIGHT"), HeavyHit = SoundOf(hero, "IMPACT_HEAVY");
        public readonly Color Link = Color.Hex(hero.OrbChainLinkColor);
        public readonly Sprite? Orb = Art.Sprite("orbs/orb-" + hero.Key), FaintOrb = Art.Sprite($"orbs/orb-{hero.Key}-faint"), Ultimate = Art.Sprite("rail/ultimate-" + hero.Key);
    }

    /// <summary>
    /// The key is the rig and not the hero, so each hero needs a rig of his own: an entry takes its
    /// sounds, colour and orbs from the hero who asks first.
    /// </summary>
    static readonly ConcurrentDictionary<RigData, Found> Known = new();

    /// <summary>
    /// The hero is handed over as an argument so that the static lambda captures nothing and a read
    /// makes no closure. If two threads ask at once, two entries may be built, but one is kept and
    /// both get it.
    /// </summary>
    static Found Of(HeroSettings hero) => Known.GetOrAdd(RigData.Load(hero.Rig), static (data, hero) => new(hero, data), hero);

    /// <summary>
    /// Builds the name of an enum member: the key FOX and the name NORMAL look for SFX_FOX_NORMAL.
    /// Upper and lower case must match, and a hero without that sound gets NONE instead of an
    /// exception.
    /// </summary>
    static AudioItem SoundOf(HeroSettings hero, string name) => Enum.TryParse($"SFX_{hero.StringTableKey}_{name}", out AudioItem item) ? item : AudioItem.NONE;

    extension(HeroSettings hero)
    {
        public string HeroPrefabPath => hero.Rig;
        public RigData SkeletonDataAsset => RigData.Load(hero.Rig);
        public RigAnimation? IdleAnimationAsset => Of(hero).Idle;
        public RigAnimation? ReviveAnimationAsset => Of(hero).Revive;
        public RigAnimation? DeathAnimationAsset => Of(hero).Death;
        public RigAnimation? DeathIdleAnimationAsset => Of(hero).Dead;
        public RigAnimation? FloatUpAnimationAsset => Of(hero).FloatUp;
        public RigAnimation? FloatDownAnimationAsset => Of(hero).FloatDown;
        public RigAnimation? DropAnimationAsset => Of(hero).Drop;
        public RigAnimation[] AutoAttackAnimations => Of(hero).AutoAttacks;
        /// The moment at which an attack or cast hits.
        public RigEvent? HitEventAsset => Of(hero).Hit;
        public RigEvent? PauseEventAsset => Of(hero).Pause;

        public AssetReference<AudioManagerSettings> AudioSettingsReference => new("sounds/heroes/" + hero.Key);
        public AudioItem AutoAttackAudio => Of(hero).AutoAttack;
        public AudioItem LightHitAudio => Of(hero).LightHit;
        public AudioItem HeavyHitAudio => Of(hero).HeavyHit;
        /// One of the hero's family of sounds: "ORB3", "ULTIMATE".
        public AudioItem Sound(string name) => SoundOf(hero, name);

        public Color LinkColor => Of(hero).Link;
        public Sprite? OrbSprite => Of(hero).Orb;
        /// While he is down.
        public Sprite? HeroDeathOrbSprite => Of(hero).FaintOrb;
        public Sprite? UltimateSprite => Of(hero).Ultimate;
        /// By skin name: "mask1", "legend3", "cosmetic1".
        public Sprite? MaskSprite(string skin) => Art.Sprite($"masks/{hero.Key}-{skin}");
    }
}
