/*
 * Shows each easing as a dot that runs to and fro beside its name, and below them five motions
 * that repeat without end. Tweens are only started here; nothing in this class stops them.
 */
using System.Reflection;

namespace Trovanites.Gallery;

/// Every easing on its way, and the motions that are more than a way.
static class Motions
{
    public static void Build(Transform page)
    {
        float y = 800;
        // The rows come from the public static fields of Ease, so a further easing gets its row
        // without a change here.
        foreach (var field in typeof(Ease).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            Kit.Label(page, field.Name, new(-380, y), 24, 280).Align = TextAlign.Left;
            var dot = Kit.Picture(page, "orbs/orb-dog", new(-200, y), new(36, 36)).Rectangle;
            // Delay, time and distance are the same for all dots, so the differences seen between
            // them come from the easing.
            dot.AnchorXTo(440, 1.2f).Ease((Ease)field.GetValue(null)!).Delay(0.4f).Loops(-1, LoopType.Yoyo);
            y -= 36;
        }
        (string Name, Func<RectTransform, Tween> Make)[] swings =
        [
            ("punch", static t => t.PunchScale(new(0.5f), 0.5f)), ("shake", static t => t.ShakeAnchor(0.6f, new(30))),
            ("jump", static t => t.LocalJump(t.LocalPosition, 90, 2, 0.9f)), ("turn", static t => t.RotateBy(360, 0.8f)),
            ("path", static t => t.LocalPath([new(40, 60, 0), new(80, 0, 0), new(40, -60, 0)], 1.2f, closed: true).Relative()),
        ];
        for (int i = 0; i < swings.Length; i++)
        {
            var at = new Vector2(i * 200 - 400, -560);
            Kit.Label(page, swings[i].Name, at - new Vector2(0, 130), 28, 200);
            // The interval belongs to the sequence, so the half-second rest returns in each round.
            Tweens.Sequence().Append(swings[i].Make(Kit.Picture(page, "icons/gem", at).Rectangle)).Interval(0.5f).Loops(-1);
        }
    }
}
