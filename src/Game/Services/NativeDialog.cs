namespace Trovanites.Game;

/// A question above everything else. It needs none of the game's managers, so it works while loading too.
public sealed partial class NativeDialog : Component, IPointerClick
{
    const float ShadeFades = 0.15f;

    Image shade = null!, panel = null!;

    public event Action<bool>? OnAnswered;
    public bool IsCancellable;

    protected override void OnEnabled()
    {
        Input.OnBack += Cancel;
        UIManager.Living?.HideWaiting();
    }

    protected override void OnDisabled() => Input.OnBack -= Cancel;
    protected override void OnDestroyed() => Tweens.Kill(this);

    /// A tap beside the panel.
    void IPointerClick.OnPointerClick(PointerEvent e) => Cancel();

    void Cancel()
    {
        if (IsCancellable) Answer(false);
    }

    internal void Answer(bool isYes)
    {
        var answered = OnAnswered;
        OnAnswered = null;
        Leave();
        answered.Raise(isYes);
    }

    /// The shade goes last: the ground would flash before a window that the answer opens.
    void Leave()
    {
        panel.GameObject.Destroy();
        Destroy();
        shade.TakesInput = false;
        PopUpManager.Living?.LeavingShade = shade;
        UIManager.Living?.WaitUnseen();
        shade.FadeTo(0, ShadeFades).Ease(Ease.InQuad).Unscaled();
        // A restart ends the fade, but not the shade.
        shade.GameObject.Destroy(2 * ShadeFades);
    }

    sealed class Button : Component, IPointerClick
    {
        public Action OnClick = null!;
        /// It agrees to something.
        public bool IsDear { get; set; }
        void IPointerClick.OnPointerClick(PointerEvent e) => OnClick();
        void IPointerClick.OnUnread() => Transform.ShakeHead();
    }
}
