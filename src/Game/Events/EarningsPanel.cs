namespace Trovanites.Game;

/// Slides out from under an event's button and tells what the player has just earned.
public sealed class EarningsPanel : Component
{
    const float Width = 220, In = 180, SlideTime = 0.2f, PunchBy = 0.5f;

    public Text Words { get; private set; } = null!;
    public bool IsOut { get; private set; }

    /// Null when it is out already; the text changes all the same.
    public Tween? Show(string text, float delay = 0)
    {
        Words.Transform.LocalScale = Vector3.One;
        Words.Value = text;
        if (IsOut) return null;
        IsOut = true;
        Transform.SetLocalPositionX(In);
        return Slide(0).Delay(delay);
    }

    /// Null when it is in already.
    public Tween? Hide()
    {
        if (!IsOut) return null;
        IsOut = false;
        return Slide(In);
    }

    Tween Slide(float x)
    {
        Tweens.Kill(Transform);
        return Transform.LocalMoveXTo(x, SlideTime).Unscaled().Id(Transform);
    }

    public void Punch()
    {
        Tweens.Finish(Words);
        Words.Transform.PunchScale(new(PunchBy), SlideTime, 10, 0).Unscaled().Id(Words);
    }

    /// Counts anew with every call.
    public void HideAfter(float seconds, Action hide)
    {
        Tweens.Kill(this);
        Tweens.AfterReal(seconds, hide).Id(this);
    }

    public static EarningsPanel Build(Transform button, float height)
    {
        var window = button.Group("Earnings", -Width / 2, 0, Width, height);
        window.GameObject.Add<Viewport>();
        var panel = window.Picture("kit/pill", In, 0, Width, 70).GameObject.Add<EarningsPanel>();
        panel.Words = panel.Transform.Label("", -22, 1, TextKind.Amount, Palette.Gold, width: Width - 84);
        return panel;
    }
}
