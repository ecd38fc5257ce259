/*
 * Opens windows with something to show in them. `Open` looks the type up in `All`: an entry made
 * by `With` builds a value and passes it to `PopUpManager.Show`, while the `Open...` methods first
 * change managers or the server so that the window finds its content there. A type without an
 * entry is shown without a value. The entries work on the current game, so one has to be loaded,
 * and what they change remains for windows opened later. `Equip` should come first, since several
 * entries look for masks, runes or artifacts that the player owns.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

/// What windows show in the gallery and in tests. Those that are opened without a value need no line.
static class Samples
{
    /// <summary>
    /// Built once, but the functions in it run at each opening and so read the game that is current
    /// then. Keep every look at a manager inside a lambda: outside it would run while the table is
    /// built, perhaps before there is a game.
    /// </summary>
    static readonly Dictionary<PopUpManager.PopupWindowType, Func<PopUpManager.PopupWindowType, PopUp>> All = new()
    {
        [ERROR] = With(() => new ErrorPopUp.Data("Timeout [PA.-4.-1]", true)),
        [INTERNET_REQUIRED] = With(() => true),
        [ACCOUNT_SIGN_IN] = With(() => new AccountSignInPopUp.Data(Language.Get("UI_POPUP_ACCOUNT_SIGNIN_DESC", "game"))),
        [ACCOUNT_SIGN_IN_LOADING] = With(() => new AccountSignInLoadingPopUp.Data(static () => { }, static () => { }, static _ => { })),
        [CHANGE_NAME] = With(() => new ChangeNamePopUp.Data(true)),
        [CHANGE_OFFENSIVE_NAME] = With(() => new ChangeOffensiveNamePopUp.Data(false)),
        [NOT_ENOUGH_GEM] = With(() => new NotEnoughGemPoUp.Data(5000)),
        [CHEST_DROP_RATES] = With(() => new ChestDropRatesPopUp.Data([70, 22, 7, 1], 1, 3, [80, 15, 5])),
        [IDLE_GOLD] = With(() => new IdleGoldPopUp.Data(0, 0)),
        [IDLE_PROGRESS] = With(() => new IdleGoldPopUp.Data(12, 3)),
        [PRESTIGE] = OpenPrestige,
        [PRESTIGE_INFO] = With(() => 48L),
        [HERO_INFO] = With(HeroWithCostumes),
        [HERO_BACKSTORY] = With(Hero),
        [HERO_TALENT_RESET] = With(Hero),
        [HERO_ORB_SKILL_INFO] = With(Hero),
        [HERO_ORB_SKILL_UNLOCK] = With(Hero),
        [HERO_UNLOCK] = With(Hero),
        [HERO_COSMETICS] = With(HeroWithCostumes),
        [SINGLE_REWARD] = With(() => new SingleRewardPopUp.Data(SingleRewardItem.SingleRewardType.Mask, Given(RarityType.Legendary))),
        [RUNE_EQUIP] = With(() => new RuneEquipPopUp.Data(Hero(), 0, static _ => { })),
        [RUNE_TRANSFER_CONFIRMATION] = With(() =>
            new RuneTransferConfirmationPopUp.Data(RunesManager.Instance.GetAllVisibleRuneDataList().First(static r => r.EquippedHero != null), Hero(), static _ => { })),
        [RUNE_FUSE] = With(() => new RuneFusePopUp.Data(null)),
        [RUNE_FUSE_CONFIRMATION] = With(() => new RuneFuseConfirmationPopUp.Data(new(RuneFusePopUp.GroupsOf(null)), static _ => { })),
        [GOD_INFO] = With(static () => GodsManager.Instance.GetGodList[1]),
        [ARTIFACT_INFO] = With(() => ArtifactsManager.Instance.GetArtifactById(1)!),
        [ARTIFACT_DISENCHANT_CONFIRMATION] = With(() => ArtifactsManager.Instance.GetArtifactById(1)!),
        [ARTIFACT_DISCOVER] = With(() => new DiscoverArtifactReturnData { discoverList = [9, 20, 38] }),
        [ARTIFACT_REROLL_CONFIRM] = With(() => new GemConfirmPopUp.Data(25, static _ => { })),
        [ARTIFACT_SET_COMPLETE] = With(() => ArtifactsManager.Instance.AllArtifactSets[0]),
        [OPEN_CHEST] = With(() => new OpenChestPopUp.Data(OpenChestPopUp.ChestType.Chest, Given(Mixed, 10, 0, 124, 200), ChestsSettings.Sacred)),
        [CLAIM_EVENT_REWARD] = With(() => new ClaimEventRewardPopUp.Data(Given(Mixed, 10, 3))),
        [CLAIM_PETS] = With<ShopReturnData>(() => Given([], 0, 9)),
        [MULTIPLE_REWARD] = With(() => new MultipleRewardPopUp.Data(
            SingleRewardItem.SingleRewardType.Mask, Given(RarityType.Epic, RarityType.Epic, RarityType.Rare, RarityType.Epic, RarityType.Rare))),
        [CLAIM_OTHER] = With(() => new ClaimOtherPopUp.Data(Given([], 0, 0, 200), true)),
        [OPEN_GEM_PACK] = With(() => new OpenGemPackPopUp.Data(new(300, 800, 0), Given([], 0, 0, 0, 1200), 3)),
        [MILESTONE_ACHIEVE] = With(() => MilestoneManager.Datas[2]),
        [PET_HATCH] = With(() => new PetHatchPopUp.Data(new() { newPets = [new() { id = 6, level = 1 }, new() { id = 13, level = 1 }, new() { id = 13, level = 1 }] })),
        [MERCHANT] = With(() => PerksManager.Instance.AllPerks[0]),
        [ACTIVATE_PERK] = With(() => new ActivatePerkPopUp.Data(PerksManager.Instance.AllPerks[2], PerkType.Damage, default)),
        [EMPRESS_OF_CHARMS] = With(() => "Shop"),
        [FAIRY] = With(() => new FairyPopUp.Data(Fairy.Type.Ad, FairyBonus.Player_GoldLarge)),
        [CLAW_OF_MIDAS] = OpenWokenCat,
        [INBOX] = OpenInbox,
        [DEEPLINK_GIFT] = OpenGift,
        [DEEPLINK_GIFT_FAILED] = With(() => PlayerActionStatus.ITEM_ALREADY_OWNED),
        [DAILY_QUEST] = OpenQuests,
        [DAILY_QUEST_REROLL] = With(() => new DailyQuestRerollPopUp.Data(new(CurrentGame.Content.Quests.Datas[0]), static () => { })),
        [HERO_MASK] = With(HeroWithNewMasks),
        [MASK_COLLECTION] = OpenCollection,
        [MASK_COLLECTION_INFO] = With(() => new MaskCollectionInfoPopUp.Data(Hero(), false)),
        [COMPLETE_SET] = With(() => new CompleteSetPopUp.Data(CompleteSetPopUp.CompletedSetType.LegendaryMask, Hero().maskSetDictionary[GlobalDef.MaskSetBonus.AllMaskLegend], Hero().HeroSettings)),
        [MASK_INFO] = With(() => Mask(RarityType.Legendary)),
        [MASK_STAT_REROLL] = With(() => new MaskStatRerollPopUp.Data(32, static _ => { }, 0.5f)),
        [CHEST_SHOP_ITEM_A] = With(() => Chest(ChestsSettings.Free)),
        [CHEST_SHOP_ITEM_B] = With(() => Chest(ChestsSettings.Imperial)),
        [CHEST_SHOP_ITEM_C] = With(() => Chest(ChestsSettings.Sacred)),
        [CHEST_SHOP_ITEM_D] = With(() => Chest(ChestsSettings.Refined)),
        [BUY_CHEST_DOUBLE] = With(() => OfferPromotion(ProductSettings.DoubleChest)),
        [BUY_SHOP_CURRENCY] = With(() => Deal(new ShopManager.CurrencyShopItem(ItemType.Gems, 20, 0), isFree: true)),
        [BUY_SHOP_MASK] = With(() => Deal(new ShopManager.MaskShopItem(new() { heroId = 1, skinIndex = 2, rarity = RarityType.Legendary, legendarySkillId = 101 }, 2500))),
        [BUY_SHOP_RUNE] = With(() => Deal(new ShopManager.RuneShopItem(new() { color = ColorType.Blue, shape = ShapeType.Hexagon, level = 3 }, 160))),
        [BUY_SHOP_PET] = With(() => Deal(new ShopManager.PetShopItem(new() { petId = 0, level = 10 }, 800))),
        [VIP_INFO] = OpenVipLadder,
        [VIP_RANK_UP] = With(() => new VipRankUpPopUp.Data(4, 6)),
        [BUY_BEGINNER_PACK] = Pack("beginner"),
        [BUY_MASK_PACK] = Pack("masks.random"),
        [BUY_MASK_LEGEND_PACK] = Pack("masks.legendary"),
        [BUY_RUNE_PACK] = Pack("runes.5star"),
        [BUY_PET_PACK] = Pack("wisps.random"),
        [BUY_PET_GROUP_PACK] = Pack("wisps.health"),
        [BUY_DUST_PACK] = Pack("dust"),
        [FAIRY_EVENT] = With(() => 30),
        [EVENT_FAIRY_FEVER] = OpenEvent(EventCode.KoiBonus),
        [EVENT_SOUL_FEVER] = OpenEvent(EventCode.TranscendBonus),
        [EVENT_MASK_FEVER] = OpenEvent(EventCode.MaskWraith),
        [EVENT_CHEST_POINT] = OpenEvent(EventCode.ChestPoint),
        [EVENT_MASK_REROLL] = OpenEvent(EventCode.MaskReroll),
        [EVENT_GEM_POT] = OpenEvent(EventCode.GemPot),
        [EVENT_CRYSTAL_DANCE] = OpenEvent(EventCode.CrystalDance),
        [BUY_CRYSTAL_DANCE] = With(() => OfferPromotion(EVENT_GEMDANCE_OFFER_PRODUCT_ID)),
        [EVENT_PICK_UP] = OpenTree,
        [EVENT_PICK_UP_BANNER] = OpenSeason,
        [BUY_CHARACTER_PACK] = With(() => OfferPromotion("trovanites.character.dog")),
        [BUY_MASK_CUSTOM] = OpenCustomBundle,
        [BUY_SEASONAL_EVENT_PACK] = With(() => OfferPromotion("crystals.seasonal.skins")),
        [EVENT_HERO_BIRTHDAY] = OpenBirthday,
        [EVENT_HERO_BIRTHDAY_QUEST] = OpenBirthday,
        [BUY_HERO_BIRTHDAY_PACK] = OpenBirthday,
        [SLOT_MACHINE] = OpenSlotMachine,
        [SLOT_MACHINE_EVENT] = OpenEventSlotMachine,
        [EVENT_ORB_TOURNAMENT] = OpenTournament,
        [EVENT_ORB_TOURNAMENT_INFO] = OpenTournament,
        [EVENT_ORB_FEVER_MODE] = OpenTournament,
        [EVENT_ORB_FEVER_MODE_CONFIRMATION] = OpenTournament,
        [MASK_DISENCHANT_CONFIRMATION] = With(() => Mask(RarityType.Epic)),
    };

    /// <summary>
    /// The window's type follows from the product's pack data and not from the type asked for,
    /// which is ignored. Key and product in the table therefore have to be matched by hand. The
    /// pack is put on offer first; `Pack("dust")` offers `trovanites.dust`.
    /// </summary>
    static Func<PopUpManager.PopupWindowType, PopUp> Pack(string product) => _ =>
    {
        OfferPack("trovanites." + product);
        return UIManager.OpenItemPackPopUp(ShopManager.GetItemPackData("trovanites." + product)!.itemPackType, PopInsertType.IMMEDIATE, PopUpCartType.Shop).popUp!;
    };

    /// Makes it the shop's present pack, on offer for a day.
    public static void OfferPack(string productId)
    {
        // Comes in the way a saved game does, through the handler's `LoadSaveData`. The duration
        // of 24 hours and the expiry one day ahead describe the same span, so change them
        // together.
        var saved = new ShopManager.ShopLocalSaveData
        {
            firstPackIsOffered = true,
            currentRotatingPack = new() { productId = productId, duration = 24, expireDate = TimeManager.Instance.ServerUtcTime.AddDays(1) },
        };
        ((ILocalSaveDataHandler)ShopManager.Instance).LoadSaveData(1000, WireJson.ToNode(saved)!);
    }

    /// One message is open, another was read.
    static PopUp OpenInbox(PopUpManager.PopupWindowType type)
    {
        var now = TimeManager.Instance.ServerUtcTime;
        // `age` and `left` are days counted from now, in opposite directions: an age of 1 was sent
        // yesterday, an age of -1 has a date one day ahead, and 0.7 left ends in less than 17
        // hours.
        InboxServerSaveData.Message Mail(string id, int template, double age, double left, params (ItemType, int)[] gifts) => new()
        {
            messageId = id, templateType = template, sentDate = now.AddDays(-age), endDate = now.AddDays(left),
            gifts = [.. gifts.Select(static g => new InboxServerSaveData.Gift { ItemType = g.Item1, Amount = g.Item2 })],
        };
        // Three cases for the list: a message with one gift, one with seven kinds of gift, and one
        // with none.
        var sent = new InboxServerSaveData
        {
            messages =
            [
                Mail("yesterday", 3, 1, 0.7, (ItemType.Gems, 50)),
                Mail("today", 2, -1, 7, (ItemType.Gems, 50), (ItemType.MaskDust, 20), (ItemType.Token, 3), (ItemType.Masks, 2), (ItemType.Runes, 1), (ItemType.Pets, 5), (ItemType.Perks, 1)),
                Mail("letter", 1, 2, 20),
            ],
        };
        ((IServerSaveDataHandler)InboxManager.Instance).LoadSaveData(0, WireJson.ToNode(sent)!);
        // Marks the last one in the manager's own order, which need not be the order in which they
        // are written above.
        InboxManager.Instance.AllMessages[^1].IsRead = true;
        var popUp = (InboxPopUp)PopUpManager.Show(type);
        popUp.tabs.Select(1);
        // Opened through its own button, after the tab has been chosen, so that the window goes
        // through the same steps as under a player's finger.
        popUp.userList.Items[0].messageButton.TriggerClick();
        return popUp;
    }

    static PopUp OpenGift(PopUpManager.PopupWindowType type)
    {
        // The window is shown without a value, so the gift has to be held by the manager
        // beforehand.
        DeeplinkManager.Instance.Hold(new DeeplinkManager.DeeplinkGiftData("", DeeplinkManager.GetDeeplinkInvalidResult(), new() { tokenQuantity = 3 }));
        return PopUpManager.Show(type);
    }

    /// Joined just now.
    static Func<PopUpManager.PopupWindowType, PopUp> OpenEvent(EventCode code) => type =>
    {
        // The cast holds only while the game talks to the embedded server directly. With a
        // `FaultyNetwork` in between it would throw.
        JoinedEvent.Join((EmbeddedServer)CurrentGame.Cloud, code, gems: 600);
        // The dance needs points as well, which joining doesn't bring. They are stored under the
        // id of the dance going on now.
        if (code == EventCode.CrystalDance) JoinedEvent.SetDancePoints(1810);
        return PopUpManager.Show(type, new EventPopUp.Data(false));
    };

    /// Half bought.
    static PopUp OpenTree(PopUpManager.PopupWindowType type)
    {
        // The purchases and the currency are set before the window opens, as `EventPopUp.Data`
        // carries neither.
        Season.Join((EmbeddedServer)CurrentGame.Cloud, bought: 14, eventCurrency: 120);
        return PopUpManager.Show(type, new EventPopUp.Data(false));
    }

    static PopUp OpenSeason(PopUpManager.PopupWindowType type)
    {
        Season.Join((EmbeddedServer)CurrentGame.Cloud, eventCurrency: 120);
        return PopUpManager.Show(type, new EventPopUp.Data(false));
    }

    /// In the middle of its first quest.
    static PopUp OpenBirthday(PopUpManager.PopupWindowType type)
    {
        // Joining also sets up the event's quest, so it has to come before `EventMission` is read.
        Birthday.Join((EmbeddedServer)CurrentGame.Cloud);
        var quest = MissionManager.Instance.EventMission!;
        // A third in whole numbers: a count of 10 gives 3 steps, and a count below 3 gives none,
        // which leaves the quest at its start.
        MissionManager.Instance.TriggerMissionObjective(quest.AssignedData.MissionType, quest.AssignedData.Count / 3, quest.AssignedData.HeroId);
        // The three windows share the preparation but open differently: one takes the event's
        // data, the pack has its own `Open`, and the quest's window needs no value.
        return type switch
        {
            EVENT_HERO_BIRTHDAY => PopUpManager.Show(type, new EventPopUp.Data(false)),
            BUY_HERO_BIRTHDAY_PACK => BuyHeroBirthdayPackPopUp.Open(PopInsertType.IMMEDIATE, PopUpCartType.ButtonPopUp)!,
            _ => PopUpManager.Show(type),
        };
    }

    /// Joined a moment ago. Answers with the product.
    public static string OfferPromotion(string productId)
    {
        var now = TimeManager.Instance.ServerUtcTime;
        // The goods come from the content's own promotion with this product id. If there is none,
        // `contents` is null.
        var contents = CurrentGame.Content.Server.Offers.Promotions.FirstOrDefault(p => p.ProductId == productId)?.ShopItem;
        // Taken out before it is added again, so that opening a window twice doesn't leave the
        // same promotion there twice.
        ShopManager.Instance.RemoveServerPromotion(productId);
        var shopItem = WireJson.ToNode(contents) as System.Text.Json.Nodes.JsonObject;
        ShopManager.Instance.Add(new() { id = productId, productId = productId, joinDate = now, endDate = now.AddHours(48), shopItem = shopItem });
        // Returned so that an entry can offer the product and pass its id to the window in one
        // expression.
        return productId;
    }

    /// On its last step, ready to be bought.
    static PopUp OpenCustomBundle(PopUpManager.PopupWindowType type)
    {
        // The promotion has to exist before the window opens, and its id is the window's value.
        var offer = (BuyMaskCustomPopUp)PopUpManager.Show(type, OfferPromotion("trovanites.masks.custom"));
        // The taps follow the steps of the window: customize, hero, element, bonus. Each waits for
        // the one before, so the delays have to keep this order. The caller gets the window at
        // once, while the last step is reached only after 1.2 seconds.
        Later(0.2f, () => offer.customizeButton.TriggerClick());
        Later(0.5f, () => offer.heroButtons.First(static b => b.IsUnlocked).TriggerClick());
        Later(0.8f, () => offer.elementButtons[0].TriggerClick());
        Later(1.2f, () => offer.bonusButtons[1].TriggerClick());
        return offer;

        // The window may be closed before its last tap is due; what is left then does nothing.
        void Later(float seconds, Action tap) => Tweens.AfterReal(seconds, () => { if (offer.Exists()) tap(); });
    }

    static PopUp OpenEventSlotMachine(PopUpManager.PopupWindowType type)
    {
        // Types and rewards belong together by their place: the third of the first spin is
        // `EventCurrencyBig` with 50. Both lists of a spin need the same length.
        EventsManager.Instance.SetEventSlotDatas(
        [
            new() { slotTypeList = [SlotType.Gold, SlotType.GoldBuff, SlotType.EventCurrencyBig], rewardDataList = [new() { gold = 60 }, new() { goldBuff = 0.1 }, new() { eventCurrency = 50 }] },
            new() { slotTypeList = [SlotType.EventCurrency, SlotType.AttackHpBuff, SlotType.Gold], rewardDataList = [new() { eventCurrency = 10 }, new() { attackHpBuff = 0.1 }, new() { gold = 35 }] },
        ], DateTime.MaxValue);
        // Moves past the first of the two spins, so it has to come after they are set.
        EventsManager.Instance.AddEventSlotIndex(1, false);
        return PopUpManager.Show(type, 3f);
    }

    /// In a full room, between two orb fevers.
    static PopUp OpenTournament(PopUpManager.PopupWindowType type)
    {
        // Joined before the score and the ranking are filled in, since these belong to the
        // tournament.
        Tournament.Join();
        var (manager, user) = (EventTournamentManager.Instance, AccountManager.UserId);
        manager.UpdateScore(5300);
        // Place 6 is the player, who carries the real user id; the others have their number as id.
        // Scores fall with the place in whole numbers: 16000, 8000, 5333, and 2666 for the
        // player's row. The VIP level rises by one at every second place, up to 10.
        RankingData Rival(int i) => new() { UserID = i == 6 ? user : $"{i}", Rank = i, Score = 16000 / i, VipLevel = i / 2, playerName = i % 3 == 0 ? "Fox" : "" };
        manager.TakeIn(new() { rankingResult = [.. Enumerable.Range(1, 20).Select(Rival)] });
        EventsManager.Instance.SetOrbFeverNextAvailableTime(false);
        // One window wants the event's data, one an action to run when it is confirmed, and the
        // others open without a value.
        return type == EVENT_ORB_TOURNAMENT ? PopUpManager.Show(type, new EventPopUp.Data(false))
            : type == EVENT_ORB_FEVER_MODE_CONFIRMATION ? PopUpManager.Show<Action>(type, static () => { })
            : PopUpManager.Show(type);
    }

    /// In the middle of the spins of a prestige, a jackpot among them.
    static PopUp OpenSlotMachine(PopUpManager.PopupWindowType type)
    {
        // `place` is the hero's index. The spins below use 0 beside `Buff1`, and -1 beside
        // `AllBuff`, where no single hero is meant.
        static SlotRewardReturnData Buff(int place) => new() { heroBuff = new() { heroIndex = place, buffAmount = 0.1 } };
        var player = PlayerManager.Instance;
        // Three spins, with types and rewards matched by place. The jackpot has its whole amount
        // in the first reward and leaves the other two empty. The rune is one the player owns, so
        // without any that list stays empty. The index set afterwards counts from 0, so 1 is the
        // second spin.
        player.SetSlotDatas(
            new() { slotTypeList = [SlotType.Buff1, SlotType.Gem, SlotType.AllBuff], rewardDataList = [Buff(0), new() { gemsQuantity = 15 }, Buff(-1)] },
            new()
            {
                slotTypeList = [SlotType.Gem, SlotType.Rune, SlotType.Arcana],
                rewardDataList = [new() { gemsQuantity = 12 }, new() { newRunesWithId = Given([], 1, 0).newRunesWithId }, new() { soulQuantity = 420 }],
            },
            new() { isJackpot = true, slotTypeList = [SlotType.Gem, SlotType.Gem, SlotType.Gem], rewardDataList = [new() { gemsQuantity = 200 }, new(), new()] });
        (player.PrestigeSlotIndex, player.FateToken) = (1, 2);
        player.HidePrestigeSlotDatas(true);
        return PopUpManager.Show(type);
    }

    /// <summary>
    /// The names in `ChestsSettings` serve as places in the content's list of chests, so the order
    /// of that list matters here.
    /// </summary>
    static ChestPopUp.Data Chest(int index) => new(CurrentGame.Content.Server.Chests[index], null);
    /// <summary>
    /// `T` comes from the deal, so that the data has the type for this kind of item; a base type
    /// here would give other data than the window expects.
    /// </summary>
    static BuyShopDailyItemPopUp<T>.Data Deal<T>(T deal, bool isFree = false) where T : ShopManager.ShopItem => new(deal, 0, isFree, 1, static _ => { });

    /// Of several heroes, with a full set.
    static PopUp OpenCollection(PopUpManager.PopupWindowType type)
    {
        // Five heroes are unlocked, so that the collection has more than one to show.
        foreach (var hero in HeroesManager.Instance.AllHeroDatas.Take(5)) hero.Unlock();
        // The first argument runs 0, 1, 0, 3, 0, 0, 0, 2, 0 and the element 0, 1, 2, 3, 0, 1, 2,
        // 3, 0. So 0 gets elements 0, 1 and 2, while 1 gets element 1, and 2 and 3 get element 3.
        // The repeated pairs add nothing new to this.
        for (int i = 0; i < 9; i++) Hero().SetMaskSetBonus(i % 5 * (i % 2), RarityType.Legendary, (Element)(i % 4));
        return PopUpManager.Show(type);
    }

    static PopUp OpenPrestige(PopUpManager.PopupWindowType type)
    {
        // The window takes no value, so the progress it shows has to be on the player before it
        // opens.
        PlayerManager.Instance.IncreaseStages(120, 0, 0, true);
        PlayerManager.Instance.IncreasePrestige(1);
        return PopUpManager.Show(type);
    }

    static PopUp OpenQuests(PopUpManager.PopupWindowType type)
    {
        PlayerManager.Instance.IncreaseStages(45, 0, 0, true);
        // Ids and progress belong together by place: quest 29 stands at 168 and quest 3 at 71. The
        // date is now, so that they count as quests of this day and not of an earlier one.
        var saved = new MissionManager.MissionLocalSaveData { ids = [29, 3], progress = [168, 71], newQuests = [true], totalProgress = 130, missionDate = TimeManager.Instance.ServerUtcTime };
        ((ILocalSaveDataHandler)MissionManager.Instance).LoadSaveData(1000, WireJson.ToNode(saved)!);
        return PopUpManager.Show(type);
    }

    static PopUp OpenWokenCat(PopUpManager.PopupWindowType type)
    {
        // Two videos are counted, dated now so that they belong to the present day.
        var saved = new MidasManager.MidasLocalSaveData { adsCount = 2, date = TimeManager.Instance.ServerUtcTime };
        ((ILocalSaveDataHandler)MidasManager.Instance).LoadSaveData(0, WireJson.ToNode(saved)!);
        PlayerManager.Instance.Stage = 40;
        // The button is brought up to date after the count and the stage have been set.
        HUDUIManager.Instance.UpdateGoldBoostButton(false);
        return PopUpManager.Show(type);
    }

    static PopUp OpenVipLadder(PopUpManager.PopupWindowType type)
    {
        // Points and levels go through the shop as a reward, since the window opens without a
        // value and reads them there.
        ShopManager.Instance.AddVipPointsReward(new ShopReturnData { vipPointsReward = 450, vipLevelIncrease = 3 });
        return PopUpManager.Show(type);
    }

    static HeroData HeroWithCostumes()
    {
        // The skins are unlocked before one of them is put on. The loop unlocks 1 and 2 and the
        // next line chooses 1, which leaves one that is owned but not chosen.
        Hero().UnlockCostumeSkin(1);
        for (int i = 1; i <= 2; i++) Hero().UnlockCosmeticMaskSkin(i);
        Hero().SetMaskSkin(null, 1);
        return Hero();
    }

    static HeroData HeroWithNewMasks()
    {
        // Up to three masks from `Rare` upwards are marked as new. With fewer such masks fewer are
        // marked, and with none the window still opens.
        foreach (var mask in MasksManager.Instance.GetAllMasks().Where(static m => m.Rarity >= RarityType.Rare).Take(3)) mask.IsNew = true;
        return Hero();
    }

    /// Of this rarity if there is one, else the best below.
    static MaskData Mask(RarityType rarity) => MasksManager.Instance.GetAllMasks().Where(m => m.Rarity <= rarity).MaxBy(static m => (m.Rarity, m.MaskId))!;
    /// <summary>
    /// Eight masks with all four rarities out of order. Static fields are set from top to bottom,
    /// so this is still null while `All` is built; the entries may read it only inside their
    /// lambdas.
    /// </summary>
    static readonly RarityType[] Mixed =
        [RarityType.Epic, RarityType.Rare, RarityType.Normal, RarityType.Legendary, RarityType.Normal, RarityType.Rare, RarityType.Epic, RarityType.Normal];

    /// <summary>
    /// The first unlocked hero; throws when there is none. The entries share him, so what one
    /// window's preparation does to him shows in the next.
    /// </summary>
    static HeroData Hero() => HeroesManager.Instance.AllHeroDatas.First(static h => h.IsUnlocked);

    /// Masks of these rarities, some of the player's runes, and pets.
    public static ShopChestReturnData Given(params ReadOnlySpan<RarityType> masks) => Given(masks, 0, 0);

    /// <summary>
    /// Only describes goods, and books nothing to the player. Masks and pets are made up, but runes
    /// are copies of those he owns, so there can be fewer than asked for.
    /// </summary>
    public static ShopChestReturnData Given(ReadOnlySpan<RarityType> masks, int runes, int pets, long dust = 0, long gems = 0)
    {
        var given = new ShopChestReturnData { maskDustQuantity = dust, gemsQuantity = gems };
        // The values follow from the place, so that the same call always gives the same masks. The
        // fourth of `Mixed`, with i = 3, gets id 9003, hero 3, skin 3 and element 3, and being
        // legendary the skill 3 * 100 + 1 = 301. Other rarities get 0 there.
        for (int i = 0; i < masks.Length; i++)
            given.newMasksWithId.Add(new()
            {
                id = 9000 + i, heroId = i % 8, skin = i % 5, rarity = masks[i], element = (Element)(i % 4), iLevel = 5,
                rollable = [StatModifier.Type.AttackDamageIncrease, StatModifier.Type.MaxHealthIncrease, StatModifier.Type.CriticalDamageIncreaseAdd],
                unique = StatModifier.Type.AttackDamageVsFrostEnemyIncrease,
                runeBonuses = [ColorType.Red, ColorType.Green], legendaryId = masks[i] == RarityType.Legendary ? i % 8 * 100 + 1 : 0,
            });
        foreach (var rune in RunesManager.Instance.GetAllRuneDataList().Take(runes)) given.newRunesWithId.Add(new() { id = rune.RuneId, color = rune.Color, shape = rune.Shape, level = rune.Level });
        // Pets come in the order of the settings, each at level 1, and not from those the player
        // has.
        foreach (var pet in PetsManager.AllPetSettings.Take(pets)) given.newPetsWithId.Add(new() { id = pet.Id, level = 1 });
        return given;
    }

    /// <summary>
    /// `value` is called at each opening. `T` goes on to `Show` as the type of the value, so it has
    /// to be the one the window expects. That is why `CLAIM_PETS` names `ShopReturnData`, though
    /// `Given` returns another type.
    /// </summary>
    static Func<PopUpManager.PopupWindowType, PopUp> With<T>(Func<T> value) => type => PopUpManager.Show(type, value());

    /// <summary>
    /// Entries may do more than show a window: they can join events, unlock heroes or raise stages,
    /// and none of this is undone.
    /// </summary>
    public static PopUp Open(PopUpManager.PopupWindowType type) =>
        All.TryGetValue(type, out var open) ? open(type) : PopUpManager.Show(type);

    /// Some of everything, and a hero who has learnt something.
    public static void Equip(EmbeddedServer server)
    {
        // The goods come first, because the runes equipped below have to be owned by then.
        server.Give(gems: 1234, dust: 5678, souls: 910, tokens: 11, masks: 30, runes: 20, pets: 25, relics: 7);
        PlayerManager.Instance.UncollectedOfflineGold = 123456;
        Hero().IncreasePassiveSkillPoints(9);
        // Upgrades skills 1, 2, 3 and 1 again, so the first is two steps up. The nine points given
        // before have to cover these four upgrades.
        for (int i = 0; i < 4; i++) Hero().UpgradePassiveSkill(1 + i % 3);
        // The first two slots each get the first rune of their shape, and a slot is skipped when
        // no rune fits. At least one has to be equipped, because the sample for the rune transfer
        // looks for a rune with a hero and throws without one.
        for (int i = 0; i < 2; i++)
            if (RunesManager.Instance.GetFilteredRuneDataList(Hero().runeSlotShapes[i]) is [var rune, ..]) Hero().EquipRune(i, rune.RuneId);
        var gods = GodsManager.Instance.GetGodList;
        for (int i = 0; i < 12; i++) gods[0].Upgrade();
        // This is the god that the `GOD_INFO` entry shows. Its level is raised before the two
        // talents are added.
        gods[1].LevelUp(4);
        gods[1].AddTalent(0);
        gods[1].AddTalent(3);
    }
}
