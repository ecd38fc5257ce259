/*
 * Keeps two ends that Draw turns into one number, and lets a single number stand for a range with
 * equal ends, both in code and in JSON.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trovanites.Engine;

/// A value drawn between two ends. In files a number or [from, to].
[JsonConverter(typeof(Converter))]
public readonly record struct ValueRange(float From, float To)
{
    public static implicit operator ValueRange(float value) => new(value, value);
    public static implicit operator ValueRange((float From, float To) ends) => new(ends.From, ends.To);

    /// <summary>
    /// Equal ends return at once, so a fixed value takes nothing from the random source.
    /// </summary>
    internal float Draw(RandomSource random) => From == To ? From : random.Range(From, To);

    sealed class Converter : JsonConverter<ValueRange>
    {
        public override ValueRange Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number) return reader.GetSingle();
            if (JsonSerializer.Deserialize<float[]>(ref reader, options) is [var from, var to]) return (from, to);
            throw new JsonException("a range is a number or [from, to]");
        }

        /// <summary>
        /// Equal ends are written as a pair too: 2 becomes [2, 2], which Read turns back into the
        /// same range.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, ValueRange value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new[] { value.From, value.To }, options);
    }
}
