using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trovanites.Engine;

/// Content files: a missing, misspelt or wrong member stops the reading and names file and entry.
public static class StrictJson
{
    public static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        NumberHandling = JsonNumberHandling.Strict,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new ColorConverter(), new JsonStringEnumConverter(JsonNamingPolicy.CamelCase, false) },
    };

    /// `file` only names the text in errors.
    public static T Parse<T>(string file, ReadOnlySpan<byte> text)
    {
        if (text.StartsWith("\uFEFF"u8)) text = text[3..];
        try { return JsonSerializer.Deserialize<T>(text, Options) ?? throw new InvalidDataException($"{file}: the file is empty"); }
        catch (JsonException e) { throw new InvalidDataException($"{file}: {e.Path}: {e.Message}", e); }
    }

    public static T Read<T>(string folder, string file) => Parse<T>(file, File.ReadAllBytes(Path.Combine(folder, file)));

    /// For settings that hold without their file, too.
    public static T Read<T>(string folder, string file, T otherwise) => File.Exists(Path.Combine(folder, file)) ? Read<T>(folder, file) : otherwise;
}
