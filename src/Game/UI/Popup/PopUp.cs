namespace Trovanites.Game;

/// A screen that opens over the game. However it ends, its close callback runs once and the next one may open.
public abstract partial class PopUp : Component
{
    public enum SizeType { Normal, FullScreen }

    const float BackdropTime = 0.1f, GrowTime = 0.05f, SlideTime = 0.3f, Below = -2500;

    protected AudioItem appearAudio = AudioItem.UI_POPUP;
    protected SizeType size;
    internal Image? popBlackBg;
    internal Color shade = Color.Black.WithAlpha(0.7f);
    /// Null where a tap beside it is no goodbye.
    internal BaseButton? clickableOuterArea;
    internal RectTransform popMain = null!;
    /// The pieces of its template hang here.
    public RectTransform Panel { get; internal set; } = null!;
    public Text? TitleText { get; internal set; }
    internal ImageButton? closeButton;
    protected bool isAnimating, isClosing;
    internal PopUpInputDetector? popUpInputDetector;
    protected PopUpMethod popUpMethod = PopUpMethod.SCALE;
    protected PopUpMethod? closePopUpMethod;
    protected (float Time, Ease Ease) growth = (GrowTime, Ease.OutQuad);
    protected bool destroyWhenTerminate = true;
    /// One of the makers' other games may follow when the player closes it here.
    protected string? promotionPlace;
    Vector3? defaultPos;
    Action? onHidepopCallback;
    /// Takes the taps on what slides away.
    Image? closingCover;

    /// The back key may close it.
    public bool isCancellable { get; protected set; } = true;
    /// Seconds to wait when it comes out of the queue.
    public float delayOpenDuration { get; set; }
    public SizeType Size => size;
    public bool IsAnimating => isAnimating;
    /// What a hand may be clicking at isn't there yet.
    protected virtual bool IsArriving => isAnimating || popMain.LocalScale.X < 1;

    /// What it tells of, where that can change or be over while the window waits.
    protected virtual object? News => null;
    object? newsWhenQueued;

    internal void Queue() => newsWhenQueued = News;
    /// Asked when its turn comes.
    public bool IsStillDue => Equals(News, newsWhenQueued);
    internal bool TellsTheSameAs(PopUp other) => News is { } news && other.GetType() == GetType() && news.Equals(other.News);

    /// Runs once, at the end.
    public Action? onCloseCallback;

    protected override void OnStart()
    {
        closeButton?.WayOut().OnClick += CloseThePop;
        if (popUpInputDetector == null) return;
        popUpInputDetector.OnDragCall += PopUpInputDetector_OnDragCall;
        popUpInputDetector.OnBeginDragCall += PopUpInputDetector_OnBeginDragCall;
        popUpInputDetector.OnEndDragCall += PopUpInputDetector_OnEndDragCall;
    }

    internal void OuterArea_OnClick()
    {
        if (IsArriving) Input.IgnoreClick();
        else if (isCancellable && clickableOuterArea != null)
        {
            AudioManager.Instance.PlayAudio(AudioItem.UI_UNSELECT);
            CloseThePop();
        }
    }

    /// Fills the views; the data are there already.
    public virtual void ReadyThePop()
    {
        isAnimating = false;
        GameObject.SetActive(false);
    }

    public virtual void PlaySoundSfx() => AudioManager.Instance.PlayAudio(appearAudio);
    public virtual void PlayCloseSoundSfx() { }

    public virtual void OpenThePop()
    {
        isAnimating = true;
        closingCover?.GameObject.SetActive(false);
        OnShowActivePop();
        PlaySoundSfx();
        popMain.LocalPosition = defaultPos ??= popMain.LocalPosition;
        TakeOverShade();
        popBlackBg?.GameObject.SetActive(true);
        popBlackBg?.ColorTo(shade, BackdropTime).Unscaled().Id(this);
        switch (popUpMethod)
        {
            case PopUpMethod.SLIDE_UP:
                popMain.SetAnchoredPositionY(Below);
                popMain.AnchorYTo(0, SlideTime).Ease(Ease.OutCirc).Unscaled().Id(this).OnComplete(OnAppearingDone);
                break;
            case PopUpMethod.SCALE:
                popMain.LocalScale = Vector3.Zero;
                popMain.ScaleTo(1, growth.Time).Ease(growth.Ease).Unscaled().Id(this).OnComplete(OnAppearingDone);
                break;
            default:
                Tweens.AfterReal(0.1f, OnAppearingDone).Id(this);
                break;
        }
    }

