/*
 * Lets the player raise the gold boost one level for each video watched. UpdateAllAdsItem draws
 * the whole window from the manager's level and notes it in shownLevel. OnUpdate compares the two
 * in each frame, so a change from elsewhere is drawn too, and moves the countdown. A tap leads
 * from the video to ClaimBoost and on to ShowBoost.
 */
namespace Trovanites.Game;

/// Each video wakes the golden cat one step further.
public sealed partial class ClawOfMidasPopUp : PopUp
{
    const string Placement = "FortuneCat";

    /// <summary>
    /// -1 is no real level, so the first comparison in OnUpdate would draw the window if nothing
    /// has yet.
    /// </summary>
    int shownLevel = -1;

    static MidasManager Cat => MidasManager.Instance;

    /// Where her lesson points.
    public BaseButton GetFirstAdButton => watchAdButton;

    protected override void OnStart()
    {
        base.OnStart();
        watchAdButton.OnClick += AdsItem_OnClick;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        UpdateAllAdsItem();
    }

    void UpdateAllAdsItem()
    {
        int level = shownLevel = Cat.Level;
        bool isAsleep = level == 0, isAwake = level == MidasManager.MAX_ADCOUNT;
        for (int i = 0; i < lamps.Length; i++) lamps[i].IsEnabled = i < level;
        maxLamp.IsEnabled = isAwake;
        currentBoostAmountText.Value = FactorText(level);
        descriptionText.GameObject.SetActive(isAsleep);
        // No countdown while she sleeps or when the boost is endless.
        countDownBackground.SetActive(!isAsleep && !Cat.IsEndless);
        watchAdButton.IsEnabled = !isAwake;
        watchAdButton.LabelOf().Value = isAwake ? Words(Cat.IsEndless ? "UI_POPUP_MIDAS_ALWAYS_ACTIVE" : "UI_BUTTON_MAXBOOST")
            : Util.InsertSprite(Util.SpriteType.WatchAd) + Words("UI_BUTTON_BOOST");
        vipPointReward.SetActive(!isAwake);
    }

    protected override void OnUpdate()
    {
        if (shownLevel != Cat.Level) UpdateAllAdsItem();
        if (!countDownBackground.ActiveSelf) return;
        // Never below 0, so the bar and the time stop at empty.
        double left = Math.Max(0, Cat.GetClawOfMidasCountdown());
        // The share of the full time: 1800 seconds left of 7200 fill a quarter.
        countDownFill.Value = (float)left / Content.PowerUps.MonsterGoldBoost;
        countDownText.Value = DateTimeEx.SecondsToHourMinutesString(left);
    }

    void AdsItem_OnClick()
    {
        // Off at once, so a second tap can't ask for another video meanwhile. ShowBoost and both
        // fallbacks end in UpdateAllAdsItem, which turns it on again below the highest level.
        watchAdButton.IsEnabled = false;
        Asking.WatchVideo(Placement, () => this.Ask(Cat.ClaimBoost, ShowBoost, _ => UpdateAllAdsItem()), UpdateAllAdsItem);
    }

    void ShowBoost(ServerManager.PlayerActionResult result)
    {
        // Before the redraw, which hides the reward at the highest level.
        UIManager.Instance.PlayGetVipPointEffect(vipPointReward.Transform.Position, result.Read<ShopReturnData>(), 0, skipAddVipPoint: true);
        // Refreshes shownLevel, which picks the sound and the lamp below.
        UpdateAllAdsItem();
        AudioManager.Instance.PlayAudio(shownLevel switch { 1 => AudioItem.UI_MIDAS_1, 2 => AudioItem.UI_MIDAS_2, _ => AudioItem.UI_MIDAS_3 });
        currentBoostAmountText.Transform.Bounce();
        // The lamp just lit: level 2 bounces lamps[1]. The level must be at least 1 here.
        lamps[shownLevel - 1].Transform.Bounce();
    }
}
