using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// What players do on one tab of the menu.
interface ITabPlayer
{
    MenuType Tab { get; }
    bool HasSomethingToDo { get; }
    /// One tap. False when nothing is left.
    bool Act();
}
