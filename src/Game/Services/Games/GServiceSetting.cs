namespace Trovanites.Game;

/// What of the games service is used.
public sealed record GServiceSetting(
    bool isLoggingEnabled, bool isUseAutoLogin, bool isUseCloudSaveEncrypted, bool isEnableAuthData, bool isAutoRetrieveAchv, bool isEnableSIWA)
{
    sealed class Slot { public GServiceSetting? Instance; }

    public static GServiceSetting Instance => GameEngine.Current.Single<Slot>().Instance ??= StrictJson.Read<GServiceSetting>(Application.ContentFolder, "settings/gservice.json");
    public static bool isLogging => Instance.isLoggingEnabled;
}
