namespace Trovanites.Robot;

/// Spends gold on whichever hero costs least, a few times a second.
sealed class HeroPlayer : IPlayerHabit
{
    const double Pause = 0.4;
    double next;

    public void Step(double now)
    {
        if (now < next) return;
        next = now + Pause;
        Hero? cheapest = null;
        foreach (var hero in HeroesManager.Instance.Heroes) if (hero != null && (cheapest == null || Cost(hero) < Cost(cheapest))) cheapest = hero;
        if (cheapest == null || Cost(cheapest) > PlayerManager.Instance.Gold) return;
        PlayerManager.Instance.AddGold(-Cost(cheapest));
        cheapest.Upgrade();
        foreach (var talent in cheapest.Data.AllPassiveSkillData) if (cheapest.Data.PassiveSkillPoints > 0 && !talent.IsLock) cheapest.Data.UpgradePassiveSkill(talent.Id);
    }

    static BigFloat Cost(Hero hero) => FormulaCalculations.CalculateHeroCost(hero.Level, hero.Exp);
}
