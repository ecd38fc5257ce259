using System.ComponentModel.DataAnnotations;
using System.Text;

namespace Trovanites.Rules;

/// Times in seconds. Players know the build by its `VersionNumber`. A `VersionCode` of 320 or less would run old migrations at every load.
public sealed record GameSettings(
    string VersionNumber, [Range(321, int.MaxValue)] int VersionCode, bool IsEditorMode,
    [Range(0, 10)] float LoadingTweenSpeed, [Range(0, 10)] float WaveWaitDuration, [Range(0, 10)] float EnterLimboDuration,
    GameSettings.RailSettings Rail, [Range(1, 100)] int MaxNameLength, [Base64String] string RServerEncryptionKey = "")
{
    /// Of the envelope in which game and server talk. Without a setting it is the installation's own key, which signs logins in any case.
    public string ServerPassword(string dataFolder) =>
        RServerEncryptionKey == "" ? InstallationKey.Get(dataFolder) : Encoding.UTF8.GetString(Convert.FromBase64String(RServerEncryptionKey));

    public sealed record RailSettings([Range(0.1, 60)] float SpawnInterval, [Range(5, 100)] int MaxOrbs, [Range(0, 60)] float Countdown);
}
