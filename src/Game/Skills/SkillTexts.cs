using System.Collections.Immutable;
using System.Runtime.CompilerServices;

namespace Trovanites.Game;

/// The numbers that the descriptions of skills are filled with. The skills themselves give them, so texts and battle agree.
public static class SkillTexts
{
    sealed record HeroTexts(string[][] OrbSkill, string[] Ultimate, string[][] LegendMasks);
    sealed record TalentTexts(string[][] ByLevel, string[] NextLevel);

    static readonly ConditionalWeakTable<HeroSettings, HeroTexts> Heroes = [];
    static readonly ConditionalWeakTable<PassiveSkillSettings, TalentTexts> Talents = [];

    public static string Percent(float fraction) => Math.Round(fraction * 100.0, 3).ToString("0\\%");
    public static string Number(double number) => Math.Round(number, 3).ToString();

    static HeroTexts Of(HeroSettings hero) => Heroes.GetValue(hero, static hero =>
    {
        var orbSkill = SkillFactory.Sample(hero.OrbSkill);
        return new([.. Enumerable.Range(1, HeroOrbSkill.MAX_CHAIN_LENGTH).Select(length => orbSkill.GetOrbSkillValueString(length))],
            Values(hero.Ultimate), [.. hero.LegendaryMaskSkills.Select(Values)]);
    });

    static string[] Values(SkillSettings skill) => SkillFactory.Sample<HeroSkill>(skill.Skill, skill.Fields).GetValueString();

    static TalentTexts Of(PassiveSkillSettings talent) => Talents.GetValue(talent, static talent =>
    {
        var levels = Enumerable.Range(0, talent.MaxLevel + 1);
        var skill = SkillFactory.Sample<HeroSkill>(talent.Skill, talent.Fields);
        // The one that lengthens chains tells the same at every level.
        return skill is HeroPassiveSkill passive ? new([.. levels.Select(passive.GetValueString)], passive.GetNextLevelValueString())
            : new TalentTexts([.. levels.Select(_ => skill.GetValueString())], []);
    });

    extension(HeroSettings hero)
    {
        /// By chain length, from 1.
        public string[][] OrbSkillValueStrings => Of(hero).OrbSkill;
        /// The first number of each, also of the short ones that are the same for all heroes.
        public string OrbSkillDamage(int length) => length <= HeroOrbSkill.ORB_ATTACK_DAMAGE_MULTIPLIER.Length
            ? Percent(HeroOrbSkill.ORB_ATTACK_DAMAGE_MULTIPLIER[length - 1]) : Of(hero).OrbSkill[length - 1][0];
        public string[] UltimateValueStrings => Of(hero).Ultimate;
        public string[][] LegendMaskSkillValueStrings => Of(hero).LegendMasks;

        /// Ids count on from 100 times the hero's own.
        public string GetLegendarySkillDescriptionByLegendaryId(int id)
        {
            int number = id - hero.HeroId * 100;
            return Language.Format($"{hero.StringTableKey}_SKILL_{number}", "mask", Of(hero).LegendMasks.ElementAtOrDefault(number - 1) ?? []);
        }
    }

    extension(PassiveSkillSettings talent)
    {
        /// With `withNextLevel` each value tells in colour what the next level adds.
        public string[] GetValueStringsWithColor(int level, bool withNextLevel, Color nextLevelColor)
        {
            var (byLevel, next) = Of(talent);
            if (!byLevel.HasIndex(level)) return [];
            if (!withNextLevel) return byLevel[level];
            return [.. byLevel[level].Select((value, i) => next.HasIndex(i) ? $"{value}<#{nextLevelColor.ToRGBAHex()}>{next[i]}</color>" : value)];
        }
    }
}
