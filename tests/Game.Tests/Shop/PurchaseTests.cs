/*
 * Plays purchases through the shop, the store's dialog, the ledger file and the server, and breaks
 * the chain at different places. Start creates a game on the shared folder together with a new
 * network; Buy requests a product and stops at the question or at a result; Answer presses a
 * button of the dialog. game.Die ends a run and returns its time, which the next Start takes over,
 * so saved data and ledger carry on from there. Sold shows what the store took money for, and
 * isConfirmed whether the game has finished with it.
 */
using static Trovanites.Game.IAPManager.PurchaseStatus;

namespace Trovanites.Game.Tests;

/// Whatever breaks off a purchase: in the end it is paid and granted, or neither.
public sealed class PurchaseTests : RestartTest
{
    const string Gems = "trovanites.gems1", Custom = "trovanites.masks.custom";
    const int GemsSold = 80;

    FaultyNetwork network = null!;
    /// <summary>
    /// Written by the callback of the latest Buy. It stays null while the purchase is under way, so
    /// waiting for non-null means waiting for the end.
    /// </summary>
    IAPManager.PurchaseResult? result;

    static ShopManager Shop => ShopManager.Instance;
    static LocalStore Store => (LocalStore)CurrentGame.Store;
    /// <summary>
    /// Reads the ledger from disk at each use, so it shows what the store has saved and not what
    /// the game remembers. The preregistration product is left out because no test buys it.
    /// </summary>
    List<StoreLedger.Purchase> Sold => new StoreLedger(folder).Read().FindAll(static p => p.productId != IAPManager.PREREG_PRODUCT_ID);

    public PurchaseTests() => game = Start(default);

