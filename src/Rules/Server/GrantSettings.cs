using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// What products, one-time rewards, mails and gift links give.
public sealed record GrantSettings(
    ImmutableArray<GrantSettings.Product> Products, ImmutableArray<ItemData> Preregistration, ImmutableArray<GrantSettings.Mail> Mails, ImmutableArray<GrantSettings.GiftCode> GiftCodes)
{
    /// `HiddenGems` are booked, but paid out by the game's own scene. `Special` names a one-off unlock.
    public sealed record Product(string ProductId, [Range(0, 99999)] int VipPoints, ImmutableArray<ItemData> Items,
        [Range(0, 99)] int SlotResults = 0, [Range(0, 99999)] long HiddenGems = 0, string? Special = null);

    /// `TemplateType` is the number of its texts. A mail without days stays for good.
    public sealed record Mail(string Id, [Range(1, 99)] int TemplateType, [Range(0, 999)] int Days, ImmutableArray<ItemData> Gifts, bool IsForSubscribers = false);

    public sealed record GiftCode([RegularExpression("[A-Za-z0-9-]+")] string Code, ImmutableArray<ItemData> Gifts);

    public Product? Find(string productId) => Products.FirstOrDefault(p => p.ProductId == productId);
}
