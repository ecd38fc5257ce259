/*
 * Checks the collection window, where each hero has a row of mask sets, and the sets behind it:
 * their texts, their completion, the carving of missing masks and the windows that celebrate a
 * full set. The constructor loads a new game and unlocks all heroes, so that every row can be
 * used. Tests fill sets directly through the dog's data or pay with dust given by the server, then
 * open the window and tap in its first row, the dog's. Windows that follow one another are
 * recorded by closing the front one again and again.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class MaskCollectionTests : IDisposable
{
    readonly TestGame game = new();

    static HeroData Dog => TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;

    public MaskCollectionTests()
    {
        game.Load(isNew: true);
        foreach (var hero in TestGame.Heroes.AllHeroDatas) hero.Unlock();
    }

    public void Dispose() => game.Dispose();

    MaskCollectionPopUp Open()
    {
        var opened = (MaskCollectionPopUp)PopUpManager.Show(MASK_COLLECTION);
        game.Run(0.3);
        return opened;
    }

    [Theory]
    [InlineData(0, "All five", "All five masks", "Collect the dog's five masks", "+50% team damage and health")]
    [InlineData(3, "Sparrowhound set", "Sparrowhound set complete", "Collect Sparrowhound in all elements", "+50% gold from monsters")]
    [InlineData(10, "All five", "All five masks", "Collect the dog's five masks", "+100% team damage and health, and +20% for the dog")]
    [InlineData(18, "Ice set", "Ice set complete", "Collect all ice masks of the dog", "200% stronger ice for all heroes")]
    public void Sets_tell_what_they_pay_and_lack(int type, string title, string complete, string missing, string pays)
    {
        // The number in the data is the key of the set, cast to its enum.
        var (set, hero) = (Dog.maskSetDictionary[(GlobalDef.MaskSetBonus)type], Dog.HeroSettings);
        // The description carries markup for colours and the like. It is cut out, so that the
        // words are compared whatever their look.
        string description = System.Text.RegularExpressions.Regex.Replace(set.GetDescription(hero, Color.White), "<[^>]*>", "");
        Assert.Equal((title, complete, missing, pays), (set.GetSetTypeWithNameString(hero), set.GetSetTypeCompleteWithNameString(hero), set.GetUnlockBonusString(hero), description));
    }

    [Fact]
    public void One_row_at_most_is_open_and_it_can_be_seen()
    {
        var rows = Open().Rows;
        game.Tap(rows[2].arrowButton.GameObject);
        game.Run(1);
        game.Tap(rows[3].arrowButton.GameObject);
        game.Run(1);
        Assert.Equal([rows[3]], rows.Where(static r => r.HasExtended));
        // An open row is 984 high and a closed one 360. The third row is back at 360, which shows
        // that opening the fourth has closed it and also given its space back.
        Assert.Equal([360, 360, 360, 984, 360], rows.Take(5).Select(static r => r.Rectangle.Size.Y));
        var port = rows[3].GameObject.GetInParents<ScrollRect>()!;
        // Measured from the origin of the scrolling area: the row must start at its top edge or at
        // most 60 below it.
        Assert.InRange(port.Transform.ToLocal(rows[3].Transform.Position).Y, -60, 0);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void An_explanation_goes_with_its_set(float scrolledTo, bool stays)
    {
        var window = Open();
        game.Tap(window.Rows[0].arrowButton.GameObject);
        game.Run(1);
        game.Tap(window.Rows[0].All<MaskSetItem>().First(static s => s.GameObject.ActiveInHierarchy).GameObject);
        game.Run(1);
        // At 1 the first row stays in view, at 0 it is scrolled away and has to take its
        // explanation with it.
        window.Rows[0].GameObject.GetInParents<ScrollRect>()!.NormalizedPosition = scrolledTo;
        game.Run(1);
        Assert.Equal(stays, window.All<MaskSetDialogue>().Any(static t => t.IsShown));
        game.Engine.InputSink.KeyPressed(Key.Escape);
        game.Run(1);
        // Escape goes to the front. If the explanation is still there it takes the key and the
        // window stays; if it has gone, the same key closes the window.
        Assert.Equal(stays, window.Exists());
    }

    [Fact]
    public void A_carved_mask_is_shown_then_the_sets_that_it_completes()
    {
        // What a single mask completes: its look, its element, and all looks.
        for (int look = 0; look < 5; look++)
            foreach (var element in Enum.GetValues<Element>()) if (look != 4 || element != Element.Fire) Dog.SetMaskSetBonus(look, RarityType.Legendary, element);
        // The loops have filled 19 of the 20 places, which completes several sets. Their marks are
        // cleared here, or their celebrations would mix with those of the carved mask.
        Dog.CloseAllMaskSetIsNew();
        game.Server.Give(dust: 2000);
        var row = Open().Rows[0];
        game.Tap(row.arrowButton.GameObject);
        game.Run(1);
        game.Tap(row.craftButton.GameObject);
        game.Run(3);
        List<string> shown = [];
        // Notes and closes whatever stands before the collection, until the collection itself is
        // in front. The three seconds let the next window arrive; a shorter wait could end the
        // loop too early.
        while (PopUpManager.Instance.GetFirstPopUp() is { } front and not MaskCollectionPopUp)
        {
            shown.Add(front.GetType().Name);
            front.CloseThePop();
            game.Run(3);
        }
        // Two celebrations and not three: all five looks were already there without the fire mask,
        // so that set was completed earlier.
        Assert.Equal(["SingleRewardPopUp", "CompleteSetPopUp", "CompleteSetPopUp"], shown);
        Assert.Equal((20, false, true), (row.Collected, Dog.maskSetDictionary.Values.Any(static s => s.IsNew), TestGame.Player.MaskDust < 2000));
    }

    [Fact]
    public void A_mask_is_carved_though_its_window_has_gone()
    {
        game.Server.Give(dust: 2000);
        var row = Open().Rows[0];
        game.Tap(row.arrowButton.GameObject);
        game.Run(1);
        int masks = MasksManager.Instance.GetAllMasks().Count;
        game.Tap(row.craftButton.GameObject);
        // Called in the same moment as the tap, before any time passes, so the carving has to
        // finish without its window.
        PopUpManager.Instance.TerminateAllPop();
        game.Run(1);
        // The mask and its price must both be booked. The back button is checked too, since a
        // carving cut short must not leave it locked.
        Assert.Equal((masks + 1, true, true), (MasksManager.Instance.GetAllMasks().Count, TestGame.Player.MaskDust < 2000, UIManager.Instance.IsBackButtonEnabled));
    }

    [Fact]
    public void Dust_spent_elsewhere_closes_the_carving()
    {
        game.Server.Give(dust: 250);
        var row = Open().Rows[0];
        game.Tap(row.arrowButton.GameObject);
        game.Run(1);
        Assert.True(row.craftButton.IsEnabled);
        TestGame.Player.AddMaskDust(-100);
        // No step is run in between: the button has to follow the dust at once, or a quick tap
        // could still carve.
        Assert.False(row.craftButton.IsEnabled);
    }

    /// An element's set, which only the open row shows.
    [Fact]
    public void A_full_set_is_announced_until_its_row_is_open()
    {
        // Filling all looks in ice completes a set which a folded row doesn't show, so the row and
        // the tab above have to announce it.
        for (int look = 0; look < 5; look++) Dog.SetMaskSetBonus(look, RarityType.Legendary, Element.Ice);
        var collection = Open();
        var row = collection.Rows[0];
        (bool, bool) Marks() => (row.notification.ActiveSelf, collection.HasNews(isLegend: true));
        Assert.Equal((true, true), Marks());
        // The first tap opens the row and both marks go out; the second folds it and both return.
        // Having had the row open doesn't use up the news.
        foreach (bool isFolded in (bool[])[false, true])
        {
            game.Tap(row.arrowButton.GameObject);
            game.Run(1);
            Assert.Equal((isFolded, isFolded), Marks());
        }
    }

    [Fact]
    public void A_full_set_is_celebrated_once_the_screen_is_free()
    {
        // One look in all elements completes a set while no window is open. The credits are then
        // put in front before time passes, so the celebration has to wait behind them.
        foreach (var element in Enum.GetValues<Element>()) Dog.SetMaskSetBonus(2, RarityType.Epic, element);
        PopUpManager.Show(CREDITS);
        game.Run(1);
        List<string> shown = [];
        while (PopUpManager.Instance.GetFirstPopUp() is { } front)
        {
            shown.Add(front.GetType().Name);
            front.CloseThePop();
            game.Run(3);
        }
        Assert.Equal(["CreditsPopUp", "CompleteSetPopUp"], shown);
    }

    /// Objects, since time depends on the machine.
    [Fact]
    public void The_collection_builds_only_what_is_looked_at()
    {
        // Counts the objects of the open window. The lower bound guards against an empty window
        // that would pass for a thrifty one.
        Assert.InRange(Open().All<Transform>().Count, 200, 1400);
    }
}
