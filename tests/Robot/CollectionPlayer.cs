using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Carves a legendary mask when dust lies idle.
sealed class CollectionPlayer : ITabPlayer
{
    /// Times the price that he must own.
    const int Rich = 2;

    static HeroData Wanted => HeroesManager.Instance.Heroes.Select(static h => h.Data).MinBy(static h => h.LegendMaskSetCount)!;
    static bool IsIdle => PlayerManager.Instance.MaskDust >= Rich * FormulaCalculations.CalculateMaskCraftCost(Wanted.LegendMaskSetCount, true) && MasksManager.Instance.GetAllMasks().Count < GlobalDef.MASK_LIMIT;

    public MenuType Tab => MenuType.Hero;
    public bool HasSomethingToDo => IsIdle;

    public bool Act()
    {
        if (!IsIdle) return false;
        Hand.Tap(UIManager.Instance.GetMenuUI<HeroUpgradeUI>().maskSetButton);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        if (popUp is not MaskCollectionPopUp { IsAnimating: false } window || !IsIdle || window.Rows.FirstOrDefault(static r => r.AssignedData == Wanted) is not { IsLegend: true } row) return false;
        Hand.TapIn(row.GameObject.GetInParents<ScrollRect>()!, row.HasExtended ? row.craftButton : row.arrowButton);
        return true;
    }
}
