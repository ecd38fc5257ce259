namespace Trovanites.Robot;

/// Notices when the battle has stopped for good, and tells what holds it.
sealed class Standstill
{
    /// By the game's own clock, as slow motion slows the battle, too. The other notices when that clock stands.
    const double Patience = 90, LongestPatience = 600;

    (int stage, int wave, BigFloat gold, int monsters, BigFloat health, int actions) last;
    (double game, double real) since;
    bool isTold;

    public void Step(double now)
    {
        var (player, monsters) = (PlayerManager.Instance, MonstersManager.Instance);
        BigFloat health = 0;
        foreach (var monster in monsters.Monsters) health += monster.CurrentHealth;
        // Blows that are far too weak leave no trace.
        int actions = HeroesManager.Instance.Heroes.Aggregate(0, static (sum, hero) =>
            HashCode.Combine(sum, hero.CurrentState, hero.CurrentActionState, hero.SkeletonComponent?.Current(0)?.Animation));
        var state = (player.Stage, player.CurrentWave, player.Gold, monsters.MonsterCount, health, actions);
        // Slot machines and lessons hold the battle as long as their windows are open.
        bool isHeld = GameManager.Instance.IsInPrestige || GameManager.Instance.IsPause && PopUpManager.Instance.HasPopStack();
        if (state != last || isHeld) (last, since, isTold) = (state, (Clock.Game, now), false);
        if (isTold || Clock.Game - since.game < Patience && now - since.real < LongestPatience) return;
        isTold = true;
        Log.Error("The battle stands still: " + Describe());
    }

    static string Describe()
    {
        var (flow, lessons) = (GameManager.Instance, TutorialManager.Instance);
        return $"{flow.CurrentGameScene} {flow.CurrentWaveType}, paused {flow.IsPause}, time x{Clock.Scale}, "
            + $"lesson {lessons.IsTutorialRunning} (holds taps {lessons.HoldsTaps}, asks for {lessons.AsksForTapAt}), "
            + $"window {PopUpManager.Instance.GetFirstPopUp(true)?.GameObject.Name ?? "none"}, "
            + $"monsters {string.Join(' ', MonstersManager.Instance.Monsters.Select(m => $"{m.Type} {m.CurrentState} {m.CurrentHealth}{(m.GameObject.ActiveInHierarchy ? "" : " hidden")}"))}, "
            + $"heroes {string.Join(' ', HeroesManager.Instance.Heroes.Select(h => $"{h.HeroSettings.Key} {h.CurrentState} {h.CurrentActionState}"))}";
    }
}
