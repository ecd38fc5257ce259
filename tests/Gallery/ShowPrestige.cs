/*
 * Plays a sample game up to a boss, starts a prestige and films its stages one after the other.
 * Show sets the order; Choose and Listen run beside it and act as the player, since Show itself is
 * blocked while a film is taken. Without a file it stops after starting the prestige, and the
 * player goes on.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// The way through a prestige, in six films: the departure, the choice of a team, the merchant's visit, his slot machine, what was won, the new run.
sealed class ShowPrestige : Component
{
    const int Stage = 90;

    string? file;

    public static int Run(string[] args) => SampleGame.Run("Prestige", args, static (guide, file) => guide.Add<ShowPrestige>().file = file);

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.For(StartRoutine(SampleGame.BeginBattle()));
        // Adds only what is missing: from stage 31 that is 59.
        PlayerManager.Instance.IncreaseStages(Stage - PlayerManager.Instance.Stage, 0, 0, true);
        PlayerManager.Instance.AddFateToken(3);
        GameManager.Instance.SaveGame(true);
        // Most leave a boss who was too strong.
        while (GameManager.Instance.CurrentWaveType != GameManager.WaveType.Boss)
        {
            // Strikes with a thousand times the health left, every half second, until the wave of
            // the boss has come.
            foreach (var monster in MonstersManager.Instance.GetAllTargets(false)) monster.ReceiveDamage(HeroesManager.Instance.Heroes[0], Character.AttackType.Normal, monster.CurrentHealth * 1000);
            yield return Wait.Seconds(0.5f);
        }
        yield return Wait.Seconds(3);
        PopUpManager.Instance.TerminateAllPop();
        GameManager.Instance.Prestige(false, 1);
        if (file == null) yield break;
        // Drops the extension but keeps the folder, so out.png leads to out-1.png and so on.
        string name = Path.Combine(Path.GetDirectoryName(file)!, Path.GetFileNameWithoutExtension(file));

        // Only the sixth film may end the program, so the first five say that they aren't the
        // last.
        yield return Wait.For(StartRoutine(SampleGame.Film(name + "-1.png", 8.4f, isLast: false)));
        StartRoutine(Choose());
        yield return Wait.For(StartRoutine(SampleGame.Film(name + "-2.png", 4, isLast: false)));
        UIManager.Instance.heroSelectionUI.StartButton.TriggerClick();
        yield return Wait.For(StartRoutine(SampleGame.Film(name + "-3.png", 7, isLast: false)));
        // Runs on until the program ends, and so also takes the taps during the last three films.
        StartRoutine(Listen());
        yield return Wait.Until(static () => PopUpManager.Instance.HasPopStack());
        yield return Wait.For(StartRoutine(SampleGame.Film(name + "-4.png", 12, isLast: false)));
        yield return Wait.Until(static () => PlayerManager.Instance.PrestigeSlotIndex == PlayerManager.AllSlotsShown);
        yield return Wait.For(StartRoutine(SampleGame.Film(name + "-5.png", 6, isLast: false)));
        yield return Wait.For(StartRoutine(SampleGame.Film(name + "-6.png", 5)));
    }

    static IEnumerator<Wait> Choose()
    {
        // Picks unlocked heroes only, up to the size of a team, with 0.6 seconds before each so
        // that the film shows them one by one.
        foreach (var tile in UIManager.Instance.heroSelectionUI.ListItems.Where(static t => t.AssignedHeroData is { IsUnlocked: true }).Take(HeroSelectionUI.MAX_HERO_COUNT))
        {
            yield return Wait.Seconds(0.6f);
            tile.itemButton.TriggerClick();
        }
    }

    static IEnumerator<Wait> Listen()
    {
        while (true)
        {
            var shown = PopUpManager.Instance.GetFirstPopUp();
            var asking = shown as IAsksForTap;
            // A pop-up that can ask for taps decides for itself; otherwise the dialogue is asked.
            // If there is a place, it is tapped. If there is none, a pop-up of the asking kind is
            // left to go on, and another is closed if it can be cancelled.
            if ((asking == null ? DialogManager.Instance.AsksForTapAt : asking.AsksForTapAt) is { } place) Tap(Camera.Canvas.WorldToScreen(place));
            else if (asking == null && shown is { isCancellable: true }) shown.CloseThePop();
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>
    /// Goes through the engine's input, with press and release at the same point, so it takes the
    /// way of a real tap.
    /// </summary>
    static void Tap(Vector2 point)
    {
        GameEngine.Current.InputSink.PointerPressed(point);
        GameEngine.Current.InputSink.PointerReleased(point);
    }
}
