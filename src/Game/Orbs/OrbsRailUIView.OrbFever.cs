/*
 * Runs the orb fever and scores chains for the tournament, also outside a fever. InitOrbFever
 * needs the data that InitOrbFeverData has fetched; Expand and Shrink change the rail's size and
 * are separate from the scoring. RunOrbFever plays the opening countdown, waits until time or orbs
 * run out, books the points and sends sparks to the event button. It learns of the progress
 * through fields: TickOrbFever lowers orbFeverCountdown, and ScoreChain raises orbFeverScore.
 */
namespace Trovanites.Game;

/// The orb tournament's fever: 63 orbs, a countdown, and points for every chain.
partial class OrbsRailUIView
{
    const int Sparks = 10;
    const float ExpandTime = 0.4f, CoverTime = 0.1f, FadeInTime = 0.1f, FlashTime = 0.2f, SparkRise = 500, SparkRiseTime = 0.2f, SparkFlightTime = 1, EndPause = 0.1f;
    const float ScoreStays = 1.8f, FirstScoreStays = 1, WindowAfter = 2;
    static readonly Vector3 ScoreBesideOrb = new(-50, 20, 0);

    EventsManager.Event? orbTournamentEvent;
    /// <summary>
    /// True once the opening countdown effect is over. The fever's own clock, orbFeverCountdown,
    /// runs only from then on.
    /// </summary>
    bool orbFeverCountdownEnd;
    float orbFeverCountdown;
    /// <summary>
    /// shownSeconds is the number last written to the label, so that ShowTimeLeft sets the text
    /// only when it changes.
    /// </summary>
    int orbFeverScore, orbFeverOrbCount, shownSeconds;

    public OrbTournamentEventData? OrbFeverData { get; private set; }
    /// From its countdown to its end.
    public bool OrbFeverStarted { get; private set; }
    public int OrbFeverScore => orbFeverScore;
    /// <summary>
    /// Nothing is left that could score: no orb on the rail or on its way, no chain still firing,
    /// no pet that brings more. This ends a fever before its time and holds its clock.
    /// </summary>
    bool IsUsedUp => orbsList.Count + thrownOrbs + firingChains == 0 && !PetsManager.Instance.BringsOrbs;
    public Transform OrbFeverScoreText => orbFeverScoreText.Transform;

    static EventOrbTournamentButton? OrbTournamentButton => HUDUIManager.Instance.GetEventButton(EventCode.OrbTournament) as EventOrbTournamentButton;

    /// <summary>
    /// Without a tournament event both fields stay null. InitOrbFever, ShowTimeLeft and the scoring
    /// take OrbFeverData for granted, so they may run only after this has found one.
    /// </summary>
    public void InitOrbFeverData()
    {
        orbTournamentEvent = EventsManager.Instance.GetEvent(EventCode.OrbTournament);
        OrbFeverData = orbTournamentEvent?.GetData<OrbTournamentEventData>();
    }

    public void InitOrbFever()
    {
        (orbFeverScore, orbFeverOrbCount, orbFeverCountdown) = (0, 0, OrbFeverData!.OrbFever.DurationSeconds);
        ShowTimeLeft();
        ShowOrbFeverScore();
        // Background and text are faded in when the fever begins, the flash only at its end.
        foreach (var part in (ReadOnlySpan<Renderer>)[orbFeverScoreFlashImage, orbFeverScoreBackground, orbFeverScoreText]) part.SetAlpha(0);
    }

