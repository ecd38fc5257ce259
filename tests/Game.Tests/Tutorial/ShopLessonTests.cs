/*
 * Covers the shop's two lessons: the free first chest, taken or refused, and the VIP points.
 * GoToFirstChest stops at the chest window and OpenFirstChest goes on from there to its contents,
 * so they must be called in this order. The tests then check what is kept after leaving, after a
 * restart and on a second visit.
 */
namespace Trovanites.Game.Tests;

public sealed class ShopLessonTests : RoadLessonTest
{
    static PopUp? Window => PopUpManager.Instance.GetFirstPopUp();

    void OpenShop()
    {
        game.Tap(UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Shop].GameObject);
        game.Run(1);
    }

    /// From its top.
    void DrawListSlowly()
    {
        var list = UIManager.Instance.GetMenuUI<ShopMenuUI>().Scroll.Rectangle;
        // The middle of the list across, at height 0 of its own space, turned into a screen point
        // for the pointer.
        var (hand, place) = (game.Engine.InputSink, Camera.Canvas.WorldToScreen(list.ToWorld(new(list.Rect.Center, 0))));
        hand.PointerPressed(place);
        game.Step();
        // Draws 300 in steps of 4, which makes 75 moves with a game step after each, so that the
        // list sees a slow pull and not one jump.
        for (int way = 0; way < 300; way += 4)
        {
            hand.PointerMoved(place with { Y = place.Y + way });
            game.Step();
        }
        hand.PointerReleased(place with { Y = place.Y + 300 });
        game.Run(1);
    }

    /// <summary>
    /// Answers with the milestone's place. It has a loop of its own because PlayUntil would close
    /// the chest window, and it waits until that window is at rest so that its button can be
    /// tapped.
    /// </summary>
    int GoToFirstChest()
    {
        int road = StartAt(RewardType.Shop, "rune", "mask", "god", "death", "maskUpgrade", "runeFuse");
        game.RunUntil(() =>
        {
            game.DoLesson();
            if (Window is { isCancellable: true } other and not ChestPopUp) other.CloseThePop();
            return Window is ChestPopUp { IsAnimating: false };
        });
        return road;
    }

    /// <summary>
    /// The chest window must be in front, or the cast fails. Returns once the contents are shown
    /// and may be closed.
    /// </summary>
    void OpenFirstChest()
    {
        game.Tap(((ChestPopUp)Window!).BuyButton.GameObject);
        game.RunUntil(static () => Window is OpenChestPopUp { isCancellable: true });
    }

    /// Whoever doesn't want the chest isn't kept. A guest is asked to sign in once, when he leaves.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_chest_is_free(bool isOpened)
    {
        int road = GoToFirstChest();
        Assert.Equal((true, true), (Lessons.IsTutorialRunning, TestGame.Flow.IsPause));
        int masks = MasksManager.Instance.GetAllMasks().Count;
        if (isOpened)
        {
            OpenFirstChest();
            Assert.False(Lessons.HoldsTaps);
        }
        // PlayUntil closes what is in front, the contents or the unopened chest, so both cases
        // leave the same way.
        PlayUntil(static () => Lessons is { HasUnlockShop: true, IsTutorialRunning: false });
        game.Run(1);
        Assert.Equal((road + 1, false, false, masks + (isOpened ? 1 : 0)), (Road, Lessons.IsTutorialRunning, TestGame.Flow.IsPause, MasksManager.Instance.GetAllMasks().Count));

        // The shop is still open from the lesson for the first round and is opened again at the
        // end of each. Only the first leaving may ask for the sign-in.
        for (int visit = 0; visit < 2; visit++)
        {
            UIManager.Instance.HideMenu();
            game.Run(0.5);
            Assert.Equal(visit == 0, Window is AccountSignInPopUp);
            // One window may follow another, so they are closed until none is left, or the next
            // tap on the shop would not reach it.
            while (Window is { } asked)
            {
                asked.CloseThePop();
                game.Run(0.5);
            }
            OpenShop();
        }
    }

    [Fact]
    public void Who_left_the_game_over_its_contents_is_not_told_of_it_again()
    {
        int road = GoToFirstChest();
        OpenFirstChest();
        Restart();
        // Road and lesson must be saved by the time the contents are shown, though the window was
        // never closed.
        Assert.Equal((road + 1, true), (Road, Lessons.HasUnlockShop));
        game.Run(5);
        Assert.False(Window is MilestoneAchievePopUp || Lessons.HoldsTaps);
    }

    [Fact]
    public void Who_has_VIP_points_learns_what_they_are_for()
    {
        StartAt(RewardType.PerkGold, "rune", "mask", "god", "death", "shop", "perk");
        // Ten seconds in which PlayUntil closes whatever greets the player, so that nothing covers
        // the shop button.
        double greetingsEnd = Clock.Real + 10;
        PlayUntil(() => Clock.Real > greetingsEnd);
        OpenShop();
        // Without points the shop opens without a lesson.
        Assert.False(Lessons.IsTutorialRunning);
        // The list has been moved once before the lesson comes, which must still find its way to
        // the VIP window.
        DrawListSlowly();
        UIManager.Instance.HideMenu();
        game.Run(1);
        ShopManager.Instance.AddVipPointsReward(new ShopReturnData { vipPointsReward = 1 });
        OpenShop();
        game.RunUntil(() => game.DoLesson() && Window is VipInfoPopUp);
        game.RunUntil(() => game.DoLesson() && Lessons.HasVipTutorial);
        game.Run(1);
        // The lesson gives the game back but leaves the shop open.
        Assert.Equal((false, false, true), (Lessons.IsTutorialRunning, TestGame.Flow.IsPause, UIManager.Instance.IsMenuOpen));
    }
}
