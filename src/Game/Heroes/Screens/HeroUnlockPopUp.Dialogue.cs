/*
 * Runs the new hero's speech in a box, one line at a time. ShowDialog fetches a line, SetDialog
 * types it and fills a bar for a second, and then Dialog_OnClick leads to the next line or, after
 * the last, raises OnDialogEnd.
 */
namespace Trovanites.Game;

/// He speaks his lines; each waits for a tap.
partial class HeroUnlockPopUp
{
    const float BoxWidth = 1000, BoxHeight = 240, BoxLine = 10, OpenTime = 0.25f, ReadTime = 1, LettersPerSecond = 100;

    int currentDialogIndex;

    public event Action? OnDialogEnd;

    int LineCount => PopUpData.HeroSettings.GetUnlockDialogCount();

    void ShowDialog()
    {
        infoTxt.Value = "";
        ShowWaiting(false);
        infoBox.GameObject.SetActive(true);
        string line = currentDialogIndex < LineCount ? PopUpData.HeroSettings.GetUnlockDialog(currentDialogIndex) : "";
        // The box grows only for the first line, and not for an empty one.
        if (currentDialogIndex > 0 || line == "") { SetDialog(line); return; }
        infoBox.SizeDelta = new(0, BoxLine);
        Tweens.Sequence().Unscaled().Id(this).Append(infoBox.SizeTo(new(BoxWidth, BoxLine), OpenTime))
            .Append(infoBox.SizeTo(new(BoxWidth, BoxHeight), OpenTime)).OnComplete(() => SetDialog(line));
    }

    void SetDialog(string line)
    {
        // Typing has its own id, so that a tap can complete it without touching the other tweens.
        infoTxt.TypeTo(line, LettersPerSecond).Unscaled().Id(infoTxt);
        loadingImgTxtBox.Value = 0;
        loadingTxtBox.SetActive(true);
        Tweens.Make(loadingImgTxtBox, static b => b.Value, static (b, v) => b.Value = v, 1, ReadTime).Ease(Ease.Linear).Unscaled().Id(this).OnComplete(() =>
        {
            ShowWaiting(true);
            currentDialogIndex++;
            // With 3 lines this happens once the third has had its second. Without lines, one
            // empty box is shown and ends the same way.
            if (currentDialogIndex >= LineCount) OnDialogEnd += BeginMoveUpSequence;
        });
    }

    void ShowWaiting(bool isOn)
    {
        loadingTxtBox.SetActive(false);
        playTxtBox.SetActive(isOn);
        dialogBtn.GameObject.SetActive(isOn);
    }

    void Dialog_OnClick()
    {
        Tweens.Complete(infoTxt);
        if (OnDialogEnd == null) { ShowDialog(); return; }
        var end = OnDialogEnd;
        // Cleared before the call, so that the end can't be raised twice.
        OnDialogEnd = null;
        dialogBtn.GameObject.SetActive(false);
        infoBox.GameObject.SetActive(false);
        end.Raise();
    }
}
