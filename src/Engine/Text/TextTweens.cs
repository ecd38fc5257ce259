/*
 * Animates a Text: its size, the number of letters shown, or a number written into it. Size and
 * counting go through Tweens.Make with a getter and a setter, while typing is a Tween of its own
 * that sets the whole text in Begin and then raises VisibleCharacters. For counting, the tween
 * runs a share from 0 to 1, and Counter turns it into a whole number.
 */
namespace Trovanites.Engine;

public static class TextTweens
{
    public static Tween FontSizeTo(this Text t, float size, float duration) => Tweens.Make(t, static t => t.Size, (t, v) => t.AnimateSize(v, size), size, duration);

    /// Shows `text` letter by letter. Its lines don't move meanwhile.
    public static Tween TypeTo(this Text t, string text, float charactersPerSecond) => Tweens.Add(new TypingTween(t, text, charactersPerSecond));

    /// Counts in whole numbers, written by `format` or as plain digits.
    public static Tween CountTo(this Text t, long from, long to, float duration, Func<long, string>? format = null)
    {
        var tween = Tweens.Make(new Counter(t, from, to, format), static c => c.Share, static (c, v) => c.Show(v), 1, duration);
        // Make was given the Counter as its subject, so the text is named as Target here, as
        // TypingTween does for itself.
        tween.Target = t;
        return tween;
    }

    sealed class Counter(Text text, long from, long to, Func<long, string>? format)
    {
        long? shown;
        public float Share { get; private set; }

        public void Show(float share)
        {
            Share = share;
            // At share 1 `to` is taken as it is, since a double can't hold every large long
            // exactly. From 10 to 20, a share of 0.26 gives 10 + Round(2.6) = 13.
            long now = share == 1 ? to : from + (long)Math.Round((to - from) * (double)share);
            // Steps that round to the same number neither call `format` nor set the text again.
            // `shown` starts as null, so the first number is written even if it is 0.
            if (now == shown) return;
            shown = now;
            text.Value = format?.Invoke(now) ?? now.ToString();
        }
    }

    sealed class TypingTween : Tween
    {
        readonly Text text;
        readonly string typed;
        readonly int count;

        public TypingTween(Text text, string typed, float speed)
        {
            (this.text, this.typed, Target) = (text, typed, text);
            count = Markup.Count(typed);
            // 40 characters at 20 per second take 2 seconds. A count of 0 gives a Lap of 0, which
            // Apply treats as finished instead of dividing by it.
            Lap = count / speed;
            Easing = Engine.Ease.Linear;
        }

        internal override void Begin() => text.Value = typed;

        internal override void Apply(double local, bool ends)
        {
            var (position, _) = Locate(local, ends);
            float share = Lap <= 0 ? 1 : Easing.At((float)(position / Lap));
            // The small addition keeps a product like 2.9999 from being cut down to 2.
            text.VisibleCharacters = share >= 1 ? int.MaxValue : (int)(count * share + 0.001f);
        }

        internal override void Rewind() => text.VisibleCharacters = 0;
    }
}
