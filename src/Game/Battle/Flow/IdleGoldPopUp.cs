/*
 * Shows the gold, stages and masks of an absence and pays the gold out once. ReadyThePop fills the
 * texts and listens to the video button. From there either CloseThePop pays the single amount, or
 * a watched video has GameManager double the gold, and PayDoubled counts the text up before it
 * pays and closes. The amount itself lives in PlayerManager.UncollectedOfflineGold, which Pay
 * empties.
 */
namespace Trovanites.Game;

/// What an absence brought. Every closing pays the gold; a video doubles it.
public sealed partial class IdleGoldPopUp : PopUp<IdleGoldPopUp.Data>
{
    public sealed record Data(int stages, int masks);

    const string Placement = "IdleGold";
    const int MostCoins = 20;
    const float Radius = 500, CountTime = 1, CountRests = 0.5f;

    Text goldEarnAmountText = null!;
    Text? maskAmountText, stageAmountText;
    ImageButton watchAdButton = null!;
    BigFloat shownGold;
    bool isPaid;

    static BigFloat Earned => PlayerManager.Instance.UncollectedOfflineGold;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        RefreshPopUp(PopUpData.stages, PopUpData.masks);
        watchAdButton.OnClick += WatchAdButton_OnClick;
    }

    public void RefreshPopUp(int stages, int masks)
    {
        stageAmountText?.Value = stages.ToString();
        maskAmountText?.Value = masks.ToString();
        EnableButtons(true);
        UpdateGoldEarnAmount(Earned);
    }

    /// <summary>
    /// Both go together: while a video or the doubling is under way, a tap on close would pay the
    /// single amount.
    /// </summary>
    void EnableButtons(bool on) => closeButton!.IsEnabled = watchAdButton.IsEnabled = on;

    void UpdateGoldEarnAmount(BigFloat gold)
    {
        shownGold = gold;
        Util.SetTextWithSprite(goldEarnAmountText, Util.SpriteType.Gold, NumberUtils.ToGameDisplayString(gold, true), true);
    }

    public override void CloseThePop()
    {
        if (isAnimating) return;
        if (!isPaid) Pay(MostCoins, false);
        base.CloseThePop();
    }

    void Pay(int coins, bool considerX10)
    {
        isPaid = true;
        var player = PlayerManager.Instance;
        // Earned has to be read before the next line sets it to zero.
        CurrencyManager.Instance.CreateCircleCoinExplosion(Earned, coins, Vector3.Zero, Vector3.Zero, Radius, CurrencyManager.ExplosionType.Burst, isUI: true, considerX10: considerX10);
        player.UncollectedOfflineGold = 0;
        player.IsOfflineGoldChecked = true;
    }

    void WatchAdButton_OnClick()
    {
        EnableButtons(false);
        AdManager.Instance.ShowVideoAds(Placement, ShowVideoAdsCallback);
    }

    void ShowVideoAdsCallback(AdManager.VideoAdResult result)
    {
        if (result == AdManager.VideoAdResult.SUCCESS)
        {
            // If the doubling fails, nothing has been paid yet, so the player can try again or
            // close for the single amount.
            this.Ask(GameManager.Instance.DoubleOfflineGold, _ => PayDoubled(), _ => EnableButtons(true));
            return;
        }
        EnableButtons(true);
        PopUpManager.Instance.OpenPop(result == AdManager.VideoAdResult.NO_ADS ? PopUpManager.PopupWindowType.NO_ADS : PopUpManager.PopupWindowType.INTERNET_REQUIRED, PopInsertType.IMMEDIATE);
    }

    void PayDoubled()
    {
        // Counts from shownGold to what Earned is by now, say from 500 to 1000, in 1 second; the
        // payment follows after 1 + 0.5 = 1.5 seconds.
        Tweens.Make(this, BigFloatTweenPlugin.Instance, static p => p.shownGold, static (p, gold) => p.UpdateGoldEarnAmount(gold), Earned, CountTime);
        var pay = CurrencyManager.Instance.TakeOff(() => Pay(2 * MostCoins, true));
        Tweens.After(CountTime + CountRests, () =>
        {
            // Pays even if the window is gone by then; only the closing needs it.
            pay();
            if (this.Exists()) base.CloseThePop();
        });
    }
}
