/*
 * Flattens the named parts of a save into one line per value, walking records and lists down to
 * their leaves.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

/// What a save says, value by value: "PLAYER.stage 7".
static class SavedValues
{
    public static JsonNode NewSave => JsonNode.Parse(SaveSystem.Instance.Save()!)!;

    public static string[] Of(JsonNode save, params string[] parts) => [.. parts.SelectMany(part => At(part, save[part]))];

    /// <summary>
    /// {"a":[5]} in PLAYER gives "PLAYER.a[0] 5"; an empty record or list gives no line, and null
    /// gives its place and a blank.
    /// </summary>
    static IEnumerable<string> At(string place, JsonNode? value) => value switch
    {
        JsonObject record => record.SelectMany(v => At($"{place}.{v.Key}", v.Value)),
        JsonArray list => list.SelectMany((v, i) => At($"{place}[{i}]", v)),
        // Time goes on.
        _ => place is "PLAYER.timestamp" or "STAT.careerStats.10" ? [] : [$"{place} {value?.ToJsonString()}"],
    };
}
