namespace Trovanites.Game;

/// Gives a hero a stat while his health asks for it.
public abstract class HealthEvolutionSkill : GodEvolutionSkill
{
    protected abstract StatModifier Stat { get; }
    protected abstract bool Asks(float health);

    protected override void Watch(Hero hero)
    {
        Evaluate(hero);
        hero.OnHealthUpdated += Evaluate;
        // His health is full before he stands again.
        hero.OnRevived += Evaluate;
    }

    protected override void Leave(Hero hero)
    {
        hero.OnHealthUpdated -= Evaluate;
        hero.OnRevived -= Evaluate;
        hero.RemoveStat(Stat);
    }

    void Evaluate(Character hero)
    {
        bool isOn = hero.CurrentState == Character.State.Alive && Asks(hero.CurrentHealthPercentage);
        if (isOn == hero.StatContainer.Holds(Stat)) return;
        if (isOn) hero.ApplyStat(Stat);
        else hero.RemoveStat(Stat);
    }
}
