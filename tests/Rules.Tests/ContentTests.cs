namespace Trovanites.Rules.Tests;

public class ContentTests
{
    [Fact]
    public void The_games_settings_load()
    {
        var game = Content.Game;
        Assert.Same(game, GameContent.Load(GameFiles.Content));
        Assert.Equal(["monsters/reptile/mboss02", "monsters/reptile/mboss01"], game.BeginnerAreaSettings[0].MonsterWaveGroups[1].MiniBossPrefabPaths.AsEnumerable());
        Assert.All(game.AllAreaSettings[0].MonsterWaveGroups[0].Waves.NormalMonsterWaves, w => Assert.Equal(3, w.MonsterDatas.Sum(m => m.GoldMultiplier)));
        Assert.Equal([StatModifier.Type.RuneStarDamageAndHealthIncrease, StatModifier.Type.MonsterGoldIncrease], game.Artifacts.Find(45)!.AbilityBonusList.Select(a => a.StatModifier));
        Assert.Equal((38, 1039), (game.Quests.Datas[^1].Id, game.Quests.EventDatas.Single(e => e.HeroId == 7).Datas[^1].Id));
    }

    [Fact]
    public void The_first_lessons_can_be_finished()
    {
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
        double bestRate = shop.GemItems.Min(item => Price(item) / server.Grants.Find(item)!.Items[0].Quantity);
        Assert.InRange(Price(pig.ProductId) / pig.HiddenGems, 0, bestRate * 0.8);
    }

    sealed class Skill
    {
        public StatModifier.Type statModifierType = default;
        public int baseAmount = 0;
        public bool IsGlobal { get; private set; }
    }

    [Fact]
    public void A_skill_takes_its_fields_from_the_settings()
    {
        var hen = Content.Game.Hero(0);
        var skill = new Skill();
        hen.LegendaryMaskSkills[2].Fields!.Apply(skill);
        Assert.Equal((StatModifier.Type.GlobalMaxHealthIncrease, true), (skill.statModifierType, skill.IsGlobal));
        Assert.Throws<ArgumentException>(() => hen.Ultimate.Fields!.Apply(skill));
    }

    [Fact]
    public void Every_fault_is_named_with_file_and_entry()
    {
        string folder = Directory.CreateTempSubdirectory("content").FullName;
        try
        {
            GameFiles.CopySettings(folder);

            Edit(folder, "heroes", "\"ultimateCost\": ", "\"ultimateCost\": -");
            Edit(folder, "heroes", "\"Supporter\"", "\"Healer\"");
            Edit(folder, "runes", "\"baseAmount\"", "\"baseAmmount\"");
            Edit(folder, "gods", "\"baseCost\": ", "\"baseCost\": 0.5");
            Edit(folder, "server/offers", "\"packHours\": [", "\"packHours\": [-");
            File.Delete(Path.Combine(folder, "settings", "perks.json"));
            var faults = Assert.Throws<ContentException>(() => GameContent.Load(folder)).Faults;
            string[] expected =
            [
                "heroes.json: allHeroSettings[0].ultimateCost ", "heroes.json: allHeroSettings[1].heroRoleType \"Healer\" is no HeroRoleType",
                "runes.json: allRuneSettings[0] doesn't know 'baseAmmount'", "runes.json: allRuneSettings[0] lacks 'baseAmount'",
                "gods.json: gods[0].baseCost 0.5", "perks.json: ", "server/offers.json: packHours[0] ",
            ];
            Assert.Equal(expected.Length, faults.Count);
            Assert.All(expected, start => Assert.Contains(faults, f => f.StartsWith(start)));

            GameFiles.CopySettings(folder);
            Edit(folder, "pets", "\"id\": 3,", "\"id\": 4,");
            Edit(folder, "pets", "\"Health\"", "\"Gold\"");
            Edit(folder, "formulas", "868", "900");
            Edit(folder, "server/draws", "[60, 30", "[60, 3");
            Edit(folder, "server/grants", "\"FortuneRune\"", "\"Runes\"");
            Edit(folder, "events", "\"Pets\", \"quantity\": 5", "\"Pets\", \"quantity\": 7");
            faults = Assert.Throws<ContentException>(() => GameContent.Load(folder)).Faults;
            string[] between =
            [
                "formulas.json: DamageXExpLimit must lie between 1 and 868", "pets.json: id 4 is there twice", "pets.json: id 3 is missing",
                "pets.json: Gold needs 7 pets: its pack shows as many", "pets.json: Health needs 7 pets: its pack shows as many", "pets.json: PET_B_01 must have passive MonsterGoldIncrease",
                "events.json: reward 18 of the event shop is more than a window shows",
                "server/draws.json: maskRarity must add up to 100",
                "server/grants.json: trovanites.runes.5star doesn't hold exactly what the window of a FiveRunes pack shows",
            ];
            Assert.Equal(between, faults);
        }
        finally { Directory.Delete(folder, true); }
    }

    static void Edit(string folder, string file, string from, string to)
    {
        string path = Path.Combine(folder, "settings", file + ".json"), text = File.ReadAllText(path);
        int at = text.IndexOf(from);
        Assert.True(at >= 0);
        File.WriteAllText(path, text[..at] + to + text[(at + from.Length)..]);
    }
}
