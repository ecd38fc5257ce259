/*
 * Wraps one pooled picture that others move about. Users set its sprite, size, scale and ring, and
 * ResetLocalScale undoes scale and ring but leaves sprite and size.
 */
namespace Trovanites.Game;

/// A picture that flies between rail and battle: a tapped orb, a ready ultimate.
public sealed partial class OrbParticle : Component
{
    Image orbImage = null!, autoClickRingEffect = null!;
    Vector3 originalLocalScale;

    protected override void OnCreated() => originalLocalScale = Transform.LocalScale;

    public void SetOrbImage(Sprite? sprite) => orbImage.Sprite = sprite;
    public void SetRectTransformSizeX(float x) => Rectangle.SetWidth(x);
    public void SetRectTransformSizeY(float y) => Rectangle.SetHeight(y);
    public void SetRectTransformSizeXY(Vector2 v) => Rectangle.SetSize(v.X, v.Y);
    /// <summary>
    /// Works on the present scale, so calls add up: 0.5 with true halves it, and 0.5 with false
    /// doubles it back.
    /// </summary>
    public void SetRectTransformLocalScale(float scale, bool isScaleUp) =>
        Transform.LocalScale = isScaleUp ? Transform.LocalScale * scale : Transform.LocalScale / scale;

    public void ResetLocalScale()
    {
        Transform.LocalScale = originalLocalScale;
        autoClickRingEffect.GameObject.SetActive(false);
    }

    public void SetGlowRingEffect(bool on, Color ringColor)
    {
        autoClickRingEffect.GameObject.SetActive(on);
        autoClickRingEffect.Color = ringColor;
    }
}
