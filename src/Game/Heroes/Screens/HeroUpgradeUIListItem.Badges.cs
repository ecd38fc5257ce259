/*
 * Shows a row's changing marks: the count of affordable levels, the slot machine and birthday
 * badges with their tips, and the talent point's flight from the upgrade button to the mask. The
 * count comes from UpdateAvailableLevelUp, while SetBuffIcon redoes both badges when a hero is
 * assigned or the game starts. PlayTalentPointEffect runs the flight through; the tutorial stops
 * it after the rise and resumes it later. Either way it ends in LandTalentPoint.
 */
namespace Trovanites.Game;

/// Marks of news and of bonuses, and the talent point that flies to the mask.
partial class HeroUpgradeUIListItem
{
    const float TipsTime = 0.1f, FlightTime = 0.2f, Rise = 100, JumpHeight = 100;
    const float HoldWidth = 150, HoldWidthBesideBirthday = 70, BirthdayX = -210, BirthdayXBesideBuff = -282.5f;

    public event Action? OnLevelUpNotificationUpdated;

    public GameObject tutorialTalentPointEffect => talentPoint.GameObject;

    internal bool HasNews => Data != null && HeroesManager.Instance.CheckHeroInfo(Data);

    void UpdateLevelUpNotification(int totalAvailableLevelUp)
    {
        // Has to be read before Toggle changes the badge. The event is raised when the badge
        // starts, not when its number merely goes from 2 to 3.
        bool starts = totalAvailableLevelUp > 0 && !notificationWithText.IsPlaying;
        notificationWithText.Toggle(totalAvailableLevelUp > 0);
        notificationText.Value = totalAvailableLevelUp.ToString();
        if (starts) OnLevelUpNotificationUpdated.Raise();
    }

    /// What the hero's place won on the slot machine.
    public void SetBuffIcon()
    {
        var buff = assignedHero == null ? null : HeroesManager.Instance.SlotMachineBuffs[place];
        bool isOn = buff is { Amount: > 0 };
        buffIcon.SetActive(isOn);
        buffButton.Enabled = isOn;
        if (isOn)
        {
            // The amount is a factor: 1.5 gives 50 to display.
            string percent = NumberUtils.ToGameDisplayString((buff!.Amount - 1) * 100d);
            buffText.Value = $"+{percent}%";
            buffTipsText.Value = Language.Format("UI_BUFF_INFO", "slot", percent);
        }
        // Comes last because the birthday badge takes its position from whether the buff badge is
        // now shown.
        SetHeroBirthdayEventBuffIcon();
    }

    public void SetHeroBirthdayEventBuffIcon()
    {
        var birthday = EventsManager.Instance.CheckIsEventActive(EventCode.HeroBirthday) ? EventsManager.Instance.GetEvent(EventCode.HeroBirthday)?.GetData<HeroBirthdayEventData>() : null;
        bool isOn = birthday != null && Data?.HeroSettings.HeroId == birthday.HeroId;
        heroBirthdayIcon.SetActive(isOn);
        // Narrowed to 70 around -210, the buff's area ends at -245. The birthday badge, 60 wide
        // around -282.5, begins at -252.5, so the two don't overlap; at the full 150 they would.
        buffButton.Rectangle.SetWidth(isOn ? HoldWidthBesideBirthday : HoldWidth);
        if (!isOn) return;
        heroBirthdayTipsText.Value = Language.Format("UI_POPUP_HERO_BIRTHDAY_EVENT_DESC_2", "live_ops", birthday!.BuffPercentage + 1, Data!.HeroSettings.NameNonCaps);
        heroBirthdayIcon.Rectangle.AnchoredPosition = heroBirthdayIcon.Rectangle.AnchoredPosition with { X = buffIcon.ActiveSelf ? BirthdayXBesideBuff : BirthdayX };
    }

    void BuffButton_OnHold(bool isHolding) => ToggleTips(buffTipsArrow, isHolding);
    void HeroBirthdayBuffButton_OnHold(bool isHolding) => ToggleTips(heroBirthdayTipsArrow, isHolding);

    static void ToggleTips(GameObject tips, bool isOn)
    {
        // Finishes the bubble's earlier tween, so growing and shrinking don't pull at the same
        // scale. The id is the bubble, which keeps it apart from the row's own tweens.
        Tweens.Complete(tips);
        if (isOn)
        {
            tips.SetActive(true);
            tips.Transform.LocalScale = Vector3.Zero;
            tips.Transform.ScaleTo(1, TipsTime).Unscaled().Id(tips);
        }
        else if (tips.ActiveSelf) tips.Transform.ScaleTo(0, TipsTime).Unscaled().Id(tips).OnComplete(() => tips.SetActive(false));
    }

    void PlayTalentPointEffect()
    {
        Tweens.Complete(this);
        // The jump goes in at 0.2 seconds, when the rise ends, and carries a delay of 0.2 of its
        // own.
        RiseTalentPoint(JumpToMask().Delay(FlightTime)).Unscaled().Id(this).OnComplete(LandTalentPoint);
    }

    /// The lesson explains the point before it jumps.
    public void PlayTutorialTalentPointEffect()
    {
        Tweens.Complete(this);
        // With no jump to follow, the point stays 100 above the button at full size until
        // ResumeTalentPointEffect is called.
        RiseTalentPoint(null);
    }

    /// <summary>
    /// Jumps from wherever the point hangs, so PlayTutorialTalentPointEffect must have shown and
    /// raised it first.
    /// </summary>
    public void ResumeTalentPointEffect() => JumpToMask().Delay(FlightTime).Unscaled().Id(this).OnComplete(LandTalentPoint);

    Sequence RiseTalentPoint(Sequence? then)
    {
        talentPoint.GameObject.SetActive(true);
        talentPoint.Position = upgradeButton.Transform.Position;
        EffectManager.Instance.CreateHeroTalentPointEffect(talentPoint.Position, Transform);
        talentPoint.LocalScale = Vector3.Zero;
        var rise = Tweens.Sequence().Append(talentPoint.MoveYTo(upgradeButton.Transform.Position.Y + Rise, FlightTime)).Join(talentPoint.ScaleTo(1, FlightTime))
            .CallAt(FlightTime, static () => AudioManager.Instance.PlayAudio(AudioItem.UI_HERO_LEVELUP_P2));
        return then == null ? rise : rise.Insert(FlightTime, then);
    }

    Sequence JumpToMask() =>
        Tweens.Sequence().Append(talentPoint.Jump(maskIcon.Transform.Position, JumpHeight, 1, FlightTime)).Join(talentPoint.ScaleTo(0.2f, FlightTime));

    void LandTalentPoint()
    {
        talentPoint.GameObject.SetActive(false);
        // A lesson may have lifted it above the dark.
        talentPoint.SetParent(Transform);
        // Runs under the row's id, so the next flight completes this punch before it starts.
        maskIcon.Transform.PunchScale(new(0.2f), 0.2f).Unscaled().Id(this);
    }
}
