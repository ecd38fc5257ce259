namespace Trovanites.GameServer;

interface IRows
{
    void Load(Database database, string user);
    void Save(Database database, string user);
}

/// A player's rows of one table, held in memory in the order of their keys. What has changed in them is found and written when he is saved.
sealed class Rows<TKey, T>(Table table, Func<T, TKey> keyOf) : IRows where TKey : notnull where T : class
{
    readonly SortedDictionary<TKey, T> rows = [];
    readonly Dictionary<TKey, object?[]> saved = [];

    public int Count => rows.Count;
    public IEnumerable<T> All => rows.Values;
    public IEnumerable<TKey> Keys => rows.Keys;
    public T? Find(TKey key) => rows.TryGetValue(key, out var row) ? row : null;
    public bool Has(TKey key) => rows.ContainsKey(key);

    /// A new one, also in place of another.
    public T Put(T row) => rows[keyOf(row)] = row;
    public void Remove(TKey key) => rows.Remove(key);

    /// Rows as if they weren't there.
    public void Hide(Func<T, bool> isHidden)
    {
        foreach (T row in rows.Values.Where(isHidden).ToList())
        {
            RulesHost.Warn($"Game server: an unknown {typeof(T).Name} is left out: {keyOf(row)}");
            rows.Remove(keyOf(row));
            saved.Remove(keyOf(row));
        }
    }

    public void Load(Database database, string user)
    {
        foreach (T row in table.Load(database, user))
        {
            rows[keyOf(row)] = row;
            saved[keyOf(row)] = table.Values(user, row);
        }
    }

    public void Save(Database database, string user)
    {
        foreach (var (key, old) in saved)
        {
            if (rows.ContainsKey(key)) continue;
            table.Delete(database, old);
            saved.Remove(key);
        }
        foreach (var (key, row) in rows)
        {
            object?[] values = table.Values(user, row);
            if (saved.TryGetValue(key, out object?[]? old) && values.AsSpan().SequenceEqual(old)) continue;
            table.Put(database, values);
            saved[key] = values;
        }
    }
}
