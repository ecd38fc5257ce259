/*
 * Describes a wave by its multipliers and number of monsters, and spreads it into one entry per
 * monster. The list is made once, at construction, and repeats a single shared `MonsterData`: a
 * `Count` of 3 gives three references to it.
 */
using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `Count` equal monsters.
public sealed record MonsterWaveSettings(
    [Range(0, 100)] float HealthMultiplier, [Range(0, 100)] float DamageMultiplier, [Range(0, 100)] float GoldMultiplier,
    [Range(1, 4)] int Count = 1, MonsterType MonsterType = MonsterType.Normal)
{
    public sealed record MonsterData(MonsterType MonsterType, float DamageMultiplier, float HealthMultiplier, float GoldMultiplier);

    /// In the order of spawning.
    public ImmutableArray<MonsterData> MonsterDatas { get; } = [.. Enumerable.Repeat(new MonsterData(MonsterType, DamageMultiplier, HealthMultiplier, GoldMultiplier), Count)];
}
