/*
 * Shows what stands in one place of the quest list and follows it. Init binds a quest or none and
 * may be called again at any time; from then on the quest's OnProgressUpdated redraws the bar,
 * while OnUpdate runs the countdown.
 */
namespace Trovanites.Game;

/// One of the quests' places: a quest, the time until one comes, or nothing.
public sealed partial class DailyQuestItem : Component
{
    /// <summary>
    /// The seconds shown are never below 0, so the first countdown is sure to be written.
    /// </summary>
    int shownSecond = -1;

    public Mission? AssignedMission { get; private set; }

    /// `isNext`: the next quest comes here.
    public void Init(Mission? mission, bool isNext)
    {
        // The same quest may be bound again; without this its event would call the bar twice.
        AssignedMission?.OnProgressUpdated -= UpdateProgressBar;
        AssignedMission = mission;
        quest.SetActive(mission != null);
        countdownParent.SetActive(mission == null && isNext);
        emptyParent.SetActive(mission == null && !isNext);
        notification.GameObject.SetActive(mission is { IsNew: true } or { Completed: true });
        ResetRerollButton();
        if (mission == null) return;
        var data = mission.AssignedData;
        titleText.Value = data.Name;
        descText.Value = mission.Desc;
        Util.SetTextWithSprite(gemText, Util.SpriteType.Gem, data.Gem.ToString());
        questPointText.Value = data.QuestPoint.ToString();
        mission.OnProgressUpdated += UpdateProgressBar;
        UpdateProgressBar();
    }

    public void ResetRerollButton() => rerollButton.GameObject.SetActive(MissionManager.Instance.RerollAvailable);

    public void UpdateProgressBar()
    {
        var (data, progress, isDone) = (AssignedMission!.AssignedData, AssignedMission.Progress, AssignedMission.Completed);
        // Progress may pass the target: 12 of 10 gives 1.2 here and the text 12/10.
        progressBar.Value = (float)progress / data.Count;
        progressText.Value = $"{progress}/{data.Count}";
        progressBarFlash.SetActive(isDone);
        claimButton.IsEnabled = isDone;
    }

    protected override void OnUpdate()
    {
        if (!countdownParent.ActiveSelf || (int)Math.Max(0, MissionManager.Instance.CooldownTimer) is var second && second == shownSecond) return;
        shownSecond = second;
        timerText.Value = DateTimeEx.SecondsToHourMinutesString((float)second);
    }

    /// <summary>
    /// The quest can outlive its card and would go on calling it.
    /// </summary>
    protected override void OnDestroyed() => AssignedMission?.OnProgressUpdated -= UpdateProgressBar;
}
