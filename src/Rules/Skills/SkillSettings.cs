namespace Trovanites.Rules;

/// A skill's class and what differs from the class's own numbers.
public record SkillSettings(string Skill, SkillFields? Fields = null);
