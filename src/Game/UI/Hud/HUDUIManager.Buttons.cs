/*
 * Connects the battle screen's buttons to what they do and opens and closes the small menu.
 * LoadButtons hooks up the clicks and starts with the menu and the closing layer off; from then on
 * ToggleMenu keeps IsMenuOpen and the animation of PlayTriggerDialogue together.
 */
namespace Trovanites.Game;

partial class HUDUIManager
{
    const float DialogueTime = 0.08f;

    ImageButton menuButton = null!, milestoneButton = null!;
    FloatEffect milestoneNotification = null!;
    Text milestoneNotificationText = null!;
    internal MenuDialogue menuDialogue = null!;
    GameObject closeDialoguesLayer = null!;

    public ImageButton MilestoneButton => milestoneButton;
    public bool IsMenuOpen { get; private set; }

    void LoadButtons()
    {
        leaveBossButton.OnClick += GameManager.Instance.LeaveBoss;
        fightBossButton.OnClick += GameManager.Instance.FightBoss;
        jesterButton.OnClick += TogglePhantomBanditInfo;
        newMaskClaimButton.OnClick += NewMaskClaimButton_OnClicked;
        menuButton.OnClick += MenuButton_OnClicked;
        milestoneButton.OnClick += MilestoneButton_OnClicked;
        menuDialogue.GameObject.SetActive(false);
        closeDialoguesLayer.SetActive(false);
    }

    static void MilestoneButton_OnClicked()
    {
        // A warp may hold the screen meanwhile; with any other holder the tap does nothing.
        if (!ScreenHold.Instance.IsHeldByOthersThan(ScreenHolder.Warp)) PopUpManager.Show(PopupWindowType.MILESTONE);
    }

    static void ShowMoreGames()
    {
        if (!TolvoAgent.Instance.showMoreGame(null)) PopUpManager.Instance.PlayAlertMessage(new(Language.Get("NO_GAMES", "promotion")));
    }

    /// How many rewards wait.
    public void ShowMilestoneNotification(int count)
    {
        milestoneNotificationText.Value = count.ToString();
        milestoneNotification.Toggle(count > 0);
    }

    void MenuButton_OnClicked() => ToggleMenu(!IsMenuOpen);

    void ToggleMenu(bool on)
    {
        IsMenuOpen = on;
        PlayTriggerDialogue(menuDialogue.Rectangle, on);
    }

    public void PlayTriggerDialogue(RectTransform rectTransform, bool isOpen)
    {
        // A tap may come within the 0.08 seconds of the last change: that one is finished first,
        // so two scalings don't run on the same dialogue.
        Tweens.Complete(rectTransform);
        rectTransform.GameObject.SetActive(true);
        rectTransform.LocalScale = new(isOpen ? 0 : 1);
        // Closing must leave the object active until it has shrunk, so it is switched off only at
        // the end; the layer below changes at once.
        rectTransform.ScaleTo(isOpen ? 1 : 0, DialogueTime).Unscaled().Id(rectTransform).OnComplete(() => rectTransform.GameObject.SetActive(isOpen));
        closeDialoguesLayer.SetActive(isOpen);
    }

    public void CloseDialogues()
    {
        if (IsMenuOpen) ToggleMenu(false);
    }
}
