/*
 * Hands out visual effects at a given position, most of them taken from `EffectPool`, which `init`
 * stocks through `FillPool`. The `Create...` methods choose a template, pass it to `Take` and send
 * the result through small helpers that tint it, flatten its depth or hang it under a parent.
 * `Take` can give null, the helpers pass that on, and callers must expect it. The void warp and
 * the mask drops are made in `init` outside that pool, so they can be had only after it has run.
 */
namespace Trovanites.Game;

/// Effects that can be had at any place. They hide themselves when they are over; null while none has been made.
public partial class EffectManager : MonoSingleton<EffectManager>
{
    /// <summary>
    /// `LimboZ` replaces the world depth before the effect is taken; `SoulZ` is a local depth, set
    /// afterwards under whatever parent the soul has.
    /// </summary>
    const float LimboZ = 950, SoulZ = 800;

    VoidWarpEffect voidWarp = null!;
    RoundRobinGameObjectPool<ItemDropInGame> newMaskDrops = null!;

    protected override void init()
    {
        base.init();
        FillPool();
        voidWarp = VoidWarpEffect.Template.Create(Transform, active: false);
        // The test tells a drop that its taker has hidden from one that is still on its way.
        newMaskDrops = new(ItemDropInGame.Template("icons/new-mask", false), 4, static d => !d.GameObject.ActiveSelf, Transform);
    }

    /// <summary>
    /// Null from the pool is passed on, and the position, in world space, is then not written.
    /// `active` goes to the pool as it is.
    /// </summary>
    static T? Take<T>(Template<T> effect, Vector3 position, bool active = true) where T : Component
    {
        var taken = EffectPool.Next(effect, active);
        taken?.Transform.Position = position;
        return taken;
    }

    /// <summary>
    /// Colours the root and its direct children, which is as deep as `EffectTemplates.Build` nests
    /// the parts. A part placed deeper would keep its own colour, and a child without particles is
    /// passed over.
    /// </summary>
    static ParticleSystem? Tinted(Template<ParticleSystem> effect, Vector3 position, Color color)
    {
        if (Take(effect, position) is not { } taken) return null;
        taken.StartColor = color;
        for (int i = 0; i < taken.Transform.ChildCount; i++) taken.Transform.Child(i).GameObject.Get<ParticleSystem>()?.StartColor = color;
        return taken;
    }

    /// <summary>
    /// The depth is local to the parent of the moment, so this has to come after a change of
    /// parent, as it does in `Under`.
    /// </summary>
    static ParticleSystem? Flat(ParticleSystem? effect)
    {
        effect?.Transform.SetLocalPositionZ(0);
        return effect;
    }

    /// Hides a change of the ground, also above the open menu, where no fighters are seen.
    T? OverScene<T>(T? effect) where T : Component
    {
        effect?.Transform.SetParent(Transform);
        return effect;
    }

    /// <summary>
    /// Takes the world position first, then the parent, then the parent's depth. Under an unrotated
    /// parent at Z 50 the effect ends at world Z 50, whatever Z `position` had.
    /// </summary>
    static GameObject? Under(Transform parent, Template<ParticleSystem> effect, Vector3 position)
    {
        var taken = Take(effect, position);
        taken?.Transform.SetParent(parent);
        return Flat(taken)?.GameObject;
    }

    /// <summary>
    /// These three write the colour at each take, since an instance that comes round again could
    /// otherwise show that of an earlier caller.
    /// </summary>
    public ParticleSystem? CreateTrailEffect(Vector3 position, Color color) => Tinted(trailEffect, position, color);
    public ParticleSystem? CreateTrailEffect2(Vector3 position, Color color) => Tinted(trailEffect2, position, color);
    public ParticleSystem? CreateBurstEffect(Vector3 position, Color color) => Tinted(burstEffect, position, color);
    public ParticleSystem? CreateOrbFeverScoreEffect(Vector3 position) => Take(orbFeverScoreEffect, position);

