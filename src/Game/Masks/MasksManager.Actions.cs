/*
 * Carries out enhancing, rerolling, disenchanting, crafting and identifying masks. Each starts
 * with a request to `ServerManager`, to which `Book` hands a local step that takes the returned
 * data, together with the caller's callback. The local step changes the masks first, then the
 * dust, and ends by saving the game. Where a public overload takes a cost or reward instead of a
 * callback, it is that local step and asks no server.
 */
namespace Trovanites.Game;

/// What the server has agreed to.
partial class MasksManager
{
    /// All that wait.
    public void IdentifyMasks(Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.IdentifyMask(PlayerManager.Instance.UnidentifiedMasks, ServerManager.Book<ShopReturnData>(found =>
        {
            foreach (var mask in found.newMasksWithId) AddMaskFromServerReturnData(mask);
            // Lowered by the number of masks in the answer, whether they were added now or already
            // known and only revealed.
            PlayerManager.Instance.ReduceUnidentifiedMask(found.newMasksWithId.Count);
            GameManager.Instance.SaveGame(true);
        }, callback));

    /// <summary>
    /// What is booked is the `dustCost` of the answer; `GetEnhanceCost` only tells the price
    /// beforehand.
    /// </summary>
    public void EnhanceMask(MaskData mask, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.EnhanceMask(mask.MaskId, CostReduction, ServerManager.Book<SpendDustReturnData>(paid => EnhanceMask(paid.dustCost, mask), callback));

    /// <summary>
    /// Goes into both the request and the price shown, so the two start from the same reduction.
    /// </summary>
    static double CostReduction => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.MaskEnhanceCostReduction);

    /// Of the next level.
    public static int GetEnhanceCost(MaskData mask) => FormulaCalculations.CalculateMaskEnhanceCost(mask.EnhancementLevel, CostReduction);
    /// <summary>
    /// The level is tested first, so no price is worked out for a mask at its limit. Dust that
    /// equals the price is enough.
    /// </summary>
    public static bool CanEnhance(MaskData mask) => mask.EnhancementLevel < MaskData.MAX_ENHANCEMENT && PlayerManager.Instance.MaskDust >= GetEnhanceCost(mask);

    /// False when the mask is at its highest level or the dust doesn't suffice.
    public bool EnhanceMask(long cost, MaskData mask)
    {
        // Both tests come before any change, so false leaves mask, dust and save as they were.
        if (mask.EnhancementLevel >= MaskData.MAX_ENHANCEMENT || PlayerManager.Instance.MaskDust < cost) return false;
        mask.Enhance(cost);
        // Lists weigh their masks anew when dust is paid.
        PlayerManager.Instance.AddMaskDust(-cost);
        AnalyticsManager.TrackDustSink(AnalyticsManager.ResourceItemType.MaskEnhance, mask.Rarity + Content.Hero(mask.HeroId).Name, cost);
        // Raised after level and dust have changed, so listeners read the new state of both.
        OnMaskEnhance.Raise();
        GameManager.Instance.SaveGame(true);
        return true;
    }

    static float RerollDiscount => (float)EventsManager.Instance.GetMultiplier(EventCode.MaskReroll);

    /// <summary>
    /// The discount is read once, used for the price and handed out, so a screen can show the very
    /// discount that the price contains.
    /// </summary>
    public static long GetRerollCost(MaskData mask, out float discount) => FormulaCalculations.CalculateMaskRerollCost(mask.RerollCount, discount = RerollDiscount);

    /// Another bonus in place of a rolled one; index 3 is the unique one.
    public void RerollMask(MaskData mask, int bonusIndex, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.RerollMask(mask.MaskId, bonusIndex, ServerManager.Book<RerollMaskReturnData>(rolled =>
        {
            // The new bonus comes before the payment, as in `EnhanceMask`: paying makes lists
            // weigh their masks, and they should find the new bonus. The wearer is told through
            // the events within `RerollStat`.
            RerollMaskBonus(mask, bonusIndex, rolled.newBonus);
            PlayerManager.Instance.AddMaskDust(-rolled.rerollCost);
            AnalyticsManager.TrackDustSink(AnalyticsManager.ResourceItemType.MaskReroll, "StatsReroll", rolled.rerollCost);
            GameManager.Instance.SaveGame(true);
        }, callback), RerollDiscount);

    public static void RerollMaskBonus(MaskData mask, int bonusIndex, StatModifier.Type newBonus) => mask.RerollStat(bonusIndex, newBonus);

    public static long GetRefund(MaskData mask) => FormulaCalculations.CalculateSellMaskRewardRegained(mask.DustSpent, mask.Rarity);

    public void DisenchantMask(MaskData mask, Action<ServerManager.PlayerActionResult>? callback)
    {
        // Worked out before the request and kept for the answer, so the dust paid is the refund as
        // it stood when the player chose.
        long reward = GetRefund(mask);
        ServerManager.Instance.DisenchantMask(mask.MaskId, ServerManager.Book<object>(_ => DisenchantMask(mask, reward), callback));
    }

    /// A worn mask stays.
    public void DisenchantMask(MaskData mask, long reward)
    {
        // Leaves before anything is tracked, removed or paid.
        if (mask.IsWorn) return;
        AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.MaskDisenchant, mask.Rarity.ToString(), reward);
        RemoveMask(mask);
        EndDisenchanting(reward, 1);
    }

    public void DisenchantMultipleMasks(List<MaskData> masks, Action<ServerManager.PlayerActionResult>? callback)
    {
        // One sum for the whole list, fixed before the request like the reward of a single mask.
        long reward = masks.Sum(GetRefund);
        ServerManager.Instance.DisenchantMultipleMasks([.. masks.Select(static m => m.MaskId)], ServerManager.Book<object>(_ => DisenchantMultipleMasks(masks, reward), callback));
    }

    public void DisenchantMultipleMasks(List<MaskData> masks, long reward)
    {
        // One sum for each rarity, used only for the statistics: two epic masks with refunds of 50
        // and 30 are tracked as one 80. Rarity is the index, so a fifth rarity needs a longer
        // span.
        Span<long> rewards = stackalloc long[4];
        // `masks` must be a list of its own, such as `GetAllMasks` returns. `RemoveMask` changes
        // the manager's lists, and looping over one of those would throw.
        foreach (var mask in masks)
        {
            if (mask.IsWorn) { Log.Error($"Mask Id {mask.MaskId} is equipped by Hero Id {mask.HeroId}"); continue; }
            rewards[(int)mask.Rarity] += GetRefund(mask);
            RemoveMask(mask);
        }
        for (int i = 0; i < rewards.Length; i++)
            if (rewards[i] > 0) AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.MaskDisenchant, ((RarityType)i).ToString(), rewards[i]);
        EndDisenchanting(reward, masks.Count);
    }

