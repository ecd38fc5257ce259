/*
 * Keeps the HUD's currency texts up to date and moves its containers in and out of view. Load
 * subscribes to PlayerManager and fills the texts once; afterwards its events drive the updates.
 * Gem, dust and event currency texts share PopIn, which shows a text briefly and hides it again,
 * while won gold is summed in a field over a tiny window. Hide, Show and the side toggles all end
 * in slides that ignore the time scale. Each text's tweens carry the text as their id, so a new
 * showing can end the one before.
 */
namespace Trovanites.Game;

/// What lies over the battle: goods, stage and wave, buttons at the sides.
public sealed partial class HUDUIManager : MonoSingleton<HUDUIManager>
{
    const float HIDDEN_Y = 500, VISIBLE_Y = 0, SideSlide = 0.3f, PopTime = 0.2f, PopStay = 2, EventStay = 3, AddedStay = 0.8f, AddedFade = 0.2f, SumTime = 0.015f;

    Text goldIconText = null!, goldAddedText = null!, gemIconText = null!, dustIconText = null!, eventCurrencyText = null!, soulText = null!;
    Image extraGoldAddedGlow = null!;
    RectTransform topContainer = null!, leftContainer = null!, rightContainer = null!, jesterContainer = null!, soulTextRect = null!;
    /// <summary>
    /// Sum behind the "+" text. It grows with each call and is zeroed SumTime after the last one
    /// that showed it.
    /// </summary>
    BigFloat currentAccumulateGold;

    /// Goods fly to the pictures that begin these texts.
    public Text GoldText => goldIconText;
    public Text GemText => gemIconText;
    public Text DustText => dustIconText;
    public Text EventCurrencyText => eventCurrencyText;
    public Text SoulText => soulText;

    public void Load()
    {
        LoadButtons();
        LoadQuestButton();
        LoadEventButtons();
        LoadOfferButtons();
        LoadPreregButtons();
        var player = PlayerManager.Instance;
        player.OnProgressUpdated += UpdateProgressText;
        player.OnGoldUpdated += UpdateGoldText;
        player.OnEnterNextStage += PlayStageBounceEffect;
        player.OnStageUpdated += PlayerManager_OnStageUpdated;
        player.OnInventorySoulsUpdated += PlayerManager_OnInventorySoulsUpdated;
        // Events only report later changes, so the present values are written by hand here.
        UpdateProgressText();
        UpdateGoldText();
        UpdateGoldBoostButton(false);
        UpdateWaveButtons();
        UpdateJesterProgress();
        ToggleNewMaskClaimButton(player.UnidentifiedMasks > 0, false);
    }

    public void InitAfterDataLoaded()
    {
        var player = PlayerManager.Instance;
        CheckPreregRewardsButton(false);
        CheckPreregRewards2Button(false);
        // True only while the jester isn't shown and his stage isn't behind the player's: stage 12
        // passes at player stage 10, but not at 13.
        TogglePhantomBanditIcon(!player.IsJesterShown && player.JesterStage >= player.Stage, JesterWarning, true);
        InitEmpressButton();
        InitOfferButtons();
        InitEventButtons();
        MarkUnreadMessages();
    }

    /// <summary>
    /// Gold is rounded down before it is formatted, so 99.7 counts as 99 and no unfinished coin is
    /// shown.
    /// </summary>
    public void UpdateGoldText() =>
        Util.SetTextWithSprite(goldIconText, Util.SpriteType.Gold, NumberUtils.ToGameDisplayString(BigFloat.Floor(PlayerManager.Instance.Gold), true));

    /// <summary>
    /// Null brings the text back to the top bar; whoever borrows it has to do that.
    /// </summary>
    public void SetGoldTextParent(Transform? parent) => goldIconText.Transform.SetParent(parent ?? topContainer);
    public void PlayGoldTextBounceEffect() => goldIconText.Transform.Bounce();

    /// Amounts of the same moment are told as one.
    public void ShowGoldAddedAmount(BigFloat goldToAdd, bool x10)
    {
        // With 5 at 0 s and 7 at 0.01 s the text reads +12. Had the 7 come at 0.02 s, the sum
        // would have been zeroed and it would read +7.
        currentAccumulateGold += goldToAdd;
        if (currentAccumulateGold <= 0) return;
        // Killing also drops the pending reset of the sum, so each new amount restarts the window.
        Tweens.Kill(goldAddedText);
        // The killed sequence may have stopped in mid-punch or mid-fade, so scale, alpha and glow
        // are put back by hand.
        goldAddedText.Transform.LocalScale = Vector3.One;
        goldAddedText.Color = goldAddedText.Color.WithAlpha(1);
        goldAddedText.Value = "+" + NumberUtils.ToGameDisplayString(currentAccumulateGold, true);
        goldAddedText.GameObject.SetActive(true);
        extraGoldAddedGlow.SetAlpha(0);
        // The reset leaves the written text alone: it stays for 0.8 s and has faded at 1 s.
        var sequence = Tweens.Sequence().Id(goldAddedText).Insert(AddedStay, goldAddedText.FadeTo(0, AddedFade)).CallAt(SumTime, () => currentAccumulateGold = 0);
        if (x10) sequence.Insert(0, goldAddedText.Transform.PunchScale(new(1.5f, 1.5f, 0), 0.2f, 10, 0))
            .Insert(0, extraGoldAddedGlow.FadeTo(1, 0.4f)).Insert(0.4f, extraGoldAddedGlow.FadeTo(0, 0.4f));
    }

