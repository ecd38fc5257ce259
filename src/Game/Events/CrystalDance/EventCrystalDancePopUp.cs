/*
 * Runs the crystal dance's reward ladder. ReadyThePop takes points and tiers from EventsManager,
 * ShowLadder sets bars and mark, and ShowTier sets the state of one slot. A claim is asked of
 * EventsManager, and ShowClaimed then lets the gems fly, redraws that slot and, after the last
 * tier, starts the pig that closes this window and opens the offer. The gem counter's active state
 * doubles as the lock on closing.
 */
namespace Trovanites.Game;

/// A ladder of points with gems at each tier. Who has taken them all meets the pig.
public sealed partial class EventCrystalDancePopUp : EventPopUp
{
    const float MILESTONE_Y = -544, MAX_POINTS = EVENT_GEMDANCE_MAX_POINTS, MILESTONE_ADD_Y = 93, MILESTONE_ADD_Y2 = 166, MILESTONE_ADD_Y3 = 25;
    const float SCORE_POS = -5, SCORE_POS2 = 67.7f, SCORE_POS3 = 30, TurnedMarkY = 125, LeastFill = 0.1f, MostFill = 0.9f;
    const float GemTextStays = 3, GemTextFade = 0.3f, PigWaits = 1, PigGrows = 0.5f, PigY = 255;
    const int FlyingGems = 20, SprayRadius = 400;

    GemDanceEventData? data;
    bool isOver;

    static EventsManager Events => EventsManager.Instance;
    static EventButton? HudButton => HUDUIManager.Instance.GetEventButton(EventCode.CrystalDance);

    protected override void OnStart()
    {
        base.OnStart();
        // The handler gets the button itself and finds the tier by its index.
        foreach (var button in rewardButtons) button.OnClickImageButton += RewardButton_OnClickButton;
        infoButton.OnClick += () => ShowBox(infoBox);
        pigInfoButton.OnClick += () => ShowBox(pigInfoBox);
        infoOverlay.OnClick += InfoOverlay_OnClick;
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        Tweens.Kill(gemTextParent);
        base.OnDestroyed();
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        data = Events.GemDanceData;
        if (data == null) return;
        ShowLadder(Events.GemDancePoints, data.Tier);
        for (int i = 0; i < rewardButtons.Length; i++) ShowTier(i);
    }

    /// <summary>
    /// Expects tiers in rising order, the first above 0, or the division below fails. With tiers
    /// 100 and 300 and 150 points, the first bar is full and the second at 0.25, so the mark stands
    /// at -544 + 25 + 93 + 41.5 = -384.5.
    /// </summary>
    void ShowLadder(int points, IReadOnlyList<int> tiers)
    {
        scoreText.Value = $"{points}";
        bottomBar.IsEnabled = points > 0;
        topBar.IsEnabled = points >= MAX_POINTS;
        float height = MILESTONE_Y + (points > 0 ? MILESTONE_ADD_Y3 : 0);
        bool isLowerHalf = true, isOnTier = false;
        for (int i = 0; i < progressBars.Length; i++)
        {
            int below = i == 0 ? 0 : tiers[i - 1];
            float fill = Math.Clamp((float)(points - below) / (tiers[i] - below), 0, 1);
            if (fill is > 0 and < 1)
            {
                // So that it never looks like the tier's end or beginning.
                fill = Math.Clamp(fill, LeastFill, MostFill);
                // Only a partly filled bar changes this.
                isLowerHalf = fill < 0.5f;
            }
            // Each reached tier overwrites the one before, so the last one reached decides.
            if (points >= tiers[i]) isOnTier = points == tiers[i];
            // The mark tells the same and covers it.
            milestoneTexts[i].GameObject.SetActive(points != tiers[i]);
            progressBars[i].Value = fill;
            // Uses the clamped fill, so the mark stays level with the bar's end.
            height += fill * (i == 0 ? MILESTONE_ADD_Y : MILESTONE_ADD_Y2);
        }
        milestone.SetAnchoredPositionY(height);
        // Below the first tier there is no amount underneath to avoid, so the mark is not turned.
        PlaceMark(isOnTier, points >= tiers[0] && isLowerHalf);
    }

    /// Below its point, or above it where the last tier's amount stands.
    void PlaceMark(bool isOnTier, bool isTurned)
    {
        milestoneBg2.SetActive(isOnTier);
        milestoneBg.GameObject.SetActive(!isOnTier);
        milestoneBg.LocalScale = new(1, isTurned ? -1 : 1, 1);
        // Turned, the mark hangs down from 125, twice MarkHeight, so its point is at 125 - 62.5 =
        // 62.5 as before.
        milestoneBg.SetAnchoredPositionY(isTurned ? TurnedMarkY : 0);
        scoreRect.SetAnchoredPositionY(isOnTier ? SCORE_POS3 : isTurned ? SCORE_POS2 : SCORE_POS);
    }

