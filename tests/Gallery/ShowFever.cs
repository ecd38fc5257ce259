/*
 * Prepares a sample battle in which an orb fever can be started. Without a file the preparation is
 * all, and the player goes on. With one, Show presses the fever button and films, while Tap plays
 * beside it as a second routine.
 */
using Trovanites.Game;
using Trovanites.Game.Tests;

namespace Trovanites.Gallery;

/// An orb fever with a fast hand; without a file the hand is yours.
sealed class ShowFever : Component
{
    const float Length = 14, Pause = 3, Short = 6, PerTap = 0.16f;

    string? file;

    public static int Run(string[] args) => SampleGame.Run("Orb fever", args, static (guide, file) => guide.Add<ShowFever>().file = file);

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.For(StartRoutine(SampleGame.BeginBattle()));
        SampleGame.Strengthen();
        foreach (var hero in HeroesManager.Instance.Heroes) hero.MaxChainLength = OrbChain.MAX_POSSIBLE_CHAIN;
        PlayerManager.Instance.Prestige = 1;
        Tournament.Join(file == null ? 0 : Short);
        yield return Wait.Seconds(Pause);
        yield return Wait.For(StartRoutine(SampleGame.CloseGreetings()));
        if (file == null) yield break;
        OrbsRailUIView.Instance.HeroUltimateUI.OrbFeverButton.TriggerClick();
        StartRoutine(Tap());
        yield return Wait.For(StartRoutine(SampleGame.Film(file, Length)));
    }

    static IEnumerator<Wait> Tap()
    {
        var rail = OrbsRailUIView.Instance;
        yield return Wait.RealSeconds(5);
        // The fever has to be running when the 5 seconds are over, or the loop ends without a tap.
        while (rail.OrbFeverStarted)
        {
            // Takes the longest chain that can be activated and whose orbs can all move. If there
            // is none, this round passes without a tap. At 0.16 seconds a round, that is about six
            // taps a second.
            rail.OrbChains.Where(static c => c.CanActivate && c.Orbs.All(static o => o.IsMovementEnabled)).MaxBy(static c => c.ChainLength)?.Orbs[0].Activate();
            yield return Wait.RealSeconds(PerTap);
        }
    }
}
