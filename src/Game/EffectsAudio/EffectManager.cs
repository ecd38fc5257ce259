namespace Trovanites.Game;


/// Effects that can be had at any place.
public partial class EffectManager : MonoSingleton<EffectManager>
{
    public ParticleSystem? CreateStaticChainEffect(Vector3 position) => null;
    public GameObject? CreateHeroUltiMaxChargeEffect(Vector3 position, Transform? parent) => null;
    public GameObject? CreatePrestigeSelectHeroEffect(Vector3 position) => null;
    public ParticleSystemEffect? CreateShieldBrokeDmgEffect(Vector3 position) => null;
    public GameObject? CreateMonsterMaskBreakEffect(Monster? monster, Vector3 position) => null;

    /// Clouds that monsters travel in between battle and limbo.
    public ParticleSystem? CreateBossEnterLimbo(Vector3 position) => null;
    public ParticleSystem? CreateMiniBossEnterLimbo(Vector3 position) => null;
    public ParticleSystem? CreateMiniBossEnterLimbo2(Vector3 position) => null;
    public ParticleSystem? CreateNormalMonsterExitLimbo(Vector3 position) => null;
    public Transform? CreateStageTransitionEffect(Vector3 position) => null;

    public enum PetSkillEffects
    {
        Stun, Frost, Burn, Static, Damage, Heal, Shield, Critical, Ulti, Dodge, Speed, Revive, Yellow, Red, PowerOrb, SoulOrb, PowerOrbUI, SoulOrbUI, OrbSpeed, Fairy, Astral,
    }

    public GameObject? CreateConditionEffectProjectile(Vector3 position, PetSkillEffects condition) => null;
    public GameObject? CreateConditionEffect(Vector3 position, PetSkillEffects condition) => null;
    /// When a chain of two or more fires.
    public GameObject? CreateHeroOrbSkillActivatedEffect(Vector3 position, Transform parent) => null;
}
