/*
 * Runs one pet figure: its idle motion, the show before its skill and the moment the skill
 * strikes. PlayActivateSkillEffect raises IsActivated and starts a timed sequence, which calls
 * ParticleMoveEffect to send the projectiles, and an arrival leads to Strike. Strike lowers
 * IsActivated, so one start gives at most one activation however many projectiles land. Idle and
 * skill tweens carry this component as their id, which lets them be finished or killed together;
 * the projectiles do not.
 */
namespace Trovanites.Game;

/// An equipped pet in the battle. It drifts near the heroes and sends off its skill when its orb was tapped.
public sealed partial class PetInGame : Component
{
    const float LeastSquash = 0.04f, MostSquash = 0.08f, SquashTime = 0.5f, LeastDrift = 18, MostDrift = 42, ShortestLap = 8, LongestLap = 14;
    const float Grown = 1.5f, GrowTime = 0.2f, SwellTime = 0.6f, SendTime = 0.9f, ShrinkTime = 0.4f;

    Transform petObject = null!, objectToScale = null!;
    SpriteRenderer petImage = null!, petGlowImage = null!;
    ParticleSystem petParticle = null!, orbSkillHitEffect = null!, familyBurst = null!;
    Vector3 initialPos;

    public Pet? AssignedPet { get; private set; }
    /// Its skill has begun and not struck yet.
    public bool IsActivated { get; private set; }
    public Vector3 BodyPosition => petObject.Position;
    /// <summary>
    /// Null without a pet or while the figure is inactive, else a square of 90 around the drifting
    /// body.
    /// </summary>
    public Rect? FaceArea => AssignedPet != null && GameObject.ActiveInHierarchy ? Rect.Around(new(BodyPosition.X, BodyPosition.Y), new(FaceSize)) : null;
    public Vector3 PositionOnCanvas => OrbsRailUIView.OnCanvas(BodyPosition);

    public void AssignPet(Pet? pet)
    {
        Tweens.Finish(this);
        AssignedPet = pet;
        if (pet == null) return;
        var colors = UIManager.GetPetColorSetting(pet.statType)!;
        petImage.Sprite = pet.Sprite;
        petGlowImage.Color = colors.particleGlowColor.WithAlpha(GlowAlpha);
        petParticle.StartColor = orbSkillHitEffect.StartColor = colors.particleGlowColor;
        familyBurst.StartColor = colors.glowColor;
    }

    public void PlayEffect()
    {
        float squash = EffectRandom.Range(LeastSquash, MostSquash), x = EffectRandom.Range(LeastDrift, MostDrift), y = EffectRandom.Range(LeastDrift, MostDrift);
        // The drift is centred on the position at the time of the call, so a figure that has
        // drifted must go through StopEffect first or its centre would wander.
        Vector3 wide = new(1 + squash, 1 - squash, 1), tall = new(1 - squash, 1 + squash, 1), home = Transform.Position;
        // The first tween leads from the resting scale to the wide one. The endless loop then goes
        // tall and back to wide, ending where it began, so it repeats without a jump.
        petObject.ScaleTo(wide, SquashTime).Id(this).OnComplete(() =>
            Tweens.Sequence().Append(petObject.ScaleTo(tall, SquashTime)).Append(petObject.ScaleTo(wide, SquashTime)).Loops(-1).Id(this));
        // The order of the corners crosses the middle twice per lap: up the right side, diagonally
        // to the lower left, up the left side and diagonally back, a lying figure of eight.
        Vector3[] corners = [home + new Vector3(x, -y, 0), home + new Vector3(x, y, 0), home + new Vector3(-x, -y, 0), home + new Vector3(-x, y, 0)];
        Transform.Path(corners, EffectRandom.Range(ShortestLap, LongestLap), closed: true).Loops(-1).Id(this);
        petParticle.Play();
    }

    public void StopEffect()
    {
        // Killed tweens leave scale and place wherever they were, so both are put back by hand.
        Tweens.Kill(this);
        petObject.LocalScale = objectToScale.LocalScale = Vector3.One;
        Transform.Position = initialPos;
    }

