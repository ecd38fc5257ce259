namespace Trovanites.Game;

/// Whether the log tells what is asked of the store.
public sealed record IAPSetting(bool isLoggingEnabled = false)
{
    public static IAPSetting Instance => ServiceSettings.Of("iapSettings.json", new IAPSetting());
    public static bool isLogging => Instance.isLoggingEnabled;

    /// Only with logging on.
    public static void Tell(string line)
    {
        if (isLogging) Log.Info(line);
    }
}
