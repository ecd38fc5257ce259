/*
 * Makes the player enter a new name: Build hides the close button and bars cancelling, and Submit
 * sends the input through Player.
 */
using System.Text.RegularExpressions;

namespace Trovanites.Game;

/// The server has rejected the name: there is no way on without another one.
public sealed partial class ChangeOffensiveNamePopUp : NamePopUp<ChangeOffensiveNamePopUp.Data>
{
    public readonly record struct Data(bool ableToCancel);

    /// <summary>
    /// Allows printable ASCII from space to tilde, so "é" fails, while an empty text matches. The
    /// \z refuses a trailing line break, which $ would let through.
    /// </summary>
    [GeneratedRegex(@"^[ -~]*\z")] private static partial Regex Letters();
    protected override Regex rgxNameInput => Letters();

    protected override void Submit(string name, Action<ServerManager.PlayerActionResult> callback) => Player.ChangePlayerOffensiveName(name, callback);

    public static ChangeOffensiveNamePopUp Build() => PopUpFrame.Small<ChangeOffensiveNamePopUp>(Language.Get("UI_POPUP_OFFENSIVE_TITLE", "game"), static pop =>
    {
        pop.closeButton!.GameObject.SetActive(false);
        pop.isCancellable = false;
        pop.Panel.Label(Language.Get("UI_POPUP_OFFENSIVE_DESC", "game"), 0, -270, TextKind.Words, width: Whole, height: 100);
        AddInput(pop, -390);
    }, 720);
}
