/*
 * Edits one line of text with a caret, a selection and the clipboard. Pointer presses and drags
 * place the caret, while InputState brings keys and typed text for as long as the field has the
 * focus. Edits by the player run through Replace and then Show, which updates the label and the
 * placeholder and raises OnChanged; setting Text goes straight to Show. Paint adds only the
 * selection and the caret, as the label draws the text itself.
 */
using System.Numerics;
using TextLabel = Trovanites.Engine.Text;

namespace Trovanites.Engine;

/// One line of text that the player edits. While it has the focus, Escape leaves it.
public sealed class InputField : Graphic, IPointerDown, IDragHandler, ITextTarget
{
    static readonly Color Selected = Color.Hex("#5C9BFF99");

    string text = "";
    /// <summary>
    /// Places between characters, from 0 to text.Length. The selection lies between the two, in
    /// either order; equal means none. The anchor stays where a selection began while the caret
    /// moves.
    /// </summary>
    int caret, anchor;
    double editedAt;

    /// <summary>
    /// HitTest passes over renderers that don't take input, so without this no press would reach
    /// the field.
    /// </summary>
    public InputField() => TakesInput = true;

    /// A field with its texts; the frame behind it is the layout's.
    public static InputField Create(string name, Transform? parent = null, float margin = 24)
    {
        var field = GameObject.Rect(name, parent).Add<InputField>();
        field.Label = Part("text");
        field.Placeholder = Part("placeholder");
        field.Placeholder.Color = Color.Hex("#C3B8EE99");
        return field;

        TextLabel Part(string part)
        {
            var label = GameObject.Rect(part, field.Transform).Add<TextLabel>();
            label.Rectangle.Fill(margin, 0, margin, 0);
            label.Align = TextAlign.Left;
            label.MinSize = label.Size / 2;
            return label;
        }
    }

    public TextLabel Label = null!;
    /// Shown while the field is empty.
    public TextLabel? Placeholder;
    /// 0 for none.
    public int CharacterLimit;
    /// Gets the text, the place and the character; answers what is put in, 0 for nothing.
    public Func<string, int, char, char>? Validator;
    public event Action<string>? OnChanged, OnSubmit;

    public string Text
    {
        get => text;
        // Neither Validator nor CharacterLimit is asked here. An equal text leaves the caret where
        // it is and raises nothing.
        set { if (Show(value)) caret = anchor = value.Length; }
    }

    public bool HasFocus
    {
        get => State.Focus == this;
        set { if (value) State.Focus = this; else State.Leave(this); }
    }

    InputState State => GameObject.Engine.Single<InputState>();
    int From => Math.Min(caret, anchor);
    int To => Math.Max(caret, anchor);

    bool Show(string changed)
    {
        if (text == changed) return false;
        text = changed;
        Label.Value = TextLabel.Escape(text);
        if (Placeholder.Exists()) Placeholder.GameObject.SetActive(text.Length == 0);
        OnChanged.Raise(text);
        return true;
    }

    void Move(int to, bool selects)
    {
        caret = Math.Clamp(to, 0, text.Length);
        if (!selects) anchor = caret;
        editedAt = Clock.Real;
    }

    void Insert(string typed)
    {
        // Works on a copy, so that OnChanged is raised once for the whole input. With "abcd", "bc"
        // selected, a limit of 3 and "xy" typed, "ad" becomes "axd", y is dropped and the caret
        // ends at 2. The selection goes even if no character passes.
        string changed = text.Remove(From, To - From);
        int at = From;
        foreach (char c in typed)
        {
            if (char.IsControl(c) || char.IsSurrogate(c) || CharacterLimit > 0 && changed.Length >= CharacterLimit) continue;
            char valid = Validator?.Invoke(changed, at, c) ?? c;
            if (valid != 0) changed = changed.Insert(at++, valid.ToString());
        }
        Replace(changed, at);
    }

    void Replace(string changed, int place)
    {
        (caret, anchor) = (place, place);
        editedAt = Clock.Real;
        Show(changed);
    }

    void Erase(int from, int to)
    {
        // A selection takes the place of the range asked for. Without one, Backspace at the start
        // asks from -1 and Delete at the end asks beyond the text; both do nothing.
        if (From != To) (from, to) = (From, To);
        if (from >= 0 && to <= text.Length) Replace(text.Remove(from, to - from), from);
    }

    void ITextTarget.OnText(string typed) => Insert(typed);

    void ITextTarget.OnKey(Key key, bool command, bool shift)
    {
        switch (key)
        {
            case Key.Escape: HasFocus = false; break;
            // The focus goes first, so a listener of OnSubmit may give it back.
            case Key.Enter: HasFocus = false; OnSubmit.Raise(text); break;
            case Key.Backspace: Erase(caret - 1, caret); break;
            case Key.Delete: Erase(caret, caret + 1); break;
            // Without shift a selection collapses to its near end instead of moving a step: with 2
            // to 5 selected, Left goes to 2 and Right to 5.
            case Key.Left: Move(shift || From == To ? caret - 1 : From, shift); break;
            case Key.Right: Move(shift || From == To ? caret + 1 : To, shift); break;
            case Key.Home or Key.Up: Move(0, shift); break;
            case Key.End or Key.Down: Move(text.Length, shift); break;
            case Key.A when command: (anchor, caret) = (0, text.Length); break;
            case Key.V when command: Insert(Application.Clipboard); break;
            case Key.C or Key.X when command && From != To:
                Application.Clipboard = text[From..To];
                if (key == Key.X) Erase(From, To);
                break;
        }
    }

    void ITextTarget.OnFocusLost() => anchor = caret;

    public void OnPointerDown(PointerEvent e)
    {
        HasFocus = true;
        // Sets the anchor too, from which OnDrag then selects.
        Move(PlaceOf(e), false);
    }

    public void OnBeginDrag(PointerEvent e) { }
    public void OnDrag(PointerEvent e) => Move(PlaceOf(e), true);
    public void OnEndDrag(PointerEvent e) { }

    int PlaceOf(PointerEvent e)
    {
        float x = e.In(Label.Transform).X;
        int place = 0;
        while (place < text.Length && (EdgeOf(place) + EdgeOf(place + 1)) / 2 < x) place++;
        return place;
    }

    float EdgeOf(int place) => place == 0 ? Label.CharacterCorner(0, Corner.BottomLeft).X : Label.CharacterCorner(place - 1, Corner.BottomRight).X;

    /// <summary>
    /// Leave gives up the focus only if this field holds it, so switching off one field doesn't
    /// take it from another.
    /// </summary>
    protected internal override void OnDisabled() => HasFocus = false;

    protected internal override void Paint(DrawList list, in Affine place, float alpha)
    {
        if (!HasFocus) return;
        ref readonly var at = ref Label.Transform.World;
        float low = Label.CharacterCorner(0, Corner.BottomLeft).Y, high = Label.CharacterCorner(0, Corner.TopLeft).Y;
        if (From != To) Bar(EdgeOf(From), EdgeOf(To), Selected, at);
        // Shown in the first half of each second since the last edit or move, so the caret is
        // visible at once while the player types.
        if ((Clock.Real - editedAt) % 1 < 0.5) Bar(EdgeOf(caret) - 1.5f, EdgeOf(caret) + 1.5f, Label.Color, at);

        void Bar(float left, float right, Color color, in Affine at) =>
            list.Sprite(Sprite.White, at.Then(new(1, 0, 0, 1, left, low, 0)), new(right - left, high - low), Vector2.Zero, InkOf(color, alpha));
    }
}
