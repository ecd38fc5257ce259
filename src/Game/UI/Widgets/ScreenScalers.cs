namespace Trovanites.Game;

/// Lets the battle's camera see the whole reference width, or height on wider screens.
public sealed class CustomCameraScaler : Component
{
    public Vector2 referenceResolution = Screen.DefaultSize;

    protected override void OnCreated() => AdjustOrthographicSize();

    public void AdjustOrthographicSize()
    {
        var screen = Screen.Size;
        bool isWider = screen.Y / screen.X < referenceResolution.Y / referenceResolution.X;
        GameObject.Get<Camera>()!.HalfHeight = (isWider ? referenceResolution.Y : referenceResolution.X * screen.Y / screen.X) * 0.5f;
    }
}

/// Follows the screen's height where it is wider than the reference, else its width.
public sealed class CustomCanvasScaler : CanvasScaler
{
    protected override void ScaleWithScreen()
    {
        var screen = Screen.Size;
        Match = screen.Y / screen.X < ReferenceResolution.Y / ReferenceResolution.X ? 1 : 0;
        base.ScaleWithScreen();
    }
}
