/*
 * Builds small pop-ups of one text and one button, on top of Small, whose corner button gives way
 * to a wide one.
 */
namespace Trovanites.Game;

partial class PopUpFrame
{
    const float ButtonHeight = 130;

    /// Some words and the one button that closes it. Texts by key, from the sheet "game".
    public static T Message<T>(string title, string words, string button = "UI_POPUP_BUTTON_OKAY", Action<T, Text>? build = null) where T : PopUp, new() =>
        Small<T>(Language.Get(title, "game"), pop =>
    {
        // At the usual height of 680 this leaves 680 - 214 - 130 - 108 = 228 for the words, which
        // end 36 above the button.
        float room = pop.popMain.Size.Y + ContentY - ButtonHeight - 3 * Margin;
        pop.closeButton!.GameObject.Destroy();
        pop.closeButton = pop.Panel.TextButton(Language.Get(button, "game"), 0, Margin + ButtonHeight / 2 - pop.popMain.Size.Y + Margin / 2, 420, ButtonHeight);
        var text = pop.Panel.Label(words == "" ? "" : Language.Get(words, "game"), 0, ContentY - Margin / 2 - room / 2,
            new(38, Font.Bold, Color.White), width: pop.popMain.Size.X - 4 * Margin, height: room);
        build?.Invoke(pop, text);
    });
}
