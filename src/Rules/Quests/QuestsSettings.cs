/*
 * Holds the quests that QuestsFile builds: daily ones and a birthday chain per hero.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record QuestsSettings(ImmutableArray<MissionData> Datas, ImmutableArray<EventMissionData> EventDatas, float LeastSpecialOrbChance);
