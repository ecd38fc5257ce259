namespace Trovanites.Game;

/// Asks for a word about the game, and thanks with gems.
public sealed class FeedbackPopUp : PopUp
{
    RectTransform rewardObj = null!;
    internal ImageButton yesButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += YesButton_OnClick;
    }

    void YesButton_OnClick()
    {
        UIManager.OpenFeedbackUrl();
        PlayerManager.Instance.ClaimRateUs(rewardObj.Position, CloseThePop);
    }

    public static FeedbackPopUp Build() => PopUpFrame.Small<FeedbackPopUp>(Language.Get("UI_FEEDBACK", "game"), static pop =>
    {
        // The fairy who brings it is often tapped twice.
        pop.clickableOuterArea = null;
        pop.Panel.Label(Language.Get("UI_POPUP_FEEDBACK_DESC", "game"), 0, -290, TextKind.Number, width: 720, height: 130);
        pop.rewardObj = pop.Panel.Counter(Util.SpriteType.Gem, $"x{RATE_US_GEM_REWARD}", 0, -415, 240, 80).Transform.Parent!.GameObject.Rectangle;
        pop.yesButton = pop.Panel.TextButton(Language.Get("UI_POPUP_FEEDBACK_YES", "game"), 0, -555, 560);
    });
}
