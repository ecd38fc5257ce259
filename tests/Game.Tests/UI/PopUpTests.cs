/*
 * Checks the order, closing, dark ground and taps of pop-up windows, using a bare window whose
 * settings the tests can change. Make builds one, Open hands it to the manager, and Close asks it
 * to go and lets the game run until it has. The constructor turns the manager's events into a log
 * such as "+first", "-first", "all closed", which the tests of order compare as a whole. A window
 * refuses a normal close while it is opening, so most tests run the game for a moment between Open
 * and Close.
 */
namespace Trovanites.Game.Tests;

public sealed class PopUpTests : UITest
{
    /// <summary>
    /// Opens inherited settings to the tests. Stays and MustStay are the opposites of the fields
    /// they set, so true means kept after closing and not cancellable.
    /// </summary>
    sealed class Sample : PopUp
    {
        public PopUpMethod Method { set => popUpMethod = value; }
        public bool Stays { set => destroyWhenTerminate = !value; }
        public string? Told { get; set; }
        protected override object? News => Told;
        public bool Fails;
        public bool MustStay { set => isCancellable = !value; }

        public override void callCloseCallback()
        {
            // Throws before the base method runs, so the subscribers of onCloseCallback would hear
            // nothing if the caller didn't deal with the failure.
            if (Fails) throw new InvalidOperationException("faulty");
            base.callCloseCallback();
        }
    }

    /// <summary>
    /// Seconds of game time that suffice for a window with the default method. Those that slide get
    /// 0.4 or more in the tests below.
    /// </summary>
    const double Opened = 0.1, Closed = 0.1;
    readonly List<string> log = [];

    PopUpManager Manager => PopUpManager.Instance;

    /// <summary>
    /// xUnit makes a new instance for each case, so every log starts empty.
    /// </summary>
    public PopUpTests()
    {
        Manager.OnAnyPopUpOpen += p => log.Add($"+{p.GameObject.Name}");
        Manager.OnAnyPopUpRemoved += p => log.Add($"-{p.GameObject.Name}");
        Manager.OnAllPopUpClosed += _ => log.Add("all closed");
    }

    /// <summary>
    /// The name is set on the finished object as well, since the log is compared by it.
    /// </summary>
    Sample Make(string name)
    {
        var pop = Templates.Build(() => PopUpFrame.Small<Sample>(name, static _ => { }));
        pop.GameObject.Name = name;
        return pop;
    }

    PopUp Open(string name, PopInsertType insert = PopInsertType.QUEUE) => Manager.OpenPop(Make(name), insert, null);

    /// <summary>
    /// CloseThePop may just begin an animation; the removal and the next opening are seen after the
    /// run.
    /// </summary>
    void Close(PopUp pop)
    {
        pop.CloseThePop();
        game.Run(Closed);
    }

    [Fact]
    public void What_hangs_in_a_higher_layer_stays_in_front()
    {
        var gift = Manager.OpenPop(Make("gift"), PopInsertType.IMMEDIATE, canvas);
        var offer = Open("offer", PopInsertType.IMMEDIATE);
        // The gift was given another parent, the canvas, so it stays first although the offer was
        // opened later and as immediate.
        Assert.Equal(gift, Manager.GetFirstPopUp());
        game.Run(Opened);
        Close(gift);
        Assert.Equal(offer, Manager.GetFirstPopUp());
    }

    [Theory]
    [InlineData(PopInsertType.QUEUE)]
    [InlineData(PopInsertType.IMMEDIATE)]
    public void The_ground_stays_dark_from_one_window_to_the_next(PopInsertType insert)
    {
        var first = Open("first");
        game.Run(Opened);
        game.Run(Opened);
        PopUp[] both = [first, Open("next", insert)];
        first.CloseThePop();
        for (int i = 0; i < 20; i++)
        {
            game.Step();
            // Multiplies what each visible ground lets through. One ground of alpha 0.7 leaves
            // 0.3, while two at full strength would leave 0.09, so this catches a flash of light
            // as well as doubled darkness.
            float light = both.Where(static p => p.Exists() && p.popBlackBg!.GameObject.ActiveInHierarchy).Aggregate(1f, static (l, p) => l * (1 - p.popBlackBg!.Color.A));
            Assert.Equal(0.3f, light, 0.01f);
        }
    }

