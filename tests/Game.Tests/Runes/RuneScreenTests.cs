/*
 * Tests the rune screens: fusing, mastery, the inventory's grid and moving a rune between heroes.
 * Give places runes on the server's side, the tests open a window and tap as a player would, and
 * the results are read from RunesManager, from the heroes or from the tiles. The waits between the
 * taps cover window movements and the server's answers, so their order and length matter. The last
 * test needs no window: it drives RunePairs, the pairing logic, directly.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class RuneScreenTests : ShellTest
{
    static RunesManager Runes => RunesManager.Instance;
    static HeroData Dog => TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;

    /// With ids from 1001 on, all red and round.
    void Give(params int[] levels) => game.Server.Give(more: turn =>
    {
        // Level is all that differs between them, and the id follows the place in the list:
        // Give(1, 1, 2) makes 1003 the one of level 2.
        for (int i = 0; i < levels.Length; i++) turn.State.Runes.Put(new() { id = 1001 + i, level = levels[i], color = ColorType.Red, shape = ShapeType.Round });
    });

    [Fact]
    public void Fifty_runes_take_two_taps_and_the_mastery_rises_with_the_answer()
    {
        Give([.. Enumerable.Repeat(1, 50)]);
        RuneFusePopUp.Result? result = null;
        var pop = RuneFusePopUp.Open(null, r => result = r);
        game.Run(0.5);
        Tap(pop.fuseButton);
        // The windows are torn down before the answer has been handled. The fusion must still be
        // booked, but the callback of the lost window isn't called.
        PopUpManager.Instance.TerminateAllPop();
        game.Run(1);
        // Fifty runes make 25 pairs and so 25 runes of level 2. At 2 points a pair that is 50,
        // enough for mastery 2.
        Assert.Equal((25, 50, 2, true), (Runes.GetAllVisibleRuneDataList().Count, Runes.RuneMasteryExp, Runes.RuneMastery, Runes.GetAllVisibleRuneDataList().TrueForAll(static r => r.Level == 2)));
        Assert.Null(result);
    }

    /// The window is filled before it is shown.
    [Fact]
    public void Empty_slots_shine_for_which_a_rune_waits()
    {
        Give(1);
        var info = (HeroInfoPopUp)PopUpManager.Show(HERO_INFO, Dog);
        // Slots and buttons are compared in order: each round slot shines, and the others don't,
        // as the only rune is round.
        Assert.Equal(Dog.runeSlotShapes.Select(static s => s == ShapeType.Round), info.runeButtons.Select(static b => b.GameObject.GetInChildren<ShineEffect>()!.IsPlaying));
    }

    InventoryRunes OpenRunes()
    {
        var inventory = Open<InventoryPopUp>(INVENTORY);
        game.Run(0.5);
        Tap(inventory.RuneButton);
        game.Run(0.5);
        return inventory.Runes;
    }

    /// <summary>
    /// One weak rune more than the points required makes up for an odd number: 7 points would take
    /// 8 runes, which are four pairs and 8 points. The two of level 3 add to that, so the mastery
    /// surely rises.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_inventory_shows_the_new_mastery_and_is_ready_again(bool isLeftByEscape)
    {
        // Each pair of the weakest brings 2 points.
        Give([.. Enumerable.Repeat(1, CurrentGame.Content.Runes.RuneMasteryExpReq[0] + 1), 3, 3]);
        var runes = OpenRunes();
        Tap(runes.RuneFuseButton);
        game.Run(0.5);
        Tap(((RuneFusePopUp)PopUpManager.Instance.GetFirstPopUp()!).fuseButton);
        game.Run(1);
        Assert.False(runes.RuneFuseButton.IsEnabled);
        game.Run(1);
        // Too early.
        if (isLeftByEscape) Escape();
        // The panel must survive an Escape that comes before it has finished, and gives way only
        // to the one after the wait or to its own button.
        Assert.True(runes.rankUpPanel.GameObject.ActiveInHierarchy);
        game.Run(3);
        if (isLeftByEscape) Escape();
        else Tap(runes.rankUpPanel.closeRankUpButton);
        game.Run(1.5);
        Front<InventoryPopUp>();
        Assert.Equal((false, true, 2), (runes.rankUpPanel.GameObject.ActiveSelf, runes.RuneFuseButton.IsEnabled, Runes.RuneMastery));
    }

    [Fact]
    public void After_the_last_mastery_no_next_one_is_promised()
    {
        int last = CurrentGame.Content.Runes.RuneMasteryExpReq[^1];
        // The result is made up and applied directly, without a server, to reach the last mastery
        // in one step.
        Runes.FuseMultipleRune(new() { expReward = last, masteryUpgradedRunes = [], isMasteryLevelUp = true });
        var texts = OpenRunes().All<Text>().Select(static t => t.Value).ToArray();
        Assert.Contains(Language.Get("UI_MAX", "game"), texts);
        // With no further requirement the progress could read as "/ 0"; the word for the maximum
        // has to stand there instead.
        Assert.DoesNotContain(texts, static t => t.EndsWith("/ 0"));
    }

    [Fact]
    public void Few_tiles_show_many_runes()
    {
        Give([.. Enumerable.Range(1, 500)]);
        var grid = OpenRunes().grid;
        // The strongest rune comes first: 1500 has level 500 and 1001 has level 1, so they lie at
        // opposite ends of the grid.
        var (first, last) = (Runes.GetRuneDataById(1500)!, Runes.GetRuneDataById(1001)!);
        Assert.Equal((true, false), (grid.TileOf(first) != null, grid.TileOf(last) != null));
        grid.Select(last);
        game.Run(0.5);
        Assert.Equal((false, true), (grid.TileOf(first) != null, grid.TileOf(last) != null));
        // Tiles exist only for the part in view and are few compared with the 500 runes. That is
        // why TileOf gives null for a rune that is scrolled away.
        Assert.InRange(grid.All<RuneItem>().Count, 30, 72);
    }

    [Fact]
    public void Equipping_takes_the_rune_from_its_wearer_after_a_question()
    {
        Give(1, 2);
        var other = TestGame.Heroes.AllHeroDatas.First(static h => h != Dog);
        other.EquipRune(1, 1002);
        // Starts at -1 because 0 is a real slot, the very one expected at the end.
        int changed = -1;
        var pop = (RuneEquipPopUp)PopUpManager.Show(RUNE_EQUIP, new RuneEquipPopUp.Data(Dog, 0, i => changed = i));
        game.Run(0.5);
        var tile = pop.grid.TileOf(Runes.GetRuneDataById(1002)!)!;
        // On the list's ground, and beside the list.
        foreach (float y in (ReadOnlySpan<float>)[-400, 530])
        {
            Tap(tile);
            game.Run(0.3);
            Assert.True(pop.grid.Details.GameObject.ActiveSelf);
            game.TapAt(new(0, y, 0));
            Assert.False(pop.grid.Details.GameObject.ActiveSelf);
        }
        Tap(tile);
        game.Run(0.3);
        Tap(pop.equipButton);
        game.Run(0.3);
        Tap(((RuneTransferConfirmationPopUp)PopUpManager.Instance.GetFirstPopUp()!).yesButton);
        game.Run(0.5);
        // The rune has left slot 1 of the other hero, where 0 now stands for an empty slot.
        Assert.Equal((1002, 0), (Dog.EquippedRuneIds[0], other.EquippedRuneIds[1]));
        pop.CloseThePop();
        game.Run(0.3);
        Assert.Equal(0, changed);
    }

    /// The grid is filled anew while she is asked.
    [Fact]
    public void A_rune_moves_right_after_others_were_fused()
    {
        Give(1, 1, 2);
        var (other, wanted) = (TestGame.Heroes.AllHeroDatas.First(static h => h != Dog), Runes.GetRuneDataById(1003)!);
        other.EquipRune(1, wanted.RuneId);
        var pop = (RuneEquipPopUp)PopUpManager.Show(RUNE_EQUIP, new RuneEquipPopUp.Data(Dog, 0, static _ => { }));
        game.Run(0.5);
        Tap(pop.fuseButton);
        game.Run(0.5);
        Tap(Front<RuneFusePopUp>().fuseButton);
        game.RunUntil(() => PopUpManager.Instance.GetFirstPopUp() == pop);
        game.Run(0.2);
        Tap(pop.grid.TileOf(wanted)!);
        game.Run(0.2);
        Tap(pop.equipButton);
        game.Run(1);
        // The grid has lost its selection while the question is open, so the answer can't rely on
        // it: the move must still know which rune was meant.
        Assert.Null(pop.grid.Selected);
        Tap(Front<RuneTransferConfirmationPopUp>().yesButton);
        Assert.Equal(wanted.RuneId, Dog.EquippedRuneIds[0]);
    }

    [Fact]
    public void A_tap_on_a_rune_without_a_partner_changes_nothing()
    {
        Give(1, 1, 1);
        var pop = RuneFusePopUp.Open(null, static _ => { });
        game.Run(0.5);
        // 1001 and 1002 are paired from the start, and 1003 is left over. Tapping it finds no
        // partner and leaves the pair as it is. Tapping 1001 breaks the only pair, so there is
        // nothing left to fuse.
        Tap(pop.grid.TileOf(Runes.GetRuneDataById(1003)!)!);
        Assert.Equal((true, true), (pop.selectButton.IsOn, pop.fuseButton.IsEnabled));
        Tap(pop.grid.TileOf(Runes.GetRuneDataById(1001)!)!);
        Assert.Equal((false, false), (pop.selectButton.IsOn, pop.fuseButton.IsEnabled));
    }

    [Fact]
    public void A_rune_that_was_fused_away_can_no_longer_be_chosen()
    {
        Give(1, 1);
        var pop = (RuneEquipPopUp)PopUpManager.Show(RUNE_EQUIP, new RuneEquipPopUp.Data(Dog, 0, static _ => { }));
        game.Run(0.5);
        // Fetched before the fusion, since the test needs the rune afterwards to find its tile.
        var used = Runes.GetRuneDataById(1002)!;
        Tap(pop.fuseButton);
        game.Run(0.5);
        Tap(Front<RuneFusePopUp>().fuseButton);
        game.RunUntil(() => PopUpManager.Instance.GetFirstPopUp() == pop);
        game.Run(0.1);
        Tap(pop.grid.TileOf(used)!);
        Assert.Null(pop.grid.Selected);
    }

    /// What the taps leave, as numbers by rune: "?" waits for a partner, "-" isn't chosen.
    [Theory]
    [InlineData("", "", "1 1 2 2 -")]
    [InlineData("", "1", "- ? 1 1 -")]
    [InlineData("", "1 5", "- 2 1 1 2")]
    [InlineData("", "1 2", "- - 1 1 -")]
    [InlineData("2 4", "", "1 1 2 2 -")]
    [InlineData("1 2 4 5", "", "1 2 1 2 -")]
    public void Taps_pair_runes(string worn, string taps, string expected)
    {
        RuneData[] runes = [.. Enumerable.Range(1, 5).Select(static i => RunesManager.GetNewRuneData(i, ColorType.Red, ShapeType.Round, 3))];
        foreach (string id in worn.Split(' ', StringSplitOptions.RemoveEmptyEntries)) runes[int.Parse(id) - 1].EquippedHero = Dog;
        RunePairs pairs = new([[.. runes]]);
        Assert.True(pairs.SelectAll());
        // The second call returns false because there is nothing left to pair.
        Assert.False(pairs.SelectAll());
        foreach (string id in taps.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Assert.True(pairs.Toggle(runes[int.Parse(id) - 1]));
        Assert.Equal(expected, string.Join(' ', runes.Select(r => pairs.NumberOf(r) switch { null => "-", 0 => "?", var number => number.ToString() })));
        // In a mixed pair the worn rune has to be the first, never the second.
        Assert.All(pairs.Complete, static p => Assert.False(p is { rune1.EquippedHero: null, rune2.EquippedHero: not null }));
        // A pair of level 3 is worth 4 points; a rune that still waits for its partner adds
        // nothing.
        Assert.Equal(pairs.Complete.Count() * 4, pairs.Experience);
    }
}
