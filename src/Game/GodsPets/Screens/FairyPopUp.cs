/*
 * Offers a fairy's bonus for a video, or at once to a player with the no-ads stat. SetData fills
 * the texts and ReadyThePop picks the buttons. Both ways lead to Claim, which asks the server
 * through FairyManager, and GiveFairyBonusCallback closes the pop-up or handles the error. The
 * buttons stay off from the tap until an answer comes, so that one offer isn't claimed twice.
 */
namespace Trovanites.Game;

/// What a fairy offers for a video. Who closes it lets her go.
public sealed partial class FairyPopUp : PopUp<FairyPopUp.Data>
{
    public readonly record struct Data(Fairy.Type fairy, FairyBonus bonus);

    const int RETRY_MAX = 2;
    /// So that what flies off is seen leaving its box.
    const float BuffLeaves = 0.15f;

    int retries;

    static bool HasNoAds => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.FairyNoAds) >= 1;
    string AnalyticsName => "Koi:" + PopUpData.bonus;
    bool IsBuff => PopUpData.bonus is FairyBonus.Skill_OrbSpeed or FairyBonus.Skill_UltiCharge or FairyBonus.Modifier_GoldenMonster;

    protected override void OnStart()
    {
        base.OnStart();
        watchAdButton.OnClick += WatchAdButton_OnClick;
        noAdsButton.OnClick += Claim;
    }

    public override void SetData(Data popUpData)
    {
        // Comes first, because both updates and AnalyticsName read `PopUpData`.
        base.SetData(popUpData);
        UpdateFairyName();
        UpdateDescription();
        AnalyticsManager.Instance.TrackAdShown(AnalyticsName);
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        noAdsButton.GameObject.SetActive(HasNoAds);
        closeButton!.GameObject.SetActive(!HasNoAds);
        watchAdButton.GameObject.SetActive(!HasNoAds);
    }

    /// <summary>
    /// Also sets isCancellable, so the pop-up can't be cancelled while a video or the server is
    /// awaited.
    /// </summary>
    void EnableButtons(bool on) => closeButton!.IsEnabled = watchAdButton.IsEnabled = noAdsButton.IsEnabled = isCancellable = on;

    void WatchAdButton_OnClick()
    {
        EnableButtons(false);
        // Claim leaves the buttons off for the server call; the other callback gives them back.
        Asking.WatchVideo(FairyManager.PlacementOf(PopUpData.fairy), Claim, () => EnableButtons(true));
    }

    void Claim()
    {
        EnableButtons(false);
        FairyManager.Instance.GiveFairyBonus(PopUpData.bonus, IsBuff ? CentreIconPosition : FairyImagePosition, UIManager.Cover<ServerManager.PlayerActionResult>(GiveFairyBonusCallback));
    }

    void GiveFairyBonusCallback(ServerManager.PlayerActionResult result)
    {
        // The answer may come after the pop-up is gone; then nothing here may be touched.
        if (!this.Exists()) return;
        if (result.isSuccess)
        {
            AnalyticsManager.Instance.TrackAdWatched(AnalyticsName);
            if (IsBuff) Tweens.AfterReal(BuffLeaves, CloseThePop).Id(this);
            else CloseThePop();
            return;
        }
        // Retries run 0, 1, 2: a first claim and two more, after which a failure sets the count
        // back to 0. A version mismatch is not tried again, since the same request would meet it
        // once more.
        bool isOutdated = result.status is PlayerActionStatus.VERSION_TOO_LOW or PlayerActionStatus.SERVER_DATA_NEWER, triesAgain = !isOutdated && retries < RETRY_MAX;
        var error = UIManager.ShowPlayerActionErrorResultPopUp(result, triesAgain);
        EnableButtons(true);
        if (isOutdated) CloseThePop();
        else if (triesAgain && error != null) error.onCloseCallback += RetryServerGiveFairyBonus;
        else retries = 0;
    }

    /// What has been watched needn't be watched again.
    void RetryServerGiveFairyBonus()
    {
        // Counted before claiming, so the next failure sees the new number.
        retries++;
        if (this.Exists()) Claim();
    }
}
