/*
 * Stacks text samples down the page to check by eye how labels are drawn. A single running height,
 * y, places them all, so a changed step moves everything below it.
 */
namespace Trovanites.Gallery;

/// Sizes, styles and markup.
static class Texts
{
    /// <summary>
    /// The second sample nests one colour in another, so the outer one has to come back after the
    /// inner one closes.
    /// </summary>
    static readonly string[] Samples =
    [
        "Plain words, 1234567890", "<#FFD95E>Gold</color> and <#6FDC6A>good <#FF5A5F>harm</color> good</color>",
        "<size=150%>large</size> <size=60%>small</size> <voffset=12>raised</voffset>", "<link=\"a\"><u>A link</u></link>, ÄÖÜ ß é ñ", "Unknown <tags> stay",
    ];

    public static void Build(Transform page)
    {
        float y = 780;
        foreach (float size in new[] { 88, 60, 54, 46, 40, 34, 28, 26 })
        {
            Kit.Label(page, $"{size} A mask of the woods", new(0, y), size);
            // The step grows with the size: after 88 the next line is 132 lower. The eight sizes
            // together bring y from 780 to 216.
            y -= size * 1.5f;
        }
        // From here on y is lowered before it is used, so the first sample stands at 146 and the
        // last at -134.
        foreach (string sample in Samples) Kit.Label(page, sample, new(0, y -= 70), 40);
        var plain = Kit.Label(page, "Without an edge", new(0, y -= 80), 50);
        plain.Style = TextStyle.Plain;
        var soft = Kit.Label(page, "With a soft shadow", new(0, y -= 90), 50);
        soft.Style = TextStyle.Plain with { UnderlayColor = Color.Black, UnderlaySoftness = 0.1f, UnderlayOffset = new(0.05f, -0.08f) };
        var gradient = Kit.Label(page, "1.25 M", new(0, y -= 110), 88);
        (gradient.GradientTop, gradient.GradientBottom) = (Color.Hex("#FFE47A"), Color.Hex("#F5992B"));
        var wrapped = Kit.Label(page, "A longer text that breaks into several lines where its rectangle ends, as descriptions of skills do.", new(0, y -= 170), 34, 600);
        wrapped.Wrap = true;
        wrapped.Rectangle.SetHeight(200);
        // The smaller minimum is what lets the text shrink from 60 into a width of 400.
        Kit.Label(page, "Shrinks until it fits its frame", new(0, y - 150), 60, 400).MinSize = 10;
    }
}
