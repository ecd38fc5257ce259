/*
 * Turns the game's marks in texts into colour and link tags. Each Parse method runs a text through
 * a generated regex and puts tags in place of the marks; the highlight methods share
 * ParseGeneralTextFormatting and differ in colour. The GetParsed methods first fetch the text from
 * Language by key and sheet.
 */
using System.Text.RegularExpressions;

namespace Trovanites.Game;

/// The game's own marks in texts: `hl` and `hlr` light words up, `lk` makes a link.
partial class UIManager
{
    static readonly Color tutorialTextHighlightColor = Palette.Gold, tutorialTextHighlightColor2 = Color.Hex("#7FE3FF"), earlyAccessTextHighlightColor = Palette.Gold,
        earlyAccessTextRedHighlightColor = Palette.Harm, inboxTextHighlightColor = Palette.Gold;

    /// <summary>
    /// The lazy match ends at the nearest closing mark, so two marked words in one line stay apart.
    /// The dot stops at a line break: a mark that spans two lines is left as it is.
    /// </summary>
    [GeneratedRegex("<hl>(.*?)</hl>")] private static partial Regex HighlightMark();
    [GeneratedRegex("<hlr>(.*?)</hlr>")] private static partial Regex RedMark();
    [GeneratedRegex("<lk>(.*?)</lk>")] private static partial Regex LinkMark();

    /// <summary>
    /// The tag is wrapped around the placeholder $1 once; the regex then puts each match's words
    /// in.
    /// </summary>
    public static string ParseGeneralTextFormatting(string text, Color color) => HighlightMark().Replace(text, "$1".WrapWithColorTag(color));
    public static string ParseTutorialTextFormatting(string text, bool useBlue = false) =>
        ParseGeneralTextFormatting(text, useBlue ? tutorialTextHighlightColor2 : tutorialTextHighlightColor);
    public static string ParseInboxContentTextFormatting(string text) => ParseGeneralTextFormatting(text, inboxTextHighlightColor);
    /// <summary>
    /// The two marks can be replaced in turn, as the pattern for `hl` doesn't match `hlr`.
    /// </summary>
    public static string ParseEarlyAccessTextFormatting(string text) =>
        RedMark().Replace(ParseGeneralTextFormatting(text, earlyAccessTextHighlightColor), "$1".WrapWithColorTag(earlyAccessTextRedHighlightColor));
    public static string GetParseLinkTextFormatting(string text) => LinkMark().Replace(text, "$1".WrapWithLinkTag().WrapWithColorTag(inboxTextHighlightColor));

    public static string GetParsedTutorialString(string stringTableKey, string stringTableSheet, bool useBlue = false) =>
        ParseTutorialTextFormatting(Language.Get(stringTableKey, stringTableSheet), useBlue);
    public static string GetParsedEarlyAccessString(string stringTableKey, string stringTableSheet) =>
        ParseEarlyAccessTextFormatting(Language.Get(stringTableKey, stringTableSheet));
    public static string GetParsedInboxContentString(string stringTableKey, string stringTableSheet) =>
        ParseInboxContentTextFormatting(Language.Get(stringTableKey, stringTableSheet));
}
