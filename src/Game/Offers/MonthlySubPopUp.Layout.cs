/*
 * Lays out the subscription window and keeps the pieces in fields that UpdateContent fills. The
 * buy button and the subscribed group lie at the same place, and only one is shown at a time. The
 * thanks hang from the window itself rather than from the panel, because Celebrate hides popMain
 * before it shows them.
 */
namespace Trovanites.Game;

partial class MonthlySubPopUp
{
    /// <summary>
    /// ButtonY and TermY count up from the lower edge: the button lies at 218 - 1250 = -1032, so a
    /// new Height keeps its distance to the bottom.
    /// </summary>
    const float Height = 1250, ButtonY = 218, TermY = 92;

    Text descText = null!, smallDescText = null!, descText2 = null!, termText = null!, purchaseText = null!;
    internal ImageButton purchaseButton = null!, manageButton = null!;
    GameObject purchasedButton = null!, eventSlotBg = null!;
    RectTransform purchasedEffect = null!;

    public static MonthlySubPopUp Build() => PopUpFrame.Create<MonthlySubPopUp>("", 940, Height, static pop =>
    {
        var panel = pop.Panel;
        panel.Glow("reveal/rays", 0, -430, 800, 560).Color = Palette.Hint.WithAlpha(0.5f);
        panel.Picture("icons/pass", 0, -410, 330, 330);
        pop.eventSlotBg = EventNote(panel);
        pop.descText = panel.Label("", 0, -735, TextKind.Value, width: 800, height: 250);
        pop.smallDescText = panel.Label("", 0, -895, TextKind.Words, Palette.Gold, width: 800);
        pop.purchaseButton = panel.TextButton("", 0, ButtonY - Height, 700, 150, "price");
        pop.purchaseText = pop.purchaseButton.LabelOf();
        // As a child of the buy button it disappears with it. It lies under the price, which
        // UpdateContent raises to make room.
        pop.descText2 = pop.purchaseButton.Transform.Label("", 0, -29, TextKind.Words, width: 640);
        // Holds both the words and the manage button, so purchasedButton switches them together;
        // manageButton can still be hidden alone.
        var purchased = panel.Group("Subscribed", 0, ButtonY - Height);
        pop.purchasedButton = purchased.GameObject;
        purchased.Label(Words("UI_MONTHLY_SUB_ACTIVE"), 0, 72, TextKind.Amount, Palette.Good, width: 800);
        pop.manageButton = purchased.TextButton(Words("UI_MONTHLY_SUB_MANAGE"), 0, -20, 520, 110, "secondary");
        pop.termText = panel.Label("", 0, TermY - Height, TextKind.Note, width: 820, height: 70);
        pop.AddCelebration();
    });

    /// While the season's machine runs: what a subscriber gets there.
    static GameObject EventNote(Transform panel)
    {
        var note = panel.Plate(Palette.Raised, 0, -590, 640, 60);
        note.Transform.Label(Words("UI_MONTHLY_SUB_EVENT"), 0, 0, TextKind.Note, Color.White, width: 600);
        return note.GameObject;
    }

    void AddCelebration()
    {
        // Left visible here: ReadyThePop hides it, and Celebrate shows it again, which starts the
        // effect below.
        purchasedEffect = Transform.Group("Celebration");
        purchasedEffect.Glow("reveal/rays", 0, 0, 1000, 1000).Color = Palette.Gold.WithAlpha(0.8f);
        purchasedEffect.Picture("icons/pass", 0, 0, 460, 460);
        purchasedEffect.Label(Words("UI_MONTHLY_SUB_THANKS"), 0, -330, TextKind.Title, Palette.Gold, width: 1000);
        purchasedEffect.Effect("reward-light", playsWhenShown: true);
    }
}
