/*
 * Counts the time of a fight against a large monster and reports when it is up. Each activation of
 * the monster works out the limit anew and restarts the clock, or hides it before the first stage.
 * OnUpdate then adds time, redraws bar and text, and raises the assigned callback once the limit
 * is reached.
 */
namespace Trovanites.Game;

/// The time within which a boss must be beaten.
public sealed class MonsterTimer : Component
{
    public Monster monster = null!;
    public SpriteProgressBar timerBar = null!;
    public Text timerText = null!;

    float bossTimerThreshold = BOSS_TIMER_DURATION, bossTimer;
    bool isBossTimerRunning;
    /// <summary>
    /// The tenths on display. The text is built again only when they change, not on each frame.
    /// </summary>
    int shownTenths = -1;
    Action<Monster>? timerCallback;

    /// Of the fight, without pauses.
    public float Seconds => bossTimer;
    /// The share of the time that has gone.
    public float TimerPercentage => bossTimer / bossTimerThreshold;

    public void AssignTimerCallback(Action<Monster> callback) => timerCallback = callback;

    protected override void OnCreated() => monster.OnActivated += Monster_OnActivated;

    void Monster_OnActivated()
    {
        CalculateBossTimerThreshold();
        // Without a living player or at stage 0 the fight has no limit: the bar is empty and the
        // text hidden.
        if (PlayerManager.Living is { Stage: > 0 }) { StartBossTimer(); return; }
        isBossTimerRunning = false;
        timerBar.Value = 0;
        timerText.GameObject.SetActive(false);
    }

    public void CalculateBossTimerThreshold() =>
        bossTimerThreshold = BOSS_TIMER_DURATION + (float)GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.BossTimerIncrease);

    public void StartBossTimer()
    {
        bossTimer = 0;
        isBossTimerRunning = true;
        timerText.GameObject.SetActive(true);
        UpdateBossTimer();
    }

    public void UpdateBossTimer()
    {
        timerBar.Value = 1 - TimerPercentage;
        // 12.34 seconds left become 123 tenths and are shown as 12.3.
        int tenths = (int)MathF.Round((bossTimerThreshold - bossTimer) * 10);
        if (tenths == shownTenths) return;
        shownTenths = tenths;
        timerText.Value = (tenths / 10f).ToString("0.0");
    }

    protected override void OnUpdate()
    {
        if (!isBossTimerRunning || GameManager.Living is not { IsPause: false }) return;
        // The clock also stands still while a team burst is due or running.
        if (OrbsRailUIView.Instance.IsTeamBurstDue || GameViewManager.Instance.IsTeamBurstRunning) return;
        bossTimer += Clock.Delta;
        UpdateBossTimer();
        if (bossTimer < bossTimerThreshold) return;
        // Stopped before the callback, so that a callback may start the timer again without its
        // being switched off afterwards.
        isBossTimerRunning = false;
        timerCallback.Raise(monster);
    }
}
