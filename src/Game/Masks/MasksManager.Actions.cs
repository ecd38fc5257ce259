namespace Trovanites.Game;

/// What the server has agreed to.
partial class MasksManager
{
    static bool IsWorn(MaskData mask) => HeroesManager.Instance.GetHeroDataByHeroId(mask.HeroId)?.EquippedMaskId == mask.MaskId;

    /// All that wait.
    public void IdentifyMasks(Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.IdentifyMask(PlayerManager.Instance.UnidentifiedMasks, ServerManager.Book<ShopReturnData>(found =>
        {
            foreach (var mask in found.newMasksWithId) AddMaskFromServerReturnData(mask);
            PlayerManager.Instance.ReduceUnidentifiedMask(found.newMasksWithId.Count);
            GameManager.Instance.SaveGame(true);
        }, callback));

    /// False when the mask is at its highest level or the dust doesn't suffice.
    public bool EnhanceMask(long cost, MaskData mask)
    {
        if (mask.EnhancementLevel >= MaskData.MAX_ENHANCEMENT || PlayerManager.Instance.MaskDust < cost) return false;
        PlayerManager.Instance.AddMaskDust(-cost);
        mask.Enhance(cost);
        AnalyticsManager.TrackDustSink(AnalyticsManager.ResourceItemType.MaskEnhance, mask.Rarity + Content.Hero(mask.HeroId).Name, cost);
        OnMaskEnhance.Raise();
        GameManager.Instance.SaveGame(true);
        return true;
    }

    public void RerollMaskBonus(MaskData mask, int bonusIndex, StatModifier.Type newType) => mask.RerollStat(bonusIndex, newType);

    /// A worn mask stays.
    public void DisenchantMask(MaskData mask, long reward)
    {
        if (IsWorn(mask)) return;
        AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.MaskDisenchant, mask.Rarity.ToString(), reward);
        RemoveMask(mask);
        EndDisenchanting(reward, 1);
    }

    public void DisenchantMultipleMasks(List<MaskData> masks, long reward)
    {
        Span<long> rewards = stackalloc long[4];
        foreach (var mask in masks)
        {
            if (IsWorn(mask)) { Log.Error($"Mask Id {mask.MaskId} is equipped by Hero Id {mask.HeroId}"); continue; }
            rewards[(int)mask.Rarity] += FormulaCalculations.CalculateSellMaskRewardRegained(mask.DustSpent, mask.Rarity);
            RemoveMask(mask);
        }
        for (int i = 0; i < rewards.Length; i++)
            if (rewards[i] > 0) AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.MaskDisenchant, ((RarityType)i).ToString(), rewards[i]);
        EndDisenchanting(reward, masks.Count);
    }

    void EndDisenchanting(long reward, int count)
    {
        PlayerManager.Instance.AddMaskDust(reward);
        OnMaskDisenchanted.Raise(count);
        GameManager.Instance.SaveGame(true);
    }

    /// A mask that the hero's set still lacks.
    public void CraftMask(int heroId, bool isLegendary, MaskSetBonus set, long dustCost, Action<ServerManager.PlayerActionResult, MaskData?> callback)
    {
        var (skin, element) = (set.GetUnlockSkinIndex(), set.GetUnlockElement());
        if (skin < 0 || element < 0)
        {
            const string message = "Incorrect random value on mask crafting";
            Log.Warning(message);
            callback.Raise(ServerManager.GetFailedPlayerActionResult(message), null);
            return;
        }
        ServerManager.Instance.CraftMask(1, (int)(isLegendary ? RarityType.Legendary : RarityType.Epic), heroId, skin, element, dustCost, result =>
        {
            if (result.isSuccess && result.value.To<ShopReturnData>()?.newMasksWithId is [var made, ..]) callback.Raise(result, AddMaskFromServerReturnData(made));
            else callback.Raise(ServerManager.GetFailedPlayerActionResult("Mask data is null"), null);
        });
    }
}
