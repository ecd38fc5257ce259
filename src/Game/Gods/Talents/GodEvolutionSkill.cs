namespace Trovanites.Game;

/// A talent of a god: it acts on the whole team from its choice to the next prestige.
public abstract class GodEvolutionSkill
{
    const string Family = "EvolutionSkill";

    public bool IsActive { get; private set; }
    /// What play statistics call it.
    public virtual string AnalyticName => GetType().Name[..^Family.Length];

    protected static HeroesManager Heroes => HeroesManager.Instance;
    protected static IEnumerable<Hero> AliveHeroes => Heroes.Heroes.Where(static h => h.CurrentState == Character.State.Alive);

    /// Answers whether it was off. So does `Deactivate`, the other way round.
    public bool Activate()
    {
        if (IsActive) return false;
        IsActive = true;
        TurnOn();
        foreach (var hero in Heroes.Heroes) Watch(hero);
        Heroes.OnHeroIndexUnlocked += Heroes_OnHeroIndexUnlocked;
        return true;
    }

    public bool Deactivate()
    {
        if (!IsActive) return false;
        IsActive = false;
        TurnOff();
        foreach (var hero in Heroes.Heroes) Leave(hero);
        Heroes.OnHeroIndexUnlocked -= Heroes_OnHeroIndexUnlocked;
        return true;
    }

    void Heroes_OnHeroIndexUnlocked(Hero hero, int place) => Watch(hero);

    protected virtual void TurnOn() { }
    protected virtual void TurnOff() { }

    /// Each hero of the team, also one who joins later.
    protected virtual void Watch(Hero hero) { }
    protected virtual void Leave(Hero hero) { }

    /// Every frame while it is on.
    public virtual void Tick(float seconds) { }
}
