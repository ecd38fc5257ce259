namespace Trovanites.Game;

/// Whether the log tells what is asked of the store.
public sealed record IAPSetting(bool isLoggingEnabled = false)
{
    sealed class Slot { public IAPSetting? Instance; }

    public static IAPSetting Instance => GameEngine.Current.Single<Slot>().Instance ??= StrictJson.Read<IAPSetting>(Application.ContentFolder, "settings/iapSettings.json", new());
    public static bool isLogging => Instance.isLoggingEnabled;

    /// Only with logging on.
    public static void Tell(string line)
    {
        if (isLogging) Log.Info(line);
    }
}
