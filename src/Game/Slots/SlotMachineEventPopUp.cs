/*
 * Plays out slot results that wait in `EventsManager`, and pays what they brought when the window
 * closes. `ReadyThePop` wires the buttons and draws the counters, then `OpenThePop` runs the
 * entrance that ends in `Begin`. From there the spin button leads through a claim, if nothing is
 * claimed yet, to `Spin`, and `ResumeSpinning` chooses between another spin and the ways out.
 * `isCancellable` starts false and guards `CloseThePop`, so the window can't be closed that way
 * until an exit is offered or the season ends. `Leave` does the paying, after the buttons have
 * shrunk.
 */
namespace Trovanites.Game;

/// The season's slot machine, over the paused battle. It holds the currency and the boosts that it pays until it closes. Its value is how many spins its opener grants.
public sealed partial class SlotMachineEventPopUp : PopUp<float>, IAsksForTap
{
    /// <summary>
    /// Limits only the count on the badge. The results in the lists decide whether another spin is
    /// offered, so with twelve of them the badge starts at x10 and the spins still run to the end.
    /// </summary>
    const int MostSpins = 10;
    const float PopTime = 0.3f, ButtonTime = 0.5f, HideTime = 0.2f, SprayRadius = 600, LanternsFly = 1.7f;

    int totalSpins;
    /// <summary>
    /// The first holds back `OnAppearingDone` during the entrance, the second keeps `ResumeGame`
    /// from running twice.
    /// </summary>
    bool isSpecialAnimating, isResumed;
    /// <summary>
    /// The result on show. If it is already set when `Begin` runs, that result is presented again
    /// instead of offering a spin.
    /// </summary>
    SlotReturnData? slotReturnData;

    /// Until what it wins is collected. An offer would cover it.
    bool IsSpinning { get; set { field = value; subscribeButton.IsEnabled = !value; } }

    static EventsManager Events => EventsManager.Instance;
    static bool IsSubscriber => ShopManager.Instance.IsSubscriptionActive;
    /// The shop has been introduced to the player, or there is none.
    static bool IsShopKnown => Events.GetEvent(EventCode.PickUpShop) is not { IsShownOnStart: false };
    /// <summary>
    /// The cast cuts after doubling, not before: a value of 2.5 gives a subscriber 5 spins and
    /// anyone else 2.
    /// </summary>
    int Granted => (int)(PopUpData * (IsSubscriber ? 2 : 1));
    /// <summary>
    /// An index that has reached its list's count means that list is used up; either list is enough
    /// for another spin.
    /// </summary>
    static bool HasSpins => Events.EventSlotIndex < Events.EventSlotDatas.Count || Events.EventIapSlotIndex < Events.EventIapSlotDatas.Count;

