/*
 * Numbers the stats of the stats screen in blocks that start at 100, 200, 300 and 500.
 */
namespace Trovanites.Rules;

public static partial class GlobalDef
{
    /// What the stats screen can show; the numbers are part of text keys.
    public enum DisplayStat
    {
        None = 0,
        /// <summary>
        /// Members without a number count on from the one before, so StaticDamage is 109. One
        /// inserted in the middle would shift the text keys of those after it; a block's end is
        /// free.
        /// </summary>
        Damage = 100, TeamDamage, CriticalDamage, CriticalChance, DamageVsNormal, DamageVsBoss, AttackSpeed, BurnDamage, BurnChance,
        StaticDamage, StaticChance, FrostDamage, FrostChance, DodgeChance, PowerOrbChance, SoulOrbChance,
        Health = 200, TeamHealth, Armor,
        GoldDrop = 300, NormalMonsterGoldDrop, BossMonsterGoldDrop, FairyGoldDrop, GoldenMonsterGoldDrop, GoldenMonsterSpawnChance,
        ExtraGoldChance, UpgradeCostReduction,
        GodDestructionBonus = 500, GodWealthBonus, GodHealthBonus, GodLuckBonus, PrestigeCount, HighestStage, HighestHeroLevel,
        GoldEarned, SingleHighestHeroLevel, OrbsUsed, MonstersDefeated, BossesDefeated, GoldenMonstersDefeated, MaskMonstersDefeated,
        MasksEarned, PetsHatched, FairiesTapped, SoulsEarned, TimePlayed, DailyQuestCompleted, VoidMonsterSpawnChance,
        VoidMonsterDistance,
    }
}
