/*
 * Makes the common look of event windows. Of returns a function, so nothing is built, and no title
 * looked up, before that is called. The texts stay empty here; ReadyThePop and the countdown fill
 * them.
 */
namespace Trovanites.Game;

partial class EventPopUp
{
    protected const float PanelWidth = 868;

    /// Picture, description and time left; `add` lays out the rest.
    public static Func<PopUp> Of<T>(EventCode code, Action<T>? add = null) where T : EventPopUp, new() => () => PopUpFrame.Middle<T>(Words(EventKind.Of(code).Texts + "TITLE"), pop =>
    {
        // Set first, because ReadyThePop finds the event by this code, and `add` may want it too.
        pop.EventCode = code;
        pop.Panel.Glow("effects/glow", 0, -385, 560, 400);
        pop.Panel.Picture(EventKind.Of(code).Picture, 0, -385, 280, 280).Bouncing();
        pop.descGround = pop.Panel.Plate(Palette.Ground, 0, -660, PanelWidth, 210);
        pop.descText = pop.Panel.Label("", 0, -632, TextKind.Name, width: PanelWidth - 80, height: 130);
        pop.countdownText = pop.Panel.Label("", 0, -730, TextKind.Note, width: PanelWidth - 80);
        add?.Invoke(pop);
    });
}
