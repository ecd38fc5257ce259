/*
 * Presents one milestone and sends its claim when the player closes it. ReadyThePop writes the
 * contents, OpenThePop plays the entrance, and CloseThePop asks MilestoneManager for the reward
 * and really closes only on success. After a second refusal the pop-up flashes out and has the
 * manager set the milestone aside. isAnimating and isSpecialAnimating keep closing and the end of
 * the entrance from coming too early.
 */
namespace Trovanites.Game;

/// Shows what a stage brought. Closing it claims; a second failure sets the reward aside.
public sealed partial class MilestoneAchievePopUp : PopUp<MilestoneData>
{
    const string Hidden = "???";

    Text stageTxt = null!, kindText = null!, rewardTxt = null!, descText = null!, nextMilestoneText = null!;
    Image rewardImg = null!, flashBg = null!;
    RectTransform titleObject = null!, item = null!, closeButtonRect = null!;
    ParticleSystem flashEffect = null!, fireFliesEffect = null!;
    bool isSpecialAnimating;
    int noInternetCount;

    static string Words(string key, int value) => Language.Format(key, "game", value);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        var manager = MilestoneManager.Instance;
        // On the ordinary road LastClaim is the index of the milestone shown here, so the one to
        // announce is at LastClaim + 1, if the road reaches that far.
        bool hasNext = manager.LastClaim + 1 < MilestoneManager.Datas.Length;
        nextMilestoneText.GameObject.SetActive(hasNext);
        if (hasNext) nextMilestoneText.Value = Words("UI_POPUP_MILESTONE_NEXT_MILESTONE", MilestoneManager.Datas[manager.LastClaim + 1].Stage);
        stageTxt.Value = Words("UI_STAGEX", PopUpData.Stage);
        kindText.Value = PopUpData.Type;
        rewardTxt.Value = PopUpData.IsHero ? Hidden : PopUpData.ObtainedName;
        descText.GameObject.SetActive(!PopUpData.IsUnlock);
        descText.Value = (PopUpData.RewardType == RewardType.FateToken ? "+" : "x") + NumberUtils.ToGameDisplayString(PopUpData.Count, true);
        rewardImg.Sprite = MilestoneShow.PictureOf(PopUpData);
        rewardImg.ShowFound(!PopUpData.IsHero);
        // Refusals count per showing.
        noInternetCount = 0;
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        // With lessons skipped the plain opening is enough: nothing is shrunk, and the pop-up
        // stays as the base left it.
        if (TutorialManager.Instance.TutorialSkip) return;
        isCancellable = false;
        isSpecialAnimating = true;
        RectTransform[] parts = [closeButtonRect, item, titleObject, rewardTxt.Rectangle, kindText.Rectangle, nextMilestoneText.Rectangle];
        // Each part starts at nothing, and the sequence below brings it to full size.
        foreach (var part in parts) part.LocalScale = Vector3.Zero;
        closeButton!.GameObject.SetActive(false);
        Tweens.Sequence().Unscaled().Id(this)
            .CallAt(0.6f, () => flashEffect.Play()).Insert(0.6f, flashBg.FadeTo(1, 0.2f)).Insert(0.8f, flashBg.FadeTo(0, 0.2f))
            .Insert(0.8f, item.ScaleTo(1.2f, 0.2f)).Insert(1, item.ScaleTo(1, 0.1f))
            .CallAt(0.9f, () => fireFliesEffect.Play()).Insert(0.9f, titleObject.ScaleTo(1, 0.2f)).Insert(0.9f, kindText.Transform.ScaleTo(1, 0.2f))
            .Insert(1, rewardTxt.Transform.ScaleTo(1, 0.2f)).Insert(1.1f, nextMilestoneText.Transform.ScaleTo(1, 0.2f))
            .CallAt(2.3f, () =>
            {
                closeButton.GameObject.SetActive(true);
                isSpecialAnimating = false;
                OnAppearingDone();
            }).Insert(2.3f, closeButtonRect.ScaleTo(1, 0.2f)).OnComplete(() => isCancellable = true);
    }

    public override void OnAppearingDone()
    {
        // A call during the entrance is dropped; the sequence makes it again at 2.3 seconds, after
        // clearing the flag.
        if (!isSpecialAnimating) base.OnAppearingDone();
    }

    /// Stays until the reward is there.
    public override void CloseThePop()
    {
        if (!isAnimating) this.Ask<MilestoneData>(MilestoneManager.Instance.ClaimReward, _ => base.CloseThePop(), ClaimRefused);
    }

    void ClaimRefused(ServerManager.PlayerActionResult result)
    {
        // The first refusal finds 0 and only counts, so the player can try again. The second finds
        // 1, and setting aside waits until the pop-up then in front is closed.
        if (noInternetCount++ > 0) PopUpManager.Instance.GetFirstPopUp()!.onCloseCallback += MilestoneAchieveNotClaim;
    }

    /// It goes out in a flash.
    void MilestoneAchieveNotClaim()
    {
        // Blocks CloseThePop, which would otherwise send another claim during the flash.
        isAnimating = true;
        Tweens.Sequence().Unscaled().Id(this).Append(flashBg.FadeTo(1, 0.2f)).Append(item.ScaleTo(0, 0.2f)).Insert(0.3f, flashBg.FadeTo(0, 0.2f)).Interval(0.4f).OnComplete(() =>
        {
            isAnimating = false;
            // The base is called directly, because the override would claim again.
            base.CloseThePop();
            MilestoneManager.Instance.MilestoneReverseAchieve();
        });
    }
}
