/*
 * Lets the player choose a name, either free or for gems. Build makes the free and the paid
 * controls, SetData picks which of them show, and OnUpdate keeps the paid button in step with
 * CanConfirm. ChangeName_OnClick checks the gems before the base goes on, and Submit sends the
 * name through Player.
 */
using System.Text.RegularExpressions;

namespace Trovanites.Game;

/// The first name is free, and so is a change that the server grants. Others cost gems.
public sealed class ChangeNamePopUp : NamePopUp<ChangeNamePopUp.Data>
{
    /// The player may leave without a name.
    public readonly record struct Data(bool ableToCancel);

    internal GameObject gemCurrencyDisplay = null!;
    internal PriceButton changeNameWithCostButton = null!;
    Text advice = null!;

    protected override Regex rgxNameInput => PlayerNames.Letters();

    static bool IsFree => !Player.HasPlayerName || Player.HasFreeNameChange;

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        changeNameWithCostButton.OnClick += ChangeName_OnClick;
        isCancellable = popUpData.ableToCancel;
        closeButton!.GameObject.SetActive(popUpData.ableToCancel);
        // With a name, no free change and leave to cancel, the price button replaces the okay
        // button. A first name is free, so the advice and the okay button show instead.
        bool costs = popUpData.ableToCancel && !IsFree;
        gemCurrencyDisplay.SetActive(!IsFree);
        advice.GameObject.SetActive(IsFree);
        changeNameWithCostButton.GameObject.SetActive(costs);
        changeNameWithCostButton.IsEnabled = CanConfirm;
        okayButton.GameObject.SetActive(!costs);
        PlaceOkay(!popUpData.ableToCancel);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        changeNameWithCostButton.IsEnabled = CanConfirm;
    }

    protected override void ChangeName_OnClick()
    {
        // A free change skips the gem check. When the gems fall short the base is not called, and
        // the message about a taken name is hidden.
        if (IsFree || NotEnoughGemPoUp.CanPay(CHANGE_NAME_COST)) base.ChangeName_OnClick();
        else nameTakenText.GameObject.SetActive(false);
    }

    protected override void Submit(string name, Action<ServerManager.PlayerActionResult> callback) => Player.ChangePlayerName(name, callback);

    public static ChangeNamePopUp Build() => PopUpFrame.Small<ChangeNamePopUp>(Language.Get("UI_POPUP_NAME_TITLE", "game"), static pop =>
    {
        pop.gemCurrencyDisplay = pop.Panel.Balance(Util.SpriteType.Gem, 0, -250).Transform.Parent!.GameObject;
        pop.advice = pop.Panel.Label(Language.Get("UI_POPUP_NAME_DESC", "game"), 0, -262, TextKind.Label, width: Whole);
        AddInput(pop, -360);
        // The frame's close button gives way to a Cancel button in the same field, so SetData
        // shows or hides that one.
        pop.closeButton!.GameObject.Destroy();
        pop.closeButton = pop.Panel.TextButton(Language.Get("UI_CANCEL", "game"), -HalfX, -560, Half, look: "secondary");
        pop.changeNameWithCostButton = pop.Panel.PriceButton("", Util.SpriteType.Gem, CHANGE_NAME_COST.ToString(), HalfX, -560, Half, whenOff: Palette.Soft);
    });
}
