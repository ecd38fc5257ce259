using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Saves souls for the next relic and raises the others with what hardly counts.
sealed class RelicPlayer : ITabPlayer
{
    /// Of the next relic's price.
    const int SmallShare = 4;

    static ArtifactsMenuUI Page => UIManager.Instance.GetMenuUI<ArtifactsMenuUI>();
    static ArtifactsManager Relics => ArtifactsManager.Instance;

    public MenuType Tab => MenuType.Artifact;
    public bool HasSomethingToDo => TutorialManager.Instance.HasFirstArcana && (CanDiscover || Cheapest != null);

    static bool CanDiscover => Page.discoverButton is { IsEnabled: true, GameObject.ActiveSelf: true };

    static ArtifactsManager.Artifact? Cheapest
    {
        get
        {
            long limit = Relics.TotalArtifactLeftToRoll == 0 ? PlayerManager.Instance.Souls : Math.Min(PlayerManager.Instance.Souls, Relics.DiscoverCost / SmallShare);
            return Relics.AllArtifactSets.SelectMany(static s => s.Artifacts).Where(a => a.IsOwned && !a.IsLevelMaxed && a.CostOf(1) <= limit).MinBy(static a => a.CostOf(1));
        }
    }

    public bool Act()
    {
        if (Page.IsUpgradeMax) Hand.Tap(Page.upgradeMaxButton!);
        else if (CanDiscover) Hand.TapIn(Page.artifactListScrollView, Page.discoverButton);
        else if (Cheapest is { } relic) Hand.TapIn(Page.artifactListScrollView, Page.RowOf(relic).upgradeButton);
        else return false;
        return true;
    }

    /// Sets that are nearly complete come first.
    public static bool Act(PopUp popUp)
    {
        if (popUp is not ArtifactDiscoverPopUp choice) return false;
        if (choice.selectButton.IsEnabled) Hand.Tap(choice.selectButton);
        else if (choice.artifactDiscoverListItems.Where(static c => c.GameObject.ActiveSelf).MaxBy(static c => (c.AssignedArtifact.ParentSet.GetObtainedArtifactsCount, c.AssignedArtifact.ParentSet.Rarity)) is { } best) Hand.Tap(best);
        return true;
    }
}
