/*
 * Gives a returning player one gold perk and uses it at once. Build hides the close button and
 * drops the outer click area, which leaves the claim button, and the back key that acts like it,
 * to end the window. Once the window has appeared the charm swings; these tweens carry the window
 * as Id, and OnDestroyed kills them by it.
 */
namespace Trovanites.Game;

/// Somebody who was away for days finds a charm of gold, once.
public sealed class ComebackPopUp : PopUp
{
    const float SwingAngle = 10, SwingTime = 1, PictureSize = 340;

    RectTransform perkPivot = null!;
    internal ImageButton claimButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        claimButton.OnClick += ClaimButton_OnClick;
    }

    public override void OnAppearingDone()
    {
        base.OnAppearingDone();
        // Half a swing of 0.5 seconds leads from rest to -10 degrees. Only then does the endless
        // yoyo start, so that it runs evenly between -10 and 10.
        perkPivot.LocalRotateTo(-SwingAngle, SwingTime / 2).Ease(Ease.InOutSine).Unscaled().Id(this)
            .OnComplete(() => perkPivot.LocalRotateTo(SwingAngle, SwingTime).Ease(Ease.InOutSine).Loops(-1, LoopType.Yoyo).Unscaled().Id(this));
    }

    /// Nobody leaves without it.
    public override void OnBackPressed()
    {
        if (!isAnimating && claimButton.IsEnabled) ClaimButton_OnClick();
    }

    void ClaimButton_OnClick()
    {
        // Disabled first, because OnBackPressed asks for this: back can't claim a second charm
        // while the window closes.
        claimButton.IsEnabled = false;
        perkPivot.GameObject.SetActive(false);
        var perk = PerksManager.Instance.AllPerks.First(static p => p.GetPerkType == PerkType.Gold);
        perk.Recalculate();
        perk.AddInventoryCount(1);
        PlayerManager.Instance.SetComebackRewardIsClaimed();
        var show = (ActivatePerkPopUp)PopUpManager.Show(PopupWindowType.ACTIVATE_PERK, new ActivatePerkPopUp.Data(perk, PerkType.Gold, perkPivot.Position.ToXY()));
        // UseCharge is called right here, and only the handler it returns waits for the end of the
        // animation. The save below therefore comes after the added charm, the claimed mark and
        // this call.
        show.OnAnimateDone += PerksManager.Instance.UseCharge(perk);
        GameManager.Instance.SaveGame(false);
        AudioManager.Instance.PlayAudio(perk.ActivateAudio);
        UIManager.Instance.HideMenu();
        PlayerManager.Instance.IsComeback = false;
        CloseThePop();
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public static ComebackPopUp Build() => PopUpFrame.Small<ComebackPopUp>(Language.Get("UI_POPUP_COMEBACK_TITLE", "game"), static pop =>
    {
        pop.closeButton!.GameObject.SetActive(false);
        pop.clickableOuterArea = null;
        var scene = pop.Panel.Plate(Palette.Ground, 0, PopUpFrame.ContentY - 210, 788, 420).Transform;
        scene.GameObject.Add<Viewport>();
        scene.Glow("reveal/rays", 0, 0, 900, 900).Color = Palette.Gold.WithAlpha(0.35f);
        pop.perkPivot = scene.Group("Charm");
        pop.perkPivot.Picture("charms/gold", 0, 0, PictureSize, PictureSize);
        pop.Panel.Label(Language.Get("UI_POPUP_COMEBACK_DESC", "game"), 0, -700, TextKind.Words, width: 740, height: 100);
        pop.claimButton = pop.Panel.TextButton(Language.Get("UI_CLAIM", "game"), 0, -835, 480).WayOut();
    }, 945);
}
