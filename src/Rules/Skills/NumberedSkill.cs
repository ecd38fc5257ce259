using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// One of several skills that players, texts and pictures know by its number.
public sealed record NumberedSkill([Range(1, 99)] int Id, string Skill, SkillFields? Fields = null) : SkillSettings(Skill, Fields);
