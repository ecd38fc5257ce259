/*
 * Tests the windows that reveal rewards: chests, gifts, pets, costumes, single and grouped
 * rewards. A test builds its rewards with Samples, opens a window through Open, lets UntilButton
 * play the show up to its close button, and then counts or measures what Shown finds. Windows with
 * several pages use the same button to turn the page and to close, so tests loop over UntilButton
 * and a tap. The game clock moves only by game.Step, Run or RunUntil, and the moment of each check
 * is part of what is tested.
 */
using System.Numerics;
using static Trovanites.Game.PopUpManager.PopupWindowType;
using ChestType = Trovanites.Game.OpenChestPopUp.ChestType;
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game.Tests;

public sealed class RevealTests : ShellTest
{
    const RarityType Normal = RarityType.Normal, Rare = RarityType.Rare, Epic = RarityType.Epic, Legendary = RarityType.Legendary;

    public RevealTests() => Samples.Equip(game.Server);

    OpenChestPopUp OpenChest(ShopChestReturnData given, ChestType type = ChestType.Chest) => Open<OpenChestPopUp, OpenChestPopUp.Data>(OPEN_CHEST, new(type, given, ChestsSettings.Imperial));

    /// <summary>
    /// One step follows the show, so that the caller gets a window that has lived through a frame
    /// but has hardly begun its show.
    /// </summary>
    T Open<T, TData>(PopUpManager.PopupWindowType type, TData data) where T : PopUp<TData>
    {
        var opened = (T)PopUpManager.Show(type, data);
        game.Step();
        return opened;
    }

    /// <summary>
    /// The close button turns up when a page has been played to its end, so waiting for it spares
    /// the tests the length of each show. A window without such a button can't be used here.
    /// </summary>
    void UntilButton(PopUp pop)
    {
        game.RunUntil(() => pop.closeButton!.GameObject.ActiveInHierarchy);
        game.Run(0.3);
    }

    /// <summary>
    /// Hidden pieces, such as tiles of another page, are left out, so counts mean what the player
    /// sees.
    /// </summary>
    static List<T> Shown<T>(Component within) where T : Component => within.All<T>().FindAll(static f => f.GameObject.ActiveInHierarchy);

    /// <summary>
    /// Both corners go through the transform, so the size includes the scale of the parents and
    /// pieces from different parents can be compared.
    /// </summary>
    static Rect PlaceOf(Component piece)
    {
        Vector3 from = piece.Transform.ToWorld(new(piece.Rectangle.Rect.Min, 0)), to = piece.Transform.ToWorld(new(piece.Rectangle.Rect.Max, 0));
        return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(7, 11, 0)]
    [InlineData(12, 18, 500)]
    [InlineData(30, 0, 500)]
    [InlineData(0, 30, 0)]
    [InlineData(0, 0, 500)]
    public void However_much_there_is_nothing_lies_on_anything_else(int masks, int runes, long counted)
    {
        game.Server.Give(runes: runes);
        var pop = OpenChest(Samples.Given([.. Enumerable.Repeat(Normal, masks)], runes, 0, counted, counted));
        UntilButton(pop);
        List<Component> pieces = [.. Shown<ReceivedItem>(pop), pop.closeButton!];
        // For example, 12 masks, 18 runes and 500 of both counted goods make 12 + 18 + 2 + 1 = 33
        // pieces. Counted goods take one tile each, whatever the amount, and the last piece is the
        // button.
        Assert.Equal(masks + runes + (counted > 0 ? 2 : 0) + 1, pieces.Count);
        var places = pieces.ConvertAll(PlaceOf);
        const float Touch = 1;
        for (int i = 0; i < places.Count; i++)
        {
            // X and Y are the lower corner, so the upper bound is lowered by the piece's own size
            // to keep all of it inside.
            Assert.InRange(places[i].X, -540, 540 - places[i].Width);
            Assert.InRange(places[i].Y, -960, 560 - places[i].Height);
            for (int k = 0; k < i; k++)
            {
                var shared = places[i].Intersect(places[k]);
                // Neighbours may share a border, which is thin in one direction. Only an overlap
                // of more than Touch in both directions counts as lying on each other.
                Assert.False(shared.Width > Touch && shared.Height > Touch, $"{i} lies on {k}");
            }
        }
    }

