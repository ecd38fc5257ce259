using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Begins anew when a run gets nowhere any more, and finds the way through to the next one.
sealed class PrestigePlayer : IPlayerHabit, ITabPlayer
{
    const double Patience = 450, UtmostPatience = 3600, Pause = 0.3;
    const int FirstStage = 75;
    const double Near = 0.95;

    /// When it began, the highest stage until then, and when that was passed.
    public sealed record Run(double Minutes, int Highest) { public double? PassedAt { get; set; } }

    int reachedStage;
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
        if (now < next || GameManager.Instance.CurrentGameScene != GameManager.GameScene.Transcend) return;
        next = now + Pause;
        if (DialogManager.Instance.AsksForTapAt is { } line) Hand.TapAt(Camera.Canvas.WorldToScreen(line));
        else if (Choice.GameObject.ActiveInHierarchy) ChooseTeam();
    }

    void Watch(double now)
    {
        var player = PlayerManager.Instance;
        double minutes = Math.Round(now / 60, 1);
        if (player.Prestige > prestiges && prestiges >= 0) Runs.Add(new(minutes, player.MaxStage));
        prestiges = player.Prestige;
        if (Runs is [.., { PassedAt: null } run] && player.Stage > run.Highest) run.PassedAt = minutes;
        if (player.Stage != reachedStage) (reachedStage, reached) = (player.Stage, now);
        // A team burst leads far ahead: there the heroes have to grow first.
        isPatient = player.Stage < FirstStage || now < reached + (player.Stage < player.MaxStage * Near ? UtmostPatience : Patience);
    }

    /// Three who have learned most, and a newcomer.
    static void ChooseTeam()
    {
        var free = Choice.ListItems.Where(static t => t is { IsSelected: false, AssignedHeroData.IsUnlocked: true });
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
            case PrestigePopUp choice when !isPatient: Hand.Tap(choice.GetPrestigeButton()); return true;
            default: return SlotPlayer.Act(popUp);
        }
    }
}
