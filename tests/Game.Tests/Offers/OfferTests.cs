/*
 * Opens the store's offer windows in a running game, taps their price and checks what reaches the
 * player. The path through most tests is the same: Offered opens a window and lets it settle, Buy
 * taps the price and answers the store's dialog, and Goods is compared before and after. Delivery
 * takes game time, so a test has to run the game on after Buy before it compares. Other tests
 * cover closing a window, the pre-registration presents and the monthly subscription.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

/// Every offer of the store, bought with taps in the running game.
public sealed class OfferTests : ShellTest
{
    static PopUpManager PopUps => PopUpManager.Instance;
    static ShopManager Shop => ShopManager.Instance;
    static int Masks => MasksManager.Instance.GetAllMasks().Count;

    public OfferTests()
    {
        // Products must be loaded before a price can be tapped, and the start-up windows must have
        // had their turn. Clearing the windows any earlier would let one of them come up later, in
        // front of the offer under test.
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded && GameManager.Instance.IsStartGamePopUpCheckComplete);
        PopUps.TerminateAllPop();
        game.Run(0.5);
    }

    /// <summary>
    /// The two seconds let the window finish opening. A tap straight after Samples.Open could meet
    /// a window that isn't ready for it.
    /// </summary>
    PopUp Offered(PopUpManager.PopupWindowType type)
    {
        var offer = Samples.Open(type);
        game.Run(2);
        return offer;
    }

    /// <summary>
    /// Returns as soon as the store's dialog is answered, not when the goods are there. Callers
    /// wait for their own sign of success, such as the offer closing itself.
    /// </summary>
    void Buy(PopUp offer, string answer = "STORE_BUY")
    {
        Tap(PriceOf(offer));
        game.AnswerStore(answer);
    }

    /// Nothing covers the screen, and Escape is heard again.
    static void CheckScreenIsFree() => Assert.True(UIManager.Instance.IsBackButtonEnabled);

    /// <summary>
    /// Finds the button by its looks: the first one whose leading toggle graphic is a ToggleImage
    /// with the price sprite when enabled. It therefore works for different windows, and throws if
    /// a window has no such button.
    /// </summary>
    static ImageButton PriceOf(PopUp offer) =>
        offer.All<ImageButton>().First(static b => b.toggleGraphics is [ToggleImage ground, ..] && ground.enabledSprite == Art.Sprite("kit/button-price"));

    /// Masks, runes, gems, dust, pet levels.
    static (int, int, long, long, int) Goods() =>
        (Masks, RunesManager.Instance.GetAllRuneDataList().Count, Player.Gem, Player.MaskDust, PetsManager.Instance.AllPets.Values.Sum(static p => p.Level));

    /// <summary>
    /// After the reveal window the numbers are gains in the order of Goods: masks, runes, gems,
    /// dust, pet levels. The beginner pack, for example, adds 5 masks, 5 runes and 150 gems, and
    /// leaves dust and pet levels as they were.
    /// </summary>
    [Theory]
    [InlineData(BUY_BEGINNER_PACK, typeof(OpenChestPopUp), 5, 5, 150, 0, 0)]
    [InlineData(BUY_MASK_PACK, typeof(OpenChestPopUp), 5, 0, 0, 0, 0)]
    [InlineData(BUY_MASK_LEGEND_PACK, typeof(OpenChestPopUp), 1, 0, 0, 100, 0)]
    [InlineData(BUY_RUNE_PACK, typeof(ClaimEventRewardPopUp), 0, 5, 0, 0, 0)]
    [InlineData(BUY_PET_PACK, typeof(ClaimPetsPopUp), 0, 0, 0, 0, 30)]
    [InlineData(BUY_PET_GROUP_PACK, typeof(ClaimPetsPopUp), 0, 0, 0, 0, 28)]
    [InlineData(BUY_DUST_PACK, typeof(ClaimOtherPopUp), 0, 0, 0, 200, 0)]
    [InlineData(BUY_CHARACTER_PACK, typeof(OpenChestPopUp), 1, 3, 0, 0, 0)]
    public void What_an_offer_shows_is_what_comes(PopUpManager.PopupWindowType window, Type reveal, int masks, int runes, long gems, long dust, int pets)
    {
        var before = Goods();
        var offer = Offered(window);
        // A cancelled purchase comes first: it has to show an error, leave the offer open for a
        // second try and change none of the goods.
        Buy(offer, "STORE_CANCEL");
        game.Run(0.5);
        Front<ErrorPopUp>().CloseThePop();
        game.Run(0.5);
        Assert.True(offer.Exists());
        Assert.Equal(before, Goods());

        Buy(offer);
        // The offer closes itself once the purchase has gone through. Only then is the reveal
        // window in front and the comparison with Goods meaningful.
        game.RunUntil(() => !offer.Exists());
        Assert.IsType(reveal, PopUps.GetFirstPopUp());
        Assert.Equal((before.Item1 + masks, before.Item2 + runes, before.Item3 + gems, before.Item4 + dust, before.Item5 + pets), Goods());
        CheckScreenIsFree();

        // The rank-up that the purchase earned has to wait behind the reveal, so it is looked for
        // only after the reveal is closed.
        PopUps.GetFirstPopUp()!.CloseThePopImmediately();
        game.Run(0.3);
        Front<VipRankUpPopUp>();
    }

    /// Never pushy.
    [Fact]
    public void The_first_tap_on_the_cross_closes_it()
    {
        // The windows are opened one after another in the same game, so one that stays open would
        // also disturb the next. The message names the window that failed.
        foreach (var window in new[]
        {
            BUY_BEGINNER_PACK, BUY_PET_GROUP_PACK, BUY_CHARACTER_PACK, BUY_SEASONAL_EVENT_PACK, MONTHLY_SUBSCRIPTION, PREREG_REWARDS, PREREG_REWARDS_2,
        })
        {
            var offer = Offered(window);
            Tap(offer.closeButton!);
            game.Run(0.2);
            Assert.False(offer.Exists(), $"{window} stays");
        }
        Assert.False(PopUps.HasPopStack(true));
    }

    /// A lesson may have closed its window before the answer.
    [Fact]
    public void A_thanks_that_was_taken_leaves_its_place_beside_the_battle()
    {
        var hud = HUDUIManager.Instance;
        // Both presents are put beside the battle by hand. The claims below then run without any
        // window, which is the case to be tested.
        game.Server.Give(more: static turn => (turn.Player.isPrereg, turn.Player.maxStage) = (true, 100));
        hud.TogglePreregRewardsButton(true);
        hud.TogglePreregRewards2Button(true);
        // Counts only pictures that are active in the hierarchy, so a button hidden together with
        // its parent counts as gone. The count has to go from 2 to 0 once both claims are
        // answered.
        int Presents() => hud.All<Image>().Count(static i => i.GameObject.ActiveInHierarchy && (i.Sprite == Art.Sprite("offers/friends") || i.Sprite == Art.Sprite("offers/chest")));
        Assert.Equal(2, Presents());
        Player.ClaimPreregistrationReward(null);
        Player.ClaimPreregistrationReward2(null);
        game.Run(1);
        Assert.Equal((true, true, 0), (Player.IsPreregistrationRewardClaimed, Player.IsPreregistrationReward2Claimed, Presents()));
    }

    /// <summary>
    /// Tests the border itself: the first step stops one stage short of the unlock stage, where no
    /// present may wait, and the second adds the missing one.
    /// </summary>
    [Fact]
    public void A_thanks_is_marked_from_the_stage_on_that_opens_it()
    {
        game.Server.Give(more: static turn => turn.Player.isPrereg = true);
        HUDUIManager.Instance.CheckPreregRewardsButton(false);
        Player.IncreaseStages(UNLOCK_PRE_REG_REWARDS_CLAIM_STAGE - 1 - Player.Stage, 0, 0, true);
        game.Run(0.2);
        Assert.Null(HUDUIManager.Instance.WaitingPresent);
        Player.IncreaseStages(1, 0, 0, true);
        game.Run(0.2);
        Assert.NotNull(HUDUIManager.Instance.WaitingPresent);
    }

    /// <summary>
    /// One free place is enough to reach the store, although the pack holds five masks. With no
    /// place left the tap leads to MaskFullPopUp instead.
    /// </summary>
    [Fact]
    public void Masks_arent_sold_to_somebody_without_room()
    {
        game.Server.Give(masks: MASK_LIMIT - 1 - Masks);
        var offer = Offered(BUY_MASK_PACK);
        Buy(offer, "STORE_CANCEL");
        game.Run(0.5);
        Front<ErrorPopUp>().CloseThePop();
        game.Server.Give(masks: 1);
        game.Run(0.5);
        // Taps directly instead of calling Buy, because Buy would answer a store dialog and here
        // none may appear.
        Tap(PriceOf(offer));
        game.Run(0.5);
        Front<MaskFullPopUp>();
        Assert.Null(Scenes.Find<NativeDialog>());
    }

    /// <summary>
    /// Walks through the choices of the custom bundle and then buys it. The price can be tapped
    /// only while the choice is complete, and taking all bonuses raises it from $11.99 to $14.99.
    /// </summary>
    [Fact]
    public void A_bundle_holds_what_was_chosen()
    {
        var offer = (BuyMaskCustomPopUp)Offered(BUY_MASK_CUSTOM);
        var price = PriceOf(offer);
        Assert.Equal((false, "$11.99"), (price.IsEnabled, price.LabelOf().Value));
        Tap(offer.heroButtons.First(static b => !b.IsUnlocked));
        Tap(offer.bonusButtons[4]);
        Assert.True(price.IsEnabled);
        Tap(offer.bonusButtons[0]);
        game.Run(0.5);
        // Places count from zero. Place 1 is chosen although it was never tapped here, and place 0
        // isn't although it was, so the window's state is what counts and not the list of taps.
        Assert.Equal([1, 4], offer.bonusButtons.Index().Where(static b => b.Item.IsChosen).Select(static b => b.Index));
        Tap(offer.allBonusButton);
        Assert.Equal("$14.99", price.LabelOf().Value);
        // While all bonuses are taken, a tap on a single one doesn't drop it. A second tap on the
        // button for all clears them, which disables the price again.
        Tap(offer.bonusButtons[2]);
        Assert.True(offer.bonusButtons[2].IsChosen);
        game.Run(0.5);
        Tap(offer.allBonusButton);
        Assert.False(price.IsEnabled);
        foreach (int extra in (int[])[4, 1]) Tap(offer.bonusButtons[extra]);

        var before = Goods();
        Buy(offer);
        game.RunUntil(() => !offer.Exists());
        // One mask, 300 gems and 75 dust come for the hero and bonuses 4 and 1. Runes and pet
        // levels aren't in the `with`, so they have to stay equal.
        Assert.Equal(before with { Item1 = before.Item1 + 1, Item3 = before.Item3 + 300, Item4 = before.Item4 + 75 }, Goods());
        // The highest id is taken as the newest mask.
        var mask = MasksManager.Instance.GetAllMasks().MaxBy(static m => m.MaskId)!;
        Assert.Equal((RarityType.Legendary, Element.Fire), (mask.Rarity, mask.Element));
        Assert.Null(Shop.GetServerPromo("trovanites.masks.custom"));
        Front<OpenChestPopUp>();
    }

    /// The runes have the colours that the window showed, and the mask asks for them.
    [Fact]
    public void A_heros_pack_fits_together()
    {
        // The colours are noted at the first opening, and the window is then closed and opened
        // again. The purchase must still deliver those colours, so a second opening may not draw
        // new ones.
        var offer = Offered(BUY_CHARACTER_PACK);
        var colors = Shop.CharacterPackRuneColors["dog"];
        offer.CloseThePop();
        game.Run(0.3);
        offer = Offered(BUY_CHARACTER_PACK);
        Buy(offer);
        game.RunUntil(() => !offer.Exists());
        // The pack holds three runes, so the three highest ids are the bought ones. Their order is
        // compared too.
        Assert.Equal(colors, RunesManager.Instance.GetAllRuneDataList().OrderBy(static r => r.RuneId).TakeLast(3).Select(static r => r.Color));
        Assert.Equal(colors, MasksManager.Instance.GetAllMasks().MaxBy(static m => m.MaskId)!.runeBonuses);
    }

    [Fact]
    public void The_subscription_thanks_and_leaves()
    {
        // The shop's tile is built before the purchase, so that the test sees whether it changes
        // by itself when the subscription starts.
        var tile = MonthlySubUIItem.Build(Canvas.Create("Shop", 0).Transform, 0, 0);
        var offer = (MonthlySubPopUp)Offered(MONTHLY_SUBSCRIPTION);
        Buy(offer);
        game.RunUntil(static () => Shop.IsSubscriptionActive);
        game.Run(1);
        Assert.Contains(tile.All<Text>(), static t => t.Value == Language.Get("UI_PURCHASED", "game") && t.GameObject.ActiveInHierarchy);
        Assert.True(offer.Exists());
        // The offer stays for its thanks and leaves without a tap: it is still there one second
        // after the subscription starts and gone 0.8 seconds later.
        game.Run(0.8);
        Assert.False(offer.Exists());
        offer = (MonthlySubPopUp)Offered(MONTHLY_SUBSCRIPTION);
        Assert.Equal((false, true), (offer.purchaseButton.GameObject.ActiveInHierarchy, offer.manageButton.GameObject.ActiveInHierarchy));

        // Once ended it no longer says that it renews.
        string lastDay = Language.Format("UI_MONTHLY_SUB_ENDS", "shop", Shop.SubscriptionItem.ExpireDate);
        Assert.DoesNotContain(offer.All<Text>(), t => t.Value == lastDay);
        Tap(offer.manageButton);
        game.Run(0.3);
        // Escape may close the store's dialog only. The offer has to remain in front, so that the
        // subscription can still be managed from it.
        Escape();
        Assert.Equal((null, offer), (Scenes.Find<NativeDialog>(), PopUps.GetFirstPopUp()));
        Tap(offer.manageButton);
        game.AnswerStore("STORE_END");
        game.Step();
        Assert.Contains(offer.All<Text>(), t => t.Value == lastDay);
    }

    /// Friends of the first days pay less for their first month.
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Only_who_never_subscribed_reads_the_first_price(bool hasSubscribed, bool isTold)
    {
        Player.IsPreregisteredPlayer = true;
        // An expiry nine days ago stands for a subscription that has run out. It isn't active any
        // more, but it is enough to take the first price away.
        if (hasSubscribed) Shop.SubscriptionItemPrereg.SetCachedExpireDate(TimeManager.Instance.ServerUtcTime.AddDays(-9));
        Assert.Equal(isTold, Offered(MONTHLY_SUBSCRIPTION).All<Text>().Exists(static t => t.Value.Contains("2.99")));
    }
}
