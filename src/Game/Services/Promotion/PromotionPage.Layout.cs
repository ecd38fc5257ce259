/*
 * Builds the two kinds of promotion page: one game at full size, or a scrolling list of games.
 * Both go through Create, which makes the canvas and the sheet, parks the sheet off screen and
 * then lets the given fill action lay out the content. From there OnUpdate slides the sheet in,
 * and Close slides it out. A card or the notes button stores what it opens in `opened`, and while
 * that exists the list page ignores Close.
 */
namespace Trovanites.Game;

partial class PromotionPage
{
    const int Order = 900;
    const float Header = 110, CardHeight = 392, CardStep = 404, Cover = 340, Large = 1080;

    static string Say(string key) => Language.Get(key, "promotion");

    static PromotionPage Create(Color color, int order, AnimationType way, Action? onClosed, Action<PromotionPage, RectTransform> fill) => Templates.Build(() =>
    {
        var canvas = Canvas.Create("Other games", order);
        var page = canvas.GameObject.Add<PromotionPage>();
        page.onClosed = onClosed;
        page.sheet = canvas.Transform.Group("Sheet").Fill();
        // The offset of the hidden sheet is one whole screen in the direction it comes from: on a
        // screen of 1080 by 2000, FromRight gives (1080, 0). Values not named here come from
        // below.
        page.away = Screen.Size * way switch
        {
            AnimationType.FromTop => new(0, 1),
            AnimationType.FromLeft => new(-1, 0),
            AnimationType.FromRight => new(1, 0),
            _ => new Vector2(0, -1),
        };
        // Matches `shown` = 0, so the sheet doesn't flash up in place before the first update.
        page.sheet.AnchoredPosition = page.away;
        var ground = page.sheet.Surface(color);
        ground.Rectangle.Fill(-200, 0, -200, 0);
        ground.TakesInput = true;
        fill(page, page.sheet.Top());
        return page;
    });

    /// One game, as large as it goes.
    public static PromotionPage Of(OtherGame game, AnimationType way, Action? onClosed, int order = Order) => Create(game.Color, order, way, onClosed, (page, at) =>
    {
        var frame = at.Group("Picture", 0, -Large / 2, Large, Large);
        frame.GameObject.Add<Viewport>();
        // Set for a single game alone; OnUpdate scales it up to 1.06, so 1080 grows to about 1145
        // while the frame keeps its size.
        page.picture = frame.Picture(game.Picture, 0, 0, Large, Large).Rectangle;
        at.Surface(Palette.Ink, 0, -Large, Large, 12);
        at.Label(Say("FROM_US"), 0, -Large - 70, TextKind.Label, Color.White, width: 900);
        at.Label(game.Name, 0, -Large - 160, 84, Palette.Gold, width: 960);
        at.Label(game.Line, 0, -Large - 250, TextKind.Name, width: 900);
        at.Label(game.Story, 0, -Large - 410, new(38, Font.Bold, Color.White), width: 880, height: 220);
        // The order also tells where the page was opened from: a card passes Order + 1, and then
        // the button leads back to the list instead of the battle.
        at.TextButton(Say(order == Order ? "BACK_TO_BATTLE" : "BACK"), 0, -Large - 640, 560).OnClick += page.Close;
        page.AddCloseButton(at, 460, -80);
    });

    public static PromotionPage OfAll(OtherGame[] games, AnimationType way, Action onClosed) => Create(Palette.Ground, Order, way, onClosed, (page, at) =>
    {
        at.ScrollList(0, -Header, Large, Screen.Size.Y - Header, out var list);
        for (int i = 0; i < games.Length; i++) page.AddCard(list, games[i], -20 - CardHeight / 2 - i * CardStep);
        // With 3 games the card centres are at -216, -620 and -1024, and `end` is -1232, 12 below
        // the last card. The button's centre is then at -1292, and the height of 1362 leaves 20
        // beneath it.
        float end = -20 - games.Length * CardStep;
        list.TextButton(Say("NOTES"), 0, end - 60, 560, 100, "secondary").OnClick += () => page.opened = ConsentPopUp.Show(PRIVACYPOLICY_URL, TolvoAgent.Instance.setConsent);
        list.SetHeight(130 - end);
        at.Surface(Palette.Raised, 0, -Header / 2, Large, Header);
        at.Label(Language.Get("UI_MORE_GAMES", "game"), 0, -Header / 2, TextKind.Heading, width: 800);
        page.AddCloseButton(at, 470, -Header / 2);
    });

    void AddCloseButton(Transform at, float x, float y)
    {
        closeButton = at.CloseButton(x, y);
        closeButton.OnClick += Close;
    }

    void AddCard(Transform list, OtherGame game, float y)
    {
        // The texts reach from -130 to 490 on a card that spans -520 to 520, which leaves 30
        // between them and the cover's right edge at -160.
        const float Beside = 180, Width = 620;
        var card = list.Button<ImageButton>("kit/row", 0, y, 1040, CardHeight);
        var frame = card.Transform.Group("Cover", -330, 0, Cover, Cover);
        frame.GameObject.Add<Viewport>();
        frame.Picture(game.Picture, 0, 0, Cover, Cover);
        card.Transform.Label(game.Name, Beside, 60, TextKind.Heading, Palette.Gold, width: Width);
        card.Transform.Label(game.Line, Beside, -40, TextKind.Value, width: Width, height: 110);
        // Order + 1 lays the page over the list. It has no onClosed of its own, so closing it
        // leaves the list and its callback as they were.
        card.OnClick += () => opened = Of(game, AnimationType.FromRight, null, Order + 1);
    }
}
