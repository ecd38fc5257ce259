/*
 * Announces a newly opened chain length with a short effect and may be closed only when that has
 * ended. SetData picks the index and fills the card, and must run before OpenThePop, which hides
 * the links by that index and starts the sequence. EndEffect then lifts the block on closing that
 * isPlayingEffect and isCancellable keep up until then.
 */
namespace Trovanites.Game;

/// A hero's chains have become longer.
public sealed class HeroOrbSkillUnlockPopUp : PopUp<HeroData>
{
    HeroOrbSkillItem item = null!;
    Image whiteLayer = null!;
    GameObject tapToContinueText = null!;
    int unlockedOrbSkillIndex;
    bool isPlayingEffect = true;

    public HeroOrbSkillUnlockPopUp() => (isCancellable, popUpMethod, appearAudio) = (false, PopUpMethod.DIRECT, AudioItem.UI_ORB_SKILL_UNLOCK);

    protected override void OnDestroyed() => Tweens.Kill(this);

    public override void SetData(HeroData popUpData)
    {
        base.SetData(popUpData);
        var points = popUpData.HeroSettings.MaxChainPassiveSkillSettings.SpentSkillPointsProgress;
        // Finds the threshold that the total has just met exactly. A total that matches none gives
        // -1, which like index 0 is raised to 1, a chain of two.
        unlockedOrbSkillIndex = Math.Max(1, points.IndexOf(popUpData.TotalSkillPoint));
        item.SetItem(popUpData, unlockedOrbSkillIndex);
        tapToContinueText.SetActive(false);
    }

    /// A white flash springs out; orbs and links appear from it.
    public override void OpenThePop()
    {
        base.OpenThePop();
        popMain.LocalScale = Vector3.Zero;
        whiteLayer.Color = Color.White;
        // SetItem has given the links their full colour, so they are made transparent here before
        // the sequence fades them in.
        foreach (var link in item.Links(unlockedOrbSkillIndex)) link.Color = link.Color.WithAlpha(0);
        // Takes about 1.5 seconds: 0.2 to spring out, 0.5 for the flash, 0.5 for the bounce and
        // 0.3 of rest. The links fade in while the flash fades out, since a call adds no time of
        // its own.
        Tweens.Sequence().Unscaled().Id(this).Append(popMain.ScaleTo(1, 0.2f).Ease(Ease.OutBack)).Call(FadeLinksIn).Append(whiteLayer.FadeTo(0, 0.5f))
            .Append(item.PlayOrbBounceEffect(unlockedOrbSkillIndex)).Interval(0.3f).OnComplete(EndEffect);
    }

    void FadeLinksIn()
    {
        foreach (var link in item.Links(unlockedOrbSkillIndex)) link.FadeTo(1, 0.2f).Unscaled().Id(this);
    }

    void EndEffect()
    {
        isPlayingEffect = false;
        tapToContinueText.SetActive(true);
        isCancellable = true;
        // It came while the hand was tapping for levels, and wants to tap on.
        Input.AwaitRest(Input.Reading, isToBeRead: true);
    }

    public override void CloseThePop()
    {
        // Requests to close are dropped, not kept for later, while the effect runs.
        if (!isPlayingEffect) base.CloseThePop();
    }

    public static HeroOrbSkillUnlockPopUp Build() => PopUpFrame.Large<HeroOrbSkillUnlockPopUp>(Language.Get("UI_HERO_CHAIN_UNLOCKED", "game"), static pop =>
    {
        pop.closeButton!.GameObject.Destroy();
        // The usual close button gives way to one on the window's main body, so that a tap there
        // closes it.
        pop.closeButton = pop.popMain.GameObject.Add<ImageButton>();
        pop.item = HeroOrbSkillItem.Build(pop.Panel, 0, -360);
        pop.whiteLayer = pop.Panel.Plate(Color.White, 0, -327, 980, 470);
        var tap = pop.Panel.Label(Language.Get("UI_TAP_TO_CONTINUE", "game"), 0, -526, TextKind.Words, Palette.Gold);
        pop.tapToContinueText = tap.GameObject;
    }, 590);
}
