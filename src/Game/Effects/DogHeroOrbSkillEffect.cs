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
    public VisualEffect[] hitEffects = [], summitHitEffects = [];
    public Vector3 startPosition;
    /// Runs along with a chain of 5, each a little later than the one before.
    public (Transform Animal, Vector3 Start)[] pack = [];

    const float PackStep = 0.07f;

    Hero hero = null!;
    Character[] targets = [];
    int chainLength;
    float damageMultiplier;

    public void Init(Hero hero, Character[] enemies, int length, float dmg) => (this.hero, targets, chainLength, damageMultiplier) = (hero, enemies, length, dmg);

    public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        base.PlayEffect(onCompleteHandler, onTriggerHandler);
        var looks = chainLength switch { 5 => spriteTransform3, 4 => spriteTransform2, _ => spriteTransform };
        // A later chain must not change whom this one hits.
        var (targets, length, damage, marks) = (this.targets, chainLength, damageMultiplier, chainLength == 5 ? summitHitEffects : hitEffects);
        Run(Array.Find(looks, static t => !t.GameObject.ActiveSelf) ?? looks[^1], startPosition, delay)
            .CallAt(delay + duration + pause + endDuration / 3, () => Hit(targets, length, damage, marks));
        if (chainLength != 5) return;
        for (int i = 0; i < pack.Length; i++) Run(pack[i].Animal, pack[i].Start, delay + PackStep * (i + 1));
    }

    Sequence Run(Transform animal, Vector3 start, float after)
    {
        var growth = animal.GameObject.Get<TransformScaleSubEffect>();
        animal.GameObject.SetActive(true);
        animal.Position = start;
        growth?.Init();
        growth?.Play();
        return Tweens.Sequence().Id(this).Ease(ease).Interval(after)
            .Append(animal.MoveXTo(midPosition, duration).Relative().Ease(Ease.OutQuad))
            .Append(animal.MoveXTo(reversePosition, pause).Relative().Ease(Ease.InQuad))
            .Append(animal.MoveXTo(endPosition, endDuration).Relative())
            .OnComplete(() => animal.GameObject.SetActive(false));
    }

    void Hit(Character[] targets, int length, float damage, VisualEffect[] marks)
    {
        for (int i = 0; i < targets.Length; i++)
        {
            if (marks.HasIndex(i))
            {
                marks[i].Transform.Position = targets[i].BodyPoint;
                marks[i].PlayEffect();
            }
            hero.Strike(targets[i], length, damage);
        }
    }
}
