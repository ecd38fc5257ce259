using System.Text.Encodings.Web;
using System.Text.Json;

namespace Trovanites.Rules;

/// How records travel between the game and its server: keys are the field names, enumerations are numbers.
public static class WireJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new CustomDateTimeConverter() },
    };
}
