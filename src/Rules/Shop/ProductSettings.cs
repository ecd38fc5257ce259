using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// A product of the store. `ItemPackType` chooses the pop-up that sells it. A subscription may begin with free days or cost less in its first month.
public sealed record ProductSettings(
    string ProductId, ProductType Type, [Range(0, 1000)] double Price, string AnalyticsItemType = "", ItemPackType ItemPackType = ItemPackType.None,
    [Range(0, 30)] int FreeDays = 0, [Range(0, 1000)] double? IntroductoryPrice = null)
{
    /// Those that are more than what they hold. A hero's key ends the name of a character pack.
    public const string Empress = "trovanites.empress", Preregistration = "trovanites.preregister", CharacterPack = "trovanites.character.",
        CustomPack = "trovanites.masks.custom", CustomPackWithAll = CustomPack + ".all";
    /// An offer that costs gems, so the store doesn't know it.
    public const string DoubleChest = "crystals.chests.double";
    /// How the legendary mask of a pack looks, in its window and in the player's hands.
    public const int OfferedMaskSkin = 0;
}
