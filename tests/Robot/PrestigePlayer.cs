/*
 * Decides when a run is stuck and leads through the prestige. Step refreshes isPatient through
 * Watch; once that is false, HasSomethingToDo calls for the perk tab, Act() taps the prestige
 * button there, and Act(PopUp) agrees in the window. In the Transcend scene Step then taps through
 * the dialog and picks the next team.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Begins anew when a run gets nowhere any more, and finds the way through to the next one.
sealed class PrestigePlayer(Falls falls) : IPlayerHabit, ITabPlayer
{
    const double Patience = 450, UtmostPatience = 3600, Pause = 0.3;
    const int FirstStage = 75;
    /// <summary>
    /// With a MaxStage of 100, it waits 3600 seconds without a change of stage below stage 95, and
    /// 450 from there on.
    /// </summary>
    const double Near = 0.95;

    /// When it began, the highest stage until then, and when that was passed. Heroes fallen a minute up to there, and from there on.
    public sealed record Run(double Minutes, int Highest)
    {
        int behind, beyond;

        public double? PassedAt { get; private set; }
        public double FallsBehind { get; private set; }
        public double FallsBeyond { get; private set; }

        /// <summary>
        /// `fallen` is what came since the last call. PassedAt is set once: with Highest 40, the
        /// first sight of stage 41 sends this and later falls to FallsBeyond.
        /// </summary>
        public void Watch(double minutes, int stage, int fallen)
        {
            if (stage > Highest) PassedAt ??= minutes;
            if (PassedAt is { } passed) FallsBeyond = Rate(beyond += fallen, minutes - passed);
            else FallsBehind = Rate(behind += fallen, minutes - Minutes);
        }

        /// <summary>
        /// Less than a minute counts as one, so 3 falls in 0.2 minutes give 3, not 15.
        /// </summary>
        static double Rate(int fallen, double minutes) => Math.Round(fallen / Math.Max(1, minutes), 2);
    }

    int reachedStage, countedFalls;
    /// <summary>
    /// Starts below zero so that the first Watch opens a run, which Runs[^1] needs.
    /// </summary>
    long prestiges = -1;
    double reached, next;
    bool isPatient = true;

    public List<Run> Runs { get; } = [];

    static HeroSelectionUI Choice => UIManager.Instance.heroSelectionUI;

    public MenuType Tab => MenuType.Perk;
    public bool HasSomethingToDo => !isPatient && TutorialManager.Instance.HasUnlockPrestige;

    public void Step(double now)
    {
        Watch(now);
        if (now < next || Hand.IsWaiting || GameManager.Instance.CurrentGameScene != GameManager.GameScene.Transcend) return;
        next = now + Pause;
        if (DialogManager.Instance.AsksForTapAt is { } line) Hand.TapAt(Camera.Canvas.WorldToScreen(line));
        else if (Choice.GameObject.ActiveInHierarchy) ChooseTeam();
    }

    void Watch(double now)
    {
        var player = PlayerManager.Instance;
        double minutes = Math.Round(now / 60, 1);
        if (player.Prestige > prestiges) Runs.Add(new(minutes, player.MaxStage));
        prestiges = player.Prestige;
        Runs[^1].Watch(minutes, player.Stage, falls.Count - countedFalls);
        countedFalls = falls.Count;
        // A change in either direction starts the wait anew.
        if (player.Stage != reachedStage) (reachedStage, reached) = (player.Stage, now);
        // A team burst leads far ahead: there the heroes have to grow first.
        isPatient = player.Stage < FirstStage || now < reached + (player.Stage < player.MaxStage * Near ? UtmostPatience : Patience);
    }

    /// Three who have learned most, and a newcomer.
    static void ChooseTeam()
    {
        var free = Choice.ListItems.Where(static t => t is { IsSelected: false, AssignedHeroData.IsUnlocked: true });
        // For the last place the sign turns, so MaxBy finds the fewest skill points.
        bool isLast = Choice.ListItems.Count(static t => t.IsSelected) == HeroSelectionUI.MAX_HERO_COUNT - 1;
        if (Choice.StartButton.GameObject.ActiveInHierarchy) Hand.Tap(Choice.StartButton);
        else if (free.MaxBy(t => isLast ? -t.AssignedHeroData!.TotalSkillPoint : t.AssignedHeroData!.TotalSkillPoint) is { } next) Hand.Tap(next);
    }

    public bool Act()
    {
        var page = UIManager.Instance.GetMenuUI<PerksUI>();
        Hand.TapIn(page.scroll, page.PrestigeButton);
        return true;
    }

    public bool Act(PopUp popUp)
    {
        switch (popUp)
        {
            // While patient, this window goes to SlotPlayer like the others.
            case PrestigePopUp choice when !isPatient: Hand.Tap(choice.GetPrestigeButton()); return true;
            default: return SlotPlayer.Act(popUp);
        }
    }
}