    /// <summary>
    /// Without a time it begins a new game; with one it loads what the folder holds. Faults set on
    /// the previous network end here, since each start makes a new one. An Answer that returns null
    /// lets the server reply as usual; with isLoadAnswered false the call for the player's data is
    /// held back instead.
    /// </summary>
    TestGame Start(DateTime now, bool hasOffers = false, bool isLoadAnswered = true)
    {
        game = new(folder, server => network = new(server) { Answer = function => isLoadAnswered || function != "getPlayerGameData" ? null : new() });
        if (now != default) game.Host.UtcNow = now;
        game.Load(now == default, hasOffers);
        // Before its products are loaded the store refuses purchases, so Buy must not come
        // earlier.
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded);
        game.Run(1);
        return game;
    }

    void Buy(string product = Gems, Dictionary<string, object?>? selection = null)
    {
        result = null;
        Shop.RequestItemPurchase(Shop.FindItem(product)!, r => result = r, selection);
        // Ends at the question or at a result. Some tests rely on the second: a purchase that is
        // refused at once, or already paid, brings its result without a question.
        game.RunUntil(() => result != null || Scenes.Find<NativeDialog>() != null);
    }

    void Answer(string key = "STORE_BUY") => game.AnswerStore(key);

    /// However long it is held.
    [Fact]
    public void The_second_click_of_a_double_click_pays_nothing()
    {
        Buy();
        // The first question is opened to learn where its buy button lies, and is then refused.
        // The tap that follows hits that place while no question is open, as the first click of a
        // double click would.
        var button = Scenes.Find(Language.Get("STORE_BUY", "store"))!;
        var at = button.Transform.ToWorld(new(button.Rectangle.Rect.Center, 0));
        Scenes.Find<NativeDialog>()!.Answer(false);
        game.TapAt(at);
        Buy();
        var place = Camera.Canvas.WorldToScreen(at);
        game.Run(0.3);
        // Pressed 0.3 seconds after the question appeared and released 0.4 seconds later. The
        // early press must not count, however late the release.
        game.Engine.InputSink.PointerPressed(place);
        game.Run(0.4);
        game.Engine.InputSink.PointerReleased(place);
        game.Run(0.1);
        Assert.NotNull(Scenes.Find<NativeDialog>());
        Answer();
        game.RunUntil(() => result != null);
        Assert.Single(Sold);
    }

    [Fact]
    public void The_wait_for_bought_goods_does_not_flicker_behind_the_question()
    {
        Asking.Buy(Shop.FindItem(Gems)!, r => result = r);
        game.RunUntil(static () => Scenes.Find<NativeDialog>() != null);
        game.Run(1);
        Assert.Equal(0, UIManager.Instance.waitingLook.Alpha);
        Scenes.Find<NativeDialog>()!.Answer(true);
        game.RunUntil(() =>
        {
            // Checked each time the condition is asked, so a single visible frame between the
            // answer and the result would fail.
            Assert.Equal(0, UIManager.Instance.waitingLook.Alpha);
            return result != null;
        });
    }

    [Fact]
    public void What_is_paid_comes_once_and_can_be_bought_again()
    {
        // The second round shows that a confirmed purchase frees the product: 80 gems after the
        // first, 160 after the second.
        for (int i = 1; i <= 2; i++)
        {
            Buy();
            Answer();
            game.RunUntil(() => result != null);
            Assert.Equal((SUCCESS, GemsSold), (result!.Value.status, (int)result.Value.shopReturnData!.gemsQuantity));
            game.CheckGems(i * GemsSold);
            Assert.Equal((i, true), (Sold.Count, Sold.TrueForAll(static p => p.isConfirmed)));
        }
    }

    /// Its gems had come, but couldn't be saved, so the store still held it.
    [Fact]
    public void After_a_full_disk_it_can_be_bought_again()
    {
        Buy();
        // Writes what is still waiting before the disk is full, so that the purchase is what can't
        // be saved.
        Preferences.Flush();
        string blocked = game.FillDisk();
        Answer();
        game.RunUntil(() => result != null);
        // Paid but unconfirmed: the store keeps the sale until the game has saved its goods.
        Assert.False(Assert.Single(Sold).isConfirmed);
        Directory.Delete(blocked);
        Buy();
        Answer();
        game.RunUntil(() => result != null);
        // The second purchase brings its own 80 gems and those of the first remain, which makes
        // 160.
        game.CheckGems(2 * GemsSold);
    }

    [Theory]
    [InlineData("PLAYER_CANCELLED", null)]
    [InlineData("PAYMENT_DECLINE [IAP.1026]", StoreFailure.PaymentDeclined)]
    [InlineData("UNKNOWN [IAP.-1]", StoreFailure.Unknown)]
    [InlineData("HAS_NO_RECEIPT [IAP.8]", StoreFailure.DuplicateTransaction)]
    public void A_refusal_costs_nothing_and_the_next_try_works(string error, StoreFailure? failure)
    {
        Store.Failure = failure;
        // The store takes 58 seconds to answer, so after 50 there is no result and the purchase
        // still blocks others.
        Store.AnswersAfter = 58;
        Buy();
        Answer(failure == null ? "STORE_CANCEL" : "STORE_BUY");
        game.Run(50);
        Assert.Null(result);
        IAPManager.PurchaseResult? second = null;
        // The second product is refused within the call itself. It has its own variable, so the
        // result of the first stays untouched.
        Shop.RequestItemPurchase(Shop.FindItem(Custom)!, r => second = r);
        Assert.Equal("OTHER_PURCHASE_PENDING [IAP.1030]", second!.Value.ToErrorString());
        game.RunUntil(() => result != null);
        Assert.Equal(error, result!.Value.ToErrorString());
        Assert.Empty(Sold);
        game.CheckGems(0);

        Store.Failure = null;
        Buy();
        Answer();
        game.RunUntil(() => result != null);
        game.CheckGems(GemsSold);
    }

    /// Another program has the ledger open.
    [Fact]
    public void Without_its_ledger_the_store_refuses_and_the_game_goes_on()
    {
        var now = game.Die();
        using (File.Open(Path.Combine(folder, "store.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            // Built by hand instead of with Start, which would wait for products that can't load
            // while the ledger is locked.
            game = new(folder);
            game.Host.UtcNow = now;
            game.Load();
            Asking.Buy(Shop.FindItem(Gems)!, static _ => Assert.Fail("Nothing is sold"));
            game.Run(2);
            Assert.Equal((false, typeof(ErrorPopUp)), (UIManager.Instance.IsCovered, PopUpManager.Instance.GetFirstPopUp()?.GetType()));
        }
        // The file is free again, but the store hasn't noticed yet and the first try is still
        // refused. Two seconds later the next one succeeds.
        Buy();
        Assert.Equal("IAP_NOT_INITIALIZED", result!.Value.ToErrorString());
        game.Run(2);
        Buy();
        Answer();
        game.RunUntil(() => result != null);
        game.CheckGems(GemsSold);
    }

    [Fact]
    public void What_the_store_doesnt_know_is_refused_and_the_next_try_works()
    {
        // Asked for by its id, since there is no shop item to find.
        Shop.RequestItemPurchase("trovanites.unknown", false, r => result = r);
        Assert.Equal("PRODUCT_UNAVAILABLE [IAP.1027]", result!.Value.ToErrorString());
        Buy();
        Answer("STORE_CANCEL");
        Assert.Equal(PLAYER_CANCELLED, result!.Value.status);
    }

    /// Killed before the server hears of it, or before its answer arrives. The buyer's choices are needed in the next run.
    [Theory]
    [InlineData(Custom, false, 300, 1, 75)]
    [InlineData(Custom, true, 300, 1, 75)]
    [InlineData("trovanites.crystal.dance", false, 3000, 0, 0)]
    public void A_killed_purchase_is_granted_at_the_next_start(string product, bool isGranted, long gems, int legendaryMasks, long dust)
    {
        Buy(product, new() { ["hero"] = new[] { 0 }, ["element"] = new[] { 2 }, ["item"] = new[] { 1, 4 } });
        // With LosesAnswers the server grants the goods and the game doesn't hear of it. Otherwise
        // the call doesn't reach the server at all. Both must end with the same amounts.
        if (isGranted) network.LosesAnswers = true;
        else network.Answer = static _ => new();
        Answer();
        game.Run(0.5);
        Assert.False(Assert.Single(Sold).isConfirmed);
        // The first start grants what is missing and the second must add nothing. The gem pack has
        // no use for the choices and brings no mask.
        for (int i = 0; i < 2; i++)
        {
            Start(game.Die());
            game.CheckGems(gems);
            Assert.Equal((legendaryMasks, dust), (MasksManager.Instance.GetAllMasks().Count(static m => m.Rarity == RarityType.Legendary), TestGame.Player.MaskDust));
            Assert.True(Assert.Single(Sold).isConfirmed);
        }
    }

    /// Bought at the slot machine, which has closed meanwhile: they are spun with those of the next prestige.
    [Theory]
    [InlineData("refused", false)]
    [InlineData("lost", false)]
    [InlineData("lost", true)]
    [InlineData("lost like the next start's", false)]
    [InlineData("full disk", false)]
    public void Tokens_that_were_paid_for_come_late_but_once(string fate, bool isRestoredByHand)
    {
        const string Tokens = "trovanites.tokens";
        Buy(Tokens);
        // The first save is there.
        Preferences.Flush();
        // Each fate spoils a different step: saving the goods on a full disk, the server's
        // consent, or its answer. Both fates that begin with "lost" take the last way.
        if (fate == "full disk") game.FillDisk();
        if (fate == "refused") network.Refuse("submitPlayerAction", "Busy");
        network.LosesAnswers = fate.StartsWith("lost", StringComparison.Ordinal);
        Answer();
        game.RunUntil(() => result != null);
        (network.Answer, network.LosesAnswers) = (static _ => null, false);
        if (isRestoredByHand)
        {
            // Restoring brings the ten tokens in this run already. The starts below must then not
            // add another ten.
            Shop.RestorePurchases(null);
            game.Run(0.5);
            Assert.Equal(10, TestGame.Player.FateToken);
        }
        var end = game.Die();
        if (fate == "lost like the next start's")
        {
            // This start gets no answer to its request for the player's data and dies as well, so
            // the tokens must wait for yet another.
            Start(end, isLoadAnswered: false);
            end = game.Die();
        }
        for (int i = 0; i < 2; i++)
        {
            Start(end);
            // The same numbers after both starts: ten tokens, none turned into spins, 50 VIP
            // points, and one confirmed sale.
            Assert.Equal((10, 0, 50, true), (TestGame.Player.FateToken, TestGame.Player.SpinsLeft, Shop.VipPoints, Assert.Single(Sold).isConfirmed));
            end = game.Die();
        }
        Start(end);
    }

    [Fact]
    public void What_was_paid_for_before_a_crash_isnt_offered_again()
    {
        const string Pack = "trovanites.character.dog";
        Start(game.Die(), hasOffers: true);
        Shop.JoinServerPromotion(Pack, null);
        // The end date arrives after joining. From then on the offer is running and can be bought.
        game.RunUntil(static () => Shop.GetServerPromo(Pack)!.EndDate != null);
        Buy(Pack);
        // The claim stays unanswered, so at the crash the pack is paid for but not granted.
        network.Answer = static _ => new();
        Answer();
        game.Run(0.5);
        Start(game.Die(), hasOffers: true);
        // The next start must grant the mask before the offers are shown, or the pack would be on
        // sale again.
        Assert.Single(MasksManager.Instance.GetAllMasks(), static m => m.Rarity == RarityType.Legendary);
        Assert.Null(Shop.GetServerPromo(Pack));
        Assert.False(HUDUIManager.Instance.GetServerPromoButton(Pack)!.GameObject.ActiveInHierarchy);
    }

    /// A player who begins anew doesn't get the Empress by himself: he asks for her in the settings.
    [Fact]
    public void What_was_bought_for_good_can_be_restored()
    {
        Buy(ShopManager.EMPRESS_PACK_ID);
        Answer();
        game.RunUntil(() => result != null);
        // Takes the Empress from the player on the server, while the store's ledger still has the
        // sale.
        game.Server.Give(more: static turn => turn.Player.empress = false);
        Start(game.Die());
        Assert.False(TestGame.Player.IsEmpressPurchased);
        IAPManager.RestoreResult? restored = null;
        for (int i = 0; i < 2; i++)
        {
            Shop.RestorePurchases(r => restored = r);
            game.RunUntil(() => restored != null);
            // The first restoring brings her. The second reports nothing new, though she is still
            // owned.
            Assert.Equal((i == 0, true), (restored!.Value.Brings(ShopManager.EMPRESS_PACK_ID), TestGame.Player.IsEmpressPurchased));
            restored = null;
        }
    }

    /// The server's answer never comes: the same purchase is claimed again, and granted once.
    [Fact]
    public void A_claim_without_an_answer_can_be_repeated()
    {
        Buy();
        network.LosesAnswers = true;
        Answer();
        game.RunUntil(() => result != null);
        Assert.Equal((SERVER_ERROR, "Timeout [IAP.PA.-4.-1]"), (result!.Value.status, result.Value.ToErrorString()));
        network.LosesAnswers = false;
        // No Answer follows: the sale is already paid, so the shop claims it again without a
        // question, and the server, which granted it the first time, adds no second 80 gems.
        Buy();
        Assert.Equal(SUCCESS, result!.Value.status);
        game.CheckGems(GemsSold);
        Assert.True(Assert.Single(Sold).isConfirmed);
    }

    /// What is paid already isn't sold again. Before another product is sold, the choices for the first are used up.
    [Theory]
    [InlineData(Custom, 1, 3)]
    [InlineData("trovanites.character.dog", 2, 2)]
    public void Choices_last_until_their_purchase_is_granted(string next, int masks, int firstElement)
    {
        Dictionary<string, object?> Choose(int element) => new() { ["hero"] = new[] { 0 }, ["element"] = new[] { element }, ["item"] = new[] { 1, 4 } };
        Buy(Custom, Choose(2));
        // The purchase is paid but the server refuses to grant it, so the choice of element 2 is
        // still needed.
        network.Refuse("submitPlayerAction", "Busy");
        Answer();
        game.RunUntil(() => result != null);
        Assert.Equal("Busy [IAP.PA.-3.1]", result!.Value.ToErrorString());
        network.Answer = static _ => null;
        Buy(next, Choose(3));
        // The same product is already paid and needs no question; the other must be paid for.
        if (next != Custom) Answer();
        game.RunUntil(() => result != null);
        Assert.Equal(SUCCESS, result!.Value.status);
        var bought = MasksManager.Instance.GetAllMasks().Where(static m => m.Rarity == RarityType.Legendary).OrderBy(static m => m.MaskId).ToList();
        // Buying the same again replaces the choice, so the one mask has element 3. Before the
        // other product is sold the first is granted with its old choice, so there are two masks
        // and the one with the lowest id has element 2.
        Assert.Equal((masks, firstElement), (bought.Count, (int)bought[0].Element));
    }

    /// Also the one that is no longer offered to him.
    [Theory]
    [InlineData("trovanites.subscription1.prereg")]
    [InlineData("trovanites.subscription1.normal")]
    public void A_subscription_renews_itself_until_it_is_ended(string product)
    {
        var item = Shop.SubscriptionItem;
        Assert.Equal(("trovanites.subscription1.prereg", true, false), (item.ProductId, item.HasIntroductoryPeriod, Shop.IsSubscriptionActive));
        Buy(product);
        Answer();
        game.RunUntil(() => result != null);
        Assert.Equal((SUCCESS, true), (result!.Value.status, Shop.IsSubscriptionActive));

        // 31 days are past the first month, so the subscription must have renewed itself without
        // the player's doing.
        Start(game.Die().AddDays(31));
        bool isKnown = false;
        // Give runs this in a turn of the server, which shows that the server knows of the
        // subscriber and not just the game.
        game.Server.Give(more: turn => isKnown = turn.IsSubscriber);
        Assert.Equal((true, true), (Shop.IsSubscriptionActive, isKnown));
        Assert.Contains(InboxManager.Instance.AllMessages, m => m.MessageId == $"subscriber-{game.Host.UtcNow:yyyyMMdd}");
        CurrentGame.Store.ManageSubscription(product);
        game.Step();
        Answer("STORE_END");
        // Ending it doesn't refund the running month. It shows another 31 days later, when no
        // renewal comes.
        Start(game.Die().AddDays(31));
        Assert.False(Shop.IsSubscriptionActive);
    }

    /// The server still knows of it. There is nothing to end then.
    [Fact]
    public void A_subscription_outlives_the_stores_ledger()
    {
        Buy("trovanites.subscription1.normal");
        Answer();
        game.RunUntil(() => result != null);
        var now = game.Die();
        File.Delete(Path.Combine(folder, "store.json"));
        Start(now);
        var window = (MonthlySubPopUp)PopUpManager.Show(PopUpManager.PopupWindowType.MONTHLY_SUBSCRIPTION);
        Assert.Equal((true, false), (Shop.IsSubscriptionActive, window.manageButton.GameObject.ActiveSelf));
    }

    /// On Windows somebody else may be reading it. The window is closed meanwhile.
    [Fact]
    public void A_sale_that_waits_for_its_ledger_comes_once()
    {
        string ledger = Path.Combine(folder, "store.json");
        Buy();
        File.Delete(ledger);
        // A directory with the ledger's name keeps the store from writing the file, much as a
        // foreign lock would.
        Directory.CreateDirectory(ledger);
        Answer();
        Assert.Null(result);
        Directory.Delete(ledger);
        var now = game.Close();
        // Waits in real time, up to 50 times 100 milliseconds, because the game is closed and its
        // clock no longer runs. The next start must find the finished ledger.
        for (int i = 0; i < 50 && !File.Exists(ledger); i++) Thread.Sleep(100);
        Start(now);
        game.CheckGems(GemsSold);
        Assert.True(Assert.Single(Sold).isConfirmed);
    }
}
