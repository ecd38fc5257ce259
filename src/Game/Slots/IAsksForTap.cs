namespace Trovanites.Game;

/// A window that goes on by taps at set places, for whoever plays without eyes.
interface IAsksForTap
{
    Vector3? AsksForTapAt { get; }
}
