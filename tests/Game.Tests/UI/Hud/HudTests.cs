/*
 * Checks what surrounds the battle on screen: timed boosts with their tips, rising text lines,
 * side buttons, currency panels and flying VIP points. Tests call UIManager or HUDUIManager, let
 * the game run for a given time and compare positions or balances. The Places helpers turn a row
 * into a string of coordinates in the order in which the items are handed over, so a wrong order
 * fails as well as a wrong distance. Many waits are short on purpose, to catch a row that is still
 * moving.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

public sealed class HudTests : ShellTest
{
    static UIManager Screen => UIManager.Instance;
    static HUDUIManager Hud => HUDUIManager.Instance;

    /// <summary>
    /// Hidden notices are left out, and the rest keep the order of the sequence instead of being
    /// sorted by place.
    /// </summary>
    static string Places<T>(IEnumerable<T> notices, Func<Vector2, float> along) where T : Component =>
        string.Join(' ', notices.Where(static n => n.GameObject.ActiveSelf).Select(n => along(n.Rectangle.AnchoredPosition)));

    [Fact]
    public void Boosts_close_up_when_one_runs_out()
    {
        Sprite?[] pictures = [Art.Sprite("icons/gold"), Art.Sprite("icons/speed"), Art.Sprite("icons/attack"), Art.Sprite("icons/health")];
        float left = 1;
        // Only the second notice runs down: its function subtracts the frame's time at each call
        // and returns what is left. The others always report 60 seconds.
        var notices = pictures.Select((p, i) => Screen.ShowDisplayTextWithTimer("", p, i == 1 ? () => left -= Clock.Delta : static () => 60)).ToArray();
        string Row() => Places(notices, static p => p.X);
        Assert.Equal("0 120 240 360", Row());
        game.Run(4);
        Assert.Equal("0 120 240", Row());
        Screen.RemoveDisplayTextBySprite(pictures[0]);
        // The removed boost disappears at once, while the others need a moment to slide 120 to the
        // left.
        Assert.Equal("120 240", Row());
        game.Run(0.6);
        Assert.Equal("0 120", Row());

        // One that waits for its icon keeps its place and isn't given away.
        notices[2].removeDisplay = false;
        notices[2].GameObject.SetActive(false);
        game.Run(1);
        var next = Screen.ShowDisplayTextWithTimer("", pictures[0], static () => 60);
        // The new boost reuses one of the notices that have run out, not the one that is merely
        // hidden. When that one returns it still has the first place, and the new boost stands
        // third at 240.
        Assert.NotSame(notices[2], next);
        Assert.Contains(next, notices);
        notices[2].GameObject.SetActive(true);
        Assert.Equal("0 120 240", Places(new[] { notices[2], notices[3], next }, static p => p.X));
    }

    [Fact]
    public void A_tip_goes_with_its_boost()
    {
        float left = 1.5f;
        var notice = Screen.ShowDisplayTextWithTimer("tip", null, () => left -= Clock.Delta);
        game.Step();
        // The pointer is pressed and never released, so the tip is still held open when the boost
        // runs out after 1.5 seconds. A notice that is used again must not bring the old tip
        // along.
        game.Engine.InputSink.PointerPressed(Camera.Canvas.WorldToScreen(notice.button.Transform.Position));
        game.Run(1);
        Assert.True(notice.tipArrow.GameObject.ActiveInHierarchy);
        game.Run(3);
        Assert.False(notice.GameObject.ActiveSelf);
        notice.Show(static () => 60);
        Assert.False(notice.tipArrow.GameObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_click_on_a_boost_tells_what_it_does()
    {
        var notice = Screen.ShowDisplayTextWithTimer("tip", null, static () => 60);
        game.Tap(notice.button.GameObject);
        game.Run(1);
        Assert.True(notice.tipArrow.GameObject.ActiveInHierarchy);
        // The tip of a click closes by itself: it is open after one second and gone after four.
        game.Run(3);
        Assert.False(notice.tipArrow.GameObject.ActiveInHierarchy);
    }

    /// All tips stand in the same place.
    [Fact]
    public void The_next_tip_takes_the_place_of_the_last()
    {
        var notices = Enumerable.Range(0, 2).Select(static _ => Screen.ShowDisplayTextWithTimer("tip", null, static () => 60)).ToArray();
        // The later notice is tapped first, so the second tap has to put away a tip that is still
        // open.
        foreach (var tapped in notices.Reverse())
        {
            game.Tap(tapped.button.GameObject);
            game.Run(1);
            Assert.Equal([tapped], notices.Where(static n => n.tipArrow.GameObject.ActiveInHierarchy));
        }
    }

    [Fact]
    public void Lines_pile_up_and_sink()
    {
        // Heights are sorted, so the string shows which places are taken but not which line has
        // which.
        string Pile() => string.Join(' ', Screen.All<DisplayText>().Where(static l => l.GameObject.ActiveSelf).Select(static l => l.Rectangle.AnchoredPosition.Y).Order());
        for (int i = 0; i < 3; i++)
        {
            Screen.ShowDisplayText("line");
            game.Run(1);
        }
        Assert.Equal("0 60 120", Pile());
        // The first line is now about 5.6 seconds old and gone. The second, at 4.6, is still there
        // and has sunk to the bottom with the third above it.
        game.Run(2.6);
        Assert.Equal("0 60", Pile());
        game.Run(3);
        Assert.Equal("", Pile());
        int made = Screen.All<DisplayText>().Count;
        // Asking for as many lines as already exist must make no new ones, as the expired ones are
        // used again.
        for (int i = 0; i < made; i++) Screen.ShowDisplayText("line");
        Assert.Equal("0 60 120 180 240", Pile());
        Assert.Equal(made, Screen.All<DisplayText>().Count);
    }

    ImageButton[] Buttons(int count)
    {
        var buttons = new ImageButton[count];
        // The buttons are made beside the mask button, under the same parent, so their local
        // positions can be compared with its own.
        for (int i = 0; i < count; i++) buttons[i] = Hud.NewMaskButton.Transform.Parent!.Button<ImageButton>("kit/round", 0, 0, 100, 100);
        return buttons;
    }

    static string Places(IEnumerable<BaseButton> buttons) => string.Join(' ', buttons.Select(static b => Math.Round(b.Transform.LocalPosition.Y)));

    [Fact]
    public void Side_buttons_close_gaps_and_let_masks_and_presents_go_first()
    {
        var buttons = Buttons(3);
        void Show(BaseButton button, bool on) => Hud.AddOrRemoveButtonFromList(button, on, isLeft: true);
        foreach (var button in buttons) Show(button, true);
        // Showing a button that is already in the list must not give it a second place; the row
        // keeps its steps of 115.
        Show(buttons[0], true);
        Assert.Equal("-250 -365 -480", Places(buttons));

        Hud.ToggleNewMaskClaimButton(on: true);
        game.Run(0.05);
        // Also while the others are still on their way.
        var late = Buttons(1)[0];
        Show(late, true);
        // Hiding twice must be harmless too, even in the middle of the slide that the mask button
        // set off.
        Show(buttons[1], false);
        Show(buttons[1], false);
        game.Run(0.2);
        // The mask button takes the top at -248 and the others begin at -361, still 115 apart.
        // Without it they move back up to -250.
        Assert.Equal("-248 -361 -476 -591", Places([Hud.NewMaskButton, buttons[0], buttons[2], late]));
        Hud.ToggleNewMaskClaimButton(on: false);
        game.Run(0.2);
        Assert.Equal("-250 -365 -480", Places([buttons[0], buttons[2], late]));

        // So does a present that waits.
        Hud.TogglePreregRewardsButton(true);
        game.Run(0.2);
        Assert.Equal("-361 -476 -591", Places([buttons[0], buttons[2], late]));
    }

    [Fact]
    public void The_first_event_hangs_under_the_golden_cat()
    {
        var buttons = Buttons(3);
        foreach (var button in buttons[..2]) Hud.AddOrRemoveButtonFromList(button, isVisible: true, isLeft: false);
        buttons[2].Transform.LocalPosition = new(0, -300, 0);
        Hud.goldBoostButton = buttons[2];
        game.Run(0.2);
        // Handing over the gold button moves nothing yet. The removal below lays out the row anew,
        // and its first place is then 115 under that button: -300 - 115 = -415.
        Assert.Equal("-259 -374", Places(buttons[..2]));
        Hud.AddOrRemoveButtonFromList(buttons[0], isVisible: false, isLeft: false);
        game.Run(0.2);
        Assert.Equal("-415", Places([buttons[1]]));
    }

    [Fact]
    public void Found_masks_are_looked_at_all_at_once()
    {
        // The notice needs 20 waiting masks; at 19 only the button is asked for.
        foreach (int waiting in (int[])[19, 20])
        {
            Player.UnidentifiedMasks = waiting;
            Hud.ToggleNewMaskClaimButton(on: true);
            game.Run(0.3);
            Assert.Equal(waiting == 20, Hud.IsMaskNoticeShown);
        }
        Hud.HideSideHUD();
        game.Run(0.4);
        Assert.False(Hud.IsMaskNoticeShown);
        Hud.ShowSideHUD();
        game.Run(0.4);
        Assert.True(Hud.IsMaskNoticeShown);
        // The menu is shut as soon as it opens.
        Hud.HideSideHUD();
        // The side is shown again after 0.1 seconds, before the hiding had the 0.4 it was given
        // above. The notice must come back all the same.
        game.Run(0.1);
        Hud.ShowSideHUD();
        game.Run(0.4);
        Assert.True(Hud.IsMaskNoticeShown);

        int owned = MasksManager.Instance.GetAllMasks().Count;
        Tap(Hud.NewMaskButton);
        game.Run(0.5);
        // How many masks one tap reveals is read from the collection, not assumed; the same number
        // must leave the waiting ones.
        int found = MasksManager.Instance.GetAllMasks().Count - owned;
        Assert.True(found > 0);
        Assert.Equal((20 - found, false, false), (Player.UnidentifiedMasks, Hud.NewMaskButton.GameObject.ActiveSelf, Hud.IsMaskNoticeShown));

        PopUpManager.Instance.TerminateAllPop();
        Player.UnidentifiedMasks = 3;
        Hud.ToggleNewMaskClaimButton(on: true);
        game.Run(0.3);
        Tap(Hud.NewMaskButton);
        // One more drops before the answer.
        Player.UnidentifiedMasks++;
        game.Run(0.5);
        // The answer takes away the three masks it was asked about and doesn't set the count to
        // zero. Of four, one remains and keeps the button visible.
        Assert.Equal((1, true), (Player.UnidentifiedMasks, Hud.NewMaskButton.GameObject.ActiveSelf));
    }

    [Theory]
    [InlineData(ItemType.Gems, 25, 0, 0)]
    [InlineData(ItemType.MaskDust, 0, 25, 0)]
    [InlineData(ItemType.Token, 0, 0, 25)]
    [InlineData(ItemType.Runes, 0, 0, 0)]
    public void Goods_fly_into_a_panel_that_stays_for_the_last_of_them(ItemType type, int gems, int dust, int tokens)
    {
        SideCurrencyPanel[] panels = [Screen.gemPanel, Screen.dustPanel, Screen.tokenPanel];
        for (int i = 0; i < 2; i++)
        {
            Screen.ShowSideCurrencyPanel(type, Vector3.Zero, 25);
            game.Run(2.5);
        }
        Assert.Equal((2 * gems, 2 * dust, 2 * tokens), (Player.Gem, Player.MaskDust, Player.FateToken));
        // Two loads of 25 were sent 2.5 seconds apart. After the second the panel is still open,
        // and it closes within another 1.2 seconds.
        Assert.Equal(gems + dust + tokens > 0 ? 1 : 0, panels.Count(static p => p.IsShown));
        game.Run(1.2);
        Assert.DoesNotContain(panels, static p => p.IsShown);
    }

    /// Points and size of the reward → pieces that fly.
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(2, 0, 2)]
    [InlineData(10, 0, 3)]
    [InlineData(10, 1, 9)]
    [InlineData(10, 2, 10)]
    public void Vip_points_fly_to_the_shop(int points, int index, int pieces)
    {
        int landed = 0;
        UIManager.VipPointAnimation(new() { vipPointsReward = points }, Vector3.Zero, Vector3.One, index, () => landed++, true);
        game.Run(1);
        UIManager.VipPointAnimation(new() { vipPointsReward = points }, Vector3.Zero, Vector3.One, index, () => landed++, false);
        game.Run(2);
        // Both values of the last argument must land the same number of pieces, one callback for
        // each.
        Assert.Equal(2 * pieces, landed);

        Screen.PlayGetVipPointEffect(Vector3.Zero, new() { vipPointsReward = points }, index);
        game.Run(2);
        // The full reward is credited however few pieces fly: 10 points at index 0 arrive as 10,
        // not 3. The two animations before have added nothing to the balance.
        Assert.Equal(points, ShopManager.Instance.VipPoints);
    }
}
