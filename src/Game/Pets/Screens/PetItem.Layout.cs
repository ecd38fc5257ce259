/*
 * Builds a pet tile as a tap area and fills the component's fields, with the platform, picture,
 * level plate and effects as its children. Picture and level text start empty, so a built tile
 * shows no pet until it is given one.
 */
namespace Trovanites.Game;

partial class PetItem
{
    const float Width = 200, Height = 232, PetY = 26, PetSize = 150, TopAlpha = 0.3f;

    public static PetItem Build(Transform parent, float x, float y)
    {
        const float PlatformY = -46, LevelY = -88;
        var item = parent.TapArea<PetItem>(x, y, Width, Height);
        item.enablePressEffect = item.findScrollRect = true;
        // This group reaches the whole tile, while the platform's top half has one of its own for
        // its fixed 0.3; changing the tile's alpha leaves that value alone.
        item.looks = item.GameObject.Add<CanvasGroup>();
        var place = item.Transform;
        item.bottomBgImage = place.Picture("pets/platform-bottom", 0, PlatformY);
        item.topBgImage = place.Picture("pets/platform-top", 0, PlatformY);
        item.topBgImage.GameObject.Add<CanvasGroup>().Alpha = TopAlpha;
        item.shineEffect = place.Effect("pet-shine", 0, PlatformY);
        item.petImage = place.Place(0, PetY, PetSize, PetSize);
        item.petImageFloat = item.petImage.Bobbing(0, 12, 0.9f);
        item.levelImage = place.Picture("kit/level", 0, LevelY, 84, 45);
        // A child of the plate, so it moves and hides with it.
        item.petLevelText = item.levelImage.Transform.Label("", 0, 1, TextKind.Words, width: 70);
        item.levelUpEffect = place.Effect("rise", 0, PetY);
        item.notifyIcon = place.BobbingBadge(70, 78, out _);
        item.replaceEffect = item.GameObject.Add<ShakeEffect>();
        (item.replaceEffect.offset, item.replaceEffect.duration) = (new(0, 0, 4), 0.1f);
        return item;
    }
}
