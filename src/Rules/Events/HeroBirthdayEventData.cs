/*
 * Names the birthday event's hero, 0 to 7, and the buff.
 */
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

public sealed record HeroBirthdayEventData([Range(0, 7)] int HeroId, [Range(0, 10)] float BuffPercentage);
