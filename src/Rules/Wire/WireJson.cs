using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Rules;

/// How records are saved and travel between the game and its server: keys are the field names, enumerations are numbers.
public static class WireJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new CustomDateTimeConverter() },
    };

    public static JsonNode? ToNode<T>(T value) => JsonSerializer.SerializeToNode(value, Options);
    public static string ToText<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// Reads a record out of a save or an answer. Throws a `JsonException` when it has another form.
    public static T? To<T>(this JsonNode? node) => node.Deserialize<T>(Options);
}
