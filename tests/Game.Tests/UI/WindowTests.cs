/*
 * Opens the game's windows with sample data and checks that they work and clean up after
 * themselves. The first test goes through the window types, gathers faults, missing things,
 * buttons out of reach (`OutOfReach`) and state left behind (`Held`), and fails once at the end
 * with the whole list. The second opens explanations inside chosen windows and checks what Escape
 * closes first. Both need `Samples.Equip` before a window is opened, and both let game time pass
 * after each action so that it can take effect.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class WindowTests : IDisposable
{
    readonly TestGame game = TestGame.Started(60, 1);

    public void Dispose() => game.Dispose();

    /// What a window may hold, and must give back however it ends.
    static string Held() => string.Join(", ", new[]
    {
        SaveSystem.Instance.IsSaveEnabled ? "" : "nothing saved", Clock.Scale == 1 ? "" : "another speed", UIManager.Instance.IsBackButtonEnabled ? "" : "the keys dead",
        PopUpManager.Instance.popUpRunning ? "the queue closed" : "", TutorialManager.Instance.IsTutorialRunning ? "lessons waiting" : "", Mixer.Group("battle").Volume == 1 ? "" : "the battle quiet",
    }.Where(static s => s != ""));

    /// Buttons that are there, but can't be tapped. Lists scroll theirs into sight.
    static IEnumerable<string> OutOfReach()
    {
        List<BaseButton> buttons = [];
        List<GameObject> hits = [];
        PopUpManager.Instance.GetFirstPopUp()?.GameObject.GetInChildren(buttons);
        foreach (var button in buttons)
        {
            // Buttons shrunk to nothing or not in effect are not meant to be tapped, and those in
            // a scroll list may rightly be out of sight.
            if (button.Transform.Scale.X == 0 || !button.IsInEffect || button.GameObject.GetInParents<ScrollRect>() != null) continue;
            var place = button.Transform.ToWorld(new(button.Rectangle.Rect.Center, 0));
            // The first hit is taken as the one that would get the tap. It may be a part inside
            // the button, so its parents are searched for the button itself.
            Input.HitAll(Camera.Canvas.WorldToScreen(place), hits);
            if (hits.Count == 0) yield return $"{button.GameObject} is off the screen at {place}";
            // Plain ones also lie below a whole window.
            else if (button is ImageButton { IsEnabled: true } && hits[0].GetInParents<BaseButton>() != button) yield return $"{button.GameObject} lies under {hits[0]}";
        }
    }

    [Fact]
    public void Every_window_opens_with_its_sample()
    {
        Samples.Equip(game.Server);
        List<string> broken = [];
        foreach (var type in Enum.GetValues<PopUpManager.PopupWindowType>())
        {
            if (!PopUpManager.IsKnown(type))
            {
                broken.Add($"{type} has no line in `PopUpTemplates`");
                continue;
            }
            Samples.Open(type);
            // Gives the window time to finish opening before faults are gathered and buttons are
            // probed.
            game.Run(3);
            broken.AddRange([.. game.Faults.Concat(game.Missing).Select(f => $"{type}: {f}")]);
            broken.AddRange(OutOfReach().Select(b => $"{type}: {b}"));
            // Emptied after each window, so that the next one is not blamed for these. Faults from
            // the closing below are counted with the next window.
            game.Faults.Clear();
            game.Missing.Clear();
            // What a closing opens is closed too.
            for (int i = 0; i == 0 || i < 5 && PopUpManager.Instance.HasPopStack(true); i++)
            {
                PopUpManager.Instance.TerminateAllPop();
                game.Run(1);
            }
            // Asked only after the closing, since an open window may hold these things.
            if (Held() is not "" and var held) broken.Add($"{type} leaves {held}");
        }
        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }

    /// Lists have scrolled some out of sight.
    static T First<T>(PopUp window) where T : Component
    {
        // Takes the first part whose own centre is what a tap there would hit, and throws if none
        // is in sight.
        List<GameObject> hits = [];
        return window.All<T>().First(part =>
        {
            Input.HitAll(Camera.Canvas.WorldToScreen(part.Transform.ToWorld(new(part.Rectangle.Rect.Center, 0))), hits);
            return hits.FirstOrDefault()?.GetInParents<T>() == part;
        });
    }

    [Fact]
    public void Escape_closes_an_explanation_before_its_window()
    {
        Samples.Equip(game.Server);
        // The parts are functions because each is looked up just before its tap: in the mask
        // collection the set item is searched for after the arrow has been tapped.
        foreach (var (type, explain) in ((PopUpManager.PopupWindowType, Func<PopUp, Component>[])[])
        [
            (EMPRESS_OF_CHARMS, [static w => ((EmpressOfCharmsPopUp)w).infoButton]),
            (MASK_COLLECTION, [static w => ((MaskCollectionPopUp)w).Rows[0].arrowButton, First<MaskSetItem>]),
            (EVENT_ORB_TOURNAMENT, [First<TournamentReward>]),
            (SINGLE_REWARD, [First<SingleRewardItem>]),
        ])
        {
            var window = Samples.Open(type);
            game.Run(6);
            foreach (var part in explain)
            {
                game.Tap(part(window).GameObject);
                game.Run(1);
            }
            // Each call presses Escape once more, so the number and order of calls matter.
            bool Stands()
            {
                game.Engine.InputSink.KeyPressed(Key.Escape);
                game.Run(1);
                return window.Exists();
            }
            // The calls run from left to right: the first Escape must leave the window standing,
            // the second must close it. The type is there to name the window in a failure.
            Assert.Equal((type, true, false), (type, Stands(), Stands()));
            PopUpManager.Instance.TerminateAllPop();
            game.Run(1);
        }
    }
}
