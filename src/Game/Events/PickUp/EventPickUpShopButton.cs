namespace Trovanites.Game;

/// The season beside the battle: first what is collected, later its shop. A panel behind it counts what comes in.
public sealed class EventPickUpShopButton : EventButton
{
    /// With the frame that ends the flight.
    const float ArrivesAfter = 1.32f;
    const float ComesOutAfter = 0.7f, Stays = 3.2f, StaysOn = 2;

    EarningsPanel panel = null!;
    Sprite? pickUpIcon, pickUpShopIcon;

    /// Where the currency flies to.
    public Text EventCurrencyText => panel.Words;

    protected override void AddBehind()
    {
        panel = EarningsPanel.Build(Transform, Size);
        (pickUpIcon, pickUpShopIcon) = (Art.Sprite("events/pick-up"), Art.Sprite("events/pick-up-shop"));
    }

    static bool CanCollect(EventsManager events) => events.CheckIsEventJoinable(EventCode.PickUp) || events.CheckIsEventActive(EventCode.PickUp);

    /// Whoever never met the trader has nothing to spend.
    protected override bool IsWanted()
    {
        var events = EventsManager.Instance;
        return base.IsWanted() && (events.CheckIsEventVisible(EventCode.PickUp) || CanCollect(events) || events.EventCurrency > 0 || events.PickUpReward.Count > 0);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Icon.Sprite = CanCollect(EventsManager.Instance) ? pickUpIcon : pickUpShopIcon;
    }

    /// What has just been earned flies there to be counted. It is the player's already.
    public static void Collect(int earned, int pieces, Vector3 from, float radius)
    {
        if (earned < 1) return;
        if (HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop) is not EventPickUpShopButton button)
        {
            Log.Warning("Missing Seasonal Event Button");
            return;
        }
        if (!button.GameObject.ActiveInHierarchy) return;
        if (GameManager.Instance.CurrentGameScene == GameManager.GameScene.Battle) button.ShowButton(true);
        button.ShowCurrencyEarned(earned, EventsManager.Instance.EventCurrency - earned);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_EVENT_CURRENCY_BURST);
        CurrencyManager.Instance.CreateCircleCurrencyExplosion(
            CurrencyManager.CurrencyType.EventCurrency, earned, pieces, from, from, radius, button.EventCurrencyText, isUI: true, unscaledTime: true, 0.5f);
    }

    /// It is counted also when the button slides meanwhile, which ends what is the button's own. Null when the panel is out already.
    public Tween? ShowCurrencyEarned(int eventCurrencyEarned, int oriAmount)
    {
        Tweens.AfterReal(ArrivesAfter, () =>
        {
            EventCurrencyText.Value = $"{oriAmount + eventCurrencyEarned}";
            panel.Punch();
            AudioManager.Instance.PlayAudio(AudioItem.SFX_KOI_EVENT_CURRENCY);
        }).Id(panel.GameObject);
        panel.HideAfter(panel.IsOut ? StaysOn : Stays, () => HideCurrencyEarned());
        return panel.IsOut ? null : panel.Show($"{oriAmount}", ComesOutAfter);
    }

    public Tween? HideCurrencyEarned() => panel.Hide();
}