    public void PlayActivateSkillEffect()
    {
        // Needs an assigned pet. The flag has to be up before the sequence runs, since Strike does
        // nothing without it.
        IsActivated = true;
        Tweens.Finish(this);
        orbSkillHitEffect.Play();
        AudioManager.Instance.PlayAudio(AssignedPet!.Settings.OrbSkillAudio);
        objectToScale.ScaleTo(Grown, GrowTime).Id(this);
        familyBurst.Play();
        familyBurst.Transform.LocalScale = Vector3.Zero;
        // The burst grows to 1 by 0.6 s and to 1.5 by 1.2 s. The projectiles leave at 0.9 s, in
        // the middle of the second swell, while the body shrinks back until 1.3 s.
        Tweens.Sequence().Append(familyBurst.Transform.ScaleTo(1, SwellTime).Ease(Ease.OutCubic)).Append(familyBurst.Transform.ScaleTo(Grown, SwellTime).Ease(Ease.InCubic))
            .CallAt(SendTime, ParticleMoveEffect).Insert(SendTime, objectToScale.ScaleTo(1, ShrinkTime)).Id(this);
    }

    /// The skill strikes with the first projectile that arrives.
    void ParticleMoveEffect()
    {
        if (AssignedPet is not { } pet) return;
        var skill = pet.ActiveSkill;
        // Dead monsters count as targets but get no mark, so the second list can be shorter; the
        // loop checks its length and goes without a mark beyond it.
        Vector3[] targets = GetPositions(skill.targetCharacter, true), marked = GetPositions(skill.staticEffectPosition, false);
        Transform? layer = LayerOf(skill.targetCharacter), markLayer = LayerOf(skill.staticEffectPosition);
        for (int i = 0; i < targets.Length; i++)
        {
            var mark = i < marked.Length ? skill.GetConditionEffect(marked[i], markLayer) : null;
            // The mark waits hidden at its place until the projectile with the same index arrives.
            mark?.SetActive(false);
            // The start point must be in the same space as the target, hence the canvas position
            // when there is a layer. Despite its name, projectileSpeed is used as the flight time.
            Send(skill.GetConditionEffectProjectile(layer == null ? BodyPosition : PositionOnCanvas, layer), targets[i], skill.projectileSpeed, () =>
            {
                mark?.SetActive(true);
                // A projectile outlives a change of pet, so a late one must not set off the skill
                // of the successor.
                if (AssignedPet == pet) Strike();
            });
        }
        // Without targets there is no arrival to call Strike, and the pet would stay activated.
        if (targets.Length == 0) Strike();
    }

    /// Without a projectile it is there at once.
    public static void Send(GameObject? projectile, Vector3 target, float duration, Action arrived)
    {
        if (projectile == null) arrived();
        else projectile.Transform.MoveTo(target, duration).Unscaled().OnComplete(() =>
        {
            projectile.SetActive(false);
            arrived();
        });
    }

    void Strike()
    {
        if (!IsActivated) return;
        // Clearing IsOrbSpawned lets GetPetsActiveSkill choose this pet again.
        IsActivated = AssignedPet!.IsOrbSpawned = false;
        AssignedPet.ActiveSkill.petInGame = this;
        AssignedPet.ActiveSkill.Activate();
    }

    /// Before the pet is taken off.
    public void CompleteSkillTrigger()
    {
        // Must come before AssignPet(null), because Strike reads the assigned pet. If the skill
        // has struck already or never began, Strike returns at once.
        Tweens.Finish(this);
        orbSkillHitEffect.Stop();
        Strike();
    }

    /// Behind the scene, or back into the battle.
    public void PrestigeLayering(bool on, float zPos)
    {
        Put(petImage, on, zPos, ImageZ);
        Put(petGlowImage, on, zPos, GlowZ);
        Put(petParticle, on, zPos, 0);
    }

    /// <summary>
    /// In front, each part goes back to the depth it was built with; behind, all share zPos.
    /// </summary>
    static void Put(Renderer part, bool isBehind, float zPos, float ownZ)
    {
        part.Layer = isBehind ? SortingLayer.Background : SortingLayer.Characters;
        part.Transform.SetLocalPositionZ(isBehind ? zPos : ownZ);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
