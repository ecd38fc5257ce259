/*
 * A small button whose picture follows `IsOn`. A tap flips the value and then raises `OnChanged`,
 * while setting `IsOn` from code changes the picture without the event.
 */
namespace Trovanites.Game;

public sealed class Checkbox : Component
{
    Image box = null!;

    public event Action<bool>? OnChanged;

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            box.Sprite = Art.Sprite(value ? "kit/checkbox-on" : "kit/checkbox");
        }
    }

    void Click()
    {
        IsOn = !IsOn;
        OnChanged.Raise(IsOn);
    }

    public static Checkbox Build(Transform parent, float x, float y)
    {
        var button = parent.SmallButton<BaseButton>("kit/checkbox", x, y, 72);
        var checkbox = button.GameObject.Add<Checkbox>();
        // `SmallButton` puts its picture in as the first child; the button itself is only the
        // unseen tap area.
        checkbox.box = button.Transform.Child(0).GameObject.Get<Image>()!;
        button.OnClick += checkbox.Click;
        return checkbox;
    }
}
