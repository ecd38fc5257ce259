using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `GemItems`: the gem packs in the order of the shop. `VipPointsTarget`: points that each VIP level takes.
public sealed record ShopSettings(
    ImmutableArray<ProductSettings> Products, ImmutableArray<string> GemItems,
    [Length(MAX_VIP_LEVEL + 1, MAX_VIP_LEVEL + 1), Range(0, int.MaxValue)] ImmutableArray<int> VipPointsTarget, ImmutableArray<PromoButtonSettings> PromoButtons)
{
    public ProductSettings? Find(string productId) => Products.FirstOrDefault(p => p.ProductId == productId);

    public int VipLevelAt(int points)
    {
        int level = VipPointsTarget.Length - 1;
        while (level > 0 && points < VipPointsTarget[level]) level--;
        return level;
    }
}
