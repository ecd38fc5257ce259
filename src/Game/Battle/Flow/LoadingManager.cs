/*
 * Runs the start of the game as one routine whose order matters: a user first, then the server's
 * data, the local save, the main scene and the managers that work in it. The screen destroys
 * itself at the end.
 */
namespace Trovanites.Game;

/// Brings the player's data in, adds the main scene and starts the game.
public sealed partial class LoadingManager : Component
{
    protected override void OnStart() => StartRoutine(LoadGame());

    IEnumerator<Wait> LoadGame()
    {
        SaveSystem.Instance.CurrentSaveDataVersion = Content.Game.VersionCode;
        ParseAgent.createInstanceIfNeed();
        if (!AccountManager.IsUserAvailable)
        {
            bool answered = false;
            // Any answer ends the wait, whatever it says; the arguments are ignored.
            ParseAgent.Instance.signUpAnonymous((_, _, _) => answered = true);
            yield return Wait.Until(() => answered);
        }
        yield return Wait.For(CoroutineHelper.Instance.StartRoutine(ServerManager.Instance.LoadAsync()));
        SaveSystem.Instance.CurrentSaveDataVersion = Content.Game.VersionCode;
        SaveSystem.Instance.Load();
        // Additive, so this object and its routine live on while the scene loads.
        var main = Scenes.Load("Main", additive: true);
        yield return Wait.Until(() => main.IsDone);
        GameManager.Instance.Load();
        yield return Wait.Frame;
        UIManager.Instance.StartGame();
        GameManager.Instance.StartGame(0);
        GameObject.Destroy();
    }
}
