namespace Trovanites.Robot;

/// Goes back to a boss once the team has grown by what it lacked.
sealed class BossPlayer : IPlayerHabit
{
    const double LeastLacking = 1.01, MostLacking = 3;
    const int LongChain = 12;

    BigFloat needed;

    /// Without what lasts only for a moment.
    static BigFloat TeamStrength => HeroesManager.Instance.Heroes.Aggregate((BigFloat)0, static (sum, hero) => sum + FormulaCalculations.CalculateHeroDamage(hero.Level, hero.Exp));

    /// In limbo it would lead nowhere.
    static bool IsBurstNear => OrbsRailUIView.IsTeamBurstAvailable && OrbsRailUIView.Instance.TeamBurstCharge >= OrbsRailUIView.MAX_TEAM_BURST_CHARGE - LongChain;

    public void Step(double now)
    {
        switch (GameManager.Instance.CurrentWaveType)
        {
            case GameManager.WaveType.MiniBoss or GameManager.WaveType.Boss: Fight(); break;
            case GameManager.WaveType.Limbo when TeamStrength >= needed || IsBurstNear: GameManager.Instance.FightBoss(); break;
        }
    }

    void Fight()
    {
        if (MonstersManager.Instance.Monsters is not [{ CurrentState: Character.State.Alive } boss]) return;
        double done = 1 - (boss.CurrentHealth / boss.MaxHealth).ToDouble();
        // Who falls lacks health too, and levels bring both.
        if (HeroesManager.Instance.Heroes.Any(static h => h.CurrentState == Character.State.Dead)) done = Math.Sqrt(done);
        needed = TeamStrength * Math.Clamp(1 / done, LeastLacking, MostLacking);
    }
}
