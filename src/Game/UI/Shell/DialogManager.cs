/*
 * Shows one spoken line at a time and calls back once it is closed. SetDialogBox opens the box,
 * bringing the character in first if needed; Type then writes the text and fills a waiting bar.
 * Only when the bar is full does the callback join OnDialogEnd, which also serves as the sign that
 * Close may act. Close is run by a tap, or by OnUpdate when the player is gone.
 */
namespace Trovanites.Game;

/// A character's spoken lines. Each waits for a tap, but for nobody who has gone. The character stays until `ResetCharacter`.
public sealed partial class DialogManager : MonoSingleton<DialogManager>
{
    const float EnterTime = 0.5f, UnfoldTime = 0.25f, Width = 1000, Height = 240, Line = 10, LettersPerSecond = 100, Patience = 1, Shade = 0.4f;
    static readonly Vector3 Folded = new(0, 1, 1);

    RectTransform infoBox = null!, nameBoxRect = null!, characterRect = null!;
    Text infoTxt = null!, nameTxt = null!;
    GameObject loadingTxtBox = null!, playTxtBox = null!;
    Image loadingImgTxtBox = null!, shade = null!;
    ImageButton overlay = null!;

    /// The line on screen may be closed, and was.
    public event Action? OnDialogEnd;

    /// Where a tap closes the line.
    public Vector3? AsksForTapAt => OnDialogEnd == null ? null : infoBox.Position;

    protected override void OnStart()
    {
        overlay.OnClick += Close;
        nameTxt.Value = Language.Get("DIALOG_MERCHANT_NAME", "dialog");
    }

    public void SetDialogBox(float yPos, string text, Action callback)
    {
        // Drops the former line's tweens, among them a closing fade that would switch off the
        // overlay under the new line.
        Tweens.Kill(this);
        overlay.GameObject.SetActive(true);
        shade.FadeTo(Shade, UnfoldTime).Id(this);
        infoBox.GameObject.SetActive(true);
        infoTxt.GameObject.SetActive(false);
        playTxtBox.SetActive(false);
        loadingTxtBox.SetActive(false);
        infoBox.SetAnchoredPositionY(yPos);
        // A character already in view skips the entrance, so the text starts at once; otherwise
        // the box unfolds for 0.25 + 0.25 seconds first.
        if (characterRect.LocalScale != Vector3.Zero) { Type(text, callback); return; }
        infoBox.SizeDelta = new(0, Line);
        characterRect.ScaleTo(1, EnterTime).Id(this);
        nameBoxRect.ScaleTo(Vector3.One, EnterTime).Id(this);
        Tweens.Sequence().Id(this).Append(infoBox.SizeTo(new(Width, Line), UnfoldTime)).Append(infoBox.SizeTo(new(Width, Height), UnfoldTime)).OnComplete(() => Type(text, callback));
    }

    void Type(string text, Action callback)
    {
        // The typing does not carry this instance's id, so it is ended here before the text is
        // cleared.
        Tweens.Complete(infoTxt);
        infoTxt.Value = "";
        infoTxt.GameObject.SetActive(true);
        infoTxt.TypeTo(text, LettersPerSecond);
        loadingTxtBox.SetActive(true);
        loadingImgTxtBox.FillAmount = 0;
        // The wait is one second whatever the length: at 100 letters per second, a line of 150 can
        // be closed before its last letter.
        loadingImgTxtBox.FillTo(1, Patience).Id(this).OnComplete(() =>
        {
            loadingTxtBox.SetActive(false);
            playTxtBox.SetActive(true);
            OnDialogEnd += callback;
        });
    }

    protected override void OnUpdate()
    {
        if (TutorialManager.IsPlayerGone) Close();
    }

    void Close()
    {
        if (OnDialogEnd == null) return;
        var ended = OnDialogEnd;
        // Cleared before the callback runs, so a second tap finds nothing to close. The callback
        // comes last because it may start the next line, which the hiding and fading would
        // otherwise undo.
        OnDialogEnd = null;
        infoBox.GameObject.SetActive(false);
        shade.FadeTo(0, UnfoldTime).Id(this).OnComplete(() => overlay.GameObject.SetActive(false));
        ended.Raise();
    }

    /// The next line brings the character in anew.
    public void ResetCharacter()
    {
        characterRect.LocalScale = Vector3.Zero;
        nameBoxRect.LocalScale = Folded;
    }
}
