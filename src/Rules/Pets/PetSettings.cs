using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `BaseAmount`: the passive bonus at level 1.
public sealed record PetSettings(
    [Range(0, 99)] int Id, [RegularExpression("PET_[ABC]_0[1-9]")] string StringTableKey, StatModifier.Type Passive, PetStatType StatType,
    [Range(0.001, 1)] float BaseAmount, SkillSettings Active)
{
    public string Name => RulesHost.Text(StringTableKey + "_NAME", "pet");
    /// "a-01", as its pictures are called.
    public string Picture => StringTableKey[4..].Replace('_', '-').ToLowerInvariant();
    public string SkillFormat => RulesHost.Text(StringTableKey + "_SKILL", "pet");
}
