/*
 * Checks that the road's first pet hatches and is equipped, also after a restart, after an earlier
 * purchase or after a look around in the pet menu. Most tests start at the TutorialWisp milestone
 * and let PlayUntil follow the lesson until HasFirstPet. The others look at the display: the
 * opening around the menu button, and when the pet list begins to show what is owned.
 */
namespace Trovanites.Game.Tests;

public sealed class PetLessonTests : RoadLessonTest
{
    static PetsManager Pets => PetsManager.Instance;

    [Theory]
    [InlineData("")]
    [InlineData("before it hatches")]
    [InlineData("before it comes along")]
    public void The_first_pet_hatches_and_comes_along(string end)
    {
        int road = StartAt(RewardType.TutorialWisp, "rune", "mask", "shop", "perk");
        // The empty case and "before it comes along" both wait for the pet to be owned. Only the
        // second restarts there, with the pet hatched but the lesson not over.
        PlayUntil(() => end == "before it hatches" ? Lessons.HoldsTaps : Pets.AllPets.Count > 0);
        if (end != "")
        {
            GameManager.Instance.SaveGame(true);
            game.Run(1);
            Restart();
        }
        PlayUntil(static () => Lessons.HasFirstPet);
        game.Run(2);
        // One pet owned also means that the restart has not hatched a second one.
        Assert.Equal((1, 1, road + 1), (Pets.AllPets.Count, Pets.EquipPetCount, Road));
        Assert.Equal((false, false, 2), (Lessons.IsTutorialRunning, TestGame.Flow.IsPause, Pets.CoreCount));
    }

    /// The shop sells them from stage 15 on, and nobody can look at them before the road brings the first.
    [Theory]
    [InlineData(14, 2)]
    [InlineData(PetsManager.TutorialPetId, 1)]
    public void Who_has_bought_a_pet_before_still_learns_that_pets_come_along(int bought, int pets)
    {
        StartAt(RewardType.TutorialWisp, "rune", "mask", "shop", "perk");
        // Pet 14 is another than the road's, so two are owned in the end. Buying the tutorial pet
        // itself leaves one.
        Pets.AddPetFromServerReturnData(new() { id = bought, level = 10 });
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is PetHatchPopUp);
        // The hatched pet must be shown as new even when the same one was bought before. Single
        // also fails if more than one item is visible.
        Assert.True(PopUpManager.Instance.GetFirstPopUp()!.All<HatchPetItem>().Single(static e => e.GameObject.ActiveSelf).IsNewPet);
        PlayUntil(static () => Lessons.HasFirstPet);
        game.Run(2);
        Assert.Equal((pets, 1, false), (Pets.AllPets.Count, Pets.EquipPetCount, Lessons.IsTutorialRunning));
    }

    /// A portal lets him look around first.
    [Fact]
    public void Who_has_scrolled_through_the_pets_still_finds_the_egg()
    {
        StartAt(RewardType.TutorialWisp, "rune", "mask", "shop", "perk");
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is MilestoneAchievePopUp);
        // Holding the screen as a portal does leaves time between the claim and the lesson. It
        // must be given back below, or the hold would outlast the visit to the menu.
        ScreenHold.Instance.Take(ScreenHolder.Warp);
        PlayUntil(static () => !MilestoneManager.Instance.IsClaiming);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Pet);
        game.Run(1);
        // Moves the list before the lesson begins, which must still get to its end from there.
        UIManager.Instance.GetMenuUI<PetMenuUI>().All<CustomScrollRect>()[0].NormalizedPosition = 0;
        ScreenHold.Instance.GiveBack(ScreenHolder.Warp);
        PlayUntil(static () => Lessons.HasFirstPet);
    }

    [Fact]
    public void The_red_mark_on_a_button_is_shown_whole()
    {
        StartAt(RewardType.TutorialWisp, "rune", "mask", "shop", "perk");
        var tab = UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Pet];
        // The tag tells that the lesson now points at this button.
        PlayUntil(() => tab.GameObject.Tag == "Tutorial");
        game.Run(0.5);
        var mark = tab.All<FloatEffect>().Single(static m => m.GameObject.ActiveInHierarchy);
        // Both rectangles are local to their own parts, so they are brought into world space
        // before they are compared.
        static Rect PlaceOf(Component part) => part.Rectangle.Rect.In(part.Transform.World);
        var hole = PlaceOf(Scenes.Find("Opening")!.Transform);
        // Joining the mark to the hole leaves the hole as it was only if the mark lies within it.
        Assert.Equal(hole, hole.Join(PlaceOf(mark)));
    }

    /// They come from the shop.
    [Fact]
    public void Who_has_pets_before_the_road_brings_one_sees_them_from_then_on()
    {
        game.Load(isNew: true);
        var tab = UIManager.Instance.GetMenuUI<PetMenuUI>();
        // Counts the list entries whose level text reads 1, the level of the pet added below.
        int Known() => tab.petItemPool.Count(static c => c.petLevelText.Value == "1");
        Pets.AddPetFromServerReturnData(new() { id = 3, level = 1 });
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Pet);
        game.Run(1);
        // The pet is owned by now, but the list doesn't show its level yet.
        Assert.Equal(0, Known());
        Pets.AddTutorialPet();
        game.Run(1);
        // Both show now, the bought one and the road's.
        Assert.Equal(2, Known());
    }
}
