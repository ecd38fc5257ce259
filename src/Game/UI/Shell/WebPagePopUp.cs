/*
 * Shows one localized text page on a full-screen pop-up with a fixed header above a scrolling
 * list. `Build` lays out the parts once with empty texts; `ReadyThePop` then fills title and body
 * for the page in `PopUpData` and fits the list to the text.
 */
namespace Trovanites.Game;

/// A page of the publisher, or the guide when none is named.
public sealed class WebPagePopUp : PopUp<string?>
{
    const float Header = 110, TextWidth = 960;

    internal Text body = null!;
    RectTransform content = null!;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // "terms" reads PAGE_TERMS and PAGE_TERMS_TITLE, null reads PAGE_GUIDE. The invariant
        // upper case keeps a Turkish system from making another letter of the "i" in "guide".
        string page = "PAGE_" + (PopUpData ?? "guide").ToUpperInvariant();
        TitleText!.Value = Language.Get(page + "_TITLE", "game");
        body.Value = UIManager.GetParseLinkTextFormatting(UIManager.ParseGeneralTextFormatting(Language.Get(page, "game"), Palette.Gold));
        // Measured only now, since it depends on the text. With the pivot in the middle, a height
        // of 600 gives Y = -350, so the upper edge stays at -50.
        float height = body.PreferredHeight;
        body.Rectangle.SetHeight(height);
        body.Rectangle.SetAnchoredPositionY(-50 - height / 2);
        content.SetHeight(height + 150);
    }

    public static WebPagePopUp Build() => PopUpFrame.FullScreen<WebPagePopUp>(static pop =>
    {
        pop.size = SizeType.FullScreen;
        var ground = pop.popMain.GameObject.Add<Image>();
        (ground.Color, ground.TakesInput) = (Palette.Ground, true);
        pop.Panel.ScrollList(0, -Header, 1080, 1920 - Header, out pop.content);
        pop.body = pop.content.Label("", 0, 0, new(38, Font.Bold, Color.White), align: TextAlign.TopLeft, width: TextWidth, height: 100);
        pop.body.Rectangle.Pivot = new(0.5f, 0.5f);
        pop.body.TakesInput = true;
        pop.body.GameObject.Add<OpenLinks>();
        pop.Panel.Surface(Palette.Raised, 0, -Header / 2, 1080, Header);
        pop.TitleText = pop.Panel.Label("", 0, -Header / 2, TextKind.Heading, width: 800);
        pop.closeButton = pop.Panel.CloseButton(470, -Header / 2);
    });
}