    /// <summary>
    /// Three states: locked, to be claimed, and taken. The badge sits on the button and so is
    /// hidden with it on a locked tier. Needs data to be set.
    /// </summary>
    void ShowTier(int i)
    {
        bool isReached = Events.GemDancePoints >= data!.Tier[i], isClaimed = Events.GemDanceTiers.Contains(i);
        (milestoneTexts[i].Value, gemTexts[i].Value) = ($"{data.Tier[i]}", $"x{data.Reward[i]}");
        rewardToggleTexts[i].IsEnabled = isReached;
        rewardBgs[i].SetActive(!isReached);
        rewardButtons[i].GameObject.SetActive(isReached);
        rewardButtons[i].IsEnabled = !isClaimed;
        rewardClaimBgs[i].SetActive(isReached && isClaimed);
        notifications[i].SetActive(!isClaimed);
        if (isReached && !isClaimed) HudButton?.ToggleNotification(true);
    }

    void ShowBox(GameObject box)
    {
        infoOverlay.GameObject.SetActive(true);
        box.SetActive(true);
    }

    /// <summary>
    /// Null while no box is open, so there is nothing to close before the window itself.
    /// </summary>
    public override Action? CloseOverlay => infoOverlay.GameObject.ActiveSelf ? InfoOverlay_OnClick : null;

    void InfoOverlay_OnClick()
    {
        foreach (var part in (GameObject[])[infoOverlay.GameObject, infoBox, pigInfoBox]) part.SetActive(false);
    }

    void RewardButton_OnClickButton(ImageButton btn)
    {
        int selectedTier = Array.IndexOf(rewardButtons, btn);
        this.Ask(done => Events.ClaimGemDance(evt!.Id, selectedTier, done), result => ShowClaimed(selectedTier, result.Read<GemDanceReturnData>().gems));
    }

    void ShowClaimed(int selectedTier, long gems)
    {
        // Stops the timer of an earlier claim, which would hide the counter while the new gems are
        // still flying.
        Tweens.Kill(gemTextParent);
        gemTextParent.GameObject.SetActive(true);
        gemTextParent.FadeTo(1, GemTextFade).Unscaled().Id(gemTextParent);
        Tweens.AfterReal(GemTextStays, CloseGemText).Id(gemTextParent);
        // They are the player's already, but are counted as they land.
        PlayerManager.Instance.AddGem(-gems);
        var place = rewardButtons[selectedTier].Transform.Position;
        CurrencyManager.Instance.CreateCircleCurrencyExplosion(CurrencyManager.CurrencyType.Gem, gems, FlyingGems, place, place, SprayRadius, gemText, isUI: true, unscaledTime: true, 0.2f);
        AudioManager.Instance.PlayAudio(AudioItem.UI_CRYSTAL);
        ShowTier(selectedTier);
        // ShowTier only turns the badge on, so it is set here to whether anything is left.
        HudButton?.ToggleNotification(Events.HasGemDanceReward);
        if (Events.GemDanceTiers.Count >= rewardButtons.Length) PlayPigExpandEffect();
    }

    /// <summary>
    /// Deactivating it at the end is what lets CloseThePop work again.
    /// </summary>
    void CloseGemText() => gemTextParent.FadeTo(0, GemTextFade).Unscaled().Id(gemTextParent).OnComplete(() => gemTextParent.GameObject.SetActive(false));

    void PlayPigExpandEffect()
    {
        InfoOverlay_OnClick();
        pigImage.GameObject.SetActive(true);
        pigInfoButton.GameObject.SetActive(false);
        Tweens.Sequence().Id(pigImage).Interval(PigWaits).Append(pigImage.AnchorTo(new(0, PigY), PigGrows).Ease(Ease.InSine))
            .Join(pigImage.ScaleTo(1, PigGrows).Ease(Ease.InSine)).OnComplete(() =>
        {
            // The pig is done after 1.5 seconds, while the counter stays for 3. It must be put
            // away first, or CloseThePop would refuse.
            Tweens.Kill(gemTextParent);
            gemTextParent.GameObject.SetActive(false);
            CloseThePop();
            PopUpManager.Show(PopupWindowType.BUY_CRYSTAL_DANCE);
        });
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (isOver || evt is not { State: EventState.Ended }) return;
        // The closing text is written only once.
        isOver = true;
        countdownText!.Value = Words("UI_EVENT_END");
    }

    /// Gems are still on their way to the counter.
    public override void CloseThePop()
    {
        if (!gemTextParent.GameObject.ActiveSelf) base.CloseThePop();
    }
}
