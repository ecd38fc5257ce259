namespace Trovanites.Game.Tests;

/// From the milestone to the first pet in battle, also when the game ends on the way.
public sealed class PetLessonTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("first-pet").FullName;
    TestGame game;

    static TutorialManager Lessons => TutorialManager.Instance;
    static PetsManager Pets => PetsManager.Instance;

    public PetLessonTests() => game = new(folder);

    public void Dispose()
    {
        Assert.Empty(game.Faults);
        game.Dispose();
        Directory.Delete(folder, true);
    }

    void Start()
    {
        game.Load();
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
    }

    /// Does what the game asks for.
    void PlayUntil(Func<bool> condition) => game.RunUntil(() =>
    {
        game.DoLesson();
        if (PopUpManager.Instance.GetFirstPopUp() is { isCancellable: true } news) news.CloseThePop();
        return condition();
    });

    [Theory]
    [InlineData("")]
    [InlineData("before it hatches")]
    [InlineData("before it comes along")]
    public void The_first_pet_hatches_and_comes_along(string end)
    {
        int road = MilestoneManager.Datas.IndexOf(MilestoneManager.Datas.First(static m => m.RewardType == RewardType.TutorialWisp));
        SaveSystem.Instance.SetSaveData($$$"""{"VERSION":321,"PLAYER":{"stage":25,"wave":1},"milestone":{"lastClaim":{{{road}}},"stage":24},"tutorial":{"intro":true,"rune":true,"unlockHeroes":true}}""");
        Start();
        PlayUntil(() => end == "before it hatches" ? Lessons.HoldsTaps : Pets.AllPets.Count > 0);
        if (end != "")
        {
            GameManager.Instance.SaveGame(true);
            game.Run(1);
            game.Dispose();
            game = new(folder);
            Start();
        }
        PlayUntil(static () => Lessons.HasFirstPet);
        game.Run(2);
        Assert.Equal((1, 1, road + 1), (Pets.AllPets.Count, Pets.EquipPetCount, MilestoneManager.Instance.LastClaim));
        Assert.Equal((false, false, 2), (Lessons.IsTutorialRunning, TestGame.Flow.IsPause, Pets.CoreCount));
    }
}
