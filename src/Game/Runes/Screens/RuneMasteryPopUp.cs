/*
 * Explains rune mastery with a fixed example instead of the player's own progress. Build lays out
 * one row for the rank in ShownRank, worded by RuneMasteryView just as the real display is, and
 * below it two sample runes with an arrow between them. Everything is set while building, so there
 * is nothing to refresh later.
 */
namespace Trovanites.Game;

/// What the mastery is: fusing raises it, and it raises the runes that are found.
public sealed class RuneMasteryPopUp : PopUp
{
    const int ShownRank = 2;

    public static RuneMasteryPopUp Build() => PopUpFrame.Middle<RuneMasteryPopUp>(Language.Get("UI_RUNE_MASTERY_TITLE", "game"), static pop =>
    {
        string star = Util.InsertSprite(Util.SpriteType.Star);
        pop.Panel.Label(Language.Format("UI_POPUP_RUNEMASTERY_INFO", "game", star), 0, -300, TextKind.Words, width: 780, height: 130);
        var ground = pop.Panel.Picture("kit/row", 0, -480, 800, 180).Transform;
        ground.Label(RuneMasteryView.LevelText(ShownRank), 0, 34, TextKind.Name, width: 700);
        ground.Label(RuneMasteryView.StarsText(ShownRank), 0, -34, TextKind.Name, Palette.Gold, width: 700);
        pop.Panel.Label(Language.Format("UI_POPUP_RUNEMASTERY_INFO3", "game", star), 0, -660, TextKind.Words, width: 780, height: 130);
        Sample(pop.Panel, -150, 1);
        pop.Panel.Picture("kit/arrow", 0, -820, 70, 67);
        Sample(pop.Panel, 150, 2);
    }, 960);

    /// <summary>
    /// Made with id 0 only to be drawn; levels 1 and 2 show what one fuse brings.
    /// </summary>
    static void Sample(Transform panel, float x, int level) => RuneItem.BuildPicture(panel, x, -820).SetRune(RunesManager.GetNewRuneData(0, ColorType.Blue, ShapeType.Round, level));
}
