using System.Collections.Immutable;

namespace Trovanites.Rules;

/// A hero's birthday quests, in order.
public sealed record EventMissionData(int HeroId, ImmutableArray<MissionData> Datas);
