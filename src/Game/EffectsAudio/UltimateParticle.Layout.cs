/*
 * Builds the picture of the ultimate: trail, stars and two glows first, then the medal of ground,
 * picture and ring, and the burst last. Keep this order, since siblings on a canvas are usually
 * drawn one over the other in turn. The fields take the parts that the rest of the class works
 * with.
 */
namespace Trovanites.Game;

partial class UltimateParticle
{
    public static readonly Template<UltimateParticle> Template = new("effects/ultimate", Build);

    static UltimateParticle Build()
    {
        var root = GameObject.Rect("Ultimate");
        var particle = root.Add<UltimateParticle>();
        particle.particleTrail = RailPicture.AddEffect(root.Transform, "ultimate-trail");
        particle.starEffect = RailPicture.AddEffect(root.Transform, "ultimate-stars");
        particle.glowImage2 = Glow(root.Transform);
        particle.glowImage1 = Glow(root.Transform);
        particle.imageRectTransform = RailPicture.Group(root.Transform, "Medal");
        particle.ground = RailPicture.Add(particle.imageRectTransform, "Ground", "rail/ultimate-ground");
        // Has a size but no picture yet, so one has to be set before the medal shows anything but
        // its ground and ring.
        particle.ultimateImage = RailPicture.Add(particle.imageRectTransform, "Picture", null, default, new(104));
        RailPicture.Add(particle.imageRectTransform, "Ring", "rail/ultimate-ring");
        particle.glowEffect = RailPicture.AddEffect(root.Transform, "ultimate-burst");
        return particle;
    }

    static Image Glow(Transform parent)
    {
        var glow = RailPicture.Add(parent, "Glow", "effects/halo", default, new(170));
        // Adds its light to what lies behind, so the two halos brighten each other where they
        // overlap.
        glow.Blend = Blend.Additive;
        return glow;
    }
}
