/*
 * Runs the engine on small content folders to check which language it picks and how texts and
 * pictures follow it. Begin writes one sheet and one sign for each language into a temporary
 * folder and calls Start, which makes the engine and gathers log lines. Dispose ends the engine
 * before it deletes the folder. A test may call Start alone to run without any settings.
 */
namespace Trovanites.Game.Tests;

public sealed class LanguageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("texts").FullName;
    readonly List<string> log = [];
    GameEngine? engine;

    public void Dispose()
    {
        engine?.End();
        Directory.Delete(folder, true);
    }

    /// A game whose only sheet says the language's name, and whose sign is drawn anew for each.
    void Begin(string system, string languages)
    {
        File.WriteAllText(Write("texts/LocalizationSettings.json"), """{ "sheetTitles": ["game"] }""");
        File.WriteAllText(Write("art/sign.svg"), """<svg viewBox="0 0 9 9"/>""");
        foreach (string code in languages.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Two dollar signs leave the single braces to the JSON; only the doubled ones are
            // filled in.
            File.WriteAllText(Write($"texts/Languages/{code}/game.json"), $$"""{ "NAME": "{{code}}" }""");
            File.WriteAllText(Write($"art/Languages/{code}/sign.svg"), """<svg viewBox="0 0 9 9"/>""");
        }
        Start(system);
    }

    string Write(string file)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    void Start(string system)
    {
        engine = new(new HeadlessHost { Language = system }, new() { Stepped = true, ContentFolder = folder });
        // The log is joined after the engine is made, so it holds only later lines, such as those
        // called forth by the first Language.Get.
        Log.OnLine += (_, message, _) => log.Add(message);
    }

    [Theory]
    [InlineData("fr-CA", "EN FR", "FR")]
    [InlineData("en-US", "EN_GB FR", "EN_GB")]
    [InlineData("nb-NO", "EN NO", "NO")]
    [InlineData("zh-TW", "EN ZH_CN ZH_TW", "ZH_TW")]
    [InlineData("zh-Hans-SG", "EN ZH_CN ZH_TW", "ZH_CN")]
    [InlineData("zh", "EN ZH_TW", "ZH_TW")]
    [InlineData("pt-PT", "EN PT_BR", "PT_BR")]
    [InlineData("de", "EN FR", "EN")]
    [InlineData("", "EN FR", "EN")]
    public void The_game_speaks_the_players_language(string system, string languages, string spoken)
    {
        // A region without its own folder falls back to its language, as fr-CA to FR, or to
        // another region's, as en-US to EN_GB; a language with no folder at all, or none given,
        // gets EN.
        Begin(system, languages);
        Assert.Equal(spoken, Language.Get("NAME"));
        Assert.Empty(log);
    }

    [Fact]
    public void Texts_and_pictures_follow_a_change_of_language()
    {
        Begin("en", "EN FR");
        var (text, sign) = Templates.Build(static () =>
        {
            var at = Canvas.Create("", 0).Transform;
            var text = at.Label("", 0, 0, 30);
            text.GameObject.Add<UITextLocalizer>().key = "NAME";
            var sign = at.Picture("sign");
            sign.GameObject.Add<LocalizedAsset>().localizeTarget = sign;
            return (text, sign);
        });
        Assert.Equal(("EN", "Languages/EN/sign"), (text.Value, sign.Sprite!.Name));
        Assert.True(Language.SwitchLanguage("fr"));
        Assert.Equal(("FR", "Languages/FR/sign"), (text.Value, sign.Sprite!.Name));
        // A refused language leaves the present one in place.
        Assert.False(Language.SwitchLanguage("de"));
        Assert.Equal("FR", text.Value);
    }

    [Fact]
    public void Without_settings_the_game_goes_on_without_texts()
    {
        Start("en");
        Assert.Equal("", Language.Get("NAME"));
        Assert.Equal(["None available", "Could not switch from language N to EN", "Please verify that you have the file: Resources/Languages/EN", "The sheet with title \"\" does not exist!"], log);
    }
}
