using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Times in seconds. A `VersionCode` of 315 or less would run old migrations at every load.
public sealed record GameSettings(
    [Range(316, int.MaxValue)] int VersionCode, bool IsEditorMode,
    [Range(0, 10)] float LoadingTweenSpeed, [Range(0, 10)] float WaveWaitDuration, [Range(0, 10)] float EnterLimboDuration,
    GameSettings.RailSettings Rail, [Range(1, 100)] int MaxNameLength)
{
    public sealed record RailSettings([Range(0.1, 60)] float SpawnInterval, [Range(5, 100)] int MaxOrbs, [Range(0, 60)] float Countdown);
}
