namespace Trovanites.GameServer;

/// The last saves that the game has sent.
static class RunStore
{
    const int Kept = 4;

    public static void Add(Database database, string user, string document)
    {
        long number = (long)database.Scalar("SELECT coalesce(max(number), 0) + 1 FROM run WHERE user = $0", user)!;
        database.Execute("INSERT INTO run (user, number, document) VALUES ($0, $1, $2)", user, number, document);
        database.Execute("DELETE FROM run WHERE user = $0 AND number <= $1", user, number - Kept);
    }

    /// Null until there are as many as are kept.
    public static RunDocument? Oldest(Database database, string user)
    {
        using var runs = database.Read("SELECT document FROM run WHERE user = $0 ORDER BY number DESC LIMIT 1 OFFSET $1", user, Kept - 1);
        return runs.Read() ? RunDocument.Read(runs.GetString(0)) : null;
    }

    /// That a build of this version can read.
    public static (string Text, RunDocument Document)? Newest(Database database, string user, int version)
    {
        using var runs = database.Read("SELECT document FROM run WHERE user = $0 ORDER BY number DESC", user);
        while (runs.Read())
            if (RunDocument.Read(runs.GetString(0)) is { } document && document.Version <= version) return (runs.GetString(0), document);
        return null;
    }
}
