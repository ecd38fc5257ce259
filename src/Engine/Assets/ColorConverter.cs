/*
 * Lets System.Text.Json read and write a Color as one hex string; StrictJson lists it among its
 * converters, so colours in content records pass through here.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trovanites.Engine;

/// "#RRGGBB" or "#RRGGBBAA".
sealed class ColorConverter : JsonConverter<Color>
{
    public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.String && Color.TryHex(reader.GetString(), out var color) ? color : throw new JsonException("a colour is \"#RRGGBB\" or \"#RRGGBBAA\"");

    public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToHex());
}
