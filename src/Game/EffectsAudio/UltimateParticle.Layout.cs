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
        particle.ultimateImage = RailPicture.Add(root.Transform, "Picture", null, default, new(148));
        particle.imageRectTransform = particle.ultimateImage.Rectangle;
        particle.glowEffect = RailPicture.AddEffect(root.Transform, "ultimate-burst");
        return particle;
    }

    static Image Glow(Transform parent)
    {
        var glow = RailPicture.Add(parent, "Glow", "effects/glow", default, new(148));
        glow.Blend = Blend.Additive;
        return glow;
    }
}
