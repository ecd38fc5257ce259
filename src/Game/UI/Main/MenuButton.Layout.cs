/*
 * Assembles a tab from code, setting the fields that the rest of the class animates and toggles.
 * The root keeps its size and takes the taps, while ground, icon, lock and badge hang on an inner
 * rectangle that SetMenuButton stretches.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

partial class MenuButton
{
    const float Width = 180;

    /// <summary>
    /// Indexed by the number of the MenuType, so the order must match the enum.
    /// </summary>
    static readonly string[] Pictures = ["charms", "heroes", "gods", "relics", "pets", "shop"];

    /// From the left, on the parent's upper edge.
    public static MenuButton Build(RectTransform parent, MenuType type)
    {
        // Centres six tabs: number 0 lands at -450, number 5 at 450.
        var root = parent.Group("Tab " + type, ((int)type - 2.5f) * Width, -Height, Width, Height);
        root.Anchor(0.5f, 1).Pivot = new(0.5f, 0);
        // Invisible, but it makes the whole area tappable.
        var area = root.GameObject.Add<Image>();
        (area.Color, area.TakesInput) = (Color.Clear, true);
        var button = root.GameObject.Add<MenuButton>();
        (button.menuType, button.shortKey) = (type, "UI_MENU_" + type.ToString().ToUpperInvariant());
        button.enableScrollMainMenu = button.enableCloseHudDialogues = true;

        button.ground = root.Picture("kit/tab", 0, 0, Width, Height);
        button.menuButtonMainRect = button.ground.Rectangle.Anchor(0.5f, 0);
        // With the pivot at the bottom, a change of height moves only the upper edge.
        button.menuButtonMainRect.Pivot = new(0.5f, 0);
        button.icon = button.menuButtonMainRect.Picture("tabs/" + Pictures[(int)type], 0, 2, 72, 72).Rectangle;
        button.lockBackground = button.menuButtonMainRect.Group("Lock").Fill().GameObject;
        var cover = button.lockBackground.Transform.Picture("kit/tab", 0, 0, Width, Height);
        (cover.Color, cover.Rectangle.LocalScale) = (new(0.35f, 0.3f, 0.5f, 0.75f), new(1, 1, 1));
        button.lockBackground.Transform.Picture("kit/lock", 0, 2, 40, 44);
        // A child of the root, so stretching the tab doesn't carry it along.
        button.indicator = root.Picture("kit/tab-mark", 0, 0, 72, 30).GameObject;
        button.indicator.Rectangle.Anchor(0.5f, 0).AnchoredPosition = new(0, -10);
        button.notification = button.menuButtonMainRect.BobbingBadge(Width / 2 - 40, 34, out button.redNotificationText);
        return button;
    }
}
