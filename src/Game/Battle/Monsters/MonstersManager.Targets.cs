/*
 * Answers who or what the other side may aim at, from the lists of the present wave. Monsters
 * don't taunt, so ignoreTaunt changes nothing in the choice.
 */
namespace Trovanites.Game;

partial class MonstersManager
{
    /// <summary>
    /// Scratch list shared by the pickers to spare an allocation; each clears it first, so its
    /// content means nothing between calls.
    /// </summary>
    readonly List<Monster> candidates = [];

    /// Monsters never taunt.
    public event Action<Character>? OnTargetTaunt { add { } remove { } }

    /// Those that an attack under way will kill are left alone while there are others.
    public Character? GetSingleTarget(bool ignoreTaunt)
    {
        if (monstersAlive.Count == 0) return null;
        candidates.Clear();
        foreach (var monster in monstersAlive) if (!monster.TargetDeath) candidates.Add(monster);
        return RandomEx.Choice(candidates.Count > 0 ? candidates : monstersAlive);
    }

    /// <summary>
    /// A new array each time, so a caller may walk it while deaths change the lists.
    /// </summary>
    public Character[] GetAllTargets(bool includeDead) => [.. includeDead ? monsters : monstersAlive];
    public Character? GetLowestHealthTarget(bool ignoreTaunt) => TargetPick.ByHealth(monstersAlive, isLowest: true);
    public Character? GetHighestHealthTarget(bool ignoreTaunt) => TargetPick.ByHealth(monstersAlive, isLowest: false);

    public Character? GetSingleTargetExcluding(Character excludedCharacter, bool ignoreTaunt)
    {
        // One who isn't alive needs no excluding, so the ordinary choice applies.
        if (excludedCharacter.CurrentState != Character.State.Alive) return GetSingleTarget(ignoreTaunt);
        candidates.Clear();
        foreach (var monster in monstersAlive) if (monster != excludedCharacter) candidates.Add(monster);
        return candidates.Count == 0 ? null : RandomEx.Choice(candidates);
    }

    public Vector3 GetCenterPosition() => GameViewManager.Instance.monsterCenterPosition.Position;
    public Vector3 GetEmptyBodyPoint() => RandomEx.Choice(GameViewManager.Instance.monsterPositions).missPosition.Position;
}
