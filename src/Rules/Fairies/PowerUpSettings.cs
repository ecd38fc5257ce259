using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// How long each power-up lasts, in seconds.
public sealed record PowerUpSettings(
    [Range(1, 1e6)] float GoldMonster, [Range(1, 1e6)] float OrbSpeed, [Range(1, 1e6)] float MonsterGoldBoost, [Range(1, 1e6)] float AttackHpBoost, [Range(1, 1e6)] float GoldBoost);
