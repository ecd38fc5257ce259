/*
 * Builds the protection bubble on a child of the figure, with a bubble picture and two stars half
 * a turn apart on one orbit. `Build` derives bubble and orbit from the height and fills the fields
 * that the playing half of the class reads, while `Glow` lays out a star's path.
 */
namespace Trovanites.Game;

partial class InvulnerableEffect
{
    /// Round a figure as high as this.
    public static InvulnerableEffect Build(Transform figure, float height)
    {
        var effect = new GameObject("Protection", figure).Add<InvulnerableEffect>();
        // For a height of 200 the centre lies at 100, the bubble measures 260 and the orbit's
        // radius is 124.
        effect.Transform.LocalPosition = new(0, height / 2, -1);
        effect.shieldObject = new("Bubble", effect.Transform);
        effect.shieldSprite = effect.shieldObject.Transform.WorldPicture("effects/bubble", size: new(height * 1.3f), color: Color.Hex("#FFF3B0"));
        effect.invulnerableGlowEffects = [Glow(effect.Transform, height * 0.62f, 0), Glow(effect.Transform, height * 0.62f, MathF.PI)];
        return effect;
    }

    static InvulnerableGlowEffect Glow(Transform parent, float radius, float from)
    {
        var star = new GameObject("Star", parent).Add<InvulnerableGlowEffect>();
        star.glow = star.Transform.WorldPicture("effects/glow", size: new(110), color: Color.Hex("#FFD54F"));
        star.shineStar = star.Transform.WorldPicture("effects/spark", size: new(60));
        star.glow.Blend = Blend.Additive;
        star.paths = new Vector3[9];
        for (int i = 0; i < star.paths.Length; i++)
        {
            // Nine points make eight steps of 45 degrees, so the last falls on the first and the
            // orbit closes.
            var (sin, cos) = MathF.SinCos(from + i * MathF.Tau / (star.paths.Length - 1));
            // A flattened, tilted ellipse: a radius of 100 gives (100, -25) at 0 degrees, (0, 35)
            // at 90 and (-100, 25) at 180.
            star.paths[i] = new(radius * cos, radius * 0.35f * sin - radius * cos * 0.25f, 0);
        }
        return star;
    }
}
