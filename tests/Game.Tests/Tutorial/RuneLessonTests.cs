namespace Trovanites.Game.Tests;

public sealed class RuneLessonTests : IDisposable
{
    readonly TestGame game = new();

    static TutorialManager Lessons => TutorialManager.Instance;
    static HeroData Dog => TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;

    public void Dispose() => game.Dispose();

    void Start(int stage, RewardType next, string known = "\"fairy\":true")
    {
        int road = MilestoneManager.Datas.IndexOf(MilestoneManager.Datas.First(m => m.RewardType == next));
        SaveSystem.Instance.SetSaveData($$$"""{"VERSION":321,"PLAYER":{"stage":{{{stage}}},"wave":1},"milestone":{"lastClaim":{{{road}}},"stage":{{{stage - 1}}}},"tutorial":{"intro":true,"unlockHeroes":true,{{{known}}}}}""");
        game.Load();
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
    }

    /// Does what the game asks for, and closes what it shows.
    void PlayUntil(Func<bool> condition) => game.RunUntil(() =>
    {
        game.DoLesson();
        if (!Lessons.HoldsTaps && PopUpManager.Instance.GetFirstPopUp() is { isCancellable: true } news) news.CloseThePop();
        return condition();
    });

    [Fact]
    public void The_first_rune_of_the_road_is_worn()
    {
        Start(8, RewardType.TutorialRune);
        int road = MilestoneManager.Instance.LastClaim;
        PlayUntil(static () => Lessons.HasFirstRune);
        Assert.Equal((50, road + 1), (Dog.EquippedRuneIds[0], MilestoneManager.Instance.LastClaim));
        PlayUntil(static () => !Lessons.IsTutorialRunning && !PopUpManager.Instance.HasPopStack());
        Assert.Equal((false, false), (TestGame.Flow.IsPause, Lessons.HoldsTaps));
    }

    [Fact]
    public void Two_equal_runes_of_the_road_are_fused()
    {
        Start(22, RewardType.TutorialRuneFuse, "\"rune\":true,\"mask\":true,\"shop\":true");
        game.RunUntil(() =>
        {
            game.DoLesson();
            if (Lessons.HoldsTaps || PopUpManager.Instance.GetFirstPopUp() is not { } shown) return Lessons.HasFirstRuneFuse && !Lessons.IsTutorialRunning;
            if (shown is RuneFusePopUp { IsAnimating: false } fuse) game.Tap(fuse.fuseButton.GameObject);
            else if (shown.isCancellable && !shown.IsAnimating) shown.CloseThePop();
            return false;
        });
        Assert.Equal((2, false, false), (RunesManager.Instance.HighestRuneLevel, TestGame.Flow.IsPause, Lessons.HoldsTaps));
    }
}
