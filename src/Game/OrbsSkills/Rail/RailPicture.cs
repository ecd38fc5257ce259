/*
 * Helpers that the layout code uses to create images, particle effects and empty groups under a
 * parent, each placed by its anchored position. Hidden switches a new part off and returns it, so
 * that it fits into the same expression.
 */
namespace Trovanites.Game;

/// The one way in which pictures are put on the rail.
static class RailPicture
{
    public static Image Add(Transform parent, string name, string? picture, Vector2 place = default, Vector2? size = null)
    {
        var image = GameObject.Rect(name, parent).Add<Image>();
        // Without a picture the image stays bare, to be coloured or given a sprite later.
        if (picture != null) image.SetSprite(Art.Sprite(picture), true);
        // Follows the sprite, so that a given size has the last word.
        if (size is { } given) image.Rectangle.SetSize(given.X, given.Y);
        image.Rectangle.AnchoredPosition = place;
        return image;
    }

    public static ParticleSystem AddEffect(Transform parent, string settings, Vector2 place = default, bool playsWhenShown = false)
    {
        var particles = GameObject.Rect(settings, parent).Add<ParticleSystem>();
        particles.Settings = ParticleSettings.Load(settings);
        particles.PlaysWhenShown = playsWhenShown;
        // Effects keep their pace when game time is slowed or stopped.
        particles.Unscaled = true;
        particles.Rectangle.AnchoredPosition = place;
        return particles;
    }

    public static RectTransform Group(Transform parent, string name, Vector2 place = default)
    {
        var group = GameObject.Rect(name, parent).Rectangle;
        group.AnchoredPosition = place;
        return group;
    }

    /// <summary>
    /// Deactivates the whole object, so children added to it stay unseen too until it is activated.
    /// </summary>
    public static T Hidden<T>(this T component) where T : Component
    {
        component.GameObject.SetActive(false);
        return component;
    }
}
