namespace Trovanites.Game;

/// Shows the game's version.
public sealed class VersionNumberText : Component
{
    /// The object's own unless set.
    public Text? textMesh;
    /// Empty for the number alone.
    public string format = "v{0}";

    protected override void OnStart() => (textMesh ?? Get<Text>()!).Value = format == "" ? Content.Game.VersionNumber : string.Format(format, Content.Game.VersionNumber);
}
