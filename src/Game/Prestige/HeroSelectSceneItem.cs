/*
 * Tints the ring under a hero's place, with heroSelectedColor when lit and white when not.
 */
namespace Trovanites.Game;

/// Where a chosen hero will stand.
public sealed class HeroSelectSceneItem : Component
{
    internal SpriteRenderer circleSpriteRenderer = null!;
    internal Color heroSelectedColor = Color.White;

    public void ToggleLightUp(bool toggle) => circleSpriteRenderer.Color = toggle ? heroSelectedColor : Color.White;
}
