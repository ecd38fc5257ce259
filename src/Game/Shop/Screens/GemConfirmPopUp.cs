/*
 * Shows a gem price with a yes and a no and reports the answer through the callback in Data. Of
 * returns a factory for a given text name, so one class serves several questions; the price on its
 * yes button stays empty until SetData writes it.
 */
namespace Trovanites.Game;

/// Asks before gems are spent. Who opened it closes it after a yes.
public sealed class GemConfirmPopUp : PopUp<GemConfirmPopUp.Data>
{
    public sealed record Data(long gemCost, Action<bool> callback);

    internal PriceButton yesButton = null!;
    ImageButton noButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += YesButton_OnClick;
        noButton.OnClick += () =>
        {
            // A no closes the window here, before the caller hears of it.
            CloseThePop();
            PopUpData.callback(false);
        };
    }

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        yesButton.Show(Util.SpriteType.Gem, popUpData.gemCost.ToString());
    }

    void YesButton_OnClick()
    {
        // With too few gems CanPay tells the player, the callback isn't called and this window
        // isn't closed here.
        if (NotEnoughGemPoUp.CanPay(PopUpData.gemCost)) PopUpData.callback(true);
    }

    public static Func<PopUp> Of(string name) => () => PopUpFrame.Small<GemConfirmPopUp>(Language.Get($"UI_{name}_TITLE", "game"), pop =>
    {
        pop.Panel.Balance(Util.SpriteType.Gem, 0, -264);
        pop.Panel.Label(Language.Get($"UI_{name}_DESC", "game"), 0, -374, TextKind.Number, width: 720, height: 110);
        pop.noButton = pop.Panel.TextButton(Language.Get("UI_NO", "game"), -190, -520, 340, 140, "secondary");
        pop.yesButton = pop.Panel.PriceButton(Language.Get("UI_YES", "game"), Util.SpriteType.Gem, "", 190, -520, 340, 140);
    }, 640);
}
