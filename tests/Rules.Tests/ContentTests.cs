/*
 * Guards the settings the game is built from: the real ones must load and suit the lessons and the
 * shop, and spoilt ones must be refused with messages that name the place. Tests that need a fault
 * copy the settings to a temporary folder, change the copy and read the faults from the
 * ContentException. Many expected values are entries of the settings themselves, so changing the
 * game's balance may call for a change here.
 */
using System.Text.Json;

namespace Trovanites.Rules.Tests;

public class ContentTests
{
    [Fact]
    public void The_games_settings_load()
    {
        var game = Content.Game;
        // A second load of the same folder must hand out the same object and not read everything
        // again.
        Assert.Same(game, GameContent.Load(GameFiles.Content));
        Assert.Equal(["monsters/reptile/mboss02", "monsters/reptile/mboss01"], game.BeginnerAreaSettings[0].MonsterWaveGroups[1].MiniBossPrefabPaths.AsEnumerable());
        // The shares of a normal wave add up to 3, so that its gold doesn't depend on how many
        // monsters it has.
        Assert.All(game.AllAreaSettings[0].MonsterWaveGroups[0].Waves.NormalMonsterWaves, w => Assert.Equal(3, w.MonsterDatas.Sum(m => m.GoldMultiplier)));
        Assert.Equal([StatModifier.Type.RuneStarDamageAndHealthIncrease, StatModifier.Type.MonsterGoldIncrease], game.Artifacts.Find(45)!.AbilityBonusList.Select(a => a.StatModifier));
        // Single also demands that hero 7 has exactly one event.
        Assert.Equal((38, 1039), (game.Quests.Datas[^1].Id, game.Quests.EventDatas.Single(e => e.HeroId == 7).Datas[^1].Id));
    }

    [Fact]
    public void The_first_lessons_can_be_finished()
    {
        // The lessons lead the first starting hero by the hand, so his skills and his first rune
        // slot have to allow what they ask for. Another hero in that place, or a dearer first
        // skill, breaks them.
        var dog = Content.Game.Heroes[Content.Game.StartingHeroIndexes[0]];
        Assert.Equal(1, dog.MaxChainPassiveSkillSettings.SpentSkillPointsProgress[1]);
        Assert.Equal(0, dog.PassiveSkillSettings[0].UnlockRequirement);
        Assert.Equal(("dog", ShapeType.Round), (dog.Key, dog.RuneSlotShapes[0]));
    }

    /// Who danced a pig full is offered something.
    [Fact]
    public void The_pig_is_far_cheaper_than_the_shop()
    {
        var (shop, server) = (Content.Game.Shop, Content.Game.Server);
        double Price(string product) => (double)shop.Find(product)!.Price;
        var pig = server.Grants.Find(EVENT_GEMDANCE_OFFER_PRODUCT_ID)!;
        // The lowest price per gem among the shop's packs. It takes the first granted item of a
        // pack for its gems, so gems must stay in front. If the best pack asks 0.010 per gem, the
        // pig may ask 0.008 at most.
        double bestRate = shop.GemItems.Min(item => Price(item) / server.Grants.Find(item)!.Items[0].Quantity);
        Assert.InRange(Price(pig.ProductId) / pig.HiddenGems, 0, bestRate * 0.8);
    }

    /// <summary>
    /// A target with one public field of each kind that SkillFields can fill. The private count is
    /// there to be refused: settings that name it must get the same fault as a misspelt name.
    /// ToString lists the fields in a row, so that one text shows what was set and what kept its
    /// default.
    /// </summary>
    sealed class Skill
    {
        public StatModifier.Type statModifierType = default;
        public float baseAmount = 0;
        public int maxStacks = 0;
        public bool IsGlobal = false;
        int count = 0;

        public override string ToString() => $"{statModifierType} {baseAmount} {maxStacks} {IsGlobal} {count}";
    }

    /// <summary>
    /// The first set fits and yields the filled skill, with "isGlobal" finding its field despite
    /// the capital letter. The second has the wrong kind of value in all four places and must
    /// report them together, not just the first. The third holds names that the skill doesn't
    /// offer.
    /// </summary>
    [Theory]
    [InlineData("""{ "statModifierType": "GlobalMaxHealthIncrease", "baseAmount": 0.3, "maxStacks": 5, "isGlobal": true }""", "GlobalMaxHealthIncrease 0.3 5 True 0")]
    [InlineData("""{ "statModifierType": "Health", "baseAmount": "0.3", "maxStacks": 2.5, "isGlobal": 1 }""",
        "Skill.statModifierType \"Health\" is no Type", "Skill.baseAmount \"0.3\" is no number", "Skill.maxStacks 2.5 is no whole number", "Skill.isGlobal 1 is no true or false")]
    [InlineData("""{ "baseAmmount": 1, "count": 1 }""", "Skill doesn't know 'baseAmmount'", "Skill doesn't know 'count'")]
    public void A_skills_fields_take_what_they_hold(string fields, params string[] result)
    {
        var skill = new Skill();
        var fault = Record.Exception(() => new SkillFields(JsonElement.Parse(fields)).Apply(skill));
        // With a ContentException its faults are compared, otherwise the text of the skill. Any
        // other exception counts as no fault list, so the skill's text is compared then, too.
        Assert.Equal(result, (fault as ContentException)?.Faults ?? [skill.ToString()]);
    }

