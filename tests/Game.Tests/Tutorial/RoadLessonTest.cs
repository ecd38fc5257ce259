namespace Trovanites.Game.Tests;

/// A lesson that begins with its milestone. The game may end on the way.
public abstract class RoadLessonTest : RestartTest
{
    protected static TutorialManager Lessons => TutorialManager.Instance;
    protected static int Road => MilestoneManager.Instance.LastClaim;

    protected RoadLessonTest() => game = new(folder);

    /// Answers with the milestone's place on the road. `known`: flags of other lessons.
    protected int StartAt(RewardType milestone, params string[] known)
    {
        int road = MilestoneManager.Datas.IndexOf(MilestoneManager.Datas.First(m => m.RewardType == milestone)), stage = MilestoneManager.StageOf(milestone);
        string flags = string.Concat(known.Select(static k => $",\"{k}\":true"));
        SaveSystem.Instance.SetSaveData($$$"""
            {
              "VERSION":321,"PLAYER":{"stage":{{{stage}}},"wave":1},
              "milestone":{"lastClaim":{{{road}}},"stage":{{{stage - 1}}}},"tutorial":{"intro":true,"unlockHeroes":true{{{flags}}}}
            }
            """);
        Start();
        return road;
    }

    void Start()
    {
        game.Load();
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
    }

    protected void Restart()
    {
        game.Dispose();
        game = new(folder);
        Start();
    }

    /// Does what the game asks for, but for choices.
    protected void PlayUntil(Func<bool> condition) => game.RunUntil(() =>
    {
        game.DoLesson();
        if (!Lessons.HoldsTaps && PopUpManager.Instance.GetFirstPopUp() is { isCancellable: true } and not (ArtifactDiscoverPopUp or PrestigePopUp) and var news) news.CloseThePop();
        return condition();
    });
}
