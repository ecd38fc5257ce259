/*
 * Builds the panel for choosing heroes and hands its parts to the fields that the rest of the
 * class works with.
 */
namespace Trovanites.Game;

partial class HeroSelectionUI
{
    const int Columns = 4;
    const float Height = 800, HeadY = 704, FirstRowY = 484, StepX = 262, StepY = 306;

    /// Rises from the lower edge of the screen, where the camera has made room.
    public static HeroSelectionUI Build(RectTransform bottom)
    {
        var panel = bottom.Picture("kit/panel", 0, Height / 2 - 60, 1100, Height + 120);
        panel.TakesInput = true;
        var screen = bottom.GameObject.Add<HeroSelectionUI>();
        screen.instructionTextObject = bottom.Label("", 0, HeadY, TextKind.Heading, width: 780);
        // It shares its place with the instruction, as ShowWhatIsMissing shows only one of the
        // two.
        screen.startButton = bottom.TextButton(Language.Get("UI_HERO_SET_OUT", "game"), 0, HeadY, 520, 132);
        screen.infoButton = bottom.IconButton("icons/all-heroes", 456, HeadY, 104);
        // Eight items in two rows of four, centred on x 0. Item 0 lies at -393, 484 and item 5 at
        // -131, 178.
        screen.listItems = [.. Enumerable.Range(0, 8).Select(i => HeroSelectionUIItem.Build(bottom, (i % Columns - (Columns - 1) / 2f) * StepX, FirstRowY - i / Columns * StepY))];
        var blocker = bottom.Surface(Color.Clear, 0, Height / 2, 1100, Height);
        blocker.TakesInput = true;
        screen.blockerObject = blocker.GameObject;
        return screen;
    }
}
