/*
 * Builds the object tree that the animation in the other half of the class plays on, and fills its
 * fields.
 */
namespace Trovanites.Game;

partial class UltimateParticle
{
    public static readonly Template<UltimateParticle> Template = new("effects/ultimate", Build);

    static UltimateParticle Build()
    {
        var root = GameObject.Rect("Ultimate");
        var particle = root.Add<UltimateParticle>();
        particle.particleTrail = root.Transform.Effect("ultimate-trail");
        particle.starEffect = root.Transform.Effect("ultimate-stars");
        // Both glows hang on the root, not on the medal, so they can fade by themselves while it
        // shrinks to nothing.
        particle.glowImage2 = root.Transform.Glow("effects/halo", 0, 0, 170, 170);
        particle.glowImage1 = root.Transform.Glow("effects/halo", 0, 0, 170, 170);
        // Ground, picture and ring share this group, so one scale tween moves all three.
        particle.imageRectTransform = root.Transform.Group("Medal");
        particle.ground = particle.imageRectTransform.Picture("rail/ultimate-ground");
        // Replaced by the hero's own sprite on each play.
        particle.ultimateImage = particle.imageRectTransform.Picture("rail/ultimate-dog", 0, 0, 104, 104);
        particle.imageRectTransform.Picture("rail/ultimate-ring");
        particle.glowEffect = root.Transform.Effect("ultimate-burst");
        return particle;
    }
}
