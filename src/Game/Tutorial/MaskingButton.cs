namespace Trovanites.Game;

/// Lets taps through to what the lesson is about, and to nothing else.
public sealed class MaskingButton : BaseButton
{
    readonly List<GameObject> raycastResults = [];

    public override void OnPointerClick(PointerEvent e)
    {
        raycastResults.Clear();
        Input.HitAll(e.Position, raycastResults);
        foreach (var hit in raycastResults)
        {
            if (hit.GetInParents<BaseButton>() is not { } button || button == this || hit.Tag != "Tutorial" && button.GameObject.Tag != "Tutorial") continue;
            button.ResetIsClickTriggered();
            button.OnPointerClick(e);
        }
    }
}
