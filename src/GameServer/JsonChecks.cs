using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// What is never right in JSON that comes from outside, though it can be parsed.
static class JsonChecks
{
    static readonly JsonDocumentOptions EachKeyOnce = new() { AllowDuplicateProperties = false };

    /// Throws a `JsonException` for anything but an object.
    public static JsonObject ParseObject(string text) => JsonNode.Parse(text, documentOptions: EachKeyOnce) as JsonObject ?? throw new JsonException("This is no object");

    /// Lists have no gaps. In objects a missing value is the reader's business.
    public static bool HasNullItem(this JsonNode node) => node switch
    {
        JsonArray list => list.Any(i => i?.HasNullItem() != false),
        JsonObject record => record.Any(p => p.Value?.HasNullItem() == true),
        _ => false,
    };
}
