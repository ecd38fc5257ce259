namespace Trovanites.Game;

/// The Empress offers herself until she is the player's.
partial class HUDUIManager
{
    ImageButton empressButton = null!;

    void AddEmpressButton()
    {
        empressButton = leftContainer.Button<ImageButton>("kit/round", -465, 0, 124, 124);
        empressButton.Transform.Picture("charms/empress", 0, 0, 104, 104);
        empressButton.OnClick += EmpressButton_OnClicked;
        empressButton.GameObject.SetActive(false);
    }

    public void ShowEmpressButton() => ToggleEmpressButton(MilestoneManager.Instance.IsEmpressUnlocked && !PlayerManager.Instance.IsEmpressPurchased, true);

    public void ToggleEmpressButton(bool on, bool animateMoveButtons)
    {
        empressButton.GameObject.SetActive(on);
        AddOrRemoveButtonFromList(empressButton, on, true, animateMoveButtons);
    }

    void EmpressButton_OnClicked()
    {
        var popUp = (EmpressOfCharmsPopUp)PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.EMPRESS_OF_CHARMS, PopUpCartType.ButtonPopUp.ToString(), PopInsertType.IMMEDIATE);
        popUp.OnPurchased += () => ToggleEmpressButton(false, true);
    }
}
