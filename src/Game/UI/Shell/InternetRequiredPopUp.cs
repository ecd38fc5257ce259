namespace Trovanites.Game;

/// There is no way to the server. Its value: closing it tries again.
public sealed class InternetRequiredPopUp : PopUp<bool>
{
    public override void SetData(bool popUpData)
    {
        base.SetData(popUpData);
        this.OfferRetry(popUpData);
    }

    public static InternetRequiredPopUp Build() => PopUpFrame.Message<InternetRequiredPopUp>("UI_POPUP_INTERNET_TITLE", "UI_POPUP_INTERNET_DESC");
}
