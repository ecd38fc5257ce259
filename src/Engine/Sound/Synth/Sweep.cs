using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trovanites.Engine;

/// A value that stays, or moves from one end to the other. In files a number, [from, to] or [from, to, seconds]; without seconds it takes the layer's attack, hold and decay.
[JsonConverter(typeof(Converter))]
readonly record struct Sweep(float From, float To, float Seconds = 0)
{
    public bool Moves => From != To;

    float Share(float time, float length) => Math.Min(1, time / (Seconds > 0 ? Seconds : length));

    public float At(float time, float length) => Moves ? From + (To - From) * Share(time, length) : From;

    /// Equal steps in pitch: for frequencies.
    public float FrequencyAt(float time, float length) => Moves ? From * MathF.Pow(To / From, Share(time, length)) : From;

    sealed class Converter : JsonConverter<Sweep>
    {
        public override Sweep Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number) return new(reader.GetSingle(), reader.GetSingle());
            var ends = reader.TokenType == JsonTokenType.StartArray ? JsonSerializer.Deserialize<float[]>(ref reader, options) : null;
            return ends is { Length: 2 or 3 } ? new(ends[0], ends[1], ends.Length > 2 ? ends[2] : 0) : throw new JsonException("a sweep is a number, [from, to] or [from, to, seconds]");
        }

        public override void Write(Utf8JsonWriter writer, Sweep value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new[] { value.From, value.To, value.Seconds }, options);
    }
}
