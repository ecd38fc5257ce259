/*
 * Lists the gods with what can be bought for each, and sums that up in badges on the tab's button
 * and on the switch. `Load` builds the rows and subscribes to gold, gods and upgrade costs. Gold
 * only renews what is affordable, while a changed cost or switch redraws the rows; both ways end
 * in `UpdateBadges`, which counts from the rows and so must run after them.
 */
namespace Trovanites.Game;

/// The gods' tab: gold strengthens the whole team here.
public sealed partial class GodUpgradeUI : MenuUI
{
    public const string PREF_KEY = "GOD_MENU";

    /// <summary>
    /// Valid only after `Load`; before it the list is empty and this throws.
    /// </summary>
    public GodUpgradeUIListItem FirstGod => listItems[0];

    public override void Load()
    {
        base.Load();
        // Before the rows and events, because `UpdateBadges` uses this badge.
        AddGreenBadge();
        listItems = [.. GodsManager.Instance.GetGodList.Select((god, place) => GodUpgradeUIListItem.Build(rows, this, god, place))];
        IsUpgradeMax = GetPref(PREF_KEY);
        foreach (var item in listItems)
        {
            item.AssignedGod.OnUpdated += UpdateBadges;
            item.OnLevelUpNotificationUpdated += ReplayAllNotification;
            item.OnTalentUnlocked += ReplayAllInfoItems;
        }
        PlayerManager.Instance.OnGoldUpdated += PlayerManager_OnGoldUpdated;
        // Prices depend on this stat, so the rows are redrawn when it changes.
        Follower.Attach(this, static () => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.UpgradeCostDecrease), RefreshRows);
    }

    protected override void OnDestroyed()
    {
        // `Living` may be null if the player's manager was destroyed first.
        PlayerManager.Living?.OnGoldUpdated -= PlayerManager_OnGoldUpdated;
    }

    void PlayerManager_OnGoldUpdated()
    {
        foreach (var item in listItems) item.UpdateAffordable();
        UpdateBadges();
    }

    void RefreshRows()
    {
        foreach (var item in listItems) item.UpdateDisplay();
        UpdateBadges();
    }

    protected override void UpdateMaxUpgradeToggle()
    {
        base.UpdateMaxUpgradeToggle();
        RefreshRows();
        SetPref(PREF_KEY, IsUpgradeMax);
    }

    /// Level-ups take the place of the tab's own mark, as on the heroes' tab.
    void UpdateBadges()
    {
        // These count gods, not purchases: one god with three affordable levels adds 1.
        int levelUps = listItems.Count(static i => i.TotalAvailableLevelUp > 0), steps = listItems.Count(static i => i.TotalAvailableUpgrades > 0);
        notificationText.Value = levelUps.ToString();
        // Asked before `Toggle` changes the state. Only a badge that just appeared restarts the
        // others; otherwise each change of gold would set them back.
        bool isNew = levelUps > 0 && !godAvailableLvUpNotification.IsPlaying;
        godAvailableLvUpNotification.Toggle(levelUps > 0);
        godMenuButton.SetRedNotificationText(steps);
        // The red mark gives way to the green badge. Without level-ups it stands for an affordable
        // step or a talent waiting to be chosen.
        godMenuButton.UpdateNotification(levelUps == 0 && (steps > 0 || Array.Exists(listItems, static i => i.AssignedGod.NewTalentIsUnlocked)));
        if (isNew) UIManager.Instance.ReplayAllNotifications();

        // With the switch on, rows hide their single steps.
        int hidden = IsUpgradeMax ? listItems.Sum(static i => i.TotalAvailableLevelUp > 0 ? 0 : i.TotalAvailableUpgrades) : 0;
        upgradeNotificationText.Value = hidden.ToString();
        bool starts = hidden > 0 && !upgradeNotification.IsPlaying;
        upgradeNotification.Toggle(hidden > 0);
        if (starts) ReplayAllNotification();
    }

    /// So that all move in step.
    void ReplayAllNotification()
    {
        foreach (var item in listItems) item.notificationWithText.Replay();
        upgradeNotification.Replay();
    }

    void ReplayAllInfoItems()
    {
        foreach (var item in listItems) item.infoItem.Replay();
    }
}
