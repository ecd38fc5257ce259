/*
 * Builds the loading screen in code and wires its parts into the manager's fields. Build makes the
 * canvas, the ground, the title and the labels, and calls AddControls for the bar, the logins and
 * the waiting overlay. These controls begin hidden, and the sign-in code shows them as they are
 * needed. The fields have to be filled before OnStart, which writes the version and the progress
 * at once.
 */
namespace Trovanites.Game;

partial class LoadingManager
{
    const int Order = 500;

    public static LoadingManager Build()
    {
        var canvas = Canvas.Create("Loading", Order);
        var manager = canvas.GameObject.Add<LoadingManager>();
        var at = canvas.Transform;
        var ground = at.Surface(Palette.Ink);
        // Negative margins push the surface 200 beyond each edge.
        ground.Rectangle.Fill(-200, -200, -200, -200);
        ground.TakesInput = true;
        AddTitle(at);
        manager.AddControls(at);
        manager.skipTutButton = at.TextButton("", 0, -840, 560).Hidden();
        manager.skipTutButton.OnClick += manager.SkipTutButton_OnClick;
        // Writes the label, which was built empty, and so needs skipTutButton to be set.
        manager.ShowSkipTut(false);
        manager.versionText = at.Label("", 510, -930, TextKind.Note, align: TextAlign.Right);
        manager.userIDText = at.Label("", -510, -930, TextKind.Note, align: TextAlign.Left);
        // Begins fully transparent; StartGame fades it in before the handover.
        manager.blackOverlayImage = at.Surface(Palette.Ink.WithAlpha(0));
        manager.blackOverlayImage.Rectangle.Fill(-200, -200, -200, -200);
        return manager;
    }

    void AddControls(Transform at)
    {
        var bar = at.Group("Progress", 0, -640);
        barObject = bar.GameObject;
        loadingBar = bar.Bar(0, 0, 760, 56);
        loadingText = bar.Label("", 0, 0, TextKind.Number);
        tapToStartButton = at.TextButton(Language.Get("UI_TAP_TO_START", "game"), 0, -620, 560, 160);
        tapToStartButton.Bouncing(0.08f);
        accountSignInControl = AccountSignInControl.Build(at, 0, -680);
        // A child of the sign-in control, so it appears and disappears with it.
        guestButton = accountSignInControl.Transform.TextButton($"- {Language.Get("UI_PLAYASGUEST", "game")} -", 0, 160, 560, 140);
        popUps = at.Group("Pop-ups").Fill();
        var wait = at.Surface(Color.Black.WithAlpha(0.4f));
        wait.Rectangle.Fill();
        // Takes the taps while a login is being answered, so no second one can be begun.
        wait.TakesInput = true;
        loadingOverlayObject = wait.GameObject;
        barObject.SetActive(false);
        tapToStartButton.GameObject.SetActive(false);
        accountSignInControl.GameObject.SetActive(false);
        loadingOverlayObject.SetActive(false);
    }
}
