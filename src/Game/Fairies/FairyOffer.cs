namespace Trovanites.Game;

/// What a fairy offers for a video. Who closes it lets her go.
public abstract partial class FairyOffer<T> : PopUp<T>
{
    const int RETRY_MAX = 2;

    /// What she promises now is paid, though the event may end before the video.
    protected readonly DateTime caughtAt = TimeManager.Instance.ServerUtcTime;
    int retries;

    static bool HasNoAds => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.FairyNoAds) >= 1;
    protected abstract string AnalyticsName { get; }
    protected abstract string Placement { get; }

    /// Asks the server for what she brings.
    protected abstract void Give(Action<ServerManager.PlayerActionResult> callback);

    protected override void OnStart()
    {
        base.OnStart();
        watchAdButton.OnClick += WatchAdButton_OnClick;
        noAdsButton.OnClick += Accept;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        noAdsButton.GameObject.SetActive(HasNoAds);
        closeButton!.GameObject.SetActive(!HasNoAds);
        watchAdButton.GameObject.SetActive(!HasNoAds);
        AnalyticsManager.Instance.TrackAdShown(AnalyticsName);
    }

    void EnableButtons(bool on) => closeButton!.IsEnabled = watchAdButton.IsEnabled = noAdsButton.IsEnabled = isCancellable = on;

    void WatchAdButton_OnClick()
    {
        EnableButtons(false);
        Asking.WatchVideo(Placement, Accept, () => EnableButtons(true));
    }

    /// The video counts as watched, whatever the server says then.
    void Accept()
    {
        AnalyticsManager.Instance.TrackAdWatched(AnalyticsName);
        Claim();
    }

    void Claim()
    {
        EnableButtons(false);
        Give(UIManager.Cover<ServerManager.PlayerActionResult>(Answered));
    }

    void Answered(ServerManager.PlayerActionResult result)
    {
        if (!this.Exists()) return;
        if (result.isSuccess)
        {
            Leave();
            return;
        }
        // What can't be granted now never will.
        bool isOver = result.status is PlayerActionStatus.VERSION_TOO_LOW or PlayerActionStatus.SERVER_DATA_NEWER or PlayerActionStatus.ACTION_INVALID,
            triesAgain = !isOver && retries < RETRY_MAX;
        var error = UIManager.ShowPlayerActionErrorResultPopUp(result, triesAgain);
        EnableButtons(true);
        if (isOver) CloseThePop();
        else if (triesAgain && error != null) error.onCloseCallback += Retry;
        else retries = 0;
    }

    protected virtual void Leave() => CloseThePop();

    /// What has been watched needn't be watched again.
    void Retry()
    {
        retries++;
        if (this.Exists()) Claim();
    }
}
