/*
 * Shows a button that sells the subscription or, to a subscriber, the time left until the next UTC
 * midnight. UpdateUI switches between the two at the start and after a purchase, while OnUpdate
 * only rewrites the countdown. The button opens MonthlySubPopUp, whose OnPurchased is passed on
 * through the event of the same name here.
 */
namespace Trovanites.Game;

/// Below the prestige: what a subscriber gets there, or when he gets it again.
public sealed class MonthlySubInfo : Component
{
    ImageButton button = null!;
    GameObject refreshPanel = null!;
    Text refreshText = null!;

    public event Action? OnPurchased;

    protected override void OnStart()
    {
        button.OnClick += Button_OnClick;
        UpdateUI();
    }

    protected override void OnUpdate()
    {
        if (ShopManager.Instance.IsSubscriptionActive) UpdateCountdownText();
    }

    public void UpdateUI()
    {
        button.GameObject.SetActive(!ShopManager.Instance.IsSubscriptionActive);
        refreshPanel.SetActive(ShopManager.Instance.IsSubscriptionActive);
    }

    void UpdateCountdownText()
    {
        var now = TimeManager.Instance.ServerUtcTime;
        // Date drops the time of day, so the target is the next midnight: at 21:30 there are 9000
        // seconds left, and at midnight itself a full 86400.
        refreshText.Value = Language.Format("UI_POPUP_PRESTIGE_SUB_REFRESH_DESC", "shop",
            DateTimeEx.SecondsToHourMinutesString((now.Date.AddDays(1) - now).TotalSeconds, showHourInTwoDigit: true));
    }

    /// <summary>
    /// The word given here is the cart type that the window later reports with the purchase. Each
    /// opened window gets its own subscription to the event.
    /// </summary>
    void Button_OnClick() =>
        ((MonthlySubPopUp)PopUpManager.Show(PopupWindowType.MONTHLY_SUBSCRIPTION, new MonthlySubPopUp.Data("transcend"))).OnPurchased += OnPurchasedCallback;

    void OnPurchasedCallback()
    {
        // Switched first, so that listeners find the new state on screen.
        UpdateUI();
        OnPurchased.Raise();
    }

    public static MonthlySubInfo Build(Transform parent, float x, float y)
    {
        var root = parent.Group("Subscription", x, y);
        var info = root.GameObject.Add<MonthlySubInfo>();
        string words = Language.Format("UI_POPUP_PRESTIGE_SUB_DESC", "shop", ShopManager.Instance.SubscriptionName);
        // Button and countdown panel share the same centre, which works because UpdateUI leaves
        // only one of them active.
        info.button = root.TextButton(Util.InsertSprite(Util.SpriteType.MonthlySub) + words, 0, 0, 860, 100, "secondary");
        var ground = root.Picture("kit/pill", 0, 0, 760, 76);
        info.refreshPanel = ground.GameObject;
        info.refreshText = ground.Transform.Label("", 0, 1, TextKind.Words, width: 720);
        return info;
    }
}
