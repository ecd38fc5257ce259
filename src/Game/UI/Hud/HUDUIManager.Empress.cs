/*
 * Offers the Empress through a button in the left column until she is bought or declined.
 * ShowEmpressButton first reserves an invisible place, waits for an open menu to close and the
 * screen to be quiet, then plays an effect there that ends by revealing the button. Closing her
 * pop-up without a purchase sends the button flying to the shop, after which OnEmpressFlyToShop is
 * raised. InitEmpressButton sets the state at the start and watches for a purchase made elsewhere.
 */
namespace Trovanites.Game;

/// The Empress offers herself beside the battle, once. Who doesn't want her yet finds her in the shop.
partial class HUDUIManager
{
    const float GlowTime = 0.1f, ToShopTime = 0.5f;

    internal ImageButton empressButton = null!;
    GameObject empressObject = null!;
    Image empressUnlockGlow = null!;

    public event Action? OnEmpressFlyToShop;

    void AddEmpressButton()
    {
        empressButton = EdgeButton.Round<ImageButton>(leftContainer, OfferButton.Home);
        empressUnlockGlow = empressButton.Transform.Glow("effects/glow", 0, 0, 260, 260).Hidden();
        empressUnlockGlow.Color = Palette.Gold;
        empressObject = empressButton.Transform.Picture("charms/empress", 0, 0, 80, 80).GameObject;
        empressButton.OnClick += EmpressButton_OnClicked;
        empressButton.GameObject.SetActive(false);
    }

    void InitEmpressButton()
    {
        var player = PlayerManager.Instance;
        // At the start she stands in the column without an effect, provided she is unlocked,
        // unbought and her pop-up hasn't been triggered.
        ToggleEmpressButton(player is { EmpressPopUpIsTriggered: false, IsEmpressPurchased: false } && MilestoneManager.Instance.IsEmpressUnlocked, false);
        // Wherever she is bought, also when a purchase that had broken off is restored.
        Follower.Attach(this, static () => PlayerManager.Instance.IsEmpressPurchased, () =>
        {
            if (player.IsEmpressPurchased && empressButton.GameObject.ActiveSelf) ToggleEmpressButton(false);
        });
    }

    public void ToggleEmpressButton(bool on, bool animateMoveButtons = true) => ToggleLeftButton(empressButton, on, animateMoveButtons);

    /// Behind an open menu she waits until the screen is quiet.
    public void ShowEmpressButton()
    {
        if (empressButton.GameObject.ActiveSelf || PlayerManager.Instance is { EmpressPopUpIsTriggered: true } or { IsEmpressPurchased: true }
            || !MilestoneManager.Instance.IsEmpressUnlocked) return;
        // The column makes room first; ToggleEmpress then blanks picture and taps, so the effect
        // has a place to aim at.
        ToggleEmpressButton(true);
        ToggleEmpress(false);
        if (UIManager.Instance.IsMenuOpen) UIManager.Instance.OnMenuClose += WaitWithEmpress;
        else TriggerEmpressGlow();
    }

    /// Until she has flown there her place in the column is empty.
    void ToggleEmpress(bool isThere)
    {
        empressButton.Get<Image>()!.Enabled = isThere;
        empressObject.SetActive(isThere);
        empressButton.IsEnabled = isThere;
    }

    void WaitWithEmpress()
    {
        // Let go at once, or each later closing of the menu would start another wait.
        UIManager.Instance.OnMenuClose -= WaitWithEmpress;
        StartRoutine(ShowEmpressWhenQuiet());
    }

    IEnumerator<Wait> ShowEmpressWhenQuiet()
    {
        yield return Wait.Until(static () => UIManager.IsScreenQuiet);
        // The player may have met her in the shop.
        if (empressButton.GameObject.ActiveSelf) TriggerEmpressGlow();
    }

    /// The column may still be on its way back from the menu.
    void TriggerEmpressGlow()
    {
        // The height comes from her picture, but the X from the column's home, measured in the
        // parent of leftContainer, since the container itself may still be displaced.
        var place = empressObject.Transform.Position with { X = leftContainer.Parent!.ToWorld(new(OfferButton.Home, 0, 0)).X };
        ShopManager.PlayEmpressEffect(place, () =>
        {
            var glow = empressUnlockGlow.Transform;
            glow.GameObject.SetActive(true);
            glow.LocalScale = new(0.5f);
            glow.ScaleTo(1, GlowTime).Id(glow).OnComplete(() =>
            {
                glow.GameObject.SetActive(false);
                ToggleEmpress(true);
            });
        });
    }

    void EmpressButton_OnClicked()
    {
        PopUpManager.Show(PopupWindowType.EMPRESS_OF_CHARMS, PopUpCartType.ButtonPopUp.ToString()).onCloseCallback += () =>
        {
            // After a purchase there is no flight: the follower takes the button away.
            if (!PlayerManager.Instance.IsEmpressPurchased) EmpressFlyToShop();
        };
    }

    void EmpressFlyToShop()
    {
        PlayerManager.Instance.SetEmpressShowShopNotification(true);
        // No second tap while she flies.
        empressButton.IsEnabled = false;
        empressButton.Transform.SetParent(UIManager.Instance.topLayerUIParent, true);
        empressButton.Transform.MoveTo(UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Shop].Transform.Position, ToShopTime).Unscaled().Id(empressButton).OnComplete(() =>
        {
            // Taken out of the column first, so the gap closes; then the button is made ready for
            // another use. Only X is reset, as the column sets Y when it takes a button in.
            ToggleEmpressButton(false);
            empressButton.Transform.SetParent(leftContainer);
            empressButton.Transform.SetLocalPositionX(OfferButton.Home);
            empressButton.IsEnabled = true;
            OnEmpressFlyToShop.Raise();
        });
    }
}
