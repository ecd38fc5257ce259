/*
 * Turns a kind of reward into the way it is staged: colour, size of the glow, name of the particle
 * settings and sound. `Of` starts from `Plain` and changes what differs, or builds a new look
 * where the particles differ too; kinds without a case, such as `Rune`, stay plain.
 */
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

/// How much is made of a reward.
sealed record RewardLook(Color Color, float GlowScale, string Gathering, AudioItem Sound)
{
    static readonly RewardLook Plain = new(Palette.Hint, 1, "reward-swell", AudioItem.UI_ITEM_RARE);

    public static RewardLook Of(SingleRewardType type) => type switch
    {
        SingleRewardType.Pet => Plain with { Color = Palette.Good },
        SingleRewardType.NormalMask => Plain with { Color = Palette.Of(RarityType.Normal), Sound = AudioItem.UI_ITEM_COMMON },
        SingleRewardType.RareMask => Plain with { Color = Palette.Of(RarityType.Rare) },
        SingleRewardType.EpicMask => new(Palette.Of(RarityType.Epic), 1.15f, "reward-swell-epic", AudioItem.UI_ITEM_EPIC),
        SingleRewardType.FortuneRune => new(Palette.Of(RarityType.Epic), 1, "reward-swell-epic", AudioItem.UI_ITEM_EPIC),
        SingleRewardType.LegendaryMask or SingleRewardType.LegendaryMaskContainer or SingleRewardType.HeroMaskSkin =>
            new(Palette.Of(RarityType.Legendary), 1.3f, "reward-swell-legendary", AudioItem.UI_ITEM_LEGENDARY),
        SingleRewardType.Gem => Plain with { Color = Color.Hex("#FF7DB8"), Sound = AudioItem.UI_CRYSTAL },
        SingleRewardType.Dust => Plain with { Color = Palette.Of(RarityType.Epic), Sound = AudioItem.UI_DUST },
        SingleRewardType.Perk or SingleRewardType.Token => Plain with { Color = Palette.Gold },
        _ => Plain,
    };

    /// <summary>
    /// Counts on from `NormalMask` (4), so a rarity numbered 2 gives 6, `EpicMask`. The mask kinds
    /// must stay adjacent and in the order of `RarityType`.
    /// </summary>
    public static SingleRewardType OfMask(RarityType rarity) => SingleRewardType.NormalMask + (int)rarity;
}
