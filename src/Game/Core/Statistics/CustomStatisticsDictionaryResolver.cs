/*
 * Writes enumeration values as their numbers, both as plain JSON values and as property names,
 * which JSON requires to be strings. A member with the value 2 becomes 2 or "2".
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trovanites.Game;

/// Dictionary keys are the enumeration's numbers, so names may change without losing saves.
sealed class CustomStatisticsDictionaryResolver<T> : JsonConverter<T> where T : struct, Enum
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => (T)Enum.ToObject(typeof(T), reader.GetInt32());
    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteNumberValue(Convert.ToInt32(value));
    /// <summary>
    /// Enum.Parse takes numbers and names alike, so a key stored as a member's name can be read
    /// too.
    /// </summary>
    public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Enum.Parse<T>(reader.GetString()!);
    public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WritePropertyName(value.ToString("D"));
}
