/*
 * Checks markup, layout and effects of texts through what a text reports (character count,
 * corners, preferred size) and through the quads the engine hands to the host's draw callback.
 * xUnit makes a new instance for each test case, so each one starts with its own engine and
 * canvas. Make puts a text on that canvas, and a step of the engine replaces `drawn` with the new
 * frame's list. Reads of `drawn` therefore need a step after the last change.
 */
namespace Trovanites.Engine.Tests;

public class TextTests
{
    DrawList drawn = new();
    readonly GameEngine engine;
    readonly Canvas canvas;

    public TextTests()
    {
        engine = new(new HeadlessHost(draw: list => drawn = list), new() { Stepped = true, ContentFolder = GameFiles.Content });
        canvas = Canvas.Create("canvas", 0);
    }

    Text Make(string value, float width = 1000, float height = 1000)
    {
        var text = GameObject.Rect("text", canvas.Transform).Add<Text>();
        text.Rectangle.SizeDelta = new(width, height);
        text.Style = TextStyle.Plain;
        text.Value = value;
        return text;
    }

    /// Colours of the letters' quads in a drawn frame, from left to right.
    List<string> Colors()
    {
        // The step draws the text as it now stands, but it also moves running tweens on by 0.02
        // seconds.
        engine.Step(0.02);
        var found = new List<string>();
        // A quad has four vertices, and the first one's colour stands for the letter. The hex
        // number has alpha in front and red at the end, so the tag #00FF0080 is found as 8000FF00.
        for (int i = 0; i < drawn.QuadCount; i++) found.Add(drawn.Vertices[i * 4].Color.ToString("X8"));
        return found;
    }

    /// <summary>
    /// A closing tag brings back the colour before it: c is red again after the green b, and d is
    /// white. An open size tag does not get in the way, and a closing tag with nothing to close
    /// draws no letters.
    /// </summary>
    [Theory]
    [InlineData("<#FF0000>a<#00FF0080>b</color>c</color>d", "FF0000FF 8000FF00 FF0000FF FFFFFFFF")]
    [InlineData("<#FF0000>a<size=20>b</color>c", "FF0000FF FF0000FF FFFFFFFF")]
    [InlineData("a</color>b", "FFFFFFFF FFFFFFFF")]
    public void Colours_nest(string value, string expected)
    {
        Make(value);
        Assert.Equal(expected, string.Join(" ", Colors()));
    }

    /// <summary>
    /// A tag that is not understood counts with all its signs: &lt;hl&gt; is 4, x is 1 and
    /// &lt;/hl&gt; is 5, which makes 10. Blanks count too, and a known sprite tag counts as one
    /// character.
    /// </summary>
    [Theory]
    [InlineData("<hl>x</hl>", 10)]
    [InlineData("<#12>x", 6)]
    [InlineData("1 < 2 <#FF0000>y</color>", 7)]
    [InlineData("<size=>x", 8)]
    [InlineData("a<sprite=\"ui_icon_currency\" index=1 color=#FF0000FF>b", 3)]
    [InlineData("<link=\"a\"><u>ab</u></link>", 2)]
    public void Unknown_tags_are_text(string value, int characters) => Assert.Equal(characters, Make(value).CharacterCount);

    [Fact]
    public void An_escaped_name_brings_no_markup()
    {
        const string Name = "<size=900><#FF0000>Bob";
        var text = Make($"<#00FF00>{Text.Escape(Name)}</color>!");
        Assert.Equal(Name.Length + 1, text.CharacterCount);
        // The last sign is white only if the closing tag ends the outer green. Had the name's own
        // colour tag worked, the closing tag would have ended that one and left the sign green.
        Assert.Equal("FFFFFFFF", Colors()[^1]);
    }

    [Fact]
    public void Sizes_count_from_the_text_and_open_tags_run_to_the_end()
    {
        float one = Make("w").PreferredWidth;
        // The widths are 1 + 0.5 + 1: the inner 40 is the text's own full size and is not halved
        // by the 50% around it.
        Assert.Equal(one * 2.5, Make("w<size=50%>w<size=40>w</size></size>").PreferredWidth, 0.01);
        Assert.Equal(one * 2, Make("w<size=50%>ww").PreferredWidth, 0.01);
    }

