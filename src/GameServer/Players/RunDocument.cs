using System.Text.Json;

namespace Trovanites.GameServer;

/// What the server reads of the game's own save. The rest of it is kept unread. `Receipts` names the requests since the last load whose answers the save contains.
sealed record RunDocument(
    string User, int Version, long Prestige, int Stage, int[] UnlockedHeroes, long[] WornMasks, bool HasFirstPet, string[]? Receipts, bool HasLessonSoul,
    int PassedStage, int[] StagesSetAside)
{
    /// More than anybody reaches: a wrong number mustn't carry sums out of their range.
    const int Most = 1_000_000;

    /// Set aside are those whose claims failed: the road still offers them.
    public bool HasPassed(MilestoneData milestone) => milestone.Stage <= PassedStage && !StagesSetAside.Contains(milestone.Stage);

    /// Null when the text isn't a save.
    public static RunDocument? Read(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            var root = document.RootElement;
            if (root.ValueKind != JsonValueKind.Object) return null;
            var player = Member(root, "PLAYER");
            var road = Member(root, "milestone");
            bool namesStages = Member(road, "passedStage").ValueKind == JsonValueKind.Number;
            JsonElement[] heroes = Items(Member(root, "HEROES"), "heroDatas");
            return new(
                Member(player, "userId").ToString(), Int(root, "VERSION"), Math.Clamp(Long(player, "prestige"), 0, Most), Math.Clamp(Int(player, "stage"), 0, Most),
                [.. heroes.Where(h => Member(h, "isUnlocked").ValueKind == JsonValueKind.True).Select(h => Int(h, "heroId"))],
                [.. heroes.Select(h => Long(h, "maskId")).Where(id => id > 0)],
                Member(Member(Member(root, "PETS"), "petsNotification"), "0").ValueKind == JsonValueKind.Object,
                player.ValueKind == JsonValueKind.Object ? [.. Items(player, "receipts").Select(static i => i.ToString())] : null,
                Member(Member(root, "tutorial"), "fakeArcana").ValueKind == JsonValueKind.True,
                namesStages ? Int(road, "passedStage") : EarlierRoad.StageAt(Int(road, "lastClaim") - 1),
                [.. namesStages ? Items(road, "notClaimStages").Select(static i => i.GetInt32()) : Items(road, "notClaim").Select(static i => EarlierRoad.StageAt(i.GetInt32()))]);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException) { return null; }
    }

    static JsonElement Member(JsonElement from, string name) => from.ValueKind == JsonValueKind.Object && from.TryGetProperty(name, out var found) ? found : default;
    static JsonElement[] Items(JsonElement from, string name) => Member(from, name) is { ValueKind: JsonValueKind.Array } list ? [.. list.EnumerateArray()] : [];
    static int Int(JsonElement from, string name) => (int)Math.Clamp(Long(from, name), int.MinValue, int.MaxValue);
    static long Long(JsonElement from, string name) => Member(from, name) is { ValueKind: JsonValueKind.Number } number ? number.GetInt64() : 0;
}
