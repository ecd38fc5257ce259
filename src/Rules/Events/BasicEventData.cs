using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Of events that multiply something.
public sealed record BasicEventData([Range(0, 100)] float Multiplier);
