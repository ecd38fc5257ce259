/*
 * Shows how many souls a prestige would bring and starts a plain or a super one. ReadyThePop fills
 * the window, and after that stage changes, soul changes and a check in OnUpdate keep it current.
 * UpdateUI decides which buttons and labels are seen, and CalculateSoulAndUpdate works out the
 * amounts. Both buttons end in Begin, which closes the window and hands over to the GameManager.
 */
namespace Trovanites.Game;

/// What a prestige would bring now, and the two ways to begin it.
public sealed partial class PrestigePopUp : PopUp
{
    Text superPrestigeCostText = null!, lockText = null!, basicSoulAmountText = null!, bonusSoulAmountText = null!, prestigeSoulAmountText = null!, superPrestigeSoulAmountText = null!,
        prestigeMultiplierText = null!, superPrestigeMultiplierText = null!;
    BaseButton infoButton = null!;
    ImageButton prestigeButton = null!;
    AlertImageButton superPrestigeButton = null!;
    MonthlySubInfo subInfo = null!;
    GameObject prestigeMultiplier = null!, superPrestigeMultiplier = null!, unlockInnerBackground = null!, lockInnerBackground = null!, subSuperPrestigeBtn = null!;
    /// <summary>
    /// Includes the event's multiplier but not that of a super prestige, and is zero while prestige
    /// is locked. The info window is given this number.
    /// </summary>
    long totalSoulAmount;
    int eventMultiplier = 1;
    /// <summary>
    /// The answer at the last UpdateUI. OnUpdate compares it with the live one, so the free offer
    /// appears or goes when a day has passed or the subscription changes.
    /// </summary>
    bool freeSuperPrestige;

    /// What the prestige's lesson points at.
    public Transform ArcanaTextTransform => basicSoulAmountText.Transform;
    public ImageButton GetPrestigeButton() => prestigeButton;
    public BaseButton GetInfoButton() => infoButton;

    /// The first stage from which a run may begin anew.
    internal static int OpensAt => Content.Server.Limits.PrestigeStage;
    static bool IsUnlocked => PlayerManager.Instance.Stage >= OpensAt;

    /// Once a day for subscribers.
    static bool IsSuperPrestigeFree =>
        PlayerManager.Instance.Prestige > 0 && ShopManager.Instance.IsSubscriptionActive && PlayerManager.Instance.SubsSuperTranscendTime.AddDays(1) <= TimeManager.Instance.ServerUtcTime;

    protected override void OnStart()
    {
        base.OnStart();
        prestigeButton.OnClick += PrestigeButton_OnClick;
        superPrestigeButton.OnClick += SuperPrestigeButton_OnClick;
        superPrestigeButton.OnDisableClick += SuperPrestigeButton_OnDisableClick;
        infoButton.OnClick += InfoButton_OnClick;
        subInfo.OnPurchased += UpdateUI;
        // Recalculates when the player's souls to be won change while the window is open.
        Follower.Attach(this, static () => PlayerManager.Instance.PrestigeSouls, CalculateSoulAndUpdate);
    }

    protected override void OnDestroyed()
    {
        // Goes through Living, as the PlayerManager may already be gone when the window is
        // destroyed.
        PlayerManager.Living?.OnStageUpdated -= PlayerManager_OnStageUpdated;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        lockText.Value = Language.Format("UI_POPUP_PRESTIGE_LOCK_DESC", "game", OpensAt);
        // Must precede the stage handler, because the amounts are calculated with eventMultiplier.
        // The handler is then called once by hand, as the event itself reports only later changes.
        UpdateMultiplier();
        PlayerManager_OnStageUpdated();
        PlayerManager.Instance.OnStageUpdated += PlayerManager_OnStageUpdated;
    }

    static bool IsBonusOn => EventsManager.Instance.CheckIsEventActive(EventCode.TranscendBonus);

    void UpdateMultiplier()
    {
        // The cast drops any fraction: 2.5 would count and be shown as x2.
        eventMultiplier = (int)EventsManager.Instance.GetMultiplier(EventCode.TranscendBonus);
        prestigeMultiplierText.Value = superPrestigeMultiplierText.Value = "x" + eventMultiplier;
        prestigeMultiplier.SetActive(IsBonusOn);
        superPrestigeMultiplier.SetActive(IsBonusOn);
    }

