namespace Trovanites.Game;

/// Its clicks count in any state.
public sealed class MaskRerollStatImageButton : ImageButton
{
    public override void OnPointerClick(PointerEvent e)
    {
        PlayClickAudio();
        CloseHudDialogues();
        if (!isClickTriggered) TriggerClick();
    }
}
