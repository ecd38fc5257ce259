namespace Trovanites.Game;

public sealed partial class ServerManager
{
    public void HatchFreePets(double freeCoreCooldownReductionInMinutes, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("pets.hatchFree", new { freeCoreCooldownReductionInMinutes }, callback);

    public void PurchasePerk(int perkIndex, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("perks.purchase", new { perkIndex }, callback);

    /// `milestone`: its place on the road.
    public void ClaimMilestoneGems(int milestone, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Gems", milestone, amount, callback);
    public void ClaimMilestoneSouls(int milestone, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Souls", milestone, amount, callback);
    public void ClaimMilestoneMaskDust(int milestone, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("MaskDust", milestone, amount, callback);
    public void ClaimMilestoneRunes(int milestone, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Runes", milestone, amount, callback);
    public void ClaimMilestoneSameRunes(int milestone, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("SameRunes", milestone, amount, callback);
    public void ClaimMilestoneFortuneRunes(int milestone, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("FortuneRunes", milestone, amount, callback);
    public void ClaimMilestonePets(int milestone, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Pets", milestone, amount, callback);

    public void ClaimMilestoneMasks(int milestone, int amount, RarityType rarity, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("milestones.claimMasks", new { amount, rarity = (int)rarity, milestone }, callback);

    void ClaimMilestone(string what, int milestone, int amount, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("milestones.claim" + what, new { amount, milestone }, callback);
}
