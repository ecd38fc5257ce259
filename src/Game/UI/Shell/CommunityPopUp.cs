/*
 * Offers two buttons that open the Discord and Reddit pages; Build creates them, and ReadyThePop
 * attaches their handlers once the base has prepared the popup.
 */
namespace Trovanites.Game;

/// Where players meet.
public sealed class CommunityPopUp : PopUp
{
    internal ImageButton discordButton = null!, redditButton = null!;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        discordButton.OnClick += UIManager.OpenDiscordUrl;
        redditButton.OnClick += UIManager.OpenRedditUrl;
    }

    public static CommunityPopUp Build() => PopUpFrame.Small<CommunityPopUp>(Language.Get("UI_COMMUNITY", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_POPUP_COMMUNITY_DESC", "game"), 0, -285, TextKind.Number, width: 720, height: 120);
        pop.discordButton = pop.Panel.TextButton("Discord", 0, -420, 720, 126, "secondary");
        pop.redditButton = pop.Panel.TextButton("Reddit", 0, -558, 720, 126, "secondary");
    });
}
