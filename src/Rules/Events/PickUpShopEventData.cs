/*
 * Holds the shop's reward tree, linked through each reward's `Previous` ids.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record PickUpShopEventData(ImmutableArray<PickUpShopRewardData> PickUpRewards);
