/*
 * Plays the hero tab as a player does, with taps, keys and waiting, and compares the row, its
 * buttons and the hero windows with the hero's data. The constructor loads a whole game, skips the
 * tutorial, waits for monsters and then pauses the battle before it opens the tab. Row and Info
 * are looked up at each use, because taps open and close windows. Time passes only through
 * game.Run and the helpers that call it, so the waits between taps are part of each test.
 */
using System.Diagnostics;
using System.Numerics;
using PopupWindowType = Trovanites.Game.PopUpManager.PopupWindowType;
using Status = Trovanites.Game.HeroUpgradeButton.Status;

namespace Trovanites.Game.Tests;

/// Plays with real taps.
public sealed class HeroTabTests : IDisposable
{
    readonly TestGame game = new();
    readonly HeroUpgradeUI tab;

    static PlayerManager Player => PlayerManager.Instance;
    HeroUpgradeUIListItem Row => tab.listItems[0];
    Hero Dog => Row.assignedHero!;
    static HeroInfoPopUp Info => (HeroInfoPopUp)PopUpManager.Instance.GetFirstPopUp()!;

    public HeroTabTests()
    {
        game.Begin();
        game.RunUntil(() => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        TutorialManager.Instance.SkipTutorial();
        game.RunUntil(() => MonstersManager.Instance.MonsterCount > 0);
        // Paused, so that the battle brings no gold and does no damage while a test counts.
        GameManager.Instance.TogglePause(true);
        tab = UIManager.Instance.GetMenuUI<HeroUpgradeUI>();
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Hero);
        game.Run(1);
    }

    public void Dispose() => game.Dispose();

    void Tap(Component target) => game.Tap(target.GameObject);

    void Escape()
    {
        game.Engine.InputSink.KeyPressed(Key.Escape);
        // Time for the window or the talent to close.
        game.Run(0.3);
    }

    int PayableLevels()
    {
        // Counts anew what the row should show: first the rest of the current level, then whole
        // levels from step 0, until the gold runs out.
        var (left, level, exp) = (Player.Gold, Dog.Level, Dog.Exp);
        while (left >= Hero.CostAt(level, exp, true)) (left, level, exp) = (left - Hero.CostAt(level, exp, true), level + 1, 0);
        return level - Dog.Level;
    }

    [Fact]
    public void A_costume_that_was_just_won_is_marked()
    {
        Assert.False(Row.infoItem.IsPlaying);
        Dog.Data.UnlockCostumeSkin(1);
        game.Run(0.2);
        Assert.True(Row.infoItem.IsPlaying);
    }

