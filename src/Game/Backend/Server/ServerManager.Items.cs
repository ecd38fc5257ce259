/*
 * Submits the player's actions on artifacts, runes and masks. Each method packs its arguments
 * under their own names and leaves the sending to SubmitPlayerAction, so nothing in the inventory
 * changes here; the caller acts on the result in `callback`.
 */
namespace Trovanites.Game;

public sealed partial class ServerManager
{
    public void DiscoverArtifact(bool isReroll, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("artifacts.discover", new { isReroll }, callback);
    public void BuyArtifact(int artifactId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("artifacts.buy", new { artifactId }, callback);
    public void SellArtifact(int artifactId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("artifacts.sell", new { artifactId }, callback);

    /// `startUpgrade` is the count that the server knows.
    public void UpgradeArtifact(int artifactId, int startUpgrade, int totalUpgradeCount, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("artifacts.upgrade", new { artifactId, startUpgrade, totalUpgradeCount }, callback);

    public void FuseRunes(long runeId1, long runeId2, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("runes.fuse", new { runeId1, runeId2 }, callback);

    public void FuseMultipleRunes(IEnumerable<RunePair> runePairs, Action<PlayerActionResult>? callback)
    {
        // Flattens the pairs in order: (1, 2) and (3, 4) become [1, 2, 3, 4]. Partners are known
        // just by standing next to each other, so the list mustn't be sorted or stripped of
        // entries. No pairs give an empty array, which is still submitted.
        long[] runeList = [.. runePairs.SelectMany(static pair => (long[])[pair.runeId1, pair.runeId2])];
        SubmitPlayerAction("runes.fuseMultiple", new { runeList }, callback);
    }

    public void EnhanceMask(long maskId, double costReduction, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("masks.enhance", new { maskId, costReduction }, callback);

    public void DisenchantMask(long maskId, Action<PlayerActionResult>? callback) => SubmitPlayerAction("masks.disenchant", new { maskId }, callback);
    /// <summary>
    /// Uses the same action as DisenchantMask; the member `maskIdList` in place of `maskId` marks a
    /// request for several.
    /// </summary>
    public void DisenchantMultipleMasks(List<long> maskIdList, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("masks.disenchant", new { maskIdList }, callback);

    public void RerollMask(long maskId, int bonusIndex, Action<PlayerActionResult>? callback, float discount = 1) =>
        SubmitPlayerAction("masks.reroll", new { maskId, bonusIndex, discount }, callback);

    public void IdentifyMask(int maskCount, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("masks.identify", new { maskCount }, callback);

    /// <summary>
    /// Besides the full request it passes a `wish` that repeats `rarity` and `heroId`, so a change
    /// to either has to be made in both objects.
    /// </summary>
    public void CraftMask(int amount, int rarity, int heroId, int skinIndex, int element, long dustCost, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("masks.craft", new
        {
            amount,
            rarity,
            heroId,
            skinIndex,
            element,
            dustCost,
        }, true, callback, wish: new { rarity, heroId });
}
