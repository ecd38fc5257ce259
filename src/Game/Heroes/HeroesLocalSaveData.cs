namespace Trovanites.Game;

public sealed class HeroesLocalSaveData
{
    /// By place in the team.
    public Hero?[] heroes = new Hero?[HeroesManager.TEAM_SIZE];
    public HeroData[] heroDatas = [];
    /// What each place won on the slot machine.
    public float[] slotBuffsAmount = new float[HeroesManager.TEAM_SIZE];

    /// A hero's state in battle.
    public sealed class Hero
    {
        public int heroId, level, exp;
        public BigFloat health, shield;
        public int ultimate;
    }

    public sealed class HeroData
    {
        public int heroId, passiveSkillPoints;
        public PassiveSkillData[] passiveSkills = [];
        public long maskId;
        /// By slot; 0 for an empty one.
        public long[] runeIds = [];
        public bool isUnlocked, isNew;
        /// Set → what it holds, as "0,3,4".
        public Dictionary<string, string>? maskSetBonusShort;
        public int[]? maskSetNotification, maskSetIsNew;
        public int epicMaskCount, legendMaskCount, skinIndex, maskSkinIndex;
        public List<int> skinNotification = [], cosmeticMaskNotification = [];

        public sealed class PassiveSkillData
        {
            public int id, level;
            public bool triggeredSkillUnlocked;
        }
    }
}
