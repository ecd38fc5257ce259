/*
 * Two steps for a chain's pictures and links, with empty bodies.
 */
namespace Trovanites.Game;

partial class OrbChain
{
    void UpdateImages() { }
    void HideLinks() { }
}
