/*
 * An axis-aligned rectangle as its smallest corner and its size; each operation answers a new
 * value.
 */
using System.Numerics;

namespace Trovanites.Engine;

public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool Contains(Vector2 p) => p.X >= X && p.X <= X + Width && p.Y >= Y && p.Y <= Y + Height;

    public Rect Intersect(Rect o)
    {
        var min = Vector2.Max(Min, o.Min);
        // Apart from each other, they give an empty rectangle, not a negative size: 0 to 10 and 20
        // to 30 give a min of 20 and a max raised from 10 to 20.
        return Between(min, Vector2.Max(min, Vector2.Min(Max, o.Max)));
    }

    /// Around both.
    public Rect Join(Rect o) => Between(Vector2.Min(Min, o.Min), Vector2.Max(Max, o.Max));

    /// Around this part of `place`, however that is turned.
    public Rect In(in Affine place)
    {
        // All four corners are needed, since after a turn any of them may lie outermost.
        Vector2 a = place.Apply(X, Y), b = place.Apply(X + Width, Y), c = place.Apply(X, Y + Height), d = place.Apply(X + Width, Y + Height);
        return Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    public Rect Grown(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    public static Rect Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    public static Rect Around(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);
}
