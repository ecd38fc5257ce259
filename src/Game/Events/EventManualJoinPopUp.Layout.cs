/*
 * Adds to the common event window a line for the duration and three buttons in one and the same
 * place, of which Show leaves a single one active.
 */
namespace Trovanites.Game;

partial class EventManualJoinPopUp
{
    static readonly Color JoinedGround = Color.Hex("#3F8F4A"), JoinedWords = Color.Hex("#F3FFE8");

    public static Func<PopUp> Of(EventCode code) => Of<EventManualJoinPopUp>(code, static pop =>
    {
        // Empty until UpdateToOpenUI fills it. It lies below the description's plate, which ends
        // at -660 - 105 = -765.
        pop.eventDurationText = pop.Panel.Label("", 0, -797, TextKind.Note, Palette.Soft, width: PanelWidth);
        pop.joinButton = pop.Panel.TextButton(Words("UI_EVENT_JOIN"), 0, -890);
        pop.joinedButton = pop.Panel.TextButton(Words("UI_EVENT_JOINED"), 0, -890, look: "secondary");
        pop.eventEndButton = pop.Panel.TextButton(Words("UI_EVENT_END"), 0, -890, look: "secondary");
    });
}
