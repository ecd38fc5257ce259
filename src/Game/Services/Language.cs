/*
 * Looks up what the player reads by sheet and key, and keeps the choice of language behind it.
 * Language holds nothing itself: it asks the running engine's one LanguageTables, whose Ready()
 * chooses and loads a language on first use. A change goes through Switch, which admits only
 * languages with files, and then Load, which remembers the code, replaces the sheets and raises
 * Changed. LanguageFiles does the parsing and hands the same dictionaries to each game that reads
 * the same folder.
 */
using System.Text.Json;

namespace Trovanites.Game;

/// Every text that the player reads, by key and sheet, in the language chosen at the first question.
public static class Language
{
    /// <summary>
    /// Lookups must come through here, since Ready() is what fills the sheets; the event below goes
    /// past it, so subscribing alone chooses no language.
    /// </summary>
    static LanguageTables Tables => GameEngine.Current.Single<LanguageTables>().Ready();

    public static string Get(string key, string sheetTitle)
    {
        if (!Tables.Sheets.TryGetValue(sheetTitle, out var sheet))
        {
            Log.Missing($"The sheet with title \"{sheetTitle}\" does not exist!");
            return "";
        }
        if (sheet.TryGetValue(key, out var text)) return text;
        Log.Missing($"The sheet \"{sheetTitle}\" has no text \"{key}\"");
        // A missing key stays visible on the screen, as "#!#UI_COPY#!#", whereas a missing sheet
        // gives empty text.
        return $"#!#{key}#!#";
    }

    public static string Get(string key) => Get(key, FirstSheet);
    static string FirstSheet => LocalizationSettings.SheetTitles.FirstOrDefault("");

    /// The text with its places filled.
    public static string Format(string key, string sheetTitle, params ReadOnlySpan<object?> values) =>
        string.Format(Get(key, sheetTitle), values);

    public static bool Has(string key, string sheetTitle) => Tables.Sheets.TryGetValue(sheetTitle, out var sheet) && sheet.ContainsKey(key);
    public static bool Has(string key) => Has(key, FirstSheet);

    public static LanguageCode CurrentLanguage() => Tables.Current;
    public static string[] GetLanguages() => [.. Tables.Available];
    public static bool SwitchLanguage(string code) => SwitchLanguage(LocalizationSettings.GetLanguageEnum(code));
    public static bool SwitchLanguage(LanguageCode code) => Tables.Switch(code);

    /// The picture's variant for the present language, or null. Those for German lie in `art/Languages/DE`, under the same names.
    public static Sprite? GetAsset(string name) => Art.In(Application.ContentFolder).Find($"Languages/{CurrentLanguage()}/{name}");

    /// Of a system's name for a language, like "zh-TW". `N`: it told none.
    public static LanguageCode LanguageNameToCode(string language) => language.Split('-') switch
    {
        [""] => LanguageCode.N,
        ["nb" or "nn", ..] => LanguageCode.NO,
        ["zh", .., "TW" or "HK" or "MO" or "Hant"] => LanguageCode.ZH_TW,
        ["zh", _, ..] => LanguageCode.ZH_CN,
        var parts => LocalizationSettings.GetLanguageEnum(parts[0]),
    };

    /// Raised after every switch.
    public static event Action<LanguageCode> ChangedLanguage
    {
        add => GameEngine.Current.Single<LanguageTables>().Changed += value;
        // Once the engine has stopped there are no tables to ask, so a late unsubscribe does
        // nothing.
        remove { if (GameEngine.IsRunning) GameEngine.Current.Single<LanguageTables>().Changed -= value; }
    }
}

sealed class LanguageTables
{
    const string LastLanguage = "Lexa_lastLanguage";

    public event Action<LanguageCode>? Changed;
    public readonly List<string> Available = [];
    public LanguageCode Current;
    public Dictionary<string, Dictionary<string, string>> Sheets = [];
    bool ready;

    static string FileOf(string code, string sheet) => Path.Combine(Application.ContentFolder, "texts", "Languages", code, sheet + ".json");

