namespace Trovanites.Game;

/// A question above everything else. It needs none of the game's managers, so it works while loading too.
public sealed partial class NativeDialog : Component, IPointerClick
{
    public event Action<bool>? OnAnswered;
    public bool IsCancellable;

    readonly double openedAt = Clock.Real;
    /// The second click of the one that asked isn't an answer.
    bool TakesTaps => Clock.Real - openedAt >= HandGuard.DoubleClick;

    protected override void OnEnabled() => Input.OnBack += Cancel;
    protected override void OnDisabled() => Input.OnBack -= Cancel;

    /// A tap beside the panel.
    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (TakesTaps) Cancel();
    }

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
        void IPointerClick.OnPointerClick(PointerEvent e) => OnClick();
    }
}
