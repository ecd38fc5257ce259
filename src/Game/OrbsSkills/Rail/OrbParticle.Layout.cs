/*
 * Builds the flying copy of an orb, a picture with a hidden ring, for the rail's particle pools.
 */
namespace Trovanites.Game;

partial class OrbParticle
{
    public static readonly Template<OrbParticle> Template = new("rail/particle", Build);

    static OrbParticle Build()
    {
        var particle = GameObject.Rect("Particle").Add<OrbParticle>();
        // Width is used twice on purpose of a square, 148 by 148.
        particle.Rectangle.SetSize(OrbsRailUIView.ORBVIEW_SIZE.X, OrbsRailUIView.ORBVIEW_SIZE.X);
        particle.autoClickRingEffect = RailPicture.Add(particle.Transform, "Ring", "effects/halo").Hidden();
        // Nine beyond each edge makes 148 + 18 = 166, the size of the ring on the orb itself.
        particle.autoClickRingEffect.Rectangle.Fill(-9, -9, -9, -9);
        particle.orbImage = RailPicture.Add(particle.Transform, "Picture", null);
        particle.orbImage.Rectangle.Fill();
        return particle;
    }
}
