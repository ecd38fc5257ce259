/*
 * Assembles the orb's object in code for the template: button, picture, the two marks, ring and
 * glow. Build hands these to the orb's private fields, which the tap, boost and reset code uses
 * without null checks.
 */
namespace Trovanites.Game;

partial class Orb
{
    const float Size = 148, RingSize = 166, GlowSize = 190;
    /// Bright enough to be seen, and the face with it.
    static readonly Color SoftWhite = new(0.6f, 0.6f, 0.6f);

    public static readonly Template<Orb> Template = new("rail/orb", Build);

    static Orb Build()
    {
        var root = GameObject.Rect("Orb").Transform;
        root.GameObject.Rectangle.SetSize(Size, Size);
        var orb = root.GameObject.Add<Orb>();
        var button = root.GameObject.Add<OrbButton>();
        button.enablePressEffect = button.enableHoldInvoke = true;
        (button.repeats, button.holdTime) = (Repeats.Orbs, BaseButton.FightHoldTime);
        // The button itself is silent, because OrbButton_OnClick picks the sound by owner and
        // plays it only when the chain has fired.
        button.enabledAudio = button.disabledAudio = AudioItem.NONE;
        orb.button = button;
        orb.orbImage = root.Picture("orbs/orb-pet");
        orb.orbImage.TakesInput = true;
        orb.poweredEffect = Mark(root, "power");
        orb.soulEffect = Mark(root, "soul");
        orb.autoClickRingEffect = root.Picture("effects/halo", 0, 0, RingSize, RingSize).Hidden();
        orb.glowOrbImage = root.Glow("effects/glow", 0, 0, GlowSize, GlowSize);
        // Starts invisible. Later code changes only its alpha, so this tint stays.
        orb.glowOrbImage.Color = SoftWhite.WithAlpha(0);
        orb.spriteDictionary = SpriteDictionary.Load();
        return orb;
    }

    /// <summary>
    /// Hidden at first; the setter of Special switches it on and off.
    /// </summary>
    static GameObject Mark(Transform parent, string kind)
    {
        var mark = parent.Picture("orbs/mark-" + kind).Hidden();
        mark.Transform.Effect("orb-" + kind, playsWhenShown: true);
        return mark.GameObject;
    }
}
