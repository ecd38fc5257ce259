/*
 * Tests the team as a whole: who stands where, whom monsters choose, and which bonuses are shared,
 * from the first hero through a prestige to a newly chosen team. The tests work on the heroes
 * manager of a fresh game and read shared bonuses from the global stat manager, where 1 means no
 * bonus. Those that need a second run build it with Choose, which resets, places and starts a
 * team; Wear gives a hero a mask beforehand. Comparing totals between runs shows whether something
 * was lost, left behind or counted twice.
 */
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class TeamTests : IDisposable
{
    readonly TestGame game = TestGame.WithHeroes();
    readonly HeroesManager heroes = TestGame.Heroes;

    public void Dispose() => game.Dispose();

    HeroData Data(int id) => heroes.GetHeroDataByHeroId(id)!;
    /// <summary>
    /// The places from first to last, with "-" where no hero stands: a dog alone in the second
    /// place reads "- dog - -".
    /// </summary>
    string Places => string.Join(" ", GameViewManager.Instance.heroPositions.Select(p => (p.AssignedCharacter as Hero)?.HeroSettings.Key ?? "-"));

    [Fact]
    public void Armour_for_all_comes_and_goes_at_once()
    {
        double before = game.Hero.DamageReduction;
        var stat = new StatModifier(ArmorIncrease, 0.5f);
        GlobalStatManager.Instance.ApplyStat(stat);
        // The value falls as armour rises. No step of the game lies between, so the change has to
        // reach the hero within the call itself.
        Assert.True(game.Hero.DamageReduction < before);
        GlobalStatManager.Instance.RemoveStat(stat);
        Assert.Equal(before, game.Hero.DamageReduction, 0.0001);
    }

    [Fact]
    public void Who_is_locked_cannot_be_chosen()
    {
        var choice = UIManager.Instance.heroSelectionUI;
        choice.GameObject.SetActive(true);
        choice.BeginHeroSelection();
        game.Step();
        // The pattern also passes over tiles without hero data, so the click lands on a hero who
        // exists but is locked.
        var tile = choice.ListItems.First(static t => t.AssignedHeroData is { IsUnlocked: false });
        tile.itemButton.OnPointerClick(null!);
        Assert.False(tile.IsSelected);
    }

    /// In his window, which opens from there.
    [Fact]
    public void Who_gets_new_clothes_during_the_choice_wears_them_at_once()
    {
        var choice = UIManager.Instance.heroSelectionUI;
        choice.GameObject.SetActive(true);
        choice.BeginHeroSelection();
        game.Step();
        var tile = choice.ListItems[0];
        tile.itemButton.OnPointerClick(null!);
        choice.infoButton.OnPointerClick(null!);
        game.Run(1);
        // The skin changes while the info window covers the choice. After that window closes, both
        // the picture in the tile and the figure already chosen must show it, which is why the
        // expected skin is listed twice.
        tile.AssignedHeroData!.UnlockCostumeSkin(1);
        tile.AssignedHeroData.SetCostumeSkin(1, false);
        PopUpManager.Instance.CloseFirstPopUp();
        game.Run(1);
        Assert.Equal([tile.AssignedHeroData.CurrentSkin, tile.AssignedHeroData.CurrentSkin], [tile.heroGraphic.Skin, choice.selectedHeroes[0]!.heroSkeleton!.Skin]);
    }

    [Fact]
    public void The_team_grows_to_four_and_moves_up()
    {
        Assert.Equal("- dog - -", Places);
        heroes.StartGame();
        // The dog goes from level 1 to 40. The mouse and the stag then join at 39, but the bear,
        // who fills the last place, starts at 1.
        game.Hero.LevelUp(39, true);
        heroes.UnlockHero(Data(TestGame.Mouse));
        Assert.Equal("- dog mouse -", Places);
        heroes.UnlockHero(Data(TestGame.Stag));
        Assert.Equal("dog mouse stag -", Places);
        heroes.UnlockHero(Data(TestGame.Bear));
        Assert.Equal("dog mouse stag bear", Places);
        Assert.Equal([40, 39, 39, 1], heroes.Heroes.Select(h => h.Level));

        int joined = 0;
        // The handler is added once the team is full, so it can count the hen alone. She is
        // unlocked without taking a place, and the count must stay 0.
        heroes.OnHeroIndexUnlocked += (_, _) => joined++;
        heroes.UnlockHero(Data(TestGame.Hen));
        Assert.True(Data(TestGame.Hen).IsUnlocked && heroes.IsAllHeroesAlive);
        Assert.Equal((0, 4, 2), (joined, heroes.Heroes.Count, heroes.HeroUnlockedWhenTeamFullCount));
    }

    /// Neither the bright battle nor he in the dark, not even for one picture.
    [Fact]
    public void Who_joins_stands_before_a_dark_scene_from_his_first_picture_to_the_last()
    {
        heroes.StartGame();
        heroes.UnlockHero(Data(TestGame.Mouse));
        var (figure, dark) = (heroes.Heroes[1].SkeletonComponent!, Scenes.Find("Dim")!.Get<SpriteRenderer>()!);
        Assert.Equal(SortingLayer.OnTop, figure.Layer);
        // The check comes before the step, so the very first picture is covered too. In each
        // picture the figure is on top exactly when the dark is visible, and within 90 steps he
        // must be back in his usual layer.
        for (int i = 0; i < 90; i++)
        {
            Assert.Equal(figure.Layer == SortingLayer.OnTop, dark.Enabled && dark.Color.A > 0);
            game.Step();
        }
        Assert.Equal(SortingLayer.Characters, figure.Layer);
    }

    [Fact]
    public void Somebody_may_come_to_an_empty_team()
    {
        heroes.PrestigeReset();
        // With nobody left to line up with, the newcomer takes the second place, as the dog does
        // when he is alone.
        heroes.UnlockHero(Data(TestGame.Mouse));
        Assert.Equal("- mouse - -", Places);
    }

    [Fact]
    public void Monsters_find_the_taunting_the_weakest_and_the_forced()
    {
        heroes.StartGame();
        foreach (int id in (int[])[TestGame.Mouse, TestGame.Stag]) heroes.UnlockHero(Data(id));
        var (dog, mouse, stag) = (heroes.Heroes[0], heroes.Heroes[1], heroes.Heroes[2]);
        mouse.ReduceHealth();
        Assert.Equal(mouse, heroes.GetLowestHealthTarget(false));
        Assert.NotEqual(mouse, heroes.GetHighestHealthTarget(false));

        // With false a taunt overrules the search, so the stag is found even as "lowest health";
        // with true it is ignored and the hurt mouse is found. Excluding the only one who taunts
        // leaves nobody while taunts count.
        stag.ApplyStat(new(Taunt, 1));
        Assert.Equal(stag, heroes.GetSingleTarget(false));
        Assert.Equal(stag, heroes.GetLowestHealthTarget(false));
        Assert.Equal(mouse, heroes.GetLowestHealthTarget(true));
        Assert.Null(heroes.GetSingleTargetExcluding(stag, false));

        dog.ApplyStat(new(TauntChanceIncrease, 1));
        // Another one draws attacks too, but never this one.
        mouse.ApplyStat(new(TauntChanceIncrease, 1e-9f));
        // The stag still taunts, yet the dog is chosen: a taunt chance is looked at before a plain
        // taunt. The mouse's share is so small that the draw practically can't fall on her.
        Assert.Equal(dog, heroes.GetSingleTarget(false));
        dog.Suicide();
        mouse.Suicide();
        Assert.Equal([stag], heroes.GetAllTargets(false));
        // The stag is the last one alive, so leaving him out gives null, and so does a search once
        // he has fallen too.
        Assert.Null(heroes.GetSingleTargetExcluding(stag, true));
        stag.Suicide();
        Assert.Null(heroes.GetSingleTarget(false));
    }

    [Fact]
    public void Team_bonuses_come_and_go_with_who_gives_them()
    {
        heroes.UnlockHero(Data(TestGame.Mouse));
        var (dog, mouse) = (heroes.Heroes[0], heroes.Heroes[1]);
        double alone = mouse.AttackDamage.ToDouble();
        var rune = new StatModifier(GlobalAttackDamageIncrease, 0.5f);
        dog.AddRuneStat(rune);
        // The same rune added twice counts once: the mouse's damage is 1.5 times what it was, not
        // 2 times, and a single removal takes the bonus away completely.
        dog.AddRuneStat(rune);
        Assert.Equal(1.5, mouse.AttackDamage.ToDouble() / alone, 3);
        dog.RemoveRuneStat(rune);
        Assert.Equal(alone, mouse.AttackDamage.ToDouble(), 3);

        // Two shared bonuses of one type: each goes when its own modifier does.
        StatModifier first = new(GlobalMaxHealthIncrease, 0.5f), second = new(GlobalMaxHealthIncrease, 1);
        dog.ApplyStat(first);
        dog.ApplyStat(second);
        // The later and larger bonus goes first. What stays must be 1 + 0.5 = 1.5; had the removal
        // gone by type alone and taken the other one, 2 would be left.
        dog.RemoveStat(second);
        Assert.Equal(1.5, GlobalStatManager.Instance.GetStatAmount(GlobalMaxHealthIncrease), 3);
        dog.RemoveStat(first);
        Assert.Equal(1, GlobalStatManager.Instance.GetStatAmount(GlobalMaxHealthIncrease), 3);
    }

    [Fact]
    public void Slot_and_set_buffs_add_up()
    {
        double alone = game.Hero.AttackDamage.ToDouble();
        heroes.RegisterSlotMachineBuff(0, 0.5f);
        heroes.RegisterSlotMachineBuff(0, 0.25f);
        heroes.RegisterSlotMachineBuff(2, 0.5f);
        // Buffs of the same index add up to 1 + 0.5 + 0.25 = 1.75, and the one at index 2 stays
        // out of it. These floats are exact in binary, so no tolerance is needed.
        Assert.Equal(1.75f, heroes.SlotMachineBuffs[0]!.Amount);
        Assert.True(game.Hero.AttackDamage.ToDouble() > alone);
        heroes.ResetSlotMachineBuff();
        Assert.Equal(alone, game.Hero.AttackDamage.ToDouble(), 3);
        heroes.RecalculateTeamStats();
        // The team is one hero here, so its burst is five times his average damage.
        Assert.Equal(game.Hero.AverageDamage.ToDouble() * 5, heroes.TeamBurstAttackDamage.ToDouble(), 1);
    }

    [Fact]
    public void Points_that_no_talent_can_take_are_no_news()
    {
        var dog = Data(TestGame.Dog);
        dog.IncreasePassiveSkillPoints(1 + dog.AllPassiveSkillData.Sum(static t => t.MaxLevel));
        Assert.True(heroes.CheckHeroInfo(dog));
        // One point more than the talents can hold was given, so 1 is left over at the end. The
        // list order must open each talent before its turn: an upgrade that was refused would keep
        // this loop running for ever.
        foreach (var talent in dog.AllPassiveSkillData) while (!talent.IsLevelMaxed) dog.UpgradePassiveSkill(talent.Id);
        Assert.Equal((1, false), (dog.PassiveSkillPoints, heroes.CheckHeroInfo(dog)));
    }

    /// <summary>
    /// Starts a new run with the given heroes. The reset has to come first, since it empties the
    /// team, and the order of the ids is the order of the places.
    /// </summary>
    void Choose(params int[] team)
    {
        heroes.PrestigeReset();
        heroes.AddHeroFromSelection([.. team.Select(id => heroes.CreateHeroForSelection(Data(id)))]);
        heroes.StartGame();
    }

    /// <summary>
    /// Completes the given mask and puts it on the hero named in it, overwriting its id, level and
    /// rollable stats. The manager must know the mask before it can be equipped by id. The id is
    /// fixed, so a game has room for one such mask.
    /// </summary>
    void Wear(MaskReturnData mask)
    {
        (mask.id, mask.iLevel, mask.rollable) = (500, 20, [AttackDamageIncrease]);
        MasksManager.Instance.AddMaskFromServerReturnData(mask);
        Data(mask.heroId).EquipMask(mask.id);
    }

    [Fact]
    public void Levels_of_a_new_run_bring_no_talent_point_twice()
    {
        // Five levels in the first run bring 5 points. The second run starts at level 1 again and
        // climbs six: the first five were paid for before, and only the sixth adds a point, so the
        // total is 6 and not 11.
        for (int i = 0; i < 5; i++) game.Hero.LevelUp(1, true);
        Choose(TestGame.Dog);
        for (int i = 0; i < 6; i++) heroes.Heroes[0].LevelUp(1, true);
        Assert.Equal((7, 6), (heroes.Heroes[0].Level, Data(TestGame.Dog).TotalSkillPoint));
    }

    /// A mask as long as its hero fights, full sets of all heroes always, and nothing twice.
    [Fact]
    public void What_masks_give_the_team_is_the_same_in_every_run()
    {
        Wear(new() { heroId = TestGame.Dog, element = Element.Fire });
        foreach (int id in (int[])[TestGame.Dog, TestGame.Mouse])
            for (int look = 0; look < 5; look++) Data(id).SetMaskSetBonus(look, RarityType.Epic, Element.Ice);
        heroes.StartGame();
        var (fire, sets) = Given();
        Assert.True(fire > 0 && sets > 1);
        Choose(TestGame.Mouse);
        // Without the dog his fire mask gives nothing, but the sets count as before although one
        // of their owners is not in the team.
        Assert.Equal((0, sets), Given());
        Choose(TestGame.Mouse, TestGame.Dog);
        // Both heroes are back after two resets, and the totals equal those of the first run, so
        // nothing was added on top of what was there.
        Assert.Equal((fire, sets), Given());

        static (double, double) Given() => (Amount(GlobalFireChanceIncrease), Amount(AttackDamageAndMaxHealthIncrease));
        // Rounding lets sums made in a different order compare as equal doubles.
        static double Amount(StatModifier.Type type) => Math.Round(GlobalStatManager.Instance.GetStatAmount(type), 4);
    }

    [Fact]
    public void A_talent_and_a_rune_for_the_team_go_with_their_hero()
    {
        Choose(TestGame.Mouse);
        // The measure for later: the mouse alone, before the dog's talent and rune exist. Given
        // reads the first hero, so it may only be called while the mouse is that hero.
        var alone = Given();
        Choose(TestGame.Dog);
        Data(TestGame.Dog).IncreasePassiveSkillPoints(1);
        Data(TestGame.Dog).UpgradePassiveSkill(heroes.Heroes[0].PassiveSkills.OfType<GlobalIncreaseDamageWhenAllAlliesAlivePassiveSkill>().Single().Settings.Id);
        heroes.Heroes[0].AddRuneStat(new(GlobalAttackDamageIncrease, 0.5f));
        Choose(TestGame.Mouse);
        game.Step();
        Assert.Equal(alone, Given());

        (double, double) Given() => (GlobalStatManager.Instance.GetStatAmount(AttackDamageIncrease), Math.Round(heroes.Heroes[0].AttackDamage.ToDouble(), 3));
    }

    /// She comes first, and her mask with her.
    [Fact]
    public void The_hens_mask_saves_friends_who_come_after_her()
    {
        // This first team serves only to read the skill's id from the hen. The mask has to be on
        // before the second choice, where she is placed ahead of the dog.
        Choose(TestGame.Hen);
        int skill = heroes.Heroes[0].legendMaskSkills.OfType<PreventDeathAndGiveShieldMaskSkill>().Single().ID;
        Wear(new() { heroId = TestGame.Hen, rarity = RarityType.Legendary, legendaryId = skill });
        Choose(TestGame.Hen, TestGame.Dog);
        // A hundred times his full health would surely kill him without her mask.
        heroes.Heroes[1].ReceiveDamage(null, Character.AttackType.Normal, heroes.Heroes[1].MaxHealth * 100);
        Assert.Equal(Character.State.Alive, heroes.Heroes[1].CurrentState);
    }

    [Fact]
    public void A_prestige_empties_the_team_and_keeps_the_records()
    {
        heroes.StartGame();
        heroes.UnlockHero(Data(TestGame.Mouse));
        Data(TestGame.Dog).IncreasePassiveSkillPoints(7);
        heroes.PrestigeReset();
        game.Step();
        Assert.Equal(("- - - -", 0, 7), (Places, heroes.Heroes.Count, Data(TestGame.Dog).TotalSkillPoint));

        // The null keeps the first place empty: heroes stand at the index they have in this list
        // and do not move up.
        heroes.AddHeroFromSelection([null, heroes.CreateHeroForSelection(Data(TestGame.Mouse)), heroes.CreateHeroForSelection(Data(TestGame.Dog))]);
        heroes.StartGame();
        game.Run(1);
        Assert.Equal("- mouse dog -", Places);
        Assert.True(heroes.IsAllHeroesAlive);
    }
}
