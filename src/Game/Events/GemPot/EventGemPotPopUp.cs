/*
 * Lets the player put gems into the pot, tier by tier, while the event is active. ReadyThePop
 * loads the tiers and sets the resting look; InvestButton_OnClick checks the price, locks the
 * buttons and asks EventsManager, and success leads into PlayEffect, whose ceremony unlocks them
 * at its end unless the highest tier is reached. OnUpdate watches whether the event ends or comes
 * back meanwhile. TerminatePop stops whatever still runs and settles the payout.
 */
namespace Trovanites.Game;

/// The fox's pot: gems go in at the top, and twice as many come out of its belly.
public sealed partial class EventGemPotPopUp : EventPopUp
{
    const float MAX_TIER_FADE_DURATION = 0.5f, LettersPerSecond = 50;

    GemPotEventData? data;
    bool isOver;

    static EventsManager Events => EventsManager.Instance;
    static PlayerManager Player => PlayerManager.Instance;
    /// <summary>
    /// GemPotTier is the index of the tier to be filled next. With three tiers, 0 to 2 can be
    /// filled and 3 means done.
    /// </summary>
    bool IsMaxTier => data != null && Events.GemPotTier >= data.Tier.Length;

    protected override void OnStart()
    {
        base.OnStart();
        investButton.OnClick += InvestButton_OnClick;
        infoButton.OnClick += InfoButton_OnClick;
        closeLayer.OnClick += CloseLayer_OnClick;
        maxTierCloseButton.OnClick += CloseThePop;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        if (evt == null) return;
        // Must come before UpdateTier and IsMaxTier, which both read it.
        data = Events.GemPotData;
        UpdateOwnedGemText();
        UpdateUIToDefault();
        UpdateTier(gemInvestAmountText, gemGetAmountText, Events.GemPotTier);
        PlayFoxGlow();
        // The hand points at the button only until the first tier is filled.
        SetClickIndicator(Events.GemPotTier < 1);
        investButton.IsEnabled = !IsMaxTier;
    }

    static string Gems(long amount) => Util.InsertSprite(Util.SpriteType.Gem) + LongConversion.GemDisplayString(amount);

    void UpdateTier(Text investText, Text getText, int tier)
    {
        // Past the last tier there is nothing to show, and the texts keep what they had.
        if (data == null || tier >= data.Tier.Length) return;
        investText.Value = Gems(data.Tier[tier]);
        getText.Value = Gems(GemPotEventData.PayoutOf(data.Tier[tier]));
    }

    void UpdateOwnedGemText() => gemOwnedText.Value = Gems(Player.Gem);
    void SetClickIndicator(bool show) => clickIndicator.GameObject.SetActive(show);

    void InfoButton_OnClick()
    {
        bool show = !infoBackground.ActiveSelf;
        infoBackground.SetActive(show);
        closeLayer.GameObject.SetActive(show);
    }

    public override Action? CloseOverlay => infoBackground.ActiveSelf ? CloseLayer_OnClick : null;

    void CloseLayer_OnClick()
    {
        infoBackground.SetActive(false);
        closeLayer.GameObject.SetActive(false);
    }

    void InvestButton_OnClick()
    {
        CloseLayer_OnClick();
        SetClickIndicator(false);
        if (data == null || IsMaxTier) return;
        // IsMaxTier was ruled out above, so the index is in range. The cost is kept for
        // PlayEffect, because the tier may have moved on by then.
        long cost = data.Tier[Events.GemPotTier];
        if (Player.Gem < cost)
        {
            PopUpManager.Alert("UI_GEM_NOTENOUGH");
            return;
        }
        // Locked before asking, so a second tap can't invest twice. A failure unlocks at once, a
        // success only after the ceremony.
        ToggleButtons(false);
        this.Ask(done => Events.FillGemPot(cost, done), _ => PlayEffect(cost), _ => ToggleButtons(true));
    }

    void ToggleButtons(bool on)
    {
        closeButton!.IsEnabled = isCancellable = on;
        // If the event ended during a ceremony, the player may close the window but not invest
        // again.
        investButton.IsEnabled = on && !isOver;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Goes on only when the two are equal, which means a change: not over yet but no longer
        // active, or over and active again. In the second case it tries each frame until no
        // ceremony holds the window.
        if (evt == null || isOver != Events.CheckIsEventActive(EventCode)) return;
        if (isOver)
        {
            // Only a clock that was ahead had ended it.
            if (isCancellable) CloseThePop();
            return;
        }
        isOver = true;
        investButton.IsEnabled = false;
        countdownText!.Value = Words("UI_EVENT_END");
    }

    protected override void UpdateCountdownText()
    {
        if (evt?.EndDate is { } end) countdownText!.Value = TimeUntil(end);
    }

    public override void CloseThePop()
    {
        base.CloseThePop();
        // With every tier filled, the event's button has nothing left to track.
        if (IsMaxTier) HUDUIManager.Instance.GetEventButton(EventCode)?.IsTracking = false;
    }

    /// A ceremony that is cut short pays at once.
    public override void TerminatePop()
    {
        // Comes before the payout, or a ceremony still running could reach PayOut later on. The
        // gems have ids of their own, which ReturnAllGemObjects takes care of.
        foreach (var key in (object[])[this, gemAmountAddedText, gemOwnedText, glowOutline]) Tweens.Kill(key);
        ReturnAllGemObjects();
        payOut.Raise();
        base.TerminatePop();
    }
}
