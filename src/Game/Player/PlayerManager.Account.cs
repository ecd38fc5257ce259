/*
 * Sends name changes and one-time claims to the server and changes local state in the answer's
 * handler, not when asking. Name changes and preregistration rewards go through Book, while the
 * follow and rate claims check isSuccess themselves and pay through PayGems. The daily allowance
 * of video fairies and the player's join segment for analytics are kept up here too.
 */
namespace Trovanites.Game;

/// The public name, and rewards that an account gets once.
partial class PlayerManager
{
    const float RewardRadius = 500;

    /// Somebody without a name of his own is called by his account.
    public string GetPlayerName => HasPlayerName ? PlayerName : EventTournamentManager.GetAnonymousName(AccountManager.UserId);

    public event Action? OnPreregistrationStatusUpdated;

    /// <summary>
    /// The name comes from the request; the cost and whether a free change is left come from the
    /// answer.
    /// </summary>
    public void ChangePlayerName(string newName, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.UpdatePlayerName(newName, ServerManager.Book<NameReturnData>(answer =>
        {
            (PlayerName, HasFreeNameChange) = (newName, answer.hasFreeNameChange);
            // Negated, because AddGem spends negative amounts. A cost of 0 leaves the balance
            // alone but still raises the gem event.
            AddGem(-answer.gemCost);
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Reset, "PlayerName", answer.gemCost);
        }, callback));

    /// <summary>
    /// The new name is shown at once while its state waits for review. Nothing in the answer is
    /// read.
    /// </summary>
    public void ChangePlayerOffensiveName(string newName, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.UpdatePlayerOffensiveName(newName, ServerManager.Book<object>(_ => (PlayerName, CurrentOffensiveNameState) = (newName, OffensiveNameState.PendingReview), callback));

    public void CheckIsPreregisteredPlayer()
    {
        // Once the flag is set the question isn't asked again. A failed or negative answer changes
        // nothing, so a later call can ask anew.
        if (!IsPreregisteredPlayer) IAPManager.Instance.CheckIsPreregisteredPlayer((status, isPreregistered) =>
        {
            if (status != IAPManager.PurchaseStatus.SUCCESS || !isPreregistered) return;
            // Comes before the event and the segment update, because the segment is worked out
            // from this flag.
            IsPreregisteredPlayer = true;
            OnPreregistrationStatusUpdated.Raise();
            UpdatePlayerJoinSegment();
        });
    }

    public void ClaimPreregistrationReward(Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.ClaimPreregistrationReward(ServerManager.Book<ShopReturnData>(given =>
        {
            IsPreregistrationRewardClaimed = true;
            HUDUIManager.Instance.TogglePreregRewardsButton(false);
            ShopManager.Instance.GiveItems(given);
        }, callback));

    /// <summary>
    /// Unlike the first reward, this one also marks the PreRegister event as claimed.
    /// </summary>
    public void ClaimPreregistrationReward2(Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.ClaimPreregistrationReward2(ServerManager.Book<ShopReturnData>(given =>
        {
            IsPreregistrationReward2Claimed = true;
            HUDUIManager.Instance.TogglePreregRewards2Button(false);
            EventsManager.Instance.ManualClaimedEvent(EventCode.PreRegister);
            ShopManager.Instance.GiveItems(given);
        }, callback));

    /// The callback comes only with the reward.
    public void ClaimFollowUs(string url, Vector3 position, Action? callback) => ServerManager.Instance.ClaimFollowUs(FOLLOW_US_GEM_REWARD, url, result =>
    {
        if (!result.isSuccess) return;
        // Each address has its own flag. A new one needs a case here, or its gems are paid without
        // a flag being set.
        switch (url)
        {
            case FACEBOOK_URL: IsFollowFacebookRewarded = true; break;
            case INSTAGRAM_URL: IsFollowInstagramRewarded = true; break;
            case TWITTER_URL: IsFollowTwitterRewarded = true; break;
            case YOUTUBE_URL: IsFollowYoutubeRewarded = true; break;
            case NEWSLETTER_URL: IsFollowNewsletterRewarded = true; break;
        }
        PayGems(FOLLOW_US_GEM_REWARD, 10, position, PopUpManager.Instance.popupParent, "FollowUs");
        callback.Raise();
        OnFollowUsClaimed.Raise();
    });

    /// The callback comes only with the reward.
    public void ClaimRateUs(Vector3 position, Action? callback) => ServerManager.Instance.ClaimRateUs(RATE_US_GEM_REWARD, result =>
    {
        if (!result.isSuccess) return;
        PayGems(RATE_US_GEM_REWARD, 20, position, null, "RateUs");
        callback.Raise();
    });

    /// <summary>
    /// AddGem isn't called here: the sum goes to the explosion, with `pieces` as a separate count,
    /// and the game is saved only after that.
    /// </summary>
    static void PayGems(int gems, int pieces, Vector3 position, Transform? counterLayer, string source)
    {
        HUDUIManager.Instance.ShowGemText(counterLayer);
        CurrencyManager.Instance.CreateCircleGemExplosion(gems, pieces, position, position, RewardRadius, CurrencyManager.ExplosionType.Burst, isUI: true);
        GameManager.Instance.SaveGame(true);
        AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.Special, source, gems);
    }

    /// A new day brings new fairies with videos.
    public void ResetAdsFairyLimit()
    {
        var now = TimeManager.Instance.ServerUtcTime;
        // Refills when the reset time has come, or when it lies beyond the next midnight, as it
        // can after the clock went back. At 15:00 the new reset time is 00:00 of the next day, and
        // further calls until then change nothing.
        if (AdsFairyResetTime <= now || AdsFairyResetTime > now.Date.AddDays(1)) (AdsFairyResetTime, DailyAdsFairyLimit) = (now.Date.AddDays(1), Content.Server.Limits.FairyGemsPerDay);
    }

    public void ReduceAdsFairy() => DailyAdsFairyLimit--;

    /// <summary>
    /// Early access is asked first, so a player who is also preregistered counts as EarlyAccess.
    /// </summary>
    public void UpdatePlayerJoinSegment() => AnalyticsManager.SetPlayerJoinSegment(
        IsEarlyAccessPlayer ? AnalyticsManager.PlayerJoinSegment.EarlyAccess : IsPreregisteredPlayer ? AnalyticsManager.PlayerJoinSegment.Preregistered : AnalyticsManager.PlayerJoinSegment.Others);
}
