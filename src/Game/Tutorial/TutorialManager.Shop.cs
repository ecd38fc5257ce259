/*
 * Holds two lessons about the shop and a request to sign in. The first has the player open the
 * free chest, waits until he has seen its contents and tells of the next one; for a guest it then
 * subscribes the sign-in request to the next closing of the menu. The second explains VIP points
 * to a player who opens the shop with some. Both pass the opened window on through an event, and
 * their handlers unsubscribe before they do anything else.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The free chest, and later what VIP points are for.
partial class TutorialManager
{
    const float ChestsPlace = 0.85f, ScrollTime = 0.1f, ChestPause = 0.1f, VipWaits = 0.45f, VipOpens = 0.35f, BelowVipPoints = 130;
    const int NoVipUpTo = 14;

    static ShopMenuUI ShopMenu => UIManager.Instance.GetMenuUI<ShopMenuUI>();

    void StartShopTutorial(RewardType reward)
    {
        if (reward == RewardType.Shop) StartShopTutorial();
    }

    void StartShopTutorial()
    {
        if (HasUnlockShop || !IsScreenFree(StartShopTutorial)) return;
        MilestoneManager.Instance.OnMilestoneClaim -= StartShopTutorial;
        LeadToTab(MenuType.Shop, "SHOP1", ShopOnMenuOpen);
    }

    void ShopOnMenuOpen()
    {
        if (ShopManager.Instance.GetFreeChestCountdown() > 0)
        {
            // The game ended as it was opened.
            TellOfNextChest();
            return;
        }
        ShopMenu.Scroll.ScrollTo(ChestsPlace, ScrollTime).Unscaled().Id(this);
        // Scroll and pause both last 0.1 seconds, so the hole is placed when the scroll is due to
        // end. A longer ScrollTime needs a longer ChestPause.
        Tweens.AfterReal(ChestPause, () =>
        {
            var chest = ShopMenu.FreeChest;
            AskForTap(chest, chest.Rectangle.Size);
            chest.OnTutorialFreeChest += OnFreeChestPopUpOpen;
        }).Id(this);
    }

    void OnFreeChestPopUpOpen(ChestPopUp popUp)
    {
        ShopMenu.FreeChest.OnTutorialFreeChest -= OnFreeChestPopUpOpen;
        EndTap(ShopMenu.FreeChest);
        HideHole();
        PointAt(popUp.BuyButton.Transform);
        // A tap beside it would leave the first chest unopened.
        popUp.clickableOuterArea!.IsEnabled = false;
        popUp.BuyButton.OnClick += () => clickIndicator.GameObject.SetActive(false);
        popUp.onCloseCallback += () => OnFreeChestPopUpClose(popUp);
    }

    /// The player looks at what was in the chest first.
    void OnFreeChestPopUpClose(ChestPopUp popUp)
    {
        clickIndicator.GameObject.SetActive(false);
        // Without contents nothing was opened, so the closing text comes at once. Otherwise it
        // waits until the contents' own window closes.
        if (popUp.openChestPopUp is not { } contents)
        {
            TellOfNextChest();
            return;
        }
        contents.onCloseCallback += TellOfNextChest;
        // Whoever leaves the game now isn't told of a free chest again.
        flags.shop = true;
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(false);
    }

    void TellOfNextChest()
    {
        ShowHole(Vector2.Zero);
        Say("SHOP2");
        OnTap(EndShopTutorial);
    }

    void EndShopTutorial()
    {
        // Set again because two ways lead here without it: a chest that was already counting down,
        // and a window closed without contents.
        flags.shop = true;
        AnalyticsManager.Instance.TrackTutorialCompleted("08WoodenChestShop");
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(true);
        ReleaseScreen();
        if (AccountManager.IsAnonymousUserAccount) UIManager.Instance.OnMenuClose += OpenAccountSignIn_OnMenuClose;
    }

    /// <summary>
    /// Asked before the sign-in window opens and again after it closes, since the player may have
    /// signed in meanwhile.
    /// </summary>
    static bool IsGuestFree => AccountManager.IsAnonymousUserAccount && !Instance.IsTutorialRunning && !MilestoneManager.Instance.IsClaiming;

    /// Guests are asked once to sign in.
    void OpenAccountSignIn_OnMenuClose()
    {
        // Unsubscribed before the check, so a request that comes at a bad moment is dropped, not
        // put off to the next closing.
        UIManager.Instance.OnMenuClose -= OpenAccountSignIn_OnMenuClose;
        if (!IsGuestFree) return;
        PopUpManager.Show(PopupWindowType.ACCOUNT_SIGN_IN, new AccountSignInPopUp.Data(Language.Get("UI_POPUP_ACCOUNT_SIGNIN_DESC", "game")))
            .onCloseCallback += AccountSignInOnCloseCallback;
    }

    static void AccountSignInOnCloseCallback()
    {
        if (IsGuestFree) PopUpManager.Show(PopupWindowType.ACCOUNT_NOT_CONNECTED);
    }

    /// Whoever looks at the shop with VIP points learns what they are for.
    public void StartVipTutorial()
    {
        // At stage 14 this still returns, at 15 it goes on, provided there are VIP points.
        if (HasVipTutorial || PlayerManager.Instance.Stage <= NoVipUpTo || ShopManager.Instance.VipPoints == 0) return;
        if (!UIManager.Instance.IsOpenAt(MenuType.Shop) || !IsScreenFree(StartVipTutorial)) return;
        ToggleTutorialRunning(true);
        // Reached when all conditions hold. Until then the method stays subscribed and each
        // opening of the menu tries again.
        UIManager.Instance.OnMenuOpen -= StartVipTutorial;
        ToggleTutorialOverlayAndPause(true);
        PopUpManager.Instance.TerminateAllPop();
        ShowHole(Vector2.Zero);
        ShopMenu.Scroll.NormalizedPosition = 1;
        Tweens.AfterReal(VipWaits, () =>
        {
            // Set once more after the wait, so the button is in its place when the hole is cut
            // around it, even if the list has moved.
            ShopMenu.Scroll.NormalizedPosition = 1;
            AskForTap(ShopMenu.VipInfoButton, ShopMenu.VipInfoButton.Rectangle.Size);
            Say("VIP1", isTapOnTarget: true);
            ShopMenu.OnTutorialVipInfoPopUpOpen += OpenVipInfoPopUp;
        }).Id(this);
    }

    void OpenVipInfoPopUp(VipInfoPopUp popUp)
    {
        ShopMenu.OnTutorialVipInfoPopUpOpen -= OpenVipInfoPopUp;
        EndTap(ShopMenu.VipInfoButton);
        ShowHole(Vector2.Zero);
        Tweens.AfterReal(VipOpens, () =>
        {
            SetOverlayMask(popUp.VipPointsItem, popUp.VipPointsItem.Size);
            Say("VIP2", y: BelowVipPoints);
            OnTap(EndVipTutorial);
        }).Id(this);
    }

    void EndVipTutorial()
    {
        flags.vipTutorial = true;
        ReleaseScreen();
        GameManager.Instance.SaveGame(true);
    }
}
