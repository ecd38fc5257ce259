/*
 * Runs the full-screen token machine from its opening to its shrinking away. Begin chooses the
 * first step: a result that is already there, a token to spin, the spin owed for a video, or the
 * way out. After each result ResumeSpinning chooses again. Most steps follow one another as tween
 * callbacks under this pop-up's id, so OnDestroyed can end them together. Closing leads from
 * CloseThePop through Leave to the base class, and starts only while isCancellable is set.
 */
namespace Trovanites.Game;

/// Fate tokens turn into what the last prestige has won. The server has granted it all; here it is revealed, spin by spin.
public sealed partial class SlotMachinePopUp : PopUp, IAsksForTap
{
    const float CloseTime = 0.5f, ShrinkTime = 0.7f;

    /// <summary>
    /// isSpecialAnimating holds from OpenThePop until Begin has chosen the first step; meanwhile
    /// OnAppearingDone does nothing.
    /// </summary>
    bool isSpinning, isSpecialAnimating;
    /// <summary>
    /// If Begin finds a result here, it finalizes that one instead of starting a spin.
    /// </summary>
    SlotReturnData? slotReturnData;

    static PlayerManager Player => PlayerManager.Instance;
    /// <summary>
    /// Both counts must be above zero: 3 tokens with 0 spins left give false. A null player fails
    /// the pattern, too.
    /// </summary>
    static bool CanSpin => Player is { FateToken: > 0, SpinsLeft: > 0 };
    /// The video's result is there, but the game ended before its spin.
    static bool IsVideoSpinOwed => Player.AdsSlotData != null && Player.PrestigeSlotIndex <= Player.PrestigeSlotDatas.Count;

