using Trovanites.Desktop;
using Trovanites.Game;
using Trovanites.Game.Tests;

namespace Trovanites.Gallery;

/// One window or tab of the game with sample data, on the screen or as a picture.
sealed class ShowWindow : Component
{
    /// Until its motion has come to rest.
    const float Rest = 3;

    PopUpManager.PopupWindowType? type;
    UIManager.MenuType tab;
    string? file;

    public static int Run(string name, string[] args)
    {
        PopUpManager.PopupWindowType? type = Enum.TryParse(name, true, out PopUpManager.PopupWindowType window) ? window : null;
        if (!Enum.TryParse(name, true, out UIManager.MenuType tab) && type == null) return Fail($"There is no window or tab {name}");
        string folder = Directory.CreateTempSubdirectory("window").FullName;
        try
        {
            string? file = null;
            if (args is [var path, ..] && !path.StartsWith('-')) (file, args) = (path, args[1..]);
            args = ["--data", folder, .. args];
            if (file != null)
            {
                string script = Path.Combine(folder, "script");
                File.WriteAllText(script, "wait 60");
                args = ["--script", script, .. args];
            }
            return GameLoop.Run(name, args, () =>
            {
                LocalServer.Start();
                BackendManagers.Create();
                var shown = new GameObject("Sample").Add<ShowWindow>();
                (shown.type, shown.tab, shown.file) = (type, tab, file);
                shown.GameObject.KeepAcrossScenes();
            });
        }
        finally { Directory.Delete(folder, true); }
    }

    static int Fail(string reason)
    {
        Console.Error.WriteLine(reason);
        return 1;
    }

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        ParseAgent.createInstanceIfNeed();
        AccountManager.SignUpAnonymousUser(null);
        yield return Wait.Until(static () => AccountManager.IsUserAvailable);
        GameStart.Begin();
        yield return Wait.Until(static () => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        TutorialManager.Instance.SkipTutorial();
        yield return Wait.Until(static () => !LoadingManager.isInstanceReady);
        GameManager.Instance.TogglePause(true);
        Samples.Equip((EmbeddedServer)CurrentGame.Cloud);
        if (type is not { } window) OpenTab();
        else if (PopUpManager.IsKnown(window)) Samples.Open(window);
        else Log.Error($"{type} isn't built yet");
        if (file == null) yield break;
        yield return Wait.RealSeconds(Rest);
        ((DesktopHost)GameEngine.Current.Host).Shot = file;
        yield return Wait.Frame;
        yield return Wait.Frame;
        Application.Quit();
    }

    void OpenTab()
    {
        UIManager.Instance.MenuButtons[(int)tab].ToggleLock(false);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)tab);
    }
}
