/*
 * Builds and runs the daily quest button in the top bar. AddQuestButton makes the parts and must
 * come before LoadQuestButton, which ties them to MissionManager and to stage changes. From then
 * on progress and notification count flow into bar, label and badge, while a stage update switches
 * between lock and progress. A tap opens the quest window or starts its lesson; a tap on the
 * locked button shows a bubble for a moment.
 */
namespace Trovanites.Game;

/// The daily quests at the top: how much of the chest is won, and how many of them want to be looked at.
partial class HUDUIManager
{
    const float QuestInfoStay = 1.5f;

    AlertImageButton dailyQuestButton = null!;
    ProgressBar dailyQuestProgressBar = null!;
    Text dailyQuestPoints = null!, dailyQuestNotificationText = null!;
    GameObject dailyQuestLock = null!;
    FloatEffect dailyQuestNotification = null!;
    InfoBubble dailyQuestInfo = null!;

    /// With the window that a tap on the button opened.
    public event Action<DailyQuestPopUp>? OnTutorialDailyQuestPopUpOpen;

    public BaseButton DailyQuestButton => dailyQuestButton;

    void AddQuestButton()
    {
        dailyQuestButton = topContainer.TapArea<AlertImageButton>(449, -42, 166, 84);
        dailyQuestButton.enablePressEffect = true;
        dailyQuestButton.Transform.Picture("icons/quest", -44, 0, 72, 72);
        dailyQuestPoints = dailyQuestButton.Transform.Label("", 38, 15, TextKind.Note, Color.White, width: 76);
        dailyQuestProgressBar = dailyQuestButton.Transform.Bar(38, -16, 76, 22);
        // The lock shares its place with points and bar, so UpdateQuestButton shows either the
        // lock or those two.
        dailyQuestLock = dailyQuestButton.Transform.Picture("kit/lock", 38, 0, 52, 52).GameObject;
        dailyQuestNotification = BarBadge(dailyQuestButton, -16, 8, out dailyQuestNotificationText);
        dailyQuestInfo = InfoBubble.Build(topContainer);
        dailyQuestInfo.GameObject.SetActive(false);
    }

    void LoadQuestButton()
    {
        dailyQuestButton.OnClick += DailyQuestButton_OnClick;
        dailyQuestButton.OnDisableClick += DailyQuestButton_OnDisable;
        Follower.Attach(this, static () => MissionManager.Instance.LandedProgress, UpdateQuestPoints);
        Follower.Attach(this, static () => MissionManager.Instance.NotificationCount, UpdateQuestMark);
        PlayerManager.Instance.OnStageUpdated += UpdateQuestButton;
        // The event only tells of later stages, so the present state is set once by hand.
        UpdateQuestButton();
    }

    void UpdateQuestButton()
    {
        bool isOpen = dailyQuestButton.IsEnabled = MissionManager.IsOpen;
        dailyQuestLock.SetActive(!isOpen);
        dailyQuestPoints.GameObject.SetActive(isOpen);
        // The bar's parent is switched, so that what holds the bar goes with it.
        dailyQuestProgressBar.Transform.Parent!.GameObject.SetActive(isOpen);
    }

    void UpdateQuestPoints()
    {
        int points = MissionManager.Instance.LandedProgress;
        dailyQuestPoints.Value = points.ToString();
        // The cast keeps the fraction: 30 points of 120 would fill 0.25 of the bar.
        dailyQuestProgressBar.Value = (float)points / MissionManager.MAX_TOTAL_PROGRESS;
    }

    void UpdateQuestMark()
    {
        int count = MissionManager.Instance.NotificationCount;
        dailyQuestNotification.Toggle(count > 0);
        dailyQuestNotificationText.Value = count.ToString();
    }

    void DailyQuestButton_OnClick()
    {
        // While a listener waits for the window, the tap skips both the hold and the lesson check.
        if (OnTutorialDailyQuestPopUpOpen == null)
        {
            if (ScreenHold.Instance.IsHeldByOthersThan(ScreenHolder.Warp)) return;
            // There are none before their lesson.
            if (!TutorialManager.Instance.HasUnlockDailyQuest)
            {
                PlayerManager.Instance.IsOfflineGoldChecked = true;
                TutorialManager.Instance.StartDailyQuestTutorial();
                return;
            }
        }
        // Opening happens while the argument is evaluated, so the window also opens with no
        // listener. A null-conditional call would skip it.
        OnTutorialDailyQuestPopUpOpen.Raise((DailyQuestPopUp)PopUpManager.Instance.OpenPop(PopupWindowType.DAILY_QUEST));
    }

    void DailyQuestButton_OnDisable(AlertImageButton button)
    {
        dailyQuestInfo.Show(button.Transform.Position, Language.Format("UI_QUEST_LOCKED", "game", MissionManager.OpensAt), InfoBubble.Long);
        // The tip goes half the button's height below its position, 42 for a height of 84.
        dailyQuestInfo.PointAt(button.Transform.Position + new Vector3(0, -button.Rectangle.Size.Y / 2, 0), hangs: true);
        // A second tap restarts the wait. Otherwise, with taps at 0 and 1 s, the first call would
        // hide the bubble at 1.5 s, half a second after the second tap.
        CancelCalls(HideQuestInfo);
        Call(HideQuestInfo, QuestInfoStay);
    }

    void HideQuestInfo() => dailyQuestInfo.Toggle(false);
}
