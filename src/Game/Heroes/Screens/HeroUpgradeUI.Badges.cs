namespace Trovanites.Game;

/// The marks that something waits on this tab.
partial class HeroUpgradeUI
{
    static int NewHeroes => HeroesManager.Instance.HeroUnlockedWhenTeamFullCount;
    static bool HasNewItems => MasksManager.Instance.NewMaskAvailable || RunesManager.Instance.NewRuneAvailable;
    static bool HasNewSets => HeroesManager.Instance.AllHeroDatas.Exists(static d => d.HasMaskSetNotification);

    int RowsWithNews => listItems.Count(static i => i.HasNews);
    bool HasNews => HasNewItems || HasNewSets || RowsWithNews > 0;
    /// Who could reach his next level. While there is one hero alone, only his row tells it.
    int RowsWithLevel => listItems[1].GameObject.ActiveSelf ? listItems.Count(static i => i.GameObject.ActiveSelf && i.IsLevelUpAvailable) : 0;
    int HeroesToVisit => NewHeroes + RowsWithLevel;

    void MarkButtons()
    {
        allHeroesNotification.Toggle(NewHeroes > 0);
        inventoryNotification.Toggle(HasNewItems);
        maskSetNotification.Toggle(HasNewSets);
        foreach (var mark in (ReadOnlySpan<FloatEffect>)[allHeroesNotification, inventoryNotification, maskSetNotification]) mark.Replay();
    }

    void ReplayAllInfoItems()
    {
        foreach (var item in listItems) item.infoItem.Replay();
    }

    /// A green number takes the place of the plain mark.
    void MarkTab()
    {
        bool isGreen = HeroesToVisit > 0, turnsGreen = isGreen && !heroAvailableLvUpNotification.IsPlaying;
        notificationText.Value = HeroesToVisit.ToString();
        heroAvailableLvUpNotification.Toggle(isGreen);
        heroMenuButton.UpdateNotification(!isGreen && HasNews);
        if (turnsGreen) UIManager.Instance.ReplayAllNotifications();
    }

    void ReplayAllLevelUpNotifications()
    {
        foreach (var item in listItems) item.notificationWithText.Replay();
    }
}
