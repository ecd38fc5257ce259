/*
 * Offers to swap a daily quest for another in return for watching a video. Confirming runs a
 * chain: the video, then the server request for the reroll, then ShowReroll, which plays the
 * reward effect, closes the window and tells the caller through whenRerolled. The fallback
 * callback of either step only turns the buttons back on, so the player can try again.
 */
namespace Trovanites.Game;

/// Another quest for a video.
public sealed class DailyQuestRerollPopUp : PopUp<DailyQuestRerollPopUp.Data>
{
    public sealed record Data(Mission mission, Action whenRerolled);

    const string Placement = "DailyQuestReroll";

    Text descText = null!;
    internal ImageButton yesButton = null!;
    ImageButton noButton = null!;
    VipPointReward vipPointReward = null!;

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += YesButton_OnClick;
        noButton.OnClick += CloseThePop;
    }

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        descText.Value = Language.Format("UI_POPUP_QUESTREROLL_DESC", "game", popUpData.mission.AssignedData.Name);
    }

    void EnableButtons(bool on) => yesButton.IsEnabled = noButton.IsEnabled = on;

    void YesButton_OnClick()
    {
        // Both buttons go dead before the video starts, so no second reroll can be asked for while
        // the first is pending. Success never turns them on again, as it closes the window.
        EnableButtons(false);
        Asking.WatchVideo(Placement, () => this.Ask(done => MissionManager.Instance.RerollMission(PopUpData.mission, done), ShowReroll, _ => EnableButtons(true)), () => EnableButtons(true));
    }

    void ShowReroll(ServerManager.PlayerActionResult result)
    {
        AnalyticsManager.Instance.TrackAdWatched("DailyQuest:" + PopUpData.mission.AssignedData.MissionType);
        // The effect takes its start from the badge on the button, so its position is read before
        // the window begins to close.
        UIManager.Instance.PlayGetVipPointEffect(vipPointReward.Transform.Position, result.Read<ShopReturnData>(), 0, forceFlyToShopTab: true, skipAddVipPoint: true);
        CloseThePop();
        PopUpData.whenRerolled();
    }

    public static DailyQuestRerollPopUp Build() => PopUpFrame.Small<DailyQuestRerollPopUp>(Language.Get("UI_POPUP_QUESTREROLL_TITLE", "game"), static pop =>
    {
        pop.descText = pop.Panel.Label("", 0, -300, TextKind.Words, width: 740, height: 130);
        pop.yesButton = pop.Panel.TextButton(Util.InsertSprite(Util.SpriteType.WatchAd) + Language.Get("UI_QUEST_REROLL", "game"), 195, -455, 370);
        pop.vipPointReward = VipPointReward.Build(pop.yesButton.Transform, 140, 62, 1);
        pop.noButton = pop.Panel.TextButton(Language.Get("UI_NO", "game"), -195, -455, 370, look: "secondary");
    }, 565);
}
