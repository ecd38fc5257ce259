/*
 * Builds the dialogue's object tree and leaves it hidden, ready for the first SetDialogBox. The
 * shade fills the parent and carries the tap button; the info box holds the text, the character,
 * the name and the marks for waiting and going on. The fields declared as null! in the class get
 * their objects here.
 */
namespace Trovanites.Game;

partial class DialogManager
{
    public static DialogManager Build(Transform parent)
    {
        var root = parent.Group("Dialogue").Fill();
        var dialog = root.GameObject.Add<DialogManager>();
        dialog.shade = root.Surface(Color.Black.WithAlpha(0));
        dialog.shade.Rectangle.Fill();
        dialog.shade.TakesInput = true;
        dialog.overlay = dialog.shade.GameObject.Add<ImageButton>().WayOut();
        dialog.infoBox = root.Picture("kit/panel", 0, -750, Width, Height).Rectangle;
        dialog.infoTxt = dialog.infoBox.Label("", 0, 0, new(40, Font.Bold, Color.White), align: TextAlign.Left, width: Width - 120, height: Height - 60);
        // Puts the text 60 inside the left edge: 60 - 500 = -440.
        dialog.infoTxt.Rectangle.SetAnchoredPositionX(60 - Width / 2);
        dialog.characterRect = dialog.infoBox.Picture("dialogue/merchant", -330, 0, 300, 300).Rectangle;
        dialog.characterRect.Anchor(0.5f, 1).SetAnchoredPositionY(120);
        dialog.characterRect.SetAsFirst();
        dialog.nameBoxRect = dialog.infoBox.Plate(Color.Hex("#2E9C8C"), 0, 10, 300, 72).Rectangle;
        dialog.nameBoxRect.Anchor(0.5f, 1).SetAnchoredPositionX(-10);
        dialog.nameTxt = dialog.nameBoxRect.Label("", 0, 0, TextKind.Number, width: 260);
        var wait = dialog.infoBox.Bar(0, 0, 200, 26);
        wait.Transform.Parent!.GameObject.Rectangle.Anchor(1, 0).AnchoredPosition = new(-150, 36);
        (dialog.loadingTxtBox, dialog.loadingImgTxtBox) = (wait.Transform.Parent.GameObject, wait.bar);
        var next = dialog.infoBox.Picture("kit/arrow", 0, 0, 56, 54).Rectangle;
        next.Anchor(1, 0).AnchoredPosition = new(-70, 44);
        dialog.playTxtBox = next.GameObject;
        // Collapses the character and the name, so the first line takes the entrance branch in
        // SetDialogBox.
        dialog.ResetCharacter();
        // The shade takes input even at zero alpha, so it must be off until a line shows, or it
        // would catch taps meant for the screen.
        dialog.overlay.GameObject.SetActive(false);
        dialog.infoBox.GameObject.SetActive(false);
        return dialog;
    }
}
