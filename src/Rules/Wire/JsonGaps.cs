using System.Reflection;
using System.Text.Json.Nodes;

namespace Trovanites.Rules;

/// Something missing among others, which the JSON reader lets pass.
public static class JsonGaps
{
    /// Where it stands, as in "['heroes']['2']".
    public static string? Find(JsonNode node, Type type) => Find(node, type, null);

    /// `list`: the field that holds it, when it is a list or dictionary.
    static string? Find(JsonNode node, Type type, FieldInfo? list)
    {
        var items = type.GetElementType() ?? type.GetGenericArguments().LastOrDefault();
        var members = node is JsonArray array ? array.Select(static (item, i) => ($"{i}", item)) : node is JsonObject record ? record.Select(static m => (m.Key, m.Value)) : [];
        foreach (var (name, member) in members)
        {
            if (member == null && items != null && !HasEmptyPlaces(list)) return $"['{name}']";
            var field = items == null ? type.GetField(name) : list;
            if (member != null && (items ?? field?.FieldType) is { } inner && Find(member, inner, field) is { } place) return $"['{name}']{place}";
        }
        return null;
    }

    /// As the team has.
    static bool HasEmptyPlaces(FieldInfo? list) => list != null
        && new NullabilityInfoContext().Create(list) is var info && (info.ElementType ?? info.GenericTypeArguments[^1]).ReadState == NullabilityState.Nullable;
}
