/*
 * Identifies, enhances, rerolls, disenchants and crafts masks. Costs are worked out from stored
 * state and charged through Turn.TakeDust. Enhance adds what it took to the mask's own dust, from
 * which Disenchant later works out the refund, while the cost of a reroll is not added. Masks
 * named by id go through Find, which refuses those the player doesn't have.
 */
namespace Trovanites.GameServer;

sealed class MaskActions : PlayerActions
{
    /// What doesn't fit stays unidentified in the game.
    [Answers("masks.identify")]
    public object Identify(int maskCount)
    {
        // The wish is cut to what one call may identify before it is counted against the day.
        int count = Turn.Count("identifiedMasks", Math.Min(maskCount, Settings.Limits.IdentifiedAtOnce), Settings.Limits.IdentifiedPerDay);
        Refusal.Unless(count > 0);
        var reward = new ShopReturnData { newMasksWithId = Turn.NewMasks(count) };
        // The game pays with unidentified masks, which only its save counts.
        Turn.Keep(Turn.Identified, Turn.Book(reward));
        return new { reward.newMasksWithId };
    }

    [Answers("masks.enhance")]
    public SpendDustReturnData Enhance(long maskId, double costReduction)
    {
        var mask = Find(maskId);
        Refusal.Unless(mask.enhance < MASK_MAX_LEVEL);
        // The cost belongs to the level before the step, so it must be worked out before enhance
        // goes up.
        long cost = Turn.TakeDust(FormulaCalculations.CalculateMaskEnhanceCost(mask.enhance, Settings.Limits.MaskCostReduction(costReduction)));
        mask.enhance++;
        mask.dust += cost;
        return new() { dustCost = cost };
    }

    [Answers("masks.reroll")]
    public RerollMaskReturnData Reroll(long maskId, int bonusIndex, float discount)
    {
        var mask = Find(maskId);
        // The unique line can only be rerolled on a mask that has a unique bonus. Other indexes
        // must fall within the rollable lines.
        Refusal.Unless(bonusIndex < mask.rollable.Length || bonusIndex == MaskBonus.UniqueLine && mask.unique != StatModifier.Type.None);
        long cost = Turn.TakeDust(FormulaCalculations.CalculateMaskRerollCost(mask.reroll, Turn.Multiplier(EventCode.MaskReroll)));
        StatModifier.Type newBonus;
        // The present unique bonus is left out, so the reroll changes it. For a normal line all
        // present lines are left out: with A, B and C on the mask, a reroll of B can give none of
        // the three, so no bonus appears twice.
        if (bonusIndex == MaskBonus.UniqueLine) newBonus = mask.unique = Chances.Choice(Random, Turn.UniqueBonuses(mask.element).FindAll(b => b != mask.unique));
        else newBonus = mask.rollable[bonusIndex] = Chances.Choice(Random, [.. Content.Masks.RollableFor(mask.element).Except(mask.rollable)]);
        mask.reroll++;
        return new RerollMaskReturnData { rerollCost = cost, newBonus = newBonus };
    }

    /// One mask or several.
    [Answers("masks.disenchant")]
    public void Disenchant(long? maskId, long[]? maskIdList)
    {
        long[] ids = maskIdList ?? [maskId ?? throw Refusal.Invalid];
        // Duplicates are refused before anything is paid. With [7, 7] the first round would remove
        // mask 7 and the second would not find it.
        Refusal.Unless(ids.Length > 0 && ids.Distinct().Count() == ids.Length);
        foreach (long id in ids)
        {
            var mask = Find(id);
            Player.maskDust += FormulaCalculations.CalculateSellMaskRewardRegained(mask.dust, mask.rarity);
            State.Masks.Remove(id);
        }
    }

    /// Each combination that the hero has ever had makes the next one dearer.
    [Answers("masks.craft")]
    public object Craft(int amount, int rarity, int heroId, int skinIndex, int element, long dustCost)
    {
        var (wanted, wantedElement) = ((RarityType)rarity, (Element)element);
        Refusal.Unless(wanted is RarityType.Epic or RarityType.Legendary && Content.Heroes.Any(h => h.HeroId == heroId)
            && skinIndex < HeroSettings.HeroMaskSkins.Length && Enum.IsDefined(wantedElement));
        // Counted before the new mask is booked, so that mask can't raise its own price. Only
        // pairs of the same hero and rarity count.
        int collected = State.MaskPairs.All.Count(p => p.hero == heroId && p.rarity == wanted);
        long cost = Turn.TakeDust(FormulaCalculations.CalculateMaskCraftCost(collected, wanted == RarityType.Legendary));
        var mask = Turn.NewMask(wanted, heroId, skinIndex, wantedElement);
        Turn.BookMask(mask);
        return new { newMasksWithId = new[] { mask }, dustCost = cost };
    }

    MaskReturnData Find(long id) => State.Masks.Find(id) ?? throw Refusal.Invalid;
}
