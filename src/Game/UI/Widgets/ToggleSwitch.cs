/*
 * Draws an on/off switch and reports the player's taps. A tap goes through Click, which slides the
 * knob and raises OnChanged; setting IsOn from code places the knob at once and raises nothing.
 * Both end in Show, which needs the parts that Build sets.
 */
namespace Trovanites.Game;

/// A knob that slides between off and on.
public sealed class ToggleSwitch : Component
{
    const float SlideTime = 0.1f;

    Image ground = null!;
    RectTransform knob = null!;
    float way;
    bool isOn;

    public event Action<bool>? OnChanged;

    public bool IsOn
    {
        get => isOn;
        set
        {
            // What answers the player's tap may set it again, while the knob still slides.
            if (isOn == value) return;
            isOn = value;
            Show(false);
        }
    }

    void Click()
    {
        isOn = !isOn;
        Show(true);
        // Raised last, so a handler that sets IsOn back meets the new state and its change isn't
        // overwritten.
        OnChanged.Raise(isOn);
    }

    void Show(bool isAnimated)
    {
        ground.Sprite = Art.Sprite(isOn ? "kit/switch-on" : "kit/switch-off");
        // A slide still running would otherwise go on moving the knob after it has been placed.
        Tweens.Kill(this);
        float x = isOn ? way : -way;
        if (isAnimated) knob.AnchorXTo(x, SlideTime).Unscaled().Id(this);
        else knob.AnchoredPosition = new(x, 0);
    }

    public static ToggleSwitch Build(Transform parent, float x, float y, float width = 178, float height = 80)
    {
        var button = parent.Button<ImageButton>("kit/switch-on", x, y, width, height);
        var toggle = button.GameObject.Add<ToggleSwitch>();
        toggle.ground = button.Get<Image>()!;
        toggle.ground.KeepsAspect = false;
        toggle.knob = button.Transform.Picture("kit/switch-knob", 0, 0, height - 6, height - 6).Rectangle;
        // How far the knob rests from the middle: (178 - 80) / 2 = 49 by default, so it stands at
        // 49 or -49.
        toggle.way = (width - height) / 2;
        button.OnClick += toggle.Click;
        toggle.Show(false);
        return toggle;
    }
}
