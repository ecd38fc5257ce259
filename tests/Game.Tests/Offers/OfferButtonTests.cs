/*
 * Follows offers from the moment a player qualifies until they are bought, run out or retire to
 * the shop, and checks that each opens by itself no more than once. Stages passed make an offer
 * due, an open menu or window holds it back, and a button on the HUD keeps it within reach
 * afterwards. Greet closes every window that opens and returns their names in order, which most
 * tests compare. Restart opens the game again from the same folder, so what was shown before has
 * to come from the save.
 */
namespace Trovanites.Game.Tests;

/// When offers show themselves beside the battle, and when they open by themselves.
public sealed class OfferButtonTests : RestartTest
{
    const string Dog = "trovanites.character.dog", Custom = "trovanites.masks.custom";

    static ShopManager Shop => ShopManager.Instance;
    static HUDUIManager Hud => HUDUIManager.Instance;
    static PopUp? Front => PopUpManager.Instance.GetFirstPopUp(true);
    static bool IsPackShown => Hud.GameObject.GetInChildren<ItemPackButton>()!.GameObject.ActiveInHierarchy;
    static bool IsShown(string product) => Hud.GetServerPromoButton(product)!.GameObject.ActiveInHierarchy;

    public OfferButtonTests()
    {
        game = new(folder);
        game.Load(isNew: true, hasOffers: true);
    }

    /// <summary>
    /// Counts the absence from the moment Die returns. The tests save by themselves before they
    /// come here.
    /// </summary>
    void Restart(double away = 0)
    {
        game.Run(0.5);
        game = TestGame.Returned(folder, game.Die().AddSeconds(away), hasOffers: true);
    }

    void Close()
    {
        game.Run(0.3);
        game.Tap(Front!.closeButton!.GameObject);
        game.Run(0.3);
    }

    /// Closes whatever opens until the game has said all it wanted to say.
    List<string> Greet()
    {
        List<string> told = [];
        // Only a window that can be closed sets the clock back, so the loop ends about two seconds
        // after the last one. Time spent on a window still moving counts as quiet.
        for (double quiet = 0; quiet < 2; quiet += 0.1)
        {
            game.Run(0.1);
            if (Front is not { GameObject.ActiveSelf: true, IsAnimating: false } open) continue;
            quiet = 0;
            told.Add(open.GetType().Name);
            open.CloseThePop();
        }
        Assert.True(TestGame.Flow.IsStartGamePopUpCheckComplete);
        return told;
    }

