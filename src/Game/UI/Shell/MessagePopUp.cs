/*
 * Makes notices from a name alone. Of returns a factory, so texts are looked up and a new pop-up
 * is built whenever that delegate runs; OfferRetry only relabels an existing close button.
 */
namespace Trovanites.Game;

/// A plain notice.
public sealed class MessagePopUp : PopUp
{
    /// Its texts are UI_POPUP_{name}_TITLE and _DESC.
    public static Func<PopUp> Of(string name, AudioItem sound = AudioItem.UI_POPUP) => () =>
    {
        var pop = PopUpFrame.Message<MessagePopUp>($"UI_POPUP_{name}_TITLE", $"UI_POPUP_{name}_DESC");
        pop.appearAudio = sound;
        return pop;
    };
}

static class RetryExtensions
{
    public static void OfferRetry(this PopUp pop, bool retry) =>
        pop.closeButton!.LabelOf().Value = Language.Get(retry ? "UI_RETRY" : "UI_POPUP_BUTTON_OKAY", "game");
}
