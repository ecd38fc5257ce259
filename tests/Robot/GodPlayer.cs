using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Saves for a god's next step while it costs no more than a few steps of a hero: it serves them all.
sealed class GodPlayer : ITabPlayer
{
    const int HeroSteps = 5;

    static GodUpgradeUI Page => UIManager.Instance.GetMenuUI<GodUpgradeUI>();

    public MenuType Tab => MenuType.God;
    public bool HasSomethingToDo => TutorialManager.Instance.HasUnlockGod && (Learner != null || Affordable != null);

    static GodUpgradeUIListItem? Learner => Array.Find(Page.listItems, static i => i.AssignedGod.NewTalentIsUnlocked);

    static GodUpgradeUIListItem? Wanted
    {
        get
        {
            var hero = HeroesManager.Instance.Heroes.MinBy(static h => (h.Level, h.Exp))!;
            var limit = HeroSteps * hero.CostOf(false);
            return Page.listItems.Where(i => !i.AssignedGod.IsLevelMaxed && i.AssignedGod.CostOf(false) <= limit).MinBy(static i => i.AssignedGod.CostOf(false));
        }
    }

    static GodUpgradeUIListItem? Affordable => Wanted is { } god && god.AssignedGod.CostOf(false) <= PlayerManager.Instance.Gold ? god : null;

    /// Heroes have to wait.
    public static bool IsSaving => TutorialManager.Instance.HasUnlockGod && Wanted != null;

    public bool Act()
    {
        if (Page.IsUpgradeMax) Hand.Tap(Page.upgradeMaxButton!);
        else if (Learner is { } learner) Hand.Finds(learner.infoButton);
        else if (Affordable is { } god) Hand.Finds(god.upgradeButton);
        else return false;
        return true;
    }

    /// One talent of each tier, by turns left and right.
    public static bool Act(PopUp popUp)
    {
        if (popUp is not GodInfoPopUp { PopUpData: { NewTalentIsUnlocked: true } god } info) return false;
        int tier = god.WaitingTier;
        Hand.Tap(info.talentTreeUI.offers[2 * tier + (tier + (int)god.Settings.GodType) % 2].selectButton);
        return true;
    }
}
