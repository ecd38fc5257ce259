/*
 * Drives the inventory window inside a whole running game: masks come from the test server, taps
 * go to real buttons, and time passes just when a test runs or steps the game. The constructor
 * loads a new game, Give books masks for the dog and Open shows the window and lets half a second
 * go by. The tests then look at both the window and the managers behind it, which are reached
 * through static instances. The waits between taps are part of what is tested: several tests act
 * while something is still under way, and longer or shorter waits would test something else.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class InventoryWindowTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no masks, dust or open
    /// windows pass from one game to the next through this field.
    /// </summary>
    readonly TestGame game = new();

    static HeroData Dog => TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;
    static MasksManager Masks => MasksManager.Instance;

    public InventoryWindowTests() => game.Load(isNew: true);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The look runs through 0 to 4 and starts again, so that 6 masks have the looks 0, 1, 2, 3, 4,
    /// 0. All are fire masks of the dog, which puts them in one hero's part of the list.
    /// </summary>
    void Give(int count, RarityType rarity) => game.Server.Give(more: turn =>
    {
        for (int i = 0; i < count; i++) turn.BookMask(turn.NewMask(rarity, TestGame.Dog, i % 5, Element.Fire));
    });

    /// <summary>
    /// The half second lets the window finish its first build before a test taps on it. A test that
    /// needs the unfinished window has to call Show itself.
    /// </summary>
    InventoryPopUp Open()
    {
        var opened = (InventoryPopUp)PopUpManager.Show(INVENTORY);
        game.Run(0.5);
        return opened;
    }

    static int TilesIn(Component screen) => screen.All<SmallMaskInfoItem>().Count;

    /// Objects and memory, since time depends on the machine.
    [Fact]
    public void Three_hundred_masks_open_and_sort_like_a_screenful()
    {
        // The first opening is left out of the measure, because it also pays for what is made
        // once, such as compiled methods and filled caches. The second opening is the one that
        // counts.
        var few = Open();
        few.CloseThePop();
        game.Run(0.5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Open().CloseThePop();
        long ofFew = GC.GetAllocatedBytesForCurrentThread() - before;
        game.Run(0.5);
        // Given after the small measure and before the next one, so that the cost of booking the
        // masks falls into neither.
        Give(MASK_LIMIT, RarityType.Rare);

        before = GC.GetAllocatedBytesForCurrentThread();
        var inventory = Open();
        // Tiles for the full number of masks would cost far more than four times the opening with
        // few masks, so this bound fails if the list builds them all.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4 * ofFew);
        int tiles = TilesIn(inventory);
        // The lower bound shows that a screenful was really built; the upper one that tiles don't
        // grow in number with the masks.
        Assert.InRange(tiles, 16, 32);
        game.Tap(inventory.Masks.sortButton.GameObject);
        inventory.Masks.sortButton.Choose(1);
        inventory.Masks.RearrangeMasks();
        game.Step(3);
        // After a new order the same number of tiles must serve. More of them would mean that
        // sorting builds tiles instead of filling those at hand.
        Assert.Equal(tiles, TilesIn(inventory));
    }

    [Fact]
    public void Many_masks_become_dust_at_once()
    {
        Give(6, RarityType.Epic);
        var inventory = Open();
        var masks = inventory.Masks;
        game.Tap(masks.multiDisenchantButton.GameObject);
        game.Run(0.3);
        // A tap on this mask must not add it to the choice, which shows in the button for dust
        // staying disabled.
        game.Tap(masks.GetTutorialMask()!.GameObject);
        game.Run(0.3);
        Assert.False(masks.disenchantButton.IsEnabled);
        var chosen = Masks.GetFilteredRarityMaskDataList(TestGame.Dog, RarityType.Epic)[..3];
        foreach (var mask in chosen)
        {
            game.Tap(masks.TileOf(mask)!.GameObject);
            game.Run(0.3);
        }
        // A second tap takes the third mask out of the choice again, so two of the three become
        // dust. The dog starts with one mask and gets six: 1 + 6 - 2 = 5 remain.
        game.Tap(masks.TileOf(chosen[2])!.GameObject);
        game.Run(0.3);
        game.Tap(masks.disenchantButton.GameObject);
        game.Run(2);
        Assert.Equal((5, 20), (Masks.GetAllMasks().Count(static m => m.HeroId == TestGame.Dog), TestGame.Player.MaskDust));
        // One tap looks at a mask again.
        game.Tap(masks.TileOf(chosen[2])!.GameObject);
        game.Run(0.3);
        // The choice is over by now, so the same tap that chose a mask before opens its details.
        // That it is chosen[2] proves as well that the mask taken out of the choice was spared.
        Assert.Equal(chosen[2], Assert.IsType<MaskInfoPopUp>(PopUpManager.Instance.GetFirstPopUp()).PopUpData);
    }

    /// The choice ends by itself a second after masks have become dust, and may begin again in the same moment.
    [Fact]
    public void More_masks_become_dust_at_once_after_the_first()
    {
        Give(6, RarityType.Epic);
        var masks = Open().Masks;
        game.Tap(masks.multiDisenchantButton.GameObject);
        // The range is taken once, before the loop, so the masks turned to dust on the way don't
        // shift it. The second mask is tapped half a second after the first has been sent off,
        // before the choice would end by itself.
        foreach (var mask in Masks.GetFilteredRarityMaskDataList(TestGame.Dog, RarityType.Epic)[..2])
        {
            game.Run(0.5);
            game.Tap(masks.TileOf(mask)!.GameObject);
            game.Run(0.3);
            game.Tap(masks.disenchantButton.GameObject);
        }
        // Waits for the very step in which the choice ends, so that the next tap begins a new one
        // at that moment. A fixed wait could miss it.
        game.RunUntil(() => !masks.isMultiDisenchanting);
        game.Tap(masks.multiDisenchantButton.GameObject);
        // Longer than the second after which a choice ends. If the end of the old choice were
        // still pending, it would strike the new one here and the taps below would open details
        // instead.
        game.Run(1.5);
        // The list is asked for anew, since its former first two masks are gone.
        game.Tap(masks.TileOf(Masks.GetFilteredRarityMaskDataList(TestGame.Dog, RarityType.Epic)[0])!.GameObject);
        game.Run(0.3);
        game.Tap(masks.disenchantButton.GameObject);
        game.Run(0.5);
        game.Tap(masks.TileOf(Masks.GetFilteredRarityMaskDataList(TestGame.Dog, RarityType.Epic)[0])!.GameObject);
        // Six less the two of the loop and the one after it. The last tap only chooses a mask and
        // turns nothing into dust.
        Assert.Equal(3, Masks.GetAllMasks().Count(static m => m.Rarity == RarityType.Epic));
        game.Run(3);
        // Single also checks that the window has one box for all three rounds instead of a new one
        // for each.
        Assert.True(Assert.Single(masks.All<DustBox>()).GameObject.ActiveSelf);
    }

    [Fact]
    public void A_visit_to_one_heros_masks_shows_in_the_whole_window()
    {
        foreach (var hero in TestGame.Heroes.AllHeroDatas) hero.Unlock();
        Give(2, RarityType.Epic);
        var inventory = Open();
        var rows = inventory.Masks.All<HeroMaskListItem>();
        // Opens the dog's own mask window on top, so that the inventory stays open behind it while
        // a mask goes.
        rows.First(static r => r.AssignedHeroData == Dog).changeMaskButton.TriggerClick();
        game.Run(0.5);
        Masks.DisenchantMask(Masks.GetAllMasks()[^1], 0);
        PopUpManager.Instance.GetFirstPopUp()!.CloseThePop();
        game.Run(0.5);
        // The rows were fetched before the visit, so the very same rows must have taken up the new
        // total. It stands after the slash in the text of each hero, not just in the dog's.
        Assert.All(rows, static r => Assert.EndsWith($"/{Masks.GetAllMasks().Count}", r.heroMaskCountText.Value));
        Assert.False(inventory.maskNotification.IsPlaying);
    }

    [Fact]
    public void Heroes_still_to_come_are_not_lost_by_a_look_at_the_runes()
    {
        foreach (var hero in TestGame.Heroes.AllHeroDatas) hero.Unlock();
        // Show is called directly because the half second in Open would let the list be completed.
        // After two steps some heroes are still to come, and hiding the tab then interrupts the
        // building.
        var masks = ((InventoryPopUp)PopUpManager.Show(INVENTORY)).Masks;
        game.Step(2);
        masks.GameObject.SetActive(false);
        game.Step(2);
        masks.GameObject.SetActive(true);
        game.Run(0.5);
        var rows = masks.All<HeroMaskListItem>();
        // Compares names in order, so a missing hero, a doubled one or one in the wrong place all
        // fail.
        Assert.Equal(TestGame.Heroes.AllHeroDatas.Select(static h => h.Name), rows.Select(static r => r.AssignedHeroData.Name));
    }

    [Fact]
    public void Looking_at_the_runes_ends_the_choice_and_closing_marks_all_as_seen()
    {
        Give(1, RarityType.Epic);
        var mask = Masks.GetAllMasks()[^1];
        // Set by hand, so that closing the window has a mark to take away.
        mask.IsNew = true;
        var inventory = Open();
        game.Tap(inventory.Masks.multiDisenchantButton.GameObject);
        game.Run(0.3);
        game.Tap(inventory.RuneButton.GameObject);
        game.Run(0.3);
        // First the masks, then the runes: exactly one of the two tabs is active after the change.
        Assert.Equal((false, true), (inventory.Masks.GameObject.ActiveSelf, inventory.Runes.GameObject.ActiveSelf));
        inventory.CloseThePop();
        game.Run(0.5);
        Assert.False(mask.IsNew);
    }

    /// Fused runes are missing from the slots of their heroes, whose masks are the faces on the others.
    [Fact]
    public void Masks_and_runes_follow_what_was_done_in_the_other_tab()
    {
        Give(1, RarityType.Epic);
        var (mask, runes) = (Masks.GetAllMasks()[^1], RunesManager.Instance);
        // Fills slot after slot with a rune of the colour that the mask asks for there, in the
        // shape the slot takes. The ids 1000, 1001 and so on tell the slot, so that the first can
        // be named for fusing below.
        foreach (var (i, color) in mask.runeBonuses.Index())
        {
            runes.AddRune(RunesManager.GetNewRuneData(1000 + i, color, Dog.runeSlotShapes[i], 1));
            Dog.EquipRune(i, 1000 + i);
        }
        var inventory = Open();
        // Finds the tile again at each call, since the list may have given the mask another tile
        // in the meantime.
        string Told() => inventory.Masks.TileOf(mask)!.Words();
        string before = Told();
        game.Tap(inventory.RuneButton.GameObject);
        game.Run(0.3);
        runes.AddRune(RunesManager.GetNewRuneData(2000, mask.runeBonuses[0], Dog.runeSlotShapes[0], 1));
        // Takes rune 1000 out of the first slot while the masks are hidden. The mask then lacks a
        // colour it asked for, so its tile must read differently on return.
        runes.FuseMultipleRune(new() { upgradedRunes = [2000], removedRunes = [1000], masteryUpgradedRunes = [] });
        game.Tap(inventory.All<TabBar>()[0].ButtonOf(0).GameObject);
        game.Run(0.3);
        Assert.NotEqual(before, Told());

        // Hidden pictures don't count, as the masks tab holds the same sprite on its tiles.
        bool IsOnARune() => inventory.Runes.All<Image>().Exists(picture => picture.GameObject.ActiveInHierarchy && picture.Sprite == mask.UiIconSprite);
        // Worn while the runes are hidden, so the rune tab has to catch up when it is shown again.
        Dog.EquipMask(mask.MaskId);
        game.Tap(inventory.RuneButton.GameObject);
        game.Run(0.3);
        Assert.True(IsOnARune());
    }

    [Fact]
    public void The_dust_box_goes_also_while_the_runes_are_looked_at()
    {
        Give(1, RarityType.Epic);
        var inventory = Open();
        var masks = inventory.Masks;
        // Fetched before there is any dust, so that the same box can be watched while it is shown
        // and after its tab is hidden.
        var boxes = masks.All<DustBox>();
        game.Tap(masks.multiDisenchantButton.GameObject);
        game.Run(0.3);
        game.Tap(masks.TileOf(Masks.GetAllMasks()[^1])!.GameObject);
        game.Run(0.3);
        game.Tap(masks.disenchantButton.GameObject);
        // Stops as soon as dust is in flight, which is when the box is open and the tab can be
        // left under it.
        game.RunUntil(static () => CurrencyManager.Instance.DustOnItsWay > 0);
        Assert.True(boxes[0].GameObject.ActiveSelf);
        game.Tap(inventory.RuneButton.GameObject);
        game.Run(4);
        // ActiveSelf is the box's own switch and not that of its parents. A box merely hidden
        // along with its tab would still say true, and would be there again on return.
        Assert.False(boxes[0].GameObject.ActiveSelf);
    }

    /// Both windows also open from beside the battle: for a found mask, and when there is no room for more.
    [Theory]
    [InlineData(HERO_MASK)]
    [InlineData(INVENTORY)]
    public void What_was_seen_is_no_news_in_the_tab_of_heroes(PopUpManager.PopupWindowType type)
    {
        var badge = UIManager.Instance.GetMenuUI<HeroUpgradeUI>().inventoryNotification;
        // Goes straight to the manager, as a mask found in battle would, with no window open that
        // could count it as seen.
        Masks.AddMaskFromServerReturnData(new() { id = 9000, heroId = TestGame.Dog, rollable = [], runeBonuses = [] });
        game.Run(0.2);
        Assert.True(badge.IsPlaying);
        // The window of one hero needs to be told which hero; the inventory takes no data.
        var window = type == HERO_MASK ? PopUpManager.Show(type, Dog) : PopUpManager.Show(type);
        game.Run(0.5);
        window.CloseThePop();
        game.Run(0.5);
        Assert.False(badge.IsPlaying);
    }

    /// Claim, go on, wear, close.
    [Fact]
    public void A_found_mask_is_worn_after_four_taps()
    {
        // Puts damage, elemental damage and speed into one number, so the new mask may be better
        // in any of them. Twice the damage at twice the cooldown gives the same force.
        static double Force(Hero hero) => (hero.AttackDamage * (1 + hero.ElementalDamage)).ToDouble() / hero.AttackCooldown;
        double before = Force(game.Hero);
        TestGame.Player.IncreaseUnidentifiedMask(15, true);
        game.Run(1);
        HUDUIManager.Instance.ToggleNewMaskClaimButton(on: true, animateMoveButtons: false);
        game.Run(1);
        int taps = 0;
        void Tap(Component what)
        {
            taps++;
            game.Tap(what.GameObject);
        }
        Tap(HUDUIManager.Instance.NewMaskButton);
        // The chest can't be closed before its opening has run far enough, so the test waits for
        // the flag and not for a set time.
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is OpenChestPopUp { isCancellable: true });
        var chest = PopUpManager.Instance.GetFirstPopUp()!;
        // The chest is closed by a call, yet a player would need a tap for it, so it is counted by
        // hand.
        taps++;
        chest.CloseThePop();
        game.Run(1);
        var choice = Assert.IsType<HeroMaskPopUp>(PopUpManager.Instance.GetFirstPopUp());
        Tap(choice.selectedMaskInfoItem.EquipButton);
        game.Run(1);
        Tap(choice.closeButton!);
        game.Run(1);
        Assert.Equal((4, false, true), (taps, PopUpManager.Instance.HasPopStack(), Force(game.Hero) > before));
    }
}
