namespace Trovanites.Game;

/// No mask can come any more. Leads to where there is room to be made.
public sealed class MaskFullPopUp : PopUp
{
    internal ImageButton manageButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        manageButton.OnClick += () =>
        {
            PopUpManager.Show(PopupWindowType.INVENTORY);
            CloseThePop();
        };
    }

    /// Otherwise the player is told so.
    public static bool HasRoom()
    {
        if (MasksManager.Instance.GetAllMasks().Count < MASK_LIMIT) return true;
        PopUpManager.Show(PopupWindowType.MASK_FULL);
        return false;
    }

    public static MaskFullPopUp Build() => PopUpFrame.Small<MaskFullPopUp>(Language.Get("UI_POPUP_MASK_FULL_TITLE", "game"), static pop =>
    {
        pop.Panel.Picture("icons/inventory", 0, -300, 130, 130);
        pop.Panel.Label(Language.Format("UI_POPUP_MASK_FULL_DESC", "game", MASK_LIMIT), 0, -432, TextKind.Number, width: 740, height: 120);
        pop.manageButton = pop.Panel.TextButton(Language.Get("UI_MASK_MANAGE", "game"), 0, -580, 480, 130);
    }, 700);
}
