/*
 * Boots a game in the constructor, which xUnit runs anew for each test, and ends it in Dispose,
 * where faults that the game has collected fail the test. In between, tests tap, press Escape and
 * open windows; Escape and Open let 0.3 seconds (18 frames) pass before they return.
 */
namespace Trovanites.Game.Tests;

/// The whole game, past its lessons and at rest, played with taps.
public abstract class ShellTest : IDisposable
{
    internal readonly TestGame game = new();

    protected static PlayerManager Player => PlayerManager.Instance;

    protected ShellTest()
    {
        game.Begin();
        game.RunUntil(() => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        TutorialManager.Instance.SkipTutorial();
        game.RunUntil(() => !LoadingManager.isInstanceReady);
        GameManager.Instance.TogglePause(true);
    }

    protected void Tap(Component target) => game.Tap(target.GameObject);

    protected void Escape()
    {
        game.Engine.InputSink.KeyPressed(Key.Escape);
        game.Run(0.3);
    }

    internal T Open<T>(PopUpManager.PopupWindowType type) where T : PopUp
    {
        PopUpManager.Show(type);
        game.Run(0.3);
        return Front<T>();
    }

    /// <summary>
    /// The type must match exactly: a derived window fails, and so does none at all.
    /// </summary>
    internal static T Front<T>() where T : PopUp => Assert.IsType<T>(PopUpManager.Instance.GetFirstPopUp());

    public void Dispose() => game.Dispose();
}
