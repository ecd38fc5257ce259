/*
 * Checks how buttons turn presses into clicks, holds, repeats and drags. Make puts a button on the
 * canvas and counts its clicks in the shared field clicks, and Tap presses and releases within one
 * frame. Tests that need time or movement in between call Press and Release themselves and let the
 * game run. Several also check that the button's scale returns to one, since pressing shrinks it.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

public sealed class ButtonTests : UITest
{
    int clicks;

    T Make<T>(bool pressEffect = true) where T : BaseButton, new()
    {
        var button = canvas.Button<T>("kit/button-primary", 0, 0, 300, 120);
        button.enablePressEffect = pressEffect;
        button.OnClick += () => clicks++;
        game.Step();
        return button;
    }

    void Tap(BaseButton button)
    {
        Press(button);
        Release(button);
        game.Step();
    }

    /// <summary>
    /// Without repeating, the second of two quick taps is dropped, and a tap 0.6 seconds later
    /// counts again: 1, then 2. With repeating, each tap counts: 2, then 3.
    /// </summary>
    [Theory]
    [InlineData(false, false, 1, 2)]
    [InlineData(false, true, 1, 2)]
    [InlineData(true, false, 2, 3)]
    public void Quick_taps_count_once_unless_it_repeats(bool repeats, bool pressEffect, int afterTwo, int afterPause)
    {
        var button = Make<ImageButton>(pressEffect);
        button.enableHoldAndClick = repeats;
        Tap(button);
        Tap(button);
        Assert.Equal(afterTwo, clicks);
        game.Run(0.6);
        Tap(button);
        Assert.Equal(afterPause, clicks);
    }

    [Fact]
    public void A_disabled_one_only_tells_why()
    {
        var button = Make<AlertImageButton>();
        int told = 0;
        button.OnDisableClick += _ => told++;
        button.IsEnabled = false;
        Tap(button);
        // The refused tap raises OnDisableClick once instead of OnClick.
        Assert.Equal((0, 1), (clicks, told));
    }

    [Fact]
    public void One_hidden_while_pressed_is_whole_again()
    {
        var button = Make<ImageButton>();
        Press(button);
        game.Step();
        Assert.Equal(BaseButton.SIZE_PERCENTAGE, button.Transform.LocalScale.X, 3);
        // Hiding has to undo the press, both its shrunken scale and the pending click, as the
        // release comes only after the button is back.
        button.GameObject.SetActive(false);
        button.GameObject.SetActive(true);
        Release(button);
        game.Step();
        Assert.Equal(Vector3.One, button.Transform.LocalScale);
        Assert.Equal(0, clicks);
    }

    /// At the last level that can be bought.
    [Fact]
    public void One_hidden_under_a_moving_finger_no_longer_repeats()
    {
        var button = Make<ImageButton>();
        (button.enableHoldInvoke, button.enableHoldAndClick) = (true, true);
        Press(button);
        // The finger moves 30 while it holds, which must not stop the repeats.
        game.Engine.InputSink.PointerMoved(PointOf(button) + new Vector2(0, 30));
        game.Run(1);
        Assert.True(clicks > 0);
        button.GameObject.SetActive(false);
        // The release arrives while the button is hidden. If the hold outlived that, the single
        // tap below would go on clicking during the two seconds that follow.
        Release(button);
        button.GameObject.SetActive(true);
        clicks = 0;
        Tap(button);
        game.Run(2);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// The growth takes 0.2 seconds and the press begins halfway. Held for 0.05, the button is let
    /// go before the growth would have ended; held for 0.3, after it. The scale must reach one both
    /// times, not stay at the size it had when pressed.
    /// </summary>
    [Theory]
    [InlineData(0.05)]
    [InlineData(0.3)]
    public void One_pressed_while_it_grows_grows_on(double held)
    {
        var button = Make<ImageButton>();
        button.Transform.LocalScale = new(4);
        button.Transform.ScaleTo(1, 0.2f);
        game.Run(0.1);
        Press(button);
        game.Run(held);
        Release(button);
        game.Run(0.3);
        Assert.Equal(Vector3.One, button.Transform.LocalScale);
    }

    [Fact]
    public void Holding_repeats_faster_and_faster_until_a_pop_up_opens()
    {
        var button = Make<ImageButton>();
        (button.enableHoldInvoke, button.enableHoldAndClick) = (true, true);
        Press(button);
        game.Run(1);
        int first = clicks;
        // The first second gives two to four clicks, the next two at least twelve together, which
        // is six a second.
        Assert.InRange(first, 2, 4);
        game.Run(2);
        Assert.InRange(clicks - first, 12, 26);
        // Two frames are allowed for the hold to notice the pop-up; from then on the count must
        // stand still although the finger is still down.
        PopUpManager.Instance.popUpRunning = true;
        game.Step(2);
        int then = clicks;
        game.Run(1);
        Assert.Equal(then, clicks);
        Release(button);
    }

    [Fact]
    public void A_plain_hold_is_told_and_clicks_nothing()
    {
        var button = Make<ImageButton>();
        button.enableHoldInvoke = true;
        var holds = new List<bool>();
        button.OnHold += holds.Add;
        Press(button);
        game.Run(0.4);
        Release(button);
        game.Step();
        // The hold is reported once when it begins and once when it ends, and the release after it
        // isn't taken for a click.
        Assert.Equal([true, false], holds);
        Assert.Equal(0, clicks);
        // Whoever pressed too long tries again at once.
        Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_drag_that_begins_on_it_scrolls_the_list()
    {
        var list = canvas.ScrollList(0, 500, 600, 400, out var content);
        content.SetHeight(2000);
        var button = content.TextButton("Row", 0, -900);
        button.OnClick += () => clicks++;
        game.Step();
        list.NormalizedPosition = 0.5f;
        float from = content.AnchoredPosition.Y;
        Press(button);
        game.Step();
        // The target is worked out anew for each move, so the second one lies 60 away from
        // wherever the button has been scrolled to by then.
        game.Engine.InputSink.PointerMoved(PointOf(button) + new Vector2(0, 60));
        game.Step();
        game.Engine.InputSink.PointerMoved(PointOf(button) + new Vector2(0, 60));
        game.Step();
        Release(button);
        game.Step();
        Assert.True(content.AnchoredPosition.Y > from + 30);
        // Once the press has become a drag, the release must not click the row, and its pressed
        // scale has to be gone.
        Assert.Equal(0, clicks);
        Assert.Equal(Vector3.One, button.Transform.LocalScale);
    }

    [Fact]
    public void One_that_is_shown_may_wait_before_it_works()
    {
        var button = Make<ImageButton>();
        button.GameObject.SetActive(false);
        // The delay is set while the button is hidden, so that it applies when the button is shown
        // again.
        button.delayEnabling = 0.5f;
        button.GameObject.SetActive(true);
        Tap(button);
        Assert.Equal(0, clicks);
        game.Run(0.6);
        Tap(button);
        Assert.Equal(1, clicks);
    }
}
