using Microsoft.Data.Sqlite;
using Trovanites.Files;

namespace Trovanites.GameServer;

/// Opens the database and keeps its copies. The newest good one takes the place of a file that is damaged, emptied or gone.
sealed class DatabaseFiles(string folder, Func<DateTime> utcNow)
{
    /// Clocks go wrong, so the number alone says which is newer. In names of earlier builds a date stands in its place: the numbers go on from there.
    sealed record DatedCopy(string Path, long Number, string Day)
    {
        public static DatedCopy? Of(string path) =>
            System.IO.Path.GetFileNameWithoutExtension(path).Split('-') is [_, var number, var day] && long.TryParse(number, out long parsed) ? new(path, parsed, day) : null;
    }

    const int CopiesKept = 3;

    readonly string path = Path.Combine(folder, "server.db");
    /// The last day that has been seen to.
    string seenTo = "";

    string Today => utcNow().ToString("yyyyMMdd");

    /// Whether what was opened may be older than the game remembers.
    public bool IsRestored { get; private set; }

    /// The newest first.
    DatedCopy[] Copies =>
        [.. Directory.GetFiles(folder, "server.copy-*.db").Select(DatedCopy.Of).OfType<DatedCopy>().OrderByDescending(c => c.Number).ThenByDescending(c => c.Day)];

    public Database Open()
    {
        Directory.CreateDirectory(folder);
        foreach (string file in Directory.GetFiles(folder, "server.*")) SafeFile.Protect(file);
        if ((File.Exists(path) || Copies.Length == 0) && TryOpen() is { } whole) return whole;
        IsRestored = true;
        foreach (var copy in Copies)
        {
            SetAside();
            File.Copy(copy.Path, path);
            if (TryOpen() is { } restored)
            {
                RulesHost.Warn($"Game server: continuing with {Path.GetFileName(copy.Path)}");
                return restored;
            }
            File.Delete(copy.Path);
        }
        RulesHost.Warn("Game server: no usable copy; starting with an empty database");
        SetAside();
        return new(path);
    }

    /// Without players it is only good as long as there never were any.
    Database? TryOpen()
    {
        string damage = "it is empty";
        try
        {
            var database = new Database(path);
            if (database.HasPlayers || Copies.Length == 0) return database;
            database.Dispose();
        }
        catch (SqliteException e) when (Database.IsInUse(e)) { throw new IOException("The game is already running", e); }
        catch (SqliteException e) when (Database.IsDamage(e)) { damage = e.Message; }
        RulesHost.Warn($"Game server: the database is damaged ({damage}) and set aside");
        SetAside();
        return null;
    }

    /// With its log: SQLite would play that into whatever database comes next.
    void SetAside()
    {
        int number = 1;
        while (Directory.GetFiles(folder, $"server.damaged-{number}.db*").Length > 0) number++;
        foreach (string part in new[] { "", "-wal", "-shm" })
            if (File.Exists(path + part)) File.Move(path + part, Path.Combine(folder, $"server.damaged-{number}.db{part}"));
    }

    /// One that fails waits for the next day: a full disk would only be asked again and again.
    public void CopyOncePerDay(Database database)
    {
        if (seenTo == Today || !database.HasPlayers) return;
        seenTo = Today;
        if (Copies is not [var newest, ..] || newest.Day != Today) Copy(database);
    }

    /// It takes the place of the day's last one. Playing goes on without it, for example on a full disk.
    public void Copy(Database database)
    {
        if (!database.HasPlayers) return;
        try
        {
            string fresh = Path.Combine(folder, "server.copy.new");
            File.Delete(fresh);
            SafeFile.Create(fresh);
            database.Execute("VACUUM INTO $0", fresh);
            using (var written = new FileStream(fresh, FileMode.Open)) written.Flush(true);
            var copies = Copies;
            var (newest, today) = (copies.FirstOrDefault(), Today);
            if (newest?.Day == today)
            {
                File.Move(fresh, newest.Path, overwrite: true);
                return;
            }
            File.Move(fresh, Path.Combine(folder, $"server.copy-{(newest?.Number ?? 0) + 1}-{today}.db"));
            foreach (var old in copies.Skip(CopiesKept - 1)) File.Delete(old.Path);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException) { RulesHost.Warn($"Game server: the database can't be copied: {e.Message}"); }
    }
}
