/*
 * Builds the object tree of a battle pet and wires it into the component's fields. The root
 * drifts, "Size" under it grows while a skill begins, and "Body" inside that is squashed, so the
 * three motions never write to the same transform. The glow hangs on "Size" and grows with the pet
 * without being squashed. The figure is returned inactive and is switched on when a pet is
 * assigned to it.
 */
namespace Trovanites.Game;

partial class PetInGame
{
    const float Size = 118, FaceSize = 90, GlowSize = 210, GlowAlpha = 0.5f, ImageZ = -0.2f, GlowZ = -0.1f;

    public static PetInGame Build(Transform parent, Vector3 home)
    {
        var root = new GameObject("Pet", parent);
        root.Transform.LocalPosition = home;
        var view = root.Add<PetInGame>();
        // Taken in world space after the parent is set, because StopEffect writes it back to the
        // world position.
        view.initialPos = root.Transform.Position;
        view.objectToScale = new GameObject("Size", root.Transform).Transform;
        view.petGlowImage = Picture("Glow", view.objectToScale, GlowSize, GlowZ);
        (view.petGlowImage.Sprite, view.petGlowImage.Blend) = (Art.Sprite("effects/glow"), Blend.Additive);
        view.petObject = new GameObject("Body", view.objectToScale).Transform;
        view.petImage = Picture("Picture", view.petObject, Size, ImageZ);
        view.petParticle = FighterEffect.Add(root.Transform, "pet-idle", 0, 0);
        view.orbSkillHitEffect = FighterEffect.Add(root.Transform, "pet-hit", 0);
        view.familyBurst = FighterEffect.Add(root.Transform, "pet-burst", 0, GlowZ / 2);
        root.SetActive(false);
        return view;
    }

    static SpriteRenderer Picture(string name, Transform parent, float size, float z)
    {
        var picture = new GameObject(name, parent).Add<SpriteRenderer>();
        (picture.Layer, picture.Size) = (SortingLayer.Characters, new(size, size));
        picture.Transform.LocalPosition = new(0, 0, z);
        return picture;
    }
}
