/*
 * Checks how UIManager turns the marks of its texts into rich text tags, how it escapes a support
 * mail, and which notice a failed action opens. The text methods are called directly and their
 * results compared; the mail is read back from the addresses that the host of the game has
 * recorded.
 */
namespace Trovanites.Game.Tests;

public sealed class MarkupTests : UITest
{
    /// <summary>
    /// A mark reaches from its opening to the first closing, so a second opening between them stays
    /// as text. One that spans a line break is left alone, and "$1" must survive, which a
    /// replacement pattern of a regular expression would swallow.
    /// </summary>
    [Theory]
    [InlineData("no marks", "no marks")]
    [InlineData("<hl>a</hl> b <hl>c</hl>", "<#FF0000FF>a</color> b <#FF0000FF>c</color>")]
    [InlineData("<hl>a <hl>b</hl>", "<#FF0000FF>a <hl>b</color>")]
    [InlineData("<hl>a\nb</hl>", "<hl>a\nb</hl>")]
    [InlineData("$1 <hl>$2</hl>", "$1 <#FF0000FF>$2</color>")]
    public void Marked_words_take_a_colour(string text, string shown) => Assert.Equal(shown, UIManager.ParseGeneralTextFormatting(text, new(1, 0, 0)));

    [Fact]
    public void Other_marks()
    {
        Assert.Contains("<link=\"a.b\"><u>a.b</u></link>", UIManager.GetParseLinkTextFormatting("see <lk>a.b</lk>"));
        string early = UIManager.ParseEarlyAccessTextFormatting("<hl>a</hl><hlr>b</hlr>");
        // Splitting at the closing tag gives one piece more than there are tags, so this demands a
        // colour for each of the two marks.
        Assert.Equal(2, early.Split("</color>").Length - 1);
        // Half of 255 is 127.5, which is cut to 127, or 7F.
        Assert.Equal("<#FFFFFF7F>x</color>", "x".WrapWithColorTag(Color.White.WithAlpha(0.5f)));
        Assert.Equal("a%20b%2Bc", UIManager.MyEscapeURL("a b+c"));
    }

    [Fact]
    public void The_support_mail_opens_with_what_it_needs()
    {
        UIManager.OpenEmailUrl();
        string mail = Uri.UnescapeDataString(Assert.Single(game.Host.OpenedUrls));
        Assert.StartsWith(EMAIL_URL, mail);
        Assert.Contains("subject=Trovanites Support&body=\n\n\n\n\n---", mail);
    }

    [Theory]
    [InlineData(PlayerActionStatus.COST_INSUFFICIENT, "COST_INSUFFICIENT", "OK")]
    [InlineData(PlayerActionStatus.NO_INTERNET, "internet", "Try again")]
    public void Failed_actions_open_their_notice(PlayerActionStatus status, string words, string button)
    {
        // Puts the templates in place before the notice is asked for.
        PopUpTemplates.Add();
        var pop = UIManager.ShowPlayerActionErrorResultPopUp(new(status, "test", null), retry: status == PlayerActionStatus.NO_INTERNET)!;
        Assert.Contains(pop.All<Text>(), t => t.Value.Contains(words));
        Assert.Equal(button, pop.closeButton!.LabelOf().Value);
    }
}
