namespace Trovanites.Game;


public partial class MonstersManager : MonoSingleton<MonstersManager>, ITargetProvider
{
    readonly List<Monster> monstersAlive = [];

    public event Action<Monster>? OnMonsterDeath;
    /// With the last one, or none when a boss was left.
    public event Action<Monster?>? OnAllMonstersDead { add { } remove { } }
    public event Action? OnWaveSpawned { add { } remove { } }
    /// Monsters never taunt.
    public event Action<Character>? OnTargetTaunt { add { } remove { } }

    public Character? GetSingleTarget(bool ignoreTaunt) => monstersAlive.Count == 0 ? null : RandomEx.Choice(monstersAlive);
    public Character[] GetAllTargets(bool includeDead) => [.. monstersAlive];
    public Character? GetLowestHealthTarget(bool ignoreTaunt) => GetSingleTarget(ignoreTaunt);
    public Character? GetHighestHealthTarget(bool ignoreTaunt) => GetSingleTarget(ignoreTaunt);
    public Character? GetSingleTargetExcluding(Character excludedCharacter, bool ignoreTaunt) => monstersAlive.Find(m => m != excludedCharacter);
    public Vector3 GetCenterPosition() => GameViewManager.Instance.monsterCenterPosition.Position;
    public Vector3 GetEmptyBodyPoint() => RandomEx.Choice(GameViewManager.Instance.monsterPositions).missPosition.Position;

    void Monster_OnDeath(Character monster)
    {
        monstersAlive.Remove((Monster)monster);
        OnMonsterDeath.Raise((Monster)monster);
    }
}
