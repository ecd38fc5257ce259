namespace Trovanites.Robot;

/// Goes back to a boss once the team has grown by what it lacked. Ordinary hands try again after a while.
sealed class BossPlayer(bool isOrdinary) : IPlayerHabit
{
    const double LeastLacking = 1.01, MostLacking = 3;
    const int LongChain = 12;
    const double OrdinaryPause = 150;

    BigFloat needed;
    double lastFight;

    /// Without what lasts only for a moment.
    static BigFloat TeamStrength => HeroesManager.Instance.Heroes.Aggregate((BigFloat)0, static (sum, hero) => sum + FormulaCalculations.CalculateHeroDamage(hero.Level, hero.Exp));

    static bool AllStand => HeroesManager.Instance.Heroes.All(static h => h.CurrentState != Character.State.Dead);

    /// In limbo it would lead nowhere.
    static bool IsBurstNear => OrbsRailUIView.IsTeamBurstAvailable && OrbsRailUIView.Instance.TeamBurstCharge >= OrbsRailUIView.MAX_TEAM_BURST_CHARGE - LongChain;

    public void Step(double now)
    {
        switch (GameManager.Instance.CurrentWaveType)
        {
            case GameManager.WaveType.MiniBoss or GameManager.WaveType.Boss: Fight(now); break;
            case GameManager.WaveType.Limbo when DaresAgain(now): GameManager.Instance.FightBoss(); break;
        }
    }

    bool DaresAgain(double now)
    {
        if (isOrdinary) return now >= lastFight + OrdinaryPause && AllStand;
        return TeamStrength >= needed || IsBurstNear;
    }

    void Fight(double now)
    {
        lastFight = now;
        if (MonstersManager.Instance.Monsters is not [{ CurrentState: Character.State.Alive } boss]) return;
        double done = 1 - (boss.CurrentHealth / boss.MaxHealth).ToDouble();
        // Who falls lacks health too, and levels bring both.
        if (!AllStand) done = Math.Sqrt(done);
        needed = TeamStrength * Math.Clamp(1 / done, LeastLacking, MostLacking);
    }
}
