namespace Trovanites.Game;

/// What of the games service is used.
public sealed record GServiceSetting(
    bool isLoggingEnabled = false, bool isUseAutoLogin = false, bool isUseCloudSave = false, bool isUseCloudSaveEncrypted = false, bool isEnableAuthData = false,
    bool isAutoRetrieveAchv = false, bool isEnableSIWA = true)
{
    sealed class Slot { public GServiceSetting? Instance; }

    public static GServiceSetting Instance => GameEngine.Current.Single<Slot>().Instance ??=
        StrictJson.Read<GServiceSetting>(Application.ContentFolder, "settings/gservice.json", new());

    public static bool isLogging => Instance.isLoggingEnabled;

    /// Only with logging on.
    public static void Tell(string line)
    {
        if (isLogging) Log.Info(line);
    }
}
