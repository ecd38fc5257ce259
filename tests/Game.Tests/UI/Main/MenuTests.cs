/*
 * Drives the main menu panel with simulated taps, drags and keys in a running game, then checks
 * its height, the page it shows and the events it raises. The helpers at the top read that state
 * from UIManager.Instance. Input goes in through the input sink or a tap helper, and the game then
 * runs on so that movement settles before exact heights are compared. Drag is the shared gesture;
 * the test of a list that loses the panel builds its own, because it switches dragging off with
 * the finger still down.
 */
using System.Numerics;
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game.Tests;

public sealed class MenuTests : ShellTest
{
    static UIManager Screen => UIManager.Instance;
    /// <summary>
    /// Reads the position of the rectangle itself, so a panel that stops halfway fails a test even
    /// when IsMenuOpen is already right.
    /// </summary>
    static float Height => ((InputDetector)Screen.MenuDrag).menuRectTransform.AnchoredPosition.Y;
    static MenuButton Tab(MenuType type) => Screen.MenuButtons[(int)type];
    /// <summary>
    /// Joins the active pages in enum order. Two pages active at once would give "Hero God", so
    /// comparing with a single name also proves that the others are hidden.
    /// </summary>
    static string Shown => string.Join(' ', Enum.GetValues<MenuType>().Where(static t => Screen.GetMenuUIByIndex((int)t)!.IsMenuActive));

    /// <summary>
    /// The 0.6 seconds let the panel come to rest; callers compare Height with the exact end
    /// positions right after.
    /// </summary>
    void TapTab(MenuType type)
    {
        Tap(Tab(type));
        game.Run(0.6);
    }

    /// <summary>
    /// A second separate tap on the tab of the open page closes the panel, as the next test shows.
    /// The second click of a double click must not count as such a tap, neither on the HUD button
    /// nor on a tab that switches the page.
    /// </summary>
    [Fact]
    public void A_double_click_leaves_open_what_it_opens()
    {
        game.DoubleClick(HUDUIManager.Instance.MenuButton.GameObject);
        game.Run(0.6);
        Assert.True(HUDUIManager.Instance.IsMenuOpen);
        Escape();
        TapTab(MenuType.Hero);
        game.DoubleClick(Tab(MenuType.God).GameObject);
        game.Run(0.6);
        Assert.Equal((Screen.MenuOpenedAnchorPositionY, "God"), (Height, Shown));
    }

    [Fact]
    public void Tabs_open_switch_and_close_the_panel()
    {
        var events = new List<string>();
        Screen.OnMenuOpen += () => events.Add("open");
        Screen.OnMenuClose += () => events.Add("close");
        float open = Screen.MenuOpenedAnchorPositionY, closed = UIManager.MenuClosedAnchorPositionY;
        // The heroes wait behind the closed panel.
        Assert.Equal((closed, "Hero"), (Height, Shown));
        TapTab(MenuType.Hero);
        Assert.Equal((open, "Hero"), (Height, Shown));
        TapTab(MenuType.God);
        Assert.Equal((open, "God"), (Height, Shown));
        // Shop is still locked at this stage, so the tap changes neither page nor height and adds
        // no event.
        TapTab(MenuType.Shop);
        Assert.Equal((open, "God"), (Height, Shown));
        TapTab(MenuType.God);
        Assert.Equal((closed, "God"), (Height, Shown));
        TapTab(MenuType.God);
        Escape();
        game.Run(0.5);
        // Switching from Hero to God raises open again without a close between. The five events
        // are Hero open, God open, God close, God open and the close by Escape.
        Assert.Equal((closed, "open open close open close"), (Height, string.Join(' ', events)));
    }

    /// Fighters, their shots and bursts, also when a hand drags the panel down.
    [Fact]
    public void Only_cards_stand_above_the_open_panel()
    {
        float Seen(Transform what) => what.GameObject.GetInParents<CanvasGroup>()!.Alpha;
        // One fighter and the root of the effects stand for everything that must fade; each takes
        // its alpha from the nearest CanvasGroup above it.
        void AllAre(float alpha) => Assert.Equal((alpha, alpha), (Seen(TestGame.Heroes.Heroes[0].Transform), Seen(EffectPool.Root)));
        AllAre(1);
        TapTab(MenuType.Hero);
        AllAre(0);
        var grip = Camera.Canvas.WorldToScreen(Tab(MenuType.God).Transform.Position);
        game.Engine.InputSink.PointerPressed(grip);
        game.Step();
        // Seven moves of one frame each, from 30 to 630 downwards. The pointer is not released, so
        // the alpha must return during the drag and not just after the panel has closed.
        for (int way = 30; way <= 630; way += 100)
        {
            game.Engine.InputSink.PointerMoved(grip - new Vector2(0, way));
            game.Step();
        }
        AllAre(1);
    }

