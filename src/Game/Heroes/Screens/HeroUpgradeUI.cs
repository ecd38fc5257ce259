namespace Trovanites.Game;

/// The heroes' tab: gold becomes levels here.
public sealed partial class HeroUpgradeUI : MenuUI
{
    public const string PREF_KEY = "HERO_MENU";

    public event Action<PopUp>? OnTutorialInventoryPopUpOpen;

    public HeroUpgradeUIListItem TutorialHeroItem => listItems[0];
    public Transform InventoryButton => inventoryButton.Transform;
    public void TutorialUpdateHeroListItem() => listItems[0].AssignHero(HeroesManager.Instance.Heroes[0], false);

    public override void Load()
    {
        base.Load();
        AddGreenBadge();
        AssignHeroesToListItems();
        IsUpgradeMax = GetPref(PREF_KEY);
        allHeroButton.OnClick += () => Open(PopupWindowType.ALL_HEROES);
        inventoryButton.OnClick += () => OnTutorialInventoryPopUpOpen.Raise(Open(PopupWindowType.INVENTORY));
        statsButton.OnClick += () => Open(PopupWindowType.STATS);
        maskSetButton.OnClick += () => Open(PopupWindowType.MASK_COLLECTION);
        Subscribe();
        UpdateAllHeroesNotification();
        UpdateInventoryNotification();
        UpdateMaskSetNotification();
        CheckHeroesLevelUpAvailability();
        UpdateMenuButtonNotification();
    }

    /// By now the rune that a lesson will bring is hidden.
    public override void InitAfterDataLoaded() => UpdateAllInfoButtonOnHeroUpgradeItem();

    void Subscribe()
    {
        var (player, heroes) = (PlayerManager.Instance, HeroesManager.Instance);
        player.OnGoldUpdated += CheckHeroesLevelUpAvailability;
        UIManager.Instance.OnPrestigeComplete += TeamChanged;
        RunesManager.Instance.OnRuneUpdated += ItemsChanged;
        MasksManager.Instance.OnMaskUpdated += ItemsChanged;
        MasksManager.Instance.OnMaskUpdated += UpdateMaskSetNotification;
        heroes.OnHeroIndexUnlocked += HeroesManager_OnHeroIndexUnlocked;
        heroes.OnMaskSetNotificationOff += UpdateMaskSetNotification;
        heroes.OnHeroUnlocked += HeroesManager_OnHeroUnlocked;
        heroes.OnHeroBirthdayBuffChecking += HeroesManager_OnHeroBirthdayBuffChecking;
        foreach (var item in listItems)
        {
            item.OnCloseHeroInfo += TriggerNotificationUpdate;
            item.OnInfoButtonUpdated += UpdateMenuButtonNotification;
            item.OnUpgraded += CheckHeroesLevelUpAvailability;
            item.OnUpgraded += TriggerNotificationUpdate;
            item.OnLevelUpNotificationUpdated += ReplayAllLevelUpNotifications;
        }
    }

    void TeamChanged()
    {
        StopInfoBounceEffect();
        AssignHeroesToListItems();
        UpdateAllHeroesNotification();
    }

    void HeroesManager_OnHeroIndexUnlocked(Hero hero, int place)
    {
        TeamChanged();
        CheckHeroesLevelUpAvailability();
    }

    void HeroesManager_OnHeroUnlocked(HeroData hero) => UpdateAllHeroesNotification();

    void HeroesManager_OnHeroBirthdayBuffChecking()
    {
        foreach (var item in listItems) item.SetHeroBirthdayEventBuffIcon();
    }

    void ItemsChanged()
    {
        UpdateAllInfoButtonOnHeroUpgradeItem();
        UpdateInventoryNotification();
        UpdateMenuButtonNotification();
    }

    public void AssignHeroesToListItems()
    {
        var heroes = HeroesManager.Instance.Heroes;
        for (int i = 0; i < listItems.Length; i++)
        {
            listItems[i].GameObject.SetActive(i < heroes.Count);
            listItems[i].AssignHero(i < heroes.Count ? heroes[i] : null, false);
        }
        ShowNextHero(heroes.Count);
    }

    /// In the first free place.
    void ShowNextHero(int place)
    {
        int stage = HeroesManager.Instance.AllHeroDatas.Where(static hero => !hero.IsUnlocked).Select(static hero => hero.HeroSettings.UnlockStage).DefaultIfEmpty().Min();
        nextHeroText.GameObject.SetActive(place < listItems.Length && stage > 0);
        nextHeroText.Rectangle.SetAnchoredPositionY(HeroUpgradeUIListItem.MiddleOf(place));
        nextHeroText.Value = Language.Format("UI_NEXT_HERO", "game", stage);
    }

    protected override void UpdateMaxUpgradeToggle()
    {
        base.UpdateMaxUpgradeToggle();
        foreach (var item in listItems) if (item.GameObject.ActiveSelf) item.RefreshUpgradeButton();
        SetPref(PREF_KEY, IsUpgradeMax);
    }

    PopUp Open(PopupWindowType type)
    {
        var popUp = PopUpManager.Show(type);
        popUp.onCloseCallback += TriggerNotificationUpdate;
        return popUp;
    }
}
