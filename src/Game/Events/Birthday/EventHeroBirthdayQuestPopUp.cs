/*
 * Shows the running quest of the birthday event and its place in the chain, and lets the player
 * claim it. ReadyThePop looks up event, hero and quest and draws them; from then on the quest's
 * own progress event redraws the bar. A claim goes to MissionManager, and on success
 * CompleteMission follows the next quest at once but shows it a moment later through ShowNext, so
 * that the gems can fly first. A won chest waits in chestData, which keeps the window open until
 * OpenChest hands it on.
 */
namespace Trovanites.Game;

/// The birthday hero's quests, one after the other. The last one brings a chest.
public sealed partial class EventHeroBirthdayQuestPopUp : PopUp
{
    const int MostPieces = 15, TypedPerSecond = 50;
    const float Spread = 400, GemSize = 0.175f, FadeTime = 0.3f, NextAfter = 1, GemsLand = 1.6f, GemsStay = 2, ChestAfter = 1.6f;

    /// <summary>
    /// Set only through Follow, which keeps the event subscription in step with it.
    /// </summary>
    Mission? assignedMission;
    /// <summary>
    /// Stays null without a birthday event or a known hero; UpdateTotalProgress then leaves the
    /// bars alone.
    /// </summary>
    EventMissionData? eventMissionData;
    EventsManager.Event? evt;
    /// Won, but not shown yet.
    ShopReturnData? chestData;

    static MissionManager Quests => MissionManager.Instance;
    static string Words(string key, params object[] values) => Language.Format(key, "live_ops", values);

    /// Null while there is no quest. Afterwards the quests are at hand beside the battle.
    public static PopUp? Open(PopInsertType insertType)
    {
        if (Quests.EventMission == null) return null;
        var opened = PopUpManager.Instance.OpenPop(PopupWindowType.EVENT_HERO_BIRTHDAY_QUEST, insertType);
        opened.onCloseCallback += static () => HUDUIManager.Instance.UpdateEventQuestButton(true);
        return opened;
    }

    protected override object? News => evt?.State;

    protected override void OnStart()
    {
        base.OnStart();
        claimButton.OnClick += ClaimButton_OnClick;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        evt = EventsManager.Instance.GetEvent(EventCode.HeroBirthday);
        if (evt?.GetData<HeroBirthdayEventData>() is { } birthday && HeroesManager.Instance.GetHeroDataByHeroId(birthday.HeroId) is { } hero)
        {
            eventMissionData = MissionManager.GetEventMissionData(birthday.HeroId);
            TitleText!.Value = Words("UI_POPUP_HERO_BIRTHDAY_QUEST_TITLE", hero.HeroSettings.NameNonCaps);
            smallDescText.Value = Words("UI_POPUP_HERO_BIRTHDAY_QUEST_SMALL_DESC", hero.HeroSettings.NameNonCaps);
            portrait.Sprite = Art.Sprite("portraits/" + hero.HeroSettings.Key);
        }
        // This comes before the three updates because they read assignedMission.
        Follow(Quests.EventMission);
        UpdateQuest();
        UpdateTotalProgress(false);
        UpdateQuestProgress();
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        // Cleared again in callCloseCallback.
        UIManager.Instance.EventQuestPopUpIsShowing = true;
        // The first opening is saved for this event. EventHeroBirthdayPopUp reads the flag to
        // decide whether closing it leads here.
        if (evt is not { IsRelatedPopUpShown: false }) return;
        evt.IsRelatedPopUpShown = true;
        GameManager.Instance.SaveGame(false);
    }

    /// <summary>
    /// Leaves the old quest before joining the new one, so following the same quest twice still
    /// gives one subscription. Null only leaves.
    /// </summary>
    void Follow(Mission? mission)
    {
        assignedMission?.OnProgressUpdated -= UpdateQuestProgress;
        assignedMission = mission;
        assignedMission?.OnProgressUpdated += UpdateQuestProgress;
    }

    void UpdateQuest()
    {
        if (assignedMission is not { AssignedData: var data }) return;
        (questTitleText.Value, questDescText.Value) = (data.Name, assignedMission.Desc);
        Util.SetTextWithSprite(rewardText, Util.SpriteType.Gem, data.Gem.ToString());
        claimButton.LabelOf().Value = Words("UI_POPUP_HERO_BIRTHDAY_QUEST_CLAIM_BUTTON", Util.InsertSprite(Util.SpriteType.Gem), data.Gem);
    }

    void UpdateQuestProgress()
    {
        var (progress, count, isDone) = assignedMission is { } quest ? (quest.Progress, quest.AssignedData.Count, quest.Completed) : (0, 0, false);
        // Without a quest the count is 0, and the check avoids dividing 0 by 0. 3 of 12 gives
        // 0.25.
        progressBar.Value = count > 0 ? (float)progress / count : 0;
        progressText.Value = $"{progress}/{count}";
        progressBarFlash.SetActive(isDone);
        claimButton.IsEnabled = isDone;
        claimButton.GameObject.SetActive(isDone);
        rewardObj.SetActive(!isDone && assignedMission != null);
    }

