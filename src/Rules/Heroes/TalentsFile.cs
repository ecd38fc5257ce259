/*
 * Joins the talents of the heroes with the requirements and thresholds they share. AddTo leaves
 * the given hero as it is and returns a copy with its talents filled in.
 */
using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Talents as they are written: all heroes share levels, requirements and the chain's thresholds.
sealed record TalentsFile(
    [Length(9, 9)] ImmutableArray<int> UnlockRequirements, [MinLength(1)] ImmutableArray<int> SpentSkillPointsProgress, ImmutableArray<TalentsFile.Hero> Heroes)
{
    public sealed record Hero(int HeroId, [Length(9, 9)] ImmutableArray<Talent> Talents);
    public sealed record Talent([Range(1, 9)] int Id, string Skill, SkillFields? Fields = null, int MaxLevel = 10);

    /// <summary>
    /// Requirements go by a talent's place in the list, not by its Id. A hero without an entry gets
    /// no talents but still the chain thresholds.
    /// </summary>
    public HeroSettings AddTo(HeroSettings hero) => hero with
    {
        PassiveSkillSettings = [.. Heroes.Where(h => h.HeroId == hero.HeroId).SelectMany(h => h.Talents)
            .Select((t, i) => new PassiveSkillSettings(t.Id, t.MaxLevel, UnlockRequirements[i], t.Skill, t.Fields))],
        MaxChainPassiveSkillSettings = new(SpentSkillPointsProgress),
    };
}
