/*
 * Turns vertical drags into movement of the menu panel, whether they start on this component or on
 * a followed list. Begin notes finger, panel and time; OnDrag moves the panel within its limits;
 * OnEndDrag lets UIManager open or close it. A list hands its drag over only while scrolled to its
 * top, and the dictionary remembers which lists have done so. Disabling input in mid-drag settles
 * the panel at once.
 */
namespace Trovanites.Game;

/// Lets the menu's panel follow the finger. A flick opens or closes it, a slow drag decides by where it ends.
public sealed class InputDetector : Component, IDragHandler
{
    const float MOVE_LIMIT = 10, MIDDLE_POINT = 579, SWIPE_TIME = 0.2f, SWIPE_MOVE_LIMIT = 150, AtTop = 0.99f;

    readonly Dictionary<CustomScrollRect, bool> taken = [];
    float startPosition, menuStartPosition;
    double startTime;
    bool isHeld;
    public RectTransform menuRectTransform = null!;

    public bool IsEnabled { get; private set; } = true;

    /// A panel that is just being drawn doesn't stay half-way.
    public void EnableInput(bool on)
    {
        IsEnabled = on;
        if (on) return;
        taken.Clear();
        if (!isHeld) return;
        isHeld = false;
        // OnEndDrag ignores a disabled detector, so the panel is sent back here to the state
        // UIManager holds.
        if (UIManager.Instance.IsMenuOpen) UIManager.Instance.ShowMenu();
        else UIManager.Instance.HideMenu();
    }

    /// A list of a tab: pulled down at its top, it takes the panel along.
    public void Follow(CustomScrollRect scroll)
    {
        scroll.isMainMenu = true;
        scroll.customOnDrag += e => Scroll_OnDrag(e, scroll);
        scroll.customOnEndDrag += e => Scroll_OnEndDrag(e, scroll);
    }

    void Begin(PointerEvent e) => (startTime, startPosition, menuStartPosition) = (Clock.Game, e.Position.Y, menuRectTransform.AnchoredPosition.Y);

    public void OnBeginDrag(PointerEvent e)
    {
        if (!IsEnabled) return;
        Begin(e);
        UIManager.Instance.ShowDefaultMenuList();
    }

    public void OnDrag(PointerEvent e)
    {
        float way = e.Position.Y - startPosition;
        if (!IsEnabled || MathF.Abs(way) <= MOVE_LIMIT) return;
        isHeld = true;
        // A slide still running would pull against the finger.
        Tweens.Kill(menuRectTransform);
        menuRectTransform.SetAnchoredPositionY(MathF.Min(MathF.Max(menuStartPosition + way, UIManager.MenuClosedAnchorPositionY), UIManager.Instance.MenuOpenedAnchorPositionY));
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!IsEnabled) return;
        isHeld = false;
        var manager = UIManager.Instance;
        float way = e.Position.Y - startPosition, time = (float)(Clock.Game - startTime);
        // Both must hold: 200 units in 0.1 s is a flick with speed 2000, the same way in 0.3 s is
        // a slow drag with speed 0.
        bool isFlick = time < SWIPE_TIME && MathF.Abs(way) > SWIPE_MOVE_LIMIT;
        float speed = isFlick && time > 0 ? way / time : 0;
        // A flick goes by direction alone, even if the panel is still below the middle.
        if (isFlick ? way > 0 : menuRectTransform.AnchoredPosition.Y > MIDDLE_POINT) manager.ShowUpgradeMenuByIndex(manager.CurrentOpenedMenuIndex, false, speed);
        else manager.HideMenu(speed);
    }

    static bool GetScrollDraggable(CustomScrollRect scroll) => scroll.NormalizedPosition >= AtTop;

    void Scroll_OnDrag(PointerEvent e, CustomScrollRect scroll)
    {
        if (!IsEnabled || !GetScrollDraggable(scroll)) return;
        if (taken.GetValueOrDefault(scroll)) OnDrag(e);
        else Begin(e);
        taken[scroll] = true;
    }

    void Scroll_OnEndDrag(PointerEvent e, CustomScrollRect scroll)
    {
        if (!IsEnabled) return;
        bool wasTaken = taken.GetValueOrDefault(scroll);
        // Cleared even if the list has left its top, so the next pull starts afresh.
        taken[scroll] = isHeld = false;
        if (wasTaken && GetScrollDraggable(scroll)) OnEndDrag(e);
    }
}
