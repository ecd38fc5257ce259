/*
 * Shows what an absence brought and hands over the gold on closing. RefreshPopUp fills the window
 * when it is readied, and again when GameManager reports more while it is open. A watched video
 * has the gold doubled by GameManager.DoubleOfflineGold, after which ShowDoubled counts up to the
 * new sum and closes. The true amounts are kept by PlayerManager; shownGold is only what the text
 * says at the moment.
 */
namespace Trovanites.Game;

/// What an absence brought. Every closing pays the gold; a video doubles it.
public sealed partial class IdleGoldPopUp : PopUp<IdleGoldPopUp.Data>
{
    public sealed record Data(int stages, int masks);

    const string Placement = "IdleGold";
    const int MostCoins = 20;
    const float Radius = 500, CountTime = 1, CountRests = 0.5f, CoinsFly = 1.5f;

    Text goldEarnAmountText = null!;
    Text? maskAmountText, stageAmountText, standstillText;
    Transform? progress;
    internal ImageButton watchAdButton = null!;
    GameObject vipPointReward = null!;
    BigFloat shownGold;

    static BigFloat Earned => PlayerManager.Instance.UncollectedOfflineGold;
    static BigFloat Doubled => PlayerManager.Instance.DoubledOfflineGold;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        RefreshPopUp(PopUpData.stages, PopUpData.masks);
        watchAdButton.OnClick += WatchAdButton_OnClick;
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        // The double click that closed the greeting before would give the video away.
        Input.AwaitRest(Input.Reading, isToBeRead: true);
    }

    public void RefreshPopUp(int stages, int masks)
    {
        stageAmountText?.Value = stages.ToString();
        maskAmountText?.Value = masks.ToString();
        // Without stages the whole group is hidden, masks included, and the standstill text takes
        // its place. The layout for gold alone has none of these, hence the null checks.
        progress?.GameObject.SetActive(stages > 0);
        standstillText?.Value = stages > 0 ? "" : Language.Format("UI_POPUP_IDLE_STANDSTILL", "game", PlayerManager.Instance.Stage);
        EnableButtons(true);
        vipPointReward.SetActive(watchAdButton.IsEnabled);
        UpdateGoldEarnAmount(Earned);
    }

    void EnableButtons(bool on)
    {
        closeButton!.IsEnabled = on;
        // A video is offered only while some gold isn't doubled: with 250 earned and 200 doubled
        // it is, with 200 and 200 it isn't.
        watchAdButton.IsEnabled = on && Earned > Doubled;
    }

    void UpdateGoldEarnAmount(BigFloat gold)
    {
        shownGold = gold;
        Util.SetTextWithSprite(goldEarnAmountText, Util.SpriteType.Gold, CurrencyManager.TellWithBonus(gold), true);
    }

    public override void CloseThePop()
    {
        // The close button serves as a lock: while a video is pending, EnableButtons(false) stops
        // the collect button here too.
        if (isAnimating || !closeButton!.IsEnabled) return;
        // Read before ForgetAbsences, like Earned below, because both come straight from the
        // player.
        bool isDoubled = Doubled > 0;
        CurrencyManager.Instance.CreateCircleCoinExplosion(Earned, isDoubled ? 2 * MostCoins : MostCoins,
            Vector3.Zero, Vector3.Zero, Radius, CurrencyManager.ExplosionType.Burst, isUI: true, considerX10: isDoubled);
        PlayerManager.Instance.ForgetAbsences();
        PopUpManager.Instance.DelayNext(CoinsFly);
        base.CloseThePop();
    }

    void WatchAdButton_OnClick()
    {
        EnableButtons(false);
        // The last two callbacks unlock the window again; without them it couldn't be closed when
        // no doubling came of it.
        Asking.WatchVideo(Placement, () => this.Ask(GameManager.Instance.DoubleOfflineGold, ShowDoubled, _ => EnableButtons(true)), () => EnableButtons(true));
    }

    /// Counting up only shows what has been booked, and may be cut short.
    void ShowDoubled(ServerManager.PlayerActionResult result)
    {
        // Must come before the timed closing, which does nothing while the close button is
        // disabled.
        EnableButtons(true);
        // Earned is already the doubled sum, while shownGold is still the old one: 100 counts up
        // to 200 within a second, and half a second later the window closes.
        Tweens.Make(this, BigFloatTweenPlugin.Instance, static p => p.shownGold, static (p, gold) => p.UpdateGoldEarnAmount(gold), Earned, CountTime).Id(this);
        Tweens.After(CountTime + CountRests, CloseThePop).Id(this);
        vipPointReward.SetActive(false);
        UIManager.Instance.PlayGetVipPointEffect(vipPointReward.Transform.Position, result.Read<ShopReturnData>(), 0, forceFlyToShopTab: true, skipAddVipPoint: true);
    }
}
