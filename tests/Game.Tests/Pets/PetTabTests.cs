/*
 * Drives the pet tab in a running game and checks what the player sees: hatched eggs, pets put on
 * and taken off, marks for news, the order of places and grid. xUnit builds the class anew for
 * each test, so each one has its own game with the tutorial pet owned, and Dispose ends it. Tests
 * of the tab change PetsManager directly or by taps and let game time pass for the animations.
 * Where order matters they compare Shown, a line of id:level pairs that leaves out empty cells and
 * pets not drawn in white.
 */
namespace Trovanites.Game.Tests;

/// Plays with real taps.
public sealed class PetTabTests : IDisposable
{
    const int Thump = 0;

    readonly TestGame game = TestGame.Started(30);

    static PetsManager Pets => PetsManager.Instance;
    static PetMenuUI Tab => UIManager.Instance.GetMenuUI<PetMenuUI>();
    static MenuButton TabButton => UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Pet];

    public PetTabTests() => Pets.AddTutorialPet();

    public void Dispose() => game.Dispose();

    void Tap(Component target)
    {
        game.Tap(target.GameObject);
        game.Run(0.7);
    }

    void Open()
    {
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Pet);
        game.Run(1);
    }

    static PetItem Cell(int id) => Array.Find(Tab.petItemPool, c => c.AssignedPet?.PetId == id)!;
    /// Those in colour, by number: in the three places, then in the grid.
    static string Shown => string.Join(' ', Tab.equipPets.Concat(Tab.petItemPool)
        .Where(static c => c.AssignedPet != null && c.petImage.Color == Color.White).Select(static c => $"{c.AssignedPet!.PetId}:{c.petLevelText.Value}"));

    [Fact]
    public void Eggs_hatch_and_their_pets_come_into_the_grid_when_they_have_been_seen()
    {
        Open();
        Tap(Tab.hatchButton);
        var pop = (PetHatchPopUp)PopUpManager.Instance.GetFirstPopUp()!;
        // The eggs already count in PetsManager: 1 level of the tutorial pet and 2 hatched make 3.
        // The tab still shows only 0:1, as it waits for the window to close.
        Assert.Equal((3, "0:1"), (Pets.AllPets.Values.Sum(static p => p.Level), Shown));
        // Too early: the window ignores this call and is still the same one half a second later.
        // The call after a further second closes it.
        pop.CloseThePop();
        game.Run(0.5);
        Assert.Same(pop, PopUpManager.Instance.GetFirstPopUp());
        game.Run(1);
        pop.CloseThePop();
        game.Run(2);
        Assert.Equal(string.Join(' ', Pets.unequipPets.Select(static p => $"{p.PetId}:{p.Level}")), Shown);
        Assert.True(TabButton.notification.IsPlaying);
        Assert.False(Tab.hatchButton.IsEnabled);

        foreach (var pet in Pets.unequipPets.ToArray()) Tap(Cell(pet.PetId));
        Tap(Tab.equipPets[0]);
        Assert.False(TabButton.notification.IsPlaying);
    }

    /// One in the grid, one that comes along, and a new one whose cell lies before theirs.
    [Fact]
    public void Pets_keep_their_looks_until_the_eggs_have_been_seen()
    {
        foreach (int id in (int[])[6, 9]) Pets.AddPetFromServerReturnData(new() { id = id, level = 4 });
        Pets.EquipPet(Pets.AllPets[9], null);
        Open();
        string before = Shown;
        // Has to be copied before HatchPet, which adds pet 3 to AllPets; ShowHatched learns from
        // it which pets were there already.
        HashSet<int> known = [.. Pets.AllPets.Keys];
        var hatched = new HatchPetReturnData { newPets = [new() { id = 3, level = 1 }, new() { id = 6, level = 1 }, new() { id = 9, level = 1 }] };
        Pets.HatchPet(hatched);
        Tab.ShowHatched(hatched, known);
        game.Run(2);
        Assert.Equal(("9:4 0:1 6:4", before), (before, Shown));
        PopUpManager.Instance.GetFirstPopUp()!.CloseThePop();
        game.Run(2);
        // One copy each lifts 9 and 6 from level 4 to 5, and pet 3 gets the cell between 0 and 6.
        Assert.Equal("9:5 0:1 3:1 6:5", Shown);
    }

    [Fact]
    public void Each_pet_stands_in_one_place_when_another_is_put_on_while_it_flies()
    {
        foreach (int id in (int[])[3, 6]) Pets.AddPetFromServerReturnData(new() { id = id, level = 1 });
        Open();
        HashSet<int> known = [.. Pets.AllPets.Keys];
        var hatched = new HatchPetReturnData { newPets = [new() { id = 9, level = 1 }] };
        Pets.HatchPet(hatched);
        Tab.ShowHatched(hatched, known);
        game.Run(2);
        PopUpManager.Instance.GetFirstPopUp()!.CloseThePop();
        // Stops in the middle of the flight, so that EquipPet and Refresh move the cells while pet
        // 9 is still on its way to one.
        game.RunUntil(static () => Cell(9).IsUnlocking);
        Pets.EquipPet(Pets.AllPets[0], null);
        Tab.Refresh();
        game.Run(1);
        Assert.Equal("0:1 3:1 6:1 9:1", Shown);
    }

    /// The tab was the last one open, and a pet grew meanwhile.
    [Fact]
    public void A_grown_pet_is_marked_until_the_player_has_seen_it()
    {
        Open();
        Tap(TabButton);
        Pets.AddPetFromServerReturnData(new() { id = Thump, level = 1 });
        Tap(UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Hero]);
        Tap(TabButton);
        Assert.True(Cell(Thump).IsNotified);
        // Seeing the mark does not remove it; leaving the tab by its own button does.
        Tap(TabButton);
        Assert.False(Cell(Thump).IsNotified);
    }

    [Fact]
    public void Pets_that_come_along_bob_together()
    {
        Pets.AddPetFromServerReturnData(new() { id = 3, level = 1 });
        foreach (int id in (int[])[0, 3]) Pets.EquipPet(Pets.AllPets[id], null);
        Open();
        Tap(Tab.equipPets[0]);
        Tap(Tab.equipPets[0]);
        Assert.Equal(Tab.equipPets[1].petImage.Rectangle.AnchoredPosition.Y, Tab.equipPets[0].petImage.Rectangle.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void Three_pets_come_along_and_a_fourth_takes_somebodys_place()
    {
        foreach (int id in (int[])[3, 6, 9]) Pets.AddPetFromServerReturnData(new() { id = id, level = 1 });
        Open();
        foreach (int id in (int[])[0, 3, 6, 9])
        {
            Tap(Cell(id));
            Tap(Tab.equipBtn);
        }
        // With all three places full, the fourth press of equipBtn puts nobody on by itself. Pet 9
        // gets in only below, when a place is tapped after it.
        Assert.Equal([0, 3, 6], Pets.equippedPets.Select(static p => p!.PetId));
        Tap(Tab.closeSelectedPetButton);
        Tap(Cell(9));
        Tap(Tab.equipBtn);
        Pets.AllPets[3].IsOrbSpawned = true;
        Tap(Tab.equipPets[1]);
        Assert.Equal(("0:1 9:1 6:1 3:1", false), (Shown, Pets.AllPets[3].IsOrbSpawned));
        Assert.Equal([0, 9, 6], GameViewManager.Instance.petInGames.Select(static f => f.AssignedPet!.PetId));

        Tap(Tab.equipPets[0]);
        Tap(Tab.unequipBtn);
        Assert.Equal("9:1 6:1 0:1 3:1", Shown);
    }

    /// The grid moves up under the pointer, and a pet may come from elsewhere.
    [Fact]
    public void Only_the_pet_that_is_told_of_can_be_taken_along()
    {
        foreach (int id in (int[])[3, 6]) Pets.AddPetFromServerReturnData(new() { id = id, level = 1 });
        Open();
        Tap(Cell(0));
        // game.Tap leaves out the 0.7 seconds of Tap, so the second tap falls while the grid is
        // still closing the gap left by pet 0. Whatever it hits, the next press of equipBtn may
        // put nobody on.
        game.Tap(Tab.equipBtn.GameObject);
        game.Tap(Cell(6).GameObject);
        game.Run(1);
        game.Tap(Tab.equipBtn.GameObject);
        Assert.Equal([0, null, null], Pets.equippedPets.Select(static p => p?.PetId));

        Tap(Cell(6));
        Pets.AddPetFromServerReturnData(new() { id = 1, level = 1 });
        game.Run(1);
        game.Tap(Tab.equipBtn.GameObject);
        game.Run(1);
        Assert.Equal([0, null, null], Pets.equippedPets.Select(static p => p?.PetId));
        Tap(Cell(6));
        Tap(Tab.equipBtn);
        // The grid does not go by id: 3 stands before 1.
        Assert.Equal("0:1 6:1 3:1 1:1", Shown);
    }

    /// By kind and level: what the eggs of one hatch tell.
    [Theory]
    [InlineData("7:1 7:1 3:1", "7:1 7:1 3:1", "7:1,2 3:5")]
    [InlineData("3:2", "3:1 3:1", "3:5,6")]
    public void Each_egg_tells_of_its_own_level(string given, string eggs, string told)
    {
        static PetReturnData[] Read(string pets) => [.. pets.Split(' ').Select(static p => new PetReturnData { id = p[0] - '0', level = p[2] - '0' })];
        // Pet 3 starts at level 4. In the first case the copies take 7 to 1 and then 2, and 3 to
        // 5. In the second, pet 3 is already at 6 when LevelsOf is asked, and its two eggs are
        // counted back from there as 5 and 6.
        Pets.AddPetFromServerReturnData(new() { id = 3, level = 4 });
        foreach (var pet in Read(given)) Pets.AddPetFromServerReturnData(pet);
        Assert.Equal(told, string.Join(' ', PetHatchPopUp.LevelsOf(Read(eggs), false).Select(static k => $"{k.Key}:{string.Join(',', k.Value)}")));
    }

    [Fact]
    public void A_skill_that_has_begun_strikes_at_once_when_its_pet_is_sent_home()
    {
        var thump = Pets.AllPets[Thump];
        Pets.EquipPet(thump, null);
        var monster = TestGame.Enemies.GetAllTargets(false)[0];
        thump.ActivateSkill();
        game.Run(0.3);
        // After 0.3 seconds the blow has not landed. Sending the pet home must land it at once,
        // and as it may kill, a dead monster passes as well as a stunned one.
        Assert.False(monster.IsStunned);
        Pets.EquipPet(null, thump);
        Assert.Equal((true, false), (monster.IsStunned || monster.CurrentState == Character.State.Dead, thump.IsOrbSpawned));
    }
}
