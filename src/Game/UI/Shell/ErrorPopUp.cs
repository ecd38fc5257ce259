namespace Trovanites.Game;

/// Tells what went wrong. Who offers to try again does so when it closes.
public sealed class ErrorPopUp : PopUp<ErrorPopUp.Data>
{
    public readonly record struct Data(string desc, bool retry);

    Text descriptionText = null!;

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        descriptionText.Value = Language.Format("UI_ERROR_DESC_FORMAT", "game", Text.Escape(popUpData.desc));
        this.OfferRetry(popUpData.retry);
    }

    public static ErrorPopUp Build() => PopUpFrame.Message<ErrorPopUp>("UI_POPUP_ERROR_TITLE", "", build: static (pop, text) => pop.descriptionText = text);
}
