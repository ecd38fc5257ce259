namespace Trovanites.Game;

/// One side of the battle, as those see it who look for a target.
public interface ITargetProvider
{
    /// A living member by chance; taunting ones first unless `ignoreTaunt`.
    Character? GetSingleTarget(bool ignoreTaunt);
    Character[] GetAllTargets(bool includeDead);
    Character? GetLowestHealthTarget(bool ignoreTaunt);
    Character? GetHighestHealthTarget(bool ignoreTaunt);
    Character? GetSingleTargetExcluding(Character excludedCharacter, bool ignoreTaunt);
    Vector3 GetCenterPosition();
    /// Where a shot lands that hits nobody.
    Vector3 GetEmptyBodyPoint();
    event Action<Character>? OnTargetTaunt;
}
