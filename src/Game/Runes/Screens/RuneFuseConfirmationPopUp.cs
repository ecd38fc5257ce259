/*
 * Asks before a fuse in which some complete pair consists of two worn runes. The checkbox decides
 * whether such pairs are spared, and the fuse button hands that choice to the callback; leaving
 * without the button calls nothing back.
 */
namespace Trovanites.Game;

/// Some pairs would take a rune from one hero for another's.
public sealed class RuneFuseConfirmationPopUp : PopUp<RuneFuseConfirmationPopUp.Data>
{
    /// `callback` hears whether such pairs are to be left out.
    public sealed record Data(RunePairs pairs, Action<bool> callback);

    internal AlertImageButton fuseButton = null!;
    Checkbox excludeButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        // Ticking the box must leave something to fuse: with three complete pairs, all of them
        // worn on both sides, the button goes off and a tap on it alerts instead.
        excludeButton.OnChanged += exclude => fuseButton.IsEnabled = !exclude || PopUpData.pairs.Complete.Any(static p => !p.AreBothWorn);
        fuseButton.OnDisableClick += static _ => PopUpManager.Alert("UI_POPUP_RUNEFUSE_NORUNE_ALERT");
        fuseButton.OnClick += () =>
        {
            // Closed before the callback, since FuseAction goes on to close its own pop-up.
            CloseThePop();
            PopUpData.callback(excludeButton.IsOn);
        };
    }

    public static RuneFuseConfirmationPopUp Build() => PopUpFrame.Small<RuneFuseConfirmationPopUp>(Language.Get("UI_RUNE_FUSE_WORN_TITLE", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_RUNE_FUSE_WORN_DESC", "game"), 0, -296, TextKind.Words, width: 720, height: 130);
        pop.excludeButton = Checkbox.Build(pop.Panel, -300, -420);
        pop.Panel.Label(Language.Get("UI_RUNE_FUSE_WORN_EXCLUDE", "game"), -240, -420, TextKind.Words, align: TextAlign.Left, width: 560);
        pop.fuseButton = pop.Panel.TextButton<AlertImageButton>(Language.Get("UI_RUNE_FUSE", "game"), 0, -560).Dear();
    });
}
