/*
 * Checks each shipped font against the pattern for player names: a character that the pattern
 * accepts must not map to glyph 0, which stands for a missing glyph.
 */
using SkiaSharp;

namespace Trovanites.Game.Tests;

public sealed class LetterTests
{
    [Theory]
    [InlineData("Roboto-Black")]
    [InlineData("Roboto-Bold")]
    public void Every_letter_that_a_name_may_have_can_be_drawn(string name)
    {
        using var face = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", name + ".ttf"));
        using var font = new SKFont(face);
        Assert.DoesNotContain(Enumerable.Range(0, char.MaxValue).Where(c => PlayerNames.Letters().IsMatch(((char)c).ToString())), c => font.GetGlyph(c) == 0);
    }
}
