/*
 * Pays the rewards of milestones, with one endpoint for each kind. Each passes the stage, a
 * RewardType and the amount to Turn.PayMilestone, together with a function that builds the reward.
 * Since it is a function, nothing is drawn until PayMilestone calls it. The rune endpoints share
 * the private ClaimRunes and differ in reward type and in how they draw.
 */
namespace Trovanites.GameServer;

/// A milestone is known by its stage.
sealed class MilestoneActions : PlayerActions
{
    [Answers("milestones.claimGems")]
    public void ClaimGems(int amount, int stage) => Turn.PayMilestone(stage, RewardType.Gem, amount, () => new() { gemsQuantity = amount });

    /// <summary>
    /// The reward type has another name than the endpoint: souls are Arcana here, and pets are Wisp
    /// below.
    /// </summary>
    [Answers("milestones.claimSouls")]
    public void ClaimSouls(int amount, int stage) => Turn.PayMilestone(stage, RewardType.Arcana, amount, () => new() { soulQuantity = amount });

    [Answers("milestones.claimMaskDust")]
    public void ClaimMaskDust(int amount, int stage) => Turn.PayMilestone(stage, RewardType.MaskDust, amount, () => new() { maskDustQuantity = amount });

    [Answers("milestones.claimMasks")]
    public ShopReturnData ClaimMasks(int amount, int rarity, int stage)
    {
        // Rarity is part of the reward type, so it has to be translated first. Any other rarity,
        // also a number outside the enum, is refused before PayMilestone is reached.
        var type = (RarityType)rarity switch
        {
            RarityType.Rare => RewardType.MaskRare,
            RarityType.Epic => RewardType.MaskEpic,
            RarityType.Legendary => RewardType.MaskLegend,
            _ => throw Refusal.Invalid,
        };
        return Turn.PayMilestone(stage, type, amount, () => Turn.Reward([new(ItemType.Masks, amount, MaskData: new((RarityType)rarity))]));
    }

    [Answers("milestones.claimPets")]
    public ShopReturnData ClaimPets(int amount, int stage) => Turn.PayMilestone(stage, RewardType.Wisp, amount, () => Turn.Reward([new(ItemType.Pets, amount)]));

    // The game reads the runes of all milestones from one list.

    [Answers("milestones.claimRunes")]
    public ShopReturnData ClaimRunes(int amount, int stage) => ClaimRunes(stage, RewardType.Rune, amount, () => Turn.NewRunes(amount, Settings.Draws.RewardRunes));

    [Answers("milestones.claimFortuneRunes")]
    public ShopReturnData ClaimFortuneRunes(int amount, int stage) => ClaimRunes(stage, RewardType.FortuneRune, amount, () => Turn.NewRunes(amount, Settings.Draws.FortuneRunes));

    /// For the lesson about fusing.
    [Answers("milestones.claimSameRunes")]
    public ShopReturnData ClaimSameRunes(int amount, int stage) => ClaimRunes(stage, RewardType.TutorialRuneFuse, amount, () => Turn.EqualRunes(amount, Turn.MasteryRank));

    /// <summary>
    /// The draw is called inside the function handed on, which keeps it as late as for the other
    /// rewards.
    /// </summary>
    ShopReturnData ClaimRunes(int stage, RewardType type, int amount, Func<IEnumerable<RuneReturnData>> draw) =>
        Turn.PayMilestone(stage, type, amount, () => new() { newRunesWithId = [.. draw()] });
}
