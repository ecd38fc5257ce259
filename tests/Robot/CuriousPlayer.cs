/*
 * Remembers which buttons of which kind of place were tapped, and offers the first one not yet
 * seen. ButtonsOf lists the candidates for a place, Unseen picks one, and LooksAround taps it and
 * records it. HeroPlayer drives this by three ways: LooksIn beside the battle, Act with a window,
 * and the tab members for menu pages. The set seen is shared by them all and only grows.
 */
using Trovanites.Engine;
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Looks once into everything that only tells something, and taps once what is given for a tap.
sealed class CuriousPlayer : ITabPlayer
{
    /// What he has tapped: the kind of place, and which of its buttons.
    readonly HashSet<(Type, int)> seen = [];

    static UIManager UI => UIManager.Instance;
    static HUDUIManager Hud => HUDUIManager.Instance;

    /// <summary>
    /// The position in the array is what seen remembers, so a new entry in the middle would shift
    /// the ones behind it. Entries that depend on a condition stand last. With three menu entries
    /// and a named player, the first entry comes again as index 3 and counts as unseen.
    /// </summary>
    static BaseButton[] ButtonsOf(Component place) => place switch
    {
        HUDUIManager hud => [hud.MilestoneButton],
        MenuDialogue menu => [.. EntriesOf(menu), .. OnceNamed(EntriesOf(menu).First())],
        HeroUpgradeUI tab => [tab.inventoryButton, tab.statsButton, tab.maskSetButton],
        ArtifactsMenuUI tab => [tab.artifactSetButton, .. RelicPlayer.Owned.Take(1).Select(r => tab.RowOf(r).artifactInfoTriggerButton)],
        ShopMenuUI tab => [tab.VipInfoButton, tab.monthlySubUIItem, tab.empressUIItem, .. tab.chestShopUIItems, .. tab.dailyShopItems],

        SettingsPopUp window => [window.changeNameButton, window.copyButton, window.supportButton, window.privacyButton, window.termsButton, .. OnceNamed(window.changeNameButton)],
        FollowUsPopUp window => [.. window.buttons],
        CommunityPopUp window => [window.discordButton, window.redditButton],
        FeedbackPopUp window => [window.yesButton],
        HeroInfoPopUp { SkillInfoObject.ActiveSelf: false } window => [window.maxChainButton, window.heroBackstoryButton, window.skinButton, window.resetSkillsButton],
        StatsPopUp window => [window.tabs.ButtonOf(1), window.rightButton],
        InventoryPopUp window => [window.RuneButton, window.Runes.runeMasteryInfoButton],
        MaskCollectionPopUp window => [window.Rows[0].arrowButton, window.Rows[0].infoButton],
        ArtifactInfoPopUp window => [window.disenchantButton],
        ArtifactDiscoverPopUp window => [window.rerollButton],
        PrestigePopUp window => [window.GetInfoButton()],
        ChestPopUp window => [window.dropRateButton, .. window.PopUpData.chest.Cost > PlayerManager.Instance.Gem ? [window.BuyButton] : Array.Empty<BaseButton>()],
        PreregRewardsPopUp window => [window.monthlySubButton],
        EventOrbTournamentPopUp window => [window.infoButton],
        EventGemPotPopUp window => [window.infoButton],
        EventPickUpPopUp window => [window.infoButton, window.finalRewardButton],
        _ => [],
    };

    static IEnumerable<BaseButton> EntriesOf(MenuDialogue menu) => menu.allButtons.Select(static b => b.GameObject.Get<BaseButton>()!);

    /// Worth a second look: whoever has a name may change it once more.
    static BaseButton[] OnceNamed(BaseButton button) => PlayerManager.Instance.HasPlayerName ? [button] : [];

    /// <summary>
    /// The key is the type, not the object: a window opened anew, or for another hero, counts as
    /// the same place.
    /// </summary>
    bool HasSeen(Component place, int button) => seen.Contains((place.GetType(), button));

    /// <summary>
    /// Hidden, disabled, shrunken or slid-out buttons are passed over but not marked, so they get
    /// their turn once they can be tapped.
    /// </summary>
    bool IsNew(Component place, int index, BaseButton button) =>
        !HasSeen(place, index) && button is { IsEnabled: true, GameObject.ActiveInHierarchy: true, Transform.LocalScale.X: > 0 } && !Hand.HasSlidOut(button);

    /// <summary>
    /// Gives -1 when nothing is left, since 0 is a valid index.
    /// </summary>
    int Unseen(Component place) => ButtonsOf(place).Index().Where(b => IsNew(place, b.Index, b.Item)).Select(static b => b.Index).FirstOrDefault(-1);

    bool LooksAround(Component place)
    {
        int next = Unseen(place);
        // Lessons make many buttons deaf.
        if (next < 0 || TutorialManager.Instance.IsTutorialRunning) return false;
        // Marked only if the button was within reach. Otherwise Finds has scrolled its list or
        // queued a tap that may miss, and the same index comes up again at the next call.
        if (Hand.Finds(ButtonsOf(place)[next])) seen.Add((place.GetType(), next));
        return true;
    }

    /// Beside the battle: on the screen's edges and in its menu.
    public bool LooksIn()
    {
        if (LooksAround(Hud) || LooksAround(Hud.menuDialogue)) return true;
        // Asks HasSeen rather than IsNew, because buttons hidden with the closed menu must still
        // count as a reason to open it.
        if (Hud.menuDialogue.GameObject.ActiveSelf || ButtonsOf(Hud.menuDialogue).Index().All(b => HasSeen(Hud.menuDialogue, b.Index))) return false;
        Hand.Tap(Hud.MenuButton);
        return true;
    }

    /// <summary>
    /// False while the window is still moving or when all is seen, which lets HeroPlayer offer it
    /// to the next handler.
    /// </summary>
    public bool Act(PopUp popUp) => !popUp.IsAnimating && LooksAround(popUp);

    static MenuUI PageOf(MenuType tab) => UI.GetMenuUIByIndex((int)tab)!;
    /// <summary>
    /// The first unlocked tab in the enum's order with something unseen. The cast to a nullable
    /// makes "none" come out as null instead of the enum's zero value.
    /// </summary>
    MenuType? Unknown => Enum.GetValues<MenuType>().Where(t => !UI.MenuButtons[(int)t].IsLock && Unseen(PageOf(t)) >= 0).Select(static t => (MenuType?)t).FirstOrDefault();

    public MenuType Tab => Unknown ?? MenuType.Hero;
    public bool HasSomethingToDo => Unknown != null;
    /// <summary>
    /// Works on the page that is open, not on Tab, which may name another one as soon as this page
    /// has nothing new.
    /// </summary>
    public bool Act() => LooksAround(PageOf((MenuType)UI.CurrentOpenedMenuIndex));
}
