/*
 * Lists the stats chosen in Build, either for the whole team or for one hero. AssignStatItemList
 * rebuilds the rows from a pool and subscribes to the stat sources; their events only set
 * isOutdated, and OnUpdate then rewrites the amounts. The assigned hero decides both where amounts
 * are read and which events are heard, so listeners are removed before it changes.
 */
namespace Trovanites.Game;

/// A block of stats, of all heroes or of one. Its amounts are live.
public sealed class StatItemList : Component
{
    const float HeaderHeight = 76;
    static readonly StatItem.ColorSetting statItemColorSetting = new(Palette.Raised, Color.White, Palette.Gold);

    StatItem.StatSettings[] statToDisplay = [];
    GameObjectPool<StatItem>? statItemPool;
    /// <summary>
    /// IsForced stays with its row so that a later refresh asks for the amount in the same way.
    /// </summary>
    readonly List<(StatItem Row, bool IsForced)> rows = [];
    Hero? assignedHero;
    bool isListening, isOutdated;

    public float StatItemParentHeight => Rectangle.Size.Y;
    internal IEnumerable<StatItem> Rows => rows.Select(static r => r.Row);

    /// Null for the whole team.
    public void AssignStatItemList(Hero? hero)
    {
        // Must run while assignedHero is still the old one, since that is how the old source is
        // found.
        RemoveListeners();
        assignedHero = hero;
        // Created on first use, because Build sets statToDisplay only after the component exists.
        statItemPool ??= new(StatItem.Template, statToDisplay.Length, Transform, isTrackingActive: true);
        UpdateStatItems();
        AddListeners();
    }

    void UpdateStatItems()
    {
        statItemPool!.ReturnAndHideAllObjects();
        rows.Clear();
        float y = -HeaderHeight;
        foreach (var (stat, isForced) in statToDisplay)
        {
            string amount = AmountOf(stat, isForced);
            // A stat with an empty amount is left out; y and rows.Count don't advance, so neither
            // a gap nor a break in the stripes appears.
            if (amount == "") continue;
            var row = statItemPool.GetObject();
            row.AssignStat(stat, amount, statItemColorSetting, rows.Count);
            row.Rectangle.AnchoredPosition = new(0, y);
            row.GameObject.SetActive(true);
            rows.Add((row, isForced));
            y -= StatItem.Height;
        }
        // The height includes the header: three rows give 76 + 3 * 60 = 256. The pop-up stacks its
        // blocks by this value.
        Rectangle.SetHeight(-y);
    }

    string AmountOf(DisplayStat stat, bool isForced)
    {
        var color = statItemColorSetting.statAmountColor;
        return assignedHero == null ? UIManager.GetGlobalDisplayStatAmountString(stat, color, isForced) : UIManager.GetHeroDisplayStatAmountString(stat, color, isForced, assignedHero);
    }

    /// <summary>
    /// Leads to new amounts in the rows already shown; which stats have a row is decided again only
    /// on the next assignment.
    /// </summary>
    void UpdateStatsAmountText() => isOutdated = true;

    /// A blow changes many stats at once; they are read once a frame.
    protected override void OnUpdate()
    {
        if (!isOutdated) return;
        isOutdated = false;
        foreach (var (row, isForced) in rows) row.UpdateAmountText(AmountOf(row.DisplayStatType, isForced));
    }

    void AddListeners()
    {
        isListening = true;
        if (assignedHero != null) assignedHero.StatContainer.OnUpdated += UpdateStatsAmountText;
        else StatisticsManager.Instance.OnStatisticsUpdated += UpdateStatsAmountText;
        GlobalStatManager.Instance.StatContainer.OnUpdated += UpdateStatsAmountText;
        GlobalStatManager.Instance.EnemyStatContainer.OnUpdated += UpdateStatsAmountText;
    }

    public void RemoveListeners()
    {
        if (!isListening) return;
        isListening = false;
        // Has to mirror AddListeners branch by branch. Living may be null once a manager is gone,
        // and its removal is then skipped.
        if (assignedHero != null) assignedHero.StatContainer.OnUpdated -= UpdateStatsAmountText;
        else StatisticsManager.Living?.OnStatisticsUpdated -= UpdateStatsAmountText;
        GlobalStatManager.Living?.StatContainer.OnUpdated -= UpdateStatsAmountText;
        GlobalStatManager.Living?.EnemyStatContainer.OnUpdated -= UpdateStatsAmountText;
    }

    protected override void OnDestroyed() => RemoveListeners();

    public static StatItemList Build(Transform parent, string title, params DisplayStat[] stats)
    {
        var root = parent.Group(title, 0, 0, StatItem.Width);
        root.Pivot = new(0.5f, 1);
        var list = root.GameObject.Add<StatItemList>();
        list.statToDisplay = [.. stats.Select(static s => new StatItem.StatSettings(s))];
        root.Header(Language.Get(title, "game"), 28 - StatItem.Width / 2, -HeaderHeight / 2 + 4, 800);
        return list;
    }
}
