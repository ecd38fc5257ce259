/*
 * Runs the rune tab: sorts the visible runes into the grid, describes the chosen one and plays
 * what follows a fuse. The fuse button opens `RuneFusePopUp`, whose result comes back to
 * `OnRuneFusePopUpClosed`; that runs timed steps and, when the mastery rose, waits for the rank
 * panel to be closed. `isFusingRunes` spans all this time, until `SetRuneFusePopUpData` ends it
 * and decides anew whether the button works.
 */
namespace Trovanites.Game;

/// The runes' half of the inventory: all runes, what they bring, and the mastery that grows with every fuse.
public sealed partial class InventoryRunes : Component
{
    const float GridRenews = 0.6f, RankUpShows = 0.4f, Settles = 0.8f;

    /// <summary>
    /// Starts as `Color`, the enum's first value, which is also the first entry of the sort list.
    /// </summary>
    RunesManager.SortType runeSortType;
    bool isFusingRunes;

    static RunesManager Runes => RunesManager.Instance;

    public event Action<RuneFusePopUp>? OnTutorialRuneFuseOpen;

    public AlertImageButton RuneFuseButton => runeFuseButton;

    protected override void OnStart()
    {
        runeFuseButton.OnClick += RuneFuseButton_OnClick;
        runeFuseButton.OnDisableClick += RuneFuseButton_DisableAlert;
        runeMasteryInfoButton.OnClick += static () => PopUpManager.Show(PopupWindowType.RUNE_MASTERY);
        sortButton.OnSelected += RuneFilterTypeButtons_OnClickedButton;
        grid.OnSelected += UpdateRuneDescription;
        masteryView.Show();
        SetRuneFusePopUpData();
    }

    internal void RearrangeRunes()
    {
        var runes = Runes.GetAllVisibleRuneDataList();
        RunesManager.SortList(runes, runeSortType, null);
        grid.Show(runes);
        totalRuneCountText.Value = Language.Format("UI_RUNE_COUNT", "game", runes.Count);
    }

    void SetRuneFusePopUpData()
    {
        isFusingRunes = false;
        runeFuseButton.IsEnabled = RuneFusePopUp.GroupsOf(null).Count > 0;
    }

    void RuneFilterTypeButtons_OnClickedButton(int index)
    {
        runeSortType = (RunesManager.SortType)index;
        RearrangeRunes();
    }

    void UpdateRuneDescription(RuneData? rune)
    {
        // Without a selection the texts keep the last rune's words.
        if (rune == null) return;
        runeNameText.Value = rune.RuneSettings.Name;
        runeDescriptionText.Value = rune.StatText;
    }

    void RuneFuseButton_OnClick()
    {
        grid.Select(null);
        OnTutorialRuneFuseOpen.Raise(RuneFusePopUp.Open(null, OnRuneFusePopUpClosed));
    }

    void RuneFuseButton_DisableAlert(AlertImageButton _)
    {
        // The button is disabled during the steps after a fuse as well; a click then stays silent.
        if (!isFusingRunes) PopUpManager.Alert("UI_POPUP_INVENTORY_FUSERUNE_ALERT");
    }

    /// The fused runes glow where they lie; then those that are gone make room.
    void OnRuneFusePopUpClosed(RuneFusePopUp.Result result)
    {
        isFusingRunes = true;
        runeFuseButton.IsEnabled = false;
        grid.PointOut(result.Touched);
        if (result.data.isMasteryLevelUp) masteryView.ShowFull();
        else masteryView.Show();
        // The grid is refilled after 0.6 s, and 0.4 s later, at 1 s, the rank panel opens or the
        // fuse button is set again. Unscaled, so that a changed or stopped game time doesn't hold
        // it up.
        Tweens.Sequence().Unscaled().Id(this).Interval(GridRenews).Call(() =>
        {
            RearrangeRunes();
            grid.Glow(result.data.upgradedRunes, isFading: true);
        }).Interval(RankUpShows).Call(() =>
        {
            if (result.data.isMasteryLevelUp) rankUpPanel.Show(result.oldRank, () => RuneCloseRankUpButton_OnClick(result.data.masteryUpgradedRunes));
            else SetRuneFusePopUpData();
        });
    }

    /// <summary>
    /// The lifted runes are pointed out where they lie; 0.8 s later the refill sorts them by their
    /// new levels, and the fuse button is set again.
    /// </summary>
    void RuneCloseRankUpButton_OnClick(long[] masteryUpgradedRunesId)
    {
        grid.PointOut(masteryUpgradedRunesId);
        masteryView.SlideOn();
        Tweens.AfterReal(Settles, () =>
        {
            RearrangeRunes();
            SetRuneFusePopUpData();
        }).Id(this);
    }

    /// <summary>
    /// Waiting steps carry this tab as their id; without the kill they would still run after it is
    /// destroyed.
    /// </summary>
    protected override void OnDestroyed() => Tweens.Kill(this);
}
