using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;
using System.Text.Json.Serialization;

namespace Trovanites.Rules;

/// One reward of the event shop's tree. One of `Previous` must be bought first, if there are any. Who owns its mask already gets `Instead`.
public sealed record PickUpShopRewardData(
    [Range(1, 999)] int Id, [Range(1, 9999)] int Cost, ImmutableArray<ItemData> Items, [Range(1, 999)] ImmutableArray<int> Previous, ImmutableArray<ItemData> Instead = default)
{
    /// One window shows them all.
    public const int MostOfOneKind = 6;
    const int MostDustInRefined = 20;

    /// Several things come in a chest.
    [JsonIgnore] public bool IsChest => Items.Length > 1;
    /// In the shop, where the better of the two kinds has more dust.
    [JsonIgnore] public int ChestIndex => Items.LastOrDefault(static i => i.Type == ItemType.MaskDust)?.Quantity > MostDustInRefined ? ChestsSettings.Imperial : ChestsSettings.Refined;
    /// Of what doesn't come in a chest.
    [JsonIgnore] public ItemType Kind => Items[0].Type;
}
