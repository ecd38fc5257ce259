namespace Trovanites.Game;

/// Two presents for players who registered before the game came out. They wait until they are claimed.
partial class HUDUIManager
{
    ImageButton preregRewardsButton = null!, preregRewards2Button = null!;
    FloatEffect preregRewardNotification = null!, preregReward2Notification = null!;

    /// One that can be claimed.
    internal ImageButton? WaitingPresent =>
        preregRewardNotification.GameObject.ActiveInHierarchy ? preregRewardsButton : preregReward2Notification.GameObject.ActiveInHierarchy ? preregRewards2Button : null;

    void AddPreregButtons()
    {
        preregRewardsButton = PresentButton("offers/friends", PopupWindowType.PREREG_REWARDS, out preregRewardNotification);
        preregRewards2Button = PresentButton("offers/chest", PopupWindowType.PREREG_REWARDS_2, out preregReward2Notification);
    }

    ImageButton PresentButton(string picture, PopupWindowType window, out FloatEffect notification)
    {
        var button = EdgeButton.Round<ImageButton>(leftContainer, OfferButton.Home);
        button.Transform.Picture(picture, 0, 0, 74, 74);
        notification = button.Transform.BobbingBadge(EdgeButton.BadgeAside, EdgeButton.BadgeAside, out _);
        button.OnClick += () => PopUpManager.Show(window);
        return button.Hidden();
    }

    void LoadPreregButtons()
    {
        PlayerManager.Instance.OnPreregistrationStatusUpdated += () => CheckPreregRewardsButton(true);
        // The event comes with the server's next list, somewhere in the first hours.
        PlayerManager.Instance.OnStageUpdated += () => CheckPreregRewards2Button(true);
        Follower.Attach(this, static () => (IsFirstClaimable, IsSecondClaimable), UpdatePreregNotifications);
    }

    public void CheckPreregRewardsButton(bool animateMoveButtons)
    {
        if (PlayerManager.Instance is { IsPreregisteredPlayer: true, IsPreregistrationRewardClaimed: false }) TogglePreregRewardsButton(true, animateMoveButtons);
    }

    public void CheckPreregRewards2Button(bool animateMoveButtons)
    {
        var events = EventsManager.Instance;
        if (events.CheckIfCanUnlockEvent(EventCode.PreRegister) && events.CheckIsEventOpen(EventCode.PreRegister) && events.CheckIsEventActive(EventCode.PreRegister))
            TogglePreregRewards2Button(true, animateMoveButtons);
    }

    static bool IsFirstClaimable => PlayerManager.Instance is { MaxStage: >= UNLOCK_PRE_REG_REWARDS_CLAIM_STAGE, IsPreregistrationRewardClaimed: false };
    static bool IsSecondClaimable => PlayerManager.Instance is { MaxStage: >= UNLOCK_PRE_REG_REWARDS_2_CLAIM_STAGE, IsPreregistrationReward2Claimed: false };

    void UpdatePreregNotifications()
    {
        preregRewardNotification.Toggle(IsFirstClaimable);
        preregReward2Notification.Toggle(IsSecondClaimable);
    }

    public void TogglePreregRewardsButton(bool on, bool animateMoveButtons = true) => ToggleLeftButton(preregRewardsButton, on, animateMoveButtons);
    public void TogglePreregRewards2Button(bool on, bool animateMoveButtons = true) => ToggleLeftButton(preregRewards2Button, on, animateMoveButtons);
}
