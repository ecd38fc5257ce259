/*
 * Holds the switches that GameAgent and LocalGames consult for automatic sign-in, cloud saving,
 * auth data and logging. Instance asks ServiceSettings for gservice.json at each use and hands
 * over the record's defaults.
 */
namespace Trovanites.Game;

/// What of the games service is used.
public sealed record GServiceSetting(
    bool isLoggingEnabled = false, bool isUseAutoLogin = false, bool isUseCloudSave = false, bool isUseCloudSaveEncrypted = false, bool isEnableAuthData = false,
    bool isAutoRetrieveAchv = false, bool isEnableSIWA = true)
{
    public static GServiceSetting Instance => ServiceSettings.Of("gservice.json", new GServiceSetting());
    public static bool isLogging => Instance.isLoggingEnabled;

    /// Only with logging on.
    public static void Tell(string line)
    {
        if (isLogging) Log.Info(line);
    }
}