    public void Expand()
    {
        if (IsExpanded) return;
        IsExpanded = true;
        heroUltimateUI.DOHide();
        heroUltimateUI.HideOrbFeverButton();
        bottomCoverRectTransform.AnchorYTo(CoverAwayY, CoverTime).Unscaled();
        ShowExpanded(true);
        // As the last sibling the rail is drawn over the others. Shrink makes it the first again,
        // but only when it has come back to its place.
        railRoot.SetAsLast();
        MoveRail(ExpandedY, ExpandedSize);
        // The number is taken before the loop, because each spawn makes orbsList longer: with 20
        // orbs on a rail for 63, 43 are added. Each starts one slot behind the one before, so they
        // come in as a row. Calling SpawnOrbInternal directly passes by SpawnOrb's check whether
        // spawning is on.
        for (int i = 0, missing = ORBFEVER_MAX_ORBS - orbsList.Count; i < missing; i++) SpawnOrbInternal(Block + i, OrbSpecialType.None, 0);
    }

    /// What doesn't fit on the usual rail leaves from the back.
    public void Shrink()
    {
        if (!IsExpanded) return;
        // It keeps taps away until all has come to rest.
        orbFeverOverlay.FadeTo(0, ExpandTime).Unscaled();
        heroUltimateUI.DOShow();
        heroUltimateUI.ShowOrbFeverButton();
        IsExpanded = false;
        // A fever keeps lessons away as if it were one.
        MakeRoom(isLesson: false);
        foreach (var orb in orbsList) if (orb.IsMovementEnabled) Show(orb, orb.CurrentPositionIndex);
        MoveRail(0, 1).OnComplete(() =>
        {
            // The usual pictures return only after the move, so they aren't seen on a rail that is
            // still out of place.
            ShowExpanded(false);
            bottomCoverRectTransform.AnchorYTo(coverStartY, CoverTime).Unscaled();
            railRoot.SetAsFirst();
        });
    }

    void ShowExpanded(bool on)
    {
        feverGround.SetActive(on);
        feverHeader.SetActive(on);
        rail.SetActive(!on);
        dock.SetActive(!on);
        spawnCountdownBarImage.GameObject.SetActive(!on);
    }

    Tween MoveRail(float y, float size)
    {
        // The rail is the id of its own tween, so an Expand during a Shrink replaces the running
        // move and the two don't pull at the same values.
        Tweens.Kill(railRoot);
        return Tweens.Sequence().Unscaled().Id(railRoot).Append(railRoot.AnchorYTo(y, ExpandTime)).Join(railRoot.ScaleTo(size, ExpandTime));
    }

    public void ToggleOrbFeverOverlay(bool on)
    {
        // Shrink fades the overlay to 0, so its darkness has to be set anew each time.
        orbFeverOverlay.SetAlpha(FeverDark);
        orbFeverOverlay.GameObject.SetActive(on);
    }

    public void OrbFeverScoreFadeIn()
    {
        orbFeverScoreBackground.FadeTo(1, FadeInTime).Unscaled();
        orbFeverScoreText.FadeTo(1, FadeInTime).Unscaled();
    }

