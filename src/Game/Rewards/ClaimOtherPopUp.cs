/*
 * Shows an amount of dust for a moment, then sends it flying to the counter in the HUD.
 * ReadyThePop fills in the amount, OpenThePop schedules the closing, and CloseThePop starts the
 * flight and lets the base close the window only after FlightTime. Without dust no closing is
 * scheduled, and a call to close goes straight to the base.
 */
namespace Trovanites.Game;

/// Bought dust, on its way to the counter.
public sealed class ClaimOtherPopUp : PopUp<ClaimOtherPopUp.Data>
{
    /// `isDustAdded`: the player has it already.
    public sealed record Data(ShopReturnData shopReturnData, bool isDustAdded);

    const float UntilFlight = 1, FlightTime = 1.4f, CounterTime = 2.5f, PieceSize = 0.78f;
    const int MostPieces = 15;

    RectTransform dustObj = null!;
    Text dustAmountText = null!;

    int Dust => (int)PopUpData.shopReturnData.maskDustQuantity;

    public ClaimOtherPopUp() => appearAudio = AudioItem.UI_REWARD_GET;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        dustObj.GameObject.SetActive(Dust > 0);
        dustAmountText.Value = "x" + Dust;
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        if (Dust > 0) Tweens.AfterReal(UntilFlight, CloseThePop).Id(this);
    }

    /// By itself or by a tap, but only once.
    public override void CloseThePop()
    {
        if (isClosing || isAnimating) return;
        // Set here because the base close comes only FlightTime later; a tap in between would
        // otherwise start a second flight and subtract the dust again.
        isClosing = true;
        if (Dust <= 0)
        {
            base.CloseThePop();
            return;
        }
        HideBlackBg();
        dustObj.GameObject.SetActive(false);
        // The flight is started with dustIsAdded false in either case, so dust the player already
        // has is taken out first: 500 with 120 of it bought goes down to 380.
        if (PopUpData.isDustAdded) PlayerManager.Instance.AddMaskDust(-Dust);
        var hud = HUDUIManager.Instance;
        hud.ShowDustText(CounterTime);
        CurrencyManager.Instance.CreateFlyingDustSequence(Dust, MostPieces, dustObj.Position, hud.DustText, unscaledTime: true, 0, 0, PieceSize, dustIsAdded: false);
        AudioManager.Instance.PlayAudio(AudioItem.UI_DUST);
        Tweens.AfterReal(FlightTime, base.CloseThePop).Id(GameObject);
    }

    public static ClaimOtherPopUp Build() => PopUpFrame.FullScreen<ClaimOtherPopUp>(static pop =>
    {
        pop.dustObj = pop.popMain.Group("Dust");
        pop.dustObj.Glow("reveal/rays", 0, 0, 900, 900).Turning(30).Color = Palette.Of(RarityType.Epic).WithAlpha(0.6f);
        pop.dustObj.Picture("icons/dust", 0, 0, 330, 330);
        pop.dustAmountText = pop.dustObj.Label("", 0, -230, 90, Palette.Gold, width: 900);
    });
}
