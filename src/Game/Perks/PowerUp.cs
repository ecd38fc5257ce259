namespace Trovanites.Game;

/// Acts for a while. Its time stands still while the game is paused.
public abstract class PowerUp : Component
{
    float activeDuration;

    /// In seconds, as it is without a bonus.
    public float Duration { get; private set; }
    public float ActualDuration { get; private set; }
    public bool IsActive { get; private set; }
    public float DurationRemaining => ActualDuration - activeDuration;

    public void Init(float duration) => Duration = ActualDuration = duration;
    public void UpdateDuration(float multiplier) => ActualDuration = Duration * multiplier;

    /// One that runs isn't begun anew.
    public void Activate()
    {
        if (IsActive) return;
        (IsActive, activeDuration) = (true, 0);
        Begin();
    }

    public void Deactivate()
    {
        if (!IsActive) return;
        IsActive = false;
        End();
    }

    protected abstract void Begin();
    protected abstract void End();

    protected override void OnUpdate()
    {
        if (!IsActive || GameManager.Instance.IsPause) return;
        if (activeDuration >= ActualDuration) Deactivate();
        else activeDuration += Clock.Delta;
    }
}

/// Golden monsters come, and bring more.
public sealed class GoldMonsterPowerUp : PowerUp
{
    readonly StatModifier goldMonsChance = new(StatModifier.Type.GoldenMonsterChanceIncrease, 1), goldIncrease = new(StatModifier.Type.MonsterGoldIncrease, 1);

    /// At once, but no boss is sent away for them.
    protected override void Begin()
    {
        GlobalStatManager.Instance.ApplyStat(goldMonsChance);
        GlobalStatManager.Instance.ApplyStat(goldIncrease);
        if (GameManager.Instance.CurrentWaveType is not (GameManager.WaveType.MiniBoss or GameManager.WaveType.Boss)) MonstersManager.Instance.EnterSparkMonsterWaves();
    }

    protected override void End()
    {
        GlobalStatManager.Instance.RemoveStat(goldMonsChance);
        GlobalStatManager.Instance.RemoveStat(goldIncrease);
    }
}

/// Orbs come three times as fast.
public sealed class OrbSpeedPowerUp : PowerUp
{
    const int Glow = 0;
    readonly StatModifier speedIncrease = new(StatModifier.Type.OrbSpawnSpeedIncrease, 0.667f);

    protected override void Begin()
    {
        GlobalStatManager.Instance.ApplyStat(speedIncrease);
        OrbsRailUIView.Instance.ToggleGlowEffect(true, Glow);
    }

    protected override void End()
    {
        GlobalStatManager.Instance.RemoveStat(speedIncrease);
        OrbsRailUIView.Instance.ToggleGlowEffect(false, Glow);
    }
}
