namespace Trovanites.GameServer;

interface IRows
{
    void Load(Database database, string user);
    void Save(Database database, string user);
}

/// A player's rows of one table, held in memory in the order of their keys. After changing a row, `Put` it: only those are written.
sealed class Rows<TKey, T>(Table table, Func<T, TKey> keyOf) : IRows where TKey : notnull where T : class
{
    readonly SortedDictionary<TKey, T> rows = [];
    readonly Dictionary<TKey, (T Row, bool IsRemoved)> changes = [];

    public int Count => rows.Count;
    public IEnumerable<T> All => rows.Values;
    public IEnumerable<TKey> Keys => rows.Keys;
    public T? Find(TKey key) => rows.TryGetValue(key, out var row) ? row : null;
    public bool Has(TKey key) => rows.ContainsKey(key);

    public T Put(T row)
    {
        changes[keyOf(row)] = (row, false);
        return rows[keyOf(row)] = row;
    }

    public void Remove(TKey key)
    {
        if (Find(key) is not { } row) return;
        rows.Remove(key);
        changes[key] = (row, true);
    }

    /// Rows as if they weren't there.
    public void Hide(Func<T, bool> isHidden)
    {
        foreach (T row in rows.Values.Where(isHidden).ToList())
        {
            RulesHost.Warn($"Game server: an unknown {typeof(T).Name} is left out: {keyOf(row)}");
            rows.Remove(keyOf(row));
        }
    }

    public void Load(Database database, string user)
    {
        foreach (T row in table.Load(database, user)) rows[keyOf(row)] = row;
    }

    public void Save(Database database, string user)
    {
        foreach (var (row, isRemoved) in changes.Values)
            if (isRemoved) table.Delete(database, user, row);
            else table.Put(database, table.Values(user, row));
        changes.Clear();
    }
}
