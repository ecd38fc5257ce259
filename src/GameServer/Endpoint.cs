/*
 * Finds methods marked with AnswersAttribute and calls them with arguments read from a JSON
 * request. In builds the table from request name to Endpoint, and each Endpoint works out its keys
 * once, from the method's parameters. Answer then reads the values in that order and invokes the
 * method on an owner supplied by the caller.
 */
using System.ComponentModel.DataAnnotations;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// Names the request that a method answers. The method's parameters are the request's keys.
[AttributeUsage(AttributeTargets.Method)]
sealed class AnswersAttribute(string name) : Attribute
{
    public string Name => name;
}

/// Binds requests to methods, refusing those with a missing key, a wrong type or an impossible number.
sealed class Endpoint
{
    sealed record Key(string Name, Type Type, bool IsOptional, RangeAttribute Bounds);

    /// <summary>
    /// Applies to numbers whose parameter has no Range of its own: -1 is refused, 0 passes.
    /// </summary>
    static readonly RangeAttribute NotNegative = new(0, double.MaxValue);

    readonly MethodInfo method;
    readonly Key[] keys;

    Endpoint(MethodInfo method)
    {
        this.method = method;
        var nullability = new NullabilityInfoContext();
        // A nullable number is read as its plain type, and nullability makes a key optional, for
        // `int?` and `string?` alike.
        keys = [.. method.GetParameters().Select(p => new Key(p.Name!, Nullable.GetUnderlyingType(p.ParameterType) ?? p.ParameterType,
            nullability.Create(p).WriteState == NullabilityState.Nullable, p.GetCustomAttribute<RangeAttribute>() ?? NotNegative))];
    }

    /// <summary>
    /// Two methods with the same request name make ToDictionary throw.
    /// </summary>
    public static Dictionary<string, Endpoint> In(params IEnumerable<Type> types) => types
        .SelectMany(t => t.GetMethods(BindingFlags.Public | BindingFlags.Instance))
        .Where(m => m.IsDefined(typeof(AnswersAttribute)))
        .ToDictionary(m => m.GetCustomAttribute<AnswersAttribute>()!.Name, m => new Endpoint(m));

    public Type Owner => method.DeclaringType!;

    /// <summary>
    /// Without DoNotWrapExceptions a Refusal would arrive inside a TargetInvocationException, and
    /// the callers' catch clauses would miss it.
    /// </summary>
    public object? Answer(object owner, JsonObject request) =>
        method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, [.. keys.Select(k => Read(k, request[k.Name]))], null);

    static object? Read(Key key, JsonNode? value)
    {
        // A missing key and an explicit null both arrive as null here.
        if (value == null) return key.IsOptional ? null : throw Refusal.Invalid;
        object? read;
        Refusal.Unless(JsonGaps.Find(value, key.Type) == null);
        try { read = value.Deserialize(key.Type, WireJson.Options); }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException) { throw Refusal.Invalid; }
        Refusal.Unless(read is int or long or float or double ? key.Bounds.IsValid(read) : read != null);
        return read;
    }
}
