/*
 * Keeps the team burst's charge and starts the burst when it is full. AddTeamBurstCharge raises
 * the count, moves the bar and plays a pulse on the mark, at whose end StartTeamBurst checks
 * again, hands over to GameViewManager and takes off the price. BlockInputBeforeBurst can close
 * the input earlier, from the expected charge, and UnblockInput opens it if no burst comes.
 * TeamBurstCharge is the true amount, while the bar shows it as a share.
 */
namespace Trovanites.Game;

/// The gauge that every chain fills. Full, it lets the whole team strike at once.
partial class OrbsRailUIView
{
    public const int MAX_TEAM_BURST_CHARGE = 350;
    /// <summary>
    /// Leaves 20 of 350 to be earned before the burst.
    /// </summary>
    const int LessonCharge = 330;
    const float PulseStep = 0.1f, SegmentStay = 0.4f, RainbowTime = 1.25f, RainbowFade = 0.3f, WhileMenuCloses = 1;

    public int TeamBurstCharge { get; set; }
    /// What the gauge shows.
    public float TeamBurstPercent => teamBurstChargeProgressBar.Value;
    public Transform TeamBurstBarTransform => teamBurstBar;

    public static bool IsTeamBurstAvailable => TutorialManager.Instance.HasUnlockAstralBurst && PlayerManager.Instance.Prestige >= 1;

    public void SetTeamBurst(int value) => TeamBurstCharge = value;

    public void CheckTeamBurstAvailable(bool isUnlockTutorial)
    {
        teamBurstParent.SetActive(IsTeamBurstAvailable);
        if (!isUnlockTutorial) return;
        TeamBurstCharge = LessonCharge;
        ShowTeamBurstCharge();
    }

    void ShowTeamBurstCharge()
    {
        // The cast comes before the division, which would otherwise drop the fraction. A charge of
        // 330 gives about 0.943 and puts the mark near 969.
        teamBurstChargeProgressBar.Value = (float)TeamBurstCharge / MAX_TEAM_BURST_CHARGE;
        teamBurstIndicatorParent.SetLocalPositionX(TeamBurstPercent * TEAM_BURST_BAR_MAX);
    }

    /// <summary>
    /// Asked with the expected charge, after adding, and once more when the pulse ends, since a
    /// menu page, a lesson or a prestige may have come in between. The charge itself may go above
    /// the maximum.
    /// </summary>
    bool WouldBurst(int charge) =>
        charge >= MAX_TEAM_BURST_CHARGE && !IsExpanded && !ScreenHold.Instance.IsTaken && !GameManager.Instance.IsInPrestige;

    /// From the tap that fills the gauge until the burst begins.
    public bool IsTeamBurstDue { get; private set; }

    /// No tap comes between a full gauge and its burst.
    void BlockInputBeforeBurst(int expectedCharge)
    {
        if (!IsTeamBurstAvailable || !WouldBurst(TeamBurstCharge + expectedCharge)) return;
        IsTeamBurstDue = true;
        UIManager.Instance.blockInputOverlay.SetActive(true);
    }

    /// A running burst and a prestige block it for themselves.
    void UnblockInput()
    {
        if (!IsTeamBurstDue) return;
        IsTeamBurstDue = false;
        UIManager.Instance.blockInputOverlay.SetActive(false);
    }

    public void AddTeamBurstCharge(int charge)
    {
        if (!IsTeamBurstAvailable) return;
        TeamBurstCharge += charge;
        // A burst that this cuts short comes with the new pulse.
        Tweens.Finish(teamBurstProgressIndicator);
        teamBurstIndicatorParent.GameObject.SetActive(true);
        teamBurstChargeProgressBar.Value = (float)TeamBurstCharge / MAX_TEAM_BURST_CHARGE;
        bool isDue = WouldBurst(TeamBurstCharge);
        // The tap promised a burst that can't come now, so the input must not stay closed.
        if (!isDue) UnblockInput();
        // The id is the mark itself, by which the next call finds and finishes this pulse. What
        // follows the pulse is chosen here, but StartTeamBurst still checks for itself.
        Tweens.Sequence().Unscaled().Id(teamBurstProgressIndicator)
            .Append(teamBurstIndicatorParent.LocalMoveXTo(TeamBurstPercent * TEAM_BURST_BAR_MAX, PulseStep))
            .Append(teamBurstProgressIndicator.SizeTo(TEAM_BURST_INDICATOR_BIG, PulseStep))
            .Append(teamBurstProgressIndicator.SizeTo(TEAM_BURST_INDICATOR_SMALL, PulseStep))
            .Call(isDue ? StartTeamBurst : HideTeamBurstIndicator);
    }

