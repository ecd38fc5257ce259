/*
 * Sends a sprite over the monsters in three moves and deals the damage during the last. Init has
 * to come before PlayEffect, since the chain length chooses the sprites and the targets are taken
 * from it. PlayEffect sets the sprite to its start, runs the moves on one sequence and hides it at
 * the end, which frees it for another run.
 */
namespace Trovanites.Game;

/// Glides over the monsters, draws back and bursts through them. Its hit deals the skill's damage.
public sealed class DogHeroOrbSkillEffect : VisualEffect
{
    /// For chains of up to 3, of 4 and of 5 orbs. Free while hidden.
    public Transform[] spriteTransform = [], spriteTransform2 = [], spriteTransform3 = [];
    /// Ways along x.
    public float midPosition, reversePosition, endPosition;
    public float delay, duration, pause, endDuration;
    public Ease ease = Ease.Linear;
    public VisualEffect[] hitEffects = [];
    public Vector3 startPosition;

    Hero hero = null!;
    Character[] targets = [];
    int chainLength;
    float damageMultiplier;

    public void Init(Hero hero, Character[] enemies, int length, float dmg) => (this.hero, targets, chainLength, damageMultiplier) = (hero, enemies, length, dmg);

    public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        base.PlayEffect(onCompleteHandler, onTriggerHandler);
        var looks = chainLength switch { 5 => spriteTransform3, 4 => spriteTransform2, _ => spriteTransform };
        // The first hidden sprite is taken; if they are all in flight, the last one is used again.
        // Each array needs at least one entry, or looks[^1] throws.
        var shot = Array.Find(looks, static t => !t.GameObject.ActiveSelf) ?? looks[^1];
        var growth = shot.GameObject.Get<TransformScaleSubEffect>();
        shot.GameObject.SetActive(true);
        shot.Position = startPosition;
        growth?.Init();
        // A later chain must not change whom this one hits.
        var (targets, damage) = (this.targets, damageMultiplier);
        // The ways are relative and add up along x. The hit falls a third into the last move: with
        // a delay of 0.1, a duration of 0.3, a pause of 0.2 and an endDuration of 0.3 it comes at
        // 0.7 seconds.
        Tweens.Sequence().Id(this).Ease(ease).Interval(delay)
            .Append(shot.MoveXTo(midPosition, duration).Relative().Ease(Ease.OutQuad))
            .Append(shot.MoveXTo(reversePosition, pause).Relative().Ease(Ease.InQuad))
            .Append(shot.MoveXTo(endPosition, endDuration).Relative())
            .CallAt(delay + duration + pause + endDuration / 3, () => Hit(targets, damage))
            .OnComplete(() => shot.GameObject.SetActive(false));
        growth?.Play();
    }

    void Hit(Character[] targets, float damage)
    {
        for (int i = 0; i < targets.Length; i++)
        {
            // Targets beyond the number of hit effects get no burst but are still attacked.
            if (hitEffects.HasIndex(i))
            {
                hitEffects[i].Transform.Position = targets[i].BodyPoint;
                hitEffects[i].PlayEffect();
            }
            hero.Attack(targets[i], Character.AttackType.Skill, damage, Element.Neutral);
        }
    }
}
