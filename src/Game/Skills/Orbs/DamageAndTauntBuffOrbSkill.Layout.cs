/*
 * Sets up the shots and the four pictures of the staff that SwingStaff later moves, all hidden at
 * scale zero until then.
 */
namespace Trovanites.Game;

partial class DamageAndTauntBuffOrbSkill
{
    protected override Template<ProjectileEffect>?[] Shots =>
    [
        Thrown(),
        Thrown(1.4f, "skill-trail-fire"),
        Strike(1),
        Strike(1.5f),
        Strike(2),
    ];

    /// The staff does the rest.
    static Template<ProjectileEffect> Strike(float size) => SkillShot.Template("effects/streak", size, 0, "skill-trail-fire", 5000);

    internal override void Build()
    {
        base.Build();
        // The order matters: SwingStaff takes the end at 0 or 2 and the strike right after it.
        staffSprites = [Art.Sprite("skills/staff-3-end"), Art.Sprite("skills/staff-3"), Art.Sprite("skills/staff-5-end"), Art.Sprite("skills/staff-5")];
        animationReference4 = Animation("orb4");
        for (int i = 0; i < staff.Length; i++)
        {
            var hand = new GameObject("Staff", Transform).Transform;
            hand.LocalPosition = new(40, 130, i - 20);
            hand.LocalScale = Vector3.Zero;
            staff[i] = hand.GameObject.Add<TransformScaleSubEffect>();
            (staff[i].targetTransform, staff[i].duration) = (hand, 0.08f);
            // Raised by half its length, 191.5, so that the hand turns and scales it at the lower
            // end. Alpha falls from 1 to 0.25.
            staffRenderers[i] = hand.WorldPicture(null, new(0, StaffLength / 2, 0), color: Color.White.WithAlpha(1 - 0.25f * i));
        }
    }
}
