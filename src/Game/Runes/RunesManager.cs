namespace Trovanites.Game;

/// Every rune of the player. The server decides which there are; worn ones and the best one also strengthen the team.
public sealed partial class RunesManager : MonoSingleton<RunesManager>
{
    public enum SortType { Color, Shape, Level }

    /// In the order in which they came, hidden ones included.
    readonly List<RuneData> allRunes = [];
    readonly Dictionary<long, RuneData> runeDataById = [];

    public int HighestRuneLevel { get; private set; } = 1;
    /// Multiplies damage and health of all heroes.
    public float RuneLevelDamageAndHealthBoost { get; private set; } = 1;

    public event Action? OnDataLoaded, OnRuneUpdated, OnRuneFused, OnRuneLevelBoostChanged, OnMasteryRankUp;

    public void Load()
    {
        GlobalStatManager.Instance.OnStatsUpdated += GlobalStatManager_OnStatsUpdated;
        // Relics may have been loaded before.
        RecalculateRuneLevelBonus();
        ServerManager.Instance.RegisterDataHandler(SAVEKEY_SERVER, this);
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
    }

    protected override void OnDestroyed()
    {
        GlobalStatManager.Living?.OnStatsUpdated -= GlobalStatManager_OnStatsUpdated;
        base.OnDestroyed();
    }

    public RuneData? GetRuneDataById(long id) => runeDataById.GetValueOrDefault(id);
    public static RuneSettings GetRuneSettings(ColorType color, ShapeType shape) => Content.Runes[color, shape];
    /// Not added: for showing what was granted.
    public static RuneData GetNewRuneData(long id, ColorType color, ShapeType shape, int level) => new(id, GetRuneSettings(color, shape), level);
    public static RuneData GetNewRuneData(RuneReturnData record) => GetNewRuneData(record.id, record.color, record.shape, record.level);

    public IReadOnlyList<RuneData> GetAllRuneDataList() => allRunes;
    public List<RuneData> GetAllVisibleRuneDataList() => Visible(null, static _ => true);
    public List<RuneData> GetFilteredRuneDataList(ShapeType shape, IEnumerable<RuneData>? list = null) => Visible(list, r => r.Shape == shape);
    public List<RuneData> GetColorRuneDataList(ColorType color, IEnumerable<RuneData>? list = null) => Visible(list, r => r.Color == color);
    public List<RuneData> GetLevelRuneDataList(int level, IEnumerable<RuneData>? list = null) => Visible(list, r => r.Level == level);
    List<RuneData> Visible(IEnumerable<RuneData>? list, Func<RuneData, bool> wanted) => [.. (list ?? allRunes).Where(r => !r.IsHidden && wanted(r))];

    public bool NewRuneAvailable => allRunes.Exists(static r => r.IsNew && !r.IsHidden);
    /// A rune of that shape that nobody wears. Marks ask in every frame, so it makes no delegate.
    public bool IsRuneAvailable(ShapeType shape)
    {
        foreach (var rune in allRunes) if (rune.Shape == shape && rune is { IsHidden: false, EquippedHero: null }) return true;
        return false;
    }

    /// An empty slot of the hero for which a rune is free.
    public bool IsEmptySlotAndRuneAvailable(HeroData heroData)
    {
        for (int i = 0; i < heroData.EquippedRuneIds.Length; i++) if (heroData.EquippedRuneIds[i] <= 0 && IsRuneAvailable(heroData.HeroSettings.RuneSlotShapes[i])) return true;
        return false;
    }

    /// Another one is there to fuse it with.
    public bool CheckRune(RuneData rune) => allRunes.Exists(r => r != rune && !r.IsHidden && r.CanFuseWith(rune));
    /// The first rune's lesson has nothing to show any more.
    public bool CheckRuneTutorial => allRunes.Count > 1 || GetRuneDataById(LessonItems.Id) is { EquippedHero: not null };

    public void ResetAllRuneStatus()
    {
        foreach (var rune in allRunes) rune.IsNew = false;
    }

    public void ResetAllRuneStatusByShape(ShapeType shape)
    {
        foreach (var rune in GetFilteredRuneDataList(shape)) rune.IsNew = false;
    }

    /// `firstInList` comes before all others. Equal ones keep their order from one time to the next.
    public static void SortList(List<RuneData> list, SortType sortType, RuneData? firstInList)
    {
        list.Sort((a, b) => Place(a).CompareTo(Place(b)));

        (bool, int, int, int, long) Place(RuneData rune)
        {
            var (color, shape, level) = ((int)rune.Color, (int)rune.Shape, -rune.Level);
            bool isLater = rune != firstInList;
            return sortType switch
            {
                SortType.Color => (isLater, color, shape, level, rune.RuneId),
                SortType.Shape => (isLater, shape, color, level, rune.RuneId),
                _ => (isLater, level, color, shape, rune.RuneId),
            };
        }
    }

    void GlobalStatManager_OnStatsUpdated(StatModifier.Type type)
    {
        switch (type)
        {
            case StatModifier.Type.RuneStarDamageAndHealthIncrease:
                RecalculateRuneLevelBonus();
                break;
            case StatModifier.Type.RuneRedBonusIncrease:
            case StatModifier.Type.RuneGreenBonusIncrease:
            case StatModifier.Type.RuneBlueBonusIncrease:
                foreach (var rune in allRunes) Change(rune, rune.RecalculateStats);
                break;
        }
    }

    void RecalculateRuneLevelBonus()
    {
        double perLevel = GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.RuneStarDamageAndHealthIncrease);
        float boost = perLevel > 1 ? 1 + (float)(perLevel - 1) * HighestRuneLevel : 1;
        if (boost == RuneLevelDamageAndHealthBoost) return;
        RuneLevelDamageAndHealthBoost = boost;
        OnRuneLevelBoostChanged.Raise();
    }

    /// The wearer follows what this does to the rune's amount.
    static void Change(RuneData rune, Action change)
    {
        float old = rune.GetStat().Amount;
        change();
        rune.EquippedHero?.UpdateRune(rune.GetStat().ModifierType, old, rune.GetStat().Amount);
    }

    /// The best rune ever held counts, even when it is gone.
    void Reach(int level)
    {
        if (level <= HighestRuneLevel) return;
        HighestRuneLevel = level;
        RecalculateRuneLevelBonus();
    }
}