    void HideTeamBurstIndicator() => teamBurstIndicatorParent.GameObject.SetActive(false);

    void StartTeamBurst()
    {
        HideTeamBurstIndicator();
        // A lesson was faster: the charge stays for the next chain.
        if (!WouldBurst(TeamBurstCharge))
        {
            UnblockInput();
            return;
        }
        SweepRainbow(UIManager.Instance.IsMenuOpen ? WhileMenuCloses : 0);
        GameViewManager.Instance.ActivateTeamBurstAttack();
        // Not through UnblockInput: the overlay stays up for the running burst, which lifts it
        // when it ends.
        IsTeamBurstDue = false;
        // Takes the price rather than setting zero, so a surplus stays: 365 leaves 15.
        TeamBurstCharge -= MAX_TEAM_BURST_CHARGE;
        ShowTeamBurstCharge();
    }

    /// The next chain brings the burst.
    public void ReturnTeamBurstCharge()
    {
        // Adds back exactly what StartTeamBurst took, on top of what was left or earned since: 15
        // becomes 365.
        TeamBurstCharge += MAX_TEAM_BURST_CHARGE;
        ShowTeamBurstCharge();
    }

    /// <summary>
    /// Lights the full bar and raises the rainbow, after a delay if the menu must close first. At
    /// the top the bar's glow goes out, the rainbow fades, and its height returns to zero for the
    /// next sweep.
    /// </summary>
    void SweepRainbow(float delay)
    {
        Tweens.Kill(teamBurstFullBar);
        teamBurstFullBar.FadeTo(1, RainbowFade).Unscaled();
        teamBurstRainbow.SetAlpha(1);
        teamBurstRainbow.Rectangle.SizeTo(TEAM_BURST_RAINBOW, RainbowTime).Delay(delay).Unscaled().OnComplete(() =>
        {
            teamBurstFullBar.SetAlpha(0);
            teamBurstRainbow.FadeTo(0, RainbowFade).Unscaled().OnComplete(() => teamBurstRainbow.Rectangle.SizeDelta = TEAM_BURST_RAINBOW with { Y = 0 });
        });
    }

    /// The share that a pet adds lights up for a moment.
    public void AddTeamBurstChargeWithEffect(int charge)
    {
        if (!IsTeamBurstAvailable) return;
        // A charge of 35 is a tenth of the gauge and makes a segment 102.8 wide.
        float width = (float)charge / MAX_TEAM_BURST_CHARGE * TEAM_BURST_BAR_MAX;
        Tweens.Kill(teamBurstBarSpecialParent);
        // Undoes the shrinking of an earlier segment, which may have been stopped halfway.
        teamBurstBarSpecialParent.LocalScale = Vector3.One;
        teamBurstBarSpecialParent.SizeDelta = new(width, SegmentHeight);
        // Must be read before AddTeamBurstCharge moves the bar. As the pivot is at the right end,
        // the width is added: from half a gauge, 514 + 102.8 puts that end at 616.8.
        teamBurstBarSpecialParent.SetLocalPositionX(TeamBurstPercent * TEAM_BURST_BAR_MAX + width);
        teamBurstBarSpecialRect.SizeDelta = new(0, SegmentHeight);
        teamBurstBarSpecialRect.GameObject.SetActive(true);
        AddTeamBurstCharge(charge);
        Tweens.Sequence().Id(teamBurstBarSpecialParent)
            .Append(teamBurstBarSpecialRect.SizeTo(new(width, SegmentHeight), PulseStep))
            .Interval(SegmentStay)
            .Append(teamBurstBarSpecialParent.ScaleXTo(0, PulseStep))
            .OnComplete(() => teamBurstBarSpecialRect.GameObject.SetActive(false));
    }
}
