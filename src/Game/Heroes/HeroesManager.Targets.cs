/*
 * Lets the monsters pick targets among the heroes and passes on what happens to a single hero as
 * events of the team. Relay subscribes to a hero when he is activated and StopRelaying ends it
 * when he leaves. In between, the handlers for death, revival and taunt keep heroesAlive and
 * heroesTauntActive up to date. The pickers read these lists through Candidates, which narrows the
 * choice to taunting heroes if there are any. GetSingleTarget first asks whether someone forces a
 * target on the monster.
 */
namespace Trovanites.Game;

/// The heroes as the monsters see them.
partial class HeroesManager : ITargetProvider
{
    /// In the order in which they came to life, or began to taunt.
    readonly List<Character> heroesAlive = new(TEAM_SIZE), heroesTauntActive = new(TEAM_SIZE), others = new(TEAM_SIZE);

    public event Action<Character>? OnTargetTaunt, OnAnyHeroDeath, OnAnyHeroRevived;
    /// When all who answer a death have struck and shielded.
    public event Action<Character>? AfterAnyHeroDeath;
    /// With the attacker and the damage.
    public event Action<Character, Character, BigFloat>? OnAnyHeroDamageReceived;
    /// With the attacker.
    public event Action<Character, Character>? OnAnyHeroDodged;
    /// Whoever answers with a hero forces him on the monster that looks for one. The last answer counts.
    public event Func<Character?>? OnGetAutoAttackTarget;

    void Relay(Hero hero)
    {
        // ActivateHero may call this again for the same hero. Taking the handlers off first keeps
        // each subscribed once, or one death would be heard and raised twice; removing a handler
        // that isn't there does nothing.
        StopRelaying(hero);
        hero.OnDeath += Hero_OnDeath;
        hero.AfterDeath += Hero_AfterDeath;
        hero.OnRevived += Hero_OnRevived;
        hero.OnUltimateReady += Hero_OnUltimateReady;
        hero.OnChainGrown += Hero_OnChainGrown;
        hero.OnTauntActivated += Hero_OnTauntActivated;
        hero.OnTauntDeactivated += Hero_OnTauntDeactivated;
        hero.OnDamageReceived += Hero_OnDamageReceived;
        hero.OnDodged += Hero_OnDodged;
        // A taunt that began before the subscription has raised its event unheard, so the state is
        // read here.
        if (hero.IsTauntActive && !heroesTauntActive.Contains(hero)) heroesTauntActive.Add(hero);
    }

    void StopRelaying(Hero hero)
    {
        hero.OnDeath -= Hero_OnDeath;
        hero.AfterDeath -= Hero_AfterDeath;
        hero.OnRevived -= Hero_OnRevived;
        hero.OnUltimateReady -= Hero_OnUltimateReady;
        hero.OnChainGrown -= Hero_OnChainGrown;
        hero.OnTauntActivated -= Hero_OnTauntActivated;
        hero.OnTauntDeactivated -= Hero_OnTauntDeactivated;
        hero.OnDamageReceived -= Hero_OnDamageReceived;
        hero.OnDodged -= Hero_OnDodged;
    }

    void Hero_OnDeath(Character hero)
    {
        // Goes before the event, so that whoever answers the death by looking for a target no
        // longer finds him among the living.
        heroesAlive.Remove(hero);
        AudioManager.Instance.PlaySound("SFX_HERO_FALL", AudioChannel.BATTLE_LEFT);
        OnAnyHeroDeath.Raise(hero);
    }

    void Hero_AfterDeath(Character hero) => AfterAnyHeroDeath.Raise(hero);

    void Hero_OnRevived(Hero hero)
    {
        // Listed before the event too, so that listeners already find him alive. He joins at the
        // end of the list.
        heroesAlive.Add(hero);
        AudioManager.Instance.PlaySound("SFX_HERO_RETURN", AudioChannel.BATTLE_LEFT);
        OnAnyHeroRevived.Raise(hero);
    }

