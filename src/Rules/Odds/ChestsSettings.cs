using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `PointTarget`: chest points that pay a legendary mask. The double offer opens the sacred chest twice.
public sealed record ChestsSettings(
    ImmutableArray<ChestSettings> Chests, [Range(50, 1000)] int PointTarget, [Range(1, 48)] int FreeChestHours, [Range(0, 9999)] long DoubleCost)
{
    public const int Free = 0, Imperial = 1, Sacred = 2, Refined = 3, Double = 4;

    public ChestSettings this[int index] => Find(index)!;
    public ChestSettings? Find(int index) => Chests.FirstOrDefault(c => c.Index == index);
}
