namespace Trovanites.Game;

/// A hero has birthday: who, what it brings the team, and every day a present. It leads on to his quests and his pack.
public sealed partial class EventHeroBirthdayPopUp : EventPopUp
{
    bool openIAPPopUp, openQuestPopUp;

    static EventsManager Events => EventsManager.Instance;
    DateTime LastDay => evt?.EndDate?.Date ?? Now.Date;

    protected override void OnStart()
    {
        base.OnStart();
        claimButton.OnClick += ClaimButton_OnClick;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        if (evt?.GetData<HeroBirthdayEventData>() is { } data && HeroesManager.Instance.GetHeroDataByHeroId(data.HeroId) is { } hero)
        {
            birthdayText.Value = Words("UI_POPUP_HERO_BIRTHDAY_EVENT_DESC", hero.HeroSettings.NameNonCaps);
            buffText.Value = Words("UI_POPUP_HERO_BIRTHDAY_EVENT_BUFF", hero.HeroSettings.NameNonCaps, MathF.Round(data.BuffPercentage * 100));
            light.Color = hero.HeroSettings.LinkColor.WithAlpha(0.6f);
            figure.Show(hero);
        }
        UpdateClaimUI();
    }

    public override void OpenThePop()
    {
        if (evt != null && !HUDUIManager.Instance.IsHeroBirthdayFlyTriggered) (openIAPPopUp, openQuestPopUp) = (!evt.IsIAPPopUpShown, !evt.IsRelatedPopUpShown);
        base.OpenThePop();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (evt is { State: EventState.Ended }) countdownText!.Value = Words("UI_EVENT_END");
        UpdateClaimUI();
    }

    /// One gift for each day that the event touches. On the last but one nothing is announced: who comes back finds another.
    void UpdateClaimUI()
    {
        bool canClaim = Events.GetEventGiftCountdown() <= 0 && Now.Date <= LastDay;
        var tomorrow = Now.Date.AddDays(1);
        claimButton.IsEnabled = canClaim;
        giftItem.UpdateClaimed(!canClaim);
        notification.Toggle(canClaim);
        claimButton.LabelOf().Value = canClaim ? Words("UI_POPUP_HERO_BIRTHDAY_EVENT_GIFT_CLAIM_BUTTON")
            : tomorrow >= LastDay ? Words("UI_POPUP_HERO_BIRTHDAY_EVENT_GIFT_CLAIMED_BUTTON")
            : Words("UI_POPUP_HERO_BIRTHDAY_EVENT_GIFT_REFRESHING", TimeUntil(tomorrow));
    }

    void ClaimButton_OnClick()
    {
        if (PlayerManager.Instance.FateToken >= TOKEN_LIMIT)
        {
            PopUpManager.Alert("UI_TOKEN_FULL_ALERT");
            return;
        }
        UIManager.Instance.ShowSideCurrencyPanel(ItemType.Token, claimButton.Transform.Position, HERO_BIRTHDAY_TOKEN_GIFT);
        Events.ResetEventGiftClaimedTime();
        HUDUIManager.Instance.GetEventButton(EventCode)?.ToggleNotification(false);
        UpdateClaimUI();
        // Tokens in flight are saved too.
        GameManager.Instance.SaveGame(false);
    }

    /// While a new team is chosen there is nothing to take.
    public void HideGiftPanel()
    {
        giftPanel.SetActive(false);
        popMain.SetHeight(Height - GiftHeight);
    }

    public override void CloseThePop()
    {
        if (isAnimating) return;
        if (Events.CheckIsEventActive(EventCode)) LeadOn();
        base.CloseThePop();
    }

    /// To the quests first. This window is gone when they close.
    void LeadOn()
    {
        bool wantsPack = openIAPPopUp;
        var cartType = PopUpData.isStartGame ? PopUpCartType.LaunchGamePopUp : PopUpCartType.ButtonPopUp;
        void OpenIAPPopUp()
        {
            if (wantsPack) BuyHeroBirthdayPackPopUp.Open(PopInsertType.RIGHT_AFTER_THIS, cartType);
        }
        if (openQuestPopUp && EventHeroBirthdayQuestPopUp.Open(PopInsertType.RIGHT_AFTER_THIS) is { } quests) quests.onCloseCallback += OpenIAPPopUp;
        else OpenIAPPopUp();
    }
}
