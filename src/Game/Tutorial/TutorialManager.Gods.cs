using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The first god, as soon as the gold is there.
partial class TutorialManager
{
    const float GodArrives = 1.5f;

    static GodUpgradeUI GodMenu => UIManager.Instance.GetMenuUI<GodUpgradeUI>();

    void AwaitFirstGod()
    {
        // The game may have ended in the middle of the lesson.
        if (GodMenu.FirstGod.AssignedGod.Level > 0) flags.god = true;
        if (!HasUnlockGod) GodMenu.FirstGod.OnTutorialUnlockGod += StartGodTutorial;
    }

    void StartGodTutorial()
    {
        if (HasUnlockGod) return;
        bool isKnown = GodMenu.FirstGod.AssignedGod.Level > 0;
        if (!isKnown && !IsScreenFree(StartGodTutorial)) return;
        // While it waited the gold may have gone; it begins when there is enough again.
        if (!isKnown && !GodMenu.FirstGod.UpgradeButton.IsEnabled) return;
        GodMenu.FirstGod.OnTutorialUnlockGod -= StartGodTutorial;
        if (!isKnown)
        {
            LeadToTab(MenuType.God, "GOD1", GodOnMenuOpen);
            return;
        }
        flags.god = true;
        UnlockEmpressOfCharms();
    }

    void GodOnMenuOpen()
    {
        var button = GodMenu.FirstGod.UpgradeButton;
        AskForTap(button, button.Rectangle.Size);
        button.OnClick += OnGodUpgraded;
    }

    void OnGodUpgraded()
    {
        var button = GodMenu.FirstGod.UpgradeButton;
        button.OnClick -= OnGodUpgraded;
        EndTap(button);
        ShowHole(MASK_SIZE);
        Tweens.AfterReal(GodArrives, () =>
        {
            SetOverlayMask(GodMenu.FirstGod.Transform, GodMenu.FirstGod.Rectangle.Size);
            Say("GOD2");
            OnTap(EndGodTutorial);
        }).Id(this);
    }

    void EndGodTutorial()
    {
        flags.god = true;
        ReleaseScreen();
        UnlockEmpressOfCharms();
    }
}
