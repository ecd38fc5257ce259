/*
 * Plays through the windows for a single mask and for the masks of one hero: enhancing, rerolling,
 * turning into dust and wearing. Give books a mask of the dog on the test server and returns the
 * client's copy, and Open shows a window, lets it settle and checks its type. The tests then tap
 * and run the game in small spans, often closing or changing a window while an action is still
 * going on. They compare the mask, the player's dust and the window afterwards, since all three
 * must agree.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class MaskWindowTests : IDisposable
{
    readonly TestGame game = new();

    static HeroData Dog => TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;
    static MasksManager Masks => MasksManager.Instance;

    public MaskWindowTests() => game.Load(isNew: true);

    public void Dispose() => game.Dispose();

    /// Of the dog, known to the server too.
    MaskData Give(RarityType rarity, int dust = 0, int enhance = 0, int reroll = 0, int spent = 0)
    {
        game.Server.Give(dust: dust, more: turn =>
        {
            var mask = turn.NewMask(rarity, TestGame.Dog, 2, Element.Ice);
            (mask.enhance, mask.reroll, mask.dust) = (enhance, reroll, spent);
            turn.BookMask(mask);
        });
        // The new mask is the last in the list once the server's answer has been taken in, which
        // has happened by the time Give of the server returns.
        return Masks.GetAllMasks()[^1];
    }

    /// <summary>
    /// Checks the exact type, so a wrong window fails here and not later at a missing button.
    /// </summary>
    T Open<T, TData>(PopUpManager.PopupWindowType type, TData data) where T : PopUp
    {
        var opened = PopUpManager.Show(type, data);
        game.Run(0.3);
        return Assert.IsType<T>((object)opened);
    }

    [Theory]
    [InlineData(9, 100, 10, 50)]
    [InlineData(0, 4, 0, 4)]
    public void Enhancing_takes_dust_up_to_the_finest_work(int level, int dust, int newLevel, int left)
    {
        var mask = Give(RarityType.Rare, dust, level);
        var info = Open<MaskInfoPopUp, MaskData>(MASK_INFO, mask);
        game.Tap(info.enhanceButton.GameObject);
        game.Run(1);
        // From level 9 the step to 10 costs 50 of the 100 dust, and the button goes because 10 is
        // the finest work. With 4 dust nothing is paid or gained, and the button stays.
        Assert.Equal((newLevel, left, newLevel < MaskData.MAX_ENHANCEMENT), (mask.EnhancementLevel, TestGame.Player.MaskDust, info.enhanceButton.GameObject.ActiveSelf));
    }

    [Fact]
    public void Each_quick_click_enhances()
    {
        var mask = Give(RarityType.Rare, 100);
        var enhance = Open<MaskInfoPopUp, MaskData>(MASK_INFO, mask).enhanceButton;
        game.Run(1);
        // Two clicks close together must count as two and not be swallowed while the first is
        // still shown: the level goes from 0 to 2.
        game.DoubleClick(enhance.GameObject, 0.3);
        game.Run(0.3);
        Assert.Equal(2, mask.EnhancementLevel);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_bonus_stays_though_its_window_has_gone(bool isClosed)
    {
        var mask = Give(RarityType.Epic, 20, enhance: 2, reroll: 2);
        // The rolled bonuses are copied, since the mask could change its own list in place and
        // would then be compared with itself.
        var (unique, rolled) = (mask.uniqueBonus, mask.rollableBonus.ToArray());
        var info = Open<MaskInfoPopUp, MaskData>(MASK_INFO, mask);
        game.Tap(info.rerollButton[MaskData.UNIQUE_LINE].GameObject);
        game.Run(0.3);
        game.Tap(((MaskStatRerollPopUp)PopUpManager.Instance.GetFirstPopUp()!).yesButton.GameObject);
        // All windows go right after the tap on yes, while the roll is still to come. The result
        // must reach the mask all the same.
        if (isClosed) PopUpManager.Instance.TerminateAllPop();
        game.Run(1.5);
        Assert.NotEqual(unique, mask.uniqueBonus);
        Assert.Equal(rolled, mask.rollableBonus);
        // The third roll costs 8 of the 20 dust. Both cases pay the same, whether or not the
        // window is there.
        Assert.Equal((3, 12), (mask.RerollCount, TestGame.Player.MaskDust));
        // What is left doesn't pay for the next level.
        if (!isClosed) Assert.Equal((true, false), (info.rerollButton[MaskData.UNIQUE_LINE].GameObject.ActiveSelf, info.enhanceButton.IsEnabled));
    }

    [Fact]
    public void Dust_is_owned_at_once_and_counted_as_it_lands()
    {
        var mask = Give(RarityType.Rare, spent: 5);
        var info = Open<MaskInfoPopUp, MaskData>(MASK_INFO, mask);
        game.Tap(info.disenchantButton.GameObject);
        game.Run(0.3);
        game.Tap(((MaskDisenchantConfirmationPopUp)PopUpManager.Instance.GetFirstPopUp()!).yesButton.GameObject);
        // Stops in the step in which the mask has gone, when its dust belongs to the player but
        // hasn't landed yet.
        game.RunUntil(() => !Masks.HasMaskData(mask.MaskId));
        // The 5 dust spent on the mask come back. They are in the player's purse already and still
        // counted as on their way, so a display can subtract them until they land.
        Assert.Equal((5, 5), (TestGame.Player.MaskDust, CurrencyManager.Instance.DustOnItsWay));
        game.Run(2);
        Assert.Equal((0, false, false), (CurrencyManager.Instance.DustOnItsWay, info.Exists(), PopUpManager.Instance.HasPopStack()));
    }

    [Fact]
    public void A_hero_wears_what_was_chosen_and_keeps_it_from_becoming_dust()
    {
        var better = Give(RarityType.Legendary);
        Assert.True(better.IsBetterThanWorn);
        var choice = Open<HeroMaskPopUp, HeroData>(HERO_MASK, Dog);
        game.Tap(choice.smallMaskGrid.TileOf(Dog.EquippedMaskId)!.GameObject);
        // The worn mask can't be chosen against itself, so the card for the choice stays hidden.
        Assert.False(choice.selectedMaskInfoItem.GameObject.ActiveSelf);
        game.Tap(choice.smallMaskGrid.TileOf(better.MaskId)!.GameObject);
        game.Run(0.3);
        game.Tap(choice.selectedMaskInfoItem.EquipButton.GameObject);
        game.Run(1);
        // The hero's data and the fighting hero each hold the mask, and both must have changed.
        Assert.Equal((better.MaskId, better), (Dog.EquippedMaskId, TestGame.Heroes.GetHeroByHeroData(Dog)!.maskData));
        Assert.Equal((false, better), (choice.selectedMaskInfoItem.GameObject.ActiveSelf, choice.equippedMaskInfoItem.PreviousMaskData));
        // What is worn can't become dust, so its details offer no such button while it is on.
        Assert.False(Open<MaskInfoPopUp, MaskData>(MASK_INFO, better).disenchantButton.IsEnabled);
    }

    [Fact]
    public void A_card_shows_a_new_bonus_though_the_window_that_rolled_it_closed_at_once()
    {
        var mask = Give(RarityType.Epic, 20);
        var choice = Open<HeroMaskPopUp, HeroData>(HERO_MASK, Dog);
        choice.SelectMask(mask);
        game.Run(0.3);
        game.Tap(choice.selectedMaskInfoItem.infoButton.GameObject);
        game.Run(0.3);
        var info = (MaskInfoPopUp)PopUpManager.Instance.GetFirstPopUp()!;
        game.Tap(info.rerollButton[0].GameObject);
        game.Run(0.3);
        game.Tap(((MaskStatRerollPopUp)PopUpManager.Instance.GetFirstPopUp()!).yesButton.GameObject);
        // Waits for the roll itself and closes the window right after it, before it has had time
        // to show the new bonus. The card beneath must not depend on that window finishing.
        game.RunUntil(() => mask.RerollCount == 1);
        info.CloseThePop();
        game.Run(1);
        Assert.Contains(mask.GetBonusLines()[0], choice.selectedMaskInfoItem.All<Text>().Select(static t => t.Value));
    }

    [Fact]
    public void The_next_mask_can_be_chosen_while_the_last_one_is_put_on()
    {
        var (first, next) = (Give(RarityType.Legendary), Give(RarityType.Epic));
        var choice = Open<HeroMaskPopUp, HeroData>(HERO_MASK, Dog);
        choice.SelectMask(first);
        game.Run(0.3);
        game.Tap(choice.selectedMaskInfoItem.EquipButton.GameObject);
        // Far shorter than putting on a mask takes, so the next choice falls into the middle of
        // it.
        game.Run(0.05);
        choice.SelectMask(next);
        game.Run(0.5);
        // The end of putting on the first mask hides the card of the choice, unless another mask
        // was chosen meanwhile. Here the card must stay and show the next one.
        Assert.Equal((first, next, true), (choice.equippedMaskInfoItem.PreviousMaskData, choice.selectedMaskInfoItem.PreviousMaskData, choice.selectedMaskInfoItem.GameObject.ActiveSelf));
    }

    [Fact]
    public void A_mask_is_no_longer_marked_as_better_once_the_worn_one_has_passed_it()
    {
        var (worn, other) = (Give(RarityType.Rare, 1000), Give(RarityType.Epic));
        Dog.EquipMask(worn.MaskId);
        var tile = Open<HeroMaskPopUp, HeroData>(HERO_MASK, Dog).smallMaskGrid.TileOf(other.MaskId)!;
        Assert.True(tile.IsMarkedBetter);
        // Enhances through the manager, past the open window, so the tile has to hear of the
        // change. No step is run before it is checked.
        for (int level = 0; level < MaskData.MAX_ENHANCEMENT; level++) Masks.EnhanceMask(1, worn);
        Assert.False(tile.IsMarkedBetter);
    }

    [Fact]
    public void A_heros_part_of_the_list_grows_with_his_masks_and_lets_them_be_chosen()
    {
        MaskData[] given = [.. Enumerable.Range(0, 5).Select(_ => Give(RarityType.Rare))];
        // The row is built on a canvas of its own, without the inventory around it, so that its
        // height and events can be tested alone.
        Canvas.Create("Test", 200).Transform.StackList(0, 900, 1056, 1800, 0, out var rows);
        var row = HeroMaskListItem.Build(rows.Transform);
        row.SetHeroMaskSetList(Dog);
        // The row needs a moment to lay out its tiles before its height means anything.
        game.Step(2);
        float before = row.HeroMaskListHeight;
        List<MaskData> chosen = [given[1]];
        row.ToggleDisenchantMode(chosen);
        // The list handed over marks its masks as chosen from the start. Meanwhile the button that
        // leads to the hero's window is disabled.
        Assert.Equal((true, false, false), (row.GetSmallMaskInfoItem(given[1].MaskId)!.IsSelected, row.GetSmallMaskInfoItem(given[2].MaskId)!.IsSelected, row.changeMaskButton.IsEnabled));
        MaskData? tapped = null;
        row.OnMaskSelected += (_, mask) => tapped = mask;
        game.Tap(row.GetSmallMaskInfoItem(given[3].MaskId)!.GameObject);
        // The row itself only reports the tap; what becomes of the choice is left to whoever
        // listens.
        Assert.Equal(given[3], tapped);

        // Of six masks, two lines become one.
        Masks.DisenchantMultipleMasks([given[1], given[2]], 0);
        row.Rearrange(MasksManager.SortType.Stat);
        game.Step();
        // Four masks are left, and the row loses 350, the height of one line. The mask that has
        // gone must have no tile any more, so asking for it gives null.
        Assert.Equal((null, before - 350), (row.GetSmallMaskInfoItem(given[1].MaskId), row.HeroMaskListHeight));
    }

    /// Objects and memory, since time depends on the machine.
    [Fact]
    public void Three_hundred_masks_cost_no_more_than_a_screenful()
    {
        game.Server.Give(more: turn =>
        {
            for (int i = 0; i < MASK_LIMIT; i++) turn.BookMask(turn.NewMask(RarityType.Rare, TestGame.Dog, i % 5, Element.Fire));
        });
        var choice = Open<HeroMaskPopUp, HeroData>(HERO_MASK, Dog);
        var tiles = choice.All<SmallMaskInfoItem>();
        Assert.InRange(tiles.Count, 16, 28);
        var scroll = choice.smallMaskGrid.GameObject.GetInParents<ScrollRect>()!;
        scroll.NormalizedPosition = 0.5f;
        // Lets the jump to the middle settle first, so that filling the tiles there isn't counted
        // with the scrolling.
        game.Step(3);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 60; i++)
        {
            // Goes in small steps from 0.5 to about 0.03, nearly the end of the list, as a finger
            // would. Each step passes some masks, so tiles have to be used again.
            scroll.NormalizedPosition = 0.5f - i * 0.008f;
            game.Step();
        }
        // An average over the 60 steps, at most 40,000 bytes each. A single step may cost more, as
        // long as the others make up for it.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 60, 0, 40_000);
        // Near the end of the list the worn mask must have a tile, which shows that the tiles
        // really moved on to other masks.
        Assert.Contains(choice.smallMaskGrid.Tiles, static t => t.MaskData!.MaskId == Dog.EquippedMaskId);
    }
}
