/*
 * Checks that heroes survive saving and loading: the team, health, talents, mask sets, costumes
 * and records of older versions. Reload carries the save into a new game and replaces the field,
 * so anything read from the old game must be taken before it. HeroData has to be fetched again by
 * id afterwards, which Data does on each call.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class HeroSaveTests : IDisposable
{
    TestGame game = TestGame.WithHeroes();
    static HeroesManager Heroes => TestGame.Heroes;

    public void Dispose() => game.Dispose();

    static HeroData Data(int id) => Heroes.GetHeroDataByHeroId(id)!;

    /// The save as a fresh game reads it.
    void Reload(int version = 320, Action<JsonNode>? change = null)
    {
        // Taken before the old game is disposed of. The change edits this tree, which is then
        // written out and parsed again, so the loader works from text as it would with a stored
        // save.
        var saved = ((ILocalSaveDataHandler)Heroes).GetSaveData()!;
        change?.Invoke(saved);
        game.Dispose();
        game = TestGame.WithHeroes();
        ((ILocalSaveDataHandler)Heroes).LoadSaveData(version, JsonNode.Parse(saved.ToJsonString())!);
    }

    [Fact]
    public void A_team_comes_back_as_it_was()
    {
        // Relics come after the heroes.
        static void WearRelics() => GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GlobalMaxHealthIncrease, 1));
        WearRelics();
        Heroes.StartGame();
        // Three levels up from 1 give level 4 and three talent points; two are spent below, so one
        // must be left.
        game.Hero.LevelUp(3, true);
        game.Hero.Upgrade();
        Heroes.UnlockHero(Data(TestGame.Mouse));
        Data(TestGame.Dog).UpgradePassiveSkill(1);
        Data(TestGame.Dog).UpgradePassiveSkill(3);
        // Shield and lost health make both values differ from those of a fresh hero.
        game.Hero.ReceiveShield(null, 0.9f);
        game.Hero.ReduceHealth();
        game.Hero.UltimateCharge = 20;
        Heroes.RegisterSlotMachineBuff(0, 0.5f);
        // Read here because the hero belongs to the game that Reload ends.
        var (health, shield) = (game.Hero.CurrentHealth, game.Hero.CurrentShield);

        Reload();
        // The bonus is missing while the save is loaded. Health cut to the smaller maximum at that
        // moment would not match the saved value.
        WearRelics();
        Heroes.StartGame();
        var (dog, data) = (game.Hero, Data(TestGame.Dog));
        Assert.Equal(["DOG", "MOUSE"], Heroes.Heroes.Select(h => h.HeroSettings.StringTableKey));
        Assert.Equal((4, 1, health, shield, 20), (dog.Level, dog.Exp, dog.CurrentHealth, dog.CurrentShield, dog.UltimateCharge));
        Assert.Equal((1, 2, true, 3), (data.PassiveSkillPoints, data.SpentPassiveSkillPoints, data.AllPassiveSkillData[2].IsConnected, data.MaxChainPassiveSkillData.Level));
        // The buff of 0.5 is kept as a factor, 1 + 0.5.
        Assert.Equal(1.5f, Heroes.SlotMachineBuffs[0]!.Amount);
    }

    /// The one of a hero in the team, and that of another.
    [Theory]
    [InlineData(TestGame.Dog)]
    [InlineData(TestGame.Hen)]
    public void A_full_set_of_masks_serves_the_team_once(int hero)
    {
        static double Bonus() => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.AttackDamageAndMaxHealthIncrease);
        // All five looks are needed for the set to be full.
        for (int look = 0; look < 5; look++) Data(hero).SetMaskSetBonus(look, RarityType.Epic, Element.Neutral);
        double before = Bonus();
        // 1 is the factor without a bonus; the sets must change it, or the comparison below would
        // prove nothing.
        Assert.NotEqual(1, before);
        Reload();
        // A bonus lost in loading would give 1, one applied twice a different factor.
        Assert.Equal(before, Bonus());
    }

    [Fact]
    public void An_ultimate_under_way_is_used_up()
    {
        Heroes.StartGame();
        game.Hero.UltimateCharge = game.Hero.UltimateCost;
        game.Hero.UltimateAttack();
        // Saves in the middle of the attack. The charge must come back as 0, or a restart would
        // give the ultimate back.
        game.Run(1);
        Reload();
        Assert.Equal((0, false), (game.Hero.UltimateCharge, game.Hero.IsUltimateReady));
    }

    [Fact]
    public void Another_hero_may_take_the_first_place()
    {
        // The save names another hero in the first place than the one a new game starts with.
        Reload(change: save => save["heroes"]![0]!["heroId"] = TestGame.Cat);
        game.Step();
        Assert.Equal((HeroStatus.Selected, HeroStatus.Deselected), (Data(TestGame.Cat).HeroStatus, Data(TestGame.Dog).HeroStatus));
        Assert.Equal([Data(TestGame.Cat)], Heroes.Heroes.Select(h => h.Data));
        // Single also fails if the former hero still holds a position.
        Assert.Equal(game.Hero, GameViewManager.Instance.heroPositions.Single(p => p.AssignedCharacter != null).AssignedCharacter);
    }

    [Theory]
    [InlineData(77)]
    [InlineData(TestGame.Dog)]
    public void The_team_closes_ranks_when_one_of_it_is_unknown_or_there_twice(int odd)
    {
        Heroes.StartGame();
        Heroes.UnlockHero(Data(TestGame.Mouse));
        Heroes.UnlockHero(Data(TestGame.Stag));
        // The middle of three is replaced, by an id that no hero has or by a second Dog. Either
        // way the third moves up.
        Reload(change: save => save["heroes"]![1]!["heroId"] = odd);
        Assert.Equal([Data(TestGame.Dog), Data(TestGame.Stag)], Heroes.Heroes.Select(static h => h.Data));
    }

    [Theory]
    [InlineData(320, 2, "0,2", 5)]
    [InlineData(263, -1, "0,2", 5)]
    [InlineData(147, -1, "0,2", 0)]
    public void Records_of_older_builds_are_read(int version, int cosmeticMask, string set, long rune)
    {
        // Version 320 keeps all the edited values, 263 leaves the mask at -1, and 147 also leaves
        // the rune at 0.
        Reload(version, save =>
        {
            var hen = save["heroDatas"]!.AsArray().Single(d => (int)d!["heroId"]! == TestGame.Hen)!;
            hen["maskSkinIndex"] = 2;
            hen["runeIds"]![1] = 5;
            // The part that is no number is dropped and the rest kept, which gives 0,2.
            hen["maskSetBonusShort"]!["7"] = "0,x,2";
            hen["maskSetNotification"] = new JsonArray(7, 99);
        });
        var data = Data(TestGame.Hen);
        Assert.Equal((cosmeticMask, set, rune), (data.CosmeticMaskIndex, string.Join(",", data.maskSetDictionary[GlobalDef.MaskSetBonus.AllMaskFireEpic].collection), data.EquippedRuneIds[1]));
        Assert.True(data.HasMaskSetNotification);
    }

    [Fact]
    public void The_server_says_who_owns_which_costume()
    {
        Data(TestGame.Dog).UnlockCostumeSkin(1);
        Data(TestGame.Mouse).UnlockCosmeticMaskSkin(1);
        IServerSaveDataHandler server = Heroes;
        Assert.Equal("""{"unlockSkins":[{"heroId":1,"costumeIndex":[1]}],"unlockMaskSkins":[{"heroId":3,"maskIndex":[1]}]}""", server.GetSaveData()!.ToJsonString());
        // The server's list replaces the Dog's own, so costume 1 is gone. Hero 77 is unknown and
        // skipped, and the Mouse keeps its mask because the record has no list of masks.
        server.LoadSaveData(320, JsonNode.Parse("""{"unlockSkins":[{"heroId":1,"costumeIndex":[0,2]},{"heroId":77,"costumeIndex":[1]}]}""")!);
        Assert.Equal([0, 2], Data(TestGame.Dog).UnlockSkinIndex);
        Assert.Equal([1], Data(TestGame.Mouse).UnlockCosmeticMaskIndex);
    }
}
