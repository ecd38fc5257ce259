/*
 * Puts the question about consent on a canvas of its own and passes the answer on once the pop-up
 * has closed. Show builds and wires it, Put does the opening that a manager would do elsewhere,
 * and the privacy page comes over it on the same canvas.
 */
namespace Trovanites.Game;

/// Asks what may be noted about the player. It needs none of the game's managers: it comes before them.
sealed class ConsentPopUp : PopUp
{
    /// <summary>
    /// Below NativeDialog's 1000, so an urgent question still lies on top.
    /// </summary>
    const int Order = 950;

    internal ImageButton yesButton = null!, noButton = null!, privacyButton = null!;

    public ConsentPopUp() => isCancellable = false;

    public static ConsentPopUp Show(string privacyPolicyUrl, Action<bool> answer)
    {
        var canvas = Canvas.Create("Consent", Order);
        canvas.GameObject.KeepAcrossScenes();
        var question = Put(canvas, Templates.Build(Build));
        question.yesButton.OnClick += () => question.Answer(canvas, answer, true);
        question.noButton.OnClick += () => question.Answer(canvas, answer, false);
        question.privacyButton.OnClick += () => ShowPrivacy(canvas, privacyPolicyUrl);
        return question;
    }

    /// <summary>
    /// Gives the pop-up its parent before filling, since it fills the canvas it hangs in, and
    /// readies it before it opens.
    /// </summary>
    static T Put<T>(Canvas canvas, T popUp) where T : PopUp
    {
        popUp.Transform.SetParent(canvas.Transform, keepWorld: false);
        popUp.Rectangle.Fill();
        popUp.ReadyThePop();
        popUp.OpenThePop();
        return popUp;
    }

    void Answer(Canvas canvas, Action<bool> answer, bool isYes)
    {
        // Taps during the movement are dropped, so a second one can't replace the first answer
        // while it closes.
        if (isAnimating) return;
        onCloseCallback = () =>
        {
            canvas.GameObject.Destroy();
            answer(isYes);
        };
        CloseThePop();
    }

    static void ShowPrivacy(Canvas canvas, string url)
    {
        // A page of the game's own opens inside it, by what follows the prefix; other addresses go
        // to the system.
        if (!url.StartsWith(UIManager.OwnPage))
        {
            Application.OpenUrl(url);
            return;
        }
        var page = Templates.Build(WebFAQPopUp.Build);
        page.SetData(url[UIManager.OwnPage.Length..]);
        Input.OnBack += page.CloseThePop;
        // Must be taken off again, or the back key would go on calling a closed page.
        page.onCloseCallback = () => Input.OnBack -= page.CloseThePop;
        Put(canvas, page);
    }

    static string Say(string key) => Language.Get(key, "promotion");

    static ConsentPopUp Build() => PopUpFrame.Create<ConsentPopUp>(Say("CONSENT_TITLE"), 940, 980, static pop =>
    {
        // Without a close button, only yes or no leads out. The field is cleared so that nothing
        // uses the destroyed button.
        pop.closeButton!.GameObject.Destroy();
        pop.closeButton = null;
        pop.Panel.Label(Say("CONSENT"), 0, -410, new(40, Font.Bold, Color.White), width: 780, height: 360);
        pop.privacyButton = pop.Panel.TextButton(Language.Get("UI_PRIVACY", "game"), 0, -660, 340, 90, "secondary");
        pop.noButton = pop.Panel.TextButton(Say("CONSENT_NO"), -210, -830, 390, 140, "secondary");
        pop.yesButton = pop.Panel.TextButton(Say("CONSENT_YES"), 210, -830, 390);
    });
}
