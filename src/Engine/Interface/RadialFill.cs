/*
 * Draws the share `amount` of a sprite as a sweep around its middle. Paint lists the turns, from 0
 * to 1, at which the sweep passes the corners of the inked area, and emits one wedge for each
 * stretch between them until the amount is reached. Edge finds where a turn meets the border, and
 * Corner gives a point its place and texture coordinates.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// A picture uncovered like a clock, from the top.
static class RadialFill
{
    public static void Paint(DrawList list, Sprite s, in Affine place, in Rect r, in Ink ink, float amount, bool against)
    {
        if (amount <= 0) return;
        ref readonly var g = ref s.Region;
        var area = Slices.Inked(s, r);
        // Trimming can leave the middle of `r` outside the inked area, and the wedges need a
        // center within it.
        var center = Vector2.Clamp(r.Center, area.Min, area.Max);
        // Straight from corner to corner.
        Span<float> turns = [0, Turn(area.Max), Turn(new(area.Max.X, area.Y)), Turn(area.Min), 1 - Turn(new(2 * center.X - area.X, area.Max.Y)), 1];
        // Mirroring makes the turns fall, so they are reversed first to keep them rising for the
        // loop.
        if (against) { turns.Reverse(); foreach (ref float turn in turns) turn = 1 - turn; }
        // In a square, 0.25 gives the wedges 0 to 0.125 and 0.125 to 0.25.
        for (int i = 0; i < 5 && turns[i] < amount; i++)
        {
            Vector2 a = Edge(turns[i]), b = Edge(MathF.Min(amount, turns[i + 1]));
            var quad = list.Quad(g.Page);
            quad[0] = quad[3] = Corner(center, place, area, g, ink);
            quad[1] = Corner(a, place, area, g, ink);
            quad[2] = Corner(b, place, area, g, ink);
        }

        float Turn(Vector2 corner)
        {
            float turn = MathF.Atan2(corner.X - center.X, corner.Y - center.Y) / (2 * MathF.PI);
            return turn < 0 ? turn + 1 : turn;
        }

        Vector2 Edge(float turn)
        {
            var (sin, cos) = MathF.SinCos((against ? -turn : turn) * 2 * MathF.PI);
            // A ray almost parallel to a side does not meet it; infinity lets the other distance
            // win.
            float x = sin > 1e-6f ? (area.Max.X - center.X) / sin : sin < -1e-6f ? (area.X - center.X) / sin : float.PositiveInfinity;
            float y = cos > 1e-6f ? (area.Max.Y - center.Y) / cos : cos < -1e-6f ? (area.Y - center.Y) / cos : float.PositiveInfinity;
            return center + new Vector2(sin, cos) * MathF.Min(x, y);
        }
    }

    static Vertex Corner(Vector2 at, in Affine place, in Rect area, in SpriteRegion g, in Ink ink)
    {
        var p = place.Apply(at.X, at.Y);
        return new()
        {
            X = p.X, Y = p.Y,
            U = g.U0 + (g.U1 - g.U0) * (at.X - area.X) / area.Width,
            V = g.V1 + (g.V0 - g.V1) * (at.Y - area.Y) / area.Height,
            Color = ink.Color, Fx = ink.Fx, Black = ink.Black,
        };
    }
}
