/*
 * Shows how equal runes are fused, once there is a group that can be. BeginRuneFuse leads through
 * the inventory to its runes and on to the fuse window, with LetTap carrying the player from
 * button to button. Three texts follow in that window, after which he may use it or leave. Closing
 * it marks and saves the lesson, and closing the inventory beneath it releases the screen.
 */
namespace Trovanites.Game;

/// Equal runes become a better one.
partial class TutorialManager
{
    /// The screen that shows the new runes opens first.
    const float RunesAreShown = 0.5f;

    public void StartRuneFuseTutorial()
    {
        if (!HasFirstRuneFuse) Tweens.AfterReal(RunesAreShown, BeginRuneFuse).Id(this);
    }

    void BeginRuneFuse()
    {
        // The flag is checked again because time has passed since StartRuneFuseTutorial, and an
        // earlier call may have finished the lesson.
        if (HasFirstRuneFuse || GameManager.Instance.CurrentGameScene != GameManager.GameScene.Battle || RuneFusePopUp.GroupsOf(null).Count == 0) return;
        if (!IsScreenFree(BeginRuneFuse)) return;
        LeadToInventory("FUSE1", inventory =>
        {
            // LetTap cuts no hole for its button, so it has to be made first.
            SetOverlayMask(inventory.RuneButton.Transform, inventory.RuneButton.Rectangle.Size);
            LetTap(inventory.RuneButton, () => OnRuneFuseRunesOpen(inventory));
        });
    }

    void OnRuneFuseRunesOpen(InventoryPopUp inventory)
    {
        var fuse = inventory.Runes.RuneFuseButton;
        SetOverlayMask(fuse.Transform, fuse.Rectangle.Size);
        Say("FUSE2", isTapOnTarget: true, y: 0);
        // The cast needs the fuse window to be the first pop-up by the time LetTap's delay is
        // over.
        LetTap(fuse, () => OnRuneFusePopUpOpen((RuneFusePopUp)PopUpManager.Instance.GetFirstPopUp()!, inventory));
    }

    /// He looks first, then he is free to choose.
    void OnRuneFusePopUpOpen(RuneFusePopUp popUp, InventoryPopUp inventory)
    {
        popUp.onCloseCallback += () =>
        {
            clickIndicator.GameObject.SetActive(false);
            flags.runeFuse = true;
            GameManager.Instance.SaveGame(true);
            inventory.onCloseCallback += ReleaseScreen;
        };
        Say("FUSE3");
        OnTap(() =>
        {
            Say("FUSE4");
            OnTap(() =>
            {
                Say("FUSE5");
                PointAt(popUp.FuseButton);
                OnTap(() =>
                {
                    HideInfo();
                    HideHole();
                    UIManager.Instance.IsBackButtonEnabled = true;
                });
            });
        });
    }
}
