/*
 * Keeps the VIP card in step with the shop's points and level, but lets the level lag while a
 * reward flies. OnVipPointRewarded notes the levels gained; when the points land, UpdateVipPoints
 * counts the text up and, after a rise, opens the rank-up pop-up. Closing that moves the bar to
 * its next target, then swaps badge and name. currentVipPoint and currentVipPointTarget hold what
 * the card last took over, as the start of the next count.
 */
namespace Trovanites.Game;

/// VIP level and points. Points that still fly aren't shown yet, nor is the level that they bring.
partial class ShopMenuUI
{
    int currentVipPoint, currentVipPointTarget, vipLevelIncrement;

    /// <summary>
    /// With the shop at level 4 and an increment of 1, the card still shows 3.
    /// </summary>
    int ShownVipLevel => Shop.VipLevel - vipLevelIncrement;

    void VipInfoButton_OnClick() => OnTutorialVipInfoPopUpOpen.Raise((VipInfoPopUp)PopUpManager.Show(PopupWindowType.VIP_INFO));

    /// <summary>
    /// At the highest level the target stays that of MAX_VIP_LEVEL. Without a setting it is 0,
    /// which is why the bar divides by at least 1.
    /// </summary>
    void SetCurrentVipPointTarget() => currentVipPointTarget = ShopManager.GetVipSetting(Math.Min(ShownVipLevel + 1, MAX_VIP_LEVEL))?.vipPointsTarget ?? 0;

    /// `animateMaxVipLevel`: the highest level has just been reached.
    public void UpdateVip(bool updateBar, bool animateMaxVipLevel)
    {
        int level = ShownVipLevel;
        vipIcon.Sprite = ShopManager.GetVipSetting(level)?.vipIcon;
        vipNameText.Value = ShopManager.GetVipLevelName(level);
        if (level < MAX_VIP_LEVEL)
        {
            ShowMax(false);
            vipNextText.Value = Language.Format("UI_VIP_NEXT", "vip", level + 1);
            // After a rank-up the text may still be counting to its new target, so
            // OnVipRankUpClose passes false to leave it alone.
            if (!updateBar) return;
            // Takes over the points first, still against the old target. ResetVipPointsBar then
            // sets the new target and writes bar and text again.
            UpdateVipPoints(false);
            ResetVipPointsBar(false);
        }
        else if (animateMaxVipLevel) PlayMaxVipLevelEffect();
        else
        {
            ShowMax(true);
            ShowVipPoints(Shop.VipPoints);
        }
    }

    void ShowMax(bool on)
    {
        vipMax.SetActive(on);
        vipNotMax.SetActive(!on);
    }

    /// <summary>
    /// The active state of vipMax picks both the text and its format, so ShowMax has to come before
    /// the points are written.
    /// </summary>
    string VipPointText(long points) => vipMax.ActiveSelf ? Util.InsertSprite(Util.SpriteType.VipPoint) + points : $"{points}/{currentVipPointTarget}";
    Text ShownPointText => vipMax.ActiveSelf ? vipMaxPointText : vipPointText;
    void ShowVipPoints(int points) => ShownPointText.Value = VipPointText(currentVipPoint = points);

    /// The points are the player's already.
    void OnVipPointRewarded(Vector3 spawnPosition, ShopReturnData given, int index, bool isBurst)
    {
        var (place, landed) = LandingOf(vipIcon);
        UIManager.VipPointAnimation(given, spawnPosition, place, index, landed, isBurst);
        // Added up, as another reward may come before the first lands. Two rises from level 3 then
        // give one pop-up from 3 to 5, and the later landing finds 0.
        vipLevelIncrement += given.vipLevelIncrease;
        Tweens.AfterReal(PointsLand, () => UpdateVipPoints(true)).Id(this);
    }

    void UpdateVipPoints(bool animateText)
    {
        // Read before vipLevelIncrement is cleared, since the pop-up needs the level from before
        // the rise.
        int level = ShownVipLevel, old = currentVipPoint;
        currentVipPoint = Shop.VipPoints;
        vipPointBar.Value = (float)currentVipPoint / Math.Max(1, currentVipPointTarget);
        if (animateText) CountVipPoints(old, VipPointText);
        else ShowVipPoints(currentVipPoint);
        if (!animateText) return;
        bool isRankUp = vipLevelIncrement > 0;
        vipLevelIncrement = 0;
        Tweens.AfterReal(CountTime, () =>
        {
            if (!isRankUp) VipTutorialChecking();
            else
            {
                ScreenHold.Instance.ShowWhenFree(() =>
                    PopUpManager.Instance.OpenPop(PopupWindowType.VIP_RANK_UP, new VipRankUpPopUp.Data(level, Shop.VipLevel)).onCloseCallback += OnVipRankUpClose);
            }
        }).Id(this);
    }

    void CountVipPoints(int from, Func<long, string> format)
    {
        // Ends a count still running on this text, or both would write to it.
        Tweens.Complete(ShownPointText);
        ShownPointText.CountTo(from, currentVipPoint, CountTime, format).Unscaled().Id(ShownPointText);
    }

    void OnVipRankUpClose()
    {
        ResetVipPointsBar(true);
        Tweens.AfterReal(0.4f, () =>
        {
            UpdateVip(updateBar: false, animateMaxVipLevel: true);
            PlayVipIconBounceEffect();
        }).Id(this);
    }

    void ResetVipPointsBar(bool animateText)
    {
        int old = currentVipPointTarget;
        SetCurrentVipPointTarget();
        vipPointBar.Value = (float)currentVipPoint / Math.Max(1, currentVipPointTarget);
        Tweens.Complete(vipPointText);
        // Here the target counts up, not the points. The tutorial check waits for its end; without
        // a rank-up UpdateVipPoints makes that check itself.
        if (animateText) vipPointText.CountTo(old, currentVipPointTarget, CountTime, target => $"{currentVipPoint}/{target}").Unscaled().Id(vipPointText).OnComplete(VipTutorialChecking);
        else vipPointText.Value = $"{currentVipPoint}/{currentVipPointTarget}";
    }

    /// The bar folds away, and the total counts up.
    void PlayMaxVipLevelEffect()
    {
        var bar = vipPointBar.Transform.Parent!;
        Tweens.Sequence().Unscaled().Id(this).Append(bar.ScaleXTo(0, 0.3f)).Interval(0.2f)
            .Call(() =>
            {
                ShowMax(true);
                // ShowMax(true) has switched ShownPointText to the total, so the count below runs
                // there. Until it starts, the icon stands alone.
                vipMaxPointText.Value = Util.InsertSprite(Util.SpriteType.VipPoint);
            }).Interval(0.1f).Call(() => CountVipPoints(0, VipPointText));
    }

    static void VipTutorialChecking() => TutorialManager.Instance.StartVipTutorial();

    void PlayVipIconBounceEffect() => vipIcon.Transform.Bounce();
}
