namespace Trovanites.Engine;

/// One line of text that the player edits. `Label` shows it.
public sealed class InputField : Component, IPointerDown
{
    string text = "";

    public Text Label = null!;
    public int CharacterLimit;
    /// Gets the text, the place and the typed character; answers what is put in, 0 for nothing.
    public Func<string, int, char, char>? Validator;
    public event Action<string>? OnChanged, OnSubmit;

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value;
            Label.Value = Engine.Text.Escape(value);
            OnChanged.Raise(value);
        }
    }

    public void OnPointerDown(PointerEvent e) { }
    void Submit() => OnSubmit.Raise(text);
}
