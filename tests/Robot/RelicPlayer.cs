using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Takes relics that cost no more than a part of his souls, damage before all, and spends the rest on steps. Health comes before gold once many heroes have fallen.
/// Sells what stands alone in its set for another draw, when he is rich. Ordinary hands sell nothing, and take a relic whenever the red mark says that they can.
sealed class RelicPlayer(Falls falls, bool isOrdinary) : ITabPlayer
{
    /// Times the price of a relic that he must own: steps bring more than one that takes all.
    const int Parts = 3;
    /// Times the price that he must own.
    const int Rich = 2;

    const StatModifier.Type Damage = StatModifier.Type.AttackDamageIncrease, Gold = StatModifier.Type.MonsterGoldIncrease, Health = StatModifier.Type.MaxHealthIncrease;

    StatModifier.Type[] Wanted => falls.Hurt ? [Damage, Health, Gold] : [Damage, Gold, Health];

    static ArtifactsMenuUI Page => UIManager.Instance.GetMenuUI<ArtifactsMenuUI>();
    static ArtifactsManager Relics => ArtifactsManager.Instance;

    public MenuType Tab => MenuType.Artifact;
    public bool HasSomethingToDo => TutorialManager.Instance.HasFirstArcana && (CanDiscover || Growing != null || Loner != null);
    public static IEnumerable<ArtifactsManager.Artifact> Owned => Relics.AllArtifactSets.SelectMany(static s => s.Artifacts).Where(static a => a.IsOwned);

    bool CanDiscover => Page.discoverButton is { IsEnabled: true, GameObject.ActiveSelf: true }
        && (isOrdinary || !Owned.Any() || PlayerManager.Instance.Souls >= Parts * Relics.DiscoverCost);

    /// Damage has twice the steps of the others, and so has health while heroes fall.
    ArtifactsManager.Artifact? Growing => Owned.Where(static a => !a.IsLevelMaxed && a.CostOf(1) <= PlayerManager.Instance.Souls)
        .MinBy(a => a.BonusType == Damage || a.BonusType == Health && falls.Hurt ? a.Upgrades / 2 : a.Upgrades);

    ArtifactsManager.Artifact? Loner => Owned.FirstOrDefault(IsWorthSelling);

    bool IsWorthSelling(ArtifactsManager.Artifact relic) => !isOrdinary && !relic.IsSpecial && relic.BonusType != Damage && Owned.Count(a => a.BonusType == relic.BonusType) > 1
        && relic.ParentSet is { GetObtainedArtifactsCount: 1, IsSetComplete: false } && Relics.TotalArtifactLeftToRoll > 0
        && PlayerManager.Instance.Gem >= Rich * FormulaCalculations.CalculateArtifactDisenchantCost(Relics.ArtifactsCount, relic.Level);

    public bool Act()
    {
        if (CanDiscover) Hand.TapIn(Page.artifactListScrollView, Page.discoverButton);
        else if (Growing is { } relic)
        {
            if (Page.IsUpgradeMax != relic.CostOf(relic.StepsTo(true)) <= PlayerManager.Instance.Souls) Hand.Tap(Page.upgradeMaxButton!);
            else Hand.TapIn(Page.artifactListScrollView, Page.RowOf(relic).upgradeButton);
        }
        else if (Loner is { } loner) Hand.TapIn(Page.artifactListScrollView, Page.RowOf(loner).artifactInfoTriggerButton);
        else return false;
        return true;
    }

    public bool Act(PopUp popUp)
    {
        var button = popUp switch
        {
            ArtifactInfoPopUp { PopUpData: { IsOwned: true } relic } info when IsWorthSelling(relic) => info.disenchantButton,
            ArtifactDisenchantConfirmationPopUp { PopUpData: { IsOwned: true } relic } question when IsWorthSelling(relic) => question.yesButton,
            ArtifactDiscoverPopUp { selectButton.IsEnabled: true } choice => choice.selectButton,
            ArtifactDiscoverPopUp choice => Best(choice),
            _ => (Component?)null,
        };
        if (button != null) Hand.Tap(button);
        return button != null || popUp is ArtifactDiscoverPopUp;
    }

    ArtifactDiscoverListItem? Best(ArtifactDiscoverPopUp choice) =>
        choice.artifactDiscoverListItems.Where(static c => c.GameObject.ActiveSelf).MinBy(c => Rank(c.AssignedArtifact));

    /// The bonus that he has least of comes first, and of those what he wants most. Then sets that are nearly complete.
    (int, int, int) Rank(ArtifactsManager.Artifact relic) =>
        (Owned.Count(a => a.BonusType == relic.BonusType), Array.IndexOf(Wanted, relic.BonusType), -relic.ParentSet.GetObtainedArtifactsCount);
}
