/*
 * Puts a list of calls into the game on buttons over a running battle and writes what each one
 * returns above the list. The table All pairs the source text of a call with the call itself, and
 * Part makes both from a single lambda, so a new entry needs no separate name. Build turns the
 * table into buttons; nothing is called before a tap. The properties at the top prepare what an
 * entry needs, such as an open window, each time they are read. Build has to run first, because
 * Sample finds the canvas it creates, and the battle needs a hero and a monster.
 */
using System.Runtime.CompilerServices;
using Trovanites.Game;
using Trovanites.Rules;

namespace Trovanites.Gallery;

/// What the game keeps ready and doesn't need yet, each at a tap in a running battle. The answer stands above the list.
static class SpareParts
{
    /// <summary>
    /// A list of 440 shows about six rows of 72 at a time.
    /// </summary>
    const float RowHeight = 72, ListHeight = 440;

    static Vector3 Place => new(0, 200, 0);
    /// <summary>
    /// Read again at each tap, so it is whichever hero comes first at that moment. The entries that
    /// use it need at least one hero, and those with Monster at least one monster.
    /// </summary>
    static Hero Hero => HeroesManager.Instance.Heroes[0];
    static Monster Monster => MonstersManager.Instance.Monsters[0];
    /// <summary>
    /// Found by name, so the text must match the one Build gives to Canvas.Create. If the two
    /// differ, the search finds nothing and the entries that use Sample fail.
    /// </summary>
    static GameObject Sample => Scenes.Find("Spare parts")!;
    static UIManager UI => UIManager.Instance;
    static BigFloat Number => new(1.5e9);
    /// <summary>
    /// Each read makes a new array, so an entry that changes elements leaves nothing behind for the
    /// next. SwapElements(0, 2) relies on there being three elements.
    /// </summary>
    static int[] Few => [3, 1, 2];
    /// <summary>
    /// The 2 is in both collections. Without it, Union and Except would have no shared element to
    /// deal with.
    /// </summary>
    static List<int> More => [2, 5];
    /// <summary>
    /// Reading this opens the window of all heroes and takes its first tile, so each entry that
    /// names Tile shows the window anew.
    /// </summary>
    static HeroItem Tile => ((AllHeroesPopUp)PopUpManager.Show(PopUpManager.PopupWindowType.ALL_HEROES)).heroItems[0];
    static PetMenuUI PetTab
    {
        get
        {
            // The tab is brought up before its menu is asked for, so the calls on it, such as the
            // fade in, act on a menu that is on the screen.
            UI.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Pet);
            return UI.GetMenuUI<PetMenuUI>();
        }
    }
    static HeroMaskPopUp LessonMasks
    {
        get
        {
            // The mask is added before the window opens, so the window can already list it. Each
            // read does both again: the entries that select and equip a mask each get a window of
            // their own, and neither carries on from the other.
            MasksManager.Instance.AddTutorialDefaultMask();
            return (HeroMaskPopUp)PopUpManager.Show(PopUpManager.PopupWindowType.HERO_MASK, Hero.Data);
        }
    }

    /// <summary>
    /// Opens the mask collection and takes the first set found among its children. The exclamation
    /// mark asserts that there is one.
    /// </summary>
    static MaskSetItem MaskSet => PopUpManager.Show(PopUpManager.PopupWindowType.MASK_COLLECTION).GameObject.GetInChildren<MaskSetItem>()!;

    static RuneEquipPopUp RuneSlot
    {
        get
        {
            // The rune takes the shape of the hero's slot 0, the same slot the window is opened
            // for below, so it is one that fits. It is given before the window opens, so that it
            // can be among the runes on offer.
            ShopManager.Instance.GiveItems(new() { newRunesWithId = [new() { id = 900, shape = Hero.Data.runeSlotShapes[0], level = 3 }] });
            var slot = (RuneEquipPopUp)Open(PopUpManager.PopupWindowType.RUNE_EQUIP, new RuneEquipPopUp.Data(Hero.Data, 0, static _ => { }));
            // Selects a rune before the window is handed out, because TutorialConfirmEquipRune,
            // one of the entries, needs a selection to confirm.
            slot.TutorialSelectRuneItem();
            return slot;
        }
    }

    static EventButton PlainButton
    {
        get
        {
            // The with expression makes a changed copy of the event, so the content's own settings
            // keep their value and the game's other buttons for this event are not affected. Each
            // read builds one more button on the canvas.
            var button = EventButton.Build<EventButton>(Sample.Transform, CurrentGame.Content.Events.Of(EventCode.ChestPoint) with { IsUsingNormalButton = true });
            // Set before the button is made active, so it is in force by the time TriggerShow or
            // TriggerClick is called on it.
            button.skipShowButtonOnClick = true;
            button.GameObject.SetActive(true);
            return button;
        }
    }

    /// <summary>
    /// The buttons appear in this order. Filling the table only stores delegates, so no manager is
    /// touched until a tap, and each tap runs its call again. The calls work on the running game
    /// and its services, not on a copy: quests are completed, runes are given and saved data is
    /// deleted. Some entries also depend on earlier taps. Those of iCloudAgent share the key
    /// "gallery", so what a read shows depends on which write or delete was tapped last. An entry
    /// that needs preparation should get it from a property above, as the lambda is also the
    /// button's text.
    /// </summary>
    internal static readonly (string What, Func<object?> Try)[] All =
    [
        // Numbers and chance.
        Part(static () => BigFloat.Subtract(Number, 1)), Part(static () => BigFloat.Mod(Number, 7)), Part(static () => BigFloat.Negate(Number)),
        Part(static () => BigFloat.Increment(Number)), Part(static () => BigFloat.Decrement(Number)), Part(static () => BigFloat.Abs(BigFloat.Negate(Number))),
        Part(static () => BigFloat.Add(Number, 1)), Part(static () => BigFloat.Multiply(Number, 2)), Part(static () => BigFloat.Divide(Number, 2)),
        Part(static () => Few.Union(More).ToArrayString()), Part(static () => More.Union(Few).ToListString()), Part(static () => More.Except(Few).ToListString()),
        Part(static () => Few.GetLastItem()), Part(static () => More.GetLastItem()), Part(static () => Few.SwapElements(0, 2)), Part(static () => Few.SetAllElements(1)),
        Part(static () => new Dictionary<int, int>().AddOrReplace(1, 2)), Part(static () => WireJson.ToText(new SerializedDictionary<string, int> { ["a"] = 1, ["b"] = 2 })),
        Part(static () => RandomEx.Sign()), Part(static () => RandomEx.insideUnitSquare), Part(static () => RandomEx.insideUnitCube), Part(static () => RandomEx.SplitChance()),
        Part(static () => CurrentGame.Content.Formulas.HeroDamage), Part(static () => CurrentGame.Content.Formulas.HeroHealth), Part(static () => CurrentGame.Content.Formulas.HeroCost),
        Part(static () => CurrentGame.Content.Formulas.MonsterHealth), Part(static () => CurrentGame.Content.Formulas.MonsterDamage), Part(static () => CurrentGame.Content.Formulas.MonsterGold),

        Part(static () => Tweens.Make(Words, BigFloatTweenPlugin.Instance, static _ => Number, static (text, number) => text.Value = $"{number}", 0, 1).From()),

        // The battle.
        Part(static () => EffectManager.Instance.CreateTrailEffect(Place, Color.White)), Part(static () => EffectManager.Instance.CreateTrailEffect2(Place, Color.White)),
        Part(static () => EffectManager.Instance.CreateBurstEffect(Place, Color.White)), Part(static () => EffectManager.Instance.CreateHeroesHitEffect(Place, Hero.Transform)),
        Part(static () => EffectManager.Instance.CreateHeroTalentPointEffect(Place, Hero.Transform)),
        Part(static () => Wear(nameof(DeflectBlindEnemyMaskSkill))), Part(static () => Wear(nameof(DeflectIncreaseUltiChargeMaskSkill))),
        Part(static () => MonstersManager.Instance.GetHighestHealthTarget(false)?.ToString()), Part(static () => Hero.ShieldSprite?.Color),
        Part(static () => Hero.GetBoundsIncludingChildren()), Part(static () => Hero.heroSkeleton!.IsVisibleFrom(Camera.Battle)),
        Part(static () => Monster.HasUltimateAttack), Part(static () => Hero.MaxChainLengthPassiveSkill), Part(static () => Hero.StatContainer.HasBuffs),
        Part(static () => OrbsRailUIView.Instance.OrbChains[0].ChainPower), Part(static () => OrbsRailUIView.Instance.Orbs[0].SetImageAlpha(0.5f)),
        Part(static () => OrbsRailUIView.Instance.DebugOrbs("Gallery")), Part(static () => OrbsRailUIView.Instance.FindBottomCover_Merge()), Part(static () => OrbsRailUIView.Instance.DrawRailPath()),
        Part(static () => Sample.Add<ProjectileEffect>().GetAllSubEffects()),

        // What the player has.
        Part(static () => HeroesManager.Instance.GetHeroSettingsByHeroId(1)?.Key), Part(static () => HeroesManager.Instance.GetSortedHeroDatas().Length),
        Part(static () => HeroesManager.Instance.HeroNotificationCount), Part(static () => Hero.Data.ReaddMaskCollection()),
        Part(static () => MasksManager.Instance.NewMaskAvailableByHero(1)), Part(static () => RunesManager.Instance.GetColorRuneDataList(ColorType.Red).Count),
        Part(static () => RunesManager.Instance.GetLevelRuneDataList(1).Count), Part(static () => EventTournamentManager.Instance.IsInTournament),
        Part(static () => TutorialManager.Instance.HasFirstPetSkill), Part(static () => PlayerManager.Instance.BetaGems),
        Part(static () => TutorialManager.Instance.HasFirstMouseUlti), Part(static () => TutorialManager.Instance.HasFirstStagUlti), Part(static () => TutorialManager.Instance.HasFirstEagleUlti),
        Part(static () => TutorialManager.Instance.HasFirstBearUlti), Part(static () => TutorialManager.Instance.HasFirstHenUlti), Part(static () => TutorialManager.Instance.HasFirstMonkeyUlti),
        Part(static () => TutorialManager.Instance.HasFirstCatUlti),
        Part(static () => Tile.SetToggleGraphics(true)), Part(static () => Tile.EnableBattleIcon(true)),
        Part(static () => LessonMasks.TutorialSelectMaskItem()), Part(static () => LessonMasks.TutorialEquipSelectedMask()),
        Part(static () => MaskSet.SetFoundationSprite(Art.Sprite("icons/gem"), Art.Sprite("icons/soul"))),
        Part(static () => RuneSlot.UpdateAllRuneStatus()), Part(static () => RuneSlot.TutorialConfirmEquipRune()),
        Part(static () => HeroStats.statItemLists[0].AssignStatItemList(Hero)), Part(static () => GodsManager.Instance.GetGodList[0].EvolutionSkills[0].Deactivate()),
        Part(static () => ArtifactsManager.Instance.GetArtifactIdsForDiscover().ToListString()), Part(static () => ArtifactsManager.Instance.GetArtifactById(1)?.GetNextLevelStats()[0].Amount),
        Part(static () => ArtifactsManager.Instance.TotalArtifactsCount), Part(static () => ArtifactsManager.Instance.AllArtifactSets[0].SetStatBonus.Amount),
        Part(static () => CurrentGame.Content.Artifacts.Find(1)?.BonusDescription), Part(static () => Sample.Add<PositionPerk>().Position.LocalPosition),
        Part(static () => PerksManager.Instance.Empress.Activate()), Part(static () => PerksManager.Instance.Empress.Deactivate()),
        Part(static () => PetsManager.GetPetSettingByPetId(0)?.ActiveSkillSprite), Part(static () => PetsManager.Instance.UnownedPetsId.Count()),
        Part(static () => FairyManager.IsAnyFairyVideoAdAvailable),
        Part(static () => PetTab.PlayFadeIn()), Part(static () => PetTab.PetSkillTransform.LocalPosition), Part(static () => PetTab.GetPetButton.FadeOut()),
        Part(MissionManager.CompleteAllQuests), Part(MissionManager.RefreshAllQuests),

        Part(static () => ServerManager.Instance.FuseRunes(1, 2, Answer)), Part(static () => ServerManager.Instance.ClaimResetRewards(Answer)),
        Part(static () => ShopManager.Instance.BuyPack(null, Answer)),
        Part(static () => ShopManager.Instance.FakeDailyDealItems.OfType<ShopManager.MaskShopItem>().First().GetItemData()[0].ExtraData[0].rarity),
        Part(static () => ShopManager.Instance.TokenPack.TriggerOnUpdated()), Part(static () => ShopManager.Instance.TokenPack.Name),
        Part(static () => ShopManager.Instance.GetServerPromo("trovanites.character.dog")?.GetSaveData().closeDate),
        Part(static () => PopUpManager.Instance.OpenPop(Templates.Build(CrystalsPurchasePopUp.Build), PopInsertType.IMMEDIATE, null)),
        Part(static () => GameManager.Instance.IsRotatingPromotionTriggered),
        Part(static () => ((DeeplinkGiftPopUp)PopUpManager.Show(PopUpManager.PopupWindowType.DEEPLINK_GIFT)).LegendaryMaskContainer.Position),
        Part(static () => PlainButton.TriggerShow()), Part(static () => PlainButton.TriggerClick()),

        // What neither the shop nor a season holds.
        Part(static () => UIManager.OpenChestDropRatePopUp(5, 1, 3)),
        Part(static () => (CurrentGame.Content.Artifacts.AllArtifactSets[0] with { SetStatBonusType = StatModifier.Type.None }).BonusDesc),
        Part(static () => Open(PopUpManager.PopupWindowType.BUY_CHARACTER_PACK, "trovanites.character.fox")),
        Part(static () => Open(PopUpManager.PopupWindowType.BUY_HERO_BIRTHDAY_PACK, new BuyHeroBirthdayPackPopUp.Data(99))),

        // The screen.
        Part(static () => Sample.SetActiveWithCheck(true)), Part(static () => Palette.Gold.ToRGBHex()), Part(static () => Camera.Canvas.GetViewportRect2D()),
        Part(static () => Sample.Transform.GetBoundsIncludingChildren()), Part(static () => Sample.Transform.DOLocalMoveXY(new(0, 0), 0.3f)),
        Part(static () => new GameObjectPool(Bare, 4, Sample.Transform).DestroyPool()),
        Part(static () => new RoundRobinGameObjectPool(Bare, 4, static o => !o.GameObject.ActiveSelf, Sample.Transform).DestroyPool()),
        Part(static () => Sample.GetInChildren<BaseButton>()!.ValidateFindScrollRect(false)),
        Part(static () => Util.ConvertIconPosToWorldPos(Sample.Rectangle)), Part(static () => PopUpManager.Instance.IsPopRunning()),
        Part(static () => UIManager.GetRuneColorSetting(ColorType.Red)?.inactiveColor),
        Part(static () => UIManager.GetParsedEarlyAccessString("UI_PRESTIGE", "game")), Part(static () => UIManager.GetParsedInboxContentString("UI_PRESTIGE", "game")),
        Part(static () => Util.SetTextWithSpriteColor(Words, Util.SpriteType.Gem, "300", Palette.Gold)), Part(static () => Words.SetText("{0} of {1}", 3, 5)),
        Part(static () => UIManager.GetMaskRaritySetting(RarityType.Epic)?.textEntry.GetString()), Part(static () => UIManager.GetRuneColorSetting(ColorType.Red)?.glowColor),
        Part(static () => Language.SwitchLanguage("EN")), Part(static () => Language.CurrentLanguage()), Part(static () => string.Join(' ', Language.GetLanguages())),
        Part(UIManager.OpenFacebookUrl), Part(UIManager.OpenInstagramUrl), Part(UIManager.OpenTwitterUrl), Part(UIManager.OpenYoutubeUrl), Part(UIManager.OpenNewsletterUrl),

        // Sounds and services.
        Part(static () => AudioManager.Instance.GetAudioItemSettings(AudioItem.UI_SELECT)?.Channel), Part(static () => AudioManager.Instance.DebugAudioSource(AudioItem.UI_SELECT)),
        Part(static () => QuorvantaUtils.getMd5Hash("Trovanites")), Part(static () => QuorvantaUtils.get64("VHJvdmFuaXRlcw==")),
        Part(static () => AudioManager.Instance.GetAudioItemSettings(AudioItem.UI_SELECT)?.ItemName),
        Part(static () => QuorvantaUtils.GetString(QuorvantaUtils.GetBytes("Trovanites"))), Part(static () => iCloudAgent.SetFloat("gallery", 1)),
        Part(static () => iCloudAgent.SetString("gallery", "kept")), Part(static () => iCloudAgent.GetString("gallery")), Part(static () => iCloudAgent.HasKey("gallery")),
        Part(static () => iCloudAgent.GetFloat("gallery")), Part(static () => iCloudAgent.DeleteKey("gallery")), Part(static () => iCloudAgent.DeleteAll()),
        Part(static () => SiwaAgent.Instance.GetEmail), Part(static () => SiwaAgent.Instance.GetDisplayName), Part(static () => SiwaAgent.Instance.GetAuthData),
        Part(static () => SiwaAgent.getIsInitialized), Part(static () => GameAgent.getIsInitialized), Part(static () => GameAgent.Instance.getAccountName()),
        Part(static () => GameAgent.Instance.Sec = new ISec(InstallationKey.Get(Application.DataFolder!))),
        Part(static () => CurrentGame.Games.getIdToken().Length),
        Part(static () => Open(PopUpManager.PopupWindowType.ACCOUNT_SIGN_IN, new AccountSignInPopUp.Data("Refusals open in a place of their own.", Sample.Transform))),
        Part(static () => GameAgent.Instance.getAchievements(static known => Log.Info($"{known.Length} achievements"))),
        Part(static () => GameAgent.Instance.resetAchievement(Answer)), Part(static () => GameAgent.Instance.deleteAllCloudData(Answer)),
        Part(static () => IAPManager.AddTestSubscriptionData("")), Part(static () => IAPManager.GetTestSubscriptionActive("")), Part(static () => IAPManager.GetTestSubscriptionExpiryDate("")),
        Part(static () => IAPAgent.setPromotionStoreOrder([])), Part(static () => IAPAgent.setPromotionStoreItemVisibility("", true)),
        Part(static () => IAPAgent.CreateInstanceIfNeeded().getUserId()), Part(static () => AccountManager.IsUserDataAuthenticated),
        Part(static () => new DebugTools.DebugSetting(null, static () => $"{DebugTools.maxChain}", "Longest chain").Name), Part(static () => new GameObject("Cheats").Add<DebugTools>().Exists()),
        Part(static () => AppsFlyerAgent.Instance.isDebug = true),
        Part(static () => SSAgent.Instance.setConsent(true)), Part(static () => SSAgent.Instance.setUserId("Badger")),
        Part(static () => SSAgent.Instance.setServerParams(new Dictionary<string, string> { ["stage"] = "30" })), Part(static () => SSAgent.Instance.validateIntegration()),
        Part(static () => AdManager.Instance.ShowMoreGames()), Part(static () => TolvoAgent.Instance.setDebugMode(false)),
        Part(static () => TolvoAgent.Instance.isMoreGameReady()), Part(static () => TolvoAgent.Instance.cacheMoreGame()),
        Part(static () => TolvoAgent.Instance.setCustomLanguage("en")), Part(static () => TolvoAgent.Instance.cacheInterstitial(AdManager.CROSSPROMOLOC_STATS)),
        Part(static () => TolvoAgent.Instance.setAutoCacheMoreGame(true)), Part(static () => TolvoAgent.Instance.setAutoCacheInterstitial(true)),
        Part(static () => ParseAgent.Instance.currentParseConfig),
    ];

    /// <summary>
    /// What the two pools make copies from: an object with nothing but a transform. Each read
    /// creates a new template, so the pools don't share one.
    /// </summary>
    static Template<Transform> Bare => new("bare", static () => new GameObject("Bare").Transform);
    /// <summary>
    /// Adds the skill to the first hero by its class name and puts it on. The callers use nameof,
    /// so renaming a skill class can't leave an old name behind. A second tap adds the skill again.
    /// </summary>
    static void Wear(string maskSkill) => SkillFactory.Add<LegendaryMaskHeroSkill>(Hero, maskSkill, null).ToggleEquip(true);
    /// <summary>
    /// Opens the window on each read and returns it, so the entry can go on to its lists.
    /// </summary>
    static HeroStatsPopUp HeroStats => (HeroStatsPopUp)PopUpManager.Instance.OpenPop(Templates.Build(HeroStatsPopUp.Build), PopInsertType.IMMEDIATE, null);
    static PopUp Open<T>(PopUpManager.PopupWindowType type, T data) => PopUpManager.Show(type, data);
    /// <summary>
    /// Each read adds a new empty label to the canvas, so an entry writes to a label of its own and
    /// not to the answer line.
    /// </summary>
    static Text Words => Sample.Transform.Label("", 0, 0, TextKind.Note);

    /// <summary>
    /// For calls that answer later. By then the entry has already returned, so the outcome goes to
    /// the log, while the line above the list shows only what the call itself gave back. The
    /// overload below does the same for a GSCode; the compiler picks between them by the callback
    /// type the call expects.
    /// </summary>
    static void Answer(ServerManager.PlayerActionResult result) => Log.Info($"{result.action}: {result.status}");

    static void Answer(GSCode code) => Log.Info($"{code}");

    /// <summary>
    /// The compiler fills in what with the source text of the argument, and the lambda's head is
    /// cut off: "static () =&gt; Few.GetLastItem()" becomes "Few.GetLastItem()". The head is
    /// matched letter for letter, so a lambda written without static keeps its own on the button. A
    /// method group has no head and shows its name.
    /// </summary>
    static (string, Func<object?>) Part(Func<object?> call, [CallerArgumentExpression(nameof(call))] string what = "") => (what.Replace("static () => ", ""), call);

    /// <summary>
    /// Taken for calls that return nothing; where a lambda yields a value, the compiler prefers the
    /// overload above. The text is passed on by hand, because the inner call would otherwise
    /// capture the source of the wrapping lambda and every such button would read the same.
    /// </summary>
    static (string, Func<object?>) Part(Action call, [CallerArgumentExpression(nameof(call))] string what = "") => Part(() =>
    {
        call();
        return "done";
    }, what);

    internal static void Build()
    {
        // Sample looks for this name, so both have to change together. The entries also hang their
        // labels, buttons and pooled objects on this canvas.
        var page = Canvas.Create("Spare parts", 200).Transform;
        page.Plate(Palette.Ground, 0, 0, 1060, 130);
        var answer = page.Label("Tap one", 0, 0, TextKind.Note, width: 1040, height: 120);
        page.StackList(0, -80, 1060, ListHeight, 4, out var rows);
        // Each pass has its own attempt, so each button keeps its own call. Both the source text
        // and the result are escaped before they are shown, since either may hold characters such
        // as the angle brackets of a generic type. A null result reads "nothing", which tells it
        // from "done", the answer of a call without a result.
        foreach (var (what, attempt) in All)
            rows.Transform.TextButton(Text.Escape(what), 0, 0, 1040, RowHeight, "secondary").OnClick += () => answer.Value = Text.Escape($"{attempt() ?? "nothing"}");
    }
}
