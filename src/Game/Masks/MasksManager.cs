namespace Trovanites.Game;

/// Every mask of the player. What costs or pays dust, or makes a mask, is decided by the server first.
public sealed partial class MasksManager : MonoSingleton<MasksManager>
{
    public enum SortType { Rarity, Stat }

    /// After a chest has closed.
    const float RewardsFly = 1;

    /// In the order in which they came, hidden ones included.
    readonly List<MaskData> allMasks = [];
    readonly Dictionary<int, List<MaskData>> maskDataByHero = [];
    readonly Dictionary<long, MaskData> maskDataById = [];

    public long NextMaskId { get; private set; } = LessonItems.FirstFreeId;
    public IReadOnlyList<MaskSetBonusStatSettings> MaskSetSettings => Content.Masks.MaskSetSettings;

    public event Action? OnMaskEnhance, OnDataLoaded, OnMaskUpdated, OnNewMaskObtained;
    /// With the number of masks.
    public event Action<int>? OnMaskDisenchanted;

    protected override void init()
    {
        base.init();
        foreach (var hero in Content.Heroes) maskDataByHero[hero.HeroId] = [];
    }

    public void Load() => ServerManager.Instance.RegisterDataHandler(SAVEKEY_SERVER, this);

    public void InitAfterDataLoaded()
    {
        foreach (var mask in allMasks)
        {
            CountForSets(mask);
            // The last game has ended between the grant and its save.
            if (mask.MaskId >= PlayerManager.Instance.FirstUnsavedMaskId) CountArrival();
        }
        PopUpManager.Instance.OnAllPopUpClosed += _ => Tweens.AfterReal(RewardsFly, CelebrateSets).Id(this);
    }

    /// What brought the last mask of a set is shown to its end first.
    static void CelebrateSets()
    {
        if (ScreenHold.Instance.IsTaken || OrbsRailUIView.Instance.IsTeamBurstDue) return;
        foreach (var hero in HeroesManager.Instance.AllHeroDatas) CompleteSetPopUp.QueueAll(hero);
    }

    static void CountForSets(MaskData mask)
    {
        if (mask.Rarity >= RarityType.Epic) mask.Hero?.SetMaskSetBonus(mask.SkinIndex, mask.Rarity, mask.Element);
    }

    public List<MaskData> GetAllMasks() => allMasks.FindAll(static m => !m.IsHidden);
    public List<MaskData> GetFilteredMaskDataList(int heroId) => maskDataByHero.TryGetValue(heroId, out var masks) ? masks.FindAll(static m => !m.IsHidden) : [];
    public List<MaskData> GetFilteredRarityMaskDataList(int heroId, RarityType rarity) => GetFilteredMaskDataList(heroId).FindAll(m => m.Rarity == rarity);
    public bool NewMaskAvailable => allMasks.Exists(static m => m.IsNew);
    public bool NewMaskAvailableByHero(int heroId) => GetNewMaskCount(heroId) > 0;
    public int GetNewMaskCount(int heroId) => GetFilteredMaskDataList(heroId).Count(static m => m.IsNew);
    public void ResetAllMaskStatus()
    {
        foreach (var mask in allMasks) mask.IsNew = false;
    }

    public bool HasMaskData(long id) => maskDataById.ContainsKey(id);
    public MaskData? GetMaskDataByMaskId(long id) => maskDataById.GetValueOrDefault(id);

    /// Of a rolled or unique bonus: at item level 1, and for each further level.
    public (float baseValue, float enhanceValue) GetBonusAmount(StatModifier.Type type) =>
        Content.Masks.RollableBonuses.Concat(Content.Masks.UniqueBonuses).FirstOrDefault(b => b.Stat == type) is { } bonus ? (bonus.BaseValue, bonus.EnhanceValue) : (0, 0);

    /// After a change of what masks are worth. Masks in battle are their wearers' business.
    public void RecalculateAllMaskStats()
    {
        foreach (var mask in allMasks) if (!HeroesManager.Instance.Heroes.Any(h => h?.maskData == mask)) mask.RecalculateUpgradableStats();
    }

    /// The best first. Only the order by rarity can be turned round.
    public static void SortList(List<MaskData> list, SortType sortType, bool reverse)
    {
        list.Sort(sortType == SortType.Stat ? ByStat : ByRarity);
        if (reverse && sortType == SortType.Rarity) list.Reverse();
    }

    static int ByRarity(MaskData a, MaskData b) => Compare(b.Rarity, a.Rarity, b.GetBaseStat().Amount, a.GetBaseStat().Amount);
    static int ByStat(MaskData a, MaskData b) => Compare(b.GetBaseStat().Amount, a.GetBaseStat().Amount, b.Rarity, a.Rarity);

    static int Compare<T1, T2>(T1 first, T1 firstOther, T2 second, T2 secondOther) =>
        Comparer<T1>.Default.Compare(first, firstOther) is not 0 and var order ? order : Comparer<T2>.Default.Compare(second, secondOther);
}
