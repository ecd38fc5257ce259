/*
 * Lets the player choose pairs of equal runes and fuses them in one request. ReadyThePop builds
 * the groups, gives them to both `pairs` and the grid, and selects what it can; later taps and the
 * select-all switch change `pairs` and then call ShowPairs to redraw. FuseButton_OnClick may ask
 * about worn runes first, then FuseAction sends the pairs and stores the answer. The listener
 * hears of it when the window closes.
 */
namespace Trovanites.Game;

/// Fuses many pairs of equal runes at once. All that can be paired are paired already when it opens.
public sealed partial class RuneFusePopUp : PopUp<RuneFusePopUp.Data>
{
    /// Of one shape, or of all.
    public sealed record Data(ShapeType? shapeType);

    /// `oldRank`: the mastery before it.
    public sealed record Result(FuseMultipleRuneReturnData data, int oldRank)
    {
        /// All runes that have risen or gone.
        public long[] Touched => [.. data.upgradedRunes, .. data.removedRunes];
    }

    /// <summary>
    /// Made anew in ReadyThePop from the very groups the grid shows, so a tapped rune can be found
    /// in it.
    /// </summary>
    RunePairs pairs = null!;
    /// <summary>
    /// Stays null until a fuse has been answered, which is how closing tells a fuse from a cancel.
    /// </summary>
    Result? fuseReturnData;

    /// Only when something was fused.
    public event Action<Result>? OnRuneFusePopUpClosed;

    public Transform FuseButton => fuseButton.Transform;

    public static string NameOf(ShapeType shape) => shape switch
    {
        ShapeType.Diamond => Language.Get("RUNE_DIAMOND_NAME", "rune"),
        ShapeType.Round => Language.Get("RUNE_CIRCLE_NAME", "rune"),
        _ => Language.Get("RUNE_SQUARE_NAME", "rune"),
    };

    /// Equal runes, two or more of each; the best first within a colour.
    public static List<List<RuneData>> GroupsOf(ShapeType? shape) =>
        [.. RunesManager.Instance.GetAllVisibleRuneDataList().Where(r => shape == null || r.Shape == shape).GroupBy(static r => (r.Shape, r.Color, r.Level)).Where(static g => g.Count() > 1)
            .OrderBy(static g => g.Key.Shape).ThenBy(static g => g.Key.Color).ThenByDescending(static g => g.Key.Level).Select(static g => g.ToList())];

    public static RuneFusePopUp Open(ShapeType? shape, Action<Result> whenFused)
    {
        var opened = (RuneFusePopUp)PopUpManager.Show(PopupWindowType.RUNE_FUSE, new Data(shape));
        // Subscribing after Show is early enough, as the event is raised on closing.
        opened.OnRuneFusePopUpClosed += whenFused;
        return opened;
    }

    protected override void OnStart()
    {
        base.OnStart();
        fuseButton.OnClick += FuseButton_OnClick;
        fuseButton.OnDisableClick += static _ => PopUpManager.Alert("UI_POPUP_RUNEFUSE_NORUNE_ALERT");
        selectButton.OnChanged += SelectButton_OnClick;
        masteryButton.OnClick += static () => PopUpManager.Show(PopupWindowType.RUNE_MASTERY);
    }

    public override void ReadyThePop()
    {
        string title = Language.Get("UI_POPUP_RUNEFUSE_TITLE", "game");
        TitleText!.Value = PopUpData.shapeType is { } shape ? $"{NameOf(shape)} {title.ToLowerInvariant()}" : title;
        var groups = GroupsOf(PopUpData.shapeType);
        pairs = new(groups);
        // Runs after the grid has filled a tile. The transparency is reset first, because a reused
        // tile may still be dimmed from ShowOutcome. Set before ShowGroups, which can already
        // dress tiles, as `pairs` must be.
        grid.Dress = tile =>
        {
            var rune = tile.AssignedRuneData!;
            tile.SetRuneHalfTransparent(false);
            tile.UpdateNotification(false);
            if (rune.RuneId == RuneGrid.Outcome) tile.ShowOutcome(pairs.CountOf(rune));
            else tile.SetFusePair(pairs.NumberOf(rune));
        };
        // With this set, a tap toggles the rune's pairing and opens no details.
        grid.OnTapped = RuneItem_OnClickButton;
        grid.ShowGroups(groups);
        masteryView.Show();
        SelectAllAvailableRunes();
        base.ReadyThePop();
    }

    void RuneItem_OnClickButton(RuneData rune)
    {
        if (!pairs.Toggle(rune))
        {
            PopUpManager.Alert("UI_RUNE_NO_MATCH");
            return;
        }
        // No number after the toggle means the rune was taken out, so "all" no longer holds.
        // Should this assignment ever raise OnChanged, SelectButton_OnClick would clear the other
        // pairs too.
        if (pairs.NumberOf(rune) == null) selectButton.IsOn = false;
        ShowPairs();
    }

    void ShowPairs()
    {
        // One toggle can change the numbers and outcomes on other tiles, so the whole view is
        // redrawn.
        grid.Renew();
        masteryView.Preview(pairs.Experience);
        int count = pairs.Complete.Count();
        fuseButton.IsEnabled = count > 0;
        // Counts runes, not pairs: three complete pairs show 6.
        fuseButton.LabelOf().Value = count > 0 ? Language.Format("UI_RUNE_FUSE_COUNT", "game", count * 2) : Language.Get("UI_RUNE_FUSE", "game");
    }

    void SelectButton_OnClick(bool isOn)
    {
        if (isOn) SelectAllAvailableRunes();
        else
        {
            pairs.Clear();
            ShowPairs();
        }
    }

    void SelectAllAvailableRunes()
    {
        if (!pairs.SelectAll()) PopUpManager.Alert("UI_POPUP_RUNEFUSE_SELECTALL_ALERT");
        selectButton.IsOn = true;
        ShowPairs();
    }

    void FuseButton_OnClick()
    {
        // A pair with just one worn rune raises no question.
        if (pairs.Complete.Any(static p => p.AreBothWorn))
            PopUpManager.Show(PopupWindowType.RUNE_FUSE_CONFIRMATION, new RuneFuseConfirmationPopUp.Data(pairs, FuseAction));
        else FuseAction(false);
    }

    /// `exclude` spares pairs of two worn runes.
    void FuseAction(bool exclude)
    {
        // Read before the request, since the fuse itself can raise the mastery.
        int oldRank = RunesManager.Instance.RuneMastery;
        this.Ask(done => RunesManager.Instance.FuseRunes(pairs.Complete.Where(p => !exclude || !p.AreBothWorn), done), result =>
        {
            // Must be stored before CloseThePop, because callCloseCallback reads it.
            fuseReturnData = new(result.Read<FuseMultipleRuneReturnData>(), oldRank);
            AudioManager.Instance.PlayAudio(AudioItem.UI_RUNE_FUSE);
            PopUpManager.Instance.PlayAlertMessage(new(Language.Format("UI_RUNE_FUSED", "game", fuseReturnData.data.upgradedRunes.Length)));
            CloseThePop();
        });
    }

    public override void callCloseCallback()
    {
        if (fuseReturnData != null) OnRuneFusePopUpClosed.Raise(fuseReturnData);
        base.callCloseCallback();
    }
}