    public SlotMachinePopUp() => (size, popUpMethod, isCancellable) = (SizeType.FullScreen, PopUpMethod.DIRECT, false);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        watchAdsButton.OnClick += WatchAdsButton_OnClick;
        closeButton2.OnClick += CloseThePop;
        extraTokenBgButton.OnClick += ExtraTokenBgButton_OnClick;
        popUpInputDetector!.OnClickCall += PopUpInputDetector_OnClickCall;
        machine.OnCollect += ResultButton_OnClick;
        machine.Init();
        Player.KeepTokensForResults();
        // These four subscriptions are on shared managers, so OnDestroyed has to take each of them
        // off again. A handler added here needs its counterpart there.
        Player.OnFateTokenUpdated += ShowTokens;
        Player.OnInventoryGemUpdated += ShowWinnings;
        Player.OnInventorySoulsUpdated += ShowWinnings;
        EventsManager.Instance.OnInventoryEventCurrencyUpdated += EventsManager_OnEventCurrencyUpdated;
        // The events tell only of later changes, so the present figures are drawn once by hand.
        ShowTokens();
        ShowWinnings();
        ShowPreviousRewards();
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        isSpecialAnimating = true;
        HideButtons(0);
        popMain.LocalScale = machine.Cabinet.LocalScale = Vector3.Zero;
        popUpInputDetector!.GameObject.SetActive(false);
        tokenImage.Color = Color.White.WithAlpha(0);
        tokenTextBg.SetActive(false);
        machine.Totals.GameObject.SetActive(false);
        SlotMachine.HideStrip(inventoryBg);
        // The cabinet starts 0.4 s into the sequence and takes 0.7 s, so Begin runs after 1.1 s,
        // not after the 0.7 s of popMain.
        Tweens.Sequence().Unscaled().Id(this).Append(popMain.ScaleTo(1, ShrinkTime)).Insert(0.4f, machine.Cabinet.ScaleTo(1, ShrinkTime).Ease(Ease.OutBack)).OnComplete(Begin);
    }

    void Begin()
    {
        SlotMachine.BringStrip(inventoryBg, this);
        machine.Totals.GameObject.SetActive(true);
        machine.Totals.Show(true);
        tokenTextBg.SetActive(true);
        if (slotReturnData != null) FinalizeResult(true);
        else if (CanSpin) ShowFirstToken();
        else if (IsVideoSpinOwed) FreeSpin();
        else OfferClosing(true);
        // Has to be cleared before the next call, or the override below would swallow it and the
        // base class would not learn that the pop-up has appeared.
        isSpecialAnimating = false;
        OnAppearingDone();
        if (CanSpin && !TutorialManager.Instance.HasUnlockSlotMachine) TutorialManager.Instance.StartSlotMachineTutorial();
    }

    public override void OnAppearingDone()
    {
        if (!isSpecialAnimating) base.OnAppearingDone();
    }

    /// <summary>
    /// The first that waits for a tap wins: extra token, prize, token, then the way out.
    /// OfferClosing enables closeButton only beside the video, so otherwise closeButton2 is meant.
    /// Null when nothing waits.
    /// </summary>
    public Vector3? AsksForTapAt => extraTokenBgButton.GameObject.ActiveSelf ? extraTokenBgButton.Transform.Position
        : machine.AsksForTapAt is { } prize ? prize
        : popUpInputDetector!.GameObject.ActiveSelf ? tokenRect.Position
        : isCancellable ? (closeButton!.IsEnabled ? closeButton : closeButton2).Transform.Position : null;

    /// After each collected result, and after each window that opened from here.
    void ResumeSpinning()
    {
        // This also comes from delayed tweens and from other windows' close callbacks, when this
        // pop-up may be gone.
        if (!this.Exists()) return;
        // One celebration in each pass: its closing calls this method again, so two completed sets
        // are shown one after the other. Spinning goes on when none is left to open.
        if (OpenCompletedSet() is { } celebration)
        {
            celebration.onCloseCallback += ResumeSpinning;
            return;
        }
        if (machine.IsSpinning || machine.ShowsJackpot)
        {
            // Asks again after a short real-time wait until the machine stands still and its
            // jackpot is gone.
            Tweens.AfterReal(SlotMachine.Retry, ResumeSpinning).Id(this);
            return;
        }
        isSpinning = false;
        Player.KeepTokensForResults();
        // Tokens in hand come first, then the video's spin, then an offer of more tokens. Closing
        // is offered only when OfferTokens returns false.
        if (CanSpin) BringToken();
        else if (IsVideoSpinOwed) FreeSpin();
        else if (!OfferTokens()) OfferClosing(false);
    }

    /// Each set is celebrated once.
    PopUp? OpenCompletedSet() => slotReturnData?.rewardDataList.SelectMany(static r => r.newMasksWithId)
        .Select(static m => HeroesManager.Instance.GetHeroDataByHeroId(m.heroId)).OfType<HeroData>().Distinct()
        .Select(static hero => CompleteSetPopUp.OpenNext(hero)).FirstOrDefault(static shown => shown != null);

    /// The video is there once for each prestige, and not before the player knows the machine.
    void OfferClosing(bool isFirst)
    {
        popUpInputDetector!.GameObject.SetActive(false);
        bool hasVideo = Player.AdsSlotData == null && (isFirst || TutorialManager.Instance.HasUnlockSlotMachine);
        ImageButton[] offered = hasVideo ? [closeButton!, watchAdsButton] : [closeButton2];
        foreach (var button in offered)
        {
            // A button can't be tapped while it grows. With its full size it is enabled, and
            // closing is unlocked in the same step.
            button.IsEnabled = false;
            button.Transform.ScaleTo(1, CloseTime).Unscaled().Id(this).OnComplete(() => button.IsEnabled = isCancellable = true);
        }
    }

    void HideButtons(float duration)
    {
        // Locks closing at once, before the buttons have shrunk, so that a second tap ends at the
        // guard in CloseThePop.
        isCancellable = false;
        foreach (var button in (ReadOnlySpan<ImageButton>)[closeButton!, closeButton2, watchAdsButton])
        {
            button.IsEnabled = false;
            button.Transform.ScaleTo(0, duration).Unscaled().Id(this);
        }
    }

    public override void CloseThePop()
    {
        if (!isCancellable) return;
        HideButtons(CloseTime);
        machine.HideVeil();
        HUDUIManager.Instance.ToggleShowInventoryArcana(false);
        StopArrows();
        // Leave waits for the buttons to shrink (0.5 s) and then shrinks the rest (0.7 s), so the
        // base class closes after about 1.2 s.
        Tweens.AfterReal(CloseTime, Leave).Id(this);
    }

    void Leave()
    {
        GameViewManager.Instance.InitSlotGlow();
        UIManager.Instance.PlaySlotMachineGlow();
        machine.ResultShrinkEffect();
        machine.SendAway(ShrinkTime, this, inventoryBg, tokenTextBg.Transform);
        // It must be the base method: the override would return at once, since isCancellable is
        // false by now.
        popMain.ScaleTo(0, ShrinkTime).Ease(Ease.InBack).Unscaled().Id(this).OnComplete(base.CloseThePop);
    }

    protected override void OnDestroyed()
    {
        // Also stops a waiting ResumeSpinning or Leave, which go by the same id.
        Tweens.Kill(this);
        // Living may be null here, and then there is nothing to detach from.
        PlayerManager.Living?.OnInventoryGemUpdated -= ShowWinnings;
        PlayerManager.Living?.OnInventorySoulsUpdated -= ShowWinnings;
        PlayerManager.Living?.OnFateTokenUpdated -= ShowTokens;
        EventsManager.Living?.OnInventoryEventCurrencyUpdated -= EventsManager_OnEventCurrencyUpdated;
    }
}
