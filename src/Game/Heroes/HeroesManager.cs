/*
 * Owns the list of all heroes and sets up the first team. Load makes a record for each hero,
 * places and unlocks the starting ones, then subscribes to other managers and registers for both
 * saves, whose data later replaces this first state. RunesManager_OnDataLoaded and
 * InitAfterDataLoaded then put runes, masks and skins on again, once the managers that own them
 * have their data. The remaining methods answer questions about the heroes and pass on resets of
 * talents and of notifications.
 */
namespace Trovanites.Game;

/// All heroes, and up to four of them in battle.
public sealed partial class HeroesManager : MonoSingleton<HeroesManager>
{
    public const string SAVEKEY_LOCAL = "HEROES", SAVEKEY_SERVER = "heroes";
    public const int TEAM_SIZE = 4;

    /// By place in the team; the scene sets them.
    internal HeroUIView[] heroUIViews = [];

    /// In the order of the hero list.
    public List<HeroData> AllHeroDatas { get; } = [];
    public IReadOnlyList<HeroSettings> AllHeroSettings => Content.Heroes;

    public event Action<HeroData>? OnHeroUnlocked;
    /// An unlocked hero took this place in the team.
    public event Action<Hero, int>? OnHeroIndexUnlocked;
    /// He is ready for a battle, or has joined one.
    public event Action<Hero>? OnHeroActivated;
    /// A level has made a hero's chains longer and opened this window.
    public event Action<PopUp>? OnHeroChainLevelUp;
    public event Action? OnMaskSetNotificationOff, OnGameStart;

    /// <summary>
    /// Runs once for each instance, since the hero list and the subscriptions are only added to.
    /// MasksManager has to be ready, as each hero gets a mask here.
    /// </summary>
    public void Load()
    {
        heroes.Clear();
        foreach (var settings in AllHeroSettings)
        {
            var data = new HeroData(settings);
            // Gives each hero a valid mask to start with, even if no save is ever loaded.
            data.EquipMask(MasksManager.Instance.GenerateDefaultMaskData(settings).MaskId);
            AllHeroDatas.Add(data);
            data.HeroStatus = HeroStatus.Deselected;
            data.InitSkin();
        }
        for (int i = 0; i < Content.StartingHeroIndexes.Length; i++)
        {
            // The numbers are positions in the hero list and not hero ids: a 2 means the third
            // hero.
            var data = AllHeroDatas[Content.StartingHeroIndexes[i]];
            AddHero(data, i);
            data.HeroStatus = HeroStatus.Selected;
            data.Unlock();
        }
        GlobalStatManager.Instance.OnStatsUpdated += GlobalStatManager_OnStatsUpdated;
        RunesManager.Instance.OnDataLoaded += RunesManager_OnDataLoaded;
        EventsManager.Instance.OnEventJoined += EventsManager_OnEventJoined;
        EventsManager.Instance.OnEventStateUpdated += EventsManager_OnEventStateUpdated;
        // The saves are registered last, so that a load finds the records and the starting team
        // complete.
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
        ServerManager.Instance.RegisterDataHandler(SAVEKEY_SERVER, this);
    }

    protected override void OnDestroyed()
    {
        // The other managers may be gone before this one; `Living` is then null and there is
        // nothing to unsubscribe from.
        GlobalStatManager.Living?.OnStatsUpdated -= GlobalStatManager_OnStatsUpdated;
        RunesManager.Living?.OnDataLoaded -= RunesManager_OnDataLoaded;
        EventsManager.Living?.OnEventJoined -= EventsManager_OnEventJoined;
        EventsManager.Living?.OnEventStateUpdated -= EventsManager_OnEventStateUpdated;
        base.OnDestroyed();
    }

    /// Runes come after the heroes: each is put on anew.
    void RunesManager_OnDataLoaded()
    {
        // The ids were read while their runes might still be unknown, so each is put into its own
        // slot again. Empty slots are passed on too, so EquipRune has to accept 0.
        foreach (var data in AllHeroDatas)
            for (int i = 0; i < data.EquippedRuneIds.Length; i++) data.EquipRune(i, data.EquippedRuneIds[i]);
    }

