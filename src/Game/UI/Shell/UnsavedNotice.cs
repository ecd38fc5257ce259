/*
 * Shows a warning plate while Preferences.IsFailing holds, asked anew each frame. The component
 * sits on the surrounding group and not on the plate, so hiding the plate doesn't stop the update
 * that must show it again.
 */
namespace Trovanites.Game;

/// Stays as long as nothing can be saved.
public sealed class UnsavedNotice : Component
{
    internal Image plate = null!;

    protected override void OnUpdate() => plate.GameObject.SetActive(Preferences.IsFailing);

    public static void Build(Transform parent)
    {
        var notice = parent.Group("Unsaved").Fill().GameObject.Add<UnsavedNotice>();
        notice.plate = notice.Transform.Plate(Color.Hex("#B3261E"), 0, 0, 900, 120);
        notice.plate.Rectangle.Anchor(0.5f, 1).AnchoredPosition = new(0, -330);
        notice.plate.Transform.Label(Language.Get("UI_UNSAVED", "game"), 0, 0, TextKind.Words, width: 840, height: 100);
        notice.plate.GameObject.SetActive(false);
    }
}
