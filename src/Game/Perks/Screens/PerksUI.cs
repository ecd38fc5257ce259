/*
 * Runs the charms' tab: it gives charms to the tiles, opens the prestige window and makes room for
 * the Empress. Load binds all this once. After that, followers watch the stage, the prestige and
 * the Empress and call the update methods, while the tiles report their badges by event. OnUpdate
 * looks after the bonus badge alone.
 */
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
        Follower.Attach(this, static () => (IsPrestigeOpen, PlayerManager.Instance.Prestige), UpdatePrestigeButton);
        Follower.Attach(this, static () => HasEmpress, UpdateMenuArrangement);
        foreach (var item in merchantItems) item.OnNotificationUpdated += UpdateMenuButtonNotification;
        UpdateMenuButtonNotification();
    }

    /// <summary>
    /// Tiles beyond the list of charms get null and are hidden; charms beyond the six tiles aren't
    /// shown.
    /// </summary>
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

    static bool IsPrestigeOpen => PlayerManager.Instance.Stage >= PrestigePopUp.OpensAt || DebugTools.UnlockAllMinStages;

    /// Who has begun anew before may look at it at any stage.
    void UpdatePrestigeButton()
    {
        prestigeButton.GameObject.SetActive(IsPrestigeOpen);
        disabledPrestigeButton.GameObject.SetActive(!IsPrestigeOpen);
        disabledPrestigeButton.IsEnabled = PlayerManager.Instance.Prestige > 0;
    }

    /// <summary>
    /// Serves both buttons. The window is opened first, since the event hands it on.
    /// </summary>
    void PrestigeButton_OnClicked() => OnTutorialPrestige.Raise((PrestigePopUp)PopUpManager.Instance.OpenPop(PopupWindowType.PRESTIGE));

    /// <summary>
    /// One playing badge among the tiles is enough to keep the menu button's badge on.
    /// </summary>
    void UpdateMenuButtonNotification() => UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Perk].UpdateNotification(merchantItems.Any(static i => i.notification.IsPlaying));

    static bool HasEmpress => PlayerManager.Instance.IsEmpressPurchased && MilestoneManager.Instance.IsEmpressUnlocked;

    /// The Empress has a place here once she is the player's.
    void UpdateMenuArrangement()
    {
        // The height follows the row: 1530 without her, 1530 + 310 = 1840 with her, so no empty
        // space can be scrolled to.
        empressShopUIItem.GameObject.SetActive(HasEmpress);
        content.SetHeight(DEFAULT_CONTENT_SIZE + (HasEmpress ? EMPRESS_OF_CHARMS_SPACE : 0));
    }

    public void TutorialForceScrollContent() => scroll.NormalizedPosition = 1;

    protected override void OnUpdate()
    {
        bool isBonusOn = EventsManager.Instance.CheckIsEventActive(EventCode.TranscendBonus) && prestigeButton.GameObject.ActiveSelf;
        // Goes on only when the badge has to change, so the multiplier's text isn't built anew in
        // each frame.
        if (isBonusOn == prestigeMultiplier.GameObject.ActiveSelf) return;
        prestigeMultiplierText.Value = $"x{EventsManager.Instance.GetMultiplier(EventCode.TranscendBonus)}";
        prestigeMultiplier.GameObject.SetActive(isBonusOn);
    }
}
