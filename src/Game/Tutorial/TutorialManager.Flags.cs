using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class TutorialManager : ILocalSaveDataHandler
{
    internal const string SAVEKEY = "tutorial";
    /// From these versions of the save on lessons of the road are stored, and jesters are met.
    const int RoadLessonsSince = 119, JestersSince = 143;
    /// This one marked lessons of the road that it couldn't give.
    const int RoadLessonsMissed = 320;

    TutorialLocalSaveData flags = new();

    /// The first battle's lesson is over.
    public bool HasStartedGame => flags.intro;
    public bool HasFirstFairy => flags.fairy;
    public bool HasFirstRune => flags.rune;
    public bool HasFirstMask => flags.mask;
    public bool HasFirstLeaveBoss => flags.leaveBoss;
    public bool HasFirstGoldWave => flags.goldWave;
    public bool HasFirstPowerOrb => flags.powerOrb;
    public bool HasFirstSoulOrb => flags.soulOrb;
    public bool HasFirstDeath => flags.death;
    public bool HasUnlockShop => flags.shop;
    public bool HasFirstPet => flags.pet;
    public bool HasUnlockAllHeroes => flags.unlockHeroes;
    public bool HasUnlockMidas => flags.midas;
    public bool HasFirstArcana => flags.arcana;
    /// The first relic may be discovered whatever the player owns.
    public bool TutorialArcana => flags.fakeArcana;
    public bool HasUnlockPrestige => flags.prestige;
    public bool HasUnlockPerk => flags.perk;
    public bool HasFirstMaskMonster => flags.maskMonster;
    public bool HasUnlockGod => flags.god;
    public bool HasFirstMaskUpgrade => flags.maskUpgrade;
    public bool HasFirstPetSkill => flags.petSkill;
    public bool HasFirstBoostOrb => flags.boostOrb;
    public bool HasFirstSelectHero => flags.selectHero;
    public bool HasFirstMaskDrop => flags.maskDrop;
    public bool HasFirstVoidWraith => flags.voidWraith;
    public bool HasUnlockDailyQuest => flags.dailyQuest;
    public bool HasFirstJester => flags.jester;
    public bool HasUnlockSlotMachine => flags.slotMachine;
    public bool HasUnlockJesterStage => flags.jesterStage;
    public bool HasUnlockAstralBurst => flags.teamBurst;
    public bool HasFirstOrbTournament => flags.orbTournament;
    public bool HasVipTutorial => flags.vipTutorial;
    public bool HasFirstRuneFuse => flags.runeFuse;
    public bool HasFirstMouseUlti => flags.mouseUlti;
    public bool HasFirstStagUlti => flags.stagUlti;
    public bool HasFirstEagleUlti => flags.eagleUlti;
    public bool HasFirstBearUlti => flags.bearUlti;
    public bool HasFirstHenUlti => flags.henUlti;
    public bool HasFirstMonkeyUlti => flags.monkeyUlti;
    public bool HasFirstCatUlti => flags.catUlti;
    /// A fairy has asked what the player thinks of the game.
    public bool FairyFeedback => flags.feedback;

    ref bool UltimateFlag(int heroId)
    {
        switch (heroId)
        {
            case 0: return ref flags.henUlti;
            case 2: return ref flags.eagleUlti;
            case 3: return ref flags.mouseUlti;
            case 4: return ref flags.stagUlti;
            case 5: return ref flags.bearUlti;
            case 6: return ref flags.catUlti;
            case 7: return ref flags.monkeyUlti;
            default: return ref flags.intro;
        }
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(flags);

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        flags = saveDataObject.To<TutorialLocalSaveData>()!;
        if (versionNumber < RoadLessonsSince)
            foreach (var data in MilestoneManager.Datas) if (data.RewardType != RewardType.Fairy && data.Stage <= MilestoneManager.Instance.HighestStage) MarkLesson(data.RewardType, true);
        if (versionNumber == RoadLessonsMissed)
            foreach (var data in MilestoneManager.Datas) MarkLesson(data.RewardType, false);
        if (versionNumber < JestersSince && !HasUnlockSlotMachine) PlayerManager.Instance.DefeatedJester();
    }

    void ILocalSaveDataHandler.ClearSaveData() { }

    internal void MarkLesson(RewardType type, bool isGiven)
    {
        switch (type)
        {
            case RewardType.Fairy: flags.fairy = isGiven; break;
            case RewardType.TutorialRune: flags.rune = isGiven; break;
            case RewardType.TutorialMask: flags.mask = isGiven; break;
            case RewardType.Shop: flags.shop = isGiven; break;
            case RewardType.TutorialWisp:
                if (isGiven) PetsManager.Instance.AddTutorialPet();
                flags.pet = isGiven;
                break;
            case RewardType.Midas: flags.midas = isGiven; break;
            case RewardType.TutorialArcana: flags.arcana = isGiven; break;
            case RewardType.Prestige: flags.prestige = isGiven; break;
            case RewardType.PerkGold: flags.perk = isGiven; break;
        }
    }

    /// False while the road waits for the lesson of this milestone.
    public bool IsLessonKnown(RewardType type) => type switch
    {
        >= RewardType.HeroMouse and <= RewardType.HeroMonkey => HasUnlockAllHeroes,
        RewardType.TutorialRune => HasFirstRune,
        RewardType.TutorialMask => HasFirstMask,
        RewardType.TutorialArcana => HasFirstArcana,
        RewardType.Shop => HasUnlockShop,
        RewardType.TutorialWisp => HasFirstPet,
        RewardType.PerkGold => HasUnlockPerk,
        RewardType.Prestige => HasUnlockPrestige,
        _ => true,
    };

    /// For whoever has seen it all. Nothing is saved by this itself.
    public void SkipTutorial()
    {
        (TutorialSkip, bool arcana, bool feedback) = (true, flags.fakeArcana, flags.feedback);
        foreach (var flag in typeof(TutorialLocalSaveData).GetFields()) flag.SetValue(flags, true);
        (flags.fakeArcana, flags.feedback) = (arcana, feedback);
    }
}