    public LanguageTables Ready()
    {
        if (ready) return this;
        // Set before the work: Load raises Changed, and a handler that reads a text comes back
        // here and would start the choice again.
        ready = true;
        // A language counts as available if it has a file for the first or the last sheet. Sheets
        // in between may be missing; Read makes them empty.
        string[] sheets = LocalizationSettings.SheetTitles;
        if (sheets.Length == 0) Log.Info("None available");
        else Available.AddRange(Enum.GetNames<LanguageCode>().Where(code => File.Exists(FileOf(code, sheets[0])) || File.Exists(FileOf(code, sheets[^1]))));
        string last = Preferences.GetText(LastLanguage);
        // The remembered language counts only while its files are there. Available holds nothing
        // but enum names, so Parse succeeds on what was found in it.
        Switch(Available.Contains(last) ? Enum.Parse<LanguageCode>(last) : Choose());
        return this;
    }

    /// <summary>
    /// Takes the system's language or a near variant that has files: "pt-BR" becomes PT, then PT
    /// and PT_BR are tried in that order. Otherwise the default, whose files are checked only
    /// later, in Switch.
    /// </summary>
    LanguageCode Choose()
    {
        var standard = LocalizationSettings.GetLanguageEnum(LocalizationSettings.DefaultLangCode);
        if (!LocalizationSettings.UseDefaultSystemLang) return standard;
        var code = Language.LanguageNameToCode(GameEngine.Current.Host.Language);
        foreach (var near in (LanguageCode[])(code switch
        {
            LanguageCode.EN => [code, LanguageCode.EN_GB],
            LanguageCode.ZH => [code, LanguageCode.ZH_CN, LanguageCode.ZH_TW],
            LanguageCode.PT => [code, LanguageCode.PT_BR],
            _ => [code],
        })) if (Available.Contains(near.ToString())) return near;
        return standard;
    }

    /// <summary>
    /// True only if the language asked for was loaded. A failure keeps the present one; while there
    /// is none yet (N), the first available is loaded instead, and the answer is still false.
    /// </summary>
    public bool Switch(LanguageCode code)
    {
        if (Available.Contains(code.ToString())) { Load(code); return true; }
        Log.Error($"Could not switch from language {Current} to {code}");
        if (Current != LanguageCode.N) return false;
        if (Available.Count == 0) { Log.Error($"Please verify that you have the file: Resources/Languages/{code}"); return false; }
        Load(Enum.Parse<LanguageCode>(Available[0]));
        Log.Error($"Switched to {Current} instead");
        return false;
    }

    void Load(LanguageCode code)
    {
        Preferences.SetText(LastLanguage, code.ToString());
        Current = code;
        Sheets = LanguageFiles.Read(Application.ContentFolder, code);
        // Comes last, so that handlers already read the new sheets and the new Current.
        Changed.Raise(code);
    }
}

/// Parsed once and shared by all games of the process.
static class LanguageFiles
{
    static readonly System.Collections.Concurrent.ConcurrentDictionary<(string, LanguageCode), Dictionary<string, Dictionary<string, string>>> Known = new();

    /// <summary>
    /// The dictionaries are shared, so nobody may change them. The folder is part of the key, which
    /// keeps games with different content apart; a file changed later isn't read again.
    /// </summary>
    public static Dictionary<string, Dictionary<string, string>> Read(string contentFolder, LanguageCode code) => Known.GetOrAdd((contentFolder, code), static k =>
    {
        var sheets = new Dictionary<string, Dictionary<string, string>>();
        foreach (string title in LocalizationSettings.SheetTitles)
        {
            string file = Path.Combine(k.Item1, "texts", "Languages", k.Item2.ToString(), title + ".json");
            // A missing file makes an empty sheet, so its keys are reported one by one when asked
            // for. Broken JSON stops the load with the file's name.
            try { sheets[title] = File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file))! : []; }
            catch (JsonException e) { throw new InvalidDataException($"texts/Languages/{k.Item2}/{title}.json: {e.Message}", e); }
        }
        return sheets;
    });
}
