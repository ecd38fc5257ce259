/*
 * Builds a pop-up with a single list of attack stats: damage, attack speed and critical damage.
 */
using static Trovanites.Rules.GlobalDef.DisplayStat;

namespace Trovanites.Game;

/// A hero's stats. Whoever opens it fills them.
public sealed class HeroStatsPopUp : PopUp
{
    public StatModifierContainer statContainer = null!;
    public StatItemList[] statItemLists = [];

    public static HeroStatsPopUp Build() => PopUpFrame.Middle<HeroStatsPopUp>(Language.Get("UI_STATS", "game"), static pop =>
    {
        pop.statContainer = pop.GameObject.Add<StatModifierContainer>();
        var list = pop.Panel.Group("Stats", 0, PopUpFrame.ContentY, StatItem.Width);
        // The order of the arguments is passed on to the list; the names come from the static
        // using above.
        pop.statItemLists = [StatItemList.Build(list, "UI_STATS_ATTACK", Damage, AttackSpeed, CriticalDamage)];
    });
}
