namespace Trovanites.Game;

partial class Orb
{
    const float Size = 148, GlowSize = 190;

    public static readonly Template<Orb> Template = new("rail/orb", Build);

    static Orb Build()
    {
        var root = GameObject.Rect("Orb");
        root.Rectangle.SetSize(Size, Size);
        var orb = root.Add<Orb>();
        var button = root.Add<OrbButton>();
        (button.enableHoldInvoke, button.enabledAudio, button.disabledAudio) = (true, AudioItem.NONE, AudioItem.NONE);
        orb.button = button;
        orb.orbImage = RailPicture.Add(root.Transform, "Picture", null);
        orb.orbImage.TakesInput = true;
        orb.poweredEffect = RailPicture.Add(root.Transform, "Power", "orbs/mark-power").Hidden().GameObject;
        orb.soulEffect = RailPicture.Add(root.Transform, "Soul", "orbs/mark-soul").Hidden().GameObject;
        orb.autoClickRingEffect = RailPicture.Add(root.Transform, "Ring", "effects/ring", default, new(GlowSize)).Hidden();
        orb.glowOrbImage = RailPicture.Add(root.Transform, "Glow", "effects/glow", default, new(GlowSize));
        orb.glowOrbImage.SetAlpha(0);
        orb.spriteDictionary = SpriteDictionary.Load();
        return orb;
    }
}
