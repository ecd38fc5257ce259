namespace Trovanites.Game;

/// Only a level; nothing reads it.
public sealed class UltimateDurationIncreasePassiveSkill : HeroPassiveSkill;