    [Fact]
    public void The_ground_stays_dark_from_a_question_to_the_window_that_its_answer_opens()
    {
        var question = NativeDialog.Build("", "", "yes", null);
        var shade = question.GameObject.Get<Image>()!;
        question.Answer(true);
        for (int i = 0; i < 3; i++) game.Step();
        var next = Open("next");
        for (int i = 0; i < 20; i++)
        {
            game.Step();
            // The new window's ground must be dark from its first frames instead of fading in, and
            // the question's shade must be gone by then, or both would add up.
            Assert.InRange(next.popBlackBg!.Color.A, 0.6f, 0.7f);
            Assert.False(shade.GameObject.ActiveInHierarchy);
        }
    }

    [Fact]
    public void A_restart_leaves_no_shade_of_a_question()
    {
        var question = NativeDialog.Build("", "", "yes", null);
        var shade = question.GameObject;
        question.Answer(true);
        game.Step();
        // Kills the fade of the shade one frame after the answer, so its removal can't depend on
        // that fade reaching its end.
        Tweens.KillAll();
        game.Run(1);
        Assert.False(shade.Exists());
    }

    [Fact]
    public void News_is_told_once_and_only_while_it_is_news()
    {
        Sample Tell(string name, string news)
        {
            var made = Make(name);
            made.Told = news;
            return (Sample)Manager.OpenPop(made, PopInsertType.QUEUE, null);
        }
        var shown = Tell("shown", "a pack");
        Assert.Same(shown, Tell("again", "a pack"));
        var waiting = Tell("waiting", "an event");
        Assert.Same(waiting, Tell("again", "an event"));
        var last = Tell("last", "another event");
        var late = Tell("late", "an offer");
        game.Run(Opened);
        // Joined meanwhile.
        waiting.Told = "an event of the player's";
        Close(shown);
        game.Run(Opened);
        // The player comes back to a question of the system long after.
        PluginAgent.Instance.callDialogBox("", "", "", null, cancellable: true);
        Close(last);
        late.Told = null;
        // Dismisses the dialog, which has held back the late window. Its news is null by now, so
        // it is dropped and the log has no entry for it.
        game.Engine.InputSink.KeyPressed(Key.Escape);
        game.Run(Opened);
        Assert.Equal(["+shown", "-shown", "+last", "-last", "all closed"], log);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tap_beside_it_closes_one_that_may_go(bool mustStay)
    {
        var pop = Make("asked");
        pop.MustStay = mustStay;
        Manager.OpenPop(pop, PopInsertType.QUEUE, null);
        game.Run(Opened);
        pop.clickableOuterArea!.TriggerClick();
        game.Run(Closed);
        Assert.Equal(mustStay, Manager.HasPopStack());
    }

    /// <summary>
    /// The immediate window opens on top of the first, which stays open below and so isn't logged
    /// again later. The one inserted right after this overtakes the queued one, although it was
    /// asked for later.
    /// </summary>
    [Fact]
    public void Pop_ups_open_in_their_order()
    {
        var first = Open("first");
        var queued = Open("queued");
        var next = Open("next", PopInsertType.RIGHT_AFTER_THIS);
        var now = Open("now", PopInsertType.IMMEDIATE);
        game.Run(Opened);
        Assert.Equal(["+first", "+now"], log);
        Assert.Same(now, Manager.GetFirstPopUp());

        log.Clear();
        Manager.CloseFirstPopUp();
        game.Run(Closed);
        Assert.Equal(["-now"], log);

        Close(first);
        game.Run(Opened);
        Close(next);
        game.Run(Opened);
        Close(queued);
        Assert.Equal(["-now", "-first", "+next", "-next", "+queued", "-queued", "all closed"], log);
        Assert.False(Manager.popUpRunning);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_closing_window_takes_no_taps(bool staysForLater)
    {
        int taps = 0;
        var pop = Make("slow");
        (pop.Method, pop.Stays) = (PopUpMethod.SLIDE_UP, staysForLater);
        var button = pop.Panel.TapArea<BaseButton>(0, -200, 300, 300);
        button.OnClick += () => taps++;
        // A kept window is opened twice, because taps refused during the first closing must be
        // accepted again at the second opening.
        for (int openings = staysForLater ? 2 : 1; openings > 0; openings--)
        {
            Manager.OpenPop(pop, PopInsertType.QUEUE, null);
            game.Run(0.5);
            taps = 0;
            game.Tap(button.GameObject);
            Assert.Equal(1, taps);
            pop.CloseThePop();
            // 0.05 seconds fall in the middle of the slide, when the button can still be hit.
            game.Run(0.05);
            game.Tap(button.GameObject);
            Assert.Equal(1, taps);
            game.Run(0.5);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tap_on_the_ground_of_a_full_screen_closes_only_one_without_a_button(bool hasButton)
    {
        var pop = Templates.Build(() => PopUpFrame.FullScreen<Sample>(p => { if (hasButton) p.closeButton = p.popMain.CloseButton(470, 900); }));
        Manager.OpenPop(pop, PopInsertType.QUEUE, null);
        game.Run(1);
        game.TapAt(default);
        game.Run(1);
        Assert.Equal(hasButton, pop.Exists());
    }

    /// Many taps in one place, beside the panel: the first is on the ground below, the others meet what it has opened, or what follows a closed window.
    [Theory]
    [InlineData(0.1, false, 1)]
    [InlineData(0.45, false, 1)]
    [InlineData(0.7, false, 8)]
    [InlineData(0.1, true, 8)]
    [InlineData(0.45, true, 8)]
    public void Quick_taps_leave_what_they_have_opened_and_close_one_window_after_the_other(double pace, bool isClosing, int expected)
    {
        // Thirty taps at 0.45 seconds last 13.5 seconds and still leave the first window open, so
        // it isn't protected just for a fixed time after it appears; a pause of 0.7 seconds
        // between taps lets them close it. When the taps begin on a window that has long been
        // open, each closing brings the next one until the count reaches eight.
        int opened = 0;
        void Next()
        {
            opened++;
            // Subscribes itself to the new window, so that closing it opens another and raises the
            // count.
            Open("next", PopInsertType.IMMEDIATE).onCloseCallback += Next;
        }
        canvas.TapArea<BaseButton>().OnClick += Next;
        if (isClosing)
        {
            Next();
            game.Run(2);
        }
        for (int i = 0; i < 30 && opened < 8; i++)
        {
            game.TapAt(new(0, -900, 0));
            game.Run(pace);
        }
        Assert.Equal(expected, opened);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_faulty_end_leaves_nothing_behind(bool isWindowFaulty)
    {
        var first = Open("first");
        var waiting = Open("waiting");
        bool isTold = false;
        if (isWindowFaulty) ((Sample)first).Fails = true;
        else first.onCloseCallback += static () => throw new InvalidOperationException("faulty");
        // Subscribed after the faulty one. A plain call of all subscribers would end at the first
        // exception and leave this one untold.
        first.onCloseCallback += () => isTold = true;
        game.Run(Opened);
        Close(first);
        Assert.Contains(game.Faults, f => f.Contains("faulty"));
        game.Faults.Clear();
        Assert.True(isTold);
        Assert.False(first.Exists());
        Assert.True(waiting.GameObject.ActiveSelf);
    }

    [Fact]
    public void One_opened_while_another_closes_comes_right_after_it()
    {
        var first = Open("first");
        Open("waiting");
        // Asked for during the closing of the first, it must still come before the window that has
        // been waiting longer.
        first.onCloseCallback += () => Open("follows", PopInsertType.RIGHT_AFTER_THIS);
        game.Run(Opened);
        Close(first);
        Assert.Equal(["+first", "-first", "+follows"], log);
    }

    [Fact]
    public void Closing_all_ends_even_when_one_opens_itself_again()
    {
        var first = Open("first");
        var waiting = Open("waiting");
        int reopened = 0;
        // Opens itself again up to 1000 times. Closing all must give up long before that, yet
        // still remove the window that was waiting.
        void Again() { if (reopened++ < 1000) Open("again").onCloseCallback += Again; }
        first.onCloseCallback += Again;
        Manager.TerminateAllPop();
        Assert.True(reopened < 10);
        Assert.False(waiting.Exists());
        game.Run(Opened);
    }

    /// Nor does what follows one that is just sliding away come later.
    [Theory]
    [InlineData(PopUpMethod.SCALE)]
    [InlineData(PopUpMethod.SLIDE_UP)]
    [InlineData(PopUpMethod.DIRECT)]
    public void Closing_all_leaves_nothing_to_come(PopUpMethod method)
    {
        var first = Make("first");
        first.Method = method;
        Manager.OpenPop(first, PopInsertType.QUEUE, null);
        int told = 0;
        // Closes all from within the closing and then queues one more. The outer call must remove
        // that one too, without telling this callback a second time.
        first.onCloseCallback += () =>
        {
            told++;
            // A lesson may begin here.
            Manager.TerminateAllPop();
            Open("follows");
        };
        game.Run(Opened);
        first.CloseThePop();
        game.Step();
        Manager.TerminateAllPop();
        game.Run(1);
        Assert.Equal((1, false), (told, Manager.popUpRunning));
    }

    [Fact]
    public void A_close_during_the_opening_is_refused_but_not_one_that_cant_wait()
    {
        var pop = Open("first");
        // The window has had no frame to open in, so this close has no effect and the window still
        // exists afterwards.
        pop.CloseThePop();
        game.Run(Opened);
        Assert.True(pop.Exists());
        pop = Open("second", PopInsertType.IMMEDIATE);
        bool isTold = false;
        pop.onCloseCallback += () => isTold = true;
        pop.CloseThePopImmediately();
        // Told before any frame has passed; just the removal of the object may take longer.
        Assert.True(isTold);
        game.Run(1);
        Assert.False(pop.Exists());
    }

    [Fact]
    public void It_survives_taps_everywhere_at_any_moment()
    {
        foreach (var method in Enum.GetValues<PopUpMethod>())
            for (int frame = 0; frame < 24; frame += 3)
            {
                var pop = Make("tapped");
                pop.Method = method;
                int closed = 0;
                Manager.OpenPop(pop, PopInsertType.QUEUE, null);
                pop.onCloseCallback += () => closed++;
                // Tries eight moments from frame 0 to 21, so the taps fall before, during or after
                // the opening.
                game.Step(frame);
                game.Tap(pop.closeButton!.GameObject);
                Manager.CloseFirstPopUp();
                if (pop.Exists()) game.Tap(pop.popBlackBg!.GameObject);
                game.Run(0.4);
                // The earlier attempts may have been refused because the window was still opening.
                // Whichever one succeeds, the callback must be told exactly once.
                if (pop.Exists()) Close(pop);
                game.Run(0.4);
                Assert.Equal(1, closed);
                Assert.False(Manager.popUpRunning);
            }
    }

    [Fact]
    public void A_tap_beside_the_panel_closes_it_and_one_on_it_doesnt()
    {
        var pop = Open("first");
        game.Run(1);
        var sink = game.Engine.InputSink;
        // The order matters: the tap on the panel must leave the window open for the tap near the
        // lower edge to close.
        foreach (var (y, isOpen) in ((float, bool)[])[(960, true), (60, false)])
        {
            sink.PointerPressed(new(540, y));
            game.Step();
            sink.PointerReleased(new(540, y));
            game.Run(0.2);
            Assert.Equal(isOpen, pop.Exists());
        }
    }

    [Fact]
    public void A_kept_one_opens_again_at_its_place()
    {
        var pop = Make("kept");
        (pop.Stays, pop.Method) = (true, PopUpMethod.SLIDE_UP);
        // The second round matters: sliding away moves popMain and hides the ground, and both must
        // be restored when the same object opens again.
        for (int i = 0; i < 2; i++)
        {
            Manager.OpenPop(pop, PopInsertType.QUEUE, null);
            game.Run(0.4);
            Assert.Equal(0, pop.popMain.AnchoredPosition.Y);
            Assert.True(pop.popBlackBg!.GameObject.ActiveSelf);
            pop.CloseThePop();
            game.Run(0.4);
            Assert.False(pop.GameObject.ActiveSelf);
        }
    }

    [Fact]
    public void An_unknown_window_or_a_wrong_value_opens_nothing()
    {
        PopUpTemplates.Add();
        // ERROR doesn't take a number as its value. The request must fail before anything is
        // queued, or the manager would go on waiting for a window that never comes.
        Assert.Throws<InvalidOperationException>(() => Manager.OpenPop(PopUpManager.PopupWindowType.ERROR, 5));
        Assert.Throws<InvalidOperationException>(() => Manager.GetPopUp("NOTHING"));
        Assert.False(Manager.popUpRunning);
        game.Faults.Clear();
    }
}
