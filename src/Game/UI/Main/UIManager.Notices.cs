/*
 * Shows notices over the battle from two object pools. Each Show method takes a notice from its
 * pool, places it by the length of its list and can start the check that both lists share. Every
 * half second CheckDisplayText moves the notices to the place of their index and returns hidden
 * ones to the pool, until both lists are empty. AddNotices must come before LoadNotices, which
 * needs the two parents.
 */
namespace Trovanites.Game;

/// Two rows over the battle: running boosts side by side, and lines of text that pile up.
partial class UIManager
{
    const float NoticeX = 20, NoticeY = -300, LineX = 272, LineY = -424, TimerStep = 120, LineStep = 60, CheckTime = 0.5f;
    const int NoticesReady = 5;

    readonly List<DisplayTextWithTimer> displayTextTimerList = [];
    readonly List<DisplayText> displayTextList = [];
    GameObjectPool<DisplayTextWithTimer> displayTextTimerObjectPool = null!;
    GameObjectPool<DisplayText> displayTextObjectPool = null!;
    RectTransform displayTextTimerTransformParent = null!, displayTextTransformParent = null!;
    bool isCheckingNotices;

    void AddNotices(Transform parent)
    {
        displayTextTimerTransformParent = parent.Group("Boosts", NoticeX, NoticeY);
        displayTextTransformParent = parent.Group("Notices", LineX, LineY);
    }

    void LoadNotices()
    {
        displayTextTimerObjectPool = new(new Template<DisplayTextWithTimer>("notices/boost", DisplayTextWithTimer.Build), NoticesReady, displayTextTimerTransformParent);
        displayTextObjectPool = new(new Template<DisplayText>("notices/line", DisplayText.Build), NoticesReady, displayTextTransformParent);
    }

    /// `timerDelegate` gives the seconds left. Who hides the notice and shows it again later clears its `removeDisplay` meanwhile; otherwise a hidden one is used anew.
    public DisplayTextWithTimer ShowDisplayTextWithTimer(string text, Sprite? iconSpriteData, Func<float>? timerDelegate)
    {
        var notice = displayTextTimerObjectPool.GetObject();
        // A notice from the pool may still carry false from its last use.
        notice.removeDisplay = true;
        notice.UpdateDisplayText(text);
        notice.UpdateIconSprite(iconSpriteData);
        // The count before the notice is added is its index: the third boost stands at x = 240.
        Place(notice, displayTextTimerList.Count);
        notice.Show(timerDelegate);
        displayTextTimerList.Add(notice);
        if (timerDelegate != null) CheckFromNowOn();
        return notice;
    }

    public void ShowDisplayText(string text)
    {
        var notice = displayTextObjectPool.GetObject();
        notice.UpdateDisplayText(text);
        notice.Rectangle.AnchoredPosition = new(0, displayTextList.Count * LineStep);
        notice.Show();
        displayTextList.Add(notice);
        CheckFromNowOn();
    }

    public void RemoveDisplayTextBySprite(Sprite? sprite)
    {
        // Only hides them; the next check takes them out, unless removeDisplay is false. A null
        // sprite matches notices that have no icon.
        foreach (var notice in displayTextTimerList) if (notice.Icon.Sprite == sprite) notice.GameObject.SetActive(false);
    }

    static void Place(DisplayTextWithTimer notice, int index)
    {
        notice.Rectangle.AnchoredPosition = new(index * TimerStep, 0);
        notice.SetTipsPosition();
    }

    void CheckFromNowOn()
    {
        // One repeating check serves both lists; a second would run beside it.
        if (isCheckingNotices) return;
        isCheckingNotices = true;
        Repeat(CheckDisplayText, CheckTime, CheckTime);
    }

    /// Closes the gaps that ended notices leave.
    void CheckDisplayText()
    {
        for (int i = 0; i < displayTextTimerList.Count;)
        {
            var notice = displayTextTimerList[i];
            Place(notice, i);
            // Moves on only when the notice stays. After a removal the next one slides into index
            // i, so raising i then would skip it.
            if (notice.GameObject.ActiveSelf || !notice.removeDisplay) { i++; continue; }
            displayTextTimerList.RemoveAt(i);
            displayTextTimerObjectPool.ReturnObject(notice);
        }
        for (int i = 0; i < displayTextList.Count;)
        {
            var notice = displayTextList[i];
            notice.Rectangle.AnchoredPosition = new(0, i * LineStep);
            if (notice.GameObject.ActiveSelf) { i++; continue; }
            displayTextList.RemoveAt(i);
            displayTextObjectPool.ReturnObject(notice);
        }
        // A hidden notice with removeDisplay off still counts, so it keeps its place and the check
        // goes on.
        if (displayTextTimerList.Count > 0 || displayTextList.Count > 0) return;
        // Cleared so that a later notice can start the check again.
        isCheckingNotices = false;
        CancelCalls(CheckDisplayText);
    }
}
