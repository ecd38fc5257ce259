namespace Trovanites.Game;

/// Stands at an edge of the battle. After a while it slides half out of sight.
public abstract class EdgeButton : ImageButton
{
    /// Small: the columns stand beside a battle.
    public const float Size = 96, BadgeAside = 0.38f * Size;
    const float SlideTime = 0.2f, StaysFor = 3;

    readonly object halfTimer = new();
    internal FloatEffect notification = null!;

    /// Always stays in its place.
    public virtual bool IsUsingNormalButton => false;
    /// On its way out, or gone.
    public bool HasLeft { get; private set; }

    protected abstract float ShownX { get; }
    protected abstract float HalfX { get; }
    protected abstract float HiddenX { get; }

    public void SetButtonTimer()
    {
        StopTimer();
        Tweens.After(StaysFor, ShowHalfButton).Id(halfTimer);
    }

    protected void StopTimer() => Tweens.Kill(halfTimer);

    /// Slides out for good, or goes at once. Only its own return calls it back.
    public void Leave(Action gone)
    {
        if (HasLeft) return;
        var slide = HideButton();
        HasLeft = true;
        if (slide != null) slide.OnComplete(gone);
        else gone();
    }

    public virtual void Return() => HasLeft = false;

    /// Null, like all its slides, when it has left or always stays in its place.
    public Tween? HideButton()
    {
        StopTimer();
        return SlideTo(HiddenX);
    }

    public void ShowHalfButton() => SlideTo(HalfX);

    public virtual Tween? ShowButton(bool setTimer)
    {
        var slide = SlideTo(ShownX);
        return setTimer ? slide?.OnComplete(SetButtonTimer) : slide;
    }

    protected void PlaceAt(float x)
    {
        if (HasLeft || IsUsingNormalButton) return;
        Tweens.Kill(this);
        Transform.SetLocalPositionX(x);
    }

    Tween? SlideTo(float x)
    {
        if (HasLeft || IsUsingNormalButton) return null;
        Tweens.Kill(this);
        return Transform.LocalMoveXTo(x, SlideTime).Unscaled().Id(this);
    }

    /// Also for those that always stay out.
    public static T Round<T>(Transform parent, float home, float y = 0) where T : ImageButton, new() => parent.Button<T>("kit/round", home, y, Size, Size);

    protected override void OnDestroyed()
    {
        StopTimer();
        Tweens.Kill(this);
        base.OnDestroyed();
    }
}
