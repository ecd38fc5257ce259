/*
 * Maps each DisplayStat to the path of its icon, with no state of its own. StatItem.AssignStat
 * calls Of when it fills a row and loads the sprite from the answer. Related stats share one
 * picture, such as BurnDamage and BurnChance.
 */
using static Trovanites.Rules.GlobalDef.DisplayStat;

namespace Trovanites.Game;

static class StatIcons
{
    /// <summary>
    /// A stat without an arm falls through to the gold icon. GoldDrop, NormalMonsterGoldDrop,
    /// ExtraGoldChance and GoldEarned get theirs that way, and so would a newly added stat, with no
    /// error to point out that its arm is missing.
    /// </summary>
    public static string Of(DisplayStat stat) => stat switch
    {
        Damage or TeamDamage => "icons/attack",
        CriticalDamage => "icons/critical-damage",
        CriticalChance => "icons/critical",
        DamageVsNormal or MonstersDefeated => "icons/species-reptile",
        DamageVsBoss or BossMonsterGoldDrop or BossesDefeated => "icons/boss",
        AttackSpeed => "icons/speed",
        BurnDamage or BurnChance => "icons/element-fire",
        StaticDamage or StaticChance => "icons/element-electric",
        FrostDamage or FrostChance => "icons/element-ice",
        DodgeChance => "icons/dodge",
        PowerOrbChance or OrbsUsed => "icons/orb-damage",
        SoulOrbChance or SoulsEarned => "icons/soul",
        Health or TeamHealth => "icons/health",
        Armor => "icons/armor",
        FairyGoldDrop or FairiesTapped => "icons/fairy",
        GoldenMonsterGoldDrop or GoldenMonsterSpawnChance or GoldenMonstersDefeated => "icons/golden-cat",
        UpgradeCostReduction => "icons/down",
        GodDestructionBonus => "gods/destruction",
        GodWealthBonus => "gods/wealth",
        GodHealthBonus => "gods/health",
        GodLuckBonus => "gods/luck",
        PrestigeCount => "icons/reroll",
        HighestStage => "icons/milestone",
        HighestHeroLevel or SingleHighestHeroLevel => "icons/star",
        MaskMonstersDefeated or MasksEarned => "icons/new-mask",
        PetsHatched => "pets/egg",
        TimePlayed => "icons/time",
        DailyQuestCompleted => "icons/quest",
        VoidMonsterSpawnChance or VoidMonsterDistance => "effects/portal",
        _ => "icons/gold",
    };
}
