/*
 * Sets up the shots, the two animations the base does not load, the hit effects and the ring that
 * Begin plays for chains of 2.
 */
namespace Trovanites.Game;

partial class DebuffDamageAttackSkill
{
    protected override Template<ProjectileEffect>?[] Shots =>
    [
        Thrown(1, null, 2200),
        Thrown(1.3f, "skill-trail", 2200),
        Thrown(1.2f, "skill-trail", 2200),
        Thrown(1.4f, "skill-trail-feathers", 2200),
        SkillShot.Template("skills/gale", 1, 0, "skill-trail-feathers", 10000),
    ];

    internal override void Build()
    {
        // Makes the shooter and loads the animations for 1, 3 and 5.
        base.Build();
        (animationReference2, animationReference4) = (Animation("orb2"), Animation("orb4"));
        hitEffects = Caster.AddEffects("skill-hit-heavy", "skill-bits-eagle");
        var ring = Transform.WorldPicture("effects/ring", new(60, 130, -2), color: Caster.HeroSettings.LinkColor);
        ring.Blend = Blend.Additive;
        // Keeps the ring unseen until its effect scales it.
        ring.Transform.LocalScale = Vector3.Zero;
        shootWaveEffect = ring.GameObject.Add<TransformScaleSubEffect>();
        (shootWaveEffect.targetTransform, shootWaveEffect.toScale, shootWaveEffect.duration) = (ring.Transform, new(3), 0.45f);
    }
}