    [Fact]
    public void A_held_escape_goes_back_once()
    {
        Open<SettingsPopUp>(PopUpManager.PopupWindowType.SETTINGS);
        Open<CreditsPopUp>(PopUpManager.PopupWindowType.CREDITS);
        for (int i = 0; i < 20; i++)
        {
            // The first press is a real one and the other 19 are key repeats, two seconds in all.
            // If repeats counted, Settings would close after Credits.
            game.Engine.InputSink.KeyPressed(Key.Escape, repeats: i > 0);
            game.Run(0.1);
        }
        Front<SettingsPopUp>();
    }

    [Fact]
    public void Escape_closes_the_list_at_the_upper_left_first()
    {
        Tap(HUDUIManager.Instance.All<ImageButton>().First(static b => b.Get<Image>()!.Sprite == Art.Sprite("icons/menu")));
        game.Run(0.3);
        Assert.True(HUDUIManager.Instance.menuDialogue.GameObject.ActiveSelf);
        Escape();
        // One Escape may do one thing: it closes the list and must not also bring up a dialog.
        Assert.Equal((false, false), (HUDUIManager.Instance.menuDialogue.GameObject.ActiveSelf, PluginAgent.Instance.HasDialog));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Escape_between_two_windows_asks_before_the_next_but_leaves_greetings_alone(bool isGreeting)
    {
        game.RunUntil(() => GameManager.Instance.IsGreeting == isGreeting);
        Open<SettingsPopUp>(PopUpManager.PopupWindowType.SETTINGS);
        // The delay opens a gap between the two windows. The first Escape closes Settings, and the
        // second arrives while Credits is still waiting.
        PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CREDITS).delayOpenDuration = 0.8f;
        Escape();
        Escape();
        Assert.Equal(!isGreeting, PluginAgent.Instance.HasDialog);
        game.Run(0.5);
        // Outside the greeting the dialog holds Credits back, so no window has appeared yet.
        // During the greeting there is no dialog and Credits comes without hindrance.
        Assert.Equal(isGreeting, PopUpManager.Instance.HasAnyPopAppear());
        if (!isGreeting) Escape();
        Assert.False(PluginAgent.Instance.HasDialog);
        Assert.True(Front<CreditsPopUp>().GameObject.ActiveSelf);
        Escape();
        Assert.False(PopUpManager.Instance.HasPopStack());
    }

    [Theory]
    [InlineData(14, 0, "Hero God")]
    [InlineData(15, 0, "Hero God Shop")]
    [InlineData(17, 0, "Perk Hero God Shop")]
    [InlineData(25, 0, "Perk Hero God Pet Shop")]
    [InlineData(50, 0, "Perk Hero God Artifact Pet Shop")]
    [InlineData(2, 1, "Perk Hero God Artifact Pet Shop")]
    public void Tabs_unlock_by_stage_until_the_first_prestige(int stage, int prestige, string unlocked)
    {
        Player.Prestige = prestige;
        // Adds the difference to the current stage, so that the player ends exactly on the stage
        // of the row. Stages 14 and 15 lie on both sides of the Shop's threshold, while the last
        // row shows that one prestige unlocks all tabs even at stage 2.
        Player.IncreaseStages(stage - Player.Stage, 0, 0, true);
        Assert.Equal(unlocked, string.Join(' ', Screen.MenuButtons.Where(static b => !b.IsLock).Select(static b => b.menuType)));
    }

