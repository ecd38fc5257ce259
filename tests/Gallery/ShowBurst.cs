/*
 * Sets up a strong team in a sample battle and brings about team bursts. Run hands the file's name
 * to the component, and Show does the rest as a routine. Without a file it repeats for ever; with
 * one it films a single burst and the program ends.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// The chain that fills the gauge, and the team burst it brings; again and again without a file.
sealed class ShowBurst : Component
{
    const float Length = 7.5f, Pause = 14;

    string? file;

    public static int Run(string[] args) => SampleGame.Run("Team burst", args, static (guide, file) => guide.Add<ShowBurst>().file = file);

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.For(StartRoutine(SampleGame.BeginBattle()));
        var rail = OrbsRailUIView.Instance;
        PlayerManager.Instance.Prestige = 1;
        SampleGame.Strengthen();
        rail.CheckTeamBurstAvailable(false);
        yield return Wait.Seconds(Pause);
        yield return Wait.For(StartRoutine(SampleGame.CloseGreetings()));
        while (true)
        {
            // Fills the gauge to one short of full whatever it holds now, so that the orb
            // activated next completes it.
            rail.AddTeamBurstCharge(OrbsRailUIView.MAX_TEAM_BURST_CHARGE - 1 - rail.TeamBurstCharge);
            yield return Wait.Seconds(1);
            rail.Orbs[0].Activate();
            // Leaves right after the activation, so that the film catches the burst from its
            // start.
            if (file != null) break;
            yield return Wait.Seconds(Pause);
        }
        yield return Wait.For(StartRoutine(SampleGame.Film(file, Length)));
    }
}
