/*
 * Builds the flying visitors and dresses them by kind. The fairy comes from a pooled template and
 * the trader from BuildTrader; both share one Build, which adds the tap area, dust, signs and
 * button around whatever figure it is handed. AddFigure and Carry are open to other code that
 * wants the same figure elsewhere. Dress sets the look for the current Kind, and FairyButton makes
 * a press count at once.
 */
namespace Trovanites.Game;

partial class Fairy
{
    /// Somewhat more than her wings reach. Nothing lies behind her that could be meant.
    const float TapWidth = 290, TapHeight = 290, Size = 0.8f, Feet = -105, SignY = 165, TraderSize = 0.62f, TraderFeet = -180, BalloonY = 55, BalloonSize = 0.8f;

    static readonly Template<Fairy> Template = new("guests/fairy", Build);

    internal FairyButton button = null!;
    Rig figure = null!;
    RigAnimation walkAnimation = null!, idleAnimation = null!;
    ParticleSystem dust = null!;
    GameObject loadingImage = null!, noInternetImage = null!;

    /// <summary>
    /// Tracks the fairies in use, and builds new ones through the template.
    /// </summary>
    public static GameObjectPool<Fairy> Pool(int capacity, Transform parent) => new(Template, capacity, parent, isTrackingActive: true);

    static Fairy Build() => Build(static area => AddFigure(area, 0, Feet, Size));

    /// He travels in the basket of a lantern that flies.
    public static Fairy BuildTrader(Transform parent)
    {
        var trader = Build(static area =>
        {
            // He stays long: above the health bars.
            var balloon = area.Group("Balloon", 0, BalloonY);
            // Scales the whole group, so the figure and the basket shrink along with the balloon.
            balloon.LocalScale = new(BalloonSize);
            balloon.Picture("events/balloon", 0, 0);
            // The figure goes in between the balloon and the basket, which sits at the same height
            // as he does. Keep this order.
            var figure = AddFigure(balloon, "guests/trader", 0, TraderFeet, TraderSize);
            balloon.Picture("events/basket", 0, TraderFeet);
            return figure;
        });
        // Keeps the local position and scale, so he fits his new parent.
        trader.Transform.SetParent(parent, keepWorld: false);
        return trader.Hidden();
    }

    /// <summary>
    /// The rig that addFigure returns must have a walk and an idle animation, for both are taken
    /// from it here.
    /// </summary>
    static Fairy Build(Func<Transform, Rig> addFigure)
    {
        // The image is clear but takes input, so the whole area of 290 by 290 can be tapped, not
        // just the figure.
        var area = GameObject.Rect("Fairy").Add<Image>();
        (area.Color, area.TakesInput) = (Color.Clear, true);
        area.Rectangle.SizeDelta = new(TapWidth, TapHeight);
        var fairy = area.GameObject.Add<Fairy>();
        fairy.dust = area.Transform.Effect("fairy-dust", 0, -20, playsWhenShown: true);
        // Dust and figure both run on scaled time, so they slow down and stop together.
        fairy.dust.Unscaled = false;
        fairy.figure = addFigure(area.Transform);
        fairy.figure.Unscaled = false;
        (fairy.walkAnimation, fairy.idleAnimation) = (fairy.figure.Data.Animation("walk")!, fairy.figure.Data.Animation("idle")!);
        fairy.loadingImage = area.Transform.Picture("icons/new-mask", 0, SignY, 84, 84).Turning(-1).Hidden().GameObject;
        fairy.noInternetImage = area.Transform.Picture("icons/offline", 0, SignY, 76, 76).Hidden().GameObject;
        fairy.button = area.GameObject.Add<FairyButton>();
        // Silences the button's own sound.
        fairy.button.enabledAudio = AudioItem.NONE;
        // The button belongs to this one fairy, so the handler stays right when the pool hands her
        // out again.
        fairy.button.OnClick += () => FairyManager.Instance.DeactivateFairy(fairy, true);
        return fairy;
    }

    /// In the air above the point. She waves until told otherwise.
    public static Rig AddFigure(Transform parent, float x, float y, float size) => AddFigure(parent, "guests/fairy", x, y, size);

    static Rig AddFigure(Transform parent, string rig, float x, float y, float size)
    {
        var figure = parent.Figure(x, y, size);
        // The rig has to be loaded before its animations can be looked up.
        figure.Load(RigData.Load(rig));
        figure.Set(0, figure.Data.Animation("idle")!, true);
        return figure;
    }

    /// Her dress and what she holds.
    public static void Carry(Rig figure, Type kind)
    {
        // Kinds other than Event wear the default skin, which also undoes the season's skin on a
        // fairy used before.
        figure.Skin = kind == Type.Event ? SkinOfSeason(figure.Data) : figure.Data.Skin(Content.Fairy.DefaultSkin);
        figure.SetAttachment("gift", kind switch { Type.Ad => "video", Type.AdCrystal => "gem", Type.Event => "lantern", _ => "" });
    }

    /// <summary>
    /// Looks for the skin named after the current season, in lower case, and falls back to the
    /// general event skin if the rig has none.
    /// </summary>
    static RigSkin? SkinOfSeason(RigData data) =>
        data.Skin($"{Content.Fairy.EventSkin}-{EventsManager.Instance.CurrentSeasonalEventSetting.SeasonalEventType.ToString().ToLowerInvariant()}") ?? data.Skin(Content.Fairy.EventSkin);

    public static Color ColorOf(Type kind) => kind switch
    {
        Type.Ad => Color.Hex("#5CD8EE"),
        Type.AdCrystal => Color.Hex("#FF8FC4"),
        Type.Event or Type.EventTrader => Color.Hex("#FF9A4D"),
        _ => Palette.Gold,
    };

    void Dress()
    {
        // The trader has a rig of his own, so he gets no fairy skin or gift; just his dust is
        // coloured.
        if (Kind != Type.EventTrader) Carry(figure, Kind);
        dust.StartColor = ColorOf(Kind);
    }
}

/// Counts when it is pressed: she may have flown on before the finger lifts.
sealed class FairyButton : BaseButton
{
    /// <summary>
    /// Passes the press on as a click, so the handlers run while the finger is still down.
    /// </summary>
    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        OnPointerClick(e);
    }
}
