/*
 * Checks how MasksManager keeps its masks: what a server record or a save adds, updates or drops,
 * what hiding and disenchanting leave behind, how lists are sorted and what crafting draws. A
 * TestGame with heroes is built for each test and closed by Dispose, while the tests work on the
 * shared MasksManager instance. Record makes a server record with plain defaults, and Ids turns
 * masks into a string of ids, so one comparison covers both content and order.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class MasksManagerTests : IDisposable
{
    readonly TestGame game = TestGame.WithHeroes();
    static MasksManager Masks => MasksManager.Instance;

    public void Dispose() => game.Dispose();

    static MaskReturnData Record(long id, int hero = TestGame.Dog, RarityType rarity = RarityType.Normal, int level = 1, int skin = 0) =>
        new() { id = id, heroId = hero, rarity = rarity, iLevel = level, skin = skin, rollable = [StatModifier.Type.AttackDamageIncrease], runeBonuses = [ColorType.Red, ColorType.Red] };

    static string Ids(IEnumerable<MaskData> masks) => string.Join(' ', masks.Select(m => m.MaskId));

    [Fact]
    public void The_server_says_which_masks_there_are()
    {
        foreach (long id in (long[])[101, 120]) Masks.AddMaskFromServerReturnData(Record(id));
        var (known, worn) = (Masks.GetMaskDataByMaskId(120), game.Hero.maskData!);
        // Three of the five owned ids survive. 140 names hero 99, who isn't there, and 150 has no
        // entry under "data". 101 goes too, because the list doesn't name it.
        Masks.LoadSaveData(320, JsonNode.Parse("""
            {"owned":[2,120,130,140,150],"nextId":131,"data":{
              "2":{"heroId":1,"iLevel":1,"enhance":2,"rollable":[101],"runeBonuses":[0,0]},
              "120":{"heroId":1,"iLevel":3,"rollable":[100],"runeBonuses":[0,0]},
              "130":{"heroId":2,"iLevel":1,"rollable":[100],"runeBonuses":[0,0]},
              "140":{"heroId":99,"iLevel":1,"rollable":[100],"runeBonuses":[0,0]}}}
            """)!);
        Assert.Equal(("2 120 130", 131), (Ids(Masks.GetAllMasks()), Masks.NextMaskId));
        // The load must update mask 120 in place: known was fetched before it, and has to be the
        // same object, now at level 3.
        Assert.Equal((known, 3, new MaskData(120, known!.GetSaveData()).GetBaseStat().Amount), (Masks.GetMaskDataByMaskId(120), known.ItemLevel, known.GetBaseStat().Amount));
        Assert.Equal("2 120", Ids(Masks.GetFilteredMaskDataList(TestGame.Dog)));
        // The dog wears mask 2, whose bonus was another one before.
        Assert.Equal((worn, 1.04), (game.Hero.maskData, Math.Round(1 + game.Hero.GetLocalAndGlobalStatAmount(StatModifier.Type.AttackSpeedIncrease), 4)));

        TestGame.Heroes.InitAfterDataLoaded();
        var hen = TestGame.Heroes.GetHeroDataByHeroId(TestGame.Hen)!;
        Assert.Equal((hen.HeroSettings.DefaultMaskId, true), (hen.EquippedMaskId, Masks.HasMaskData(hen.EquippedMaskId)));

        string saved = Masks.GetSaveData()!.ToJsonString();
        // Without "owned" the save is passed over as a whole, so even its nextId of 7 must not
        // replace 131.
        Masks.LoadSaveData(320, new JsonObject { ["nextId"] = 7 });
        Assert.Equal(saved, Masks.GetSaveData()!.ToJsonString());
    }

    [Fact]
    public void Grants_are_new_and_hidden_ones_are_only_revealed()
    {
        int obtained = 0;
        Masks.OnNewMaskObtained += () => obtained++;
        var mask = Masks.AddMaskFromServerReturnData(Record(500, rarity: RarityType.Epic, skin: 2));
        Masks.AddMaskFromServerReturnData(Record(150));
        // Id 500 lifts the next id to 501, and the lower 150 that follows must not bring it down
        // again.
        Assert.Equal((501, 2, 2), (Masks.NextMaskId, obtained, Masks.GetNewMaskCount(TestGame.Dog)));
        Assert.Equal([2], TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!.maskSetDictionary[GlobalDef.MaskSetBonus.AllMaskEpic].collection);

        mask.IsNew = false;
        Masks.HideMask(500);
        Masks.HideMask(999);
        Assert.Equal((1, false), (Masks.GetNewMaskCount(TestGame.Dog), Masks.GetAllMasks().Contains(mask)));
        Assert.Same(mask, Masks.AddMaskFromServerReturnData(Record(500)));
        // Mask 500 is still held while hidden, so the second record reveals the same object and
        // marks it new, but the event stays at two calls.
        Assert.Equal((true, false, 2), (mask.IsNew, mask.IsHidden, obtained));
    }

    [Fact]
    public void Worn_masks_survive_disenchanting()
    {
        int told = 0;
        Masks.OnMaskDisenchanted += count => told += count;
        var others = ((long[])[500, 501]).Select(id => Masks.AddMaskFromServerReturnData(Record(id))).ToList();
        var worn = game.Hero.maskData!;
        Masks.DisenchantMask(worn, 9);
        Assert.Equal((0, 0), (told, PlayerManager.Instance.MaskDust));
        Masks.DisenchantMultipleMasks([worn, .. others], 5);
        // The worn mask stays, yet the event counts all three that were passed. The dust is the 5
        // given to the call, not 5 for each mask.
        Assert.Equal(("2", 3, 5), (Ids(Masks.GetFilteredMaskDataList(TestGame.Dog)), told, PlayerManager.Instance.MaskDust));
        Assert.Single(game.Faults);
        game.Faults.Clear();
    }

    /// <summary>
    /// The flag works differently for the two orders: the highest rarity comes first without
    /// reverse, the strongest mask first with it. Among equal rarities the level decides, which
    /// puts mask 1 at level 30 before mask 3.
    /// </summary>
    [Theory]
    [InlineData(MasksManager.SortType.Rarity, false, "4 2 1 3")]
    [InlineData(MasksManager.SortType.Rarity, true, "3 1 2 4")]
    [InlineData(MasksManager.SortType.Stat, true, "1 4 2 3")]
    public void Lists_are_sorted_by_rarity_or_strength(MasksManager.SortType order, bool reverse, string sorted)
    {
        List<MaskData> masks = [new(Record(1, level: 30)), new(Record(2, rarity: RarityType.Rare)), new(Record(3)), new(Record(4, rarity: RarityType.Epic))];
        MasksManager.SortList(masks, order, reverse);
        Assert.Equal(sorted, Ids(masks));
    }

    /// <summary>
    /// A set holding 0, 1 and 3 of its skins draws only 2 or 4. The last case has its whole set,
    /// and then skin 0 is drawn.
    /// </summary>
    [Theory]
    [InlineData(0, "0,1,3", "2 4", "0 1 2 3")]
    [InlineData(12, "0,2,3", "1", "1")]
    [InlineData(18, "0,1,3", "2 4", "1")]
    [InlineData(1, "3,1,0,2", "0", "0 1 2 3")]
    public void Crafting_aims_at_what_a_set_lacks(int type, string collected, string skins, string elements)
    {
        var set = new MaskSetBonus(Masks.MaskSetSettings.First(s => (int)s.MaskSetBonusType == type));
        set.LoadData([.. collected.Split(',').Select(int.Parse)]);
        // Sixty draws make a missed value very unlikely: with four equally likely elements, about
        // one run in eight million would lack one.
        static string Drawn(Func<int> draw) => string.Join(' ', Enumerable.Range(0, 60).Select(_ => draw()).Distinct().Order());
        Assert.Equal((skins, elements), (Drawn(set.GetUnlockSkinIndex), Drawn(set.GetUnlockElement)));
    }
}
