using System.Numerics;

namespace Trovanites.Engine;

/// Back to front.
public enum SortingLayer { Background, Default, Characters, Overlay, OnTop }

public enum Blend { Normal, Additive }

/// Anything that is seen: sprites, rigs, particles, images, texts.
public abstract class Renderer : Component
{
    PropertyBlock? properties;

    public SortingLayer Layer = SortingLayer.Default;
    public virtual Color Color { get; set; } = Color.White;
    public Blend Blend;
    public bool TakesInput;

    public PropertyBlock Properties
    {
        get => properties ??= new();
        set => properties = value;
    }

    internal PropertyBlock? OwnProperties => properties;
    protected Ink InkOf(Color color, float alpha) => Ink.Of(color, alpha, properties, Blend);
    protected float VisibleShare => properties?.Fill ?? 1;

    /// Around all that it shows, in the world.
    public virtual Rect Bounds => default(Rect).In(Transform.World);

    /// Whether taps at this point of the component's own space are its own.
    protected internal virtual bool Covers(Vector2 point) => false;

    /// `place` leads from the component's own space to the screen, `alpha` is that of the groups above.
    protected internal abstract void Paint(DrawList list, in Affine place, float alpha);
}
