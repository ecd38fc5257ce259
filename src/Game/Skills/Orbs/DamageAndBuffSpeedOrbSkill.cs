using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The cat: a flurry of knives, and she grows faster.
public sealed partial class DamageAndBuffSpeedOrbSkill : HeroOrbSkill<DamageAndBuffSpeedOrbSkill.DamageAndBuffSpeedOrbSkillData>
{
    public sealed class DamageAndBuffSpeedOrbSkillData : Row
    {
        public float speedBuffMultiplier, speedDuration, buffDamageMultiplier;
    }

    Transform originPos = null!;

    protected override string[] Texts(DamageAndBuffSpeedOrbSkillData row) =>
        [SkillTexts.Percent(row.damageMultiplier), SkillTexts.Percent(row.speedBuffMultiplier), SkillTexts.Number(row.speedDuration), SkillTexts.Percent(row.buffDamageMultiplier)];

    /// Hits in the animation for chains of this length; they share the damage.
    static int HitsOf(int length) => length switch { >= 5 => 5, >= 3 => 2, _ => 1 };

    protected override void Begin(SkillActivation cast) => cast.attackTarget = PickTarget(cast);

    protected override void Strike(SkillActivation cast)
    {
        if (cast is { skillData: { } row, hitCount: 0 })
            Caster.ApplyBuff(BuffType.SpeedCat, new StatModifier(Stat.AttackSpeedIncrease, row.speedBuffMultiplier), row.speedDuration);
        if (cast.attackTarget is not { } target) Miss(cast, true);
        else if (cast.skillData == null) projectileController.ShootProjectile(target.BodyPoint, target, cast.Projectile_OnHit, cast.Length, otherHand: false);
        else
        {
            var (from, to, look) = WayOf(cast.Length, cast.hitCount);
            projectileController.ShootProjectile(target.BodyPoint + new Vector3(0, to, 0), target,
                cast.Projectile_OnHit, cast.Length, false, originPos.Position + new Vector3(0, from, 0), look);
        }
    }

    /// How far above origin and target a knife flies, and which look it has; -1 for the chain's own.
    static (float From, float To, int Look) WayOf(int length, int hit) => length >= 5
        ? hit switch { 1 => (-10, -20, 2), 2 => (-100, -70, 3), _ when hit % 2 == 1 => (10, 20, hit + 1), _ => (100, 70, -1) }
        : hit switch { 0 => (80, -50, -1), 1 => (-80, -50, length - 3), _ when hit % 2 == 1 => (-10, -20, length + hit - 4), _ => (10, -20, -1) };

    /// The next chain would cut off the knives that are still to come.
    protected override void End(SkillActivation cast)
    {
        if (cast.hitCount >= HitsOf(cast.Length)) base.End(cast);
    }

    protected override void Projectile_OnHit(SkillActivation cast, Character[]? targets)
    {
        float multiplier = cast.damageMultiplier;
        if (cast.Length >= 5) multiplier += cast.skillData!.buffDamageMultiplier * Caster.StatContainer.GetBuffsCount;
        foreach (var target in targets ?? [])
            if (target is { CurrentState: Character.State.Alive }) Caster.Strike(target, cast.Length, multiplier / HitsOf(cast.Length));
        PlayHitSound(cast);
    }
}
