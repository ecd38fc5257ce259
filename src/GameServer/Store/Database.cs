using Microsoft.Data.Sqlite;
using Trovanites.Files;

namespace Trovanites.GameServer;

/// The server's one file. Whoever holds it open is its only reader and writer.
sealed class Database : IDisposable
{
    const int Busy = 5, Corrupt = 11, Full = 13, NotADatabase = 26;

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];

    public Database(string path)
    {
        // SQLite gives the files beside it the same rights.
        SafeFile.Create(path);
        bool isClosed = !File.Exists(path + "-wal");
        connection = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());
        try
        {
            connection.Open();
            // Exclusive first: then the log needs no shared memory, and a second game can't write beside this one.
            foreach (string pragma in new[] { "locking_mode=EXCLUSIVE", "journal_mode=WAL", "synchronous=FULL", "foreign_keys=ON" }) Scalar($"PRAGMA {pragma}");
            // SQLite's own check takes what is missing of the last page for zeros, but a long text there can't be read. After a crash its log still brings that.
            if (isClosed && new FileInfo(path).Length % (long)Scalar("PRAGMA page_size")! != 0) throw new SqliteException("It ends too early", Corrupt);
            if (Scalar("PRAGMA integrity_check") is not "ok") throw new SqliteException("The integrity check failed", Corrupt);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public bool HasPlayers =>
        Scalar("SELECT count(*) FROM sqlite_master WHERE name IN ('user', 'player')") is 2L && Scalar("SELECT 1 FROM player JOIN user ON user.id = player.user") != null;

    public static bool IsDamage(SqliteException e) => e.SqliteErrorCode is Corrupt or NotADatabase;
    public static bool IsInUse(SqliteException e) => e.SqliteErrorCode == Busy;
    public static bool IsFullDisk(Exception e) => e is SqliteException { SqliteErrorCode: Full };

    public int Execute(string sql, params ReadOnlySpan<object?> values) => Prepare(sql, values).ExecuteNonQuery();
    public object? Scalar(string sql, params ReadOnlySpan<object?> values) => Prepare(sql, values).ExecuteScalar() is var found && found is DBNull ? null : found;
    public SqliteDataReader Read(string sql, params ReadOnlySpan<object?> values) => Prepare(sql, values).ExecuteReader();

    /// All of the work or nothing.
    public void Transact(Action work)
    {
        Execute("BEGIN IMMEDIATE");
        try
        {
            work();
            Execute("COMMIT");
        }
        catch
        {
            // After some faults, such as a full disk, SQLite has rolled back already.
            try { Execute("ROLLBACK"); } catch (SqliteException) { }
            throw;
        }
    }

    /// Values are bound as $0, $1 and so on; nothing from outside ever becomes part of the text.
    SqliteCommand Prepare(string sql, ReadOnlySpan<object?> values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            for (int i = 0; i < values.Length; i++) command.Parameters.Add(new SqliteParameter($"${i}", null));
            commands[sql] = command;
        }
        for (int i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i] ?? DBNull.Value;
        return command;
    }

    public void Dispose()
    {
        foreach (var command in commands.Values) command.Dispose();
        connection.Dispose();
    }
}
