using Trovanites.Engine;
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Turns the stock's spare masks to dust when that pays for a legendary one, and carves it. Also when no mask can come any more.
sealed class CollectionPlayer : ITabPlayer
{
    static HeroUpgradeUI Page => UIManager.Instance.GetMenuUI<HeroUpgradeUI>();
    static MasksManager Masks => MasksManager.Instance;

    /// Who has had the fewest.
    static HeroData Wanted => HeroesManager.Instance.Heroes.Select(static h => h.Data).MinBy(static h => h.LegendMaskSetCount)!;
    static bool Pays(long dust) => dust >= FormulaCalculations.CalculateMaskCraftCost(Wanted.LegendMaskSetCount, true);
    static bool CanCarve => !IsFull && Pays(PlayerManager.Instance.MaskDust);
    public static bool IsFull => Masks.GetAllMasks().Count >= MASK_LIMIT;

    static IEnumerable<MaskData> Weaker => Masks.GetAllMasks().Where(static m => m is { IsBetterThanWorn: false, IsWorn: false, Hero.IsUnlocked: true });
    /// Legendary ones only to make room: what is there twice, or else the weakest of all.
    static IEnumerable<MaskData> Spare
    {
        get
        {
            var lesser = Weaker.Where(static m => m.Rarity <= RarityType.Epic);
            if (!IsFull || lesser.Any()) return lesser;
            var twins = Weaker.GroupBy(static m => (m.HeroId, m.SkinIndex)).SelectMany(static twins => twins.OrderByDescending(static m => m.Force).Skip(1));
            return twins.Any() ? twins : Masks.GetAllMasks().Where(static m => !m.IsWorn).OrderBy(static m => m.Force).Take(1);
        }
    }
    static bool IsStockWorthIt => IsFull ? Spare.Any() : Pays(PlayerManager.Instance.MaskDust + Spare.Sum(MasksManager.GetRefund));

    public MenuType Tab => MenuType.Hero;
    public bool HasSomethingToDo => IsStockWorthIt;

    public bool Act()
    {
        if (!IsStockWorthIt) return false;
        Hand.Tap(CanCarve ? Page.maskSetButton : Page.inventoryButton);
        return true;
    }

    public static bool Act(PopUp popUp) => popUp switch
    {
        MaskFullPopUp full when Spare.Any() => Manage(full),
        MaskCollectionPopUp { IsAnimating: false } window when CanCarve => Carve(window.Rows.First(static r => r.AssignedData == Wanted)),
        InventoryPopUp { IsAnimating: false, Masks: { GameObject.ActiveSelf: true } stock } when !CanCarve && IsStockWorthIt => Clear(stock),
        _ => false,
    };

    /// The tournament's last window stays open until its mask has come.
    static bool Manage(MaskFullPopUp full)
    {
        Hand.Tap(full.manageButton);
        return true;
    }

    static bool Carve(HeroMaskSetItem row)
    {
        // A set's tips lie over the list. A second tap closes them.
        if (Scenes.Find<MaskSetDialogue>() is { Item: { } set }) Hand.Tap(set);
        else Hand.Finds(row.HasExtended ? row.craftButton : row.arrowButton);
        return true;
    }

    /// As many at once as are in sight. Looks further down while there are none.
    static bool Clear(InventoryMasks stock)
    {
        var chosen = stock.multiDisenchantMaskDataList;
        var tile = Spare.Except(chosen).Select(stock.TileOf).FirstOrDefault(static t => t != null && Hand.Reaches(t));
        if (!stock.isMultiDisenchanting) Hand.Tap(stock.multiDisenchantButton);
        else if (tile != null) Hand.Tap(tile);
        else if (chosen.Count > 0) Hand.Tap(stock.disenchantButton);
        else if (stock.scroll.NormalizedPosition < 0.01f) return false;
        else GameEngine.Current.InputSink.WheelTurned(Screen.Size / 2, -1);
        return true;
    }
}
