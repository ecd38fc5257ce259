namespace Trovanites.Game.Tests;

/// From the milestone to the first relic, also when the game ends on the way.
public sealed class RelicLessonTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("first-relic").FullName;
    TestGame game;

    static TutorialManager Lessons => TutorialManager.Instance;
    static ArtifactsManager Relics => ArtifactsManager.Instance;

    public RelicLessonTests() => game = new(folder);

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

    void Restart()
    {
        game.Dispose();
        game = new(folder);
        Start();
    }

    /// Does what the game asks for.
    void PlayUntil(Func<bool> condition) => game.RunUntil(() =>
    {
        game.DoLesson();
        if (PopUpManager.Instance.GetFirstPopUp() is { isCancellable: true } and not ArtifactDiscoverPopUp and var news) news.CloseThePop();
        return condition();
    });

    static ArtifactDiscoverPopUp? Choice => PopUpManager.Instance.GetFirstPopUp() as ArtifactDiscoverPopUp;

    [Theory]
    [InlineData("")]
    [InlineData("before the discovery")]
    [InlineData("before the choice")]
    public void The_first_relic_costs_the_soul_that_came_with_it(string end)
    {
        int road = MilestoneManager.Datas.IndexOf(MilestoneManager.Datas.First(static m => m.RewardType == RewardType.TutorialArcana));
        SaveSystem.Instance.SetSaveData($$$"""{"VERSION":321,"PLAYER":{"stage":50,"wave":1},"milestone":{"lastClaim":{{{road}}},"stage":49},"tutorial":{"intro":true,"rune":true,"pet":true,"unlockHeroes":true}}""");
        Start();
        PlayUntil(static () => Lessons.TutorialArcana);
        Assert.Equal((1, road), (TestGame.Player.Souls, MilestoneManager.Instance.LastClaim));
        if (end == "before the discovery") Restart();
        PlayUntil(static () => Choice != null);
        Assert.Equal((true, road + 1), (Lessons.HasFirstArcana, MilestoneManager.Instance.LastClaim));
        if (end == "before the choice")
        {
            Restart();
            UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Artifact);
            game.Run(1);
            game.Tap(((ArtifactsMenuUI)UIManager.Instance.GetMenuUIByIndex((int)UIManager.MenuType.Artifact)!).discoverButton.GameObject);
        }
        game.Run(2);
        Assert.Equal(1, TestGame.Player.Souls);
        game.Tap(Choice!.artifactDiscoverListItems[0].GameObject);
        game.Tap(Choice.selectButton.GameObject);
        PlayUntil(static () => Relics.ArtifactsCount == 1 && !Lessons.TutorialArcana);
        game.Run(2.5);
        Assert.True(Lessons.HoldsTaps);
        PlayUntil(static () => !Lessons.IsTutorialRunning);
        Assert.Equal((0, false), (TestGame.Player.Souls, TestGame.Flow.IsPause));
        Restart();
        Assert.Equal((0, 1, false), (TestGame.Player.Souls, Relics.ArtifactsCount, Lessons.TutorialArcana));
    }
}
