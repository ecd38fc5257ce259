/*
 * Covers the progress bar and the dialog that speaks lines over a darkened ground. The bar tests
 * set Value and read back the clamped value, the fill and the colour, first without animation and
 * then with it while the clock stands still. The dialog tests tap through lines and watch when a
 * tap is accepted and how dark the ground is from frame to frame.
 */
namespace Trovanites.Game.Tests;

public sealed class BarTests : UITest
{
    [Fact]
    public void A_bar_holds_its_share_and_colour()
    {
        var bar = canvas.Bar(0, 0, 400);
        Color red = Palette.Harm, yellow = Palette.Gold, green = Palette.Good;
        // Thresholds run from high to low, and the first one that the value reaches gives the
        // colour. So 0.2 is already yellow, while 0.1 falls through to red.
        bar.barColors = [new(0.5f, green), new(0.2f, yellow), new(0, red)];
        int changes = 0;
        bar.OnValueChanged += () => changes++;
        foreach (var (value, shown, color) in ((float, float, Color)[])[(0.1f, 0.1f, red), (0.2f, 0.2f, yellow), (1.7f, 1, green), (-1, 0, red)])
        {
            bar.Value = value;
            Assert.Equal((shown, shown, color), (bar.Value, bar.bar.FillAmount, bar.bar.Color));
        }
        // Four changes came from the loop and the step to 1 is the fifth. A difference as small as
        // 0.0000005 isn't reported as a change.
        bar.Value = 1;
        bar.Value = 0.9999995f;
        Assert.Equal(5, changes);
    }

    [Fact]
    public void The_first_fill_is_at_once_and_the_next_ones_run_through_pauses()
    {
        var bar = canvas.Bar(0, 0, 400);
        (bar.enableFillAnimation, bar.Value) = (true, 0.5f);
        int filled = 0;
        bar.OnFillCompleted += () => filled++;
        game.Step();
        Assert.Equal(0.5f, bar.bar.FillAmount);
        // With the clock stopped, the fill must still be on its way after 0.15 seconds and
        // complete after 0.35. Just one completion is reported in all, so the immediate first fill
        // doesn't count.
        Clock.Scale = 0;
        bar.Value = 1;
        game.Run(0.15);
        Assert.InRange(bar.bar.FillAmount, 0.55f, 0.95f);
        game.Run(0.2);
        Assert.Equal((1, 1), (bar.bar.FillAmount, filled));
        (bar.enableFillAnimation, bar.Value) = (false, 0);
        (bar.enableFillAnimation, bar.Value) = (true, 1);
        // No frame has passed since animation was switched back on, so the fill still stands at
        // the 0 that was set without it.
        Assert.Equal(0, bar.bar.FillAmount);
        // The scale is static and would otherwise stay at zero for whatever runs next.
        Clock.Scale = 1;
    }

    [Fact]
    public void A_spoken_line_waits_for_its_tap()
    {
        var dialog = DialogManager.Build(canvas);
        game.Step();
        int read = 0;
        dialog.SetDialogBox(-750, "Hello", () => read++);
        var middle = canvas.Child(canvas.ChildCount - 1).GameObject;
        // A tap after 0.8 seconds comes too early and is ignored. At 1.8 seconds it is taken, and
        // the second tap on the same line no longer counts.
        game.Run(0.8);
        game.Tap(middle);
        Assert.Equal(0, read);
        game.Run(1);
        game.Tap(middle);
        game.Tap(middle);
        Assert.Equal(1, read);
        dialog.SetDialogBox(-750, "Again", () => read++);
        game.Run(1.1);
        game.Tap(middle);
        Assert.Equal(2, read);
    }

    /// From one line to the next it stays dark.
    [Fact]
    public void The_ground_behind_spoken_lines_never_flashes()
    {
        var dialog = DialogManager.Build(canvas);
        var ground = dialog.All<Image>()[0];
        float Dark() => ground.GameObject.ActiveInHierarchy ? ground.Color.A : 0;
        float last = 0, darkest = 0;
        int lines = 0;
        // Reading a line starts the next one from within its own callback, until three have been
        // read.
        void Speak() => dialog.SetDialogBox(-750, "Hello", () => { if (++lines < 3) Speak(); });
        Speak();
        for (double left = 7; left > 0; left -= TestGame.Frame)
        {
            if (dialog.AsksForTapAt != null) game.Tap(ground.GameObject);
            else game.Step();
            // Between two frames the darkness may change by 0.1 at most, so a ground that vanished
            // between lines would fail here.
            Assert.Equal(last, Dark(), 0.1f);
            last = Dark();
            darkest = MathF.Max(darkest, last);
        }
        Assert.Equal((3, 0.4f, 0), (lines, darkest, last));
    }
}
