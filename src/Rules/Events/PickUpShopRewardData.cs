using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// One reward of the event shop's tree. One of `Previous` must be bought first, if there are any.
public sealed record PickUpShopRewardData([Range(1, 999)] int Id, [Range(1, 9999)] int Cost, ImmutableArray<ItemData> Items, [Range(1, 999)] ImmutableArray<int> Previous);