    /// <summary>
    /// Distance and speed both count. 200 in 0.1 seconds opens the panel while the longer 470 in
    /// 0.5 seconds doesn't, so distance alone can't decide. 120 in 0.1 seconds is faster than 530
    /// in 0.5 but leaves it closed, so speed alone can't either. Positive ways lead up.
    /// </summary>
    [Theory]
    [InlineData(false, 200, 0.1, true)]
    [InlineData(false, 120, 0.1, false)]
    [InlineData(false, 530, 0.5, true)]
    [InlineData(false, 470, 0.5, false)]
    [InlineData(true, -200, 0.1, false)]
    [InlineData(true, -120, 0.1, true)]
    [InlineData(true, -1100, 0.5, false)]
    public void The_panel_follows_the_finger(bool isOpen, float way, double seconds, bool opens)
    {
        if (isOpen) TapTab(MenuType.Hero);
        // The same drag is made twice: with dragging disabled it must change nothing, and once
        // enabled it must give the result of the row.
        Screen.EnableMenuDrag(false);
        Drag(way, seconds);
        Assert.Equal(isOpen, Screen.IsMenuOpen);
        Screen.EnableMenuDrag(true);
        Drag(way, seconds);
        Assert.Equal((opens, opens ? Screen.MenuOpenedAnchorPositionY : UIManager.MenuClosedAnchorPositionY), (Screen.IsMenuOpen, Height));
    }

    [Fact]
    public void It_also_follows_a_drag_that_begins_on_a_button_of_a_tab()
    {
        foreach (var type in (MenuType[])[MenuType.Hero, MenuType.God])
        {
            Tab(type).ToggleLock(false);
            List<BaseButton> buttons = [];
            Screen.GetMenuUIByIndex((int)type)!.GameObject.GetInChildren(buttons);
            // Buttons of the same name count as one kind, and one of each kind is tried. The panel
            // is opened again before each drag because the one before has closed it.
            foreach (var button in buttons.Where(static b => b.GameObject.ActiveInHierarchy).DistinctBy(static b => b.GameObject.Name))
            {
                if (!Screen.IsMenuOpen) TapTab(type);
                Drag(-700, 0.5, button);
                Assert.False(Screen.IsMenuOpen, $"{button.GameObject} held it up");
            }
        }
    }

    /// A burst may begin while the finger is on it.
    [Fact]
    public void A_list_that_lost_the_panel_takes_it_from_where_the_next_drag_begins()
    {
        Tab(MenuType.Shop).ToggleLock(false);
        TapTab(MenuType.Shop);
        var hand = game.Engine.InputSink;
        var middle = Screen.GetMenuUI<ShopMenuUI>().Scroll.Transform;
        // Pulls down by 60 in ten frames, starting at the given offset from the middle of the
        // list. When isLost, dragging is disabled before the release, so the list loses the panel
        // in the middle of the gesture.
        void Pull(float from, bool isLost)
        {
            var place = Camera.Canvas.WorldToScreen(middle.ToWorld(new(middle.Rectangle.Rect.Center, 0))) + new Vector2(0, from);
            hand.PointerPressed(place);
            for (int i = 1; i <= 10; i++)
            {
                game.Step();
                hand.PointerMoved(place - new Vector2(0, 6 * i));
            }
            game.Step();
            if (isLost) Screen.EnableMenuDrag(false);
            else Assert.InRange(Height, Screen.MenuOpenedAnchorPositionY - 100, Screen.MenuOpenedAnchorPositionY - 1);
            hand.PointerReleased(place);
            game.Run(1);
            Screen.EnableMenuDrag(true);
        }
        // The two pulls begin 300 apart. A start remembered from the first would put the panel far
        // outside the 100 that the second pull allows.
        Pull(150, isLost: true);
        Pull(-150, isLost: false);
    }

    /// Begins on a tab's button unless told otherwise.
    void Drag(float way, double seconds, BaseButton? from = null)
    {
        var (hand, button) = (game.Engine.InputSink, from ?? Tab(MenuType.God));
        var pressed = Camera.Canvas.WorldToScreen(button.Transform.ToWorld(new(button.Rectangle.Rect.Center, 0)));
        hand.PointerPressed(pressed);
        game.Step();
        // One less than the number of frames, because the loop below also makes a move for zero.
        // It is a divisor there, so the duration must span at least two frames.
        int frames = (int)Math.Round(seconds / TestGame.Frame) - 1;
        // Where a drag begins counts, not where the button was pressed.
        var begin = pressed with { Y = pressed.Y + 30 * MathF.Sign(way) };
        for (int i = 0; i <= frames; i++)
        {
            hand.PointerMoved(begin with { Y = begin.Y + way * i / frames });
            game.Step();
        }
        hand.PointerReleased(begin with { Y = begin.Y + way });
        game.Run(1);
    }
}
