/*
 * Builds the season's banner window and dresses it in the season's colours. Build makes two groups
 * over the same place, one for a season that has begun and one for a season still to come, and
 * ShowLook switches between them. Colour runs later, when ReadyThePop has found an event, and
 * fills in the title, the picture and the shades that Build leaves open.
 */
namespace Trovanites.Game;

partial class EventPickUpBannerPopUp
{
    GameObject activeEvent = null!, futureEvent = null!;
    Text comingSoonText = null!, comingSoonTitle = null!, activeText = null!;
    Image picture = null!, glow = null!;
    internal ImageButton goButton = null!;

    static string Reused(string key, params object[] values) => Language.Format(key, "seasonal_reuse", values);

    void Colour(SeasonalEventSetting setting)
    {
        var season = setting.PickUpBannerPopUpSetting;
        TitleText!.Value = setting.Title;
        picture.Sprite = setting.Picture;
        glow.Color = Color.Hex(season.GradientTopColor).WithAlpha(0.8f);
        void Shade(Text text, string top, string bottom)
        {
            // `with` makes a changed copy, so nothing of the style differs but its underlay.
            text.Style = text.Style with { UnderlayColor = Color.Hex(season.UnderlayColor) };
            (text.GradientTop, text.GradientBottom) = (Brighten(Color.Hex(top)), Brighten(Color.Hex(bottom)));
        }

        Shade(TitleText, season.GradientTopColor, season.GradientBottomColor);
        Shade(activeText, season.GradientTopColor, season.ActiveDescGradientBottomColor);
        Shade(comingSoonTitle, season.GradientTopColor, season.GradientBottomColor);
        Shade(comingSoonText, season.CountdownGradientTopColor, season.CountdownGradientBottomColor);
    }

    /// The season's colours are made for grounds; letters have to be read on dark ones.
    static Color Brighten(Color color)
    {
        // Scales the strongest channel up to 1, which keeps the hue, then goes 45% of the way to
        // white: (0.2, 0.4, 0.1) becomes (0.5, 1, 0.25) and then about (0.73, 1, 0.59).
        float most = MathF.Max(color.R, MathF.Max(color.G, color.B));
        return Color.Lerp(new(color.R / most, color.G / most, color.B / most), Color.White, 0.45f);
    }

    public static EventPickUpBannerPopUp Build() => PopUpFrame.Middle<EventPickUpBannerPopUp>("", static pop =>
    {
        pop.EventCode = EventCode.PickUp;
        pop.glow = pop.Panel.Glow("effects/glow", 0, -420, 900, 640);
        pop.picture = pop.Panel.Place(0, -420, 420, 390);
        pop.picture.Bouncing();
        var (active, future) = (pop.Panel.Group("Active"), pop.Panel.Group("Future"));
        (pop.activeEvent, pop.futureEvent) = (active.GameObject, future.GameObject);
        pop.activeText = active.Label(Reused("UI_POPUP_EVENT_BANNER_ACTIVE"), 0, -715, TextKind.Value, width: PanelWidth - 40, height: 170);
        pop.goButton = active.TextButton(Reused("UI_POPUP_EVENT_BANNER_GO"), 0, -885);
        pop.goButton.OnClick += () =>
        {
            // Set again here because it can be changed from outside, and CloseThePop reads it to
            // decide whether the tree opens.
            pop.showShopRightAfter = true;
            pop.CloseThePop();
        };
        pop.comingSoonTitle = future.Label(Reused("UI_POPUP_EVENT_BANNER_SOON"), 0, -710, 72, width: PanelWidth);
        pop.comingSoonText = future.Label("", 0, -820, 84, width: PanelWidth);
    });
}
