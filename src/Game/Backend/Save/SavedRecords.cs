/*
 * Repairs a save document in place. Mend reads each known part strictly as its type, and OddValue
 * gives the path of the first thing that doesn't fit. Replace walks that path in the document and
 * in the earlier save side by side, then puts in the earlier value or removes the odd one. This
 * repeats until the part reads without complaint or is gone.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Trovanites.Game;

/// An odd value costs that value, never its part of the save. It comes from the save before, or begins anew.
static partial class SavedRecords
{
    /// <summary>
    /// A copy, so the stricter rules don't reach the shared options. Null in a member that isn't
    /// nullable now raises an error too.
    /// </summary>
    static readonly JsonSerializerOptions Strict = new(WireJson.Options) { RespectNullableAnnotations = true, Converters = { new Finite<float>(), new Finite<double>() } };

    /// What the parts are read as. CLIENT_VERSION isn't read but kept, whatever it holds.
    static readonly Dictionary<string, Type> types = new()
    {
        [SaveSystem.SAVEKEY_VERSION] = typeof(int),
        [PlayerManager.SAVEKEY_LOCAL] = typeof(PlayerLocalSaveData),
        [HeroesManager.SAVEKEY_LOCAL] = typeof(HeroesLocalSaveData),
        [RunesManager.SAVEKEY_LOCAL] = typeof(RunesManager.RunesLocalSaveData),
        [PerksManager.SAVEKEY_LOCAL] = typeof(PerksManager.PerksLocalSaveData),
        [PowerUpManager.SAVEKEY_LOCAL] = typeof(PowerUpManager.PowerUpLocalSaveData),
        [MidasManager.SAVEKEY_LOCAL] = typeof(MidasManager.MidasLocalSaveData),
        [MissionManager.SAVEKEY_LOCAL] = typeof(MissionManager.MissionLocalSaveData),
        [InboxManager.SAVE_KEY] = typeof(InboxManager.InboxLocalSaveData),
        [GodsManager.SAVEKEY_LOCAL] = typeof(GodsManager.GodsLocalSaveData),
        [PetsManager.SAVEKEY_LOCAL] = typeof(PetsManager.PetsLocalSaveData),
        [ShopManager.SAVEKEY_SERVER] = typeof(ShopManager.ShopLocalSaveData),
        [MilestoneManager.SAVEKEY_SERVER] = typeof(MilestoneManager.MilestoneServerSaveData),
        [EventTournamentManager.SAVE_KEY] = typeof(EventTournamentManager.EventTournamentLocalSaveData),
        [TutorialManager.SAVEKEY] = typeof(TutorialLocalSaveData),
        [StatisticsManager.SAVEKEY] = typeof(StatisticsManager.StatisticsLocalSaveData),
        [EventsManager.SAVE_KEY] = typeof(EventsManager.EventsLocalSaveData),
        [AnalyticsManager.SAVEKEY] = typeof(AnalyticsManager.AnalyticsLocalSaveData),
        [AdManager.SAVEKEY] = typeof(AdManager.AdsLocalSaveData),
    };

    /// More than a number holds is read as infinite, and couldn't be saved any more.
    sealed class Finite<T> : JsonConverter<T> where T : struct, INumberBase<T>
    {
        /// <summary>
        /// As a float, 1e39 becomes infinite and is refused; as a double it passes. The bare
        /// JsonException gets its path from the serializer, and OddValue needs that path.
        /// </summary>
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number && T.CreateSaturating(reader.GetDouble()) is var number && T.IsFinite(number) ? number : throw new JsonException();

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    /// True if something had to be replaced.
    public static bool Mend(JsonObject document, JsonObject? earlier)
    {
        // Holds part key and path together, since the same path can occur in two parts.
        var mended = new HashSet<string>();
        foreach (var (key, type) in types)
            while (document[key] is { } part && OddValue(part, type) is { } place)
            {
                Log.Warning($"The save's {key} holds an odd value at {place}");
                // Whatever was odd before too is left out.
                bool isFirst = mended.Add(key + place);
                // For "$.heroes[2].level" the steps are the key, "heroes", "2" and "level". Only
                // one of the two groups matches at a time and the other is empty, so joining them
                // gives the name. A bare "$" leaves just the key, which means the whole part.
                string[] steps = [key, .. Steps().Matches(place).Select(static m => m.Groups[1].Value + m.Groups[2].Value)];
                // Dropping the whole part when the place can't be found keeps the loop from
                // meeting the same fault forever.
                if (!Replace(document, steps, isFirst ? earlier : null)) document.Remove(key);
            }
        return mended.Count > 0;
    }

    /// Where it stands, as in "$.heroes[2].level".
    static string? OddValue(JsonNode part, Type type)
    {
        try
        {
            // The result is thrown away: only the exception matters. JsonGaps looks at a part only
            // once it can be read.
            part.Deserialize(type, Strict);
            return JsonGaps.Find(part, type);
        }
        catch (JsonException e) { return e.Path ?? "$"; }
    }

    /// False if there is nothing at this place.
    static bool Replace(JsonNode? holder, ReadOnlySpan<string> steps, JsonNode? earlier)
    {
        // Stops one step early, so that holder is the record or list that contains the odd value.
        for (; steps.Length > 1; steps = steps[1..]) (holder, earlier) = (Member(holder, steps[0]), Member(earlier, steps[0]));
        // Cloned because a JSON node can have only one parent.
        var better = Member(earlier, steps[0])?.DeepClone();
        if (holder is JsonObject record)
        {
            // False if the name is absent, and Mend then drops the part.
            if (better == null) return record.Remove(steps[0]);
            record[steps[0]] = better;
            return true;
        }
        if (holder is not JsonArray list || !int.TryParse(steps[0], out int index) || index >= list.Count) return false;
        // Later entries move up by one, so paths found before no longer hold. Mend looks for the
        // next one afresh.
        if (better == null) list.RemoveAt(index);
        else list[index] = better;
        return true;
    }

    /// <summary>
    /// Null for a missing name, an index past the end or a plain value, so a broken path needs no
    /// test on the way.
    /// </summary>
    static JsonNode? Member(JsonNode? holder, string step) => holder switch
    {
        JsonObject record => record[step],
        JsonArray list when int.TryParse(step, out int index) && index < list.Count => list[index],
        _ => null,
    };

    /// <summary>
    /// The first form takes names after a dot, the second takes what stands in brackets, with or
    /// without quotes: "['a.b']" gives "a.b" as one step.
    /// </summary>
    [GeneratedRegex(@"\.([^.\[]+)|\['?(.+?)'?\]")]
    private static partial Regex Steps();
}
