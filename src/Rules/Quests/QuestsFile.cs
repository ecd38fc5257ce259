using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Quests as they are written: each kind with three targets, and one chain that every hero has on its birthday.
/// A daily one is saved as the `Id` of its kind and the place of its target. `LeastSpecialOrbChance`: of one hero in the team, before it is asked for power or soul orbs.
sealed record QuestsFile(
    [Length(3, 3), Range(1, 100)] ImmutableArray<int> QuestPoints, [Length(3, 3), Range(1, 1000)] ImmutableArray<int> Gems, [Range(0, 1)] float LeastSpecialOrbChance,
    ImmutableArray<QuestsFile.Kind> Daily, [Length(1, 5)] ImmutableArray<QuestsFile.Step> BirthdayChain)
{
    public sealed record Kind([Range(0, 99)] int Id, MissionType MissionType, [Length(3, 3), Range(1, 1000000)] ImmutableArray<int> Counts, [Range(1, 9999)] int UnlockStage);
    public sealed record Step(MissionType MissionType, [Range(1, 1000000)] int Count, [Range(1, 1000)] int Gem);

    public QuestsSettings Build(IEnumerable<int> heroIds) => new(
        [.. Daily.SelectMany(k => k.Counts.Select((count, i) => new MissionData(3 * k.Id + i, k.MissionType, -1, count, k.UnlockStage, QuestPoints[i], Gems[i])))],
        [.. heroIds.Select(hero => new EventMissionData(hero, [.. BirthdayChain.Select((s, i) =>
            new MissionData(EVENT_MISSION_ID_START_INDEX + 5 * hero + i, s.MissionType, hero, s.Count, 1, 0, s.Gem, i + 1, BirthdayChain.Length))]))], LeastSpecialOrbChance);
}
