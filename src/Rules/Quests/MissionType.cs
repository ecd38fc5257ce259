/*
 * Names what a quest counts; MissionData builds text keys from the upper-cased names, so renaming
 * one changes its keys.
 */
namespace Trovanites.Rules;

public enum MissionType
{
    None, OrbUsed, MonsterKill, FairyTap, UltiUsed, PetOrbUsed, DodgeCount, CritCount, ElementalCount, TranscendCount,
    MaskCount, PetCount, MaskDisenchantCount, RuneFuseCount, OrbChain, PowerOrb, SoulOrb, Debuff,
}
