/*
 * Builds the SQL for one record type by reflection and moves its rows between objects and the
 * database. The order of the columns, fixed in the constructor, ties everything together: the
 * SELECT, the parameters and the arrays from Values all follow it. Prepare must have run before
 * the other methods touch the table.
 */
using System.Reflection;

namespace Trovanites.GameServer;

/// Rows of one kind, each belonging to a user. The record's public fields are the columns, so a new field is a new column.
sealed class Table
{
    readonly string name;
    readonly Type type;
    readonly Column[] columns;
    /// Where they stand among the columns.
    readonly int[] keys;
    readonly string load, put, delete, clear;

    public Table(string name, Type type, params string[] keyNames)
    {
        (this.name, this.type) = (name, type);
        columns = [.. type.GetFields(BindingFlags.Public | BindingFlags.Instance).Select(f => new Column(f))];
        // Each key name must be that of a public field; FindIndex gives -1 for any other.
        keys = [.. keyNames.Select(k => Array.FindIndex(columns, c => c.Name == k))];
        string names = string.Join(", ", columns.Select(c => $"\"{c.Name}\""));
        string order = string.Concat(keyNames.Select(k => $", \"{k}\""));
        load = $"SELECT {names} FROM \"{name}\" WHERE user = $0 ORDER BY user{order}";
        // $0 is the user and $1 onwards are the columns, so the four fields of ArtifactRow need $0
        // to $4. OR REPLACE lets the same statement insert and update.
        put = $"INSERT OR REPLACE INTO \"{name}\" (user, {names}) VALUES ({string.Join(", ", Enumerable.Range(0, columns.Length + 1).Select(i => $"${i}"))})";
        delete = $"DELETE FROM \"{name}\" WHERE user = $0{string.Concat(keyNames.Select((k, i) => $" AND \"{k}\" = ${i + 1}"))}";
        clear = $"DELETE FROM \"{name}\" WHERE user = $0";
    }

    /// Creates the table or adds the columns it lacks.
    public void Prepare(Database database, Action beforeChange)
    {
        HashSet<string> known = [];
        using (var reader = database.Read("SELECT name FROM pragma_table_info($0)", name))
            while (reader.Read()) known.Add(reader.GetString(0));
        // A table that doesn't exist has no columns to list. Creating it changes no stored rows,
        // so beforeChange isn't called.
        if (known.Count == 0)
        {
            string fields = string.Join(", ", columns.Select(c => c.Declaration));
            database.Execute($"""CREATE TABLE "{name}" (user TEXT NOT NULL REFERENCES user(id), {fields}, PRIMARY KEY (user{string.Concat(keys.Select(k => $", \"{columns[k].Name}\""))})) WITHOUT ROWID""");
            return;
        }
        foreach (var column in columns.Where(c => !known.Contains(c.Name)))
        {
            // Called for each missing column; the store's callback makes its copy only the first
            // time.
            beforeChange();
            // Rows already there get NULL in it, which Column.Set skips, leaving the field's
            // default.
            database.Execute($"""ALTER TABLE "{name}" ADD COLUMN {column.Declaration}""");
        }
    }

    /// <summary>
    /// Runs only as it is enumerated and keeps its reader open meanwhile. Finish one before loading
    /// from the same table again, because Database reuses one command per SQL text.
    /// </summary>
    public IEnumerable<object> Load(Database database, string user)
    {
        using var reader = database.Read(load, user);
        while (reader.Read())
        {
            object row = Activator.CreateInstance(type)!;
            for (int i = 0; i < columns.Length; i++) columns[i].Set(row, reader.GetValue(i));
            yield return row;
        }
    }

    public object?[] Values(string user, object row) => [user, .. columns.Select(c => c.Get(row))];
    public void Put(Database database, object?[] values) => database.Execute(put, values);
    /// <summary>
    /// Column k stands at k + 1, behind the user. With CosmeticRow's fields in declared order, the
    /// keys hero, isMask and index are columns 0, 3 and 1, so values 1, 4 and 2 are bound.
    /// </summary>
    public void Delete(Database database, object?[] values) => database.Execute(delete, [values[0], .. keys.Select(k => values[k + 1])]);
    public void Clear(Database database, string user) => database.Execute(clear, user);
}
