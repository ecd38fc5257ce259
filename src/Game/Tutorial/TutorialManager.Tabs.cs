using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

partial class TutorialManager
{
    const float TabOpens = 0.7f;

    static MenuButton TabButton(MenuType type) => UIManager.Instance.MenuButtons[(int)type];

    /// Sends the player to a tab of the menu, unless he is there. All is dark when he gets there, and `next` follows when it stands.
    void LeadToTab(MenuType type, string key, Action next)
    {
        if (UIManager.Instance.IsOpenAt(type))
        {
            TakeScreen(keepsMenu: true);
            // It may still be opening.
            Tweens.AfterReal(TabOpens, () =>
            {
                next();
                if (!infoBox.GameObject.ActiveSelf) SayNews(key);
            }).Id(this);
            return;
        }
        var tab = TabButton(type);
        TakeScreen();
        Tag(tab, true);
        SetOverlayMask(tab.Transform, tab.Rectangle.Size);
        PointAt(tab.Transform);
        Say(key, isTapOnTarget: true);
        void Opened()
        {
            UIManager.Instance.OnMenuOpen -= Opened;
            Tag(tab, false);
            clickIndicator.GameObject.SetActive(false);
            HideInfo();
            ShowHole(Vector2.Zero);
            Tweens.AfterReal(TabOpens, next).Id(this);
        }
        UIManager.Instance.OnMenuOpen += Opened;
    }

    /// The second line is the way to the tab, where the player is.
    void SayNews(string key)
    {
        Say(key, isTapOnTarget: true, y: AboveMenu);
        infoTxt.Value = infoTxt.Value.Split('\n')[0];
    }
}
