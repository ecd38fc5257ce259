/*
 * Opens one window or menu tab, picked by name, in a sample game and hands it to
 * SampleGame.Photograph. Run turns the name into a window type, a tab or the exit code 1. The
 * coroutine Show then pauses the game, fills it with sample data and opens what was asked for.
 */
using Trovanites.Desktop;
using Trovanites.Game;
using Trovanites.Game.Tests;

namespace Trovanites.Gallery;

/// One window or tab of the game with sample data, on the screen or as a picture.
sealed class ShowWindow : Component
{
    PopUpManager.PopupWindowType? type;
    UIManager.MenuType tab;
    string? file;

    public static int Run(string name, string[] args)
    {
        // The name is tried as a window and as a tab, ignoring case. Where both enums know it the
        // window wins, because Show turns to the tab only while type is null.
        PopUpManager.PopupWindowType? type = Enum.TryParse(name, true, out PopUpManager.PopupWindowType window) ? window : null;
        if (Enum.TryParse(name, true, out UIManager.MenuType tab) || type != null)
            return SampleGame.Run(name, args, (guide, file) =>
            {
                var shown = guide.Add<ShowWindow>();
                (shown.type, shown.tab, shown.file) = (type, tab, file);
            });
        Console.Error.WriteLine($"There is no window or tab {name}");
        return 1;
    }

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.For(StartRoutine(SampleGame.Begin()));
        GameManager.Instance.TogglePause(true);
        Samples.Equip((EmbeddedServer)CurrentGame.Cloud);
        // What greets the player today would lie on a tab.
        yield return Wait.Until(static () => GameManager.Instance.IsStartGamePopUpCheckComplete || PopUpManager.Instance.popUpRunning);
        PopUpManager.Instance.TerminateAllPop();
        if (type is not { } window) OpenTab();
        else if (PopUpManager.IsKnown(window)) Samples.Open(window);
        else Log.Error($"{type} isn't built yet");
        SampleGame.Photograph(this, file);
    }

    void OpenTab()
    {
        UIManager.Instance.MenuButtons[(int)tab].ToggleLock(false);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)tab);
    }
}
