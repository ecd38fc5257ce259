using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Trovanites.Rules;

/// Reads JSON into records by the names of their constructor's parameters. Goes on after a fault, so that one start shows them all.
public sealed class SettingsReader(string contentFolder)
{
    public List<string> Faults { get; } = [];

    /// Null when something was wrong.
    public T? Read<T>(string file) where T : class
    {
        string path = Path.Combine(contentFolder, "settings", file + ".json");
        int before = Faults.Count;
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(path), new() { AllowDuplicateProperties = false });
            object? value = Record(json.RootElement, typeof(T), file + ".json:");
            return Faults.Count == before ? (T?)value : null;
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            Faults.Add($"{file}.json: {fault.Message}");
            return null;
        }
    }

    object? Fault(string place, string text)
    {
        Faults.Add($"{place} {text}");
        return null;
    }

    object? Value(JsonElement json, Type type, string place, IEnumerable<ValidationAttribute> bounds)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ImmutableArray<>)) return List(json, type.GenericTypeArguments[0], place, bounds);
        if (type == typeof(SkillFields)) return json.ValueKind == JsonValueKind.Object ? new SkillFields(json.Clone()) : Fault(place, "must be an object");
        if (type.IsClass && type != typeof(string)) return Record(json, type, place);
        if (!TryLeaf(json, type, out object? value)) return Fault(place, Misfit(json, type));
        foreach (var bound in bounds) if (!bound.IsValid(value)) Fault(place, bound.FormatErrorMessage(json.GetRawText()));
        return value;
    }

    internal static bool TryLeaf(JsonElement json, Type type, out object? value)
    {
        value = null;
        if (type.IsEnum) return json.ValueKind == JsonValueKind.String && Enum.IsDefined(type, json.GetString()!) && Enum.TryParse(type, json.GetString(), out value);
        try { value = json.Deserialize(type); } catch (JsonException) { }
        return value is not (null or double.PositiveInfinity or double.NegativeInfinity or float.PositiveInfinity or float.NegativeInfinity);
    }

    internal static string Misfit(JsonElement json, Type type) => $"{json.GetRawText()} is no {Describe(type)}";

    static string Describe(Type type)
    {
        if (type.IsEnum) return type.Name;
        if (type == typeof(string)) return "text";
        if (type == typeof(bool)) return "true or false";
        return type == typeof(int) || type == typeof(long) ? "whole number" : "number";
    }

    object? List(JsonElement json, Type item, string place, IEnumerable<ValidationAttribute> bounds)
    {
        if (json.ValueKind != JsonValueKind.Array) return Fault(place, "must be a list");
        var items = Array.CreateInstance(item, json.GetArrayLength());
        var ofList = bounds.Where(b => b is LengthAttribute or MinLengthAttribute).ToList();
        foreach (var bound in ofList) if (!bound.IsValid(items)) Fault(place, bound.FormatErrorMessage("the list"));
        int i = 0;
        foreach (var element in json.EnumerateArray())
        {
            if (Value(element, item, $"{place}[{i}]", bounds.Except(ofList)) is { } value) items.SetValue(value, i);
            i++;
        }
        return ToImmutable(items, item);
    }

    static object ToImmutable(Array items, Type item) =>
        typeof(ImmutableCollectionsMarshal).GetMethod(nameof(ImmutableCollectionsMarshal.AsImmutableArray))!.MakeGenericMethod(item).Invoke(null, [items])!;

    object? Record(JsonElement json, Type type, string place)
    {
        if (json.ValueKind != JsonValueKind.Object) return Fault(place, "must be an object");
        int before = Faults.Count;
        var parameters = type.GetConstructors()[0].GetParameters();
        var known = parameters.Select(p => JsonNamingPolicy.CamelCase.ConvertName(p.Name!)).ToArray();
        foreach (var property in json.EnumerateObject())
            if (!known.Contains(property.Name)) Fault(place, $"doesn't know '{property.Name}'");
        var values = parameters.Select((p, i) => json.TryGetProperty(known[i], out var value)
            ? Value(value, p.ParameterType, $"{place}{(place[^1] == ':' ? " " : ".")}{known[i]}", p.GetCustomAttributes<ValidationAttribute>())
            : Absent(p, place, known[i])).ToArray();
        return Faults.Count == before ? type.GetConstructors()[0].Invoke(values) : null;
    }

    object? Absent(ParameterInfo parameter, string place, string name)
    {
        if (!parameter.HasDefaultValue) return Fault(place, $"lacks '{name}'");
        var type = parameter.ParameterType;
        bool isList = type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ImmutableArray<>);
        return isList ? ToImmutable(Array.CreateInstance(type.GenericTypeArguments[0], 0), type.GenericTypeArguments[0]) : parameter.DefaultValue;
    }
}
