/*
 * Carries a number of levels and shows it as its caption, such as x10 for 10. Its click goes out
 * even when it is disabled, so a listener can't take a click as proof that the button was enabled.
 */
namespace Trovanites.Game;

/// How many levels a tap buys: 0 for as many as there are.
public sealed class ArtifactLevelUpSelectionButton : ImageButton
{
    Text selectionText = null!;

    public int LevelUpX { get; private set; }
    public string text => selectionText.Value;

    public void SetText() => selectionText.Value = LevelUpX == 0 ? Language.Get("UI_MAX", "game") : $"x{LevelUpX}";

    /// Also while it is disabled.
    public override void OnPointerClick(PointerEvent e)
    {
        PlayClickAudio();
        CloseHudDialogues();
        // The sound comes with every tap, but a click already triggered isn't triggered again.
        if (!isClickTriggered) TriggerClick();
    }

    public static ArtifactLevelUpSelectionButton Build(Transform parent, float x, float y, int levels)
    {
        var button = parent.TextButton<ArtifactLevelUpSelectionButton>("", x, y, 160, 96, "secondary");
        (button.selectionText, button.LevelUpX) = (button.LabelOf(), levels);
        // Needs LevelUpX and selectionText, so both are set first.
        button.SetText();
        return button;
    }
}
