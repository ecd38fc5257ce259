/*
 * Shows a long text page, chosen by PopUpData, in a full-screen scroll list. ReadyThePop looks up
 * title and text and formats them; a named page goes into body as one piece, while the guide is
 * split into sections with pictures. Both ways answer the y where the content ends, from which the
 * scroll height is set.
 */
namespace Trovanites.Game;

/// A page of the publisher, or the guide when none is named.
public sealed class WebFAQPopUp : PopUp<string?>
{
    const float Header = 92, TextWidth = 960, Gap = 64;

    internal Text body = null!;
    RectTransform content = null!;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // Null gives PAGE_GUIDE, with its title under PAGE_GUIDE_TITLE.
        string page = "PAGE_" + (PopUpData ?? "guide").ToUpperInvariant();
        TitleText!.Value = Language.Get(page + "_TITLE", "game");
        string words = UIManager.GetParseLinkTextFormatting(UIManager.ParseGeneralTextFormatting(Language.Get(page, "game"), Palette.Gold));
        float end = PopUpData == null ? ShowGuide(words.Split("\n\n")) : Show(body, words, -Gap);
        // A page that starts at -64 and is 500 high ends at -564, which gives 692 and leaves 128
        // below it.
        content.SetHeight(Gap * 2 - end);
    }

    /// Answers where it ends.
    static float Show(Text text, string words, float top)
    {
        text.Value = words;
        float height = text.PreferredHeight;
        text.Rectangle.SetHeight(height);
        text.Rectangle.SetAnchoredPositionY(top - height / 2);
        return top - height;
    }

    /// Each section has its picture.
    float ShowGuide(string[] sections)
    {
        const float Beside = GuideScene.Width + 30;
        float y = -Gap;
        for (int i = 0; i < sections.Length; i++)
        {
            var text = i == 0 ? body : AddText(content);
            text.Rectangle.SetWidth(TextWidth - Beside);
            text.Rectangle.SetAnchoredPositionX(Beside / 2);
            // The picture covers x -480 to -160 and the text -130 to 480, which keeps 30 between
            // them.
            GuideScene.Add(content, i, (GuideScene.Width - TextWidth) / 2, y);
            // The next section starts below whichever reaches lower. From -64, a text 150 high
            // ends at -214 but the picture at -300, so the next y is -364.
            y = MathF.Min(Show(text, sections[i], y), y - GuideScene.Height) - Gap;
        }
        return y;
    }

    static Text AddText(Transform parent)
    {
        var text = parent.Label("", 0, 0, new(38, Font.Bold, Color.White), align: TextAlign.TopLeft, width: TextWidth, height: 100);
        // Show and ShowGuide place the text by its centre, which needs this pivot in spite of the
        // left alignment.
        text.Rectangle.Pivot = new(0.5f, 0.5f);
        text.TakesInput = true;
        text.GameObject.Add<OpenLinks>();
        return text;
    }

    public static WebFAQPopUp Build() => PopUpFrame.FullScreen<WebFAQPopUp>(static pop =>
    {
        pop.size = SizeType.FullScreen;
        var ground = pop.popMain.GameObject.Add<Image>();
        (ground.Color, ground.TakesInput) = (Palette.Ground, true);
        pop.Panel.ScrollList(0, -Header, 1080, 1920 - Header, out pop.content);
        pop.body = AddText(pop.content);
        pop.Panel.Surface(Palette.Raised, 0, -Header / 2, 1080, Header);
        pop.TitleText = pop.Panel.Label("", 0, -Header / 2, TextKind.Heading, width: 800);
        pop.closeButton = pop.Panel.CloseButton(470, -Header / 2);
    });
}
