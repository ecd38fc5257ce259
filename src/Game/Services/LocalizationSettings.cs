/*
 * Reads the language settings from a JSON file in the content folder, once per folder, and turns
 * language codes into LanguageCode. The static properties read through Instance, so they follow
 * the current content folder.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Trovanites.Game;

public sealed class LocalizationSettings
{
    static readonly ConcurrentDictionary<string, LocalizationSettings> Known = new();

    /// The first sheet is the default one.
    public string[] sheetTitles { get; init; } = [];
    public bool useSystemLanguagePerDefault { get; init; } = true;
    public string defaultLangCode { get; init; } = "EN";

    /// Without a file all is as above.
    public static LocalizationSettings Instance => Known.GetOrAdd(Application.ContentFolder, static folder =>
    {
        string file = Path.Combine(folder, "texts", "LocalizationSettings.json");
        return File.Exists(file) ? JsonSerializer.Deserialize<LocalizationSettings>(File.ReadAllText(file))! : new();
    });

    public static string[] SheetTitles => Instance.sheetTitles;
    public static bool UseDefaultSystemLang => Instance.useSystemLanguagePerDefault;
    public static string DefaultLangCode => Instance.defaultLangCode;

    public static LanguageCode GetLanguageEnum(string code)
    {
        code = code.ToUpperInvariant();
        // TryParse also accepts digits, even those of no member; IsDefined turns these away. "pt"
        // is found as PT, while an unknown code is logged and becomes EN.
        if (Enum.TryParse(code, out LanguageCode found) && Enum.IsDefined(found)) return found;
        Log.Error($"ERORR: There is no language: [{code}]");
        return LanguageCode.EN;
    }
}
