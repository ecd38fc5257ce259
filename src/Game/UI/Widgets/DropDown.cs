/*
 * Lets the player pick one line from a list that opens under a button. `Toggle` switches the list
 * and a large unseen tap area together, so a tap beside the list closes it. A tapped line goes
 * through `Line_OnClick`, which closes, marks the choice and then tells `OnSelected`. Whether the
 * list is open is read from its active state alone.
 */
namespace Trovanites.Game;

/// One of a few orders of a list. The others unfold below it.
public sealed class DropDown : Component
{
    const float LineHeight = 84, UnfoldTime = 0.1f;

    readonly List<Text> lines = [];
    Text chosen = null!;
    RectTransform choices = null!;
    GameObject outside = null!;

    public int Selected { get; private set; }
    public event Action<int>? OnSelected;

    /// Without the event.
    public void Choose(int index)
    {
        // `index` must be that of an existing line, as the button takes its words from there.
        Selected = index;
        chosen.Value = lines[index].Value;
        for (int i = 0; i < lines.Count; i++) lines[i].Color = i == index ? Palette.Gold : Color.White;
    }

    void Toggle()
    {
        bool opens = !choices.GameObject.ActiveSelf;
        choices.GameObject.SetActive(opens);
        outside.SetActive(opens);
        // Ends an unfolding that is still running, so the next one starts from a flat list.
        Tweens.Complete(this);
        if (!opens) return;
        // Brings the open list in front of whatever stands beside it under the same parent.
        Transform.SetAsLast();
        choices.LocalScale = new(1, 0, 1);
        choices.ScaleYTo(1, UnfoldTime).Unscaled().Id(this);
    }

    /// Null while they are closed.
    public Action? CloseChoices => choices.GameObject.ActiveSelf ? Toggle : null;

    void Line_OnClick(int index)
    {
        // Closed and marked before the event, so a listener already finds the new state.
        Toggle();
        Choose(index);
        OnSelected.Raise(index);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public static DropDown Build(Transform parent, float x, float y, float width, params ReadOnlySpan<string> choices)
    {
        var root = parent.Group("Choices", x, y, width, LineHeight);
        var made = root.GameObject.Add<DropDown>();
        // Added first, so the button and the list lie in front of it and get their own taps.
        var far = root.TapArea<BaseButton>(0, 0, 3000, 4000).Hidden();
        far.OnClick += made.Toggle;
        made.outside = far.GameObject;
        var button = root.TextButton("", 0, 0, width, LineHeight, "secondary");
        button.OnClick += made.Toggle;
        made.chosen = button.LabelOf();
        // Three choices make 3 * 84 + 30 = 282. The pivot at the top lets the list hang from the
        // button's lower edge.
        var list = root.Picture("kit/panel", 0, -LineHeight / 2, width, choices.Length * LineHeight + 30);
        list.Rectangle.Pivot = new(0.5f, 1);
        list.TakesInput = true;
        made.choices = list.Rectangle;
        for (int i = 0; i < choices.Length; i++)
        {
            // Each line needs a copy of its own; the lambdas would share `i` and all see its last
            // value.
            int index = i;
            var line = list.Transform.TapArea<BaseButton>(0, -15 - (i + 0.5f) * LineHeight, width - 20, LineHeight);
            line.enabledAudio = AudioItem.UI_MASK_SORT;
            line.OnClick += () => made.Line_OnClick(index);
            made.lines.Add(line.Transform.Label(choices[i], 0, 0, TextKind.Words, width: width - 60));
        }
        list.Hidden();
        // Needs at least one choice, and the lines must be there already. No event is raised.
        made.Choose(0);
        return made;
    }
}
