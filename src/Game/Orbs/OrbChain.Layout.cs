/*
 * Builds a chain for the pool with its first link and its light, both hidden; UpdateImages later
 * makes the other links with the same BuildLink.
 */
namespace Trovanites.Game;

partial class OrbChain
{
    public static readonly Template<OrbChain> Template = new("rail/chain", Build);

    static OrbChain Build()
    {
        var chain = GameObject.Rect("Chain").Add<OrbChain>();
        chain.linkImage = BuildLink(chain.Transform);
        chain.lightImage = chain.Transform.Glow("effects/glow", 0, 0, LightSize, LightSize).Hidden();
        return chain;
    }

    static Image BuildLink(Transform parent) => parent.Picture("orbs/link").Hidden();
}
