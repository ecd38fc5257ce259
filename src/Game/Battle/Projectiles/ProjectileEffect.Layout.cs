/*
 * Builds a simple shot in code: an effect object that flies, with a child that carries the
 * picture.
 */
namespace Trovanites.Game;

partial class ProjectileEffect
{
    /// A picture that flies. It points to the right.
    public static ProjectileEffect Build(string picture, float speed, float size = 1)
    {
        var effect = new GameObject("Projectile").Add<ProjectileEffect>();
        effect.speed = speed;
        effect.projectileTransform = effect.Transform;
        var sprite = new GameObject("Picture", effect.Transform).Add<SpriteRenderer>();
        (sprite.Sprite, sprite.Layer) = (Art.Sprite(picture), SortingLayer.Characters);
        // The size goes on the child, because PlayEffect sets the scale of projectileTransform
        // back to one.
        sprite.Transform.LocalScale = new(size);
        effect.subEffects = [sprite.GameObject.Add<FlyingPicture>()];
        return effect;
    }

    /// Seen while the shot flies.
    sealed class FlyingPicture : SubEffect
    {
        public override void Init() => GameObject.SetActive(true);
        public override void Play() { }
        /// <summary>
        /// Hides the picture alone; the shot's own object stays active until its End.
        /// </summary>
        public override void Stop() => GameObject.SetActive(false);
        public override void Kill() => GameObject.SetActive(false);
    }
}
