/*
 * Runs the tab where heroes are upgraded: it hands the team's heroes to the rows and wires the
 * shortcuts to their pop-ups. Load fills the rows before Subscribe attaches the followers that
 * count over them. Prestige and newly unlocked heroes lead back to AssignHeroesToListItems. The
 * switch for whole levels reaches the rows through UpdateMaxUpgradeToggle, which also stores it
 * for the next Load.
 */
namespace Trovanites.Game;

/// The heroes' tab: gold becomes levels here.
public sealed partial class HeroUpgradeUI : MenuUI
{
    public const string PREF_KEY = "HERO_MENU";

    public event Action<PopUp>? OnTutorialInventoryPopUpOpen;

    public HeroUpgradeUIListItem TutorialHeroItem => listItems[0];
    public Transform InventoryButton => inventoryButton.Transform;
    /// <summary>
    /// Needs at least one hero in the team. Passing false turns the row's portrait and info buttons
    /// on again.
    /// </summary>
    public void TutorialUpdateHeroListItem() => listItems[0].AssignHero(HeroesManager.Instance.Heroes[0], false);

    public override void Load()
    {
        base.Load();
        AddGreenBadge();
        AssignHeroesToListItems();
        IsUpgradeMax = GetPref(PREF_KEY);
        allHeroButton.OnClick += static () => PopUpManager.Show(PopupWindowType.ALL_HEROES);
        inventoryButton.OnClick += () => OnTutorialInventoryPopUpOpen.Raise(PopUpManager.Show(PopupWindowType.INVENTORY));
        statsButton.OnClick += static () => PopUpManager.Show(PopupWindowType.STATS);
        maskSetButton.OnClick += static () => PopUpManager.Show(PopupWindowType.MASK_COLLECTION);
        Subscribe();
    }

    void Subscribe()
    {
        var heroes = HeroesManager.Instance;
        UIManager.Instance.OnPrestigeComplete += AssignHeroesToListItems;
        heroes.OnHeroIndexUnlocked += (_, _) => AssignHeroesToListItems();
        heroes.OnHeroBirthdayBuffChecking += HeroesManager_OnHeroBirthdayBuffChecking;
        foreach (var item in listItems) item.OnLevelUpNotificationUpdated += ReplayAllLevelUpNotifications;
        // The tuple holds NewHeroes > 0 and not the number, so going from 1 to 2 new heroes leaves
        // it equal. MarkTab prints its count and therefore watches the number itself.
        Follower.Attach(this, () => (NewHeroes > 0, HasNewItems, HasNewSets), MarkButtons);
        Follower.Attach(this, () => RowsWithNews, ReplayAllInfoItems);
        Follower.Attach(this, () => (HeroesToVisit, HasNews), MarkTab);
    }

    void HeroesManager_OnHeroBirthdayBuffChecking()
    {
        foreach (var item in listItems) item.SetHeroBirthdayEventBuffIcon();
    }

    public void AssignHeroesToListItems()
    {
        var heroes = HeroesManager.Instance.Heroes;
        for (int i = 0; i < listItems.Length; i++)
        {
            // Places past the end of the team are hidden and given null, which makes the row drop
            // the hero it had and its event handlers.
            listItems[i].GameObject.SetActive(i < heroes.Count);
            listItems[i].AssignHero(i < heroes.Count ? heroes[i] : null, false);
        }
        ShowNextHero(heroes.Count);
    }

    /// In the first free place.
    void ShowNextHero(int place)
    {
        // With every hero unlocked the list is empty and the result is 0, which hides the label
        // below. With heroes locked until stages 30 and 50 it is 30.
        int stage = HeroesManager.Instance.AllHeroDatas.Where(static hero => !hero.IsUnlocked).Select(static hero => hero.HeroSettings.UnlockStage).DefaultIfEmpty().Min();
        nextHeroText.GameObject.SetActive(place < listItems.Length && stage > 0);
        nextHeroText.Rectangle.SetAnchoredPositionY(HeroUpgradeUIListItem.MiddleOf(place));
        nextHeroText.Value = Language.Format("UI_NEXT_HERO", "game", stage);
    }

    protected override void UpdateMaxUpgradeToggle()
    {
        base.UpdateMaxUpgradeToggle();
        // What a tap costs depends on the switch, so the shown rows work out their prices again.
        foreach (var item in listItems) if (item.GameObject.ActiveSelf) item.RefreshUpgradeButton();
        SetPref(PREF_KEY, IsUpgradeMax);
    }
}
