/*
 * Starts a sample battle, clears the pop-ups from it, waits until monsters and orb chains are
 * there, then builds the spare parts and hands the scene to SampleGame.Photograph with the file
 * that Run was given.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

sealed class ShowSpareParts : Component
{
    const float Greetings = 4;

    string? file;

    public static int Run(string[] args) => SampleGame.Run("Spare parts", args, static (guide, file) => guide.Add<ShowSpareParts>().file = file);

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.For(StartRoutine(SampleGame.BeginBattle()));
        yield return Wait.RealSeconds(Greetings);
        PopUpManager.Instance.TerminateAllPop();
        yield return Wait.Until(static () => MonstersManager.Instance.MonsterCount > 0 && OrbsRailUIView.Instance.OrbChains.Count > 0);
        SpareParts.Build();
        SampleGame.Photograph(this, file);
    }
}
