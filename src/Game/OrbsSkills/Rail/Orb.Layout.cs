/*
 * Builds the object tree of one orb: button, picture, the power and soul marks, ring and glow. The
 * rail's pool gets its orbs from Template, and the orb's other code then shows or hides the parts
 * wired up here.
 */
namespace Trovanites.Game;

partial class Orb
{
    /// <summary>
    /// The ring reaches (166 - 148) / 2 = 9 beyond the orb on each side, the glow 21.
    /// </summary>
    const float Size = 148, RingSize = 166, GlowSize = 190;
    /// Bright enough to be seen, and the face with it.
    static readonly Color SoftWhite = new(0.6f, 0.6f, 0.6f);

    public static readonly Template<Orb> Template = new("rail/orb", Build);

    static Orb Build()
    {
        var root = GameObject.Rect("Orb");
        root.Rectangle.SetSize(Size, Size);
        var orb = root.Add<Orb>();
        var button = root.Add<OrbButton>();
        button.enablePressEffect = button.enableHoldInvoke = true;
        button.enabledAudio = button.disabledAudio = AudioItem.NONE;
        orb.button = button;
        // Starts without a picture; InitBoost, for one, sets it later.
        orb.orbImage = RailPicture.Add(root.Transform, "Picture", null);
        orb.orbImage.TakesInput = true;
        orb.poweredEffect = Mark(root.Transform, "power");
        orb.soulEffect = Mark(root.Transform, "soul");
        orb.autoClickRingEffect = RailPicture.Add(root.Transform, "Ring", "effects/halo", default, new(RingSize)).Hidden();
        orb.glowOrbImage = RailPicture.Add(root.Transform, "Glow", "effects/glow", default, new(GlowSize));
        orb.glowOrbImage.Blend = Blend.Additive;
        // The glow is active but has alpha 0, so raising its alpha is enough to show it.
        orb.glowOrbImage.Color = SoftWhite.WithAlpha(0);
        orb.spriteDictionary = SpriteDictionary.Load();
        return orb;
    }

    static GameObject Mark(Transform parent, string kind)
    {
        var mark = RailPicture.Add(parent, kind, "orbs/mark-" + kind).Hidden();
        // Plays when shown, so activating the hidden mark also starts its effect.
        RailPicture.AddEffect(mark.Transform, "orb-" + kind, playsWhenShown: true);
        return mark.GameObject;
    }
}
