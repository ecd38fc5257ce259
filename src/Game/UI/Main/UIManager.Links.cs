using System.Runtime.InteropServices;

namespace Trovanites.Game;

/// Pages, mail and the store.
partial class UIManager
{
    internal const string OwnPage = "page:";

    public static void OpenFeedbackUrl() => OpenPage(FEEDBACK_URL);
    public static void OpenDiscordUrl() => OpenPage(DISCORD_URL);
    public static void OpenFacebookUrl() => OpenPage(FACEBOOK_URL);
    public static void OpenInstagramUrl() => OpenPage(INSTAGRAM_URL);
    public static void OpenTwitterUrl() => OpenPage(TWITTER_URL);
    public static void OpenYoutubeUrl() => OpenPage(YOUTUBE_URL);
    public static void OpenNewsletterUrl() => OpenPage(NEWSLETTER_URL);
    public static void OpenRedditUrl() => OpenPage(REDDIT_URL);

    /// Shows the address too: not every computer has a mail program.
    public static void OpenEmailUrl()
    {
        PopUpManager.Living?.PlayAlertMessage(new(Language.Format("UI_WRITE_TO", "game", EMAIL_URL["mailto:".Length..])));
        OpenPage(GetSupportEmailUrl());
    }

    /// The game shows its own pages itself.
    public static void OpenPage(string url)
    {
        if (!url.StartsWith(OwnPage)) Application.OpenUrl(url);
        else PopUpManager.Show(PopupWindowType.WEB_FAQ, url[OwnPage.Length..]);
    }

    public static string MyEscapeURL(string url) => Uri.EscapeDataString(url);

    /// A mail to the support that already tells what it will ask for.
    public static string GetSupportEmailUrl()
    {
        string[] lines =
        [
            "--- INFORMATION FOR EASE OF SUPPORT. PLEASE DO NOT EDIT. ---",
            $"App Version : {Content.Game.VersionNumber}",
            $"Player ID : {AccountManager.UserId}",
            $"Device Model : {RuntimeInformation.OSArchitecture}",
            $"Operating System : {RuntimeInformation.OSDescription}",
            $"Memory (MB) : {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}",
        ];
        string body = "\n\n\n\n\n" + string.Concat(lines.Select(static l => l + Environment.NewLine));
        return $"{EMAIL_URL}?subject={MyEscapeURL("Trovanites Support")}&body={MyEscapeURL(body)}";
    }

    /// There is no way back into the game from here.
    public static void ShowVersionOutdated() => PluginAgent.Instance.callDialogBox(
        Language.Get("UI_VERSION_OUTDATED_TITLE", "game"), Language.Get("UI_VERSION_OUTDATED_DESC", "game"), Language.Get("UI_OK", "game"), static () =>
        {
            GameManager.Living?.SaveGame(false);
            Application.OpenUrl(APP_UPDATE_URL);
            Application.Quit();
        }, false);
}