    /// After every manager has its data.
    public void InitAfterDataLoaded()
    {
        // A mask that no longer exists is exchanged for another of the hero's; the rest are put on
        // again.
        foreach (var data in AllHeroDatas) data.EquipMask(MasksManager.Instance.HasMaskData(data.EquippedMaskId) ? data.EquippedMaskId : ReplacementMask(data));
        // Repeated after the load of the records, because a default mask may have been loaded or
        // generated since then.
        foreach (var data in AllHeroDatas) if (!data.IsUnlocked) HideDefaultMask(data, true);
        foreach (var data in AllHeroDatas)
        {
            data.SetMaskSkin(null, data.CosmeticMaskIndex);
            data.SetCostumeSkin(data.SkinIndex, true);
        }
    }

    static long ReplacementMask(HeroData data)
    {
        MaskData? pick = null;
        // To take over, a mask must be higher in both rarity and item level, so on a tie the
        // earlier one stays. A hero without any mask gets a new default one.
        foreach (var mask in MasksManager.Instance.GetFilteredMaskDataList(data.HeroSettings.HeroId))
            if (pick == null || mask.Rarity > pick.Rarity && mask.ItemLevel > pick.ItemLevel) pick = mask;
        return (pick ?? MasksManager.Instance.GenerateDefaultMaskData(data.HeroSettings)).MaskId;
    }

    /// <summary>
    /// If the default mask doesn't exist, nothing happens.
    /// </summary>
    static void HideDefaultMask(HeroData data, bool isHidden) => MasksManager.Instance.GetMaskDataByMaskId(data.HeroSettings.DefaultMaskId)?.IsHidden = isHidden;

    /// <summary>
    /// An id is no position in the list, hence the search. Null means that no hero has it, and
    /// callers who read saves rely on that.
    /// </summary>
    public HeroData? GetHeroDataByHeroId(int heroId) => AllHeroDatas.Find(d => d.HeroSettings.HeroId == heroId);
    public HeroSettings? GetHeroSettingsByHeroId(int heroId) => AllHeroSettings.FirstOrDefault(s => s.HeroId == heroId);

    /// The team first, then those who wait, then the locked.
    public HeroData[] GetSortedHeroDatas() => [.. AllHeroDatas.OrderByDescending(static d => d.HeroStatus)];
    /// <summary>
    /// A level is one more than the skill points: 9 points make level 10. The check is needed
    /// because Max throws on an empty list.
    /// </summary>
    public int GetHighestLevel() => AllHeroDatas.Count == 0 ? 0 : AllHeroDatas.Max(static d => d.TotalSkillPoint) + 1;

    /// There is something to do or see in the hero's window.
    public bool CheckHeroInfo(HeroData heroData) => RunesManager.Instance.IsEmptySlotAndRuneAvailable(heroData) || heroData.HasPointToSpend
        || heroData.SkinNotification.Count > 0 || heroData.CosmeticMaskNotification.Count > 0;

    public int HeroNotificationCount => AllHeroDatas.Count(d => d.IsUnlocked && CheckHeroInfo(d));
    /// <summary>
    /// Goes by IsNew alone and doesn't ask whether the team is full. A hero drops out of the count
    /// once ResetIsNew is called, as it is when he is selected after a prestige.
    /// </summary>
    public int HeroUnlockedWhenTeamFullCount => AllHeroDatas.Count(static d => d.IsNew);

    public void ResetTalents(HeroData heroData, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.ResetTalents(heroData.SpentPassiveSkillPoints, ServerManager.Book<SpendGemReturnData>(paid =>
        {
            // Runs with the server's answer and not at the call, so the talents stay until then.
            // The price is the one the server names and isn't worked out here.
            heroData.ResetAllPassiveSkills();
            PlayerManager.Instance.PayForSavedGoods(paid.gemCost);
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Reset, "HeroSkill", paid.gemCost);
        }, callback));

    public void CloseAllHeroesMaskSetNotification()
    {
        foreach (var data in AllHeroDatas) data.CloseMaskSetNotification();
        // Raised once after the loop, so that listeners find all heroes done and don't refresh for
        // each.
        OnMaskSetNotificationOff.Raise();
    }

    public void CloseHeroMaskSetNotification(HeroData heroData)
    {
        heroData.CloseMaskSetNotification();
        OnMaskSetNotificationOff.Raise();
    }
}
