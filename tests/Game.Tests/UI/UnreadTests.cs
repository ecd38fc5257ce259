/*
 * Plays a hurried player who keeps clicking one spot while a window opens under the pointer, and
 * checks that nothing valuable is lost by it. For each window type the test opens it once to note
 * where its buttons are, then closes it. For each of those places it covers the screen with an
 * opener, clicks there repeatedly, and compares `Goods` from just after the opening with `Goods`
 * at the end. Losses are gathered over the whole run and reported together.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

/// Hands that go on clicking where a click has just opened a window.
public sealed class UnreadTests : IDisposable
{
    readonly TestGame game = TestGame.Started(60, 1);

    static God God => GodsManager.Instance.GetGodList[1];

    /// <summary>
    /// The god is reset before the levels are added, so that they count from his reset state and
    /// not from what `Samples.Equip` left.
    /// </summary>
    public UnreadTests()
    {
        Samples.Equip(game.Server);
        God.PrestigeReset();
        God.LevelUp(GOD_START_UNLOCK_TALENT_LEVEL);
    }

    public void Dispose() => game.Dispose();

    /// What nobody gives away unread.
    static long[] Goods()
    {
        var player = PlayerManager.Instance;
        // Compared position by position, where only a fall counts as a loss. Prestige and the
        // waiting tier are therefore written as 1 while untouched, and turn to 0 when a click has
        // moved them.
        return [player.Gem, player.MaskDust, player.Souls, MasksManager.Instance.GetAllMasks().Count(), RunesManager.Instance.GetAllRuneDataList().Count(),
            HeroesManager.Instance.AllHeroDatas.Sum(static h => h.SpentPassiveSkillPoints), player.Prestige == 1 ? 1 : 0, God.WaitingTier == 0 ? 1 : 0];
    }

    static Vector2[] Places()
    {
        List<BaseButton> buttons = [];
        PopUpManager.Instance.GetFirstPopUp()?.GameObject.GetInChildren(buttons);
        // Takes the centres of buttons that are in effect and on the screen, one for each square
        // of 40 pixels. Centres at (85, 130) and (100, 150) both fall into square (2, 3), so only
        // the first is tried.
        return [.. buttons.Where(static b => b.IsInEffect && b.Transform.Scale.X > 0).Select(static b => Camera.Canvas.WorldToScreen(b.Transform.ToWorld(new(b.Rectangle.Rect.Center, 0))))
            .Where(static p => new Rect(0, 0, Screen.Size.X, Screen.Size.Y).Contains(p)).DistinctBy(static p => ((int)p.X / 40, (int)p.Y / 40))];
    }

    void CloseAll()
    {
        Scenes.Find<NativeDialog>()?.Answer(false);
        while (Scenes.Find<PromotionPage>() is { } page) game.Tap(page.closeButton.GameObject);
        // Runs at least once and at most five times, because closing one window can open another.
        for (int i = 0; i == 0 || i < 5 && PopUpManager.Instance.HasPopStack(true); i++)
        {
            PopUpManager.Instance.TerminateAllPop();
            game.Run(0.5);
        }
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(0.7)]
    public void Nothing_is_paid_by_clicks_that_only_go_on(double apart)
    {
        List<string> paid = [];
        foreach (var type in Enum.GetValues<PopUpManager.PopupWindowType>())
        {
            Samples.Open(type);
            game.Run(2);
            var places = Places();
            CloseAll();
            foreach (var place in places)
            {
                var canvas = Canvas.Create("Opener", 500);
                var opener = canvas.Transform.TapArea<BaseButton>();
                long[]? before = null;
                // `before` is read after the window is opened, so that whatever the sample itself
                // changes is not taken for a loss.
                opener.OnClick += () =>
                {
                    canvas.GameObject.Destroy();
                    Samples.Open(type);
                    before = Goods();
                };
                game.Run(1.3);
                // A fourth slow click would insist.
                for (double left = 2; left > 0; left -= apart)
                {
                    // Press and release together take `apart` seconds. In two seconds that makes 7
                    // clicks at 0.3 and 3 at 0.7, and the first of them is spent on the opener.
                    game.Engine.InputSink.PointerPressed(place);
                    game.Run(0.05);
                    game.Engine.InputSink.PointerReleased(place);
                    game.Run(apart - 0.05);
                }
                // Answers still under way could change the goods, so they are awaited and then
                // given time to reach the game.
                game.Server.WaitIdle();
                game.Run(0.5);
                var after = Goods();
                // Null here means that the first click never reached the opener, and the
                // comparison would prove nothing.
                Assert.NotNull(before);
                if (after.Zip(before).Any(static g => g.First < g.Second)) paid.Add($"{type} {place}: {string.Join(' ', before)} -> {string.Join(' ', after)}");
                CloseAll();
            }
        }
        // This player's road has ended already.
        game.Faults.RemoveAll(static f => f.Contains(nameof(PopUpManager.PopupWindowType.MILESTONE_ACHIEVE)));
        Assert.True(paid.Count == 0, string.Join('\n', paid));
    }
}
