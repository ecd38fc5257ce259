using Trovanites.Engine;
using Trovanites.Game;

namespace Trovanites.Robot;

/// Taps orbs and ready ultimates as a person would: looks for long chains, with a hand that needs its time.
sealed class OrbPlayer(RandomSource chance) : IPlayerHabit
{
    const int PatientUntil = 8, WorthTapping = 3;
    double nextTap;
    Vector2? pressedAt;

    /// Seconds from one tap to the next, at most.
    public float SlowestTap = 0.8f;
    public int Taps { get; private set; }
    public bool IsPressing => pressedAt != null;

    public void Step(double now)
    {
        var rail = OrbsRailUIView.Instance;
        var hand = GameEngine.Current.InputSink;
        if (pressedAt is { } place)
        {
            pressedAt = null;
            hand.PointerReleased(place);
            return;
        }
        if (UIManager.Instance.IsMenuOpen || PopUpManager.Instance.popUpRunning) return;
        if (now < nextTap || Choose(rail) is not { } target) return;
        nextTap = now + chance.Range(0.05f, SlowestTap);
        Taps++;
        pressedAt = Camera.Canvas.WorldToScreen(target);
        hand.PointerPressed(pressedAt.Value);
    }

    Vector3? Choose(OrbsRailUIView rail)
    {
        if (chance.Value < 0.3f && Ultimate(rail) is { } ultimate) return ultimate;
        Orb? best = null;
        foreach (var orb in rail.Orbs)
        {
            if (!orb.IsMovementEnabled || orb.OwnerChain is not { CanActivate: true } chain) continue;
            if (best == null || chain.ChainLength > best.OwnerChain!.ChainLength || chance.Value < 0.2f) best = orb;
        }
        // Orbs that lie side by side are worth a moment's patience.
        return rail.Orbs.Count < PatientUntil && best?.OwnerChain!.ChainLength < WorthTapping ? null : best?.Transform.Position;
    }

    static Vector3? Ultimate(OrbsRailUIView rail)
    {
        foreach (var hero in HeroesManager.Instance.Heroes)
            if (rail.HeroUltimateUI.GetHeroUltiButton(hero) is { GameObject.ActiveInHierarchy: true } button) return button.Transform.Position;
        return null;
    }
}
