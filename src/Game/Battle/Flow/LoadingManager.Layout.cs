/*
 * Builds the loading screen in code and hands back its LoadingManager. Build makes the canvas,
 * adds the component and lays out backdrop, titles and portraits; AddControls then fills the
 * manager's fields for the progress bar, the start button, the sign-in and the waiting cover.
 * Those fields are null until Build has run through, so the screen has to be made here and not by
 * adding the component alone.
 */
namespace Trovanites.Game;

partial class LoadingManager
{
    const int Order = 500;

    static readonly string[] Friends = ["mouse", "stag", "dog", "cat", "bear"];

    public static LoadingManager Build()
    {
        var canvas = Canvas.Create("Loading", Order);
        var manager = canvas.GameObject.Add<LoadingManager>();
        var at = canvas.Transform;
        var ground = at.Surface(Palette.Ink);
        ground.Rectangle.Fill(-200, -200, -200, -200);
        ground.TakesInput = true;
        foreach (string layer in (ReadOnlySpan<string>)["far", "middle", "ground"]) at.Picture("backgrounds/forest-" + layer);
        at.Surface(Palette.Ink.WithAlpha(0.35f)).Rectangle.Fill();
        at.Glow("effects/glow", 0, 430, 1300, 700).Color = Palette.Gold.WithAlpha(0.25f);
        at.Label("TROVANITES", 0, 470, 150, Palette.Gold, width: 1000);
        at.Label(Language.Get("UI_LOADING_MOTTO", "game"), 0, 340, TextKind.Name, width: 900);
        // Five friends get the places -2 to 2, so the third one stands in the middle. An even
        // number of them would sit off centre.
        for (int i = 0; i < Friends.Length; i++) AddFriend(at, Friends[i], i - Friends.Length / 2);
        manager.AddControls(at);
        manager.versionText = at.Label("", 510, -930, TextKind.Note, align: TextAlign.Right);
        manager.userIDText = at.Label("", -510, -930, TextKind.Note, align: TextAlign.Left);
        manager.blackOverlayImage = at.Surface(Color.Black.WithAlpha(0));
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
        // With playOnEnable the bounce belongs to the moment the button is switched on, not to the
        // building.
        var bounce = tapToStartButton.GameObject.Add<BounceEffect>();
        (bounce.bounceScale, bounce.playOnEnable) = (0.08f, true);
        accountSignInControl = AccountSignInControl.Build(at, 0, -680);
        // A child of the sign-in control, so it is shown and hidden with it.
        guestButton = accountSignInControl.Transform.TextButton($"- {Language.Get("UI_PLAYASGUEST", "game")} -", 0, 160, 560, 140);
        popUps = at.Group("Pop-ups").Fill();
        var wait = at.Surface(Color.Black.WithAlpha(0.4f));
        wait.Rectangle.Fill();
        // While it is active, this cover takes the taps meant for the controls.
        wait.TakesInput = true;
        loadingOverlayObject = wait.GameObject;
        // Only the progress bar is active at first; these three wait until they are switched on.
        tapToStartButton.GameObject.SetActive(false);
        accountSignInControl.GameObject.SetActive(false);
        loadingOverlayObject.SetActive(false);
    }

    static void AddFriend(Transform at, string friend, int place)
    {
        // The row falls off evenly to both sides: place 0 has y -120 and size 230, places -2 and 2
        // have y -172 and size 178. The outer ones also float more slowly, 1.14 seconds against
        // 0.9.
        float y = -120 - 26 * Math.Abs(place), size = 230 - 26 * Math.Abs(place);
        var face = at.Picture("portraits/" + friend, place * 200, y, size, size).GameObject.Add<FloatEffect>();
        (face.initialPosition, face.offset, face.duration, face.playOnEnable) = (new(place * 200, y, 0), new(0, 16, 0), 0.9f + 0.12f * Math.Abs(place), true);
    }
}