    [Fact]
    public void The_rarest_come_last_and_take_their_time()
    {
        var pop = OpenChest(Samples.Given(Legendary, Epic, Normal, Normal, Normal));
        game.RunUntil(() => Shown<ReceivedItemMask>(pop).Count > 0);
        double start = Clock.Real;
        var tiles = pop.All<ReceivedItemMask>();
        List<(RarityType, double, float)> appeared = [];
        // The handlers are added once the first tile is visible, still ahead of its event 0.2
        // seconds later. Times are rounded to tenths so that the length of a frame doesn't show.
        foreach (var tile in tiles) tile.OnItemAppeared += () => appeared.Add((tile.AssignedMask!.Rarity, Math.Round(Clock.Real - start, 1), tile.Rectangle.AnchoredPosition.X));
        UntilButton(pop);
        // The masks were given with the rarest first but come in the opposite order. The common
        // ones are 0.2 seconds apart, the epic one waits 1.1 after them and the legendary one
        // another 1.6. Four tiles stand 220 apart in a row, and the fifth is centred.
        Assert.Equal([(Normal, 0.2, -330), (Normal, 0.4, -110), (Normal, 0.6, 110), (Epic, 1.7, 330), (Legendary, 3.3, 0)], appeared);
        Assert.InRange(Clock.Real - start, 4, 5.5);
    }

    [Fact]
    public void A_tile_used_again_keeps_nothing_of_its_last_mask()
    {
        var tile = ReceivedItemMask.Template.Create(PopUpManager.Instance.popupParent);
        int taps = 0;
        tile.OnMaskItemClick += _ => taps++;
        MaskData Mask(RarityType rarity) => new(Samples.Given(rarity).newMasksWithId[0]);

        // Sums up one appearance as text: the particle colour during the burst, the colour a
        // second later, and the number of spinning effects. Two runs can then be compared as a
        // whole.
        string Play(RarityType rarity)
        {
            tile.AssignMaskData(Mask(rarity));
            tile.PlayAppearEffect(0.3f, 0.4f, 0.2f, AudioItem.NONE);
            game.Run(0.1);
            var burst = Shown<ParticleSystem>(tile)[0].StartColor;
            game.Run(1);
            var after = Shown<ParticleSystem>(tile)[0].StartColor;
            return $"{burst.ToHex()} {after.ToHex()} {Shown<SpinRotationEffect>(tile).Count}";
        }

        string normal = Play(Normal), legendary = Play(Legendary);
        Assert.NotEqual(legendary.Split()[0], legendary.Split()[1]);
        Assert.EndsWith("1", legendary);
        // The same tile has just shown a legendary mask, so a colour or a spin left over from it
        // would change this text.
        Assert.Equal(normal, Play(Normal));
        tile.GameObject.SetActive(true);
        Tap(tile);
        // The handler was added before three masks were assigned. One tap gives one call, so reuse
        // neither drops nor doubles it.
        Assert.Equal(1, taps);
    }

    [Fact]
    public void Pages_follow_each_other_and_only_the_last_one_closes()
    {
        var given = Samples.Given([Normal], 1, 3);
        given.newSkins.Add(new() { heroId = 1, costumeIndex = [1] });
        List<string> closed = [];
        var pop = Open<OpenChestPopUp, OpenChestPopUp.Data>(OPEN_CHEST, new(ChestType.MaskContainer, given, onCloseCallback: _ => closed.Add("chest")));
        pop.onCloseCallback += () => closed.Add("window");
        for (int page = 0; page < 3; page++)
        {
            game.Run(0.5);
            // Escape in the middle of the show mustn't close the window or skip a page, or the
            // checks below would meet the wrong one.
            Escape();
            UntilButton(pop);
            Assert.Equal(page == 2, pop.isCancellable);
            Assert.Equal(page == 1 ? 3 : 0, Shown<HatchPetItem>(pop).Count);
            if (page == 0)
            {
                Tap(Shown<ReceivedItemMask>(pop)[0]);
                Assert.NotNull(pop.CloseOverlay);
                // With an overlay open, Escape takes away only the overlay and leaves the page.
                Escape();
                Assert.Null(pop.CloseOverlay);
            }
            if (page < 2) Tap(pop.closeButton!);
        }
        Assert.Empty(closed);
        Escape();
        // The window's own callback runs before the one that was handed in with the data.
        Assert.Equal(["window", "chest"], closed);
        Assert.False(pop.Exists());
    }

