namespace Trovanites.Game;

/// A place on the battle ground. Its scale is that of the figure that stands there.
public partial class PositionCharacter : Component
{
    /// Where a shot lands that hits nobody.
    public Transform missPosition = null!;
    /// Moves the texts over who stands here aside, off the face behind him.
    public float TextShift;
    public Character? AssignedCharacter { get; set; }
    public Transform ThisTransform => Transform;
}