    /// Of several at once one is heard.
    static void Hero_OnUltimateReady(Hero hero) => AudioManager.Instance.PlaySound("SFX_ULTIMATE_READY", AudioChannel.BATTLE_CENTER, isAlone: true);

    void Hero_OnChainGrown(Hero hero) => OnHeroChainLevelUp.Raise(PopUpManager.Show(PopupWindowType.HERO_ORB_SKILL_UNLOCK, hero.Data));

    void Hero_OnTauntActivated(Character hero)
    {
        heroesTauntActive.Add(hero);
        OnTargetTaunt.Raise(hero);
    }

    void Hero_OnTauntDeactivated(Character hero) => heroesTauntActive.Remove(hero);
    void Hero_OnDamageReceived(Character hero, Character attacker, BigFloat damage) => OnAnyHeroDamageReceived.Raise(hero, attacker, damage);
    void Hero_OnDodged(Character hero, Character attacker) => OnAnyHeroDodged.Raise(hero, attacker);

    /// <summary>
    /// Hands out the list itself and not a copy: callers may only read it, and must not keep it,
    /// since the next death or taunt changes it.
    /// </summary>
    List<Character> Candidates(bool ignoreTaunt) => !ignoreTaunt && heroesTauntActive.Count > 0 ? heroesTauntActive : heroesAlive;

    Character? ForcedTarget()
    {
        if (OnGetAutoAttackTarget == null) return null;
        Character? forced = null;
        // Raising the event directly would return the last handler's answer even if it is null.
        // Asked one by one, A then null gives A, and A then B gives B. A handler that throws is
        // logged and the others are still asked.
        foreach (var handler in Delegate.EnumerateInvocationList(OnGetAutoAttackTarget))
            if (Engine.Events.Lives(handler)) try { forced = handler() ?? forced; } catch (Exception e) { Log.Fault(e, handler.Target); }
        return forced;
    }

    public Character? GetSingleTarget(bool ignoreTaunt)
    {
        if (!ignoreTaunt && ForcedTarget() is { } forced) return forced;
        return Any(Candidates(ignoreTaunt));
    }

    /// <summary>
    /// Answers an empty list with null, so that RandomEx.Choice gets at least one to choose from.
    /// </summary>
    static Character? Any(List<Character> candidates) => candidates.Count == 0 ? null : RandomEx.Choice(candidates);

    /// <summary>
    /// Copies into a new array, so that a caller can strike one hero after another while deaths
    /// change heroesAlive.
    /// </summary>
    public Character[] GetAllTargets(bool includeDead) => includeDead ? [.. heroes.OfType<Hero>()] : [.. heroesAlive];
    public Character? GetLowestHealthTarget(bool ignoreTaunt) => TargetPick.ByHealth(Candidates(ignoreTaunt), isLowest: true);
    public Character? GetHighestHealthTarget(bool ignoreTaunt) => TargetPick.ByHealth(Candidates(ignoreTaunt), isLowest: false);

    public Character? GetSingleTargetExcluding(Character excludedCharacter, bool ignoreTaunt)
    {
        // One who isn't alive needs no excluding, so the usual pick is made, forced targets
        // included. Past this line nobody is asked for a forced target.
        if (excludedCharacter.CurrentState != Character.State.Alive) return GetSingleTarget(ignoreTaunt);
        // The list is refilled on each call and reused to save an allocation; what it holds
        // between calls means nothing.
        others.Clear();
        foreach (var hero in Candidates(ignoreTaunt)) if (hero != excludedCharacter) others.Add(hero);
        return Any(others);
    }

    public Vector3 GetCenterPosition() => GameViewManager.Instance.heroCenterPosition.Position;
    public Vector3 GetEmptyBodyPoint() => RandomEx.Choice(GameViewManager.Instance.heroPositions).missPosition.Position;
}