    /// The ground would flash between two windows that follow each other.
    void TakeOverShade()
    {
        if (popBlackBg == null || PopUpManager.Living?.LeavingShade is not { } left || !left.Exists() || !left.GameObject.ActiveInHierarchy) return;
        popBlackBg.Color = left.Color;
        left.GameObject.SetActive(false);
    }

    public virtual void OnAppearingDone()
    {
        isAnimating = false;
        if (size == SizeType.FullScreen) StatusBarHelper.SetStatusBarStyle();
    }

    public virtual void CloseThePop()
    {
        if (!isAnimating) Tweens.Kill(this);
        DestroyThePop();
    }

    /// Closes an explanation or a list that lies over the window; null while there is none. Escape does that first, also where the window itself has to stay.
    public virtual Action? CloseOverlay => null;

    public virtual void OnBackPressed()
    {
        if (CloseOverlay is { } close) close();
        else CloseThePop();
    }

    public virtual void CloseThePopImmediately()
    {
        PopUpManager.Living?.RemovePopFromList(this);
        End();
    }

    public virtual void DestroyThePop()
    {
        if (isAnimating)
        {
            Input.IgnoreClick();
            Log.Warning(GameObject.Name + " is animating...");
            return;
        }
        isAnimating = true;
        CoverClosing();
        PopUpManager.Living?.Closing.Add(this);
        PopUpManager.Living?.RemovePopFromList(this);
        PopUpManager.Living?.LeavingShade = popBlackBg;
        // What it has just opened already stands in front.
        if (PopUpManager.Living?.GetFirstPopUp() is { isAnimating: true } next) next.TakeOverShade();
        PlayCloseSoundSfx();
        // Not under the pop-up's own key: a tap that still reaches it would end this too.
        switch (closePopUpMethod ?? popUpMethod)
        {
            case PopUpMethod.SLIDE_UP:
                HideBlackBg();
                popMain.AnchorYTo(Below, SlideTime).Ease(Ease.OutCirc).Unscaled().OnComplete(EndClosing);
                break;
            case PopUpMethod.SCALE:
                popMain.LocalScale = Vector3.One;
                popMain.ScaleTo(0, GrowTime).Unscaled().OnComplete(EndClosing);
                break;
            default:
                Tweens.AfterReal(GrowTime, EndClosing).Id(popMain);
                break;
        }
        if (size == SizeType.FullScreen) StatusBarHelper.ResetStatusBarStyle();
    }

    void CoverClosing()
    {
        closingCover ??= popMain.Surface(Color.Clear);
        closingCover.Rectangle.Fill();
        closingCover.TakesInput = true;
        closingCover.GameObject.SetActive(true);
    }

    void EndClosing()
    {
        End();
        // What waited for it has opened by now, and goes first.
        if (promotionPlace != null) AdManager.Instance.ShowInterstitialWithChance(promotionPlace);
    }

    public virtual void HideBlackBg() => popBlackBg?.GameObject.SetActive(false);

    /// The template's own movement ends with `onHidePop`. The pop-up stays listed.
    public virtual void HideThePop(Action? callbackOnHide = null)
    {
        isAnimating = true;
        onHidepopCallback = callbackOnHide;
        if (defaultPos is { } place) popMain.LocalPosition = place;
    }

    public virtual void onHidePop()
    {
        isAnimating = false;
        GameObject.SetActive(false);
        onHidepopCallback.Raise();
    }

    /// Whatever fails on the way: nothing of it stays over the game, and those that wait for its end hear of it.
    void End()
    {
        PopUpManager.Living?.Closing.Remove(this);
        try { TerminatePop(); }
        catch (Exception fault)
        {
            Log.Fault(fault, GetType().Name + ": Terminate Pop");
            onCloseCallback.Raise();
            Leave();
        }
    }

    public virtual void TerminatePop()
    {
        callCloseCallback();
        Leave();
    }

    void Leave()
    {
        PopUpManager.Living?.RemovePopFromList(this);
        PopUpManager.Living?.CheckNextPop();
        if (destroyWhenTerminate) GameObject.Destroy();
        else GameObject.SetActive(false);
    }

    public virtual void OnShowActivePop() => GameObject.SetActive(true);

    public virtual void callCloseCallback()
    {
        onCloseCallback.Raise();
        onCloseCallback = null;
    }

    protected virtual void PopUpInputDetector_OnEndDragCall(PointerEvent e) { }
    protected virtual void PopUpInputDetector_OnBeginDragCall(PointerEvent e) { }
    protected virtual void PopUpInputDetector_OnDragCall(PointerEvent e) { }
}

/// Gets one value before it is readied.
public abstract class PopUp<T> : PopUp
{
    public T PopUpData { get; set; } = default!;
    public virtual void SetData(T popUpData) => PopUpData = popUpData;
}
