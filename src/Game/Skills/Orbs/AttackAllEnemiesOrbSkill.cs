namespace Trovanites.Game;

/// The dog: one target, or a wave through all of them.
public sealed partial class AttackAllEnemiesOrbSkill : HeroOrbSkill<AttackAllEnemiesOrbSkill.AttackAllEnemiesOrbSkillData>
{
    public sealed class AttackAllEnemiesOrbSkillData : Row;

    const float SoundDelay = 0.2f;
    DogHeroOrbSkillEffect orbSkillEffect = null!;

    protected override string[] Texts(AttackAllEnemiesOrbSkillData row) => [SkillTexts.Percent(row.damageMultiplier)];

    /// The wave belongs to the sequences of the longer chains and strikes by itself.
    protected override void Begin(SkillActivation cast)
    {
        if (cast.skillData != null) orbSkillEffect.Init(Caster, Caster.EnemyTargetProvider.GetAllTargets(false), cast.Length, cast.damageMultiplier);
    }

    protected override void Strike(SkillActivation cast)
    {
        if (cast.skillData == null) Shoot(cast, Caster.OrbSkillCurrentTarget(cast.damageMultiplier), true);
        else Tweens.AfterReal(SoundDelay, Caster.PlayHeavyHitSound).Id(this);
    }
}
