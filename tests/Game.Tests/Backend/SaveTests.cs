/*
 * Checks how the save is put together from registered parts, read back, set aside when it can't be
 * used, and mended value by value. Part stands in as a small save handler that can be told to
 * fail. The tests of SaveSystem write a text with SetSaveData and look at what Load and the parts
 * make of it. Those of SavedRecords.Mend damage the JSON of a played game and compare the result
 * with the sound one.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class SaveTests : IDisposable
{
    /// Takes a number into the save; fails to load when told to.
    sealed class Part(int value) : ILocalSaveDataHandler
    {
        /// <summary>
        /// LoadedVersion stays at -1 until a load has gone through, which tells a part that was
        /// never loaded from one that was.
        /// </summary>
        public int Value = value, LoadedVersion = -1;
        public bool Fails, IsCleared;
        public JsonNode? GetSaveData() => Fails ? throw new InvalidDataException("broken") : Value;
        public void LoadSaveData(int versionNumber, JsonNode saveDataObject)
        {
            // Throws before anything is assigned, so a failed load leaves both fields as they
            // were.
            if (Fails) throw new InvalidDataException("broken");
            (Value, LoadedVersion) = (saveDataObject.To<int>(), versionNumber);
        }
        public void ClearSaveData() => IsCleared = !Fails ? true : throw new InvalidDataException("broken");
    }

    readonly TestGame game = new();
    /// <summary>
    /// The game must be created first: fields are set in this order, and the instance belongs to
    /// that game.
    /// </summary>
    readonly SaveSystem saves = SaveSystem.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// An object in JSON whose keys begin with the name of the part and a blank, and whose values
    /// are the texts set aside.
    /// </summary>
    static string Backup => Preferences.GetText("GAMEDATA_BACKUP");

    [Fact]
    public void Parts_are_saved_in_order_and_loaded_whenever_they_come()
    {
        // The version is set twice on purpose: the save below must still carry the first number,
        // 24.
        saves.CurrentSaveDataVersion = 24;
        saves.CurrentSaveDataVersion = 25;
        saves.RegisterSaveDataHandler("B", new Part(1));
        saves.RegisterSaveDataHandler("A", new Part(2));
        // Until saving is enabled Save gives null, even with parts registered.
        Assert.Null(saves.Save());
        saves.IsSaveEnabled = true;
        Assert.Equal("""{"B":1,"A":2,"VERSION":24}""", saves.Save());

        // From here on the field saves holds the old instance, so the test goes on with fresh,
        // which knows only what was stored.
        SaveSystem.DestroyInstance();
        var fresh = SaveSystem.Instance;
        fresh.CurrentSaveDataVersion = 30;
        Part early = new(0), late = new(0), other = new(7);
        fresh.RegisterSaveDataHandler("B", early);
        Assert.True(fresh.Load());
        fresh.RegisterSaveDataHandler("A", late);
        fresh.RegisterSaveDataHandler("C", other);
        // B was there before Load and A came after it; both get their value and the save's version
        // 24, not the build's 30. C isn't in the save and keeps its 7.
        Assert.Equal((1, 24, 2, 24, 7, -1), (early.Value, early.LoadedVersion, late.Value, late.LoadedVersion, other.Value, other.LoadedVersion));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"A\":5,")]
    [InlineData("[5]")]
    public void A_save_that_is_no_save_is_kept_aside(string text)
    {
        saves.CurrentSaveDataVersion = 1;
        saves.SetSaveData(text);
        // Load answers true although nothing was loaded, so the game may start anew.
        // IsSaveDataLoaded tells the difference.
        Assert.True(saves.Load());
        Assert.False(saves.IsSaveDataLoaded);
        // The text is kept whole, and an empty one has nothing to keep.
        if (text != "") Assert.Contains(text, JsonNode.Parse(Backup)!.AsObject().Select(b => (string?)b.Value));
        game.Faults.Clear();
    }

    [Fact]
    public void What_a_newer_build_wrote_is_kept_aside_unread()
    {
        saves.CurrentSaveDataVersion = 11;
        saves.SetSaveData("""{"A":5,"VERSION":12}""");
        // Version 12 is above the build's 11, so Load refuses. A part registered afterwards isn't
        // given its 5 either.
        Assert.False(saves.Load());
        var part = new Part(0);
        saves.RegisterSaveDataHandler("A", part);
        Assert.Equal(0, part.Value);
        Assert.Contains("VERSION", Backup);
    }

    [Fact]
    public void A_part_that_fails_is_kept_and_the_others_load()
    {
        saves.CurrentSaveDataVersion = saves.CurrentSaveDataVersion = 1;
        // Four cases in one save: A throws while loading, X and B are null and so are cleared,
        // where X throws again, and C is sound and must load in spite of them.
        saves.SetSaveData("""{"A":5,"X":null,"B":null,"C":6,"VERSION":1}""");
        Part bad = new(0) { Fails = true }, cleared = new(0), good = new(0);
        saves.RegisterSaveDataHandler("A", bad);
        saves.RegisterSaveDataHandler("X", bad);
        saves.RegisterSaveDataHandler("B", cleared);
        saves.RegisterSaveDataHandler("C", good);
        saves.Load();
        Assert.Equal((true, 6), (cleared.IsCleared, good.Value));
        Assert.Equal("5", (string?)JsonNode.Parse(Backup)!.AsObject().Single(b => b.Key.StartsWith("A ")).Value);
        foreach (string key in (string[])["key A", "key X"]) Assert.Contains(game.Warnings, w => w.Contains(key));
    }

    [Fact]
    public void A_part_that_cant_be_saved_stays_as_it_was()
    {
        Part bad = new(1), good = new(1);
        saves.RegisterSaveDataHandler("A", bad);
        saves.RegisterSaveDataHandler("B", good);
        (saves.CurrentSaveDataVersion, saves.IsSaveEnabled) = (24, true);
        // This first save supplies the value that A falls back to when it can't be read.
        saves.Save();
        (bad.Value, bad.Fails, good.Value) = (2, true, 2);
        // A keeps its last saved 1, while B moves on to 2. The failure is reported once and
        // doesn't stop the save.
        Assert.Equal("""{"A":1,"B":2,"VERSION":24}""", saves.Save());
        Assert.Single(game.Faults);
        game.Faults.Clear();
    }

    [Fact]
    public void An_odd_value_costs_that_value_only()
    {
        using var played = TestGame.Started(stage: 7);
        TestGame.Flow.SaveGame(false);
        string text = SaveSystem.Instance.LastSaveData;
        var whole = JsonNode.Parse(text)!.AsObject();
        var places = Leaves(whole).Select(static l => l.GetPath()).Where(static p => !p.Contains("CLIENT_VERSION") && !p.Contains("careerStats")).ToArray();
        // Guards the loop below: with too few places found it would pass without testing much.
        Assert.InRange(places.Length, 200, 9999);
        foreach (string place in places)
        {
            // Parsed anew for each place, since the damage and the mending both change the
            // document itself.
            var damaged = JsonNode.Parse(text)!.AsObject();
            Leaves(damaged).First(l => l.GetPath() == place).ReplaceWith(new JsonArray("odd"));
            // Copied before the first mending, so that the second one meets the same damage
            // without an earlier save to help.
            var alone = damaged.DeepClone().AsObject();
            Assert.True(SavedRecords.Mend(damaged, whole), place + " isn't missed: the part's record belongs into the list of `SavedRecords`");
            // With the earlier save at hand the lost value is taken from there, and the document
            // is whole again.
            Assert.True(JsonNode.DeepEquals(whole, damaged), place);
            SavedRecords.Mend(alone, null);
            // A value that was left odd would still count as a leaf, as its array holds one text,
            // and lost would be 0. More than 2 would mean that sound neighbours went with it.
            int lost = places.Length - Leaves(alone).Count(static l => !l.GetPath().Contains("CLIENT_VERSION") && !l.GetPath().Contains("careerStats"));
            // A number of two halves goes as one.
            Assert.InRange(lost, 1, 2);
        }
    }

    /// In the last save alone, or in the one before too. The team's empty places are no gaps.
    [Fact]
    public void A_gap_costs_what_is_missing_there_only()
    {
        using var played = TestGame.Started(stage: 7);
        TestGame.Flow.SaveGame(false);
        var whole = JsonNode.Parse(SaveSystem.Instance.LastSaveData)!.AsObject();
        // False means that there was nothing to mend, so a sound save is left alone even without
        // an earlier one.
        Assert.False(SavedRecords.Mend(whole, null));
        var damaged = whole.DeepClone().AsObject();
        var talents = damaged["HEROES"]!["heroDatas"]![0]!["passiveSkills"]!.AsArray();
        int count = talents.Count;
        talents[1] = null;
        // Copied while the gap is there, because Mend works on the document it is given.
        var mended = damaged.DeepClone().AsObject();
        Assert.True(SavedRecords.Mend(mended, whole));
        Assert.True(JsonNode.DeepEquals(whole, mended));
        // Here the earlier save has the same gap, so nothing can fill it. The empty entry is taken
        // out and the list, which still belongs to damaged, is one shorter.
        Assert.True(SavedRecords.Mend(damaged, damaged.DeepClone().AsObject()));
        Assert.Equal(count - 1, talents.Count);
    }

    [Theory]
    [InlineData("""{"PLAYER":{"STAGE":"odd"}}""")]
    [InlineData("""{"PLAYER":[1,2]}""")]
    [InlineData("""{"HEROES":{"heroDatas":[{"maskSetBonusShort":{"it's ] odd":5,"a.b":[6]}}]}}""")]
    [InlineData("""{"milestone":{"notClaim":["odd","odd",3]}}""")]
    [InlineData("""{"milestone":{"lastClaim":20,"passedStage":-1}}""")]
    [InlineData("""{"HEROES":{"slotBuffsAmount":[1e300]}}""")]
    [InlineData("""{"HEROES":{"heroDatas":[{"runeIds":null}]}}""")]
    [InlineData("""{"milestone":{"lastClaim":-1},"events":{"seasons":{"a":{"eventSlotIndex":-1,"eventIapSlotIndex":-1}}}}""")]
    [InlineData("""{"ADS":{"crossPromo":{"__type":"Date","iso":"x"}},"PLAYER":{"timestamp":{"__type":5}}}""")]
    public void Mending_comes_to_an_end(string text)
    {
        // Three earlier saves are tried: none, one with the same damage, and an empty one. The
        // damaged and the empty one must not bring new damage in.
        foreach (string? earlier in (string?[])[null, text, "{}"])
        {
            var document = JsonNode.Parse(text)!.AsObject();
            Assert.True(SavedRecords.Mend(document, earlier == null ? null : JsonNode.Parse(earlier)!.AsObject()));
            // A second mending must find nothing left to do. If it did, each start would mend the
            // same save again.
            Assert.False(SavedRecords.Mend(document, null));
        }
    }

    /// <summary>
    /// Walks down to the plain values and skips nulls, so {"a":[1,null],"b":{"c":2}} gives 1 and 2.
    /// An empty object or list gives nothing.
    /// </summary>
    static IEnumerable<JsonNode> Leaves(JsonNode node) => node switch
    {
        JsonObject record => record.Where(static m => m.Value != null).SelectMany(static m => Leaves(m.Value!)),
        JsonArray list => list.Where(static i => i != null).SelectMany(static i => Leaves(i!)),
        _ => [node],
    };

    [Fact]
    public void A_save_goes_to_its_first_user_and_to_no_other()
    {
        saves.SetSaveData("{}");
        // False means that the save stays. The first user to ask becomes its owner, and asking
        // again under the same name changes nothing.
        Assert.False(saves.TakeOver("fox"));
        Assert.False(saves.TakeOver("fox"));
        Assert.Equal("{}", saves.GetSaveData());
        // Another name empties the save, so the second user starts without the first one's
        // progress.
        Assert.True(saves.TakeOver("hen"));
        Assert.Equal("", saves.GetSaveData());
    }
}
