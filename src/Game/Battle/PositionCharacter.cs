namespace Trovanites.Game;

/// A place on the battle ground. Its scale is that of the figure that stands there.
public partial class PositionCharacter : Component
{
    /// Where a shot lands that hits nobody.
    public Transform missPosition = null!;
    public Character? AssignedCharacter { get; set; }
    public Transform ThisTransform => Transform;
}
