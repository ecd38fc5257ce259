using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// One kind of thing that a product, a prize or a gift consists of. What it doesn't fix is drawn.
public record ItemData(
    ItemType Type, [Range(0, 99999)] long Quantity, ItemData.Mask? MaskData = null, ItemData.Rune? RuneData = null, ItemData.Pet? PetData = null, ItemData.Skin? SkinData = null)
{
    public sealed record Mask(RarityType? Rarity = null);
    public sealed record Rune([Range(1, 50)] int? Level = null);
    /// With a family each of its kinds gets `Quantity` levels.
    public sealed record Pet([Range(1, 100)] int? Level = null, PetStatType? Family = null);
    /// Without a hero it is for the one whose event it is. `IsBirthday`: the costume that is made for his.
    public sealed record Skin([Range(0, 7)] int? HeroId = null, [Range(0, 99)] int? MaskIndex = null, [Range(0, 99)] int? CostumeIndex = null, bool IsBirthday = false);
}

/// With what exactly it is.
public sealed record ItemData<T>(ItemType Type, long Quantity, T[] ExtraData) : ItemData(Type, Quantity);
