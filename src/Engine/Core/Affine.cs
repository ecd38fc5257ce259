/*
 * Maps points of the plane with a 2×2 matrix and a shift, and carries a depth that is only added
 * up. Of builds such a map from position, angles in degrees and scale. Then chains a parent with
 * its child, Apply takes a point outwards and Undo takes it back.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Trovanites.Engine;

/// A place in the plane with its turn and scale; z only orders what is drawn.
public readonly struct Affine(float a, float b, float c, float d, float x, float y, float z)
{
    public readonly float A = a, B = b, C = c, D = d, X = x, Y = y, Z = z;

    /// Shrunk to a line or to nothing.
    public bool IsFlat => A * D == B * C;

    public static readonly Affine Identity = new(1, 0, 0, 1, 0, 0, 0);

    /// A turn about x or y only narrows.
    public static Affine Of(Vector3 position, Vector3 euler, Vector3 scale)
    {
        float sx = scale.X, sy = scale.Y, cos = 1, sin = 0;
        // 60 degrees about y halve the width; 180 make it negative, which mirrors.
        if (euler.Y != 0) sx *= MathF.Cos(euler.Y * (MathF.PI / 180));
        if (euler.X != 0) sy *= MathF.Cos(euler.X * (MathF.PI / 180));
        if (euler.Z != 0) (sin, cos) = MathF.SinCos(euler.Z * (MathF.PI / 180));
        // (A, B) is where the x axis goes, (C, D) where the y axis goes. A quarter turn about z
        // with scale (2, 1) gives about (0, 2) and (-1, 0).
        return new(cos * sx, sin * sx, -sin * sy, cos * sy, position.X, position.Y, position.Z);
    }

    /// <summary>
    /// The child works first: p.Then(c).Apply(v) is p.Apply(c.Apply(v)), so the order matters.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Affine Then(in Affine child) => new(
        A * child.A + C * child.B, B * child.A + D * child.B,
        A * child.C + C * child.D, B * child.C + D * child.D,
        A * child.X + C * child.Y + X, B * child.X + D * child.Y + Y, Z + child.Z);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector2 Apply(float x, float y) => new(A * x + C * y + X, B * x + D * y + Y);

    public Vector3 Apply(Vector3 p) => new(A * p.X + C * p.Y + X, B * p.X + D * p.Y + Y, Z + p.Z);

    public Vector3 Undo(Vector3 p)
    {
        float det = A * D - B * C, x = p.X - X, y = p.Y - Y;
        // A flat map can't be inverted; x and y become 0 instead of a division by zero.
        if (det == 0) return new(0, 0, p.Z - Z);
        return new((D * x - C * y) / det, (A * y - B * x) / det, p.Z - Z);
    }
}
