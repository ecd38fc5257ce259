/*
 * Runs the artifact tab, where souls buy new artifacts and upgrade owned ones. Load wires up the
 * buttons and the player's and manager's events, then draws once; after that, events drive the
 * tab. UpdateList is the full refresh and keeps one item per started set in setItems, while
 * UpdateAllArtifacts redraws just the rows and totals. Discovery asks the manager for candidates
 * and opens a choice, or buys directly when a single artifact is left.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game;

/// The relics' tab: souls become relics here, and relics grow.
public sealed partial class ArtifactsMenuUI : MenuUI
{
    public const string PREF_KEY = "ARTIFACT_MENU";

    /// <summary>
    /// Items are made on first need and then kept. A set missing from the started ones is hidden,
    /// not destroyed.
    /// </summary>
    readonly Dictionary<ArtifactSet, ArtifactSetUIListItem> setItems = [];

    public event Action? OnTutorialDiscover;

    static ArtifactsManager Relics => ArtifactsManager.Instance;
    static bool IsFirstOnTheHouse => TutorialManager.Instance.TutorialArcana;

    public override void Load()
    {
        base.Load();
        // UpdateList below may start the arrival show, which needs these images.
        AddNewArtifactEffect();
        // Restored before the list is first drawn, so that prices match the saved switch.
        IsUpgradeMax = GetPref(PREF_KEY);
        discoverButton.OnClick += DiscoverArtifact_OnClick;
        discoverButton.OnRefused += () => TellMissingSouls(Relics.DiscoverCost);
        artifactSetButton.OnClick += ArtifactSet_OnClick;
        PlayerManager.Instance.OnSoulsUpdated += PlayerManager_OnSoulsUpdated;
        Relics.OnArtifactsUpdated += UpdateList;
        Relics.OnAllStatsRecalculated += UpdateAllArtifacts;
        UIManager.Instance.OnMenuOpen += ShowNewArtifact;
        UpdateList();
    }

    /// <summary>
    /// A change of souls skips the rows while the tab is inactive, so they catch up here.
    /// </summary>
    protected override void OnMenuActivated() => UpdateAllArtifacts();

    /// Special sets first, then by their first relic.
    void UpdateList()
    {
        // The sort is stable, so the manager's order holds within each group: N1, S1, N2 with S1
        // special becomes S1, N1, N2.
        ArtifactSet[] started = [.. Relics.OrderedOwnedArtifactSetsList.OrderByDescending(static s => s.IsSpecial)];
        foreach (var (set, item) in setItems) item.GameObject.SetActive(started.Contains(set));
        for (int i = 0; i < started.Length; i++)
        {
            if (!setItems.TryGetValue(started[i], out var item)) setItems[started[i]] = item = ArtifactSetUIListItem.Build(rows.Transform, this, started[i]);
            // Child 0 is the discovery panel, so the sets start at 1.
            item.Transform.SiblingIndex = i + 1;
            item.UpdateArtifactOrder();
        }
        UpdateDiscovery();
        UpdateAllArtifacts();
        // Comes last, because the show scrolls to a row that must exist and be in its place.
        ShowNewArtifact();
    }

    void UpdateDiscovery()
    {
        int special = Relics.OwnedSpecialArtifactsCount;
        // Owned special artifacts are added to both numbers: counts of 10 and 30 with 2 special
        // read 12 and 32, so the gap still tells how many normal ones are missing.
        discoverTitleCountText.Value = Language.Format("ARTIFACT_DISCOVER_TITLE", "artifact", Relics.ArtifactsCount + special, Relics.TotalNormalArtifactsCount + special);
        discoverDescText.Value = Language.Get(Relics.TotalArtifactLeftToRoll > 0 ? "ARTIFACT_DISCOVER_DESC" : "ARTIFACT_DISCOVER_COMPLETE", "artifact");
        UpdateDiscoverButton();
    }

    public void UpdateDiscoverButton()
    {
        discoverButton.GameObject.SetActive(Relics.TotalArtifactLeftToRoll > 0);
        // During the tutorial step the button is enabled whatever the player's souls.
        discoverButton.Show(Util.SpriteType.Souls, NumberUtils.ToGameDisplayString(Relics.DiscoverCost), PlayerManager.Instance.Souls >= Relics.DiscoverCost || IsFirstOnTheHouse);
        // Reads the state set by the two lines above, and the menu badge in turn reads this one,
        // so the order must stay.
        discoverNotification.Toggle(discoverButton.GameObject.ActiveSelf && discoverButton.IsEnabled);
        UpdateMenuButtonNotification();
    }

    void UpdateMenuButtonNotification()
    {
        bool isSetNew = Relics.NewArtifactSetsCompletedCount > 0;
        allArtifactSetsNotification.Toggle(isSetNew);
        UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Artifact].UpdateNotification(isSetNew || discoverNotification.GameObject.ActiveSelf);
    }

    void PlayerManager_OnSoulsUpdated()
    {
        UpdateDiscoverButton();
        if (IsMenuActive) UpdateAllArtifacts();
    }

    void UpdateAllArtifacts()
    {
        foreach (var item in setItems.Values) item.UpdateArtifacts();
        UpdateTotalStatText();
    }

    public void UpdateTotalStatText()
    {
        foreach (var (type, text) in totalBonusTexts) text.Value = Util.InsertSprite(UIManager.GetStatSetting(type)!.statIconType) + PercentText(Relics.GetAllBonusStat(type));
    }

    /// "+12%".
    public static string PercentText(float share) => $"+{NumberUtils.ToPercentDisplayString(share)}%";

    /// <summary>
    /// With a price of 500 and 320 souls the message names 180. The price must be above the souls
    /// held, or the number would be zero or less.
    /// </summary>
    public static void TellMissingSouls(long price) =>
        PopUpManager.Instance.PlayAlertMessage(new(Language.Format("UI_SOULS_SHORT", "game", NumberUtils.ToGameDisplayString(price - PlayerManager.Instance.Souls))));

    protected override void UpdateMaxUpgradeToggle()
    {
        base.UpdateMaxUpgradeToggle();
        // The rows' steps, prices and button states depend on the switch, so they are drawn again.
        UpdateAllArtifacts();
        SetPref(PREF_KEY, IsUpgradeMax);
    }

    void DiscoverArtifact_OnClick()
    {
        // Taken before the request, so the answer is handled the way it was asked even if the
        // count changes meanwhile.
        bool isLast = Relics.TotalArtifactLeftToRoll == 1;
        if (!isLast) OnTutorialDiscover.Raise();
        this.Ask(static done => DiscoverArtifact(false, done), result =>
        {
            var found = result.Read<DiscoverArtifactReturnData>();
            // The choice waits until the screen is free. With the last artifact, an id that the
            // manager cannot resolve ends without a purchase.
            if (!isLast) ScreenHold.Instance.ShowWhenFree(() => PopUpManager.Instance.OpenPop(PopupWindowType.ARTIFACT_DISCOVER, found), isAsked: true);
            else if (Relics.GetArtifactById(found.discoverList.FirstOrDefault()) is { } last) BuyLast(last);
        });
    }

    /// There is nothing to choose.
    void BuyLast(Artifact artifact)
    {
        artifact.Track("Shown");
        this.Ask(done => Relics.BuyArtifact(artifact, done));
    }

    /// <summary>
    /// The badges are worked out again on closing, so a change in the count of newly completed sets
    /// shows up.
    /// </summary>
    void ArtifactSet_OnClick() => PopUpManager.Show(PopupWindowType.ALL_ARTIFACTS_SET).onCloseCallback += UpdateMenuButtonNotification;
}
