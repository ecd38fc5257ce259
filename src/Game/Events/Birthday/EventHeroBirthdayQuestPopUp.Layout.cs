/*
 * Lays out the birthday quest window once: Build puts the portrait and two texts on the panel,
 * then AddChain draws the bars of the whole chain and AddQuest the row of the running quest. Texts
 * start empty, because the hero and his quest are only known when ReadyThePop fills the fields set
 * here.
 */
namespace Trovanites.Game;

partial class EventHeroBirthdayQuestPopUp
{
    const float Width = 868, ChainY = -480, QuestY = -755;

    Text ownedGemText = null!, smallDescText = null!, countdownText = null!, questTitleText = null!, questDescText = null!, rewardText = null!, progressText = null!;
    ProgressBar progressBar = null!, totalQuestsDoneBar = null!, currentQuestBar = null!;
    GameObject progressBarFlash = null!, rewardObj = null!;
    Image portrait = null!;
    internal ImageButton claimButton = null!;

    public static EventHeroBirthdayQuestPopUp Build() => PopUpFrame.Middle<EventHeroBirthdayQuestPopUp>("", static pop =>
    {
        pop.portrait = pop.Panel.Place(-320, -310, 190, 190);
        pop.smallDescText = pop.Panel.Label("", 110, -300, TextKind.Words, width: 620, height: 130);
        pop.countdownText = pop.Panel.Label("", 110, -385, TextKind.Note, width: 620);
        pop.AddChain();
        pop.AddQuest();
    }, 1020);

    /// The chest waits at its end.
    void AddChain()
    {
        currentQuestBar = Panel.Bar(-70, ChainY, 700, 56);
        currentQuestBar.bar.Color = Color.White.WithAlpha(0.45f);
        currentQuestBar.enableFillAnimation = true;
        totalQuestsDoneBar = currentQuestBar.Over();
        // Counted from the first event, as no hero is known yet. UpdateTotalProgress divides by
        // the present hero's own list, so marks and fill agree as long as both lists are equally
        // long.
        int length = Content.Quests.EventDatas[0].Datas.Length;
        // Marks stand between quests, one fewer than there are quests: 7 quests give 6 marks, 100
        // apart on the 700 wide bar.
        Panel.Line(length - 1, -70, ChainY, 700f / length, static (parent, x, y) => parent.Surface(Palette.Ink, x, y, 5, 46));
        Panel.Glow("effects/glow", 350, ChainY + 10, 240, 220).Color = Palette.Gold.WithAlpha(0.4f);
        Panel.Chest(ChestsSettings.Sacred, 350, ChainY + 14, 160);
    }

    void AddQuest()
    {
        var quest = Panel.Picture("kit/row", 0, QuestY, Width, 420).Transform;
        questTitleText = quest.Label("", 0, 158, TextKind.Name, Palette.Gold, width: Width - 80);
        questDescText = quest.Label("", 0, 94, TextKind.Words, width: Width - 80);
        progressBar = quest.Bar(0, 14, 720, 60);
        progressBarFlash = progressBar.Flash(712, 52);
        progressText = progressBar.Transform.Label("", 0, 0, TextKind.Value);
        rewardText = quest.Amount(Util.SpriteType.Gem, "", 0, -106, TextKind.Heading, TextAlign.Center, 300);
        rewardObj = rewardText.GameObject;
        // It takes up the reward's place, so UpdateQuestProgress shows one or the other.
        claimButton = quest.TextButton("", 0, -110, 460).WayOut();
        claimButton.Bouncing(0.1f);
        ownedGemText = Panel.Amount(Util.SpriteType.Gem, "", 0, -36, align: TextAlign.Center, width: 300);
        Balance.Keep(ownedGemText, Util.SpriteType.Gem);
        // Transparent, not inactive, since ShowGems only fades it.
        ownedGemText.SetAlpha(0);
    }
}
