namespace Trovanites.Game;


public partial class TutorialManager : MonoSingleton<TutorialManager>
{
    readonly List<Action> waiting = [];

    public bool HasStartComic { get; set; } = true;
    public bool HasStartedGame { get; set; } = true;
    public bool HasFirstDeath => true;
    public bool HasFirstMaskMonster => true;
    public bool HasFirstMaskDrop => true;
    public bool HasUnlockSlotMachine => false;
    public bool HasUnlockDailyQuest => false;
    public bool IsTutorialRunning => false;

    public event Action? OnComicFinish;

    public void Load() { }
    public void SpawnComic(int index) => OnComicFinish.Raise();
    public void StartTutorial() { }
    public void StartDailyQuestTutorial() { }
    public void EnqueueTutorialAction(Action action) { if (!waiting.Contains(action)) waiting.Add(action); }
    /// Something holds the screen. Its end resumes the battle.
    public void MilestoneClaiming(bool on, bool isPause, bool toggleSwipe)
    {
        if (on && !isPause) return;
        GameManager.Instance.TogglePause(on);
        OrbsRailUIView.Instance.ToggleOrbSpawn(!on);
    }

    public void StartMaskDropTutorial() { }
    public void CheckHeroUltiTutorial(Hero hero) { }
    public void AddHeroDeathTutorial(Hero hero) { }
}
