namespace Trovanites.Game;

public partial class TutorialManager : MonoSingleton<TutorialManager>
{
    const float GoldRests = 2.5f;

    readonly List<Action> waiting = [];

    public bool HasStartComic { get; set; } = true;
    /// The opening boss has been beaten.
    public bool HasStartedGame => PlayerManager.Instance.MaxStage > 0;
    public bool HasFirstDeath => true;
    public bool HasFirstMaskMonster => true;
    public bool HasFirstMaskDrop => true;
    public bool HasFirstOrbTournament => false;
    public bool HasUnlockSlotMachine => false;
    public bool HasUnlockDailyQuest => false;
    public bool IsTutorialRunning { get; private set; }

    public event Action? OnComicFinish;

    public void Load() { }
    public void SpawnComic(int index) => OnComicFinish.Raise();

    /// The opening boss pays the first lesson.
    public void StartTutorial() => MonstersManager.Instance.OnAllMonstersDead += EndFirstBattle;

    void EndFirstBattle(Monster? last)
    {
        MonstersManager.Instance.OnAllMonstersDead -= EndFirstBattle;
        Tweens.AfterReal(GoldRests, static () => CurrencyManager.Instance.ResumeGoldCoinsTween());
        SaveSystem.Instance.IsSaveEnabled = true;
        UIManager.Instance.EnableMenuDrag(true);
        OrbsRailUIView.Instance.ToggleOrbSpawn(true);
    }

    /// While it is set no lesson begins.
    public void ToggleTutorialRunning(bool on) => IsTutorialRunning = on;

    /// Something holds the screen. Its end resumes the battle.
    public void MilestoneClaiming(bool on, bool isPause, bool toggleSwipe)
    {
        IsTutorialRunning = on;
        if (toggleSwipe) UIManager.Instance.EnableMenuDrag(!on);
        if (!on || isPause)
        {
            GameManager.Instance.TogglePause(on);
            GameManager.Instance.ToggleAnimationPause(on);
            OrbsRailUIView.Instance.ToggleOrbSpawn(!on);
        }
        if (!on) DequeueRunTutorialAction();
    }

    public void OnTalentUpgraded() { }
    public void EnqueueTutorialAction(Action action) { if (!waiting.Contains(action)) waiting.Add(action); }

    public void DequeueRunTutorialAction()
    {
        IsTutorialRunning = false;
        if (waiting.Count == 0) return;
        var next = waiting[0];
        waiting.RemoveAt(0);
        next();
    }

    public void StartMaskDropTutorial() { }
    public void StartDailyQuestTutorial() { }
    public void CheckHeroUltiTutorial(Hero hero) { }
    public void AddHeroDeathTutorial(Hero hero) { }
}
