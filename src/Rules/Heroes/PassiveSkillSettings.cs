using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// A talent.
/// `UnlockRequirement`: talent points that the hero must have had.
public record PassiveSkillSettings([Range(1, 99)] int Id, [Range(1, 999)] int MaxLevel, [Range(0, 999)] int UnlockRequirement, string Skill, SkillFields? Fields = null);
