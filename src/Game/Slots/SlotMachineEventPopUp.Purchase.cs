/*
 * Sells a batch of spins and offers the subscription that doubles it. A paid request leads to
 * BringBoughtSpins, which swaps the buttons and sends one gem per spin; each gem raises the count
 * only when it lands. The banner slides in for players without a subscription, and the labels are
 * written anew when the subscription window closes.
 */
namespace Trovanites.Game;

partial class SlotMachineEventPopUp
{
    internal static long SPIN_COST => Content.Server.Slots.EventSpinsCost;
    static int SpinsOfBatch => Content.Server.Slots.BoughtEventSpins;
    const float BannerHidden = -444, BannerShown = -300, GemStep = 0.1f, GemFlight = 0.7f;

    void BuyButton_OnClick()
    {
        if (LeavesWithSeason() || !NotEnoughGemPoUp.CanPay(SPIN_COST)) return;
        // Shut before the request goes out, so a second click cannot buy twice. Only failure opens
        // it again; after success it is hidden.
        buyButton.IsEnabled = false;
        this.Ask(done => Events.BuyPickUpSlots(SPIN_COST, done), _ => BringBoughtSpins(), _ => buyButton.IsEnabled = true);
    }

    /// A gem flies to the button for each spin. A subscriber's brings two.
    void BringBoughtSpins()
    {
        isCancellable = false;
        Hide(buyButton, PopTime);
        Hide(closeButton!, PopTime);
        HideSubscription();
        // The gems wait until the button has grown, since they aim at it and its badge.
        spinButton.Transform.ScaleTo(1, PopTime).Unscaled().Id(spinButton).OnComplete(() =>
        {
            for (int i = 0; i < SpinsOfBatch; i++) FlyGem(i * GemStep);
        });
    }

    void FlyGem(float delay)
    {
        var gem = popMain.Picture("icons/gem", 0, 0, 150, 150).Transform;
        gem.Position = gemText.Transform.Position;
        gem.LocalScale = new(0.25f);
        // Between 10 and 300 to the left or right, so the paths fan out instead of lying on one
        // line.
        float aside = EffectRandom.Range(10f, 300f) * (EffectRandom.Range(0, 2) == 0 ? 1 : -1);
        var middle = (gem.Position + spinButton.Transform.Position) / 2 + new Vector3(aside, 0, 0);
        Tweens.Sequence().Unscaled().Id(this).CallAt(delay, static () => AudioManager.Instance.PlayAudio(AudioItem.UI_GEM_POT_CRYSTAL_REACH))
            .Insert(delay, gem.ScaleTo(0.45f, GemFlight)).Insert(delay, gem.Path([middle, spinButton.Transform.Position], GemFlight)).OnComplete(() =>
            {
                gem.GameObject.Destroy();
                // A subscriber's batch sends no more gems, but each counts 2, which matches the
                // doubled number on the buy button.
                UpdateSpinAmount(totalSpins + (IsSubscriber ? 2 : 1));
                spinAmountBg.Transform.Bounce();
                // The first gem to land already frees the button. Later ones may land during a
                // spin and must not open it then.
                spinButton.IsEnabled = !IsSpinning;
            });
    }

    void UpdateSubscriptionUI(bool updateSpinNum)
    {
        string mark = IsSubscriber ? Util.InsertSprite(Util.SpriteType.MonthlySub) : "";
        buyButton.Words.Value = mark + Words("UI_POPUP_EVENT_SLOT_MORESPIN", SpinsOfBatch * (IsSubscriber ? 2 : 1));
        spinButton.LabelOf().Value = mark + Words("UI_POPUP_EVENT_SLOT_FREESPIN");
        if (updateSpinNum) UpdateSpinAmount(Granted);
    }

    void ShowSubscription()
    {
        if (IsSubscriber) return;
        subscribeRect.GameObject.SetActive(true);
        subscribeRect.AnchorYTo(BannerShown, HideTime).Unscaled().Id(subscribeRect);
    }

    void HideSubscription()
    {
        // Switched off only after it has slid out; if it is not shown, nothing is started.
        if (subscribeRect.GameObject.ActiveSelf) subscribeRect.AnchorYTo(BannerHidden, HideTime).Unscaled().Id(subscribeRect).OnComplete(() => subscribeRect.GameObject.SetActive(false));
    }

    void SubscribeButton_OnClick() => PopUpManager.Show(PopupWindowType.MONTHLY_SUBSCRIPTION).onCloseCallback += () =>
    {
        // This window may have been destroyed while the other was open.
        if (!this.Exists()) return;
        // The count is reset to Granted only if no spin data exists yet; later that would
        // overwrite the running count.
        UpdateSubscriptionUI(PopUpData <= 1 && Events.EventSlotDatas.Count == 0);
        if (IsSubscriber) HideSubscription();
    };
}
