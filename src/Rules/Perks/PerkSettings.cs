using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `Cost` in gems; `Fields` are those of the perk's own class.
public sealed record PerkSettings([Range(0, 5)] int Index, PerkType PerkType, [Range(1, 100000)] long Cost, [Range(1, 9999)] int UnlockStage, SkillFields Fields);
