/*
 * Shows one shared note above whichever locked tab asks for it. Build makes it hidden, and Show
 * fills it, places it and lets it fade, 1.5 s in all.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// Tells above a locked tab at which stage it opens.
sealed class LockedTabNote : Component
{
    const float Stay = 1, FadeTime = 0.5f, Aside = 100;

    CanvasGroup look = null!;
    RectTransform box = null!;
    Text title = null!, text = null!;

    public void Show(MenuButton button)
    {
        // An earlier fade would otherwise go on and switch off the note just shown.
        Tweens.Kill(this);
        title.Value = button.Name;
        text.Value = Language.Format("UI_UNLOCK_DESC", "game", MenuButton.OpensAt(button.menuType));
        Transform.SetPositionX(button.Transform.Position.X);
        // Only the box is shifted, 100 right for Perk and 100 left for Shop; the mark belongs to
        // the root and keeps pointing at the tab.
        box.SetLocalPositionX(button.menuType switch { MenuType.Perk => Aside, MenuType.Shop => -Aside, _ => 0 });
        GameObject.SetActive(true);
        look.Alpha = 1;
        Tweens.Sequence().Unscaled().Id(this).Interval(Stay).Append(look.FadeTo(0, FadeTime)).OnComplete(() => GameObject.SetActive(false));
    }

    /// Its tip touches the tabs.
    public static LockedTabNote Build(RectTransform parent)
    {
        var root = parent.Group("Locked tab", 0, 14);
        root.Anchor(0.5f, 1);
        var note = root.GameObject.Add<LockedTabNote>();
        note.look = root.GameObject.Add<CanvasGroup>();
        // Taps pass through the note to what lies beneath.
        note.look.BlocksInput = false;
        note.box = root.Picture("kit/row", 0, 96, 360, 150).Rectangle;
        note.title = note.box.Label("", 0, 28, 40, width: 320);
        note.text = note.box.Label("", 0, -28, 32, Palette.Gold, width: 320);
        root.Picture("kit/tab-mark", 0, 14, 60, 26);
        root.GameObject.SetActive(false);
        return note;
    }
}
