using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Trovanites.GameServer;

/// Opens the database and keeps its copies. The newest good one takes the place of a file that is damaged or gone.
sealed class DatabaseFiles(string folder, DateTime now)
{
    const int CopiesKept = 3;

    readonly string path = Path.Combine(folder, "server.db");

    /// Whether what was opened may be older than the game remembers.
    public bool IsRestored { get; private set; }

    string[] Copies => [.. Directory.GetFiles(folder, "server.copy-*.db").Order(StringComparer.Ordinal).Reverse()];
    string Stamp => now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);

    public Database Open()
    {
        Directory.CreateDirectory(folder);
        if ((File.Exists(path) || Copies.Length == 0) && TryOpen() is { } whole) return whole;
        IsRestored = true;
        foreach (string copy in Copies)
        {
            File.Copy(copy, path);
            if (TryOpen() is not { } restored) continue;
            RulesHost.Warn($"Game server: continuing with {Path.GetFileName(copy)}");
            return restored;
        }
        RulesHost.Warn("Game server: no usable copy; starting with an empty database");
        return new(path);
    }

    Database? TryOpen()
    {
        try { return new(path); }
        catch (SqliteException e) when (Database.IsInUse(e)) { throw new IOException("The game is already running", e); }
        catch (SqliteException e) when (Database.IsDamage(e))
        {
            RulesHost.Warn($"Game server: the database is damaged ({e.Message}) and set aside");
            foreach (string part in new[] { "", "-wal", "-shm" })
                if (File.Exists(path + part)) File.Move(path + part, Path.Combine(folder, $"server.damaged-{Stamp}.db{part}"), true);
            return null;
        }
    }

    public void CopyOncePerDay(Database database)
    {
        if (!Copies.Any(c => Path.GetFileName(c).StartsWith($"server.copy-{Stamp[..8]}", StringComparison.Ordinal))) Copy(database);
    }

    public void Copy(Database database)
    {
        string fresh = Path.Combine(folder, "server.copy.new");
        File.Delete(fresh);
        database.Execute("VACUUM INTO $0", fresh);
        File.Move(fresh, Path.Combine(folder, $"server.copy-{Stamp}.db"), true);
        foreach (string old in Copies.Skip(CopiesKept)) File.Delete(old);
    }
}
