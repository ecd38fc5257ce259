/*
 * Lays out one page of buttons, each of which plays a passing effect of the game. The sound and
 * pop-up managers come first, because the alert reaches its manager through a static instance. The
 * orb box, burst texts, notices and dialogue are built once and kept by the handlers, so repeated
 * taps reuse them.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// What the game shows for a moment.
static class Overlays
{
    public static void Build(Transform page)
    {
        new GameObject("Sounds").Add<AudioManager>();
        PopUpManager.Build();
        var orb = OrbInfoBox.Build(page, -330);
        var burst = TeamBurstTexts.Build(page);
        var notice = DisplayText.Build();
        var timed = DisplayTextWithTimer.Build();
        // Both notices are built without a parent, so they are hung under the page here and stay
        // hidden until a tap shows them.
        foreach (var piece in (ReadOnlySpan<Component>)[notice, timed])
        {
            piece.Transform.SetParent(page, false);
            piece.GameObject.SetActive(false);
        }
        notice.Rectangle.AnchoredPosition = new(270, 700);
        timed.Rectangle.AnchoredPosition = new(-450, 700);
        var dialog = DialogManager.Build(page);
        (string, Action)[] all =
        [
            ("Orb", () => { orb.ShowBoost("Golden rain", "Drops <hl>25</hl> coins over the battle, and ten times as many with luck"); orb.Toggle(true); }),
            ("Orb closes", () => orb.Toggle(false)),
            ("Damage", () => burst.PlayDamage(new(1.234e18), 2.5f)),
            ("Waves", () => burst.PlayWaves(12)),
            ("Alert", static () => PopUpManager.Instance.PlayAlertMessage(new("Not enough mask dust"))),
            ("Notices", () =>
            {
                notice.UpdateDisplayText("+4 orbs");
                notice.Show();
                timed.UpdateIconSprite(Art.Sprite("icons/gold"));
                timed.UpdateDisplayText("Gold x2");
                // The end is fixed at the tap, and the callback gives the seconds left: 65 at
                // first, 5 after a minute.
                double end = Clock.Real + 65;
                timed.Show(() => (float)(end - Clock.Real));
            }),
            ("Dialogue", () => dialog.SetDialogBox(-750, "Psst! Tokens in your pocket? My machine eats nothing else.", static () => { })),
        ];
        // Three columns: button 4 lands in column 1 of row 1, at (0, 440).
        for (int i = 0; i < all.Length; i++) page.TextButton(all[i].Item1, -350 + i % 3 * 350, 560 - i / 3 * 120, 330, 100, "secondary").OnClick += all[i].Item2;
        // The buttons were added after the dialogue, so it has to move behind them in the order of
        // siblings to cover them.
        dialog.Transform.SetAsLast();
    }
}
