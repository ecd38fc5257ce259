using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Buys a god's step when it costs no more than the next step of a hero: it serves them all.
sealed class GodPlayer : ITabPlayer
{
    static GodUpgradeUI Page => (GodUpgradeUI)UIManager.Instance.GetMenuUIByIndex((int)MenuType.God)!;

    public MenuType Tab => MenuType.God;
    public bool HasSomethingToDo => TutorialManager.Instance.HasUnlockGod && (Learner != null || Cheapest != null);

    static GodUpgradeUIListItem? Learner => Array.Find(Page.listItems, static i => i.AssignedGod.NewTalentIsUnlocked);

    static GodUpgradeUIListItem? Cheapest
    {
        get
        {
            var hero = HeroesManager.Instance.Heroes.MinBy(static h => (h.Level, h.Exp))!;
            var limit = BigFloat.Min(PlayerManager.Instance.Gold, FormulaCalculations.CalculateHeroCost(hero.Level, hero.Exp));
            return Page.listItems.Where(i => !i.AssignedGod.IsLevelMaxed && i.AssignedGod.CostOf(false) <= limit).MinBy(static i => i.AssignedGod.CostOf(false));
        }
    }

    public bool Act()
    {
        if (Page.IsUpgradeMax) Hand.Tap(Page.upgradeMaxButton!);
        else if (Learner is { } learner) Hand.Tap(learner.infoButton);
        else if (Cheapest is { } god) Hand.Tap(god.upgradeButton);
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