    [Fact]
    public void Lines_break_at_blanks_and_long_words_anywhere()
    {
        var text = Make("aaa aaa aaa");
        // Both are measured before wrapping is on, while the text is one line. A third of the
        // width is a word and two thirds of a blank, so one word fits in it and two do not.
        float line = text.PreferredHeight, word = text.PreferredWidth / 3;
        text.Wrap = true;
        int Lines(float width)
        {
            text.Rectangle.SetWidth(width);
            return (int)MathF.Round(text.PreferredHeight / line);
        }

        Assert.Equal(1, Lines(word * 3 + 1));
        Assert.Equal(2, Lines(word * 2.9f));
        Assert.Equal(3, Lines(word));
        text.Value = "aaaaaaaaa";
        // Without blanks the nine letters are cut where the width ends, three to a line.
        Assert.Equal(3, Lines(text.PreferredWidth / 3 + 1));
        text.Value = "a\n\nb\n";
        // The empty line counts, and so does the one after the last break: a, empty, b, empty.
        Assert.Equal(4, Lines(1000));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shrinking_text_fits_its_frame_but_keeps_its_smallest_size(bool wraps)
    {
        var text = Make("A translated label that is far too long", 300, 60);
        (text.Size, text.MinSize, text.Wrap) = (50, 10, wraps);
        float left = text.CharacterCorner(0, Corner.BottomLeft).X, right = text.CharacterCorner(text.CharacterCount - 1, Corner.TopRight).X;
        // The frame is 300 wide around its middle, so its edges lie at -150 and 150; the 0.1
        // allows for rounding.
        Assert.InRange(left, -150.1f, 0);
        Assert.InRange(right, 0, 150.1f);
        float height = Height();
        Assert.InRange(height, 10, 30);
        text.MinSize = 40;
        // With a smallest size of 40 the text may no longer shrink as far as the frame asks, so
        // its letters must come out clearly taller.
        Assert.True(Height() > height * 1.5);

        float Height() => text.CharacterCorner(0, Corner.TopLeft).Y - text.CharacterCorner(0, Corner.BottomLeft).Y;
    }

    [Fact]
    public void The_icon_of_a_price_is_its_first_character()
    {
        var text = Make("<sprite=\"ui_icon_currency\" index=0>250", 400, 100);
        text.Align = TextAlign.Right;
        // The icon is character 0 and the digits are 1 to 3. The frame is 400 wide, so right
        // alignment puts the end of the last digit at 200.
        Assert.Equal(200, text.CharacterCorner(3, Corner.BottomRight).X, 0.01);
        Assert.Equal(200 - text.PreferredWidth, text.CharacterCorner(0, Corner.BottomLeft).X, 0.01);
        Assert.InRange(text.CharacterCorner(0, Corner.BottomRight).X - text.CharacterCorner(0, Corner.BottomLeft).X, text.PreferredHeight, text.PreferredHeight * 1.2f);
    }

    [Fact]
    public void In_the_world_a_text_stands_around_its_place()
    {
        var text = new GameObject("damage").Add<Text>();
        (text.Value, text.Wrap, text.MinSize) = ("H<#FF0000>8</color>H", true, 10);
        text.Transform.Position = new(200, 100, 0);
        engine.Step(0.02);
        var x = drawn.Vertices.ToArray().Select(v => v.X).ToArray();
        Assert.Equal(200, (x.Min() + x.Max()) / 2, 1.0);
        // Three letters give six quads here, while the plain texts on the canvas give one for each
        // letter.
        Assert.Equal(6, drawn.QuadCount);
    }

    [Fact]
    public void Links_answer_on_their_letters_only()
    {
        var text = Make("see <link=\"terms\"><u>terms</u></link> now");
        text.Rectangle.AnchoredPosition = new(100, 50);
        // Takes the middle between two opposite corners of the letter and carries it from the
        // text's space through the world to the screen, where LinkAt expects it.
        string? At(int character) =>
            text.LinkAt(Camera.Canvas.WorldToScreen(text.Transform.ToWorld((text.CharacterCorner(character, Corner.BottomLeft) + text.CharacterCorner(character, Corner.TopRight)) / 2)));
        Assert.Null(At(2));
        // "see " fills characters 0 to 3, so the link covers 4 to 8; 2 and 10 lie in the words
        // around it.
        Assert.Equal("terms", At(4));
        Assert.Equal("terms", At(8));
        Assert.Null(At(10));
    }

    [Fact]
    public void Typing_shows_whole_tags_and_ends_with_all()
    {
        var text = Make("old");
        text.TypeTo("<#FF0000>abcd</color>ef", 10);
        Assert.Equal("old", text.Value);
        engine.Step(0.2);
        // Ten characters a second give 2 after 0.2 seconds, and still 2 after the extra 0.02 that
        // Colors steps.
        Assert.Equal(["FF0000FF", "FF0000FF"], Colors());
        Assert.Equal(2, text.VisibleCharacters);
        engine.Step(1);
        Assert.Equal(6, Colors().Count);
    }

    [Theory]
    [InlineData(TextAlign.Center, "one two one")]
    [InlineData(TextAlign.Left, "one two one two")]
    public void Centred_lines_are_alike_and_no_last_word_stands_alone(TextAlign align, string upper)
    {
        var text = Make("one two one two one two");
        (text.Align, text.Wrap) = (align, true);
        text.Rectangle.SizeDelta = new(text.PreferredWidth - 1, 1000);
        // Counts the characters level with the first one; the extra one is the blank at the break.
        // Filling the first line as far as it goes would leave a single "two" below.
        Assert.Equal(upper.Length + 1, Enumerable.Range(0, text.CharacterCount).Count(i => text.CharacterCorner(i, Corner.TopLeft).Y == text.CharacterCorner(0, Corner.TopLeft).Y));
    }

    [Fact]
    public void Counting_ends_on_the_exact_number()
    {
        var text = Make("");
        text.CountTo(0, 123456789012345, 1, n => $"x{n}");
        // Twelve steps make 1.2 seconds, past the end of the count. A float could not hold these
        // 15 digits, so a loss of precision on the way would show in the text.
        for (int i = 0; i < 12; i++) engine.Step(0.1);
        Assert.Equal("x123456789012345", text.Value);
    }

    [Fact]
    public void A_growing_text_has_the_pictures_of_its_final_size_all_the_way()
    {
        var text = Make("abc");
        engine.Step(0.02);
        var before = Textures();
        text.FontSizeTo(80, 1);
        engine.Step(0.1);
        var growing = Textures();
        Assert.NotEqual(before, growing);
        engine.Step(0.5);
        Assert.Equal(growing, Textures());
        for (int i = 0; i < 3; i++) engine.Step(0.5);
        // By now 2.1 seconds have passed, so this looks at the text after its growth of one second
        // has ended. The texture corner of the first letter tells which picture is used.
        Assert.Equal(growing, Textures());

        (float, float) Textures() => (drawn.Vertices[0].U, drawn.Vertices[0].V);
    }

    [Fact]
    public void Every_picture_of_the_text_sheets_exists()
    {
        foreach (string file in Directory.GetFiles(Path.Combine(GameFiles.Content, "art", "sheets")))
            foreach (string key in StrictJson.Read<string[]>("", file)) Assert.True(Art.In(GameFiles.Content).Find(key) != null, $"{Path.GetFileName(file)}: there is no picture '{key}'");
    }

    [Fact]
    public void Letters_stay_right_when_their_pages_start_again()
    {
        Make("A");
        var growing = Make("WWWW");
        var pages = new HashSet<TexturePage>();
        engine.Step(0.02);
        int ink = Ink();
        // Every frame asks for letters in a size not used before, from 100 up to 249.9, which
        // keeps filling the pages while the "A" stays as it is.
        for (int frame = 0; frame < 1500; frame++)
        {
            growing.Size = 100 + frame * 0.1f;
            growing.Value = "WXYZ";
            engine.Step(0.02);
            Assert.Equal(ink, Ink());
            foreach (var run in drawn.Runs) pages.Add(run.Page);
        }
        // At least two pages prove that the case under test came up; at most six show that pages
        // do not pile up with the sizes.
        Assert.InRange(pages.Count, 2, 6);

        // Sums the alpha bytes, the fourth of each pixel, under the first quad. Vertices 0 and 2
        // are its opposite corners, so a picture that was overwritten or moved gives another sum.
        int Ink()
        {
            var page = drawn.Runs[0].Page;
            Vertex from = drawn.Vertices[0], to = drawn.Vertices[2];
            int sum = 0;
            for (int y = (int)(from.V * page.Height); y < (int)(to.V * page.Height); y++)
                for (int x = (int)(from.U * page.Width); x < (int)(to.U * page.Width); x++) sum += page.Pixels![(y * page.Width + x) * 4 + 3];
            return sum;
        }
    }
}
