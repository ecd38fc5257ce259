/*
 * Plays scripted clicks, drags, wheel turns and keys to an offscreen window and compares what the
 * components heard of them. OffscreenWindow.Run gets a callback that builds the scene, a window
 * size and the steps. What the callback makes is kept in locals and asserted on after the run has
 * returned.
 */
namespace Trovanites.Window.Tests;

[Collection("Window")]
public class PointerTests
{
    sealed class Recorder : Component, IPointerClick, IDragHandler, IScrollHandler
    {
        public readonly List<string> Told = [];
        void Tell(string what, PointerEvent e) => Told.Add($"{what} {MathF.Round(e.Position.X)} {MathF.Round(e.Position.Y)}");
        public void OnPointerClick(PointerEvent e) => Tell("click", e);
        /// <summary>
        /// The recorder hears both the drag and the click, so it gives up the click here; the
        /// expected list has none for the drag.
        /// </summary>
        public void OnBeginDrag(PointerEvent e) => e.ClickEligible = false;
        public void OnDrag(PointerEvent e) { }
        public void OnEndDrag(PointerEvent e) => Tell("drag", e);
        public void OnScroll(PointerEvent e) => Tell($"wheel {e.Wheel}", e);
    }

    /// <summary>
    /// Steps count y from the top, events from the bottom of a canvas 1920 high: 20 becomes 1900,
    /// and a drag that ends at 900 is told at 1020. Windows wider or taller than 1080x1920 must
    /// give the same numbers.
    /// </summary>
    [Theory]
    [InlineData("1080x1920")]
    [InlineData("2400x1920")]
    [InlineData("1080x2500")]
    public void Points_arrive_in_canvas_units(string size)
    {
        Recorder? recorder = null;
        OffscreenWindow.Run(() =>
        {
            var canvas = Canvas.Create("canvas", 0);
            recorder = canvas.GameObject.Add<Recorder>();
            canvas.GameObject.Add<Image>().TakesInput = true;
        }, size, "click 10 20", "click 1070 1900", "drag 500 500 700 900", "wheel 540 960 -2", "wait 0.1");
        Assert.Equal(["click 10 1900", "click 1070 20", "drag 700 1020", "wheel -2 540 960"], recorder!.Told);
    }

    [Fact]
    public void Keys_and_typed_text_arrive()
    {
        int backs = 0;
        InputField? field = null;
        // 540 960 is the middle of the canvas, where the label lies, even in a window of half its
        // size. The click must come before the typing, and Backspace takes off the last letter.
        OffscreenWindow.Run(() =>
        {
            var canvas = Canvas.Create("canvas", 0);
            var back = canvas.GameObject.Add<Image>();
            back.TakesInput = true;
            back.Color = Color.Clear;
            var label = GameObject.Rect("name", canvas.Transform).Add<Text>();
            label.Rectangle.SizeDelta = new(400, 80);
            label.TakesInput = true;
            field = label.GameObject.Add<InputField>();
            field.Label = label;
            Input.OnBack += () => backs++;
        }, "540x960", "key Escape", "click 540 960", "type Füchsin", "key Backspace", "wait 0.1");
        Assert.Equal(1, backs);
        Assert.Equal("Füchsi", field!.Text);
    }
}
