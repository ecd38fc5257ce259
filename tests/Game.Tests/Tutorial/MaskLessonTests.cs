/*
 * Plays the mask lessons of the road from a save that stands right before their milestone, and
 * checks what the dog wears, how far the road has come and that the player gets the game back.
 * StartAt writes and loads the save, PlayUntil follows the lesson up to a condition. The lessons
 * named in StartAt count as learnt: the first two tests leave "mask" out so that it plays, the
 * dust test leaves out "maskUpgrade" instead.
 */
namespace Trovanites.Game.Tests;

public sealed class MaskLessonTests : RoadLessonTest
{
    static HeroData Dog => TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;
    static MaskData Worn => MasksManager.Instance.GetMaskDataByMaskId(Dog.EquippedMaskId)!;

    void AssertFree()
    {
        PlayUntil(static () => !Lessons.IsTutorialRunning && !PopUpManager.Instance.HasPopStack());
        // The wait above covers lesson and windows only. Pause and held taps are checked apart, as
        // either one left on would keep the player stuck.
        Assert.Equal((false, false), (TestGame.Flow.IsPause, Lessons.HoldsTaps));
    }

    /// A found one may be worn already.
    [Theory]
    [InlineData(RarityType.Normal, true)]
    [InlineData(RarityType.Legendary, false)]
    public void The_first_mask_of_the_road_is_put_on_in_place_of_a_weaker_one(RarityType rarity, bool isWeaker)
    {
        StartAt(RewardType.TutorialMask, "rune", "shop", "maskUpgrade");
        game.Server.Give(more: turn => turn.BookMask(turn.NewMask(rarity, TestGame.Dog, 2, Element.Fire)));
        // The mask just booked is the last of the list, so its id is read from there.
        long found = MasksManager.Instance.GetAllMasks()[^1].MaskId;
        Dog.EquipMask(found);
        PlayUntil(static () => Lessons.HasFirstMask);
        // 50 is the id of the road's mask. It replaces the Normal one, while the Legendary one
        // stays on.
        Assert.Equal(isWeaker ? 50 : found, Dog.EquippedMaskId);
        AssertFree();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_mask_of_the_road_is_put_on(bool endsOnTheWay)
    {
        int road = StartAt(RewardType.TutorialMask, "rune", "shop", "maskUpgrade");
        var attack = game.Hero.AttackDamage;
        // Stops when the mask is already owned but the lesson still holds the taps. A restart here
        // must not give it twice, which the count of 1 earned mask shows below.
        PlayUntil(static () => Lessons.HoldsTaps && MasksManager.Instance.HasMaskData(50));
        if (endsOnTheWay)
        {
            GameManager.Instance.SaveGame(true);
            game.Run(1);
            Restart();
        }
        PlayUntil(static () => Lessons.HasFirstMask);
        Assert.Equal((50, road + 1, true), (Dog.EquippedMaskId, Road, game.Hero.AttackDamage > attack));
        Assert.Equal(1, StatisticsManager.Instance.GetCareerStats<long>(StatisticsManager.CareerStats.MasksEarnedL));
        AssertFree();
    }

    [Fact]
    public void The_first_dust_makes_a_mask_stronger()
    {
        StartAt(RewardType.TutorialMask, "rune", "shop", "mask");
        AssertFree();
        // The upgrade takes 5: with 4 the lesson must stay away, and with 1 more it comes and
        // leaves 0.
        game.Server.Give(dust: 4);
        TestGame.Player.AddMaskDust(0);
        game.Run(2);
        AssertFree();
        Assert.False(Lessons.HasFirstMaskUpgrade);
        game.Server.Give(dust: 1);
        TestGame.Player.AddMaskDust(0);
        PlayUntil(static () => Lessons.HasFirstMaskUpgrade);
        Assert.Equal((1, 0), (Worn.EnhancementLevel, TestGame.Player.MaskDust));
        AssertFree();
    }
}
