/*
 * Lets a dictionary with keys of any type pass through System.Text.Json, as an object with two
 * parallel lists. The attribute on the class builds a Converter for the dictionary's own key and
 * value types, and that goes through the private Lists record both ways.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trovanites.Game;

/// Is written as two lists: its keys, and their values in the same order.
[AsLists]
public sealed class SerializedDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    /// <summary>
    /// The parameter names give the JSON property names, so renaming one would miss the data in
    /// existing saves.
    /// </summary>
    sealed record Lists(List<TKey> keyData, List<TValue> valueData);

    internal sealed class Converter : JsonConverter<SerializedDictionary<TKey, TValue>>
    {
        public override SerializedDictionary<TKey, TValue> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var read = new SerializedDictionary<TKey, TValue>();
            var lists = JsonSerializer.Deserialize<Lists>(ref reader, options);
            // A missing list counts as empty, and Zip stops at the shorter one: keys [a, b, c]
            // with values [1, 2] give a and b. Of duplicate keys the last one wins.
            foreach (var (key, value) in (lists?.keyData ?? []).Zip(lists?.valueData ?? [])) read[key] = value;
            return read;
        }

        public override void Write(Utf8JsonWriter writer, SerializedDictionary<TKey, TValue> value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new Lists([.. value.Keys], [.. value.Values]), options);
    }
}

[AttributeUsage(AttributeTargets.Class)]
sealed class AsListsAttribute : JsonConverterAttribute
{
    /// <summary>
    /// Converter is nested in a generic class and so takes the same two type arguments as the
    /// dictionary.
    /// </summary>
    public override JsonConverter CreateConverter(Type dictionary) =>
        (JsonConverter)Activator.CreateInstance(typeof(SerializedDictionary<,>.Converter).MakeGenericType(dictionary.GetGenericArguments()))!;
}
