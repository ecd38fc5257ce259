namespace Trovanites.Game;

/// The marks that something waits on this tab.
partial class HeroUpgradeUI
{
    /// Rows whose hero could reach his next level; -1 before the first count.
    int currentHeroAvailableCount = -1;

    static int NewHeroes => HeroesManager.Instance.HeroUnlockedWhenTeamFullCount;
    static bool HasNewItems => MasksManager.Instance.NewMaskAvailable || RunesManager.Instance.NewRuneAvailable;
    static bool HasNewSets => HeroesManager.Instance.AllHeroDatas.Exists(static d => d.HasMaskSetNotification);

    int RowsWithNews => listItems.Count(static i => i.HasNews);

    void UpdateMarks()
    {
        if (Show(allHeroesNotification, NewHeroes > 0)) ToggleGreenNotification(NewHeroes > 0 || currentHeroAvailableCount > 0);
        UpdateGreenNotificationText(NewHeroes + currentHeroAvailableCount);
        Show(inventoryNotification, HasNewItems);
        Show(maskSetNotification, HasNewSets);
        foreach (var item in listItems) item.infoItem.Replay();
        UpdateMenuButtonNotification();
    }

    /// True when that changed something. A mark that starts takes the others along.
    bool Show(FloatEffect notification, bool isOn)
    {
        if (notification.IsPlaying == isOn) return false;
        notification.Toggle(isOn);
        if (isOn) UpdateTopButtonNotification();
        return true;
    }

    void CheckHeroesLevelUpAvailability()
    {
        int count = 0;
        foreach (var item in listItems) if (item.GameObject.ActiveSelf && item.IsLevelUpAvailable) count++;
        if (count == currentHeroAvailableCount) return;
        ToggleGreenNotification(count > 0 && listItems[1].GameObject.ActiveSelf || allHeroesNotification.GameObject.ActiveSelf);
        UpdateGreenNotificationText(count + NewHeroes);
        currentHeroAvailableCount = count;
    }

    /// It takes the place of the tab's own mark.
    void ToggleGreenNotification(bool showNotification)
    {
        if (showNotification) heroMenuButton.UpdateNotification(false);
        if (heroAvailableLvUpNotification.IsPlaying == showNotification) return;
        heroAvailableLvUpNotification.Toggle(showNotification);
        if (showNotification) UIManager.Instance.ReplayAllNotifications();
        else UpdateMenuButtonNotification();
    }

    void UpdateGreenNotificationText(int count) => notificationText.Value = count.ToString();

    void UpdateMenuButtonNotification() =>
        heroMenuButton.UpdateNotification(!heroAvailableLvUpNotification.GameObject.ActiveSelf && (HasNewItems || HasNewSets || RowsWithNews > 0));

    void ReplayAllLevelUpNotifications()
    {
        foreach (var item in listItems) item.notificationWithText.Replay();
    }

    void UpdateTopButtonNotification()
    {
        allHeroesNotification.Replay();
        inventoryNotification.Replay();
        maskSetNotification.Replay();
    }
}
