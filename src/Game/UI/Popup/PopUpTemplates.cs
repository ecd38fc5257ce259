/*
 * Ties window types to the functions that build their pop-ups. Add walks through the arrays and
 * registers each row as a template under the path from PopUpManager.PathOf, such as
 * "popups/SETTINGS". PopUpManager.GetPopUp later looks up the same path and has the template
 * create the window, so Add must have run before the first one opens; a type without a template
 * makes that lookup throw.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game;

/// What opens for each window type.
static class PopUpTemplates
{
    /// <summary>
    /// A row holds a function, not a window. The calls to Of run once, when these fields are
    /// initialised, and hand back the function with its text key, and for RESTORED also its sound,
    /// already bound. IDLE_GOLD and IDLE_PROGRESS share a class but have a builder each.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Shell =
    [
        (ERROR, ErrorPopUp.Build),
        (INTERNET_REQUIRED, InternetRequiredPopUp.Build),
        (ITEM_ALREADY_OWNED, MessagePopUp.Of("ITEM_OWNED")),
        (PURCHASES_RESTORED, MessagePopUp.Of("RESTORED", AudioItem.UI_SUCCESS)),
        (NO_ADS, MessagePopUp.Of("NO_ADS")),
        (ACCOUNT_NOT_CONNECTED, MessagePopUp.Of("NOT_CONNECTED")),
        (SETTINGS, SettingsPopUp.Build),
        (CHANGE_NAME, ChangeNamePopUp.Build),
        (CHANGE_OFFENSIVE_NAME, ChangeOffensiveNamePopUp.Build),
        (FREE_CHANGE_NAME_MESSAGE, FreeChangeNameMessagePopUp.Build),
        (WEB_FAQ, WebFAQPopUp.Build),
        (FOLLOW_US, FollowUsPopUp.Build),
        (FEEDBACK, FeedbackPopUp.Build),
        (COMMUNITY, CommunityPopUp.Build),
        (CREDITS, CreditsPopUp.Build),
        (STATS, StatsPopUp.Build),
        (NOT_ENOUGH_GEM, NotEnoughGemPoUp.Build),
        (NEW_UPDATE, NewUpdatePopUp.Build),
        (SERVER_DATA_NEWER, RestartPopUp.Build),
        (ACCOUNT_SIGN_IN, AccountSignInPopUp.Build),
        (ACCOUNT_SIGN_IN_LOADING, AccountSignInLoadingPopUp.Build),
        (CHANGE_USER, ChangeUserPopUp.Build),
        (CHEST_DROP_RATES, ChestDropRatesPopUp.Build),
        (IDLE_GOLD, IdleGoldPopUp.BuildGold),
        (IDLE_PROGRESS, IdleGoldPopUp.BuildProgress),
        (COMEBACK, ComebackPopUp.Build),
        (PRESTIGE, PrestigePopUp.Build),
        (PRESTIGE_INFO, PrestigeInfoPopUp.Build),
    ];

    /// <summary>
    /// Type and class names don't always match: HERO_TALENT_RESET opens ResetSkillPopUp. Go by the
    /// row when looking for the class behind a type.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Heroes =
    [
        (HERO_INFO, HeroInfoPopUp.Build),
        (ALL_HEROES, AllHeroesPopUp.Build),
        (HERO_BACKSTORY, HeroBackstoryPopUp.Build),
        (HERO_TALENT_RESET, ResetSkillPopUp.Build),
        (HERO_ORB_SKILL_INFO, HeroOrbSkillInfoPopUp.Build),
        (HERO_ORB_SKILL_UNLOCK, HeroOrbSkillUnlockPopUp.Build),
        (HERO_UNLOCK, HeroUnlockPopUp.Build),
        (HERO_COSMETICS, HeroCosmeticsPopUp.Build),
    ];

    /// <summary>
    /// A row doesn't say what data its window takes. OpenPop checks that only after building, and
    /// throws when the window isn't a PopUp of the type handed over.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Masks =
    [
        (HERO_MASK, HeroMaskPopUp.Build),
        (MASK_COLLECTION, MaskCollectionPopUp.Build),
        (MASK_COLLECTION_INFO, MaskCollectionInfoPopUp.Build),
        (COMPLETE_SET, CompleteSetPopUp.Build),
        (MASK_FULL, MaskFullPopUp.Build),
        (MASK_INFO, MaskInfoPopUp.Build),
        (MASK_STAT_REROLL, MaskStatRerollPopUp.Build),
        (MASK_DISENCHANT_CONFIRMATION, MaskDisenchantConfirmationPopUp.Build),
    ];

    /// <summary>
    /// A Build method may return its own class: C# lets it stand for a function that returns the
    /// base class PopUp.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Rewards =
    [
        (SINGLE_REWARD, SingleRewardPopUp.Build),
        (MULTIPLE_REWARD, MultipleRewardPopUp.Build),
        (OPEN_CHEST, OpenChestPopUp.Build),
        (CLAIM_EVENT_REWARD, ClaimEventRewardPopUp.Build),
        (CLAIM_PETS, ClaimPetsPopUp.Build),
        (CLAIM_OTHER, ClaimOtherPopUp.Build),
        (OPEN_GEM_PACK, OpenGemPackPopUp.Build),
    ];

    /// <summary>
    /// Windows are found by path alone, so the array a row stands in makes no difference to how it
    /// opens.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Runes =
    [
        (INVENTORY, InventoryPopUp.Build),
        (RUNE_EQUIP, RuneEquipPopUp.Build),
        (RUNE_TRANSFER_CONFIRMATION, RuneTransferConfirmationPopUp.Build),
        (RUNE_FUSE, RuneFusePopUp.Build),
        (RUNE_FUSE_CONFIRMATION, RuneFuseConfirmationPopUp.Build),
        (RUNE_MASTERY, RuneMasteryPopUp.Build),
    ];

    /// <summary>
    /// The path holds the enum member's name. Renaming a member changes it here and in OpenPop
    /// alike, but not in a text passed straight to GetPopUp.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Road =
    [
        (MILESTONE, MilestonePopUp.Build),
        (MILESTONE_ACHIEVE, MilestoneAchievePopUp.Build),
        (DAILY_QUEST, DailyQuestPopUp.Build),
        (DAILY_QUEST_REROLL, DailyQuestRerollPopUp.Build),
        (INBOX, InboxPopUp.Build),
        (DEEPLINK_GIFT, DeeplinkGiftPopUp.Build),
        (DEEPLINK_GIFT_FAILED, DeeplinkGiftFailedPopUp.Build),
        (DEEPLINK_GIFT_ERROR, DeeplinkGiftErrorPopUp.Build),
    ];

    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Pets =
    [
        (PET_HATCH, PetHatchPopUp.Build),
        (FAIRY, FairyPopUp.Build),
        (FAIRY_EVENT, FairyEventPopUp.Build),
        (CLAW_OF_MIDAS, ClawOfMidasPopUp.Build),
    ];

    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Gods =
    [
        (GOD_INFO, GodInfoPopUp.Build),
    ];

    /// <summary>
    /// ARTIFACT_REROLL_CONFIRM has no class of its own here: it is the common gem question, bound
    /// to its key.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Relics =
    [
        (ARTIFACT_INFO, ArtifactInfoPopUp.Build),
        (ARTIFACT_DISENCHANT_CONFIRMATION, ArtifactDisenchantConfirmationPopUp.Build),
        (ARTIFACT_DISCOVER, ArtifactDiscoverPopUp.Build),
        (ARTIFACT_REROLL_CONFIRM, GemConfirmPopUp.Of("ARTIFACT_REROLL")),
        (ARTIFACT_SET_COMPLETE, ArtifactSetCompletePopUp.Build),
        (ALL_ARTIFACTS_SET, AllArtifactsSetPopUp.Build),
    ];

    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Perks =
    [
        (MERCHANT, MerchantPopUp.Build),
        (ACTIVATE_PERK, ActivatePerkPopUp.Build),
        (EMPRESS_OF_CHARMS, EmpressOfCharmsPopUp.Build),
    ];

    /// <summary>
    /// One class serves four chests, each bound to its settings when the fields are initialised,
    /// not when the window opens. As TellsTheSameAs compares class and News, not the window type,
    /// two of these that wait together are told apart only by their News.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Shop =
    [
        (CHEST_SHOP_ITEM_A, ChestPopUp.Of(ChestsSettings.Free)),
        (CHEST_SHOP_ITEM_B, ChestPopUp.Of(ChestsSettings.Imperial)),
        (CHEST_SHOP_ITEM_C, ChestPopUp.Of(ChestsSettings.Sacred)),
        (CHEST_SHOP_ITEM_D, ChestPopUp.Of(ChestsSettings.Refined)),
        (BUY_CHEST_DOUBLE, BuyChestDoublePopUp.Build),
        (BUY_SHOP_CURRENCY, BuyShopCurrencyPopUp.Build),
        (BUY_SHOP_MASK, BuyShopMaskPopUp.Build),
        (BUY_SHOP_RUNE, BuyShopRunePopUp.Build),
        (BUY_SHOP_PET, BuyShopPetPopUp.Build),
        (VIP_INFO, VipInfoPopUp.Build),
        (VIP_RANK_UP, VipRankUpPopUp.Build),
    ];

    /// <summary>
    /// Some names are turned round or shortened here too: BUY_MASK_LEGEND_PACK opens
    /// BuyLegendMaskPackPopUp, and BUY_DUST_PACK opens BuyDustPack.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Offers =
    [
        (BUY_BEGINNER_PACK, BuyBeginnerPackPopUp.Build),
        (BUY_MASK_PACK, BuyMaskPackPopUp.Build),
        (BUY_MASK_LEGEND_PACK, BuyLegendMaskPackPopUp.Build),
        (BUY_RUNE_PACK, BuyRunePackPopUp.Build),
        (BUY_PET_PACK, BuyPetPack.Build),
        (BUY_PET_GROUP_PACK, BuyPetGroupPackPopUp.Build),
        (BUY_DUST_PACK, BuyDustPack.Build),
        (BUY_CHARACTER_PACK, BuyCharacterPackPopUp.Build),
        (BUY_MASK_CUSTOM, BuyMaskCustomPopUp.Build),
        (BUY_SEASONAL_EVENT_PACK, BuySeasonalEventPackPopUp.Build),
        (BUY_CRYSTAL_DANCE, BuyCrystalDancePopUp.Build),
        (MONTHLY_SUBSCRIPTION, MonthlySubPopUp.Build),
        (PREREG_REWARDS, PreregRewardsPopUp.Build),
        (PREREG_REWARDS_2, PreregRewards2PopUp.Build),
    ];

    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Slots =
    [
        (SLOT_MACHINE, SlotMachinePopUp.Build),
        (BUY_TOKEN, BuyTokenPopUp.Build),
        (SLOT_MACHINE_EVENT, SlotMachineEventPopUp.Build),
    ];

    /// <summary>
    /// The event code, not the type's name, decides which event a shared window is for:
    /// EVENT_FAIRY_FEVER is bound to KoiBonus, EVENT_SOUL_FEVER to TranscendBonus and
    /// EVENT_MASK_FEVER to MaskWraith. The tournament ban is a plain message, and
    /// EVENT_ORB_FEVER_MODE opens EventOrbTournamentActivatePopUp.
    /// </summary>
    static readonly (PopupWindowType Type, Func<PopUp> Build)[] Events =
    [
        (BASE_EVENT, EventPopUp.Of<EventPopUp>(EventCode.Unknown)),
        (EVENT_FAIRY_FEVER, EventManualJoinPopUp.Of(EventCode.KoiBonus)),
        (EVENT_SOUL_FEVER, EventManualJoinPopUp.Of(EventCode.TranscendBonus)),
        (EVENT_MASK_FEVER, EventManualJoinPopUp.Of(EventCode.MaskWraith)),
        (EVENT_CHEST_POINT, EventManualJoinPopUp.Of(EventCode.ChestPoint)),
        (EVENT_MASK_REROLL, EventManualJoinPopUp.Of(EventCode.MaskReroll)),
        (EVENT_ORB_TOURNAMENT, EventOrbTournamentPopUp.Build),
        (EVENT_ORB_TOURNAMENT_INFO, EventOrbTournamentInfoPopUp.Build),
        (EVENT_ORB_TOURNAMENT_BAN, MessagePopUp.Of("TOURNAMENT_BAN")),
        (EVENT_ORB_FEVER_MODE, EventOrbTournamentActivatePopUp.Build),
        (EVENT_ORB_FEVER_MODE_CONFIRMATION, EventOrbFeverConfirmationPopUp.Build),
        (EVENT_GEM_POT, EventGemPotPopUp.Build),
        (EVENT_CRYSTAL_DANCE, EventCrystalDancePopUp.Build),
        (PIG_BREAK, PigBreakPopUp.Build),
        (EVENT_PICK_UP, EventPickUpPopUp.Build),
        (EVENT_PICK_UP_BANNER, EventPickUpBannerPopUp.Build),
        (EVENT_HERO_BIRTHDAY, EventHeroBirthdayPopUp.Build),
        (EVENT_HERO_BIRTHDAY_QUEST, EventHeroBirthdayQuestPopUp.Build),
        (BUY_HERO_BIRTHDAY_PACK, BuyHeroBirthdayPackPopUp.Build),
    ];

    /// <summary>
    /// Builds no window: it passes on the functions themselves, so views are made only when a
    /// template is asked to create one.
    /// </summary>
    public static void Add()
    {
        // A new array must be named here as well. Left out, it still compiles, but its windows get
        // no template from here, and opening one fails only at run time.
        foreach (var part in (ReadOnlySpan<(PopupWindowType, Func<PopUp>)[]>)[Shell, Heroes, Masks, Rewards, Runes, Road, Pets, Gods, Relics, Perks, Shop, Offers, Slots, Events])
            foreach (var (type, build) in part) Templates.Add(new Template<PopUp>(PopUpManager.PathOf(type), build));
    }
}
