using System.Collections.Immutable;

namespace Trovanites.Rules;

/// The talent that lengthens orb chains by itself: entry i is the number of talent points at which it stands at level i + 1.
public sealed record MaxChainPassiveSkillSettings(ImmutableArray<int> SpentSkillPointsProgress)
    : PassiveSkillSettings(0, SpentSkillPointsProgress.Length, 0, "MaxChainIncreasePassiveSkill");
