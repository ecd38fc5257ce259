/*
 * Names the fairies' gifts, for which FairyBonusData finds the texts.
 */
namespace Trovanites.Rules;

public enum FairyBonus { Player_GoldSmall, Player_GoldLarge, Player_GemSmall, Player_GemLarge, Skill_MaxChain, Skill_OrbSpeed, Skill_UltiCharge, Modifier_GoldenMonster }
