namespace Trovanites.Game;

/// The common build of all pop-ups: darkened ground, panel with horns, title, close button. What the builder lays out hangs in `pop.Panel`,
/// which counts from the middle of the panel's upper edge.
public static partial class PopUpFrame
{
    /// Of the middle of the title band; what the panel holds begins at `ContentY`, `Margin` from its sides.
    public const float TitleY = -148, ContentY = -214, Margin = 36;
    const float BandY = -141, BandEdge = 6;

    public static T Large<T>(string title, Action<T> build, float height = 1500) where T : PopUp, new() => Create(title, 1000, height, build);
    public static T Middle<T>(string title, Action<T> build, float height = 1000) where T : PopUp, new() => Create(title, 940, height, build);
    public static T Small<T>(string title, Action<T> build, float height = 680) where T : PopUp, new() => Create(title, 860, height, build);

    public static T Create<T>(string title, float width, float height, Action<T> build) where T : PopUp, new()
    {
        var pop = Empty<T>();
        var panel = pop.Transform.Picture("kit/popup", 0, 0, width, height);
        panel.TakesInput = true;
        pop.popMain = panel.Rectangle;
        pop.Panel = pop.popMain.Top();
        pop.TitleText = pop.Panel.Label(title, 0, TitleY, TextKind.Title, width: width - 330);
        pop.closeButton = pop.Panel.CloseButton(width / 2 - 76, TitleY);
        build(pop);
        return pop;
    }

    /// Fills the screen, without a frame. Nothing lies beside it: a tap on its ground closes only what has no button for that.
    public static T FullScreen<T>(Action<T> build) where T : PopUp, new()
    {
        var pop = Empty<T>();
        pop.popMain = pop.Transform.Group("Main").Fill();
        pop.Panel = pop.popMain.Top();
        build(pop);
        if (pop.closeButton != null) pop.clickableOuterArea = null;
        return pop;
    }

    /// For a full screen whose words stand on what lies behind it, which its lights brighten.
    public static void Darken(this PopUp pop) => pop.shade = Palette.Ink.WithAlpha(0.88f);

    static T Empty<T>() where T : PopUp, new()
    {
        var root = GameObject.Rect(typeof(T).Name);
        var pop = root.Add<T>();
        pop.popBlackBg = root.Transform.Surface(Color.Black.WithAlpha(0));
        pop.popBlackBg.Rectangle.Fill();
        pop.popBlackBg.TakesInput = true;
        pop.clickableOuterArea = pop.popBlackBg.GameObject.Add<BaseButton>().WayOut();
        pop.clickableOuterArea.enabledAudio = AudioItem.NONE;
        pop.clickableOuterArea.OnClick += pop.OuterArea_OnClick;
        return pop;
    }

    /// Covers the title band, to take the colour of whom the pop-up is about.
    public static Image AddBand(this PopUp pop)
    {
        var band = pop.Panel.Picture("kit/popup-band", 0, BandY, pop.popMain.Size.X - 2 * BandEdge);
        band.Transform.SetAsFirst();
        return band;
    }

    /// The frame of what the pop-up is about.
    public static void SetRarity(this PopUp pop, RarityType rarity) => pop.popMain.GameObject.Get<Image>()!.Sprite = Art.Sprite(Kit.PopUpOf(rarity));
}
