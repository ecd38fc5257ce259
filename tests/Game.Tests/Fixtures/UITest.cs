/*
 * Gives screen tests a bare TestGame with sounds, a canvas and the pop-up layer, then one step
 * before the test's own code runs. Press and Release are separate so that a test can hold a
 * component down between them.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

/// Screens without a battle behind them.
public abstract class UITest : IDisposable
{
    internal readonly TestGame game = new();
    protected readonly RectTransform canvas;

    protected UITest()
    {
        new GameObject("Sounds").Add<AudioManager>();
        canvas = Canvas.Create("Test", 0).Rectangle;
        PopUpManager.Build();
        game.Step();
    }

    protected void Press(Component target) => game.Engine.InputSink.PointerPressed(PointOf(target));
    protected void Release(Component target) => game.Engine.InputSink.PointerReleased(PointOf(target));
    /// <summary>
    /// The input sink takes screen points, so the rectangle's centre goes from local to world to
    /// screen.
    /// </summary>
    protected static Vector2 PointOf(Component target) => Camera.Canvas.WorldToScreen(target.Transform.ToWorld(new(target.Rectangle.Rect.Center, 0)));

    public void Dispose() => game.Dispose();
}
