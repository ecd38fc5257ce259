/*
 * Writes values as text such as 1.234000E+3 and as JSON with two short members. The text form
 * follows the current culture and cuts digits, so it is for reading; the JSON form keeps both
 * stored parts, and reading passes them through the constructor.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trovanites.Rules;

public readonly partial struct BigFloat
{
    /// <summary>
    /// A negative exponent brings its own minus sign, so its prefix has none: 5E-3.
    /// </summary>
    public const string POSITIVE_EXPONENT_PREFIX = "E+", NEGATIVE_EXPONENT_PREFIX = "E";

    /// <summary>
    /// The index is the number of decimals, so the length of this table sets the limit that
    /// ToString checks.
    /// </summary>
    static readonly string[] decimalStrings = ["0", "0.0", "0.00", "0.000", "0.0000", "0.00000", "0.000000", "0.0000000", "0.00000000"];

    public override string ToString() => ToString(DEFAULT_TOSTRING_DECIMALS);

    public string ToString(int decimals)
    {
        if (decimals < 0) throw new ArgumentOutOfRangeException(nameof(decimals), "Decimals cannot be negative!");
        int most = decimalStrings.Length - 1;
        if (decimals > most) throw new ArgumentOutOfRangeException(nameof(decimals), $"Decimals cannot be more than {most}");
        // Sign, digits, prefix and the longest exponent take about 24 characters, so both parts
        // fit.
        Span<char> text = stackalloc char[32];
        significand.TryFormat(text, out int length, decimalStrings[decimals]);
        string prefix = exponent >= 0 ? POSITIVE_EXPONENT_PREFIX : NEGATIVE_EXPONENT_PREFIX;
        text[length..].TryWrite($"{prefix}{exponent}", out int rest);
        return new(text[..(length + rest)]);
    }

    /// {"s": significand, "e": exponent}
    public sealed class BigFloatJsonSerializer : JsonConverter<BigFloat>
    {
        public readonly record struct BigFloatSerialized([property: JsonPropertyName("s")] float S, [property: JsonPropertyName("e")] int E);

        public override BigFloat Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            try
            {
                // The caller's options are not passed on; the attributes fix the names. A missing
                // member reads as 0, and a stored 12 with exponent 3 comes out as 1.2E4.
                var stored = JsonSerializer.Deserialize<BigFloatSerialized>(ref reader);
                return new(stored.S, stored.E);
            }
            // Without a place of its own it gets the whole one.
            catch (JsonException e) { throw new JsonException(null, e); }
        }

        public override void Write(Utf8JsonWriter writer, BigFloat value, JsonSerializerOptions options)
        {
            // The member names must match those of BigFloatSerialized, or stored values could not
            // be read back.
            writer.WriteStartObject();
            writer.WriteNumber("s", value.significand);
            writer.WriteNumber("e", value.exponent);
            writer.WriteEndObject();
        }
    }
}
