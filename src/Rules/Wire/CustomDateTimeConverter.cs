/*
 * Reads and writes dates so that the game only meets `DateTime` values of kind UTC. Both
 * directions pass through `Utc`, whatever form the date came in.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trovanites.Rules;

/// Dates travel as ISO 8601 texts in UTC; the server may also send {"__type": "Date", "iso": text}.
public sealed class CustomDateTimeConverter : JsonConverter<DateTime>
{
    /// <summary>
    /// A text that is no date fails in `GetDateTime`; an object needs both members to be right, or
    /// it ends in a `JsonException`.
    /// </summary>
    public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartObject) return Utc(reader.GetDateTime());
        // Takes in the whole object and leaves the reader at its end, where the serializer expects
        // a converter to stop.
        using var document = JsonDocument.ParseValue(ref reader);
        return document.RootElement.TryGetProperty("__type", out var type) && type.ToString() == "Date"
            && document.RootElement.TryGetProperty("iso", out var iso) && iso.ValueKind == JsonValueKind.String && iso.TryGetDateTime(out var date)
            ? Utc(date) : throw new JsonException("This object is no date");
    }

    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => writer.WriteStringValue(Utc(value));

    /// <summary>
    /// Only local times are shifted. One without a zone is taken as UTC already: "12:00:00" stays
    /// 12:00, while "12:00:00+02:00" is read as local time and becomes 10:00 UTC.
    /// </summary>
    static DateTime Utc(DateTime date) => date.Kind == DateTimeKind.Local ? date.ToUniversalTime() : DateTime.SpecifyKind(date, DateTimeKind.Utc);
}
