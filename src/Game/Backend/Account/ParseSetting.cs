namespace Trovanites.Game;

/// One backend that the game can talk to.
public sealed record ParseServerSet(string name = "", string server = "", string appId = "", string clientKey = "");

/// The known backends, and whether calls are logged.
public sealed record ParseSetting(ParseServerSet[] serverSets, string debugServerSet, string releaseServerSet, bool finalLogEnabled)
{
#if DEBUG
    const bool IsDevelopmentBuild = true;
#else
    const bool IsDevelopmentBuild = false;
#endif

    public static ParseSetting Instance => ServiceSettings.Of("parseSettings.json", new ParseSetting([], "", "", false));
    public static bool isLogging => Instance.finalLogEnabled;
    public static ParseServerSet CurrentServerSet => Instance.Find(IsDevelopmentBuild);

    internal ParseServerSet Find(bool isDevelopmentBuild)
    {
        string wanted = isDevelopmentBuild ? debugServerSet : releaseServerSet;
        if (Array.Find(serverSets, s => s.name == wanted) is { } found) return found;
        Log.Warning("[ParseAgent]Parse Server Set not found!");
        return new();
    }
}