    /// The event and the pass may end while the player still thinks about it.
    protected override void OnUpdate()
    {
        if (freeSuperPrestige != IsSuperPrestigeFree) UpdateUI();
        // The badge's own state serves as the memory of whether the bonus was on, so the amounts
        // are recalculated only when that changes.
        if (prestigeMultiplier.ActiveSelf == IsBonusOn) return;
        UpdateMultiplier();
        CalculateSoulAndUpdate();
    }

    void PlayerManager_OnStageUpdated()
    {
        unlockInnerBackground.SetActive(IsUnlocked);
        lockInnerBackground.SetActive(!IsUnlocked);
        UpdateUI();
        CalculateSoulAndUpdate();
    }

    void UpdateUI()
    {
        // The second way is offered after the first prestige, or before it to subscribers. In that
        // early case the super button is visible but disabled, and it is labelled free.
        bool isFirst = PlayerManager.Instance.Prestige == 0, hasTwoWays = !isFirst || ShopManager.Instance.IsSubscriptionActive;
        prestigeButton.IsEnabled = isFirst || IsUnlocked;
        superPrestigeButton.IsEnabled = !isFirst && IsUnlocked;
        superPrestigeButton.GameObject.SetActive(hasTwoWays);
        subInfo.GameObject.SetActive(hasTwoWays);
        subInfo.UpdateUI();
        PlacePrestigeButton(hasTwoWays);
        freeSuperPrestige = IsSuperPrestigeFree;
        subSuperPrestigeBtn.SetActive(freeSuperPrestige || isFirst && hasTwoWays);
        // Price and free label share one place, so one is the opposite of the other.
        superPrestigeCostText.GameObject.SetActive(!subSuperPrestigeBtn.ActiveSelf);
    }

    void CalculateSoulAndUpdate()
    {
        totalSoulAmount = 0;
        if (IsUnlocked)
        {
            long total = PlayerManager.Instance.PrestigeSouls, basic = FormulaCalculations.CalculateSoulsAmount(PlayerManager.Instance.Stage, 1, 1);
            basicSoulAmountText.Value = Plus(basic);
            // The bonus is what the total has beyond the stage's basic amount. With a total of
            // 120, a basic 100 and an event multiplier of 2, the window shows 100 and 20, and the
            // button 240.
            bonusSoulAmountText.Value = Plus(total - basic);
            totalSoulAmount = total * eventMultiplier;
        }
        Util.SetTextWithSprite(prestigeSoulAmountText, Util.SpriteType.Souls, Plus(totalSoulAmount));
        Util.SetTextWithSprite(superPrestigeSoulAmountText, Util.SpriteType.Souls, Plus(totalSoulAmount * (long)SUPER_PRESTIGE_MULTIPLIER));
    }

    static string Plus(long souls) => "+" + NumberUtils.ToGameDisplayString(souls);

    void InfoButton_OnClick() => PopUpManager.Show(PopupWindowType.PRESTIGE_INFO, totalSoulAmount);
    void PrestigeButton_OnClick() => Begin(false);

    void SuperPrestigeButton_OnClick()
    {
        // A free one skips the gem check altogether.
        if (freeSuperPrestige || NotEnoughGemPoUp.CanPay(SUPER_PRESTIGE_COST)) Begin(true);
    }

    /// <summary>
    /// Closes the window and the menu before the prestige starts. It passes on the multiplier the
    /// window last showed, so the player gets what was promised.
    /// </summary>
    void Begin(bool isSuperPrestige)
    {
        CloseThePopImmediately();
        UIManager.Instance.HideMenu();
        GameManager.Instance.Prestige(isSuperPrestige, eventMultiplier);
    }

    static void SuperPrestigeButton_OnDisableClick(AlertImageButton _)
    {
        // Only a player without any prestige is told why; when the stage is what disables the
        // button, the click stays silent.
        if (PlayerManager.Instance.Prestige == 0) PopUpManager.Instance.PlayAlertMessage(new(Language.Get("UI_POPUP_PRESTIGE_SUB_LOCK", "shop")));
    }
}
