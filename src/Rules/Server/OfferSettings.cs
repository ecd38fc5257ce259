using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `RotatingPacks` change every Monday, in order; each is offered for one of `PackHours`.
public sealed record OfferSettings(
    ImmutableArray<string> RotatingPacks, [Range(1, 999)] ImmutableArray<float> PackHours, [Range(1, 999)] float BeginnerPackHours, ImmutableArray<OfferSettings.Promotion> Promotions)
{
    /// Open on its own days, or with an event. A product that ends with "*" is the pack of the next unlocked hero. `Hours` counts from joining.
    public sealed record Promotion(
        string ProductId, [Range(1, 9999)] int Hours, [Range(1, 99)] int BuyLimit, [Range(0, 365)] int Every = 0, [Range(0, 365)] int First = 0, [Range(0, 365)] int Days = 0,
        EventCode With = EventCode.Unknown, bool IsGranted = false, Content? ShopItem = null, ImmutableArray<ItemData> Items = default);

    /// What the selling window shows: a price or contents.
    public sealed record Content([Range(1, 99999)] long? Price = null, [Range(1, 99999)] long? Gem = null, [Range(1, 99999)] int? Vip = null, ImmutableArray<ItemData> Items = default);
}
