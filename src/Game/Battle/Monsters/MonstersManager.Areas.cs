/*
 * Keeps the monsters that waves are drawn from: pools for the kinds that may come in numbers,
 * single instances for bosses and other lone ones, both keyed by prefab path.
 * LoadMonsterWaveGroupCoroutine drops what the new area doesn't use and builds its first needs
 * frame by frame, while doneLoading holds spawning back. PreLoadNextAreaAssets then builds the
 * rest, one step for each signal from LoadNextAreaAssets. Get serves Spawn from whatever is ready
 * at that moment.
 */
namespace Trovanites.Game;

/// Monsters of an area are made when it begins; the rest of them and those of the next area follow one by one between the waves.
partial class MonstersManager
{
    readonly Dictionary<string, RoundRobinGameObjectPool<Monster>> pools = [];
    readonly Dictionary<string, Monster> singles = [];
    AreaSettings.MonsterWaveGroup? currentMonsterWaveGroup;
    /// <summary>
    /// doneLoading is true before any load, so SpawnNewWave also checks that
    /// currentMonsterWaveGroup is set.
    /// </summary>
    bool doneLoading = true, continuePreLoad;

    public void LoadNextAreaAssets() => continuePreLoad = true;

    /// <summary>
    /// A path that already has a pool keeps it with its old sizes, and one without a template is
    /// skipped, so the loaders may name a path twice.
    /// </summary>
    public void CreateMonsterPool(string monsterPrefabPath, int capacity, int allocatedCapacity)
    {
        if (pools.ContainsKey(monsterPrefabPath) || Templates.Find<Monster>(monsterPrefabPath) is not { } template) return;
        var pool = new RoundRobinGameObjectPool<Monster>(template, capacity, static m => m.CurrentState == Character.State.Inactive, GameViewManager.Instance.monstersContainerTransform,
            m => m.Init(HeroesManager.Instance, this), isAsync: true, allocatedCapacity);
        // Its first monster is there at once, unless its figure can't be built.
        if (pool.InactivePool.Count > 0) pools[monsterPrefabPath] = pool;
    }

    void CreateSingle(string path)
    {
        if (path == "" || singles.ContainsKey(path) || Templates.Find<Monster>(path) is not { } template) return;
        try
        {
            // Entered in singles only after Init has succeeded: a path that throws stays absent,
            // and a later call tries it again.
            var monster = template.Create(GameViewManager.Instance.monstersContainerTransform, active: false);
            monster.Init(HeroesManager.Instance, this);
            // Assigned once, because this one instance serves each later fight too.
            monster.Timer?.AssignTimerCallback(_ => OnBossTimerExpired.Raise());
            singles[path] = monster;
        }
        // Another one fights in his place.
        catch (Exception e) { Log.Fault(e, this); }
    }

    public IEnumerator<Wait> LoadMonsterWaveGroupCoroutine(AreaSettings.MonsterWaveGroup group)
    {
        // Lowered before anything is dropped, so that SpawnNewWave waits instead of drawing from
        // half-filled dictionaries.
        doneLoading = false;
        DropUnused(group);
        currentMonsterWaveGroup = group;
        foreach (string path in group.SmallMonsterPrefabPaths) { CreateMonsterPool(path, 8, 4); yield return Wait.Frame; }
        foreach (string path in group.GoldenMonsterPrefabPaths) { CreateMonsterPool(path, 2, 2); yield return Wait.Frame; }
        // Just the first mini boss is built now and the others come with the preload, so the list
        // needs at least one entry.
        foreach (string path in (string[])[group.MiniBossPrefabPaths[0], group.BossPrefabPath]) { CreateSingle(path); yield return Wait.Frame; }
        CreateMonsterPool(group.MaskMonsterPrefabPath, 2, 2);
        yield return Wait.Frame;
        foreach (string path in (string[])[group.VoidMonsterPrefabPath, group.JesterMonsterPrefabPath]) { CreateSingle(path); yield return Wait.Frame; }
        doneLoading = true;
    }

