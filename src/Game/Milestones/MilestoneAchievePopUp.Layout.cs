/*
 * Builds the full-screen pop-up and fills the fields that the rest of the class declares as null!.
 * Texts that depend on the milestone stay empty here, and ReadyThePop writes them before each
 * showing.
 */
namespace Trovanites.Game;

partial class MilestoneAchievePopUp
{
    /// All of it stands over the battle: who taps orbs takes nothing unread.
    public static MilestoneAchievePopUp Build() => PopUpFrame.FullScreen<MilestoneAchievePopUp>(static pop =>
    {
        var main = pop.popMain;
        pop.appearAudio = AudioItem.SFX_MILESTONE_GET;
        main.Glow("reveal/rays", 0, 190, 1300, 1300).Turning(30).Color = Palette.Gold.WithAlpha(0.35f);
        pop.titleObject = main.Group("Title", 0, 660);
        pop.titleObject.Label(Language.Get("UI_MILESTONE_CLAIM_TITLE", "game"), 0, 0, 100, Palette.Gold, width: 1000);
        pop.stageTxt = pop.titleObject.Label("", 0, -110, TextKind.Heading);
        // Picture and amount share this group, so scaling it moves both as one.
        pop.item = main.Group("Reward", 0, 210);
        pop.rewardImg = pop.item.Place(0, 0, 400, 400);
        pop.descText = pop.item.Label("", 150, -170, 72, Palette.Gold);
        pop.kindText = main.Label("", 0, -50, TextKind.Label);
        pop.rewardTxt = main.Label("", 0, -126, 76, width: 1000);
        pop.nextMilestoneText = main.Label("", 0, -216, TextKind.Words, Palette.Soft, width: 900);
        var claim = main.TextButton(Language.Get("UI_CLAIM", "game"), 0, -370, 460, 150);
        (pop.closeButton, pop.closeButtonRect) = (claim, claim.Rectangle);
        pop.flashEffect = main.Effect("burst", 0, 210);
        pop.fireFliesEffect = main.Effect("rise", 0, 210);
        // Made last and filling the pop-up, at alpha 0 until a flash fades it in.
        pop.flashBg = main.Surface(Color.White.WithAlpha(0));
        pop.flashBg.Rectangle.Fill();
    });
}
