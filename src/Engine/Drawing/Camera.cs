using System.Numerics;

namespace Trovanites.Engine;

/// The battle's camera, a component, and the fixed one of the canvases. Screen points count from the lower left corner.
public sealed class Camera : Component
{
    public float HalfHeight = 960;
    bool isFixed;

    /// The battle's; without one in effect the view is that of the canvases.
    public static Camera Battle => GameEngine.Current.Single<Views>().Battle is { IsInEffect: true } camera ? camera : Canvas;
    public static Camera Canvas => GameEngine.Current.Single<Views>().Fixed;

    protected internal override void OnEnabled() => GameObject.Engine.Single<Views>().Battle = this;

    internal static Affine BattleView => Battle.View;

    internal Affine View
    {
        get
        {
            if (isFixed) return Affine.Identity;
            float zoom = 960 / HalfHeight;
            var p = Transform.Position;
            return new(zoom, 0, 0, zoom, -p.X * zoom, -p.Y * zoom, 0);
        }
    }

    public Vector2 WorldToScreen(Vector3 point)
    {
        var p = View.Apply(point.X, point.Y);
        return new(p.X + 540, p.Y + 960);
    }

    /// At depth 0.
    public Vector3 ScreenToWorld(Vector2 point) => View.Undo(new(point.X - 540, point.Y - 960, 0)) with { Z = 0 };
    public Vector3 ViewportToWorld(Vector2 point) => ScreenToWorld(point * new Vector2(1080, 1920));

    sealed class Views
    {
        public Camera? Battle;
        public readonly Camera Fixed = new() { isFixed = true };
    }
}

public static class Screen
{
    public static readonly Vector2 DefaultSize = new(1080, 1920);

    /// Canvas units, so pointer distances are canvas units too.
    public static Vector2 Size { get => Now.Size; set => Now.Size = value; }
    public static Rect SafeArea { get => Now.Safe ?? new(0, 0, Size.X, Size.Y); set => Now.Safe = value; }

    static State Now => GameEngine.Current.Single<State>();
    sealed class State { public Vector2 Size = DefaultSize; public Rect? Safe; }
}