    public IEnumerator<Wait> RunOrbFever()
    {
        (OrbFeverStarted, orbFeverCountdownEnd) = (true, false);
        orbFeverCountdownEffect.GameObject.SetActive(true);
        orbFeverCountdownEffect.PlayCountdown();
        yield return Wait.Until(() => orbFeverCountdownEffect.IsCompleted);

        orbFeverCountdownEnd = true;
        // From here on the fever has been had. Its points and the pause come together, also when the game is closed before the end.
        var book = Pending.Promise(() =>
        {
            // The field is read when the booking runs, not when it is promised, so the points
            // reached by then count.
            EventTournamentManager.Instance.AddScore(orbFeverScore);
            EventsManager.Instance.SetOrbFeverNextAvailableTime(false);
        });
        ToggleOrbFeverOverlay(false);
        OrbFeverScoreFadeIn();
        yield return Wait.Until(() => orbFeverCountdown <= 0 || IsUsedUp);

        // Cleared before the booking: from here on AddOrbFeverScore drops points, so the total
        // that is booked and the one on the screen stay the same. A chain that fires later is
        // scored like one outside a fever.
        OrbFeverStarted = false;
        ToggleOrbFeverOverlay(true);
        // Comes before UpdateServerScore, so that the fever's points are already added when the
        // score is sent.
        book();
        EventTournamentManager.Instance.UpdateServerScore(true);
        OnOrbFeverFlowEnded.Raise();
        yield return Wait.For(orbFeverScoreFlashImage.FadeTo(1, FlashTime).Unscaled());

        // The player reads his total while the rail goes back.
        orbFeverScoreFlashImage.FadeTo(0, FlashTime).Unscaled();
        SendScore();
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ORB_FEVER_END_P1);
        // Started as a routine of its own, so that this one can end without waiting for the player
        // to close windows.
        if (EventsManager.Instance.OrbTournamentNewJoined) StartRoutine(OpenTournament());
        yield return Wait.RealSeconds(EndPause);
    }

    void SendScore()
    {
        var button = OrbTournamentButton;
        button?.ShowButton(true);
        Vector3 start = orbFeverScoreText.Transform.Position, target = UIManager.Instance.OrbFeverButtonPos;
        for (int i = 0; i < Sparks; i++)
        {
            // When no effect is to be had, this spark is left out and the others still fly.
            if (EffectManager.Instance.CreateOrbFeverScoreEffect(start) is not { } spark) continue;
            spark.Transform.SetParent(UIManager.Instance.topLayerUIParent);
            var top = CurrencyManager.GetRandomRectanglePosition(start + new Vector3(0, SparkRise, 0), 600, 50);
            var middle = (top + target) / 2;
            // Sparks that rose to the left swing 100 to 350 further out, the others at most 50 to
            // the right, so the swarm fans out on its way to the button.
            middle.X += top.X < start.X ? -EffectRandom.Range(100f, 350f) : EffectRandom.Range(0f, 50f);
            Tweens.Sequence().Unscaled().Append(spark.Transform.MoveTo(top, SparkRiseTime).Ease(Ease.OutQuart))
                .Append(spark.Transform.Path([top, middle, target], SparkFlightTime).Ease(Ease.InQuart)).OnComplete(() =>
                {
                    spark.Stop();
                    // Each spark that lands shows the same total. OrbTournamentNewJoined can still
                    // be trusted here: a spark lands after 0.2 + 1 = 1.2 seconds, and
                    // OpenTournament clears the flag after 2 at the earliest.
                    button?.ShowFeverScore(orbFeverScore, EventsManager.Instance.OrbTournamentNewJoined ? FirstScoreStays : ScoreStays);
                });
        }
    }

    /// After the first fever: this is what it was for.
    IEnumerator<Wait> OpenTournament()
    {
        yield return Wait.RealSeconds(WindowAfter);
        var lessons = TutorialManager.Instance;
        // While lessons hold the fever, the lesson's own hold on the screen doesn't count, only
        // other holders and open pop-ups. Otherwise the screen has to be quiet.
        yield return Wait.Until(() => lessons.HoldsOrbFever
            ? !ScreenHold.Instance.IsHeldByOthersThan(ScreenHolder.Lesson) && !PopUpManager.Instance.HasPopStack() : UIManager.IsScreenQuiet);
        EventsManager.Instance.OrbTournamentNewJoined = false;
        // Whoever was away for long has had its reward by now.
        if (EventsManager.Instance.GetEvent(EventCode.OrbTournament) is { State: EventState.Claimed })
        {
            // No window was shown, but the event is raised all the same, so its listeners hear of
            // the end on this path too.
            TriggerOrbTournamentPopUpClosed();
            yield break;
        }
        var tournament = (EventOrbTournamentPopUp)PopUpManager.Show(EventsManager.Instance.GetPopupType(EventCode.OrbTournament), new EventPopUp.Data(false));
        tournament.onCloseCallback += TriggerOrbTournamentPopUpClosed;
        // The others in the room will want to know who that is.
        if (PlayerManager.Instance.HasPlayerName) yield break;
        var naming = PopUpManager.Show(PopupWindowType.CHANGE_NAME, new ChangeNamePopUp.Data(false));
        ((ChangeNamePopUp)naming).OnNameChanged += tournament.UpdateLeaderboardExternal;
    }

    public void TriggerOrbTournamentPopUpClosed() => OnOrbTournamentPopUpClosed.Raise();

    void TickOrbFever(float delta)
    {
        if (!OrbFeverStarted || !orbFeverCountdownEnd) return;
        // Stops at 0, so the bar never gets a negative share.
        if (!IsUsedUp) orbFeverCountdown = MathF.Max(0, orbFeverCountdown - delta);
        ShowTimeLeft();
    }

    void ShowTimeLeft()
    {
        orbFeverCountdownBar.Value = orbFeverCountdown / OrbFeverData!.OrbFever.DurationSeconds;
        // Rounded up: 0.3 seconds left still read as 1, and 0 appears only when the time is over.
        int seconds = (int)MathF.Ceiling(orbFeverCountdown);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        orbFeverCountdownText.Value = DateTimeEx.SecondsToMinutesString(seconds);
    }

    void ScoreChain(OrbChain chain, int length)
    {
        if (OrbFeverStarted)
        {
            var fever = OrbFeverData!.OrbFever;
            int points = CalculateOrbChainTournamentScore(chain);
            // The bonus grows with the orbs fired before this chain. With a multiplier of 0.1, an
            // upgrade every 10 orbs and 20 orbs so far, 50 points get 0.1 * 2 * 50 = 10 more.
            points += (int)MathF.Round(fever.ScoreMultiplier * (orbFeverOrbCount / fever.ScoreMultiplierUpgrades) * points);
            AddOrbFeverScore(points);
            // Raised after the points are worked out, so a chain doesn't add to its own bonus.
            orbFeverOrbCount += length;
            FloatingTextManager.Instance.ShowOrbFeverFloatingText(chain.ActivatedOrb!.Transform.Position + ScoreBesideOrb, points);
        }
        else if (orbTournamentEvent is { State: EventState.Joined } && PlayerManager.Instance.CurrentOffensiveNameState == OffensiveNameState.None)
        {
            // Outside a fever points go to the tournament at once. A player who hasn't joined, or
            // whose name has an offensive-name state, gets none.
            int points = CalculateOrbChainTournamentScore(chain);
            EventTournamentManager.Instance.AddScore(points);
            OrbTournamentButton?.NormalOrbShowScore(points);
        }
    }

    public int CalculateOrbChainTournamentScore(OrbChain orbChain)
    {
        var score = OrbFeverData!.Score;
        switch (orbChain.Owner)
        {
            case Hero:
                var data = orbChain.GetData();
                // The table starts with length 1 at index 0, and chains longer than the table get
                // its last entry: with 5 entries a chain of 7 reads index 4. A length of 0 would
                // fall outside it. Power and soul orbs add their points on top.
                return score.OrbChain[Math.Min(data.Length, score.OrbChain.Length) - 1] + data.PowerOrbCount * score.PowerOrb + data.SoulOrbCount * score.SoulOrb;
            case Pet: return score.PetOrb;
            case null: return score.SpecialOrb;
            default: return 0;
        }
    }

    public void AddOrbFeverScore(int score)
    {
        // Points that come outside a fever are dropped, not kept for the next one.
        if (!OrbFeverStarted) return;
        orbFeverScore += score;
        ShowOrbFeverScore();
    }

    void ShowOrbFeverScore() => orbFeverScoreText.Value = Language.Format("UI_ORB_TOURNAMENT_SCORE", "live_ops", orbFeverScore);

    public void ActivateOrbFeverButton()
    {
        if (!heroUltimateUI.OrbFeverModeAvailable) heroUltimateUI.SetActiveOrbFeverButton(true);
    }
}
