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
        PlayUntil(() => end == "before it hatches" ? Lessons.HoldsTaps : Pets.AllPets.Count > 0);
        if (end != "")
        {
            GameManager.Instance.SaveGame(true);
            game.Run(1);
            Restart();
        }
        PlayUntil(static () => Lessons.HasFirstPet);
        game.Run(2);
        Assert.Equal((1, 1, road + 1), (Pets.AllPets.Count, Pets.EquipPetCount, Road));
        Assert.Equal((false, false, 2), (Lessons.IsTutorialRunning, TestGame.Flow.IsPause, Pets.CoreCount));
    }
}