    /// Seen for a moment, on `parent` or at its own place.
    public void ShowGemText(Transform? parent = null)
    {
        // Completing a running showing fires its callback, which moves the text back to the top
        // bar. That must happen before the new parent is set, or PopIn would trigger it afterwards
        // and undo the move.
        Tweens.Complete(gemIconText);
        SetGemTextParent(parent);
        PopIn(gemIconText, PopStay, () => SetGemTextParent(null));
    }

    public void SetGemTextParent(Transform? parent)
    {
        if (gemIconText.Transform.Parent != (parent ?? topContainer)) gemIconText.Transform.SetParent(parent ?? topContainer);
        // Last among its siblings, so that they don't cover it.
        gemIconText.Transform.SetAsLast();
    }

    public void ShowDustText(float fadeOutDelay = PopStay) => PopIn(dustIconText, fadeOutDelay, null);
    public void ShowEventCurrencyText() => PopIn(eventCurrencyText, EventStay, null);

    /// <summary>
    /// The stay counts from the start, not from the end of the fade-in. With a stay of 2 the text
    /// is full from 0.2 to 2 s and gone at 2.2 s. A stay below PopTime would make the two fades
    /// overlap.
    /// </summary>
    static void PopIn(Text text, float stay, Action? done)
    {
        Tweens.Complete(text);
        text.GameObject.SetActive(true);
        text.SetAlpha(0);
        Tweens.Sequence().Unscaled().Id(text).Append(text.FadeTo(1, PopTime)).Insert(stay, text.FadeTo(0, PopTime)).OnComplete(() =>
        {
            // Hidden before the callback, so a change of parent there isn't seen.
            text.GameObject.SetActive(false);
            done.Raise();
        });
    }

    /// The souls won since the prestige.
    public void ToggleShowInventoryArcana(bool on)
    {
        soulTextRect.GameObject.SetActive(on);
        UpdateSoulText();
    }

    void UpdateSoulText() => Util.SetTextWithSprite(soulText, Util.SpriteType.Souls, $"x{NumberUtils.ToGameDisplayString(PlayerManager.Instance.InventorySouls)}");

    void PlayerManager_OnInventorySoulsUpdated()
    {
        soulText.Transform.Bounce();
        UpdateSoulText();
    }

    public void Hide(float speed) => Slide(speed, HIDDEN_Y, HIDDEN_Y);
    public void Show(float speed) => Slide(speed, VISIBLE_Y, 0);

    /// A new player learns of gold first.
    public void ShowGoldAlone(float speed)
    {
        // Only the top bar slides in; jester, fairies and sides stay where they are.
        ToggleAllButGold(false);
        topContainer.AnchorYTo(VISIBLE_Y, speed).Unscaled();
    }

    public void ToggleAllButGold(bool on)
    {
        // Wave display and boss buttons are switched through their parents, which leaves the
        // buttons' own active state untouched.
        foreach (var part in (ReadOnlySpan<Transform?>)[stageIcon.Transform, currentStageText.Transform, milestoneButton.Transform, menuButton.Transform, dailyQuestButton.Transform,
            waveBackground.Transform.Parent, leaveBossButton.Transform.Parent, fightBossButton.Transform.Parent]) part!.GameObject.SetActive(on);
    }

    /// <summary>
    /// The fairies hide 1000 above their place, twice as far as the rest. They count as in sight
    /// until the slide has fully ended: at +500 still true, at +1000 false.
    /// </summary>
    public bool AreGuestsInSight => fairies.AnchoredPosition.Y < FairyY + 2 * HIDDEN_Y;

    void Slide(float speed, float y, float aside)
    {
        topContainer.AnchorYTo(y, speed).Unscaled();
        jesterContainer.AnchorYTo(y, speed).Unscaled();
        fairies.AnchorYTo(FairyY + 2 * y, speed).Unscaled();
        SlideSides(speed, aside);
    }

    void SlideSides(float speed, float aside)
    {
        // The left side leaves to the left and the right side to the right, so one positive
        // distance hides both and 0 brings both back.
        leftContainer.AnchorXTo(-aside, speed).Unscaled();
        rightContainer.AnchorXTo(aside, speed).Unscaled();
    }

    public void HideSideHUD() => ToggleSides(false);
    /// Not between the first battle's lessons.
    public void ShowSideHUD() => ToggleSides(TutorialManager.Instance.HasStartedGame);

    void ToggleSides(bool on)
    {
        SlideSides(SideSlide, on ? 0 : HIDDEN_Y);
        ToggleMaxLimitMaskClaimMessage(on);
    }
}
