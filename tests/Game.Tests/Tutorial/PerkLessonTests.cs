/*
 * Plays the lesson of the first gold charm, either in one go or with a save and restart at a
 * chosen point. Whatever the way, the charges in stock must end at the number they began with and
 * the road must move by one.
 */
namespace Trovanites.Game.Tests;

public sealed class PerkLessonTests : RoadLessonTest
{
    static Perk Gold => PerksManager.Instance.AllPerks[0];

    /// Also for whoever has won charges before.
    [Theory]
    [InlineData("", 0)]
    [InlineData("before the merchant", 0)]
    [InlineData("in his window", 2)]
    [InlineData("while it awakes", 0)]
    public void The_first_charm_is_free(string end, int stock)
    {
        int road = StartAt(RewardType.PerkGold, "rune", "mask", "shop", "god", "death");
        // Added after StartAt, because that loads the save. A stock of 2 must still be 2 at the
        // end.
        Gold.AddInventoryCount(stock);
        // The empty case takes the last arm too, so it stops at the same window as "while it
        // awakes" but goes on without a restart.
        PlayUntil(() => end switch
        {
            "before the merchant" => Lessons.HoldsTaps,
            "in his window" => PopUpManager.Instance.GetFirstPopUp() is MerchantPopUp,
            _ => PopUpManager.Instance.GetFirstPopUp() is ActivatePerkPopUp,
        });
        if (end != "")
        {
            GameManager.Instance.SaveGame(true);
            game.Run(0.1);
            Restart();
        }
        // Read after any restart, so that only gold earned from here on counts.
        var before = TestGame.Player.Gold;
        PlayUntil(static () => Lessons.HasUnlockPerk);
        game.Run(3);
        Assert.Equal((stock, road + 1, false, false), (Gold.InventoryCount, Road, Lessons.IsTutorialRunning, TestGame.Flow.IsPause));
        if (end != "while it awakes") Assert.True(TestGame.Player.Gold > before);
    }
}
