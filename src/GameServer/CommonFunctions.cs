namespace Trovanites.GameServer;

/// Functions that work without a user.
sealed class CommonFunctions(Request request)
{
    const int LogSize = 1 << 20, LineLength = 4000;

    /// The player's moments are settled by it here, too, as the game does with the answer.
    [Answers("getServerTime")]
    public DateTime GetServerTime() => request.User is not { } user ? request.Server.Now : request.Server.Store.Change(user, player =>
    {
        var turn = new Turn(request.Server, player);
        turn.SettleTheClock();
        return turn.Now;
    });

    /// Errors of the game, for whoever looks into a complaint. Never fails, and forgets the older half when the file is full.
    [Answers("addErrorLog")]
    public void AddErrorLog(string? message, int? severity, int? version)
    {
        string path = Path.Combine(request.Server.Folder, "errors.log");
        string line = $"{request.Server.Now:u} [{version}] ({severity}) {message?.ReplaceLineEndings(" | ")}";
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > LogSize - LineLength * 4 })
            {
                string[] lines = File.ReadAllLines(path);
                File.WriteAllLines(path, lines[(lines.Length / 2)..]);
            }
            File.AppendAllText(path, line[..Math.Min(line.Length, LineLength)] + "\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { RulesHost.Warn($"Game server: the error log can't be written: {e.Message}"); }
    }
}