    /// What is done covers what will be done with the running quest.
    void UpdateTotalProgress(bool animateFill)
    {
        if (eventMissionData is not { Datas.Length: var length }) return;
        if (assignedMission is { AssignedData.ChainPlace: var place })
        {
            // Places count from 1. At the third of 7 quests the done bar stands at 2/7 and the one
            // for the running quest at 3/7, the latter following after FadeTime when animated.
            totalQuestsDoneBar.Value = (place - 1f) / length;
            Tweens.AfterReal(animateFill ? FadeTime : 0, () => currentQuestBar.Value = (float)place / length).Id(this);
        }
        else totalQuestsDoneBar.Value = Quests.EventQuestsCompleted ? 1 : currentQuestBar.Value;
    }

    protected override void OnUpdate()
    {
        if (evt?.EndDate is not { } end) return;
        double left = (end - TimeManager.Instance.ServerUtcTime).TotalSeconds;
        countdownText.Value = left >= 0 ? Words("UI_EVENT_END_COUNTDOWN", DateTimeEx.SecondsToHourMinutesString(left, showHourInTwoDigit: true, useCap: true)) : Words("UI_EVENT_END");
    }

    void ClaimButton_OnClick()
    {
        if (assignedMission is not { } claimed) return;
        // Blocks a second request while the first is under way. If it fails, UpdateQuestProgress
        // enables the button again from the quest's state.
        claimButton.IsEnabled = false;
        // The claimed quest is held here because the manager's EventMission may be the next one by
        // the time the answer comes, and the gems to show are those of the old one.
        this.Ask(done => Quests.CompleteEventMission(claimed, done), result => CompleteMission(claimed.AssignedData, result.Read<ShopReturnData>()), _ => UpdateQuestProgress());
    }

    /// All of it is the player's already. The gems are only counted up again.
    void CompleteMission(MissionData claimed, ShopReturnData given)
    {
        Follow(Quests.EventMission);
        ShowGems(claimed.Gem);
        AudioManager.Instance.PlayAudio(AudioItem.UI_QUEST_CLAIM);
        claimButton.GameObject.SetActive(false);
        // Flattened so that ShowNext can unfold it with the next quest's reward.
        rewardObj.Transform.LocalScale = new(1, 0, 1);
        Tweens.AfterReal(NextAfter, ShowNext).Id(this);
        if (!MissionManager.HasChest(given)) return;
        // From here until OpenChest, ChestAfter seconds later, CloseThePop does nothing.
        chestData = given;
        Tweens.AfterReal(ChestAfter, OpenChest).Id(this);
    }

    void ShowGems(int gems)
    {
        var place = claimButton.Transform.Position;
        // The same amount must go to the explosion below, or the shown balance would not come back
        // to what the player owns.
        PlayerManager.Instance.AddGem(-gems);
        CurrencyManager.Instance.CreateRectangleGemExplosion(gems, MostPieces, new(place, 200, 10), new(place, Spread, Spread),
            CurrencyManager.ExplosionType.Burst, ownedGemText, isUI: true, unscaledTime: true, new(GemSize));
        // A quick second claim would otherwise have two sequences fading the same text. One run
        // fades in for 0.3 seconds, bounces at 1.6 and fades out from 3.6.
        Tweens.Kill(ownedGemText);
        Tweens.Sequence().Unscaled().Id(ownedGemText).Append(ownedGemText.FadeTo(1, FadeTime))
            .CallAt(GemsLand, ownedGemText.Transform.Bounce).Insert(GemsLand + GemsStay, ownedGemText.FadeTo(0, FadeTime));
    }

    void ShowNext()
    {
        UpdateQuest();
        UpdateQuestProgress();
        UpdateTotalProgress(true);
        // After the last quest the reward stays flat and hidden.
        if (assignedMission == null) return;
        questDescText.TypeTo(assignedMission.Desc, TypedPerSecond).Id(this);
        rewardObj.Transform.ScaleYTo(1, FadeTime).Unscaled().Id(this);
    }

    void OpenChest()
    {
        OpenChestPopUp.OpenWon(chestData!, ChestsSettings.Sacred);
        // Cleared before closing, since CloseThePop refuses while it is set.
        chestData = null;
        CloseThePop();
    }

    /// Not while a chest is about to open.
    public override void CloseThePop()
    {
        if (chestData == null) base.CloseThePop();
    }

    /// <summary>
    /// Flag and quest are settled before the base call. An event that ended while the window was
    /// open loses its quest only now, so the quest stays in place as long as it is on show.
    /// </summary>
    public override void callCloseCallback()
    {
        UIManager.Instance.EventQuestPopUpIsShowing = false;
        if (!EventsManager.Instance.CheckIsEventActive(EventCode.HeroBirthday)) Quests.RemoveEventMission();
        base.callCloseCallback();
    }

    protected override void OnDestroyed()
    {
        // The quest's event would otherwise keep calling into a destroyed window.
        Follow(null);
        // This also stops a pending ShowNext or OpenChest.
        Tweens.Kill(this);
        Tweens.Kill(ownedGemText);
    }
}
