/*
 * Builds the fairy, her looks and her tap area. The pool makes fairies from `Template`, which
 * calls `Build` and so wires up the button once for each object. `Dress` then sets the gift and
 * the dust colour from `Kind`, so a reused fairy must be dressed again when her kind changes.
 * `AddFigure`, `Carry` and `ColorOf` need no fairy and can serve other screens.
 */
namespace Trovanites.Game;

partial class Fairy
{
    /// Somewhat more than her wings reach. Nothing lies behind her that could be meant.
    const float TapWidth = 290, TapHeight = 290, Size = 0.8f, Feet = -105;

    static readonly Template<Fairy> Template = new("guests/fairy", Build);

    internal FairyButton button = null!;
    Rig figure = null!;
    RigAnimation walkAnimation = null!, idleAnimation = null!;
    ParticleSystem dust = null!;

    public static GameObjectPool<Fairy> Pool(int capacity, Transform parent) => new(Template, capacity, parent, isTrackingActive: true);

    static Fairy Build()
    {
        // An invisible image that takes input: it makes the whole area tappable, not just the
        // drawn figure.
        var area = GameObject.Rect("Fairy").Add<Image>();
        (area.Color, area.TakesInput) = (Color.Clear, true);
        area.Rectangle.SizeDelta = new(TapWidth, TapHeight);
        var fairy = area.GameObject.Add<Fairy>();
        fairy.dust = area.Transform.Effect("fairy-dust", 0, -20, playsWhenShown: true);
        // Dust and figure follow the game's time, so they slow down and stop with it.
        fairy.dust.Unscaled = false;
        fairy.figure = AddFigure(area.Transform, 0, Feet, Size);
        fairy.figure.Unscaled = false;
        (fairy.walkAnimation, fairy.idleAnimation) = (fairy.figure.Data.Animation("walk")!, fairy.figure.Data.Animation("idle")!);
        fairy.button = area.GameObject.Add<FairyButton>();
        fairy.button.enabledAudio = AudioItem.NONE;
        // Each fairy's button hands over that very fairy, so pooled ones do not get mixed up.
        fairy.button.OnClick += () => FairyManager.Instance.DeactivateFairy(fairy, true);
        return fairy;
    }

    /// In the air above the point. She waves until told otherwise.
    public static Rig AddFigure(Transform parent, float x, float y, float size)
    {
        var figure = parent.Figure(x, y, size);
        figure.Load(RigData.Load("guests/fairy"));
        figure.Skin = figure.Data.Skin(Content.Fairy.DefaultSkin);
        // Starts the idle animation as a loop on track 0. The rig data must contain it.
        figure.Set(0, figure.Data.Animation("idle")!, true);
        return figure;
    }

    /// <summary>
    /// Kinds other than the two named carry an empty attachment name, and `ColorOf` gives them
    /// gold.
    /// </summary>
    public static void Carry(Rig figure, Type kind) => figure.SetAttachment("gift", kind switch { Type.Ad => "video", Type.AdCrystal => "gem", _ => "" });

    public static Color ColorOf(Type kind) => kind switch { Type.Ad => Color.Hex("#5CD8EE"), Type.AdCrystal => Color.Hex("#FF8FC4"), _ => Palette.Gold };

    void Dress()
    {
        Carry(figure, Kind);
        dust.StartColor = ColorOf(Kind);
    }
}

/// Counts when it is pressed: she may have flown on before the finger lifts.
sealed class FairyButton : BaseButton
{
    public override void OnPointerDown(PointerEvent e)
    {
        // The base handles the press first, because the click may already take the fairy away.
        base.OnPointerDown(e);
        OnPointerClick(e);
    }
}
