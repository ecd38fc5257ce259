/*
 * Shows the price of a reroll and hands the player's choice to the opener. Build lays out the
 * window, SetData puts in the amounts, and both buttons end in Answer, which closes the window and
 * then calls back. The window spends no dust itself; that is left to the callback.
 */
namespace Trovanites.Game;

/// Asks whether a bonus shall be rolled again for this price.
public sealed class MaskStatRerollPopUp : PopUp<MaskStatRerollPopUp.Data>
{
    /// `callback` hears yes or no, but nothing when the window is simply closed. `discount` is what an event leaves of the price.
    public sealed record Data(long maskDustCost, Action<bool> callback, float discount);

    Text maskDustEventOriCostText = null!;
    RectTransform eventStrikeRect = null!;
    internal PriceButton yesButton = null!;
    internal ImageButton noButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += () => Answer(true);
        yesButton.OnDisableClick += static _ => PopUpManager.Alert("UI_MASKDUST_NOTENOUGH");
        noButton.OnClick += () => Answer(false);
    }

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        // A balance equal to the cost is enough.
        yesButton.Show(Util.SpriteType.MaskDust, popUpData.maskDustCost.ToString(), PlayerManager.Instance.MaskDust >= popUpData.maskDustCost);
        maskDustEventOriCostText.GameObject.SetActive(popUpData.discount < 1);
        // The cost has the discount already in it, so dividing gives the full price back: 60 at
        // 0.5 shows "120". The discount must not be 0. At 1 the line is filled too, but hidden.
        string full = (popUpData.maskDustCost / popUpData.discount).ToString();
        Util.SetTextWithSprite(maskDustEventOriCostText, Util.SpriteType.MaskDust, full);
        // The strike grows with the number of digits: "120" gives 30 * 3 + 80 = 170.
        eventStrikeRect.SetWidth(30 * full.Length + 80);
    }

    void Answer(bool isAgreed)
    {
        // Taken out before closing, so the answer doesn't depend on what closing does to the
        // window's data. Calling it last lets the opener react after this window has been told to
        // close.
        var callback = PopUpData.callback;
        CloseThePop();
        callback(isAgreed);
    }

    public static MaskStatRerollPopUp Build() => PopUpFrame.Small<MaskStatRerollPopUp>(Language.Get("UI_MASK_REROLL_TITLE", "game"), static pop =>
    {
        pop.Panel.Balance(Util.SpriteType.MaskDust, 0, -272);
        pop.Panel.Label(Language.Get("UI_MASK_REROLL_DESC", "game"), 0, -378, TextKind.Number, width: 720, height: 120);
        JoinFirst.Tell(pop.Panel.Label("", 0, -468, TextKind.Words, Palette.Gold, width: 720), EventCode.MaskReroll);
        pop.maskDustEventOriCostText = pop.Panel.Amount(Util.SpriteType.MaskDust, "", 204, -468, TextKind.Value, TextAlign.Center, 360);
        // A child of the struck price, so it is hidden together with it.
        pop.eventStrikeRect = pop.maskDustEventOriCostText.Transform.Surface(Palette.Harm, 0, 0, 100, 4).Rectangle;
        pop.noButton = pop.Panel.TextButton(Language.Get("UI_NO", "game"), -204, -572, 380, 140, "secondary");
        pop.yesButton = pop.Panel.PriceButton(Language.Get("UI_MASK_REROLL", "game"), Util.SpriteType.MaskDust, "", 204, -572, 380, 140);
    }, 700);
}
