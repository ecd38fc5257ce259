using Trovanites.Desktop;
using Trovanites.Game;

namespace Trovanites.Gallery;

/// A new game in which something is shown: on the screen, or as a picture when a file is named.
static class SampleGame
{
    /// `show` adds what leads through the game and gets the file.
    public static int Run(string name, string[] args, Action<GameObject, string?> show)
    {
        string folder = Directory.CreateTempSubdirectory("sample").FullName;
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
                var guide = new GameObject("Sample");
                guide.KeepAcrossScenes();
                show(guide, file);
            });
        }
        finally { Directory.Delete(folder, true); }
    }

    public static IEnumerator<Wait> Begin()
    {
        ParseAgent.createInstanceIfNeed();
        AccountManager.SignUpAnonymousUser(null);
        yield return Wait.Until(static () => AccountManager.IsUserAvailable);
        GameStart.Begin();
        yield return Wait.Until(static () => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        TutorialManager.Instance.SkipTutorial();
        yield return Wait.Until(static () => !LoadingManager.isInstanceReady);
    }
}