    /// Two lines change places.
    [Theory]
    [InlineData("perks", "\"Kill\"", "\"Damage\"", "perks[1] must be (1, Kill), not (2, Damage)")]
    [InlineData("gods", "\"DESTRUCTION\"", "\"WEALTH\"", "gods[0] must be DESTRUCTION, not WEALTH")]
    [InlineData("gods", "\"id\": 1,", "\"id\": 2,", "DESTRUCTION.evolutionSkills[0] must be 1, not 2")]
    [InlineData("talents", "\"id\": 1,", "\"id\": 3,", "dog.talents[0] must be 1, not 3")]
    [InlineData("heroes", "\"id\": 1,", "\"id\": 2,", "dog.legendaryMaskSkills[0] must be 1, not 2")]
    [InlineData("heroes", "\"unlockStage\": 1,", "\"unlockStage\": 2,", "startingHeroIndexes")]
    [InlineData("artifacts", "\"id\": 16,", "\"id\": 17,", "ids in set 6, where each place has its bonus, must rise: 16 follows 17")]
    [InlineData("milestones", "\"stage\": 98,", "\"stage\": 118,", "stages must rise: 98 follows 118")]
    public void What_players_know_by_its_place_stays_there(string file, string first, string second, string fault)
    {
        // Works on a copy, as the swap is written back to the file.
        string folder = Directory.CreateTempSubdirectory("content").FullName;
        GameFiles.CopySettings(folder);
        string path = Path.Combine(folder, "settings", file + ".json");
        string[] lines = File.ReadAllLines(path);
        // The first line with each text is taken. If a text has gone from the settings, the index
        // is -1 and the swap throws, so the test can't pass without having changed anything.
        int a = Array.FindIndex(lines, l => l.Contains(first)), b = Array.FindIndex(lines, l => l.Contains(second));
        (lines[a], lines[b]) = (lines[b], lines[a]);
        File.WriteAllLines(path, lines);
        // Only the first fault counts, and only its beginning, since one swap may upset more than
        // one rule.
        Assert.StartsWith($"{file}.json: {fault}", Assert.Throws<ContentException>(() => GameContent.Load(folder)).Faults[0]);
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Every_fault_is_named_with_file_and_entry()
    {
        string folder = Directory.CreateTempSubdirectory("content").FullName;
        try
        {
            GameFiles.CopySettings(folder);

            // The edits work on the text of the files: a minus before the number makes the cost
            // negative, and 0.5 put before the digits turns 100 into 0.5100.
            GameFiles.EditSettings(folder, "heroes", "\"ultimateCost\": ", "\"ultimateCost\": -");
            GameFiles.EditSettings(folder, "heroes", "\"Supporter\"", "\"Healer\"");
            GameFiles.EditSettings(folder, "runes", "\"baseAmount\"", "\"baseAmmount\"");
            GameFiles.EditSettings(folder, "gods", "\"baseCost\": ", "\"baseCost\": 0.5");
            GameFiles.EditSettings(folder, "server/offers", "\"packHours\": [", "\"packHours\": [-");
            File.Delete(Path.Combine(folder, "settings", "perks.json"));
            var faults = Assert.Throws<ContentException>(() => GameContent.Load(folder)).Faults;
            // Seven faults from five edits and a deleted file, as the misspelt name counts twice:
            // once as unknown and once as the missing "baseAmount".
            string[] expected =
            [
                "heroes.json: allHeroSettings[0].ultimateCost ", "heroes.json: allHeroSettings[1].heroRoleType \"Healer\" is no HeroRoleType",
                "runes.json: allRuneSettings[0] doesn't know 'baseAmmount'", "runes.json: allRuneSettings[0] lacks 'baseAmount'",
                "gods.json: gods[0].baseCost 0.5", "perks.json: ", "server/offers.json: packHours[0] ",
            ];
            // The count makes sure that nothing else is reported. The order is left open here, and
            // of each message only the beginning is fixed.
            Assert.Equal(expected.Length, faults.Count);
            Assert.All(expected, start => Assert.Contains(faults, f => f.StartsWith(start)));

            // Makes the copy whole again, with perks.json back in place, so that no fault of the
            // first round shows up in the second. The same folder is loaded once more, which works
            // only because a failed load isn't kept.
            GameFiles.CopySettings(folder);
            // Now the values are well formed but break a rule or disagree with others. Six edits
            // give nine faults: the changed id is there twice and missing once, and the pet moved
            // from Health to Gold upsets the number of both groups and its own passive bonus.
            GameFiles.EditSettings(folder, "pets", "\"id\": 3,", "\"id\": 4,");
            GameFiles.EditSettings(folder, "pets", "\"Health\"", "\"Gold\"");
            GameFiles.EditSettings(folder, "formulas", "868", "900");
            // Taking 30 down to 3 leaves 73 of the 100 that the chances must add up to.
            GameFiles.EditSettings(folder, "server/draws", "[60, 30", "[60, 3");
            GameFiles.EditSettings(folder, "server/grants", "\"FortuneRune\"", "\"Runes\"");
            GameFiles.EditSettings(folder, "events", "\"Pets\", \"quantity\": 5", "\"Pets\", \"quantity\": 7");
            faults = Assert.Throws<ContentException>(() => GameContent.Load(folder)).Faults;
            string[] between =
            [
                "formulas.json: DamageXExpLimit must lie between 1 and 868", "pets.json: id 4 is there twice", "pets.json: id 3 is missing",
                "pets.json: Gold needs 7 pets: its pack shows as many", "pets.json: Health needs 7 pets: its pack shows as many", "pets.json: PET_B_01 must have passive MonsterGoldIncrease",
                "events.json: reward 18 of the event shop is more than a window shows",
                "server/draws.json: maskRarity must add up to 100",
                "server/grants.json: trovanites.runes.5star doesn't hold exactly what the window of a FiveRunes pack shows",
            ];
            // Here both the full texts and their order are compared, so a new check that also
            // fires on these edits needs its line in the right place.
            Assert.Equal(between, faults);
        }
        finally { Directory.Delete(folder, true); }
    }
}
