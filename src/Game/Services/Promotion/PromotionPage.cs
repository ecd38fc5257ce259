namespace Trovanites.Game;

/// A page that slides over the game and away again. It follows the real clock, since the game may stand still.
sealed partial class PromotionPage : Component
{
    const float SlideTime = 0.3f, Closer = 0.06f, CloserTime = 12;

    internal ImageButton closeButton = null!;
    RectTransform sheet = null!;
    /// Of a single game; it comes closer while one looks.
    RectTransform? picture;
    /// What lies over this page.
    Component? opened;
    Vector2 away;
    float shown;
    double since;
    bool isLeaving;
    Action? onClosed;

    protected override void OnStart()
    {
        since = Clock.Real;
        AudioManager.Instance.PlayAudio(AudioItem.UI_POPUP);
    }

    protected override void OnEnabled() => Input.OnBack += Close;
    protected override void OnDisabled() => Input.OnBack -= Close;

    void Close()
    {
        if (!opened.Exists()) isLeaving = true;
    }

    protected override void OnUpdate()
    {
        shown = Math.Clamp(shown + (isLeaving ? -1 : 1) * Clock.UnscaledDelta / SlideTime, 0, 1);
        sheet.AnchoredPosition = away * (1 - Ease.OutCirc.At(shown));
        picture?.LocalScale = new(1 + Closer * Ease.OutSine.At(MathF.Min(1, (float)(Clock.Real - since) / CloserTime)));
        if (isLeaving && shown == 0) GameObject.Destroy();
    }

    /// Also when the game begins anew.
    protected override void OnDestroyed() => onClosed.Raise();
}
