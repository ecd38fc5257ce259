namespace Trovanites.Game;

/// Keeps its rectangle within the part of the screen that is surely seen.
public sealed class SafeAreaContainer : Component
{
    protected override void OnCreated()
    {
        var area = Screen.SafeArea;
        Rectangle.AnchorMin = area.Min / Screen.Size;
        Rectangle.AnchorMax = (area.Min + area.Size) / Screen.Size;
    }
}
