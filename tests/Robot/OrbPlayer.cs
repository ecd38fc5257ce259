/*
 * A tap spans two calls of Step: one presses and stores the point, the next releases there and
 * does nothing else. Once nextTap has passed, Choose names a target: the fever button, a hero's
 * ultimate or the first orb of a chain, depending on the kind of hands and the fight.
 */
using Trovanites.Engine;
using Trovanites.Game;

namespace Trovanites.Robot;

/// Taps orbs and ready ultimates, with a hand that needs its time.
sealed class OrbPlayer(RandomSource chance, Hands hands) : IPlayerHabit
{
    const float OrdinaryRest = 1, LongestOrdinaryRest = 5;

    double nextTap;
    Vector2? pressedAt;

    /// Seconds from one tap to the next, at most.
    public float SlowestTap = 0.8f;
    public int Taps { get; private set; }
    public bool IsPressing => pressedAt != null;
    public bool RestsInTheLap => hands == Hands.None;
    public bool IsOrdinary => hands == Hands.Ordinary;
    bool WaitsForChains => hands == Hands.Patient;

    static bool IsBossFight => GameManager.Instance.CurrentWaveType is GameManager.WaveType.MiniBoss or GameManager.WaveType.Boss;

    public void Step(double now)
    {
        var hand = GameEngine.Current.InputSink;
        if (pressedAt is { } pressed)
        {
            pressedAt = null;
            hand.PointerReleased(pressed);
            return;
        }
        // An open menu stops him except during an orb fever; a running pop-up stops him even then.
        if (RestsInTheLap || Hand.IsWaiting || UIManager.Instance.IsMenuOpen && !OrbsRailUIView.Instance.OrbFeverStarted || PopUpManager.Instance.popUpRunning) return;
        if (now < nextTap || Choose(OrbsRailUIView.Instance) is not { } target) return;
        var place = Camera.Canvas.WorldToScreen(target);
        // Leaving before nextTap is set lets him try again on the next call.
        if (!Input.Hears(place)) return;
        nextTap = now + (IsOrdinary ? chance.Range(OrdinaryRest, LongestOrdinaryRest) : chance.Range(0.05f, SlowestTap));
        Taps++;
        pressedAt = place;
        hand.PointerPressed(place);
    }

    Vector3? Choose(OrbsRailUIView rail)
    {
        if (rail.HeroUltimateUI is { OrbFeverModeAvailable: true, OrbFeverButton.IsEnabled: true } && !rail.IsExpanded) return rail.HeroUltimateUI.OrbFeverButton.Transform.Position;
        if ((hands == Hands.Hasty || IsBossFight) && Ultimate(rail) is { } ultimate) return ultimate;
        // One orb that can't move yet keeps its whole chain out. When no chain is ready the result
        // is null and no tap happens.
        var ready = rail.OrbChains.Where(static c => c.CanActivate && c.Orbs.All(static o => o.IsMovementEnabled)).ToArray();
        // In an orb fever only time is short.
        var chain = WaitsForChains && !rail.IsExpanded ? ChoosePatiently(rail, ready) : ready.MaxBy(static c => c.ChainLength);
        return chain?.Orbs[0].Transform.Position;
    }

    static OrbChain? ChoosePatiently(OrbsRailUIView rail, OrbChain[] ready)
    {
        // Below capacity the null makes him wait for longer chains. On a full rail the shortest
        // goes; between two of length 1 that would join 5 and 0 orbs, the keys (1, -5) and (1, 0)
        // favour the first.
        if (ready.Where(IsComplete).MaxBy(static c => c.ChainLength) is { } complete) return complete;
        // No orb comes to a full rail. What parts two of a kind makes room first.
        return rail.Orbs.Count >= rail.Capacity ? ready.MinBy(c => (c.ChainLength, -Joining(rail, c))) : null;
    }

    /// It can't grow any more, or wakes its hero.
    static bool IsComplete(OrbChain chain) =>
        chain.Owner is not Hero hero || chain.ChainLength >= hero.MaxChainLength || hero.CurrentState == Character.State.Dead;

    /// The length of the chain that closes the gap.
    static int Joining(OrbsRailUIView rail, OrbChain gap)
    {
        // A gap of 1 between chains of 3 and 2 with the same owner gives 5. At either end of the
        // rail a neighbour is missing, so the result is 0.
        var orbs = rail.Orbs;
        int first = gap.ChainStartIndex, next = first + gap.ChainLength;
        if (first == 0 || next >= orbs.Count) return 0;
        return orbs[first - 1].OwnerChain is { } front && orbs[next].OwnerChain is { } behind && front.Owner == behind.Owner ? front.ChainLength + behind.ChainLength : 0;
    }

    static Vector3? Ultimate(OrbsRailUIView rail)
    {
        foreach (var hero in HeroesManager.Instance.Heroes)
            if (rail.HeroUltimateUI.GetHeroUltiButton(hero) is { GameObject.ActiveInHierarchy: true } button) return button.Transform.Position;
        return null;
    }
}
