/*
 * Offers two calls for the prestige view whose bodies are empty, so calling them changes nothing.
 */
namespace Trovanites.Game;

partial class GameViewManager
{
    public void HideHeroSelectCircles() { }
    public void InitPrestigeMoveGlow() { }
}
