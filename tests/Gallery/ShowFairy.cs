/*
 * Spawns one fairy of each type side by side over a sample battle. Without a file they stay there
 * to be tapped; with one, the first is tapped while the film runs, and the program ends after it.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// A fairy of each kind over a battle, and what happens when the first one is tapped.
sealed class ShowFairy : Component
{
    const float Arrival = 2.5f, Length = 2.4f;

    string? file;

    public static int Run(string[] args) => SampleGame.Run("Fairy", args, static (guide, file) => guide.Add<ShowFairy>().file = file);

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.For(StartRoutine(SampleGame.BeginBattle()));
        yield return Wait.Seconds(Arrival);
        yield return Wait.For(StartRoutine(SampleGame.CloseGreetings()));
        var pool = Fairy.Pool(0, UIManager.Instance.fairyContainer);
        var kinds = Enum.GetValues<Fairy.Type>();
        // The trader has its own builder, the others come from the pool. The array runs parallel
        // to `kinds`.
        var shown = Array.ConvertAll(kinds, k => k == Fairy.Type.EventTrader ? Fairy.BuildTrader(UIManager.Instance.fairyContainer) : pool.GetObject());
        for (int i = 0; i < kinds.Length; i++) shown[i].Spawn(kinds[i], new(-400 + 200 * i, 0), 30, false);
        FairyManager.Instance.isFeedback = false;
        if (file == null) yield break;
        yield return Wait.Seconds(0.3f);
        // Scheduled before the film, because waiting for the film blocks this routine. At 0.2
        // seconds a picture, the first ones still show the fairy untouched.
        Tweens.After(0.4f, () => shown[0].button.TriggerClick());
        yield return Wait.For(StartRoutine(SampleGame.Film(file, Length)));
    }
}
