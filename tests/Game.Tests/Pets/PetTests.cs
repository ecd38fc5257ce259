/*
 * Checks the rules of pets in PetsManager rather than on the screen: the damage bonus of owned
 * pets, their levels, free eggs, and the three places with their save data. Each test starts a
 * game of its own, changes the pets and reads the result back, for damage from GlobalStatManager.
 * The two theories on skill text instead set the amounts of a sample skill by hand, so their
 * numbers do not hang on game data.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class PetTests : IDisposable
{
    const int Thump = 0, Bubble = 1, Cinder = 3;

    readonly TestGame game = TestGame.Started(30);
    static PetsManager Pets => PetsManager.Instance;

    public void Dispose() => game.Dispose();

    static double Damage => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.GlobalAttackDamageIncrease);

    [Fact]
    public void Every_owned_pet_strengthens_the_team_and_grows_with_each_copy()
    {
        Pets.AddTutorialPet();
        float thump = Pets.AllPets[Thump].Settings.BaseAmount, both = thump + PetsManager.GetPetSettingByPetId(Cinder)!.BaseAmount;
        Assert.Equal(1 + thump, Damage, 4);
        Assert.True(Pets.AddPetFromServerReturnData(new() { id = Cinder, level = 2 }));
        Assert.False(Pets.AddPetFromServerReturnData(new() { id = Thump, level = 1 }));
        Assert.False(Pets.AddPetFromServerReturnData(new() { id = 98, level = 1 }));
        // Thump's copy brings it to level 2 like Cinder, where the bonus is 1.15 times the base
        // amount; id 98 is turned away and adds nothing. A PetBonusIncrease of 1 then doubles the
        // factor to 2.3.
        Assert.Equal(1 + 1.15 * both, Damage, 4);
        Assert.Equal((2, true), (Pets.AllPets.Count, Pets.AllPets[Thump].IsUpgrade));
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.PetBonusIncrease, 1));
        Assert.Equal(1 + 2.3 * both, Damage, 4);

        Pets.AllPets[Thump].Upgrade(97);
        Pets.AllPets[Thump].Upgrade(3);
        Pets.AllPets[Thump].Upgrade(3);
        // 2 + 97 is 99, and 3 more make 102: the upgrade that crosses 100 counts in full, the one
        // after it not at all.
        Assert.Equal(102, Pets.AllPets[Thump].Level);
    }

    /// Stronger with every ten levels, up to the hundredth.
    [Theory]
    [InlineData("DamageStunPetSkill", 2, 0.5, 9, "200%")]
    [InlineData("DamageStunPetSkill", 2, 0.5, 10, "250%")]
    [InlineData("DamageStunPetSkill", 2, 0.5, 110, "700%")]
    [InlineData("PowerSoulOrbPetSkill", 2, 0.3, 30, "2")]
    [InlineData("PowerSoulOrbPetSkill", 2, 0.3, 40, "3")]
    [InlineData("OrbSpeedPetSkill", 10, 1, 25, "12")]
    public void A_pet_tells_how_strong_its_skill_is(string name, float first, float more, int level, string amount)
    {
        var skill = SkillFactory.Sample<PetSkill>(name, null);
        (skill.baseSkillAmount, skill.skillAmountPerIncrease) = (first, more);
        // The amount grows with each full ten levels and stops after ten steps: level 110 gives 2
        // + 10 * 0.5 = 7, or 700%. Orb counts are cut to whole numbers, so 2.9 at level 30 reads 2
        // and 3.2 at level 40 reads 3.
        Assert.Equal(amount, skill.SkillDescription("{0}", level));
    }

    /// What it has and what it gets add up to what it will have.
    [Theory]
    [InlineData("PowerSoulOrbPetSkill", 4, 0.6, 10, "4", "(+1)")]
    [InlineData("PowerSoulOrbPetSkill", 4, 0.6, 20, "5", "")]
    [InlineData("HealingPetSkill", 0.06, 0.009, 50, "11%", "")]
    [InlineData("HealingPetSkill", 0.06, 0.009, 60, "11%", "(+1%)")]
    public void A_pet_on_sale_tells_how_its_skill_grows(string name, float first, float more, int level, string has, string gets)
    {
        var skill = SkillFactory.Sample<PetSkill>(name, null);
        (skill.baseSkillAmount, skill.skillAmountPerIncrease) = (first, more);
        // The gain is the difference of the two rounded amounts. Healing at 50 and 60 is 10.5% and
        // 11.4%, both told as 11%, so nothing is added; at 70 it is 12.3%, hence +1%.
        Assert.Equal(has + (gets == "" ? "" : gets.WrapWithColorTag(Color.White)), skill.GrowthDescription("{0}", level, level + 10, Color.White));
    }

    [Fact]
    public void Free_eggs_come_by_the_servers_clock_and_two_at_most()
    {
        Assert.Equal((2, 0), (Pets.CoreCount, Pets.CoreTimer));
        Pets.HatchPet(new() { newPets = [new() { id = Thump, level = 1 }, new() { id = Thump, level = 1 }], newLastFreeCoreDate = TimeManager.Instance.ServerUtcTime });
        Assert.Equal((0, 2), (Pets.CoreCount, Pets.AllPets[Thump].Level));
        for (int i = 0; i < 750; i++) game.Engine.Step(1 / 75.0);
        Assert.Equal(4 * 3600 - 10, Pets.CoreTimer, 0.1f);
        game.Away(4 * 3600 + 60);
        game.Run(1);
        Assert.Equal(1, Pets.CoreCount);
        // Time enough for five more eggs, but the count stops at 2.
        game.Away(20 * 3600);
        game.Run(1);
        Assert.Equal(2, Pets.CoreCount);
    }

    [Fact]
    public void Worn_pets_keep_their_places_and_come_back_with_the_save()
    {
        foreach (int id in (int[])[Thump, Bubble, Cinder]) Pets.AddPetFromServerReturnData(new() { id = id, level = 1 });
        var (thump, bubble, cinder) = (Pets.AllPets[Thump], Pets.AllPets[Bubble], Pets.AllPets[Cinder]);
        Pets.EquipPet(thump, null);
        Pets.EquipPet(bubble, null);
        Pets.EquipPet(thump, null);
        Pets.EquipPet(cinder, thump);
        Pets.EquipPet(null, cinder);
        // Cinder took Thump's place and then left it empty; Bubble does not move up.
        Assert.Equal([null, bubble, null], Pets.equippedPets);
        Assert.Equal([thump, cinder], Pets.unequipPets);

        var saved = ((ILocalSaveDataHandler)Pets).GetSaveData()!;
        Assert.Equal("[-1,1,-1]", saved["equipped"]!.ToJsonString());
        Pets.EquipPet(null, bubble);
        ((ILocalSaveDataHandler)Pets).LoadSaveData(320, JsonNode.Parse(saved.ToJsonString())!);
        // The save holds -1 for an empty place, and loading closes the gap: Bubble was second and
        // comes back first.
        Assert.Equal([bubble, null, null], Pets.equippedPets);
    }
}
