namespace Trovanites.Game;

/// Lets taps through to what the lesson is about, and to nothing else.
public sealed class MaskingButton : BaseButton, IPointerClick
{
    readonly List<GameObject> raycastResults = [];

    IPointerClick IPointerClick.Reached(Vector2 at) => Targets(at).FirstOrDefault(this);

    public override void OnPointerClick(PointerEvent e)
    {
        foreach (var button in Targets(e.Position))
        {
            button.ResetIsClickTriggered();
            button.OnPointerClick(e);
        }
    }

    IEnumerable<BaseButton> Targets(Vector2 at)
    {
        raycastResults.Clear();
        Input.HitAll(at, raycastResults);
        foreach (var hit in raycastResults)
            if (hit.GetInParents<BaseButton>() is { } button && button != this && (hit.Tag == "Tutorial" || button.GameObject.Tag == "Tutorial")) yield return button;
    }
}
