namespace Trovanites.Game;


/// Effects that can be had at any place.
public partial class EffectManager : MonoSingleton<EffectManager>
{
    public ParticleSystem? CreateStaticChainEffect(Vector3 position) => null;
    public GameObject? CreateHeroUltiMaxChargeEffect(Vector3 position, Transform? parent) => null;
    public GameObject? CreatePrestigeSelectHeroEffect(Vector3 position) => null;
    public ParticleSystemEffect? CreateShieldBrokeDmgEffect(Vector3 position) => null;
    public GameObject? CreateMonsterMaskBreakEffect(Monster? monster, Vector3 position) => null;
}
