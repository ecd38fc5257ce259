/*
 * Keeps one reward of the tree and paints it as locked, for sale or bought. That state isn't
 * stored: it is worked out on each read from the bought rewards in EventsManager and from the
 * neighbours that LeadTo has tied on. AssignReward gives the reward and paints it. A purchase
 * changes the look of neighbours too, and UpdateUI has to be called for them, since only the cost
 * text follows the currency by itself.
 */
namespace Trovanites.Game;

/// One reward of the season's tree. It can be bought from the one below it on.
public sealed partial class SeasonalEventRewardButton : BaseButton
{
    const float LockedAlpha = 0.5f;
    static readonly Color LockedGround = Color.Hex("#4B4668"), UnlockedDot = Palette.Gold;

    static EventsManager Events => EventsManager.Instance;

    public int Id { get; private set; }
    public PickUpShopRewardData? RewardData { get; private set; }
    public SeasonalEventRewardButton? LeftNext { get; private set; }
    public SeasonalEventRewardButton? RightNext { get; private set; }
    /// <summary>
    /// Filled by LeadTo of the buttons below. Where both stay null, as at the root of the tree,
    /// IsNotLinked is false and the reward is on sale from the start.
    /// </summary>
    public SeasonalEventRewardButton? LeftPrevious { get; private set; }
    public SeasonalEventRewardButton? RightPrevious { get; private set; }

    /// <summary>
    /// PickUpReward leaves out rewards whose answer was lost, so such a one counts as not bought
    /// and can be asked for again.
    /// </summary>
    public bool IsBought => Events.PickUpReward.Contains(Id);
    /// Nothing below it is bought yet.
    public bool IsNotLinked => !IsBought && (LeftPrevious ?? RightPrevious) != null && LeftPrevious is not { IsBought: true } && RightPrevious is not { IsBought: true };
    /// <summary>
    /// False until a reward is assigned; a balance equal to the cost is enough.
    /// </summary>
    public bool IsAffordable => RewardData != null && Events.EventCurrency >= RewardData.Cost;
    /// Of the one that it leads to, the left one if there are two.
    public int NextCost => (LeftNext ?? RightNext)?.RewardData?.Cost ?? 0;

    public event Action<SeasonalEventRewardButton>? OnButtonClicked;

    protected override void OnStart()
    {
        base.OnStart();
        OnClick += () => OnButtonClicked.Raise(this);
        Events.OnEventCurrencyUpdated += UpdateCostText;
    }

    protected override void OnDestroyed()
    {
        // Undone here, or the manager would go on calling a destroyed button. If no manager is
        // living there is nothing to undo.
        EventsManager.Living?.OnEventCurrencyUpdated -= UpdateCostText;
        Tweens.Kill(this);
        base.OnDestroyed();
    }

    public void AssignReward(PickUpShopRewardData rewardData)
    {
        RewardData = rewardData;
        icon.Assign(rewardData);
        UpdateUI();
    }

    public void UpdateUI()
    {
        // Read once, since each look at IsBought builds the list of bought rewards anew.
        bool isBought = IsBought, isLocked = IsNotLinked;
        icon.SetIconAlpha(isLocked ? LockedAlpha : 1);
        background.Color = isLocked ? LockedGround : linkedGround;
        glow.GameObject.SetActive(!isLocked);
        // The price shows only while the reward is on sale: neither bought nor locked.
        costBackground.GameObject.SetActive(!isBought && !isLocked);
        unlockImage.SetActive(isBought);
        UpdateCostText();
        // A path turns gold only when both of its ends are bought. One that leads to a reward
        // merely on sale keeps the locked colour.
        UpdatePath(leftDots, isBought && LeftNext is { IsBought: true });
        UpdatePath(rightDots, isBought && RightNext is { IsBought: true });
    }

    void UpdatePath(Image[] dots, bool isUnlocked)
    {
        foreach (var dot in dots) dot.Color = isUnlocked ? UnlockedDot : lockedDot;
    }

    void UpdateCostText()
    {
        // The currency may change before a reward has been assigned.
        if (RewardData == null) return;
        Util.SetTextWithSprite(costText, Util.SpriteType.EventCurrency, $"{RewardData.Cost}");
        costText.Color = IsAffordable ? Color.White : Palette.TooDear;
    }

    /// <summary>
    /// The match is by price, not by id, so two linked rewards of the announced cost are both
    /// announced.
    /// </summary>
    bool IsAnnounced => Events.PickUpNotify && Events.PickUpNotifyCost == RewardData?.Cost && IsAffordable && !IsNotLinked;

    public bool HasNotification => IsAnnounced && notification.GameObject.ActiveSelf;

    /// `special`: all that can be bought, not only what the player was told of.
    public void UpdateNotification(bool special) => ToggleNotification(special ? IsAffordable && !IsNotLinked && !IsBought : IsAnnounced);

    public void ToggleNotification(bool on) => notification.Toggle(on);

    /// It has just been bought.
    public void Celebrate()
    {
        burst.Play();
        Transform.Bounce();
    }
}