    void EndDisenchanting(long reward, int count)
    {
        // The masks have already left the lists here, so whoever reacts to the dust no longer
        // finds them.
        PlayerManager.Instance.AddMaskDust(reward);
        OnMaskDisenchanted.Raise(count);
        GameManager.Instance.SaveGame(true);
    }

    /// A mask that the set still lacks.
    public void CraftMask(int heroId, bool isLegendary, MaskSetBonus set, long dustCost, Action<ServerManager.PlayerActionResult, MaskData?> callback)
    {
        // The set fixes one half and lacks the other. Number 3 with elements 0 and 1 collected
        // gives skin 2 and an element from 2 up. An element's set gives its element and a missing
        // look; a set of all looks takes a missing look and a random element.
        var (skin, element) = (set.GetUnlockSkinIndex(), set.GetUnlockElement());
        // Nothing has been sent or paid yet, so the caller only gets a failed result and no mask.
        if (skin < 0 || element < 0)
        {
            const string message = "Incorrect random value on mask crafting";
            Log.Warning(message);
            callback.Raise(ServerManager.GetFailedPlayerActionResult(message), null);
            return;
        }
        // Shared by the three lambdas below: the grant sets it, the payment reads its rarity for
        // the statistics, and the last hands it to the caller. A success that brought no mask is
        // passed on as a failure.
        MaskData? made = null;
        ServerManager.Instance.CraftMask(1, (int)(isLegendary ? RarityType.Legendary : RarityType.Epic), heroId, skin, element, dustCost,
            ServerManager.Book<ShopReturnData>(given => made = AddMaskFromServerReturnData(given.newMasksWithId[0]), ServerManager.Book<SpendDustReturnData>(paid =>
            {
                PlayerManager.Instance.AddMaskDust(-paid.dustCost);
                AnalyticsManager.TrackDustSink(AnalyticsManager.ResourceItemType.MaskCraft, made?.Rarity + Content.Hero(heroId).Name, paid.dustCost);
                GameManager.Instance.SaveGame(true);
            }, result => callback.Raise(result.isSuccess && made == null ? ServerManager.GetFailedPlayerActionResult("Mask data is null") : result, made))));
    }
}
