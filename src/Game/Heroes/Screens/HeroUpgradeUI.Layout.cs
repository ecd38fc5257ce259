/*
 * Lays out the heroes' tab: balances, shortcut buttons, the switch for whole levels and the team's
 * rows. Build fills the fields that Load and the marking methods read, so it has to run first.
 * AddGreenBadge is a second step, called from Load, and must precede MarkTab, which writes to the
 * badge and the menu button.
 */
namespace Trovanites.Game;

partial class HeroUpgradeUI
{
    internal HeroUpgradeUIListItem[] listItems = [];
    internal BaseButton allHeroButton = null!, inventoryButton = null!, statsButton = null!, maskSetButton = null!;
    internal FloatEffect allHeroesNotification = null!, inventoryNotification = null!, maskSetNotification = null!, heroAvailableLvUpNotification = null!;
    Text notificationText = null!, nextHeroText = null!;
    MenuButton heroMenuButton = null!;

    public static HeroUpgradeUI Build(RectTransform panel) => Create<HeroUpgradeUI>(panel, static (tab, top) =>
    {
        Balance.Keep(top.Amount(Util.SpriteType.Gem, "", -502, WalletY, width: 900), Util.SpriteType.Gem, Util.SpriteType.MaskDust);
        (tab.allHeroButton, tab.allHeroesNotification) = Shortcut(top, "icons/all-heroes", -452);
        (tab.inventoryButton, tab.inventoryNotification) = Shortcut(top, "icons/inventory", -318);
        (tab.statsButton, _) = Shortcut(top, "icons/stats", -184);
        (tab.maskSetButton, tab.maskSetNotification) = Shortcut(top, "icons/mask-sets", -50);
        tab.AddMaxSwitch(top);
        // The index is the place in the team: it sets the row's height on the screen and picks the
        // hero and the slot machine buff shown there.
        tab.listItems = [.. Enumerable.Range(0, HeroesManager.TEAM_SIZE).Select(i => HeroUpgradeUIListItem.Build(top, tab, i))];
        tab.nextHeroText = top.Label("", 0, 0, TextKind.Words, Palette.Soft);
    });

    static (BaseButton, FloatEffect) Shortcut(Transform top, string icon, float x)
    {
        var button = top.IconButton(icon, x, SecondLineY);
        return (button, button.Transform.BobbingBadge(48, 50, out _));
    }

    /// On the tab's button, which is built after the tabs.
    void AddGreenBadge()
    {
        heroMenuButton = UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Hero];
        // This badge keeps its text, unlike the shortcuts' marks, because MarkTab writes a number
        // into it.
        heroAvailableLvUpNotification = heroMenuButton.Transform.BobbingBadge(70, 36, out notificationText);
        heroAvailableLvUpNotification.Get<Image>()!.Sprite = Art.Sprite("kit/badge-good");
    }
}
