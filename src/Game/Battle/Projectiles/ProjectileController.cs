/*
 * Sends shots from a fighter's hand to a target and shows the effects at both ends. Init must run
 * first, as it builds the pools that shots are drawn from. ShootProjectile packs the order into a
 * ProjectileEffect.Data and, after delayProjectileShoot, Shoot takes the shot already shown in the
 * hand or one from a pool and starts it. The effect raises the caller's callback on arrival and
 * then reports back to ProjectileEffect_OnTrigger, which shows the impact. Events of the skeleton
 * can put the next shot in the hand beforehand, held in prespawnedProjectileEffect until it is
 * shot or dropped.
 */
namespace Trovanites.Game;

/// Shoots for a fighter or a skill, and tells when a shot arrives.
public sealed partial class ProjectileController : Component
{
    const int PoolsAtLeast = 7, ShotsAtFirst = 4, ShotsPerFrame = 2;
    const float BeforeFighters = -50, DropDelay = 0.01f;

    /// The plain shot, and those of the numbers from 1 on; entries may be empty.
    public Template<ProjectileEffect>? projectilePrefab;
    public Template<ProjectileEffect>?[] otherProjectilePrefabs = [], alternateProjectilePrefabs = [];
    public Transform? projectileSpawnTransform;
    public Transform?[] otherProjectileSpawnTransforms = [];
    /// Seconds.
    public float delayProjectileShoot;
    /// What is seen where shots land, by the same numbers.
    public VisualEffect? projectileHitEffect;
    public VisualEffect?[] otherProjectileHitEffects = [];
    /// Several of the plain shot's impacts are seen at once.
    public Template<VisualEffect>? projectileHitPrefab;
    /// Seen at the hand with each shot.
    public VisualEffect? staticEffectOnSpawnPoint;
    /// Its events show the next shot in the hand, or drop it.
    public Rig? skeletonAnimation;
    public string prespawnEventName = "", deathEventName = "";

    /// <summary>
    /// Null while the hand is empty. What it holds is active, and so not free in the pool's eyes.
    /// </summary>
    ProjectileEffect? prespawnedProjectileEffect;
    RigEvent? prespawnEventData, deathEventData;
    RoundRobinGameObjectPool<ProjectileEffect>?[] projectilePools = [], alterProjectilePools = [];
    RoundRobinGameObjectPool<VisualEffect>? projectileHitPool;

    public void Init()
    {
        // The plain shot is number 0 and otherProjectilePrefabs[i] is number i + 1. With two
        // others, 0 to 2 are set and 3 to 6 stay null, which PoolOf answers with the plain shot.
        projectilePools = new RoundRobinGameObjectPool<ProjectileEffect>?[Math.Max(otherProjectilePrefabs.Length + 1, PoolsAtLeast)];
        projectilePools[0] = Pool(projectilePrefab);
        for (int i = 0; i < otherProjectilePrefabs.Length; i++) projectilePools[i + 1] = Pool(otherProjectilePrefabs[i]);
        alterProjectilePools = Array.ConvertAll(alternateProjectilePrefabs, Pool);
        // The test is true for any effect, so an impact may be handed out again while it still
        // shows.
        if (projectileHitPrefab != null) projectileHitPool = new(projectileHitPrefab, ShotsAtFirst, static _ => true, Transform, allocatedCapacity: ShotsPerFrame);
        if (skeletonAnimation == null) return;
        prespawnEventData = skeletonAnimation.Data.Event(prespawnEventName);
        deathEventData = skeletonAnimation.Data.Event(deathEventName);
        // Without either event in the skeleton's data there is nothing to listen for.
        if (prespawnEventData != null || deathEventData != null) skeletonAnimation.OnEvent += AnimationState_Event;
    }

    /// <summary>
    /// An inactive object counts as free, so a shot returns to its pool just by being switched off,
    /// as ProjectileEffect does at its end.
    /// </summary>
    RoundRobinGameObjectPool<ProjectileEffect>? Pool(Template<ProjectileEffect>? prefab) =>
        prefab == null ? null : new(prefab, ShotsAtFirst, static e => !e.GameObject.ActiveSelf, Transform, allocatedCapacity: ShotsPerFrame);

    void AnimationState_Event(RigTrack track, RigEvent moment)
    {
        if (moment == prespawnEventData) PrespawnProjectile();
        else if (moment == deathEventData) DestroyPrespawnedProjectile();
    }

    /// Shows the next shot in the hand.
    public void PrespawnProjectile()
    {
        // One shot at a time in the hand, and it is taken from the plain pool, whatever number is
        // shot later.
        if (prespawnedProjectileEffect != null || projectilePools[0] is not { } pool) return;
        prespawnedProjectileEffect = pool.GetObject();
        prespawnedProjectileEffect.Transform.SetParent(projectileSpawnTransform ?? Transform, keepWorld: false);
        prespawnedProjectileEffect.Transform.LocalPosition = Vector3.Zero;
        prespawnedProjectileEffect.GameObject.SetActive(true);
    }

