/*
 * Runs the jester's ultimate. Slam plays the ground effect, starts both wipes and strikes the
 * heroes after 0.1 real seconds, as the second picture begins to show. Each wipe moves a mask off
 * its picture, then fades the picture and switches it off.
 */
namespace Trovanites.Game;

/// The jester's ultimate: two pictures are wiped over the heroes, then the blow falls.
partial class Monster
{
    static readonly Vector3 JESTER_BG_POSITION = new(-245, -140, 800), JESTER_BG_POSITION2 = new(465, -115, 800);
    const float FirstWipe = -520, SecondWipe = 130, WipeTime = 0.2f, WipeSoft = 0.3f, SecondAfter = 0.1f;

    void Slam(Character[] heroes)
    {
        jesterSlamGroundEffect?.PlayEffect();
        Wipe(jesterHitBg, JESTER_BG_POSITION, FirstWipe, 0);
        Wipe(jesterHitBg2, JESTER_BG_POSITION2, SecondWipe, SecondAfter);
        Tweens.AfterReal(SecondAfter, () => Jester_OnHitManual(heroes));
    }

    /// Both pictures go together, once the second one is seen.
    static void Wipe(SpriteRenderer? backdrop, Vector3 at, float way, float after)
    {
        if (backdrop == null) return;
        backdrop.Transform.Position = at;
        var mask = backdrop.HiddenBy!.Transform;
        mask.LocalPosition = Vector3.Zero;
        // For the first picture the steps are 0 + 0.2 + 0.1 and for the second 0.1 + 0.2 + 0, so
        // both start to fade at 0.3 seconds.
        Tweens.Sequence().Unscaled().Id(backdrop).Interval(after).Call(() =>
        {
            backdrop.GameObject.SetActive(true);
            backdrop.Color = backdrop.Color.WithAlpha(1);
        }).Append(mask.LocalMoveXTo(way, WipeTime)).Interval(SecondAfter - after).Append(backdrop.FadeTo(0, 0.4f)).Call(() => backdrop.GameObject.SetActive(false));
    }

    void Jester_OnHitManual(Character[] heroes)
    {
        for (int i = 0; i < heroes.Length; i++)
        {
            // A hero may be gone since the slam began. The indexes of the others stay as they are.
            if (!heroes[i].Exists()) continue;
            Attack(heroes[i], new(this, AttackType.Normal, AttackDamage) { Chain = OrbChain.MAX_POSSIBLE_CHAIN });
            // Heroes beyond the fourth are struck without an effect of their own.
            if (!jesterUltiHitEffect.HasIndex(i)) continue;
            jesterUltiHitEffect[i].Transform.Position = heroes[i].BodyPoint;
            jesterUltiHitEffect[i].PlayEffect();
        }
    }
}
