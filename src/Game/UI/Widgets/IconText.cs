/*
 * Sets the icon outside the chosen edge, with its pivot on the side facing the text. This happens
 * once at the start; whoever changes `iconPosition` or `spacing` later calls `SetIconPosition`
 * again.
 */
namespace Trovanites.Game;

/// Keeps an icon beside its text.
public sealed class IconText : Component
{
    public enum IconPosition { LEFT, RIGHT }

    public RectTransform icon = null!;
    public IconPosition iconPosition;
    public float spacing;

    protected override void OnStart() => SetIconPosition();

    public void SetIconPosition()
    {
        bool isRight = iconPosition == IconPosition.RIGHT;
        icon.Anchor(isRight ? 1 : 0, 0.5f).Pivot = new(isRight ? 0 : 1, 0.5f);
        icon.SetLocalPositionX(isRight ? spacing : -spacing);
    }
}