    /// <summary>
    /// Pets and counted goods share a page if there is nothing else. Four runes push the 2 pets to
    /// a second page, while the gems stay on the first. With nothing given there is still one empty
    /// page to close.
    /// </summary>
    [Theory]
    [InlineData(3, 50, 0, "3 pets 1 counted")]
    [InlineData(3, 0, 0, "3 pets 0 counted")]
    [InlineData(0, 50, 0, "0 pets 1 counted")]
    [InlineData(2, 50, 4, "0 pets 1 counted, 2 pets 0 counted")]
    [InlineData(0, 0, 0, "0 pets 0 counted")]
    public void Gifts_take_no_more_pages_than_they_need(int pets, long gems, int runes, string pages)
    {
        var pop = Open<ClaimEventRewardPopUp, ClaimEventRewardPopUp.Data>(CLAIM_EVENT_REWARD, new(Samples.Given([], runes, pets, 0, gems)));
        List<string> seen = [];
        while (pop.Exists())
        {
            UntilButton(pop);
            seen.Add($"{Shown<HatchPetItem>(pop).Count} pets {Shown<ReceivedItemCurrency>(pop).Count} counted");
            Tap(pop.closeButton!);
            // The window gets time to turn the page or to go before the loop asks whether it still
            // exists.
            game.Run(0.2);
        }
        Assert.Equal(pages, string.Join(", ", seen));
    }

    /// <summary>
    /// A page holds at most 8 pets, so 17 come as 8, 8 and 1. No pets at all still make one page.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(8, "8")]
    [InlineData(17, "8 8 1")]
    public void Bought_pets_hatch_page_by_page(int pets, string pages)
    {
        var pop = Open<ClaimPetsPopUp, ShopReturnData>(CLAIM_PETS, Samples.Given([], 0, pets));
        List<int> seen = [];
        while (pop.Exists())
        {
            UntilButton(pop);
            seen.Add(Shown<HatchPetItem>(pop).Count);
            // After 8 and 16 of 17 pets the window can't be cancelled; at 17 it can. So no pet is
            // skipped by leaving early.
            Assert.Equal(seen.Sum() == pets, pop.isCancellable);
            Tap(pop.closeButton!);
            game.Run(0.2);
        }
        Assert.Equal(pages, string.Join(' ', seen));
    }

    /// <summary>
    /// A costume and a mask for the same hero aren't named one after the other: together they carry
    /// a name of their own, already on the first page.
    /// </summary>
    [Theory]
    [InlineData(true, false, "Bow and bells")]
    [InlineData(false, true, "Party hound")]
    [InlineData(true, true, "Best friend of the feast")]
    public void Costumes_come_on_their_hero(bool hasCostume, bool hasMask, string name)
    {
        var given = new ShopReturnData();
        if (hasCostume) given.newSkins.Add(new() { heroId = 1, costumeIndex = [1] });
        if (hasMask) given.newMaskSkins.Add(new() { heroId = 1, maskIndex = [1] });
        var pop = Open<ClaimEventRewardPopUp, ClaimEventRewardPopUp.Data>(CLAIM_EVENT_REWARD, new(given));
        UntilButton(pop);
        Assert.Contains(name, Shown<Text>(pop).Select(static t => t.Value));
    }

