namespace Trovanites.Game;

/// The numbers that the descriptions of skills are filled with.
public static partial class SkillTexts
{
    extension(HeroSettings hero)
    {
        /// By chain length, from 1.
        public string[][] OrbSkillValueStrings => [];
        public string[] UltimateValueStrings => [];
        public string[][] LegendMaskSkillValueStrings => [];
    }

    extension(PassiveSkillSettings talent)
    {
        /// With `withNextLevel` each value tells in colour what the next level adds.
        public string[] GetValueStringsWithColor(int level, bool withNextLevel, Color nextLevelColor) => [];
    }
}