    public void DestroyPrespawnedProjectile()
    {
        if (prespawnedProjectileEffect is not { } shot) return;
        // Emptied first, so that the next PrespawnProjectile can fill the hand again.
        prespawnedProjectileEffect = null;
        shot.GameObject.SetActive(false);
        shot.Transform.SetParent(Transform);
    }

    /// <summary>
    /// Wraps the one target in an array for the overload below; without a target the callback gets
    /// null.
    /// </summary>
    public void ShootProjectile(Vector3 targetPosition, Character? targetCharacter, Action<Character[]?>? onHitCallback,
        int chainLength = 0, bool otherHand = true, Vector3? origin = null, int alterProjectile = -1) =>
        ShootProjectile(targetPosition, targetCharacter == null ? null : [targetCharacter], onHitCallback, chainLength, otherHand, origin, alterProjectile);

    /// `onHitCallback` gets the targets when the shot arrives. `otherHand`: from the main hand, else from the place that belongs to `chainLength`.
    public void ShootProjectile(Vector3 targetPosition, Character[]? targetCharacters, Action<Character[]?>? onHitCallback,
        int chainLength = 0, bool otherHand = true, Vector3? origin = null, int alterProjectile = -1)
    {
        var data = new ProjectileEffect.Data
        {
            targetPosition = targetPosition,
            targetCharacters = targetCharacters,
            onHitCallback = onHitCallback,
            chainLength = chainLength,
            alterIndex = alterProjectile,
        };
        // Tied to this controller by its Id: if it is destroyed during the delay, the shot doesn't
        // start and its callback isn't raised.
        Tweens.AfterReal(delayProjectileShoot, () => Shoot(data, otherHand, origin)).Id(this);
    }

    void Shoot(ProjectileEffect.Data data, bool otherHand, Vector3? origin)
    {
        Vector3 from;
        // A shot in the hand goes first, even when chainLength or alterIndex name another
        // template.
        var shot = prespawnedProjectileEffect;
        if (shot != null)
        {
            shot.Transform.SetParent(Transform);
            from = shot.Transform.Position;
            prespawnedProjectileEffect = null;
        }
        else
        {
            shot = PoolOf(data.chainLength, data.alterIndex)?.GetObject();
            // chainLength is the index itself here, without the shift by one that prefabs and hit
            // effects have.
            var hand = otherHand ? projectileSpawnTransform : otherProjectileSpawnTransforms.ElementAtOrDefault(data.chainLength);
            // A BonePoint moves to its bone only when told to, so without this the shot would
            // start from an old place.
            hand?.GameObject.Get<BonePoint>()?.Refresh();
            // With no hand, the shot starts at its target, and the distance is zero.
            from = hand?.Position ?? data.targetPosition;
        }
        from = origin ?? from;
        // Both ends get the same shift in depth: a hand at Z 3 and a target at Z 0 become -47 and
        // -50. The length of the way is measured in X and Y and stays the same.
        from.Z += BeforeFighters;
        data.originPosition = from;
        data.targetPosition.Z += BeforeFighters;
        // Without any template the hit still counts, at once and with no picture.
        if (shot == null) { data.onHitCallback.Raise(data.targetCharacters); return; }
        shot.PlayEffect(data, null, ProjectileEffect_OnTrigger);
        PlayAt(staticEffectOnSpawnPoint, from, data.targetPosition);
    }

    /// A number without a template takes the plain shot.
    RoundRobinGameObjectPool<ProjectileEffect>? PoolOf(int chainLength, int alterProjectile) =>
        alterProjectilePools.ElementAtOrDefault(alterProjectile)
        ?? projectilePools.ElementAtOrDefault(chainLength) ?? projectilePools.FirstOrDefault();

    void ProjectileEffect_OnTrigger(VisualEffect<ProjectileEffect.Data> effect)
    {
        var data = effect.EffectData;
        // Number 2 takes entry 1; a missing entry shows no impact, as only number 0 falls back,
        // from the pool to the single effect.
        var impact = data.chainLength > 0 ? otherProjectileHitEffects.ElementAtOrDefault(data.chainLength - 1)
            : projectileHitPool?.GetObject() ?? projectileHitEffect;
        // The impact looks back to where the shot came from.
        PlayAt(impact, data.targetPosition, data.originPosition);
    }

    static void PlayAt(VisualEffect? effect, Vector3 place, Vector3 lookAt)
    {
        if (effect == null) return;
        effect.Transform.Position = place;
        effect.LookAtPosition = lookAt;
        effect.PlayEffect();
    }

    /// <summary>
    /// Scheduled a moment later instead of being done within the callback; OnDestroyed cancels it
    /// along with the shots still waiting for their delay.
    /// </summary>
    protected override void OnDisabled() => Tweens.AfterReal(DropDelay, DestroyPrespawnedProjectile).Id(this);
    protected override void OnDestroyed() => Tweens.Kill(this);
}
