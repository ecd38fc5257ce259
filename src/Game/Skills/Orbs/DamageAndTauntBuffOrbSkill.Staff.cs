/*
 * Aims, stretches and swings the staff, with three fading copies that trail behind it. Begin aims
 * it at the target, and the animation's staff event later calls SwingStaff, which reads that
 * angle. The tweens carry this skill as their id, and the copies are killed before the staff
 * itself fades.
 */
namespace Trovanites.Game;

/// The staff that strikes with the longer chains, and what the eye keeps of it.
partial class DamageAndTauntBuffOrbSkill
{
    const float StaffLength = 383, Longer = 1.25f, Swing = 100, SwingTime = 0.1f, Step = 0.025f, StepAngle = 25;

    /// The staff itself and three after-images, held at the lower end.
    readonly TransformScaleSubEffect[] staff = new TransformScaleSubEffect[4];
    readonly SpriteRenderer[] staffRenderers = new SpriteRenderer[4];
    /// For chains of 3 its end and its strike, and the same for longer ones.
    Sprite?[] staffSprites = [];
    RigAnimation? animationReference4;

    protected override RigAnimation? GetAnimationReferenceAsset(int orbChainLength) =>
        orbChainLength == 4 ? animationReference4 : base.GetAnimationReferenceAsset(orbChainLength);

    void AimStaff(Character? target)
    {
        if (target != null) staff[0].Transform.LookAtX2D(target.BodyPoint);
    }

    void SwingStaff(SkillActivation cast)
    {
        // Without a target the staff is measured to the boss's place.
        var to = cast.attackTarget?.BodyPoint ?? GameViewManager.Instance.bossMonsterPosition.ThisTransform.Position;
        // A target 766 away gives 766 / 383 * 1.25 = 2.5, so the staff reaches a quarter beyond
        // it.
        float size = Vector2.Distance(staff[0].Transform.Position.ToXY(), to.ToXY()) / StaffLength * Longer;
        int look = cast.Length == 3 ? 0 : 2;
        // Read before the swing starts, since the copies are placed relative to the aimed angle.
        var turn = staff[0].Transform.LocalEuler;
        var full = new Vector3(2, size, size);

        var sprite = staffRenderers[0];
        // The last swing left it faded to 0 and inactive.
        sprite.SetAlpha(1);
        sprite.Sprite = staffSprites[look + 1];
        staff[0].SetFromToScale(new(1.5f), full);
        staff[0].Init();
        staff[0].GameObject.SetActive(true);
        staff[0].Play();
        Tweens.Sequence().Id(this).Append(staff[0].Transform.RotateBy(-Swing, SwingTime)).Call(() => sprite.Sprite = staffSprites[look]).Interval(SwingTime)
            .Call(KillAfterImages).Append(sprite.FadeTo(0, SwingTime)).Call(() => staff[0].GameObject.SetActive(false));

        for (int i = 1; i < staff.Length; i++)
        {
            var image = staff[i];
            staffRenderers[i].Sprite = staffSprites[look + 1];
            image.SetFromToScale(full, full);
            // Copies start at 25, 50 and 75 degrees into the swing and turn by the remaining 75,
            // 50 and 25, so they end where the staff does, at 100.
            image.Transform.LocalEuler = turn - new Vector3(0, 0, StepAngle * i);
            image.Transform.RotateBy(-(Swing - StepAngle * i), Step * (i + 1)).Delay(SwingTime).Id(this);
            Tweens.After(Step * i, () =>
            {
                image.Init();
                image.Play();
            }).Id(this);
        }
    }

    void KillAfterImages()
    {
        for (int i = 1; i < staff.Length; i++) staff[i].Kill();
    }
}
