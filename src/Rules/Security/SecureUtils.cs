/*
 * Packs values into encrypted JSON text and unpacks them again. Encrypting goes from a dictionary
 * through WireJson.Options to ISec.EncryptS, and decrypting takes the same way back, so both ends
 * need the same key and matching options. Text that can't be decrypted gives an empty string or a
 * default value, not an exception. Each call makes its own ISec, so calls share no state here.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Rules;

/// The envelope in which sensitive cloud calls travel: JSON, encrypted to text.
public static class SecureUtils
{
    public static string Encrypt(string encryptionKey, string rawString) => new ISec(encryptionKey).EncryptS(rawString);

    public static string EncryptDictionary(string encryptionKey, IReadOnlyDictionary<string, object?> valueParams) =>
        Encrypt(encryptionKey, JsonSerializer.Serialize(valueParams, WireJson.Options));

    public static Dictionary<string, object?> EncryptCloudCodeParams(string encryptionKey, IReadOnlyDictionary<string, object?> valueParams) =>
        new() { ["encryptedParams"] = EncryptDictionary(encryptionKey, valueParams) };

    /// <summary>
    /// The result of TryDecryptS is dropped, so an empty string means either failure or an
    /// encrypted empty text.
    /// </summary>
    public static string Decrypt(string encryptionKey, string? encrytedString)
    {
        new ISec(encryptionKey).TryDecryptS(encrytedString, out string text);
        return text;
    }

    /// <summary>
    /// Only failed decryption gives the default; text that decrypts but isn't fitting JSON throws a
    /// JsonException.
    /// </summary>
    public static T? DecryptAndDeserialize<T>(string encryptionKey, string? encryptedSerializedString) =>
        new ISec(encryptionKey).TryDecryptS(encryptedSerializedString, out string text) ? JsonSerializer.Deserialize<T>(text, WireJson.Options) : default;

    public static Dictionary<string, object?>? DecryptDictionary(string encryptionKey, string? encryptedString) =>
        DecryptAndDeserialize<JsonObject>(encryptionKey, encryptedString) is { } read ? Plain(read) : null;

    public static List<Dictionary<string, object?>>? DecryptDictionaryList(string encryptionKey, string? encryptedString) =>
        DecryptAndDeserialize<List<JsonObject>>(encryptionKey, encryptedString)?.ConvertAll(Plain);

    /// <summary>
    /// Nested values stay JsonNodes, so callers must not expect plain dictionaries inside. A number
    /// 5 becomes a long, 5.5 a double.
    /// </summary>
    static Dictionary<string, object?> Plain(JsonObject read) => read.ToDictionary(static e => e.Key, static e => PlainValue(e.Value));

    /// Texts, truth values and numbers as such; objects and arrays stay JSON.
    static object? PlainValue(JsonNode? node) => node?.GetValueKind() switch
    {
        null => null,
        JsonValueKind.String => node.GetValue<string>(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        JsonValueKind.Number => node.AsValue().TryGetValue(out long whole) ? whole : (object)node.GetValue<double>(),
        _ => node,
    };
}
