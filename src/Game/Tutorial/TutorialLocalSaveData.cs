namespace Trovanites.Game;

/// Which lessons were given. The order is the save's.
sealed class TutorialLocalSaveData
{
    public bool intro, fairy, rune, mask, leaveBoss, goldWave, powerOrb, soulOrb, death, shop, pet,
        unlockHeroes, midas, arcana, prestige, perk, maskMonster, god, maskUpgrade, petSkill, boostOrb,
        selectHero, maskDrop, voidWraith, dailyQuest, jester, slotMachine, jesterStage, teamBurst, orbTournament, vipTutorial, runeFuse, mouseUlti, stagUlti, eagleUlti, bearUlti, henUlti, monkeyUlti,
        catUlti, fakeArcana, feedback;
}
