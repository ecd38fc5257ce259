/*
 * Names what a milestone can give; MilestoneData tests ranges of these values and builds text keys
 * from their names, so order and spelling both matter.
 */
namespace Trovanites.Rules;

/// Of a milestone.
public enum RewardType
{
    Fairy, MaskRare, Wisp, Shop, Arcana, Gem, Relic1, Relic2, Relic3, MaskDust, Rune, Midas, Prestige,
    PerkGold, PerkKill, PerkDamage, PerkUlti, PerkDefense, PerkSpeed, MaskEpic, MaskLegend, FateToken, FortuneRune,
    HeroMouse = 100, HeroStag, HeroEagle, HeroBear, HeroHen, HeroCat, HeroMonkey,
    TutorialMask = 201, TutorialRune, TutorialWisp, TutorialArcana, TutorialRuneFuse,
}