    [Fact]
    public void Several_chests_are_opened_in_turn()
    {
        var won = new ShopMultipleChestReturnData { chests = [Samples.Given(Rare, Rare), Samples.Given([], 3, 0, 50)] };
        var pop = Open<OpenChestPopUp, OpenChestPopUp.Data>(OPEN_CHEST, new(ChestType.Chest, chestIndex: ChestsSettings.Sacred, shopMultipleReturnData: won));
        UntilButton(pop);
        Assert.Equal((2, 0), (Shown<ReceivedItemMask>(pop).Count, Shown<ReceivedItemRune>(pop).Count));
        Tap(pop.closeButton!);
        // The first chest's tiles are gone right after the tap, before any time passes, so they
        // can't be mixed with those of the next.
        Assert.Empty(Shown<ReceivedItem>(pop));
        UntilButton(pop);
        Assert.Equal((0, 3, 1), (Shown<ReceivedItemMask>(pop).Count, Shown<ReceivedItemRune>(pop).Count, Shown<ReceivedItemCurrency>(pop).Count));
        Tap(pop.closeButton!);
        game.Run(0.3);
        Assert.False(pop.Exists());
    }

    [Fact]
    public void A_set_that_they_complete_is_celebrated_afterwards()
    {
        var given = Samples.Given([.. Enumerable.Repeat(Epic, 5)]);
        // Makes one full set of the five masks: the same hero and element, with looks 0 to 4. The
        // entries are changed in place, so the chest shows the same masks that are added to the
        // collection below.
        foreach (var (look, mask) in given.newMasksWithId.Index()) (mask.heroId, mask.skin, mask.element) = (1, look, Element.Fire);
        foreach (var mask in given.newMasksWithId) MasksManager.Instance.AddMaskFromServerReturnData(mask);
        var pop = OpenChest(given);
        UntilButton(pop);
        Escape();
        // The number is read from the collection, as five masks may complete more than one set.
        // Each new set then gets a window of its own.
        int sets = TestGame.Heroes.GetHeroDataByHeroId(1)!.maskSetDictionary.Values.Count(static s => s.IsNew);
        Assert.True(sets > 0);
        game.RunUntil(static () => PopUpManager.Instance.HasPopStack());
        for (int i = 0; i < sets; i++)
        {
            UntilButton(Front<CompleteSetPopUp>());
            Escape();
        }
        Assert.False(PopUpManager.Instance.HasPopStack(true));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void Only_what_was_won_is_named_and_shown(long gems)
    {
        var pop = Open<OpenChestPopUp, OpenChestPopUp.Data>(OPEN_CHEST, new(ChestType.Chest, Samples.Given([], 0, 0, 50, gems), ChestsSettings.Sacred, showGemTitle: true));
        UntilButton(pop);
        Assert.Equal(gems > 0, Shown<Text>(pop).Exists(static t => t.Value == Language.Get("UI_GEM_CAP", "game")));
        pop.CloseThePopImmediately();
        var single = Open<SingleRewardPopUp, SingleRewardPopUp.Data>(SINGLE_REWARD, new(SingleRewardType.Gem, new() { gemsQuantity = gems }, (int)gems));
        UntilButton(single);
        // Images without a sprite have no name and are dropped by OfType, which leaves the
        // pictures in their order.
        var pictures = Shown<Image>(single.All<SingleRewardItem>()[0]).Select(static i => i.Sprite?.Name).OfType<string>();
        Assert.Equal(gems > 0 ? ["reveal/rays", "icons/gem"] : ["reveal/rays"], pictures);
    }

    [Fact]
    public void One_bubble_tells_of_what_was_tapped()
    {
        var pop = OpenChest(Samples.Given([Normal, Epic], 2, 0));
        // Exactly one mask is visible, so the show is still running and a tap on it must not open
        // a bubble.
        game.RunUntil(() => Shown<ReceivedItemMask>(pop).Count == 1);
        game.Run(0.3);
        var mask = Shown<ReceivedItemMask>(pop)[0];
        Tap(mask);
        Assert.Empty(Bubbles());
        UntilButton(pop);
        Tap(mask);
        Assert.Equal(["MaskInfoDialogue"], Bubbles());
        // A tap on another piece replaces the bubble, a second tap on the same piece removes it.
        Tap(Shown<ReceivedItemRune>(pop)[1]);
        Assert.Equal(["InfoBubble"], Bubbles());
        Tap(Shown<ReceivedItemRune>(pop)[1]);
        Assert.Empty(Bubbles());
        Tap(mask);
        // A tap beside the pieces closes the bubble but not the window beneath it.
        game.TapAt(new(0, 900, 0));
        Assert.Empty(Bubbles());
        Assert.True(pop.Exists());

        // Waits a moment for bubbles to come or go, then names them by their runtime type, which
        // tells a MaskInfoDialogue from a plain InfoBubble.
        string[] Bubbles()
        {
            game.Run(0.2);
            return [.. Shown<InfoBubble>(pop).Select(static b => b.GetType().Name)];
        }
    }

    /// <summary>
    /// Up to three tiles stand in a row, and a last row that is shorter is centred by itself: 5
    /// masks make three at height 150 and two at -150. Gems take one tile and no number in the
    /// title, though 40 are given. With no reward there is no tile and an empty title.
    /// </summary>
    [Theory]
    [InlineData(SingleRewardType.Rune, 4, "Runes: 4", "-350,150 0,150 350,150 0,-150")]
    [InlineData(SingleRewardType.Pet, 2, "Pets: 2", "-200,0 200,0")]
    [InlineData(SingleRewardType.Mask, 5, "Epic masks: 5", "-350,150 0,150 350,150 -200,-150 200,-150")]
    [InlineData(SingleRewardType.Gem, 1, "Gems", "0,0")]
    [InlineData(SingleRewardType.Dust, 0, "", "")]
    public void Rewards_of_one_kind_stand_together(SingleRewardType type, int count, string title, string places)
    {
        // Gives the count to the kind under test and 0 to the others, so the window gets rewards
        // of one kind only.
        int Of(SingleRewardType kind) => type == kind ? count : 0;
        var given = Samples.Given([.. Enumerable.Repeat(Epic, Of(SingleRewardType.Mask))], Of(SingleRewardType.Rune), Of(SingleRewardType.Pet), 0, type == SingleRewardType.Gem ? 40 : 0);
        var pop = Open<MultipleRewardPopUp, MultipleRewardPopUp.Data>(MULTIPLE_REWARD, new(type, given));
        game.Run(1.5);
        Escape();
        UntilButton(pop);
        Assert.Equal(places, string.Join(' ', Shown<SingleRewardItem>(pop).Select(static t => $"{t.Rectangle.AnchoredPosition.X},{t.Rectangle.AnchoredPosition.Y}")));
        Assert.Contains(title, Shown<Text>(pop).Select(static t => t.Value));
        Escape();
        Assert.False(pop.Exists());
    }

    /// They are the player's before the show begins, and leave the wallet only while they fly.
    [Theory]
    [InlineData(0.3)]
    [InlineData(0.9)]
    [InlineData(1.2)]
    [InlineData(2)]
    [InlineData(5)]
    public void Counted_goods_survive_the_end_of_their_show(double moment)
    {
        // The goods are handed only to the windows and never to the player, so whatever the show
        // takes from the wallet it must put back, and no more.
        var (gems, dust) = (Player.Gem, Player.MaskDust);
        Open<OpenGemPackPopUp, OpenGemPackPopUp.Data>(OPEN_GEM_PACK, new(new(300, 800, 0), Samples.Given([], 0, 0, 0, 1000), 2));
        Open<ClaimOtherPopUp, ClaimOtherPopUp.Data>(CLAIM_OTHER, new(Samples.Given([], 0, 0, 200), true));
        game.Run(moment);
        PopUpManager.Instance.TerminateAllPop();
        // The windows are cut off at different moments of their show. What was still on its way
        // has to be booked here, and the three seconds below would reveal anything booked twice.
        Pending.Settle();
        Assert.Equal((gems, dust), (Player.Gem, Player.MaskDust));
        game.Run(3);
        Assert.Equal((gems, dust, false), (Player.Gem, Player.MaskDust, PopUpManager.Instance.HasPopStack()));
    }
}
