namespace Trovanites.Game;

/// The charms' tab. A run ends here too.
public sealed partial class PerksUI : MenuUI
{
    const float DEFAULT_CONTENT_SIZE = 1530, EMPRESS_OF_CHARMS_SPACE = 310;

    /// The prestige's window has been asked for.
    public event Action<PrestigePopUp>? OnTutorialPrestige;

    public MerchantItem TutorialGoldPerk => merchantItems[0];
    public ImageButton PrestigeButton => prestigeButton;

    public override void Load()
    {
        base.Load();
        InitMerchantItems();
        prestigeButton.OnClick += PrestigeButton_OnClicked;
        disabledPrestigeButton.OnClick += PrestigeButton_OnClicked;
        PlayerManager.Instance.OnProgressUpdated += UpdatePrestigeButton;
        UIManager.Instance.OnMenuOpen += UIManager_OnMenuOpen;
        foreach (var item in merchantItems) item.OnNotificationUpdated += UpdateMenuButtonNotification;
        UpdatePrestigeButton();
        UpdateMenuButtonNotification();
        UpdateMenuArrangement();
    }

    void InitMerchantItems()
    {
        var perks = PerksManager.Instance.AllPerks;
        for (int i = 0; i < merchantItems.Length; i++)
        {
            var perk = i < perks.Count ? perks[i] : null;
            merchantItems[i].AssignMerchantItem(perk);
            merchantItems[i].GameObject.SetActive(perk != null);
        }
    }

    public override void InitAfterDataLoaded()
    {
        base.InitAfterDataLoaded();
        UpdateMenuArrangement();
    }

    /// Also when the panel comes back with this tab still up.
    void UIManager_OnMenuOpen()
    {
        if (!UIManager.Instance.IsOpenAt(UIManager.MenuType.Perk)) return;
        UpdatePrestigeButton();
        UpdateMenuArrangement();
        // The Empress may have come.
        foreach (var item in merchantItems) item.UpdatePriceText();
    }

    /// Who has begun anew before may look at it at any stage.
    void UpdatePrestigeButton()
    {
        bool isOpen = PlayerManager.Instance.Stage >= PrestigePopUp.OpensAt || DebugTools.UnlockAllMinStages;
        prestigeButton.GameObject.SetActive(isOpen);
        disabledPrestigeButton.GameObject.SetActive(!isOpen);
        disabledPrestigeButton.IsEnabled = PlayerManager.Instance.Prestige > 0;
    }

    void PrestigeButton_OnClicked() => OnTutorialPrestige.Raise((PrestigePopUp)PopUpManager.Instance.OpenPop(PopupWindowType.PRESTIGE));

    void UpdateMenuButtonNotification() => UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Perk].UpdateNotification(merchantItems.Any(static i => i.notification.IsPlaying));

    /// The Empress has a place here once she is the player's.
    public void UpdateMenuArrangement()
    {
        bool isThere = PlayerManager.Instance.IsEmpressPurchased && MilestoneManager.Instance.IsEmpressUnlocked;
        empressShopUIItem.GameObject.SetActive(isThere);
        content.SetHeight(DEFAULT_CONTENT_SIZE + (isThere ? EMPRESS_OF_CHARMS_SPACE : 0));
    }

    public void TutorialForceScrollContent() => scroll.NormalizedPosition = 1;

    protected override void OnUpdate()
    {
        bool isBonusOn = EventsManager.Instance.CheckIsEventActive(EventCode.TranscendBonus) && prestigeButton.GameObject.ActiveSelf;
        if (isBonusOn == prestigeMultiplier.GameObject.ActiveSelf) return;
        prestigeMultiplierText.Value = $"x{EventsManager.Instance.GetMultiplier(EventCode.TranscendBonus)}";
        prestigeMultiplier.GameObject.SetActive(isBonusOn);
    }
}
