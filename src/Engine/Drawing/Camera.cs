using System.Numerics;

namespace Trovanites.Engine;

/// The battle's camera, a component, and the fixed one of the canvases. Screen points count from the lower left corner.
public sealed class Camera : Component
{
    public float HalfHeight = Screen.Middle.Y;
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
            float zoom = Screen.Middle.Y / HalfHeight;
            var p = Transform.Position;
            return new(zoom, 0, 0, zoom, -p.X * zoom, -p.Y * zoom, 0);
        }
    }

    public Vector2 WorldToScreen(Vector3 point) => View.Apply(point.X, point.Y) + Screen.Middle;

    /// At depth 0.
    public Vector3 ScreenToWorld(Vector2 point) => View.Undo(new(point - Screen.Middle, 0)) with { Z = 0 };
    public Vector3 ViewportToWorld(Vector2 point) => ScreenToWorld(point * Screen.DefaultSize);

    sealed class Views
    {
        public Camera? Battle;
        public readonly Camera Fixed = new() { isFixed = true };
    }
}

public static class Screen
{
    /// What is drawn counts from the middle.
    public static readonly Vector2 DefaultSize = new(1080, 1920), Middle = DefaultSize / 2;

    /// Canvas units, so pointer distances are canvas units too.
    public static Vector2 Size { get => Now.Size; set => Now.Size = value; }
    public static Rect SafeArea { get => Now.Safe ?? new(0, 0, Size.X, Size.Y); set => Now.Safe = value; }

    static State Now => GameEngine.Current.Single<State>();
    sealed class State { public Vector2 Size = DefaultSize; public Rect? Safe; }
}
