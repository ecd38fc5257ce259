/*
 * Shows seven grounds in rows of three, each laid out at the full 1080 by 1920 and then scaled
 * down as a whole.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// The grounds with all that moves in them.
static class Grounds
{
    static readonly string[] Names = ["forest", "marsh", "coast", "canyon", "pines", "cave", "spirit"];
    const int Columns = 3;
    const float Size = 0.32f;

    public static void Build(Transform page)
    {
        for (int i = 0; i < Names.Length; i++)
        {
            var frame = GameObject.Rect(Names[i], page);
            frame.Rectangle.SizeDelta = new(1080, 1920);
            // At scale 0.32 a frame measures 345.6 by 614.4, so steps of 360 and 620 leave narrow
            // gaps.
            frame.Rectangle.AnchoredPosition = new((i % Columns - 1) * 360, 520 - i / Columns * 620);
            frame.Transform.LocalScale = new(Size);
            frame.Add<Viewport>();
            frame.Transform.Ground(Names[i]);
        }
    }
}
