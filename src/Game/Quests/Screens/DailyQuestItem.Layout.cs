/*
 * Builds one quest card and fills the fields that the rest of the class uses. Build lays the
 * quest, the countdown and the empty text over each other on the same ground, and Init later shows
 * one of them. Texts that change are kept in fields and start empty, while fixed labels are only
 * placed.
 */
namespace Trovanites.Game;

partial class DailyQuestItem
{
    /// <summary>
    /// DailyQuestPopUp sets its cards 244 apart, so this height leaves a gap of 12; its points
    /// plate takes the same width.
    /// </summary>
    public const float Width = 1000, Height = 232;
    const float Left = -444;

    GameObject quest = null!, countdownParent = null!, emptyParent = null!, progressBarFlash = null!;
    Text titleText = null!, descText = null!, questPointText = null!, gemText = null!, progressText = null!, timerText = null!;
    ProgressBar progressBar = null!;
    /// <summary>
    /// The pop-up hooks up the clicks, since it sends the claims and flips the cards.
    /// </summary>
    internal ImageButton claimButton = null!, rerollButton = null!;
    FloatEffect notification = null!;

    public static DailyQuestItem Build(Transform parent, float y)
    {
        var ground = parent.Picture("kit/row", 0, y, Width, Height);
        var card = ground.GameObject.Add<DailyQuestItem>();
        card.AddQuest(ground.Transform);
        var waiting = ground.Transform.Group("Countdown");
        waiting.Picture("icons/time", -190, 0, 100, 100);
        waiting.Label(Language.Get("UI_QUEST_NEXT", "game"), 60, 34, TextKind.Label, width: 360);
        card.timerText = waiting.Label("", 60, -26, TextKind.Heading, width: 360);
        card.countdownParent = waiting.GameObject;
        card.emptyParent = ground.Transform.Label(Language.Get("UI_QUEST_EMPTY", "game"), 0, 0, TextKind.Label, width: 800).GameObject;
        card.notification = ground.Transform.BobbingBadge(-480, 98, out _);
        card.notification.playOnEnable = true;
        return card;
    }

    void AddQuest(Transform parent)
    {
        var place = parent.Group("Quest");
        quest = place.GameObject;
        titleText = place.Label("", Left, 82, TextKind.Name, align: TextAlign.Left, width: 560);
        descText = place.Label("", Left, 11, TextKind.Words, Palette.Soft, TextAlign.Left, 600, 76);
        progressBar = place.Bar(-156, -66, 576, 50);
        // The flash is 4 smaller than the bar on each side: 576 - 8 by 50 - 8.
        progressBarFlash = progressBar.Flash(568, 42);
        progressText = progressBar.Transform.Label("", 0, 0, TextKind.Number);
        place.Picture("icons/star", 186, 60, 62, 62);
        questPointText = place.Label("", 222, 60, TextKind.Value, align: TextAlign.Left, width: 70);
        gemText = place.Label("", 290, 60, TextKind.Value, align: TextAlign.Left, width: 120);
        gemText.PictureScale = 1.3f;
        rerollButton = place.SmallButton<ImageButton>("icons/reroll", 446, 62, 64);
        claimButton = place.TextButton(Language.Get("UI_QUEST_CLAIM", "game"), 318, -46, 300, 112).WayOut();
    }
}
