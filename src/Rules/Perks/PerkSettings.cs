using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `Cost` in gems, `EmpressCostReduction` what the Empress takes off it; `Fields` are those of the perk's own class.
public sealed record PerkSettings([Range(0, 5)] int Index, PerkType PerkType, [Range(1, 100000)] long Cost, [Range(1, 9999)] int UnlockStage,
    [Range(0, 100000)] long EmpressCostReduction = 0, SkillFields? Fields = null)
{
    public long CostWith(bool empress) => Cost - (empress ? EmpressCostReduction : 0);
}