    /// One hero alone has it in his row; news show when nobody can be trained.
    [Theory]
    [InlineData(1, false, false, "")]
    [InlineData(1, true, false, "")]
    [InlineData(2, true, false, "2")]
    [InlineData(2, true, true, "2")]
    [InlineData(2, false, true, "!")]
    public void The_tabs_button_tells_who_can_be_trained_before_what_is_new(int heroes, bool hasGold, bool hasNews, string mark)
    {
        if (heroes > 1) HeroesManager.Instance.UnlockHero(HeroesManager.Instance.GetHeroDataByHeroId(TestGame.Mouse)!);
        if (hasNews) Dog.Data.UnlockCostumeSkin(1);
        // Sets the gold exactly; without it nobody can be trained, whatever the loading brought
        // in.
        Player.AddGold((hasGold ? 1e6 : 0) - Player.Gold);
        game.Run(0.2);
        var marks = UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Hero].All<FloatEffect>().Where(static m => m.IsPlaying);
        // The texts of all playing marks are joined, so a number and an exclamation mark shown
        // together would fail.
        Assert.Equal(mark, string.Concat(marks.Select(static m => m.GameObject.GetInChildren<Text>()!.Value)));
    }

    /// His row was filled while nobody saw it.
    [Fact]
    public void A_new_hero_has_no_mark_when_nothing_waits()
    {
        Assert.False(TestGame.Heroes.CheckHeroInfo(Dog.Data));
        Assert.Equal(Art.Sprite("kit/info"), Row.infoItem.Get<Image>()!.Sprite);
    }

    [Fact]
    public void The_count_of_payable_levels_stays_right_through_gains_and_purchases()
    {
        // A fixed seed, so a failure can be repeated.
        var chance = new RandomSource(3);
        for (int i = 0; i < 150; i++)
        {
            // The gains grow with the rounds, from at most 10 at the start to just under a million
            // at the end, to keep up with the prices.
            if (chance.Value < 0.5f) Player.AddGold(Math.Floor(Math.Pow(10, chance.Range(0f, 1 + i / 30f))));
            else
            {
                // Now and then switches between single steps and whole levels, so both ways of
                // buying are mixed.
                if (chance.Value < 0.1f) Tap(tab.upgradeMaxButton!);
                // News of a level would lie over the button and catch the tap.
                if (PopUpManager.Instance.GetFirstPopUp() is { } news) news.CloseThePopImmediately();
                Tap(Row.upgradeButton);
                game.Run(0.1);
            }
            Assert.Equal(PayableLevels().ToString(), Row.notificationText.Value);
            Assert.Equal(PayableLevels() > 0, Row.notificationWithText.GameObject.ActiveSelf);
        }
        // Guards against a run in which hardly anything was bought and the count was trivially
        // right.
        Assert.True(Dog.Level > 5);
    }

    /// Each of them has hundreds of steps.
    [Fact]
    public void Late_levels_are_bought_as_quickly_as_the_first()
    {
        Tap(tab.upgradeMaxButton!);
        Dog.LevelUp(2000, true);
        // Prices rise so steeply that a single level 200 further on costs more than the 150 bought
        // below.
        Player.AddGold(Hero.CostAt(Dog.Level + 200, 0, true));
        var time = Stopwatch.StartNew();
        // Clicks directly, so that the time measured is that of buying and not of simulated taps.
        for (int i = 0; i < 150; i++) Row.upgradeButton.TriggerClick();
        // 1 + 2000 from the start + 150 bought.
        Assert.Equal(2151, Dog.Level);
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 2);
    }

    /// Steps bought before, gold, whole levels wanted → look, and level and step after a tap.
    [Theory]
    [InlineData(0, 14, false, Status.DISABLED, 1, 0)]
    [InlineData(0, 15, false, Status.UPGRADE, 1, 1)]
    [InlineData(5, 9999, false, Status.LEVELUP_TALENTPOINT, 2, 0)]
    [InlineData(3, 9999, true, Status.LEVELUP_TALENTPOINT_MAX, 2, 0)]
    public void The_button_tells_what_a_tap_brings(int steps, int gold, bool wholeLevels, Status status, int level, int exp)
    {
        for (int i = 0; i < steps; i++) Dog.Upgrade();
        if (wholeLevels) Tap(tab.upgradeMaxButton!);
        // The steps above bypassed the button, so the row is filled again before it is read.
        tab.AssignHeroesToListItems();
        Player.AddGold(gold - Player.Gold);
        // The choice between steps and whole levels is kept in the preferences, 1 for whole
        // levels.
        Assert.Equal((status, wholeLevels ? 1 : 0), (Row.upgradeButton.CurrentStatus, Preferences.GetInt(HeroUpgradeUI.PREF_KEY)));
        Tap(Row.upgradeButton);
        // A level has six steps: after five a single step ends it, and after three the button for
        // whole levels buys the last three together.
        Assert.Equal((level, exp), (Dog.Level, Dog.Exp));
    }

    /// The word stays that of the coming step, and a tap tells what is missing.
    [Fact]
    public void A_step_that_is_too_dear_says_what_it_would_bring()
    {
        Player.AddGold(9999);
        // Five steps, so the coming one is the sixth and ends the level.
        for (int i = 0; i < 5; i++) Tap(Row.upgradeButton);
        Player.AddGold(-Player.Gold);
        Assert.Equal((Status.DISABLED, Language.Get("UI_HERO_LEVELUP", "game")), (Row.upgradeButton.CurrentStatus, Row.upgradeButton.titleText.Value));
        Tap(Row.upgradeButton);
        // The price at level 1 with 5 steps; with no gold left all of it is missing.
        string missing = $"Gold missing: {NumberUtils.ToGameDisplayString(FormulaCalculations.CalculateHeroCost(1, 5), true)}";
        Assert.Contains(PopUpManager.Instance.All<Text>(), w => w.GameObject.ActiveInHierarchy && w.Value == missing);
    }

    /// The news of longer chains comes between: it is read, and doesn't hold the hand up for long.
    [Fact]
    public void Fast_training_goes_on_after_longer_chains()
    {
        Player.AddGold(9999);
        Train(2.5);
        // The news must be up now, or the second round would have nothing to get past.
        Assert.True(PopUpManager.Instance.popUpRunning);
        Train(3);
        Assert.Equal((2, true), (Dog.Level, Dog.Exp > 0));

        void Train(double seconds)
        {
            for (; seconds > 0; seconds -= 0.2)
            {
                // Aims at the place and not at the button, so a window that lies over it gets the
                // tap.
                game.TapAt(Row.upgradeButton.Transform.Position);
                // Two frames are taken off for the tap itself, which makes five taps a second.
                game.Run(0.2 - 2 * TestGame.Frame);
            }
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_attack_tells_what_of_it_passes(bool isBuff)
    {
        // Read before the boost, as the row goes on showing this value beside the factor.
        string lasting = Row.damageText.Value;
        var talent = Dog.PassiveSkills.OfType<DamageIncreaseWhenNotHitPassiveSkill>().Single();
        talent.baseDamageIncreasePercentage = 2;
        if (isBuff) Dog.ApplyBuff(BuffType.DamageDog, new StatModifier(StatModifier.Type.AttackDamageIncrease, 2), 5);
        else talent.ActivateEffect();
        // An increase of 2 comes on top of the 1 he has, hence x3, whether from a buff or a
        // talent.
        Assert.Equal((NumberUtils.ToGameDisplayString(Dog.AttackDamage, true), lasting + " x3"), (Row.damageText.Value, Row.boostText.Value));
    }

    /// Without his talents he would seem to have grown weaker.
    [Fact]
    public void What_a_fallen_hero_has_is_grey_until_he_stands_again()
    {
        Dog.Die();
        Assert.Equal((Palette.Faint, Palette.Faint), (Row.damageText.Color, Row.healthText.Color));
        // Filling the row again while he is down must not bring the white back.
        tab.AssignHeroesToListItems();
        Assert.Equal(Palette.Faint, Row.damageText.Color);
        Dog.ReviveCountdownTick(false);
        Assert.Equal((Color.White, Color.White), (Row.damageText.Color, Row.healthText.Color));
    }

    /// What opened on the tree of the hero before is no matter of this one's.
    [Fact]
    public void Paging_on_while_talents_open_shows_the_next_hero_as_he_is()
    {
        var mouse = HeroesManager.Instance.GetHeroDataByHeroId(3)!;
        HeroesManager.Instance.UnlockHero(mouse);
        // Nine points each, so that both trees have talents to open when they are shown.
        Dog.LevelUp(9, true);
        HeroesManager.Instance.Heroes[1].LevelUp(9, true);
        PopUpManager.Show(PopupWindowType.HERO_INFO, Dog.Data);
        // One digit for each talent: 2 connected, 1 unlocked, 0 still closed.
        string Tree() => string.Concat(Info.passiveSkillItems.Select(static n => n.IsConnected ? 2 : n.IsUnlocked ? 1 : 0));
        game.Run(0.4);
        Info.SetData(mouse);
        // Pages there and back within one frame, while the talents are still opening.
        Info.SetData(Dog.Data);
        // The marks of what has just opened must be used up, or the opening would play again.
        Assert.DoesNotContain(true, Dog.Data.AllPassiveSkillData.Select(static t => t.TriggeredSkillUnlocked));
        game.Run(0.8);
        Info.SetData(mouse);
        game.Run(0.2);
        Assert.DoesNotContain(true, mouse.AllPassiveSkillData.Select(static t => t.TriggeredSkillUnlocked));
        game.Run(3);
        string paged = Tree();
        Info.SetData(mouse);
        game.Run(3);
        // The tree reached by paging in haste must equal the one shown after everything has
        // settled.
        Assert.Equal(Tree(), paged);

        // A last tap while it closes.
        var window = Info;
        window.CloseThePop();
        // Paging in a closing window must neither keep it on the stack nor open it again.
        window.SetData(Dog.Data);
        game.Run(0.5);
        Assert.False(PopUpManager.Instance.HasPopStack());
    }

    /// Another talent lies below the button.
    [Fact]
    public void A_double_click_closes_a_talent_and_opens_no_other()
    {
        Tap(Row.heroInfoButton);
        game.Run(2);
        Tap(Info.passiveSkillItems[0]);
        // The first click removes the button, so the second falls on what lies below.
        game.DoubleClick(Info.closeSkillInfoButton.GameObject);
        game.Run(0.5);
        Assert.False(Info.SkillInfoObject.ActiveSelf);
    }

    /// The button that raises it lies over the last one.
    [Fact]
    public void A_second_click_spends_no_talent_point()
    {
        Dog.LevelUp(99, true);
        // One point in each, so that the last talent can be raised and its button appears.
        foreach (var talent in Dog.Data.AllPassiveSkillData) Dog.Data.UpgradePassiveSkill(talent.Id);
        int spent = Dog.Data.SpentPassiveSkillPoints;
        Tap(Row.heroInfoButton);
        game.Run(2);
        game.DoubleClick(Info.passiveSkillItems[^1].GameObject, 0.8);
        // The window is open and the count unchanged: the second click hit the button before it
        // was ready to take one.
        Assert.Equal((true, spent), (Info.SkillInfoObject.ActiveSelf, Dog.Data.SpentPassiveSkillPoints));
        Tap(Info.selectedSkillLevelUpButton);
        // A later tap does spend a point, which shows that the button was there and working.
        Assert.Equal(spent + 1, Dog.Data.SpentPassiveSkillPoints);
    }

    [Fact]
    public void Talents_are_raised_connected_and_taken_back()
    {
        Dog.LevelUp(5, true);
        Tap(Row.heroInfoButton);
        // Tapped twice before the window has opened; the first and the last on the stack must
        // still be the same one.
        Tap(Row.heroInfoButton);
        game.Run(2);
        Assert.Same(Info, PopUpManager.Instance.GetLastPopUp());

        var nodes = Info.passiveSkillItems;
        // The first four of these talents are open from the start, the next four wait for
        // connections.
        Assert.Equal("11110000", string.Concat(nodes.Take(8).Select(n => n.IsUnlocked ? 1 : 0)));
        Tap(nodes[0]);
        Tap(Info.selectedSkillLevelUpButton);
        game.Run(2);
        // One point in the first talent connects and opens the third, and closes the description.
        Assert.Equal((1, true, true, false), (Dog.Data.AllPassiveSkillData[0].Level, nodes[2].IsConnected, nodes[2].IsUnlocked, Info.SkillInfoObject.ActiveSelf));

        Tap(nodes[4]);
        // A closed talent can be read but has no button to raise it.
        Assert.False(Info.selectedSkillLevelUpButton.GameObject.ActiveSelf);
        // The first escape closes only the description; the window stays for the reset below.
        Escape();
        Assert.False(Info.SkillInfoObject.ActiveSelf);

        ServerManager.Instance.ClaimRateUs(50, result => Player.AddGem(result.isSuccess ? 50 : 0));
        // The gems arrive with the server's answer, so the test waits for them.
        game.RunUntil(() => Player.Gem > 0);
        Tap(Info.resetSkillsButton);
        game.Run(0.3);
        Tap(((ResetSkillPopUp)PopUpManager.Instance.GetFirstPopUp()!).yesButton);
        game.Run(3);
        // The reset costs 10 of the 50 gems and returns all five points.
        Assert.Equal((40, 0, 5, false), (Player.Gem, Dog.Data.SpentPassiveSkillPoints, Dog.Data.PassiveSkillPoints, nodes[2].IsConnected));
        Escape();
        Assert.False(PopUpManager.Instance.HasPopStack());
    }

    /// Each new connection closes the talent, and the last one of the tree lies below its button.
    [Fact]
    public void Points_go_only_into_the_talent_that_was_chosen()
    {
        Dog.LevelUp(30, true);
        Tap(Row.heroInfoButton);
        game.Run(2);
        // The place is kept because the button vanishes with the description, while the taps go on
        // there.
        var (first, button) = (Dog.Data.AllPassiveSkillData[0], Info.selectedSkillLevelUpButton.Transform.Position);
        void TapOn(int taps)
        {
            for (int i = 0; i < taps; i++)
            {
                game.TapAt(button);
                game.Run(0.2);
            }
        }
        Tap(Info.passiveSkillItems[0]);
        TapOn(5);
        // The first tap makes a connection and closes the talent. The other four hit the place
        // where the button was and must not spend or open anything.
        Assert.Equal((1, 1, false), (first.Level, Dog.Data.SpentPassiveSkillPoints, Info.SkillInfoObject.ActiveSelf));

        game.Run(1);
        Tap(Info.passiveSkillItems[0]);
        var at = Camera.Canvas.WorldToScreen(button);
        game.Engine.InputSink.PointerPressed(at);
        // Held down, the button goes on raising until the talent is full.
        game.Run(4);
        game.Engine.InputSink.PointerReleased(at);
        TapOn(5);
        // All points spent are in this one talent, and taps on a full one leave the description
        // open.
        Assert.Equal((first.MaxLevel, first.MaxLevel, true), (first.Level, Dog.Data.SpentPassiveSkillPoints, Info.SkillInfoObject.ActiveSelf));
    }

    /// Whatever the player does, no window opens twice, stays, or blocks the next.
    [Theory]
    [InlineData(PopupWindowType.HERO_INFO)]
    [InlineData(PopupWindowType.HERO_BACKSTORY)]
    [InlineData(PopupWindowType.HERO_TALENT_RESET)]
    [InlineData(PopupWindowType.HERO_ORB_SKILL_INFO)]
    [InlineData(PopupWindowType.HERO_ORB_SKILL_UNLOCK)]
    public void Windows_survive_impatience(PopupWindowType type)
    {
        Dog.LevelUp(1, true);
        int closed = 0;
        // Once with the escape key and taps in one place, once with taps near the edge alone.
        foreach (bool byKey in (bool[])[true, false])
        {
            PopUpManager.Show(type, Dog.Data).onCloseCallback += () => closed++;
            for (int i = 0; PopUpManager.Instance.HasPopStack(); i++)
            {
                // A window that can't be left fails here instead of looping without end.
                Assert.True(i < 60, "It can't be left");
                var at = Screen.Size * (byKey ? new Vector2(0.5f, 0.14f) : new(0.5f, 0.99f));
                game.Engine.InputSink.PointerPressed(at);
                game.Engine.InputSink.PointerReleased(at);
                if (byKey) game.Engine.InputSink.KeyPressed(Key.Escape);
                // The first five rounds follow within a tenth of a second, while the window is
                // still opening; after that it gets time to settle.
                game.Run(i < 5 ? 0.02 : 0.4);
            }
            game.Run(0.5);
        }
        // Each showing reports its closing exactly once, however often it was asked to close.
        Assert.Equal((2, false), (closed, PopUpManager.Instance.popUpRunning));
    }

    [Fact]
    public void Closing_all_heroes_ends_what_was_new_about_them()
    {
        var bear = HeroesManager.Instance.GetHeroDataByHeroId(TestGame.Bear)!;
        HeroesManager.Instance.UnlockHero(bear);
        game.Run(0.2);
        Assert.True(tab.allHeroesNotification.IsPlaying);
        Tap(tab.allHeroButton);
        game.Run(0.5);
        Escape();
        // Opening the list isn't enough: the mark goes when it is closed, for the hero and for the
        // button.
        Assert.Equal((false, false), (bear.IsNew, tab.allHeroesNotification.IsPlaying));
    }
}
