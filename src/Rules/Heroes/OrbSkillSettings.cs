using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `SkillData` holds the rows for chains of 3, 4 and 5.
public sealed record OrbSkillSettings(string Skill, [Length(3, 3)] ImmutableArray<SkillFields> SkillData);
