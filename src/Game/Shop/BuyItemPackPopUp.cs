namespace Trovanites.Game;

/// Sells a pack of items.
public partial class BuyItemPackPopUp : PopUp<BuyItemPackPopUp.Data>
{
    public readonly record struct Data(ItemPackType itemPackType);

    /// Where it was opened from, for the statistics of purchases.
    public string CartType { get; set; } = "";
}
