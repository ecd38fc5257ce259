namespace Trovanites.Game;

/// The marks that something waits on this tab.
partial class HeroUpgradeUI
{
    /// Rows whose hero could reach his next level; -1 before the first count.
    int currentHeroAvailableCount = -1;

    static int NewHeroes => HeroesManager.Instance.HeroUnlockedWhenTeamFullCount;

    void TriggerNotificationUpdate()
    {
        UpdateAllHeroesNotification();
        UpdateInventoryNotification();
        UpdateAllInfoButtonOnHeroUpgradeItem();
        UpdateMaskSetNotification();
    }

    void UpdateAllHeroesNotification()
    {
        if (Show(allHeroesNotification, NewHeroes > 0)) ToggleGreenNotification(NewHeroes > 0 || currentHeroAvailableCount > 0);
        UpdateGreenNotificationText(NewHeroes + currentHeroAvailableCount);
    }

    void UpdateInventoryNotification() => Show(inventoryNotification, MasksManager.Instance.NewMaskAvailable || RunesManager.Instance.NewRuneAvailable);
    void UpdateMaskSetNotification() => Show(maskSetNotification, HeroesManager.Instance.AllHeroDatas.Exists(static d => d.HasMaskSetNotification));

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

    void UpdateMenuButtonNotification() => heroMenuButton.UpdateNotification(!heroAvailableLvUpNotification.GameObject.ActiveSelf
        && (inventoryNotification.IsPlaying || maskSetNotification.IsPlaying || Array.Exists(listItems, static i => i.infoItem.IsPlaying)));

    void UpdateAllInfoButtonOnHeroUpgradeItem()
    {
        foreach (var item in listItems) if (item.GameObject.ActiveSelf) item.TriggerUpdateInfoButton();
        foreach (var item in listItems) item.infoItem.Replay();
    }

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

    void StopInfoBounceEffect()
    {
        foreach (var item in listItems) item.infoItem.StopEffect();
    }
}
