using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Trovanites.Game;

/// Catches what a tracked link brings: a type and its value, as in "gift, FIRST-SPARK". `DeeplinkManager` takes it from here and keeps it until the gift is claimed.
public sealed partial class AppsFlyerAgent : MonoSingleton<AppsFlyerAgent>, IConversionReceiver
{
    public readonly record struct DeeplinkData(string type, string value);

    /// Logs what the service tells.
    public bool isDebug;

    const string ValueKey = "deep_link_value";

    public string DeeplinkValue { get; private set; } = "";

    [GeneratedRegex(@"(\w+?)\s*,\s*(.+)")] private static partial Regex rgxDeeplinkData();

    public bool HasDeeplinkData => DeeplinkValue != "";
    public void ClearDeeplinkData() => DeeplinkValue = "";

    /// Both are empty when the value has another form.
    public DeeplinkData GetDeeplinkData()
    {
        var parts = rgxDeeplinkData().Match(DeeplinkValue);
        return new(parts.Groups[1].Value, parts.Groups[2].Value);
    }

    protected override void OnStart() => Outside.Ask(() => CurrentGame.Attribution.Start(this));

    void Tell(string line)
    {
        if (isDebug) Log.Info(line);
    }

    void Take(JsonObject? data)
    {
        if (data?[ValueKey] is JsonValue value) DeeplinkValue = value.ToString();
    }

    /// Only a first launch tells something new.
    public void onConversionDataSuccess(string conversionData)
    {
        Tell("didReceiveConversionData = " + conversionData);
        var data = SavedText.Read(conversionData);
        if (data?["is_first_launch"] is JsonValue first && first.TryGetValue(out bool isFirst) && isFirst) Take(data);
    }

    public void onAppOpenAttribution(string attributionData)
    {
        Tell("onAppOpenAttribution = " + attributionData);
        Take(SavedText.Read(attributionData));
    }

    public void onConversionDataFail(string error) => Tell("didReceiveConversionDataWithError: " + error);
    public void onAppOpenAttributionFailure(string error) => Tell("onAppOpenAttributionFailure: " + error);
}
