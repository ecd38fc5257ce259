/*
 * Builds the flying picture as a square as wide as an orb's view, with a hidden ring around it.
 */
namespace Trovanites.Game;

partial class OrbParticle
{
    const float RingMargin = 9;

    public static readonly Template<OrbParticle> Template = new("rail/particle", Build);

    static OrbParticle Build()
    {
        var particle = GameObject.Rect("Particle").Add<OrbParticle>();
        particle.Rectangle.SetSize(OrbsRailUIView.ORBVIEW_SIZE.X, OrbsRailUIView.ORBVIEW_SIZE.X);
        particle.autoClickRingEffect = particle.Transform.Picture("effects/halo").Hidden();
        // Negative margins let the ring stand out by 9 on each side; it is made before the orb
        // picture and so lies behind it.
        particle.autoClickRingEffect.Rectangle.Fill(-RingMargin, -RingMargin, -RingMargin, -RingMargin);
        particle.orbImage = particle.Transform.Picture("orbs/orb-pet");
        particle.orbImage.Rectangle.Fill();
        return particle;
    }
}