    public SlotMachineEventPopUp() => (popUpMethod, isCancellable, appearAudio) = (PopUpMethod.DIRECT, false, AudioItem.NONE);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        buyButton.OnClick += BuyButton_OnClick;
        closeButton2.OnClick += CloseThePop;
        spinButton.OnClick += SpinButton_OnClick;
        subscribeButton.OnClick += SubscribeButton_OnClick;
        machine.OnCollect += ResultButton_OnClick;
        machine.Init();
        PlayerManager.Instance.OnGoldUpdated += ShowGold;
        Events.OnInventoryEventCurrencyUpdated += ShowCurrency;
        // Shows the count expected before anything is claimed. `Spin(true)` replaces it with the
        // number of results that really arrived.
        UpdateSpinAmount(Granted);
        UpdateSubscriptionUI(false);
        ShowGold();
        ShowCurrency();
        ShowPreviousRewards();
    }

    /// <summary>
    /// The machine's own wish comes first, then the first button that is enabled and not shrunk to
    /// nothing. The buy button is passed over, and null means that no tap is wanted.
    /// </summary>
    public Vector3? AsksForTapAt => machine.AsksForTapAt ?? Array.Find(Buttons, b => b != buyButton && b.IsEnabled && b.Transform.LocalScale.X > 0)?.Transform.Position;

    void UpdateSpinAmount(int spins)
    {
        totalSpins = Math.Min(spins, MostSpins);
        spinAmountBg.GameObject.SetActive(totalSpins > 1);
        spinAmountText.Value = $"x{totalSpins}";
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        if (Events.CheckIsEventJoinable(EventCode.PickUp)) Events.JoinEvent(EventCode.PickUp, Cover(JoinEventCallback));
        // From here until `Begin` clears it, the override of `OnAppearingDone` swallows the call,
        // because the cabinet is still growing.
        isSpecialAnimating = true;
        foreach (var button in Buttons) Hide(button, 0);
        popMain.LocalScale = machine.Cabinet.LocalScale = Vector3.Zero;
        machine.Totals.GameObject.SetActive(false);
        SlotMachine.HideStrip(balances);
        // The cabinet grows from 0.2 to 0.4 seconds and `Begin` follows at 0.4. Unscaled time
        // keeps this moving while the battle is paused, and the id lets `OnDestroyed` stop it.
        Tweens.Sequence().Unscaled().Id(this).Append(popMain.ScaleTo(1, PopTime)).Insert(0.2f, machine.Cabinet.ScaleTo(1, 0.2f)).CallAt(0.4f, Begin);
    }

    /// <summary>
    /// Fits a callback that takes only the result to one that also gets the event code.
    /// `UIManager.Cover` runs while the argument is built, so before the request goes out.
    /// </summary>
    static Action<ServerManager.PlayerActionResult, EventCode> Cover(Action<ServerManager.PlayerActionResult> whenAnswered)
    {
        var answered = UIManager.Cover(whenAnswered);
        return (result, _) => answered(result);
    }

    void Begin()
    {
        // True for, say, three results with the index at 3 and no bought ones: everything was spun
        // before the window opened.
        bool isUsedUp = Events.EventSlotDatas.Count > 0 && !HasSpins && Events.EventIapSlotDatas.Count == 0;
        if (PopUpData == 1 && Events.EventSlotDatas.Count == 0 || isUsedUp) ShowSubscription();
        machine.Totals.GameObject.SetActive(true);
        machine.Totals.Show(true);
        SlotMachine.BringStrip(balances, this);
        if (slotReturnData == null) Offer(spinButton, 0);
        else FinalizeResult(true);
        // Must come before the next call, which the override would otherwise swallow.
        isSpecialAnimating = false;
        OnAppearingDone();
    }

    public override void OnAppearingDone()
    {
        if (!isSpecialAnimating) base.OnAppearingDone();
    }

    void JoinEventCallback(ServerManager.PlayerActionResult result)
    {
        if (result.isSuccess)
        {
            AnalyticsManager.Instance.TrackUniqueDesignEvent(AnalyticsManager.UniqueEvents.SeasonalEventStarted);
            return;
        }
        UIManager.ShowPlayerActionErrorResultPopUp(result);
        CloseThePopImmediately();
    }

    /// <summary>
    /// The first press finds no results and claims them; later presses go straight to `Spin`. The
    /// season is checked only before the claim, so spins already granted can still be played after
    /// it ends.
    /// </summary>
    void SpinButton_OnClick()
    {
        if (IsSpinning) return;
        // Switched off before the request, so that a second tap can't claim again while the answer
        // is on its way.
        spinButton.IsEnabled = false;
        if (Events.EventSlotDatas.Count == 0)
        {
            if (LeavesWithSeason()) return;
            this.Ask(done => Events.ClaimPickUpSlot((int)PopUpData, done), _ => Spin(true), ClaimRefused);
            return;
        }
        Spin(false);
    }

    /// Its event may end while it stands open: then it has no more spins. It says so, pays out and goes.
    bool LeavesWithSeason()
    {
        if (Events.CheckIsEventActive(EventCode.PickUp)) return false;
        PopUpManager.Instance.PlayAlertMessage(new(Words("UI_POPUP_EVENT_SLOT_OVER")));
        // `CloseThePop` returns at once without this, as no exit has been offered yet.
        isCancellable = true;
        CloseThePop();
        return true;
    }

    /// What the server will never grant needs no second try.
    void ClaimRefused(ServerManager.PlayerActionResult result)
    {
        // Other refusals give the button back, and the next press sends the claim again.
        if (result.status is PlayerActionStatus.FAILED or PlayerActionStatus.ACTION_INVALID) CloseThePopImmediately();
        else spinButton.IsEnabled = true;
    }

    void Spin(bool isClaimed)
    {
        if (isClaimed) UpdateSpinAmount(Events.EventSlotDatas.Count);
        machine.ResultShrinkEffect();
        // With more than one spin left the button stays in sight, but switched off until
        // `ResumeSpinning` offers it again.
        if (totalSpins <= 1) Hide(spinButton, PopTime);
        if (Events.TakeEventSlot() is not { } next)
        {
            Log.Warning("NULL SLOT RESULTS");
            ResumeSpinning();
            return;
        }
        // Counts down at the start of the spin. Going from 2 to 1 also hides the badge, which
        // shows only above 1.
        UpdateSpinAmount(totalSpins - 1);
        IsSpinning = true;
        slotReturnData = next;
        machine.Spin(next.slotTypeList, AudioItem.SFX_EVENT_SLOT_ROLL, () => FinalizeResult(false));
    }

    /// <summary>
    /// Asks again every `SlotMachine.Retry` seconds while the reels turn or a jackpot is on show,
    /// so it may be called early. Then it saves and offers the next step.
    /// </summary>
    void ResumeSpinning()
    {
        if (machine.IsSpinning || machine.ShowsJackpot)
        {
            Tweens.AfterReal(SlotMachine.Retry, ResumeSpinning).Id(this);
            return;
        }
        GameManager.Instance.SaveGame(true);
        IsSpinning = false;
        if (HasSpins)
        {
            Offer(spinButton, ButtonTime);
            return;
        }
        Hide(spinButton, 0);
        // Once bought spins have been played there is only the single close button; otherwise
        // closing stands beside buying.
        if (Events.EventIapSlotDatas.Count > 0) Offer(closeButton2, ButtonTime);
        else
        {
            if (Events.EventSlotDatas.Count > 1) ShowSubscription();
            Offer(closeButton!, ButtonTime);
            Offer(buyButton, ButtonTime);
        }
    }

    /// <summary>
    /// The button takes taps only when fully grown. Killing its running tween first keeps an
    /// earlier `Hide` from pulling its scale the other way. Any button but the spin button also
    /// makes the window closable, since it is a way out or a purchase.
    /// </summary>
    void Offer(ImageButton button, float duration)
    {
        button.IsEnabled = false;
        Tweens.Kill(button);
        button.Transform.ScaleTo(1, duration).Unscaled().Id(button).OnComplete(() =>
        {
            button.IsEnabled = true;
            if (button != spinButton) isCancellable = true;
        });
    }

    void Hide(ImageButton button, float duration)
    {
        button.IsEnabled = false;
        Tweens.Kill(button);
        button.Transform.ScaleTo(0, duration).Unscaled().Id(button);
    }

    /// <summary>
    /// Clearing `isCancellable` makes a second press do nothing while the window goes. With the
    /// shop known the battle resumes here; otherwise it waits for `callCloseCallback`.
    /// </summary>
    public override void CloseThePop()
    {
        if (!isCancellable) return;
        isCancellable = false;
        machine.HideVeil();
        HideSubscription();
        foreach (var button in Buttons) Hide(button, HideTime);
        if (IsShopKnown) ResumeGame();
        Tweens.AfterReal(HideTime, Leave).Id(this);
    }

    /// Before the shop opens for the first time, the battle still waits until the player has seen where its currency flies.
    void Leave()
    {
        // Counted from the press, with the 0.2 seconds for the buttons, the base close comes after
        // 0.5 seconds, or after 1.9 when the shop is still unknown.
        float stays = IsShopKnown ? PopTime : LanternsFly;
        machine.ResultShrinkEffect();
        PlayExplodeCurrencyEffect();
        machine.SendAway(PopTime, this, balances);
        popMain.ScaleTo(0, PopTime).Unscaled().Id(this);
        popBlackBg!.FadeTo(0, PopTime).Unscaled().Id(this);
        // Calls the base directly: the override would return, as `isCancellable` is false by now.
        Tweens.AfterReal(stays, base.CloseThePop).Id(this);
    }

    /// Only once, and however the window ends.
    void ResumeGame()
    {
        if (isResumed) return;
        isResumed = true;
        TutorialManager.Instance.Pause(false);
        FairyManager.Instance.SetEventTraderActive(false);
    }

    public override void callCloseCallback()
    {
        ResumeGame();
        base.callCloseCallback();
    }

    /// The event gets what the machine has held, and the boosts begin.
    void PlayExplodeCurrencyEffect()
    {
        // A hasty player closes before the last ones have landed.
        Pending.Settle();
        // Read before the results are cleared, so that the payout doesn't depend on what the
        // clearing leaves behind.
        int held = Events.InventoryEventCurrency;
        Events.ClearEventSlotDatas();
        if (held > 0)
        {
            HUDUIManager.Instance.UpdateEventButton(EventCode.PickUpShop, !IsShopKnown, false);
            EventPickUpShopButton.Collect(held, SlotMachine.JackpotPieces, Transform.Position, SprayRadius);
        }
        foreach (var (place, (key, sum)) in machine.Totals.Sums.Index()) StartBoost(key, (float)sum, place);
        // Comes after the event button's update, which asks `IsShopKnown`, because marking the
        // shop as seen may change that answer.
        IntroduceShop();
        GameManager.Instance.SaveGame(true);
    }

    /// <summary>
    /// A sum of zero starts nothing. Each key but `GoldBoost` starts the attack and health boost.
    /// The notice is switched off here and handed to the flying effect.
    /// </summary>
    static void StartBoost(int key, float sum, int place)
    {
        if (sum <= 0) return;
        var type = key == GoldBoost ? PowerUpManager.PowerUpType.GoldBoost : PowerUpManager.PowerUpType.AttackHpBoost;
        PowerUpManager.Instance.SetAmount(type, sum);
        var notice = PowerUpManager.Instance.ShowNotice(type);
        notice.removeDisplay = false;
        notice.GameObject.SetActive(false);
        UIManager.Instance.CreateEventSlotBuffExplodeEffect(key, notice, place);
    }

    /// To whoever has won the season's currency for the first time.
    static void IntroduceShop()
    {
        if (IsShopKnown) return;
        Events.MarkSeen(Events.GetEvent(EventCode.PickUpShop)!);
        PopUpManager.Instance.OpenPop(Events.GetPopupType(EventCode.PickUpShop), new EventPopUp.Data(false));
    }

    /// <summary>
    /// The two managers outlive the window, so their handlers must go, or they would call into a
    /// destroyed one. `Living` may be null, and then there is nothing to detach from.
    /// </summary>
    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        PlayerManager.Living?.OnGoldUpdated -= ShowGold;
        EventsManager.Living?.OnInventoryEventCurrencyUpdated -= ShowCurrency;
    }
}
