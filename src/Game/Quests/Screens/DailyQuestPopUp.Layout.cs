/*
 * Builds the daily quest pop-up: a plate with the gem balance and the chest's progress above one
 * card for each of the manager's places, whose index in dailyQuestItems is the index of its quest.
 */
namespace Trovanites.Game;

partial class DailyQuestPopUp
{
    /// <summary>
    /// Positions are centres. The 279 from the plate to the first card is half of each, 117 + 116,
    /// and a gap of 46.
    /// </summary>
    const float PointsHeight = 234, PointsY = PopUpFrame.ContentY - PointsHeight / 2, CardsY = PointsY - 279, CardStep = 244;

    ProgressBar totalProgress = null!;
    Text progressText = null!, gemIconText = null!;
    Image questPointIcon = null!;
    internal DailyQuestItem[] dailyQuestItems = [];

    public static DailyQuestPopUp Build() => PopUpFrame.Create<DailyQuestPopUp>(Language.Get("UI_QUEST_TITLE", "game"), 1060, 1290, static pop =>
    {
        var points = pop.Panel.Plate(Palette.Ground, 0, PointsY, DailyQuestItem.Width, PointsHeight).Transform;
        pop.gemIconText = points.Balance(Util.SpriteType.Gem, -320, 62);
        points.Label(Language.Get("UI_QUEST_CHEST", "game"), 50, 62, TextKind.Label, width: 380);
        pop.totalProgress = points.Bar(-60, -36, 640, 64);
        pop.progressText = pop.totalProgress.Transform.Label("", 0, 0, TextKind.Value);
        pop.questPointIcon = points.Picture("icons/star", -400, -34, 120, 120);
        points.Glow("effects/glow", 374, 0, 300, 260).Color = Palette.Gold.WithAlpha(0.4f);
        points.Chest(ChestsSettings.Imperial, 374, 4, 210);
        pop.dailyQuestItems = [.. Enumerable.Range(0, MissionManager.Places).Select(i => DailyQuestItem.Build(pop.Panel, CardsY - i * CardStep))];
    });
}
