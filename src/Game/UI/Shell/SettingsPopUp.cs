/*
 * Connects the settings controls to the managers behind them. ReadyThePop attaches the handlers,
 * loads both sound channels and fills in name and id, so Build must have created the controls by
 * then. Renaming and restoring open further pop-ups, and a successful rename comes back through
 * OnNameChanged to refresh the name line.
 */
namespace Trovanites.Game;

/// Sound, name, account and the publisher's pages.
public sealed partial class SettingsPopUp : PopUp
{
    ChannelSwitch bgm = null!, sfx = null!;
    internal Text userIdText = null!, userNameText = null!;
    AccountSignInControl accountSignInControl = null!;
    internal ImageButton copyButton = null!, changeNameButton = null!, restoreButton = null!, privacyButton = null!, supportButton = null!, termsButton = null!;

    static PlayerManager Player => PlayerManager.Instance;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        promotionPlace = AdManager.CROSSPROMOLOC_SETTING;
        copyButton.OnClick += CopyButton_OnClicked;
        changeNameButton.OnClick += ChangeNameButton_OnClick;
        restoreButton.OnClick += RestoreButton_OnClick;
        privacyButton.OnClick += static () => UIManager.OpenPage(PRIVACYPOLICY_URL);
        termsButton.OnClick += static () => UIManager.OpenPage(TERMS_URL);
        supportButton.OnClick += UIManager.OpenEmailUrl;
        accountSignInControl.SetLinkResultCallback(AccountSignInPopUp.ShowResult);
        bgm.Load();
        sfx.Load();
        UpdateUserName();
        userIdText.Value = Language.Format("UI_POPUP_SETTINGS_ID", "game", AccountManager.UserId);
    }

    void UpdateUserName()
    {
        userNameText.Value = Text.Escape(Player.GetPlayerName);
        UIManager.SetVipShinyName(userNameText, ShopManager.GetShinyNameLevel(ShopManager.Instance.VipLevel));
    }

    /// <summary>
    /// Copies the bare id, while the label shows it inside a translated sentence.
    /// </summary>
    static void CopyButton_OnClicked()
    {
        Application.Clipboard = AccountManager.UserId;
        PopUpManager.Alert("UI_USERID_COPIED");
    }

    void ChangeNameButton_OnClick()
    {
        // The notice about a free change comes up only for a player who has a name and a free
        // change left; the rename then waits for its confirmation. Without a name yet, the rename
        // opens at once.
        if (!Player.HasPlayerName || !Player.HasFreeNameChange) OpenChangeNamePopUp();
        else ((FreeChangeNameMessagePopUp)PopUpManager.Show(PopupWindowType.FREE_CHANGE_NAME_MESSAGE)).OnConfirmContinue += OpenChangeNamePopUp;
    }

    void OpenChangeNamePopUp() =>
        ((ChangeNamePopUp)PopUpManager.Show(PopupWindowType.CHANGE_NAME, new ChangeNamePopUp.Data(true))).OnNameChanged += UpdateUserName;

    static void RestoreButton_OnClick() => ShopManager.Instance.RestorePurchases(UIManager.Cover<IAPManager.RestoreResult>(RestorePurchasesCallback));

    /// <summary>
    /// Order matters: a result that brings the Empress pack shows its welcome first and hands the
    /// restored message on as a follow-up. After that come plain success, no internet, and the
    /// error text for whatever remains. The false given to INTERNET_REQUIRED labels its button as
    /// okay and not as retry.
    /// </summary>
    static void RestorePurchasesCallback(IAPManager.RestoreResult result)
    {
        if (result.Brings(ShopManager.EMPRESS_PACK_ID)) EmpressOfCharmsPopUp.Welcome(default,
            static () => PopUpManager.Show(PopupWindowType.PURCHASES_RESTORED));
        else if (result.status == IAPManager.PurchaseStatus.SUCCESS) PopUpManager.Show(PopupWindowType.PURCHASES_RESTORED);
        else if (result.status == IAPManager.PurchaseStatus.INTERNET_NOT_AVAILABLE) PopUpManager.Show(PopupWindowType.INTERNET_REQUIRED, false);
        else PopUpManager.Show(PopupWindowType.ERROR, new ErrorPopUp.Data(result.ToErrorString(), false));
    }
}
