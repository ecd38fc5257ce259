using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// A product of the store. `ItemPackType` chooses the pop-up that sells it.
public sealed record ProductSettings(
    string ProductId, ProductType Type, [Range(0, 1000)] double Price, string AnalyticsItemType = "", ItemPackType ItemPackType = ItemPackType.None);
