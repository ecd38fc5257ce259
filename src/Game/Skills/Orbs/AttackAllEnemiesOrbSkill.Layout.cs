/*
 * Sets up the projectiles and the wave of the dog's orb skill. Build makes one wave effect with
 * its pictures and hit effects and enters it in three of the visual sequences, timed backwards
 * from the moment of the hit. Wave makes the single pictures, which stay hidden until the effect
 * shows them.
 */
namespace Trovanites.Game;

partial class AttackAllEnemiesOrbSkill
{
    const float HitOfThree = 0.76f, HitOfFive = 1.24f;

    protected override Template<ProjectileEffect>?[] Shots =>
    [
        Thrown(),
        Thrown(1.3f, "skill-trail-fire"),
    ];

    internal override void Build()
    {
        base.Build();
        orbSkillEffect = new GameObject("Wave", Transform).Add<DogHeroOrbSkillEffect>();
        (orbSkillEffect.midPosition, orbSkillEffect.reversePosition, orbSkillEffect.endPosition) = (300, -120, 1300);
        (orbSkillEffect.duration, orbSkillEffect.pause, orbSkillEffect.endDuration) = (0.35f, 0.2f, 0.45f);
        orbSkillEffect.startPosition = new(-200, -110, -60);
        orbSkillEffect.spriteTransform = [Wave("skills/dog-3"), Wave("skills/dog-3")];
        orbSkillEffect.spriteTransform2 = [Wave("skills/dog-4"), Wave("skills/dog-4")];
        orbSkillEffect.spriteTransform3 = [Wave("skills/dog-5"), Wave("skills/dog-5")];
        // Two smaller waves, at 0.55 and 0.65 of full size, each with its own offset.
        orbSkillEffect.pack = [(Wave("skills/dog-5", 0.55f), new(-270, 130, -50)), (Wave("skills/dog-5", 0.65f), new(-440, -330, -70))];
        orbSkillEffect.hitEffects = Caster.AddEffects("skill-hit-heavy", "skill-bits-dog");
        orbSkillEffect.summitHitEffects = Caster.AddEffects("skill-burst", "skill-bits-dog");
        // Its burst comes with the hero's own blow.
        float before = orbSkillEffect.duration + orbSkillEffect.pause;
        // The wave needs 0.35 + 0.2 = 0.55 seconds before its burst, so it starts at 0.76 - 0.55 =
        // 0.21, and in the last sequence at 1.24 - 0.55 = 0.69. A new duration or pause moves the
        // start and leaves the hit where it is.
        visualEffectSequence[2].AddEffectSequence(HitOfThree - before, null, orbSkillEffect);
        visualEffectSequence[3].AddEffectSequence(HitOfThree - before, null, orbSkillEffect);
        visualEffectSequence[4].AddEffectSequence(HitOfFive - before, null, orbSkillEffect);
    }

    Transform Wave(string picture, float scale = 1)
    {
        var wave = Transform.WorldPicture(picture).GameObject;
        FighterEffect.Add(wave.Transform, "skill-wave-fire", 0, 1).PlaysWhenShown = true;
        // Grows to the given scale in 0.3 seconds, just within the effect's duration of 0.35.
        var growth = wave.Add<TransformScaleSubEffect>();
        (growth.targetTransform, growth.toScale, growth.duration) = (wave.Transform, new(scale), 0.3f);
        wave.SetActive(false);
        return wave.Transform;
    }
}
