namespace Trovanites.GameServer;

/// The database with the players that are in memory.
sealed class ServerStore : IDisposable
{
    readonly Dictionary<string, PlayerState> players = [];
    readonly DatabaseFiles files;
    readonly GameContent content;

    public readonly Database Database;

    public ServerStore(string folder, GameContent content, Func<DateTime> utcNow)
    {
        (files, this.content) = (new(folder, utcNow), content);
        Database = files.Open();
        bool isCopied = false;
        Database.Execute("CREATE TABLE IF NOT EXISTS user (id TEXT PRIMARY KEY, session TEXT, fields TEXT NOT NULL DEFAULT '{}', username TEXT UNIQUE, password TEXT) WITHOUT ROWID");
        Database.Execute("CREATE TABLE IF NOT EXISTS login (type TEXT, id TEXT, user TEXT NOT NULL REFERENCES user(id), PRIMARY KEY (type, id), UNIQUE (user, type)) WITHOUT ROWID");
        Database.Execute("CREATE TABLE IF NOT EXISTS store_grant (id TEXT PRIMARY KEY, user TEXT NOT NULL REFERENCES user(id), product TEXT NOT NULL, expiry INTEGER) WITHOUT ROWID");
        Database.Execute("CREATE TABLE IF NOT EXISTS run (user TEXT NOT NULL REFERENCES user(id), number INTEGER, document TEXT NOT NULL, PRIMARY KEY (user, number))");
        foreach (var table in PlayerState.Tables) table.Prepare(Database, CopyOnce);
        if (files.IsRestored)
        {
            Database.Execute("UPDATE user SET session = NULL");
            // The game has seen to these since, and no longer names them.
            Database.Execute("UPDATE claim SET request = NULL");
        }
        CopyOncePerDay();

        void CopyOnce()
        {
            if (!isCopied) files.Copy(Database);
            isCopied = true;
        }
    }

    public PlayerState Player(string user) => players.TryGetValue(user, out var known) ? known : players[user] = new(Database, user, content);

    /// Runs a change of one player. If it fails, what memory holds is dropped with it.
    public T Change<T>(string user, Func<PlayerState, T> change)
    {
        T result = default!;
        try
        {
            Database.Transact(() =>
            {
                result = change(Player(user));
                Player(user).Save(Database);
            });
        }
        catch
        {
            players.Remove(user);
            throw;
        }
        return result;
    }

    /// Back to a new player. Who he is and what he bought stays.
    public T Reset<T>(string user, Func<PlayerState, T> begin)
    {
        players.Remove(user);
        return Change(user, player =>
        {
            foreach (var table in PlayerState.Tables) table.Clear(Database, user);
            Database.Execute("DELETE FROM run WHERE user = $0", user);
            return begin(players[user] = new(Database, user, content));
        });
    }

    /// Some leave the game running for weeks.
    public void CopyOncePerDay() => files.CopyOncePerDay(Database);

    /// Damage to the database then costs no more than the session in which it happens.
    public void Dispose()
    {
        files.Copy(Database);
        Database.Dispose();
    }
}
