using System.Reflection;
using System.Text.Json;

namespace Trovanites.GameServer;

/// One field of a record as a column. Numbers, texts and dates are stored as such, everything else as JSON.
sealed class Column(FieldInfo member)
{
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

    public void Set(object row, object stored)
    {
        // A column newer than the row: the field keeps its default.
        if (stored is DBNull) return;
        member.SetValue(row, stored switch
        {
            long ticks when type == typeof(DateTime) => new DateTime(ticks, DateTimeKind.Utc),
            long number when type.IsEnum => Enum.ToObject(type, number),
            long or double => Convert.ChangeType(stored, type),
            string text when type != typeof(string) => JsonSerializer.Deserialize(text, type, WireJson.Options),
            _ => stored,
        });
    }
}
