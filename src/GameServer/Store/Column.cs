using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// One field of a record as a column. Numbers and texts are stored as such, dates as ticks, everything else as JSON.
sealed class Column(FieldInfo member)
{
    static readonly JsonSerializerOptions Options = new(WireJson.Options) { RespectNullableAnnotations = true };

    readonly Type type = Nullable.GetUnderlyingType(member.FieldType) ?? member.FieldType;

    public string Name => member.Name;
    public string Declaration => $"\"{Name}\" {(type == typeof(double) || type == typeof(float) ? "REAL" : IsInteger ? "INTEGER" : "TEXT")}";

    bool IsInteger => type.IsEnum || type == typeof(bool) || type == typeof(int) || type == typeof(long) || type == typeof(DateTime);

    public object? Get(object row) => member.GetValue(row) switch
    {
        null => null,
        string text => text,
        DateTime date => date.Ticks,
        float or double => Convert.ToDouble(member.GetValue(row)),
        var value when IsInteger => Convert.ToInt64(value),
        var value => JsonSerializer.Serialize(value, type, WireJson.Options),
    };

    /// What can't be read leaves the field's default: one bad value mustn't keep the player out.
    public void Set(object row, object stored)
    {
        // A column newer than the row.
        if (stored is DBNull) return;
        try { member.SetValue(row, Read(stored)); }
        catch (Exception e) { RulesHost.Warn($"Game server: {member.DeclaringType!.Name}.{Name} can't be read: {e.Message}"); }
    }

    object? Read(object stored) => stored switch
    {
        long ticks when type == typeof(DateTime) => new DateTime(ticks, DateTimeKind.Utc),
        long number when type.IsEnum && !Enum.IsDefined(type, Convert.ChangeType(number, Enum.GetUnderlyingType(type))) =>
            throw new InvalidCastException($"{number} is no {type.Name}"),
        long number when type.IsEnum => Enum.ToObject(type, number),
        long or double => Convert.ChangeType(stored, type),
        string text when type != typeof(string) => ReadJson(text),
        _ => stored,
    };

    object? ReadJson(string text)
    {
        if (JsonNode.Parse(text) is not { } node || JsonGaps.Find(node, type) != null) throw new JsonException("Something is missing");
        return node.Deserialize(type, Options);
    }
}
