/*
 * Tests a focused text field through the engine's input sink, with the host's clipboard as the
 * other end of cut and paste. The constructor puts the field in the middle of a canvas and gives
 * it the focus, so each test can type immediately. `Type` and `Press` each step the engine after
 * their input, so the text can be checked right after them.
 */
namespace Trovanites.Engine.Tests;

public class InputFieldTests
{
    readonly HeadlessHost host = new();
    readonly GameEngine engine;
    readonly InputField field;

    public InputFieldTests()
    {
        engine = new(host, new() { Stepped = true });
        field = InputField.Create("name", Canvas.Create("canvas", 0).Transform);
        field.Rectangle.SizeDelta = new(600, 100);
        field.HasFocus = true;
    }

    void Type(string text) { engine.InputSink.TextTyped(text); engine.Step(0.02); }

    void Press(Key key, bool command = false, bool shift = false)
    {
        engine.InputSink.KeyPressed(key, command, shift, false);
        engine.InputSink.KeyReleased(key);
        engine.Step(0.02);
    }

    [Fact]
    public void Typed_and_pasted_characters_pass_limit_and_validator()
    {
        field.CharacterLimit = 5;
        field.Validator = (_, _, c) => char.IsDigit(c) ? '\0' : char.ToUpperInvariant(c);
        Type("a1b");
        // "a1b" became "AB", and the caret moves between the two. The validator's '\0' drops the
        // 2, then "<C>" fills the field to its limit of 5, so nothing after it fits and the B
        // behind the caret survives. Five characters in the label show that "<C>" is displayed,
        // not taken as markup.
        host.Clipboard = "2<c>\nd\U0001F600ef";
        Press(Key.Left);
        Press(Key.V, command: true);
        Assert.Equal("A<C>B", field.Text);
        Assert.Equal(5, field.Label.CharacterCount);
    }

    [Fact]
    public void Keys_edit_around_caret_and_selection()
    {
        Type("hello world");
        Press(Key.Home);
        for (int i = 0; i < 6; i++) Press(Key.Right, shift: true);
        Press(Key.X, command: true);
        Assert.Equal(("world", "hello "), (field.Text, host.Clipboard));
        // After the cut the caret stands at the start, so Backspace finds nothing. Delete takes
        // the w, and Backspace at the end takes the d: "orl".
        Press(Key.Backspace);
        Press(Key.Delete);
        Press(Key.End);
        Press(Key.Backspace);
        Assert.Equal("orl", field.Text);
        Press(Key.A, command: true);
        Type("x");
        Assert.Equal("x", field.Text);
    }

    [Fact]
    public void Escape_leaves_the_field_before_it_goes_back()
    {
        int back = 0;
        string? submitted = null;
        Input.OnBack += () => back++;
        field.OnSubmit += text => submitted = text;
        Press(Key.Escape);
        Assert.Equal((0, false), (back, engine.InputSink.WantsText));
        // The field no longer has the focus, so this text must not arrive, and the next Escape
        // counts as going back.
        Type("lost");
        Press(Key.Escape);
        Assert.Equal((1, ""), (back, field.Text));
        field.HasFocus = true;
        Type("me");
        Press(Key.Enter);
        Assert.Equal("me", submitted);
        field.HasFocus = true;
        // Hiding drops the focus, and showing the field again must not bring it back.
        field.GameObject.SetActive(false);
        field.GameObject.SetActive(true);
        Assert.False(field.HasFocus);
    }

    [Fact]
    public void A_press_sets_the_caret_and_a_press_elsewhere_leaves()
    {
        Type("abcd");
        // The left edge of character 2 is the boundary between b and c. Adding the label's
        // position gives canvas coordinates, and 540 and 960 move their zero to the middle of the
        // screen.
        float x = field.Label.CharacterCorner(2, Corner.BottomLeft).X + field.Label.Transform.Position.X;
        engine.InputSink.PointerPressed(new(540 + x, 960));
        engine.InputSink.PointerReleased(new(540 + x, 960));
        Type("-");
        Assert.Equal("ab-cd", field.Text);
        // The field is 100 high around y = 960, so y = 100 is far outside it.
        engine.InputSink.PointerPressed(new(540, 100));
        engine.Step(0.02);
        Assert.False(engine.InputSink.WantsText);
    }
}
