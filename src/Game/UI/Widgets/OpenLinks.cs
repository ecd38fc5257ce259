/*
 * Opens the link under a click on the object's text; a click beside any link does nothing.
 */
namespace Trovanites.Game;

public sealed class OpenLinks : Component, IPointerClick
{
    const string MailScheme = "mailto:";

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (GameObject.Get<Text>()?.LinkAt(e.Position) is not { Length: > 0 } link) return;
        // The link is written without its scheme, hence the prefix before comparing.
        if (MailScheme + link == EMAIL_URL) UIManager.OpenEmailUrl();
        else UIManager.OpenPage(link);
    }
}
