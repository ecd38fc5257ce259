/*
 * Carries what a hero is fitted out with: his settings, skills, skeleton, bars and effects. The
 * fields are internal so that code of the same assembly can fill them, while the public properties
 * only read. A nullable field may stay empty, and whoever uses it has to allow for that. The
 * settings and Impacts are declared non-null but start as null, so they must be set before the
 * first read.
 */
namespace Trovanites.Game;

/// What a template fills.
partial class Hero
{
    internal HeroSettings heroSettings = null!;
    internal HeroUltimateSkill? ultimateSkill;
    internal HeroOrbSkill? orbSkill;
    internal HeroPassiveSkill[] passiveSkills = [];
    internal MaxChainIncreasePassiveSkill? maxChainLengthPassiveSkill;
    internal LegendaryMaskHeroSkill[] legendMaskSkills = [];
    internal PersonaController? personaController;
    internal ProjectileController? projectileController;
    internal Rig? heroSkeleton;
    internal BonePoint? throwingHand;
    /// The bone that turns the throwing arm to its target.
    internal string targetBoneName = "";
    internal SpriteProgressBar? reviveBar, ultimateBar;
    internal SpriteShaderController? ultimateBarShaderController;
    internal GameObject? ultimateBarBackground, fullChargeBar;
    internal SpriteRenderer? ultiActiveBar;
    internal ParticleSystem? orbSkillActivatedEffect, ultiParticleBurstEffect;
    /// Dodge first, then damage and speed.
    internal ParticleSystemEffect[] buffEffects = [];
    internal ParticleSystemEffect? prestigeLandBasicZoneEffect;

    internal HeroImpacts Impacts { get; private set; } = null!;
    public Rig? SkeletonComponent => heroSkeleton;
    public ProjectileController? ProjectileController => projectileController;
    public PersonaController? PersonaController => personaController;
    public GameObject? UltimateBarBackground => ultimateBarBackground;
    public ParticleSystem? UltiParticleBurstEffect => ultiParticleBurstEffect;
    /// <summary>
    /// Hands out the array itself and no copy, so a caller who writes into it changes the hero's
    /// own skills.
    /// </summary>
    public HeroPassiveSkill[] PassiveSkills => passiveSkills;
    public MaxChainIncreasePassiveSkill? MaxChainLengthPassiveSkill => maxChainLengthPassiveSkill;
    public HeroUltimateSkill? UltimateSkill => ultimateSkill;
    public HeroOrbSkill? OrbSkill => orbSkill;
}
