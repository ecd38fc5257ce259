using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `LeastSeconds`: how long he holds out against the strongest team. `UltimateAttackBaseCooldown`: his attacks between two great ones.
public sealed record JesterSettings([Range(0.1, 20)] float LeastSeconds, [Range(0, 100)] int UltimateAttackBaseCooldown);
