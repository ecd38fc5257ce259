/*
 * Plays the shop page by tapping tiles, windows and store questions, and compares what the page
 * says with what the player then owns. The constructor loads a new game, waits until monsters,
 * daily deals and products are there, raises the stage and opens the shop. Tap scrolls to a tile,
 * Await waits for a window, BuyButton finds the button of the front window and CloseAll clears the
 * screen. Gems and masks are given through the server, since purchases are decided there. Rewards
 * fly to their place, so the page's numbers are read after a few seconds of running.
 */
using System.Numerics;
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

/// Plays with real taps.
public sealed class ShopPageTests : IDisposable
{
    FaultyNetwork network = null!;
    readonly TestGame game;

    static ShopMenuUI Page => UIManager.Instance.GetMenuUI<ShopMenuUI>();
    static ShopManager Shop => ShopManager.Instance;
    static PlayerManager Player => TestGame.Player;
    static PopUp? Window => PopUpManager.Instance.GetFirstPopUp();
    static MenuButton Tab => UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Shop];
    static GameContent Content => CurrentGame.Content;
    static string Points => $"{Player.ChestPoints}/{Player.ChestPointTarget}";

    public ShopPageTests()
    {
        game = new(null, server => network = new(server));
        game.Load(isNew: true);
        CurrentGame.Videos = new QuickVideos();
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0 && Shop.DailyDealItems.Length > 0 && IAPManager.Instance.IsProductLoaded);
        // Their fights would otherwise go on during the tests.
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        Player.IncreaseStages(30, 0, 0, true);
        game.Run(1);
        Open(UIManager.MenuType.Shop);
    }

    public void Dispose() => game.Dispose();

    void Open(UIManager.MenuType tab)
    {
        UIManager.Instance.ShowUpgradeMenuByIndex((int)tab);
        game.Run(1);
    }

    /// Scrolls to it first.
    void Tap(Component tile)
    {
        var port = Page.Scroll.Rectangle;
        // The tile must lie at least 250 units inside both edges of the view. If it does already,
        // nothing scrolls; otherwise the page goes from the top down in steps of 0.05, with one
        // game step each so that the positions are up to date.
        for (float place = 1; place > 0 && !(port.ToLocal(tile.Transform.Position).Y is var y && y > port.Rect.Y + 250 && y < port.Rect.Y + port.Rect.Height - 250); place -= 0.05f)
        {
            Page.Scroll.NormalizedPosition = place;
            game.Step();
        }
        game.Tap(tile.GameObject);
        game.Run(0.5);
    }

    T Await<T>() where T : PopUp
    {
        // A window that is still opening doesn't count, so the caller can tap its buttons at once.
        game.RunUntil(static () => Window is T { IsAnimating: false });
        return (T)Window!;
    }

    /// <summary>
    /// Looked up at each use, and so belongs to whichever window is in front at that moment. It
    /// relies on the buy button being the last active one.
    /// </summary>
    static ImageButton BuyButton => Window!.All<ImageButton>().Last(static b => b.GameObject.ActiveInHierarchy);

    void CloseAll()
    {
        // Another window may come forward when one closes, so it looks again after each until none
        // is left.
        while (Window is { } shown)
        {
            shown.CloseThePopImmediately();
            game.Run(0.1);
        }
    }

    [Theory]
    [InlineData("07:59:59", 0, 8)]
    [InlineData("08:00:00", 0, 16)]
    [InlineData("16:00:00", 1, 0)]
    public void Deals_last_until_the_next_third_of_the_day(string refreshed, int days, int hour)
    {
        var day = new DateTime(2026, 1, 5);
        // The end is exclusive: 07:59:59 still belongs to the first third and ends at 8, while
        // 08:00:00 is already in the second and lasts until 16. From 16:00:00 the end is midnight,
        // which is hour 0 of the next day.
        Assert.Equal(day.AddDays(days).AddHours(hour), CurrentGame.Content.Server.Deals.EndOf(day + TimeSpan.Parse(refreshed)));
    }

    /// All that is told is what the server then does.
    [Theory]
    [InlineData(ChestsSettings.Free)]
    [InlineData(ChestsSettings.Refined)]
    [InlineData(ChestsSettings.Imperial)]
    [InlineData(ChestsSettings.Sacred)]
    public void A_chest_gives_what_it_promises(int index)
    {
        const int Gems = 9999;
        game.Server.Give(gems: Gems);
        var (chest, tile) = (Content.Server.Chests[index], Page.chestShopUIItems.First(c => c.Words().Contains(ChestPopUp.NameOf(Content.Server.Chests[index]))));
        Assert.Contains(chest.IsFree ? "Open" : chest.Cost.ToString(), tile.Words());
        Assert.Contains($"{chest.Masks} mask{(chest.Masks > 1 ? "s" : "")}, {chest.Runes} runes", tile.Words());
        Tap(tile);
        var window = Await<ChestPopUp>();
        // Above is the number of star levels left out below, and each chance stands for one level
        // more: 2 with three chances reads "3 - 5".
        Assert.Contains($"{chest.RuneStars.Above + 1} - {chest.RuneStars.Above + chest.RuneStars.Chances.Length}", window.Words());

        // Without a connection the purchase must cost nothing and leave the button usable for the
        // second try below.
        network.IsConnectionReachable = false;
        game.Tap(window.BuyButton.GameObject);
        Await<InternetRequiredPopUp>().CloseThePop();
        game.Run(0.5);
        Assert.Equal((Gems, true), (Player.Gem, window.BuyButton.IsEnabled));
        network.IsConnectionReachable = true;

        int masks = MasksManager.Instance.GetAllMasks().Count;
        game.Tap(window.BuyButton.GameObject);
        game.RunUntil(static () => Window is OpenChestPopUp);
        CloseAll();
        game.Run(3);
        Assert.Equal((Gems - chest.Cost, masks + chest.Masks, chest.Points), (Player.Gem, MasksManager.Instance.GetAllMasks().Count, Player.ChestPoints));
        // Opening the free chest starts its countdown; a chest that costs gems must not.
        Assert.Equal(index == ChestsSettings.Free, Shop.GetFreeChestCountdown() > 0);
        Assert.Contains(Points, Page.Words());
    }

    /// After a lesson that has begun meanwhile.
    [Fact]
    public void A_full_bar_brings_a_legendary_mask_and_begins_anew()
    {
        var chest = Content.Server.Chests[ChestsSettings.Imperial];
        // Two more than the chest needs to fill the bar. With a target of 100 and a chest of 10
        // points it begins at 92 and reaches 102, so 2 remain. Game and server get the same
        // number, or they would disagree about the reward.
        int before = Player.ChestPoints = Player.ChestPointTarget - chest.Points + 2;
        game.Server.Give(gems: chest.Cost, more: turn => turn.Player.chestPoints = before);
        Tap(Page.chestShopUIItems[2]);
        game.Tap(Await<ChestPopUp>().BuyButton.GameObject);
        game.RunUntil(static () => Window is OpenChestPopUp);
        // The bar is full, but during a lesson the reward must not open over it. It comes as soon
        // as the lesson ends.
        TutorialManager.Instance.ToggleTutorialRunning(true);
        CloseAll();
        game.Run(3);
        Assert.Null(Window);
        TutorialManager.Instance.ToggleTutorialRunning(false);
        game.RunUntil(static () => Window is SingleRewardPopUp);
        Assert.Equal(SingleRewardItem.SingleRewardType.LegendaryMaskContainer, ((SingleRewardPopUp)Window!).PopUpData.rewardType);
        Window.CloseThePopImmediately();
        game.RunUntil(static () => Window is OpenChestPopUp);
        CloseAll();
        game.Run(2);
        Assert.Equal((2, 1), (Player.ChestPoints, MasksManager.Instance.GetAllMasks().Count(static m => m.Rarity == RarityType.Legendary)));
        Assert.Contains(Points, Page.Words());
    }

    /// Their bar takes them, or the tab above the page while that is scrolled away. Beside the page they would land on heroes.
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void Points_never_leave_the_screen(float place, bool toTab)
    {
        // 1 is the top of the page, where the bar can be seen, and 0 the bottom, where it is
        // scrolled away.
        Page.Scroll.NormalizedPosition = place;
        game.Run(0.1);
        // Close to the right edge, which lies at 540, so that a path swinging outwards would leave
        // the screen.
        var corner = new Vector3(480, Page.Transform.Position.Y - 300, 0);
        Page.PlayChestPurchaseEffectComplete(corner, new() { chestPoints = 25 }, null);
        var last = corner;
        for (int i = 0; i < 60; i++)
        {
            game.Step();
            foreach (var point in CurrencyManager.Instance.All<ItemDropInGame>())
            {
                // Other drops and resting ones are passed over. What remains in last is the place
                // where a point was seen last, its landing place.
                if (!point.GameObject.ActiveInHierarchy || point.GameObject.Name != "icons/chest-point") continue;
                last = point.Transform.Position;
                Assert.True(MathF.Abs(last.X) <= 540 && MathF.Abs(last.Y) <= 960, $"{last}");
            }
        }
        // With the bar scrolled away a point ends exactly on the tab; otherwise it ends below it,
        // on the page.
        Assert.Equal((toTab, !toTab), (last == Tab.Transform.Position, last.Y < Tab.Transform.Position.Y));
    }

    [Fact]
    public void Two_chests_are_opened_one_after_the_other_and_count_together()
    {
        var chest = Content.Server.Chests[ChestsSettings.Sacred];
        // 100 gems more than the pair costs, which must be left over. The offer is put among the
        // server's promotions as joined and still running, so that the server accepts the
        // purchase.
        game.Server.Give(gems: Content.Server.Chests.DoubleCost + 100, more: static turn =>
            turn.State.Promotions.Put(new() { id = ProductSettings.DoubleChest + "-1", joinDate = turn.Now, endDate = turn.Now.AddHours(1) }));
        int masks = MasksManager.Instance.GetAllMasks().Count;
        // The menu is closed first, so that the last check shows that the purchase opens it again
        // by itself.
        UIManager.Instance.HideMenu();
        PopUpManager.Show(BUY_CHEST_DOUBLE, ProductSettings.DoubleChest);
        game.Run(0.5);
        game.Tap(((BuyChestDoublePopUp)Window!).buyButton.GameObject);
        game.RunUntil(static () => Window is OpenChestPopUp);
        CloseAll();
        game.Run(4);
        Assert.Equal((100, masks + 2 * chest.Masks, 2 * chest.Points, true), (Player.Gem, MasksManager.Instance.GetAllMasks().Count, Player.ChestPoints, UIManager.Instance.IsMenuOpen));
        Assert.Contains(Points, Page.Words());
    }

    /// Tiles and windows of all kinds; the first costs a video.
    [Fact]
    public void Each_deal_is_sold_once_at_its_price()
    {
        game.Server.Give(gems: 9000);
        for (int i = 0; i < 6; i++)
        {
            var tile = Page.dailyShopItems[i];
            // Taken before the purchase, since gems and price are compared with what is left
            // afterwards. The first deal is paid with a video and so costs no gems.
            long gems = Player.Gem, price = i == 0 ? 0 : ShopManager.GetDealCost(tile.AssignedShopItem!);
            if (i > 0) Assert.Contains(price.ToString("N0"), tile.Words());
            Tap(tile);
            game.Tap(BuyButton.GameObject);
            game.RunUntil(static () => Window is SingleRewardPopUp);
            CloseAll();
            // Lets the game and the server finish what is under way before the gems are counted.
            Pending.Settle();
            // Zero means that exactly the price was taken. The first deal may itself bring gems,
            // so up to 20 more are allowed there.
            Assert.InRange(Player.Gem - gems + price, 0, i == 0 ? 20 : 0);
            Assert.Contains("Yours", tile.Words());
            // A tile that is sold opens no window any more.
            Tap(tile);
            Assert.Null(Window);
        }
        game.Run(2);
        Assert.Equal(1, Shop.VipPoints);
        Assert.Contains($"1/{Content.Shop.VipPointsTarget[1]}", Page.Words());
    }

    /// Relics make masks and pets stronger, also those that are still on sale.
    [Fact]
    public void A_deal_tells_how_strong_it_comes()
    {
        game.Server.Give(gems: 9000);
        // The bonuses are active before the windows open, so the text must include them already.
        foreach (var relic in (StatModifier.Type[])[StatModifier.Type.MaskBonusIncrease, StatModifier.Type.PetBonusIncrease]) GlobalStatManager.Instance.ApplyStat(new(relic, 1));
        string Buy(int deal)
        {
            Tap(Page.dailyShopItems[deal]);
            // The text is read before buying and compared below with the item that was received,
            // so the promise can't simply repeat the result.
            string told = Window!.Words();
            game.Tap(BuyButton.GameObject);
            game.RunUntil(static () => Window is SingleRewardPopUp);
            CloseAll();
            return told;
        }
        var (mask, pet) = (Buy(1), Buy(5));
        // The newest mask has the highest id.
        Assert.Contains(MasksManager.Instance.GetAllMasks().MaxBy(static m => m.MaskId)!.BaseStatDisplayAmount, mask);
        Assert.Contains($"+{PetsManager.Instance.AllPets.Values.Single().PassiveAmount:0%}", pet);
    }

    /// Gems bought on the way to something may bring one.
    [Fact]
    public void A_VIP_level_changes_what_is_shown_already()
    {
        var (tile, chest) = (Page.dailyShopItems[2], Content.Server.Chests[ChestsSettings.Sacred]);
        Tap(tile);
        var deal = Window!;
        // The windows are opened on top of the deal and all stay open, because the new level must
        // reach those that are shown already.
        var promise = PopUpManager.Show(CHEST_SHOP_ITEM_D, new ChestPopUp.Data(chest, null));
        var reset = PopUpManager.Show(HERO_TALENT_RESET, TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!);
        game.Run(0.5);
        string full = Price();
        Assert.All((Component[])[tile, deal], shown => Assert.Contains(full, shown.Words()));
        // Four levels at once, enough to change the deal's price, the chest's runes, the target of
        // the bar and the cost of resetting talents.
        Shop.AddVipPointsReward(new ShopReturnData { vipPointsReward = 1000, vipLevelIncrease = 4 });
        game.Run(0.5);
        string reduced = Price();
        Assert.NotEqual(full, reduced);
        Assert.All((Component[])[tile, deal], shown => Assert.Contains(reduced, shown.Words()));
        Assert.Contains($"0/{Content.Server.Chests.PointTarget - 5}", Page.Words());
        Assert.Contains((chest.Runes + 2).ToString(), promise.Words());
        Assert.Contains(Language.Get("UI_FREE", "game"), reset.Words());

        // Worked out anew at each call, so it gives the full price before the new level and the
        // reduced one after it.
        string Price() => ShopManager.GetDealCost(tile.AssignedShopItem!).ToString("N0");
    }

    [Theory]
    [InlineData(false, 0, NO_ADS)]
    [InlineData(true, 1, NOT_ENOUGH_GEM)]
    [InlineData(true, 300, MASK_FULL)]
    public void What_cannot_be_bought_says_why(bool isMask, int masks, PopUpManager.PopupWindowType reason)
    {
        CurrentGame.Videos = new QuickVideos { IsThere = false };
        // The full collection gets 9000 gems, so that a lack of gems can't be the reason. The
        // single mask gets none, and there the gems are what is missing.
        game.Server.Give(gems: masks > 1 ? 9000 : 0, masks: masks);
        Tap(Page.dailyShopItems[isMask ? 1 : 0]);
        var (deal, buy) = (Window!, BuyButton);
        game.Tap(buy.GameObject);
        game.RunUntil(() => Window != deal);
        game.Run(0.5);
        Assert.Equal(PopUpManager.Instance.GetPopUp(reason.ToString()).GetType(), Window!.GetType());
        // A refusal must not leave the button switched off, or the player couldn't try again.
        Assert.True(buy.IsEnabled);
    }

    [Theory]
    [InlineData(0, Util.SpriteType.AttackStat)]
    [InlineData(1, Util.SpriteType.HealthStat)]
    [InlineData(2, Util.SpriteType.GoldStat)]
    public void A_pet_on_sale_shows_what_it_raises(int pet, Util.SpriteType stat)
    {
        // The window gets a pet made up for the test, so the check doesn't depend on the day's
        // deals.
        var sold = new ShopManager.PetShopItem(new() { petId = pet, level = 10 }, 800);
        PopUpManager.Show(BUY_SHOP_PET, new BuyShopDailyItemPopUp<ShopManager.PetShopItem>.Data(sold, 0, false, 1, static _ => { }));
        Assert.Contains(Await<BuyShopPetPopUp>().All<Text>(), t => t.Value.StartsWith(Util.InsertSprite(stat)));
    }

    /// A guest is asked to sign in first. The level that is reached is told when the points have landed.
    [Fact]
    public void Gems_for_money_bring_VIP_points()
    {
        var sold = Content.Server.Grants.Find(Content.Shop.GemItems[1])!;
        Tap(Page.gemShopUIItems[1]);
        game.AnswerStore();
        game.RunUntil(static () => Window is AccountSignInPopUp { IsAnimating: false });
        Pending.Settle();
        // Gems and points are credited already, while the page still says VIP 0 below: it follows
        // once the window about the new level has been closed.
        Assert.Equal((sold.Items[0].Quantity, sold.VipPoints), (Player.Gem, Shop.VipPoints));
        Window!.CloseThePop();
        game.RunUntil(static () => Window is VipRankUpPopUp);
        Assert.Equal(new(0, 1), ((VipRankUpPopUp)Window!).PopUpData);
        Assert.Contains("VIP 0", Page.Words());
        CloseAll();
        game.Run(2);
        Assert.Contains("VIP 1", Page.Words());
        // The points are not reset by the new level; they are now measured against the target of
        // the second.
        Assert.Contains($"{sold.VipPoints}/{Content.Shop.VipPointsTarget[2]}", Page.Words());
    }

    [Fact]
    public void A_pack_bought_over_the_page_tells_of_its_VIP_level_once()
    {
        var offer = (BuyItemPackPopUp)Samples.Open(BUY_DUST_PACK);
        game.Run(1);
        game.Tap(offer.buyButton.GameObject);
        game.AnswerStore();
        game.RunUntil(static () => Window is ClaimOtherPopUp);
        Window!.CloseThePopImmediately();
        game.RunUntil(static () => Window is VipRankUpPopUp);
        Window!.CloseThePopImmediately();
        // Time enough for the page below to tell of the same level again, which it must not do.
        game.Run(3);
        Assert.Null(Window);
    }

    /// Each start begins without marks.
    [Fact]
    public void The_free_chest_is_marked_from_the_first_stage_of_a_later_run_on()
    {
        Player.IncreasePrestige(1);
        // Takes back all but one of the 30 stages that the constructor added.
        Player.IncreaseStages(-29, 0, 0, true);
        // Switched off by hand, as after a start, so that the mark must come back by itself.
        Page.FreeChest.Notification.Toggle(false);
        game.Run(2);
        Assert.True(Page.FreeChest.Notification.IsPlaying);
    }

    [Fact]
    public void New_deals_come_by_themselves_and_are_announced_to_who_looks_elsewhere()
    {
        // The free chest is taken first. Its own mark would otherwise light up the tab and hide
        // whether the new deals do.
        Tap(Page.FreeChest);
        game.Tap(Await<ChestPopUp>().BuyButton.GameObject);
        game.RunUntil(static () => Window is OpenChestPopUp);
        CloseAll();
        game.Run(2);
        Assert.False(Tab.notification.IsPlaying);
        // Leaves the shop, since the mark is meant for someone who isn't looking at the page.
        Open(UIManager.MenuType.Hero);
        var old = Shop.LastDailyRefreshDate;
        game.Host.UtcNow = CurrentGame.Content.Server.Deals.EndOf(old).AddMinutes(1);
        game.RunUntil(() => Shop.LastDailyRefreshDate != old);
        game.Run(2);
        Assert.True(Tab.notification.IsPlaying);
    }

    /// Packs by their place in the shop. What is lacking is more than the one before holds.
    [Theory]
    [InlineData(4, "Just enough 4", "Best value 5")]
    [InlineData(1, "Just enough 1", "Most popular 3")]
    [InlineData(0, "Just enough 0", "Most popular 3")]
    [InlineData(5, "Most popular 3", "Best value 5")]
    [InlineData(6, "Most popular 3", "Best value 5")]
    public void Who_lacks_gems_is_offered_the_pack_that_suffices(int pack, params string[] offered)
    {
        // The 0 in front shifts the packs by one, so held[pack] is what the pack before holds, and
        // nothing for the first.
        long[] held = [0, .. Shop.AllGemItemDatas.Select(static p => p.crystalsAmount)];
        game.Server.Give(gems: 100);
        // With 100 gems in hand exactly held[pack] + 1 are lacking, one more than the pack before
        // could cover. For 0 that is a single gem; for 6 even the last pack is too small, and the
        // usual two are offered.
        Assert.False(NotEnoughGemPoUp.CanPay(100 + held[pack] + 1));
        game.Run(0.5);
        // The last character is the number of the pack and the rest, without the space, its label:
        // "Just enough 4" becomes "Just enough" and the gems in held[5]. From the tile come the
        // last piece of its text and the first that consists of digits.
        Assert.Equal(offered.Select(o => $"{o[..^2]}|{held[o[^1] - '0' + 1]}"), ((NotEnoughGemPoUp)Window!).gemShopUIItems.Select(static item =>
            item.Words().Split('|') is [.., var price] words ? $"{price}|{words.First(static w => w.All(char.IsDigit))}" : ""));
    }
}
