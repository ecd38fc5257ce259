/*
 * Puts functions of the system agent on buttons and writes their answers into one text. Build
 * makes the page, adds this component to it, gives the buttons its methods or short lambdas, and
 * creates the message text last. The buttons act only when tapped, so Message is set before Show
 * first writes to it.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// What the game asks of the system, each on a button. The answers stand below.
sealed class VortilDemoScript : Component
{
    const string Key = "GALLERY", Icon = "mask_push_notification_icon_01";
    const int Id = 100;

    internal Text Message = null!;
    bool isLogging;

    static PluginAgent Agent => PluginAgent.Instance;

    void Show(object answer) => Message.Value = Text.Escape($"{answer}");

    public void OnDialogClicked() => Agent.callDialogBox("One button", "It answers however it is closed.", "Good", () => Show("Closed"), true);
    public void OnOptDialogClicked() => Agent.callDialogBox("Two buttons", "Which one?", "Yes", "No", isYes => Show(isYes), true);
    public void OnToastClicked() => Agent.callToast("A short line");
    public void OnShareClicked() => Agent.callShareDialog("Tell others", "They may like it too.", "Trovanites, a game of masks");

    public void OnNotificationClicked()
    {
        // The moment is absolute and in UTC, five seconds after the tap. Key is what
        // OnHasFiredClicked asks by, and Id is what "Forget it" clears by, so all three places
        // must share these constants.
        Agent.setNotification("Gallery", "Five seconds have passed", Clock.UtcNow.AddSeconds(5), Key, Id, Icon);
        Show("Minimise the window for five seconds");
    }

    public void OnHasFiredClicked() => Show(PluginAgent.hasNotificationAction(Key));

    public void OnLogClicked()
    {
        // Flips the flag first and passes on the new value, so the first tap sends true and shows
        // "Logging: True".
        Agent.setLogEnable(isLogging = !isLogging);
        Show($"Logging: {isLogging}");
    }

    public static VortilDemoScript Build() => Templates.Build(static () =>
    {
        var page = Kit.Page("System");
        var demo = page.GameObject.Add<VortilDemoScript>();
        // Eleven buttons fill three rows, at 840, 744 and 648, which keeps them clear of the
        // message that begins at 500.
        Kit.Buttons(page, 840,
            ("Dialog", demo.OnDialogClicked), ("Question", demo.OnOptDialogClicked), ("Toast", demo.OnToastClicked), ("Share", demo.OnShareClicked),
            ("Remind", demo.OnNotificationClicked), ("Has it fired?", demo.OnHasFiredClicked),
            ("Forget it", static () => PluginAgent.clearNotification(Id)), ("Forget all", static () => PluginAgent.clearNotification(false)),
            ("Language", () => demo.Show(PluginAgent.getCurrentLanguage())), ("Installed by", () => demo.Show(PluginAgent.getInstallSource())), ("Logging", demo.OnLogClicked));
        demo.Message = Kit.Message(page, 500);
        return demo;
    });
}
