/*
 * Looks for names in code and settings that lead to no text, sound, picture, window or reminder.
 * Some tests read the source files as plain text, pick out quoted names by pattern and compare
 * them with the content folder. Others start a `TestGame` and read properties whose values are
 * thrown away: the reading itself makes the game look a name up, and what it fails to find is
 * gathered in `game.Missing`. Most end in `NothingIn`, which fails with the whole list and not
 * just its first line. The last two tests check the content files themselves, one with settings
 * spoiled on purpose.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Trovanites.Game.Tests;

/// A name that leads nowhere is found here, not by a player.
public sealed partial class NamesInContentTests
{
    /// <summary>
    /// Takes a key and its sheet where they stand side by side as literals, parted by a comma and
    /// one space: `"FAIRY_ULTI_ADDESC", "fairy"` gives group 1 the key and group 2 the sheet. A key
    /// that is put together at run time or stands on another line than its sheet is not matched.
    /// </summary>
    [GeneratedRegex("\"([A-Z][A-Z0-9_]+)\", \"([a-z_]+)\"")] private static partial Regex KeyAndSheet();
    /// <summary>
    /// The last character has to be a letter or a digit, so a beginning such as `"SFX_GOLD_"`, to
    /// be completed at run time, is not taken for a whole name.
    /// </summary>
    [GeneratedRegex("\"(SFX_[A-Z0-9_]*[A-Z0-9])\"")] private static partial Regex Sound();
    /// Its sheet may stand elsewhere.
    [GeneratedRegex("\"(UI_[A-Z0-9_]*[A-Z0-9])\"")] private static partial Regex Key();

    /// No template's path, and no beginning that is completed elsewhere.
    [GeneratedRegex("(?<!Template<\\w+> \\w+ = new\\(|\\$)\"([a-z]+/[a-z0-9/-]*[a-z0-9])\"")] private static partial Regex Picture();

    /// <summary>
    /// Holds the paths alone, listed once for the class; the tests read the contents themselves.
    /// </summary>
    static readonly string[] codeFiles = Directory.GetFiles(GameFiles.Code, "*.cs", SearchOption.AllDirectories);

    /// Each on a line of its own, and none cut short.
    static void NothingIn(IEnumerable<string> missing) => Assert.True(!missing.Any(), string.Join('\n', missing));

    /// <summary>
    /// A pair is looked up in the sheet it names, a lone `UI_` key in all sheets together. Two
    /// neighbouring strings need not be a text at all, so a pair whose second word is no sheet's
    /// name is passed over. A misspelt sheet is therefore not reported by the pair's check.
    /// </summary>
    [Fact]
    public void Every_text_that_the_code_names_is_there()
    {
        // The file's name without its ending becomes the sheet's name, which is what group 2 of
        // `KeyAndSheet` is compared with.
        var sheets = Directory.GetFiles(Path.Combine(GameFiles.Content, "texts", "Languages", "EN"))
            .ToDictionary(static f => Path.GetFileNameWithoutExtension(f), static f => JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(f))!);
        var missing = from file in codeFiles
                      let code = File.ReadAllText(file)
                      from m in KeyAndSheet().Matches(code).Where(m => sheets.TryGetValue(m.Groups[2].Value, out var sheet) && !sheet.ContainsKey(m.Groups[1].Value))
                          .Concat(Key().Matches(code).Where(m => !sheets.Values.Any(s => s.ContainsKey(m.Groups[1].Value))))
                      select $"{Path.GetFileName(file)}: {m.Value}";
        NothingIn(missing);
    }

    [Fact]
    public void Every_sound_that_the_code_names_is_there()
    {
        var sounds = SoundLibrary.In(GameFiles.Content).Names;
        string[] named = [.. codeFiles.SelectMany(static f => Sound().Matches(File.ReadAllText(f))).Select(static m => m.Groups[1].Value)];
        // Without this a pattern that matches nothing would let the next line pass with nothing
        // checked.
        Assert.NotEmpty(named);
        // `Except` works on sets, so a sound named in many places is reported once.
        Assert.Empty(named.Except(sounds));
    }

    [Fact]
    public void Every_picture_that_code_and_settings_name_is_there()
    {
        var art = Art.In(GameFiles.Content);
        // The first parts of the art's keys decide what counts as a picture. Code is full of
        // strings with a slash: `"text/plain"` fits the pattern too, but is left alone as long as
        // no art key begins with `text/`. The price is that a misspelt first folder goes unnoticed
        // here.
        string[] folders = [.. art.Keys().Select(static key => key.Split('/')[0]).Distinct()];
        var missing = from file in codeFiles.Concat(Directory.EnumerateFiles(Path.Combine(GameFiles.Content, "settings"), "*.json"))
                      from m in Picture().Matches(File.ReadAllText(file))
                      let key = m.Groups[1].Value
                      where folders.Contains(key.Split('/')[0]) && art.Find(key) == null
                      select $"{Path.GetFileName(file)}: {key}";
        NothingIn(missing);
    }

    /// Their names are put together from a thing's key, so they stand nowhere in the code.
    [Fact]
    public void Everything_in_the_settings_has_its_texts_pictures_and_sounds()
    {
        // The discarded reads below are the test. Each is there to make the game look something
        // up, so none can be dropped as unused; a miss throws nothing here but shows in
        // `game.Missing` at the end.
        using var game = TestGame.WithHeroes();
        var content = CurrentGame.Content;
        // Compares by reference, so two records with equal values are both read, while one that is
        // reached twice is read once.
        ReadTexts(content, new(ReferenceEqualityComparer.Instance));
        // `ReadTexts` leaves out `InfoTextFormat` and `AbilityDescription`, as most owners have no
        // such text. The few that need one are read here by hand, so a new bonus or relic with
        // such a text has to be added to these two lines.
        foreach (var type in (FairyBonus[])[FairyBonus.Skill_OrbSpeed, FairyBonus.Modifier_GoldenMonster]) _ = content.Fairy.GetBonusData(type).InfoTextFormat;
        foreach (var relic in content.Artifacts.AllArtifacts.Where(static a => a.AbilityBonusList[0].StatModifier == StatModifier.Type.SkipMonsterStage)) _ = relic.AbilityDescription;

        // Built once and handed to all heroes, since the texts of a set are asked for with a
        // hero's settings.
        MaskSetBonus[] sets = [.. content.Masks.MaskSetSettings.Select(static s => new MaskSetBonus(s))];
        foreach (var hero in TestGame.Heroes.AllHeroDatas) Read(hero, sets);
        // A costume and a mask that come together have a name together.
        var pairs = from items in content.Server.Grants.Products.Select(static p => p.Items).Concat(content.Server.Offers.Promotions.Select(static p => p.Items))
                    where !items.IsDefault
                    from costume in items.Where(static i => i.Type == ItemType.Costume)
                    from mask in items.Where(static i => i.Type == ItemType.MaskSkin)
                    from hero in content.Heroes
                    where (costume.SkinData!.HeroId ?? hero.HeroId) == hero.HeroId
                    select hero.GetSkinSetName(mask.SkinData!.MaskIndex!.Value, hero.CostumeOf(costume.SkinData!)!.Value);
        // The query is lazy, and counting is what runs `GetSkinSetName` for the pairs. A costume
        // without a `HeroId` is paired with every hero, one with a `HeroId` just with its own.
        _ = pairs.Count();
        foreach (var pet in content.Pets) _ = (pet.Sprite, pet.OrbSprite, pet.OrbSkillAudio);
        foreach (var god in content.Gods) Read(god);
        foreach (var rune in content.Runes.AllRuneSettings)
        {
            _ = BuyCharacterPackPopUp.BonusPicture(rune.Color, rune.Shape);
            // Levels 1 to 29 are tried. All three sprites are read, so that a missing one can be
            // noted, but the pattern tests the third alone: a level without a first digit comes
            // back as null and has to be added to the list by hand.
            for (int level = 1; level < 30; level++)
                if (new RuneData(1, rune, level) is var found && (found.IconSprite, found.SettingSprite, found.NumberSprites.First) is (_, _, null))
                    game.Missing.Add($"No digit for a rune of level {level}");
        }
        foreach (var group in content.AllAreaSettings.SelectMany(static a => a.MonsterWaveGroups))
            foreach (string boss in (string[])[.. group.MiniBossPrefabPaths, group.BossPrefabPath, group.VoidMonsterPrefabPath, group.JesterMonsterPrefabPath]) _ = Monster.NameOf(boss);
        foreach (var milestone in content.Milestones) _ = MilestoneShow.PictureOf(milestone);
        foreach (var relic in content.Artifacts.AllArtifacts) _ = new ArtifactsManager.Artifact(relic, null!).Icon;
        foreach (var product in content.Shop.Products) _ = ShopManager.GetItemPackData(product.ProductId);
        // The first day stands for its whole month, so twelve dates ask for the seasons of a year.
        foreach (var season in Enumerable.Range(1, 12).Select(month => content.Events.SeasonOf(new(2026, month, 1)))) _ = (season.Title, season.Picture);
        foreach (var other in OtherGame.LoadAll()) _ = (Art.Sprite(other.Picture), other.Name, other.Line, other.Story);
        // One missing name may be asked for by many owners, hence `Distinct`.
        NothingIn(game.Missing.Distinct());
    }

    /// Of every record, whatever it is. Some texts only few have.
    static void ReadTexts(object? value, HashSet<object> known)
    {
        // Walks down from one object through lists and public properties. A string is a list of
        // characters too and has to be kept out of the first branch. The second opens classes of
        // the game's own assembly and nothing else, so it doesn't wander into the platform's
        // types, and structs are not opened either. `known.Add` gives false for an object already
        // seen, which ends circles. Indexers are skipped because they can't be read without an
        // argument.
        if (value is System.Collections.IEnumerable list and not string)
            foreach (object? item in list) ReadTexts(item, known);
        else if (value != null && value.GetType() is { IsClass: true } type && type.Assembly == typeof(GameContent).Assembly && known.Add(value))
            foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance))
                if (property.GetIndexParameters() is [] && property.Name is not (nameof(ArtifactData.AbilityDescription) or nameof(FairyBonusData.InfoTextFormat)))
                    ReadTexts(property.GetValue(value), known);
    }

    static void Read(HeroData hero, MaskSetBonus[] sets)
    {
        var settings = hero.HeroSettings;
        // The icon's path is the hero's atlas and the talent's own part, joined by a slash.
        foreach (var talent in hero.AllPassiveSkillData) _ = (talent.Name, talent.Description, Art.Sprite($"{hero.TalentAtlasAddress}/{talent.IconSubAddress}"));
        foreach (var set in sets)
            _ = (set.GetDescription(settings, Color.White), set.GetSetTypeWithNameString(settings), set.GetSetTypeCompleteWithNameString(settings),
                set.GetUnlockBonusString(settings), set.GetIcon(settings));
        // Costumes are counted from 0, but the masks in the next loop from 1 up to and including
        // the length. Giving both loops the same bounds would miss one end and overstep the other.
        for (int i = 0; i < settings.HeroCostumeSkins.Length; i++) _ = (settings.GetCostumeSkinName(i), settings.GetCostumeSkinSeason(i));
        for (int i = 1; i <= settings.HeroCosmeticMaskSkins.Length; i++) _ = (settings.GetCosmeticMaskSkinName(i), settings.GetCosmeticMaskSkinSeason(i), hero.GetMaskSkinSprite(i, false));
        for (int i = 0; i < settings.GetUnlockDialogCount(); i++) _ = settings.GetUnlockDialog(i);
        // The id is the hero's number times 100 plus the mask's place from 1: the third mask of
        // hero 2 is 203.
        for (int i = 1; i <= settings.LegendaryMaskSkills.Length; i++) _ = settings.GetLegendarySkillDescriptionByLegendaryId(settings.HeroId * 100 + i);
    }

    static void Read(GodSettings god)
    {
        _ = (god.Name, god.Description, god.Sprite, god.StatDescription(1));
        // The index into `EvolutionSkills` also serves for the talent's name, description and
        // sprite.
        for (int i = 0; i < god.EvolutionSkills.Length; i++) _ = (god.TalentName(i), god.TalentDescription(i), god.TalentSprite(i));
    }

    [Fact]
    public void Every_kind_of_event_has_its_picture_window_and_reminder()
    {
        using var game = new TestGame();
        PopUpTemplates.Add();
        // Takes what the test finds out by itself; failed lookups of texts and pictures go to
        // `game.Missing`, and both are joined at the end.
        List<string> wrong = [];
        // The season's shop comes with its collecting, which calls the player.
        foreach (var code in CurrentGame.Content.Events.Kinds.Select(static e => e.Code).Where(static c => c != EventCode.PickUpShop))
        {
            var kind = EventKind.Of(code);
            // A code without an entry gets the same kind as `Unknown`, so this comparison finds a
            // forgotten one. The rest of the loop would then say nothing about the code itself,
            // hence the `continue`.
            if (kind == EventKind.Of(EventCode.Unknown))
            {
                wrong.Add($"`EventKind` says nothing of {code}");
                continue;
            }
            _ = Art.Sprite(kind.Picture);
            // A pick-up needs no window. It does need a picture and a reminder like the others.
            if (code != EventCode.PickUp && !PopUpManager.IsKnown(kind.Window)) wrong.Add($"{code} has no window");
            // Title and message are read just for a reminder that is known. A hero's birthday must
            // have a reminder as well, but its two texts are not asked for here.
            if (kind.Reminder == NotificationManager.NotificationKey.UNKNOWN) wrong.Add($"{code} has no reminder");
            else if (code != EventCode.HeroBirthday) _ = (NotificationManager.GetTitle(kind.Reminder), NotificationManager.GetMessage(kind.Reminder));
            // The key is the kind's own beginning with `DESC` put behind it, so `Texts` has to
            // bring its own separator.
            if (code is not (EventCode.HeroBirthday or EventCode.PickUp)) _ = Language.Get(kind.Texts + "DESC", "live_ops");
        }
        NothingIn(wrong.Concat(game.Missing));
    }

    [Fact]
    public void A_skill_that_its_class_does_not_know_stops_the_start()
    {
        // The settings are spoiled in a copy, so the real content stays as it is for the other
        // tests.
        string folder = Directory.CreateTempSubdirectory("content").FullName;
        GameFiles.CopySettings(folder);
        GameFiles.EditSettings(folder, "heroes", "\"damageMultiplier\"", "\"damage\"");
        GameFiles.EditSettings(folder, "heroes", "\"damageIncrease\"", "\"damage\"");
        // The other edits rename a field, this one names another class: it exists, but isn't of
        // the kind that the place asks for, and so has a message of its own.
        GameFiles.EditSettings(folder, "heroes", "\"UltiHealMaskSkill\"", "\"HealMaskSkill\"");
        GameFiles.EditSettings(folder, "talents", "\"maxStacks\"", "\"stacks\"");
        GameFiles.EditSettings(folder, "gods", "\"amount\"", "\"much\"");
        GameFiles.EditSettings(folder, "pets", "\"duration\"", "\"seconds\"");
        GameFiles.EditSettings(folder, "perks", "\"goldMultiplier\"", "\"gold\"");
        // Building the engine reports nothing yet. The faults come when `CurrentGame.Content` is
        // first read, which is why that alone stands inside `Throws`.
        var engine = new GameEngine(new HeadlessHost(), new() { Stepped = true, ContentFolder = folder });
        // All faults come in one exception, and their order is part of the test. The dog's talent
        // stands between the dog's and the mouse's entries from `heroes.json`, so they are
        // gathered hero by hero and not file by file.
        Assert.Equal(
        [
            "heroes.json: dog: AttackAllEnemiesOrbSkillData doesn't know 'damage'", "heroes.json: dog: DamageBuffUltimateSkill doesn't know 'damage'",
            "talents.json: dog: AttackSpeedIncreaseWhenSameTargetPassiveSkill doesn't know 'stacks'", "heroes.json: mouse: HealMaskSkill is no LegendaryMaskHeroSkill",
            "gods.json: DESTRUCTION: StatIncreaseEvolutionSkill doesn't know 'much'", "pets.json: PET_A_01: DamageStunPetSkill doesn't know 'seconds'",
            "perks.json: Gold: GoldPerk doesn't know 'gold'",
        ], Assert.Throws<ContentException>(static () => CurrentGame.Content).Faults);
        engine.End();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Every_border_and_every_detail_belongs_to_a_picture()
    {
        string art = Path.Combine(GameFiles.Content, "art");
        // Both tables have pictures' names as their properties, relative to the folder they stand
        // in. A name is good if it is an `.svg` there or a whole folder; the values behind the
        // names are not looked at.
        foreach (var (folder, table) in (ReadOnlySpan<(string, string)>)[(Path.Combine(art, "kit"), "slices.json"), (art, "large.json")])
        {
            using var names = JsonDocument.Parse(File.ReadAllText(Path.Combine(folder, table)));
            Assert.All(names.RootElement.EnumerateObject(), known =>
                Assert.True(File.Exists(Path.Combine(folder, known.Name + ".svg")) || Directory.Exists(Path.Combine(folder, known.Name)), known.Name));
        }
    }
}
