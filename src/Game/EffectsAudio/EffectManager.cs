/*
 * Hands out effects for places in the world. init makes the one void warp and the pool of mask
 * drops under this manager, so it has to run before either is asked for. The other Create methods
 * return null, and callers have to be ready for that, as the void warp is with its stars.
 */
namespace Trovanites.Game;


/// Effects that can be had at any place.
public partial class EffectManager : MonoSingleton<EffectManager>
{
    VoidWarpEffect voidWarp = null!;
    RoundRobinGameObjectPool<ItemDropInGame> newMaskDrops = null!;

    protected override void init()
    {
        base.init();
        // Made once and inactive. Each caller gets this same object, so two warps cannot run side
        // by side, and whoever plays it has to activate it.
        voidWarp = VoidWarpEffect.Template.Create(Transform, active: false);
        // The pool takes an inactive drop for a free one, so hiding a drop is what gives it back.
        newMaskDrops = new(ItemDropInGame.Template("new-mask", "icons/new-mask", false), 4, static d => !d.GameObject.ActiveSelf, Transform);
    }

    /// There is only one, hidden until it is played.
    public VoidWarpEffect CreateVoidWarpEffect() => voidWarp;
    public GameObject? CreateVoidWarpStarsEffect(Vector3 position) => null;

    /// Whoever takes it hides it when it has arrived.
    public ItemDropInGame CreateNewMaskDropEffect(Vector3 position)
    {
        // A drop may come back from an earlier flight with another place and size, so both are set
        // before it is shown. Activating it also marks it as taken.
        var drop = newMaskDrops.GetObject();
        (drop.Transform.Position, drop.Transform.LocalScale) = (position, Vector3.One);
        drop.GameObject.SetActive(true);
        return drop;
    }

    public ParticleSystem? CreateStaticChainEffect(Vector3 position) => null;
    public GameObject? CreateHeroUltiMaxChargeEffect(Vector3 position, Transform? parent) => null;
    public GameObject? CreatePrestigeSelectHeroEffect(Vector3 position) => null;
    public ParticleSystemEffect? CreateShieldBrokeDmgEffect(Vector3 position) => null;
    public GameObject? CreateMonsterMaskBreakEffect(Monster? monster, Vector3 position) => null;

    public GameObject? CreateUIBossMaskBreakEffect(MonsterSpecies species, Transform at, bool isJester) => null;

    /// Clouds that monsters travel in between battle and limbo.
    public ParticleSystem? CreateBossEnterLimbo(Vector3 position) => null;
    public ParticleSystem? CreateMiniBossEnterLimbo(Vector3 position) => null;
    public ParticleSystem? CreateMiniBossEnterLimbo2(Vector3 position) => null;
    public ParticleSystem? CreateNormalMonsterExitLimbo(Vector3 position) => null;
    public Transform? CreateStageTransitionEffect(Vector3 position) => null;

    public enum PetSkillEffects
    {
        /// <summary>
        /// The values count up from Stun = 0 to Astral = 20, so a name put in between shifts those
        /// after it.
        /// </summary>
        Stun, Frost, Burn, Static, Damage, Heal, Shield, Critical, Ulti, Dodge, Speed, Revive, Yellow, Red, PowerOrb, SoulOrb, PowerOrbUI, SoulOrbUI, OrbSpeed, Fairy, Astral,
    }

    public GameObject? CreateConditionEffectProjectile(Vector3 position, PetSkillEffects condition) => null;
    public GameObject? CreateConditionEffect(Vector3 position, PetSkillEffects condition) => null;
    /// When a chain of two or more fires.
    public GameObject? CreateHeroOrbSkillActivatedEffect(Vector3 position, Transform parent) => null;
}
