/*
 * Builds the fixed parts of the gods' tab: the gem balance, the switch for buying whole levels and
 * its badge. The gods' rows are not made here; `Load` puts them into `rows` once the managers can
 * be asked.
 */
namespace Trovanites.Game;

partial class GodUpgradeUI
{
    RectTransform rows = null!;
    internal GodUpgradeUIListItem[] listItems = [];
    FloatEffect godAvailableLvUpNotification = null!;
    BounceEffect upgradeNotification = null!;
    Text notificationText = null!, upgradeNotificationText = null!;
    MenuButton godMenuButton = null!;

    public static GodUpgradeUI Build(RectTransform panel) => Create<GodUpgradeUI>(panel, static (tab, top) =>
    {
        Balance.Keep(top.Amount(Util.SpriteType.Gem, "", -502, WalletY, width: 900), Util.SpriteType.Gem);
        tab.AddMaxSwitch(top);
        // Placed after `AddMaxSwitch`, which provides the button it sits on.
        tab.upgradeNotification = tab.upgradeMaxButton!.Transform.Badge(86, 34, out tab.upgradeNotificationText).Hidden();
        tab.rows = top;
    });

    /// On the tab's button, which is built after the tabs.
    void AddGreenBadge()
    {
        // Found by the enum's number, so the menu's buttons must keep the order of `MenuType`.
        godMenuButton = UIManager.Instance.MenuButtons[(int)UIManager.MenuType.God];
        godAvailableLvUpNotification = godMenuButton.Transform.BobbingBadge(70, 36, out notificationText);
        godAvailableLvUpNotification.Get<Image>()!.Sprite = Art.Sprite("kit/badge-good");
    }
}
