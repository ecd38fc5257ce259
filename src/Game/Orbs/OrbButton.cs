namespace Trovanites.Game;

/// Orbs slide and hands are fast: a tap counts where it was pressed, also when orb or pointer have moved on meanwhile.
sealed class OrbButton : ImageButton
{
    const float Reach = 74;

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (IsEnabled && !triggerHold && !isClickTriggered && Vector2.Distance(e.Position, e.PressPosition) < Reach) TriggerClick();
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        e.PressTarget = GameObject;
    }
}
