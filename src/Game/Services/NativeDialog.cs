namespace Trovanites.Game;

/// A question above everything else. It needs none of the game's managers, so it works while loading too.
public sealed partial class NativeDialog : Component, IPointerClick
{
    public event Action<bool>? OnAnswered;
    public bool IsCancellable;

    protected override void OnEnabled() => Input.OnBack += Cancel;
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
        GameObject.Destroy();
        answered.Raise(isYes);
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
