/*
 * Answers target queries from a list that tests fill themselves. The living are picked out anew on
 * each call, so a death counts from the next query on.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

/// One side of a battle, in the order of arrival.
public sealed class TestSide : ITargetProvider
{
    public readonly List<Character> Members = [];

    IEnumerable<Character> Alive => Members.Where(m => m.CurrentState == Character.State.Alive);

    /// <summary>
    /// Null when nobody lives; the ignoreTaunt flag changes nothing here.
    /// </summary>
    public Character? GetSingleTarget(bool ignoreTaunt) => Alive.FirstOrDefault();
    public Character[] GetAllTargets(bool includeDead) => [.. includeDead ? Members : Alive];
    public Character? GetLowestHealthTarget(bool ignoreTaunt) => Alive.MinBy(m => m.CurrentHealthPercentage);
    public Character? GetHighestHealthTarget(bool ignoreTaunt) => Alive.MaxBy(m => m.CurrentHealthPercentage);
    public Character? GetSingleTargetExcluding(Character excludedCharacter, bool ignoreTaunt) => Alive.FirstOrDefault(m => m != excludedCharacter);
    public Vector3 GetCenterPosition() => default;
    public Vector3 GetEmptyBodyPoint() => default;
    /// <summary>
    /// Empty accessors keep no subscriber, so a taunt is never reported.
    /// </summary>
    public event Action<Character>? OnTargetTaunt { add { } remove { } }
}
