namespace Trovanites.Game;

public sealed partial class ServerManager
{
    public void HatchFreePets(double freeCoreCooldownReductionInMinutes, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("pets.hatchFree", new { freeCoreCooldownReductionInMinutes }, callback);

    public void PurchasePerk(int perkIndex, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("perks.purchase", new { perkIndex }, callback);

    public void ClaimMilestoneGems(int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Gems", amount, callback);
    public void ClaimMilestoneSouls(int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Souls", amount, callback);
    public void ClaimMilestoneMaskDust(int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("MaskDust", amount, callback);
    public void ClaimMilestoneRunes(int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Runes", amount, callback);
    public void ClaimMilestoneSameRunes(int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("SameRunes", amount, callback);
    public void ClaimMilestoneFortuneRunes(int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("FortuneRunes", amount, callback);
    public void ClaimMilestonePets(int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Pets", amount, callback);

    public void ClaimMilestoneMasks(int amount, RarityType rarity, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("milestones.claimMasks", new { amount, rarity = (int)rarity }, callback);

    void ClaimMilestone(string what, int amount, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("milestones.claim" + what, new { amount }, callback);
}
