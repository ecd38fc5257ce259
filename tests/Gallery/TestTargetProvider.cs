/*
 * Answers each question about targets with Target, whatever the caller says of taunts, the dead or
 * exclusions. Target and Center have to be set before use, and GetEmptyBodyPoint draws at random
 * from Places, which starts empty.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// A side with one member, whatever is asked.
sealed class TestTargetProvider : ITargetProvider
{
    public Character Target = null!;
    public Transform Center = null!;
    public IReadOnlyList<PositionCharacter> Places = [];

    public Character? GetSingleTarget(bool ignoreTaunt) => Target;
    public Character[] GetAllTargets(bool includeDead) => [Target];
    public Character? GetLowestHealthTarget(bool ignoreTaunt) => Target;
    public Character? GetHighestHealthTarget(bool ignoreTaunt) => Target;
    public Character? GetSingleTargetExcluding(Character excludedCharacter, bool ignoreTaunt) => Target;
    public Vector3 GetCenterPosition() => Center.Position;
    public Vector3 GetEmptyBodyPoint() => RandomEx.Choice(Places).missPosition.Position;
    /// <summary>
    /// Handlers are dropped, so no taunt is ever reported.
    /// </summary>
    public event Action<Character>? OnTargetTaunt { add { } remove { } }
}