    /// The season's tree leads there as it closes.
    [Fact]
    public void An_offer_that_another_window_has_shown_does_not_open_again()
    {
        Greet();
        PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CREDITS);
        Samples.OfferPromotion(EVENT_SEASON_PROMO_ID);
        Shop.SetJoinPromotionData(Shop.GetServerPromo(EVENT_SEASON_PROMO_ID)!.GetSaveData(), EVENT_SEASON_PROMO_ID);
        game.Run(0.5);
        Hud.GetServerPromoButton(EVENT_SEASON_PROMO_ID)!.OpenPopUp();
        // The credits were opened first and lie beneath. If the offer came again by itself, its
        // name would stand in the list twice.
        Assert.Equal([nameof(BuySeasonalEventPackPopUp), nameof(CreditsPopUp)], Greet());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_pack_flies_to_its_button_and_opens_once_when_the_player_returns(bool isClosed)
    {
        void Return()
        {
            if (isClosed) Restart(200);
            else game.Away(200);
        }

        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete);
        TestGame.Player.IncreaseStages(43, 0, 0, true);
        Assert.False(Shop.FirstPackIsOffered);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Hero);
        TestGame.Player.IncreaseStages(1, 0, 0, true);
        game.Run(2);
        // The 44th stage passed makes the pack due, but with the menu open neither its button nor
        // its window may appear yet.
        Assert.Equal((true, false, null), (Shop.FirstPackIsOffered, IsPackShown, Front));
        UIManager.Instance.HideMenu();
        game.Run(0.2);
        game.RunUntil(static () => IsPackShown);
        GameManager.Instance.SaveGame(true);

        Return();
        // Then he gathers his gold, and hears of events last.
        Assert.Contains("BuyBeginnerPackPopUp IdleGoldPopUp" + (isClosed ? " EventManualJoinPopUp" : ""), string.Join(' ', Greet()));
        Assert.True(IsPackShown);
        GameManager.Instance.SaveGame(true);
        Return();
        Assert.DoesNotContain(nameof(BuyBeginnerPackPopUp), Greet());
        Assert.True(IsPackShown);
    }

    /// It waited for the menu to close.
    [Fact]
    public void A_pack_that_was_bought_meanwhile_does_not_fly_to_its_button()
    {
        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete && IAPManager.Instance.IsProductLoaded);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Hero);
        TestGame.Player.IncreaseStages(44, 0, 0, true);
        // Coming back opens the pack's window even with the menu open, so it can be bought while
        // its flight is still waiting.
        game.Away(200);
        game.RunUntil(static () => Front is BuyBeginnerPackPopUp { IsAnimating: false });
        game.Tap(((BuyBeginnerPackPopUp)Front!).buyButton.GameObject);
        game.AnswerStore();
        game.RunUntil(static () => !Shop.IsRotatingPromotionAvailable);
        Greet();
        UIManager.Instance.HideMenu();
        // The flight lasts only a short time, so the scene is looked at every tenth of a second
        // and not just at the end.
        for (int i = 0; i < 10; i++)
        {
            game.Run(0.1);
            Assert.Null(Scenes.Find("Offer"));
        }
    }

    [Fact]
    public void A_promotion_opens_once_and_ends_by_itself()
    {
        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete);
        Assert.False(IsShown(Dog));
        TestGame.Player.IncreaseStages(50, 0, 0, true);
        // Counts how often this name occurs, and other windows may stand in the list as well. Once
        // is the rule being checked.
        Assert.Single(Greet(), nameof(BuyCharacterPackPopUp));
        Assert.True(IsShown(Dog));
        game.Tap(Hud.GetServerPromoButton(Dog)!.GameObject);
        game.Run(0.3);
        Assert.IsType<BuyCharacterPackPopUp>(Front);
        Close();

        var now = TimeManager.Instance.ServerUtcTime;
        // Joins anew with an end one second ahead. The game has to drop the promotion by itself as
        // it runs, together with its button.
        Shop.GetServerPromo(Dog)!.SetJoinedData(new() { joinDate = now, endDate = now.AddSeconds(1) });
        game.Run(1.5);
        Assert.Equal((false, null), (IsShown(Dog), Shop.GetServerPromo(Dog)));
    }

    /// The server tells of it a day ahead. One that nobody could join doesn't stand in the next one's way.
    [Fact]
    public void A_promotion_is_joined_when_it_opens_while_the_game_runs()
    {
        void WaitUntil(int day)
        {
            // Starts 30 seconds before the opening: the promotion is known but has no end date, as
            // nobody has joined. The 95 seconds that follow carry the game past the opening.
            game.Host.UtcNow = EventsSettings.FirstDay.AddDays(day).AddSeconds(-30);
            Shop.RefreshItemPacks();
            game.Run(1);
            Assert.Equal((false, null), (IsShown(ProductSettings.DoubleChest), Shop.GetServerPromo(ProductSettings.DoubleChest)!.EndDate));
            game.Run(95);
            Greet();
        }

        WaitUntil(2110);
        // Too few stages were passed, so the opening went by without joining. The next one, 28
        // days later, must still be joined.
        Assert.Null(Shop.GetServerPromo(ProductSettings.DoubleChest)!.EndDate);
        TestGame.Player.IncreaseStages(50, 0, 0, true);
        WaitUntil(2110 + 28);
        Assert.True(IsShown(ProductSettings.DoubleChest));
    }

    /// Also when its window goes before the answer comes.
    [Fact]
    public void What_was_bought_for_gems_leaves()
    {
        const string Clothes = "crystals.seasonal.skins";
        TestGame.Player.IncreaseStages(50, 0, 0, true);
        Greet();
        game.Server.Give(gems: 1500);
        game.Tap(Hud.GetServerPromoButton(Clothes)!.GameObject);
        game.Run(0.5);
        ((BuySeasonalEventPackPopUp)Front!).buyButton.TriggerClick();
        // Takes the window away right after the click, before the answer is in. The payment and
        // the removal of the offer must not depend on it.
        PopUpManager.Instance.TerminateAllPop();
        game.Run(1);
        Assert.Equal((0, null, false), (TestGame.Player.Gem, Shop.GetServerPromo(Clothes), IsShown(Clothes)));
    }

    /// Joined while the game still greets.
    [Fact]
    public void A_promotion_waits_until_the_greetings_are_over()
    {
        TestGame.Flow.StartRoutine(TestGame.Flow.CheckStartGamePopUp(true));
        TestGame.Player.IncreaseStages(50, 0, 0, true);
        // The open credits keep the greetings from ending. Although the promotion is due, it must
        // neither cover them nor open until they are closed.
        var greeting = PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CREDITS);
        game.Run(3);
        Assert.Same(greeting, Front);
        Assert.False(TestGame.Flow.IsStartGamePopUpCheckComplete);
        Assert.Single(Greet(), nameof(BuyCharacterPackPopUp));
    }

    [Fact]
    public void The_Empress_does_not_come_to_somebody_who_has_met_her_in_the_shop()
    {
        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete);
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Shop);
        // Asked for while the menu is open, so the Empress waits. Meeting her through the shop's
        // entry must cancel that visit.
        Hud.ShowEmpressButton();
        game.Run(1);
        game.Tap(UIManager.Instance.GameObject.GetInChildren<SpecialPerkUIItem>()!.GameObject);
        Close();
        UIManager.Instance.HideMenu();
        for (int i = 0; i < 20; i++)
        {
            game.Run(0.1);
            Assert.Null(Scenes.Find("Offer"));
        }
    }

    /// From the moment of the purchase on, wherever it was made.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_shop_no_longer_offers_an_Empress_who_was_bought(bool isInShop)
    {
        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete && IAPManager.Instance.IsProductLoaded);
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Shop);
        game.Run(1);
        var entry = UIManager.Instance.GameObject.GetInChildren<SpecialPerkUIItem>()!.GameObject;
        Assert.True(entry.ActiveSelf);
        if (!isInShop)
        {
            UIManager.Instance.HideMenu();
            Hud.ShowEmpressButton();
            game.Run(2);
        }
        game.Tap(isInShop ? entry : Hud.All<Image>().Find(static p => p.GameObject.Name == "charms/empress")!.GameObject);
        game.RunUntil(static () => Front is EmpressOfCharmsPopUp { IsAnimating: false });
        game.Tap(((EmpressOfCharmsPopUp)Front!).purchaseButton.GameObject);
        game.AnswerStore();
        game.RunUntil(static () => Front is ActivatePerkPopUp);
        game.Run(0.2);
        // Looks at the entry's own state, because in the case outside the shop the menu is closed
        // and the entry would be out of sight anyway.
        Assert.False(entry.ActiveSelf);
    }

    [Fact]
    public void The_Empress_leaves_for_the_shop()
    {
        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete);
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        Hud.ShowEmpressButton();
        game.Run(2);
        var empress = Hud.All<Image>().Find(static p => p.GameObject.Name == "charms/empress")!.GameObject;
        game.Tap(empress);
        game.RunUntil(static () => Front is EmpressOfCharmsPopUp);
        Close();
        bool isMarked = false;
        // The shop's mark is read inside the event, as it has to be playing at the moment she sets
        // off.
        Hud.OnEmpressFlyToShop += () => isMarked = UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Shop].notification.IsPlaying;
        game.RunUntil(() => !empress.ActiveInHierarchy);
        Assert.Equal((true, true), (TestGame.Player.EmpressShowShopNotification, isMarked));
        // Once she has moved to the shop, asking for her button again must not bring her back.
        Hud.ShowEmpressButton();
        Assert.False(empress.ActiveInHierarchy);
    }
}
