namespace Trovanites.Robot;

/// Goes back to a boss after some waves in limbo.
sealed class BossPlayer : IPlayerHabit
{
    const double Patience = 45;
    double since = -1;

    public void Step(double now)
    {
        if (GameManager.Instance.CurrentWaveType != GameManager.WaveType.Limbo) { since = -1; return; }
        if (since < 0) since = now;
        if (now - since < Patience) return;
        since = -1;
        GameManager.Instance.FightBoss();
    }
}
