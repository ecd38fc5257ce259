namespace Trovanites.Game;

/// The common build of all pop-ups: darkened ground, panel with horns, title, close button.
public static class PopUpFrame
{
    /// Below the horns the title band is centred 148 from the top; what the panel holds begins 214 below it.
    public const float TitleY = -148, ContentY = -214;

    /// `build` lays out the panel; its origin is the middle of the upper edge.
    public static T Create<T>(string title, float width, float height, Action<T, RectTransform> build, string look = "popup", bool hasClose = true) where T : PopUp, new()
    {
        var pop = Empty<T>();
        var panel = pop.Transform.Picture("kit/" + look, 0, 0, width, height);
        panel.TakesInput = true;
        pop.popMain = panel.Rectangle;
        var top = pop.popMain.Top();
        if (title != "") top.Label(title, 0, TitleY, 60, width: width - 330);
        if (hasClose) pop.closeButton = top.CloseButton(width / 2 - 76, TitleY);
        build(pop, top);
        return pop;
    }

    /// Fills the screen, without a frame.
    public static T FullScreen<T>(Action<T, RectTransform> build) where T : PopUp, new()
    {
        var pop = Empty<T>();
        pop.popMain = pop.Transform.Group("Main");
        pop.popMain.Fill();
        build(pop, pop.popMain);
        return pop;
    }

    static T Empty<T>() where T : PopUp, new()
    {
        var root = GameObject.Rect(typeof(T).Name);
        var pop = root.Add<T>();
        var dark = root.Transform.Picture("white");
        dark.Rectangle.Fill(-200, -200, -200, -200);
        (dark.Color, dark.TakesInput) = (Color.Black.WithAlpha(0), true);
        pop.popBlackBg = dark;
        pop.clickableOuterArea = dark.GameObject.Add<BaseButton>();
        pop.clickableOuterArea.enabledAudio = AudioItem.NONE;
        return pop;
    }
}