    void DropUnused(AreaSettings.MonsterWaveGroup group)
    {
        // Names the whole line-up of the new area, so that what the preload has already built for
        // it is kept.
        HashSet<string> used =
        [
            .. group.SmallMonsterPrefabPaths, .. group.NormalMonsterPrefabPaths, .. group.GoldenMonsterPrefabPaths, .. group.MiniBossPrefabPaths,
            group.BossPrefabPath, group.MaskMonsterPrefabPath, group.VoidMonsterPrefabPath, group.JesterMonsterPrefabPath,
        ];
        // ToArray copies the keys first, as the loop removes entries from the dictionary it reads.
        foreach (string path in pools.Keys.Where(p => !used.Contains(p)).ToArray())
        {
            pools[path].DestroyPool();
            pools.Remove(path);
        }
        foreach (string path in singles.Keys.Where(p => !used.Contains(p)).ToArray())
        {
            singles[path].DelayDestroy();
            singles.Remove(path);
        }
    }

    /// Goes on by one template for each cleared wave.
    public IEnumerator<Wait> PreLoadNextAreaAssets(AreaSettings.MonsterWaveGroup next)
    {
        // Uses up the flag, so one LoadNextAreaAssets releases one step; several calls before the
        // next poll count as one.
        bool Signal()
        {
            if (!continuePreLoad) return false;
            continuePreLoad = false;
            return true;
        }
        // Earlier signals are discarded. With two normal paths still to build and two small ones
        // of the next area, the whole takes 2 + 1 + 2 + 1 = 6 signals; paths that have a pool cost
        // none.
        continuePreLoad = false;
        yield return Wait.Until(() => doneLoading);
        foreach (string path in currentMonsterWaveGroup!.NormalMonsterPrefabPaths)
        {
            if (pools.ContainsKey(path)) continue;
            yield return Wait.Until(Signal);
            CreateMonsterPool(path, 8, 2);
        }
        yield return Wait.Until(Signal);
        foreach (string path in currentMonsterWaveGroup.MiniBossPrefabPaths) { CreateSingle(path); yield return Wait.Frame; }
        foreach (string path in next.SmallMonsterPrefabPaths)
        {
            if (pools.ContainsKey(path)) continue;
            yield return Wait.Until(Signal);
            CreateMonsterPool(path, 8, 4);
        }
        yield return Wait.Until(Signal);
        foreach (string path in (string[])[next.MiniBossPrefabPaths[0], next.BossPrefabPath]) { CreateSingle(path); yield return Wait.Frame; }
    }

    /// <summary>
    /// The last arm takes Jester and any type not named above it.
    /// </summary>
    Monster Get(MonsterType type)
    {
        var group = currentMonsterWaveGroup!;
        return type switch
        {
            MonsterType.Normal => OneOf(pools, group.NormalMonsterPrefabPaths).GetObject(),
            MonsterType.Golden => OneOf(pools, group.GoldenMonsterPrefabPaths).GetObject(),
            MonsterType.Mask => OneOf(pools, [group.MaskMonsterPrefabPath]).GetObject(),
            MonsterType.MiniBoss => OneOf(singles, group.MiniBossPrefabPaths),
            MonsterType.Boss => OneOf(singles, [group.BossPrefabPath]),
            MonsterType.Void => OneOf(singles, [group.VoidMonsterPrefabPath]),
            _ => OneOf(singles, [group.JesterMonsterPrefabPath]),
        };
    }

    /// A figure that can't be had is replaced by another of the line-up.
    static T OneOf<T>(Dictionary<string, T> made, IReadOnlyList<string> paths)
    {
        // Only paths built so far take part: of three normal paths with one pool ready, that one
        // is picked each time. With none ready, the first entry of the dictionary stands in,
        // whatever its kind; an empty dictionary makes First throw.
        var ready = paths.Where(made.ContainsKey).ToArray();
        return ready.Length > 0 ? made[RandomEx.Choice(ready)] : made.Values.First();
    }
}