    public void CreateTalentUnlockEffect(Vector3 vec, Transform parent) => Under(parent, talentUnlockEffect, vec);
    public void CreateHeroesHitEffect(Vector3 position, Transform parent) => Under(parent, heroesHitEffect, position);
    /// When a chain of two or more fires.
    public GameObject? CreateHeroOrbSkillActivatedEffect(Vector3 position, Transform parent) => Under(parent, heroOrbSkillActivatedEffect, position);
    public GameObject? CreateHeroTalentPointEffect(Vector3 position, Transform parent) => Under(parent, heroLevelUpTalentPointEffect, position);
    public GameObject? CreateGodTalentUnlockEffect(Vector3 position, Transform parent) => Under(parent, godNewTalentEffect, position);
    /// <summary>
    /// Gives null until the whole pool is made, even if an instance of this effect is there
    /// already. The hero selection and the new skin below keep the same rule.
    /// </summary>
    public GameObject? CreateHeroUltiMaxChargeEffect(Vector3 position, Transform parent) =>
        EffectPool.AllLoaded ? Under(parent, heroUltiMaxChargeEffect, position) : null;

    /// In the effect's own colour unless told otherwise.
    public GameObject? CreatePrestigeBurstEffect(Vector3 position, Color? color) => Tinted(prestigeBurstEffect, position, color ?? Color.Hex(Violet))?.GameObject;

    public GameObject? CreatePrestigeSelectHeroEffect(Vector3 position) => EffectPool.AllLoaded ? Flat(Take(prestigeSelectHeroEffect, position))?.GameObject : null;
    public GameObject? CreateNewHeroSkinEffect(Vector3 position) => EffectPool.AllLoaded ? Flat(Take(newHeroSkinEffect, position))?.GameObject : null;

    /// <summary>
    /// Not sent through `Flat`, unlike the clouds below, because that would overwrite the depth
    /// chosen here.
    /// </summary>
    public ParticleSystem? CreateBossEnterLimbo(Vector3 position) => Take(bossEnterLimboEffect, position with { Z = LimboZ });
    /// Clouds that monsters travel in between battle and limbo.
    public ParticleSystem? CreateMiniBossEnterLimbo(Vector3 position) => Flat(Take(miniBossEnterLimboEffect, position));
    public ParticleSystem? CreateMiniBossEnterLimbo2(Vector3 position) => Flat(Take(miniBossEnterLimboEffect2, position));
    public ParticleSystem? CreateNormalMonsterExitLimbo(Vector3 position) => Flat(Take(normalMonsterLeaveLimboEffect, position));

    /// Whoever takes it hides it when it has arrived.
    public ItemDropInGame CreateNewMaskDropEffect(Vector3 position)
    {
        // Place, scale and depth are all written before the drop is activated, so it doesn't flash
        // up where its last flight ended or at a size left over from it.
        var drop = newMaskDrops.GetObject();
        (drop.Transform.Position, drop.Transform.LocalScale) = (position, Vector3.One);
        drop.Transform.SetLocalPositionZ(0);
        drop.GameObject.SetActive(true);
        return drop;
    }

    public GameObject? CreateGlowEffect(Vector3 position) => Flat(Take(newMaskDropGlowEffect, position))?.GameObject;
    public ParticleSystem? CreateStaticChainEffect(Vector3 position) => Take(staticChainEffect, position);
    /// Whoever moves it draws it over the screen.
    public Transform? CreateStageTransitionEffect(Vector3 position) => OverScene(Take(StageSweep.Template, position))?.Transform;

    /// There is only one, hidden until it is played.
    public VoidWarpEffect CreateVoidWarpEffect() => voidWarp;
    public GameObject? CreateVoidWarpStarsEffect(Vector3 position) => OverScene(Take(voidWarpStarsEffect, position))?.GameObject;

    /// <summary>
    /// The offset is added to the caller's position: (100, 200, 0) becomes (100, 150, -10). It
    /// comes back unplayed, as does the laser hit below.
    /// </summary>
    public ParticleSystemEffect? CreateShieldBrokeDmgEffect(Vector3 position) => Take(shieldBrokeDmgEffect, position + new Vector3(0, -50, -10));
    public ParticleSystemEffect? CreateTeamBurstLaserHitEffect(Vector3 position) => Take(teamBurstLaserHitEffect, position);

    /// Starts at no size, for the caller to grow.
    public Transform? CreateSoulTranscendEffect(Vector3 position)
    {
        var soul = Take(soulEffect, position)?.Transform;
        // The caller's Z is lost here. The scale is written at each take too, since a soul grown
        // before would otherwise return at its old size.
        soul?.SetLocalPositionZ(SoulZ);
        soul?.LocalScale = Vector3.Zero;
        return soul;
    }
}
