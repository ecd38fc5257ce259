/*
 * Submits the claims for free pets, perks and milestone rewards. The milestone methods differ in
 * the kind of reward, which ClaimMilestone turns into the action's name; masks go their own way
 * because they also need a rarity. The caller learns the outcome through `callback`.
 */
namespace Trovanites.Game;

public sealed partial class ServerManager
{
    public void HatchFreePets(double freeCoreCooldownReductionInMinutes, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("pets.hatchFree", new { freeCoreCooldownReductionInMinutes }, callback);

    public void PurchasePerk(int perkIndex, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("perks.purchase", new { perkIndex }, callback);

    /// `stage`: the milestone's.
    public void ClaimMilestoneGems(int stage, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Gems", stage, amount, callback);
    /// <summary>
    /// The text given here becomes part of the action's name, so a typing error would compile and
    /// yet ask for another action.
    /// </summary>
    public void ClaimMilestoneSouls(int stage, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Souls", stage, amount, callback);
    public void ClaimMilestoneMaskDust(int stage, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("MaskDust", stage, amount, callback);
    public void ClaimMilestoneRunes(int stage, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Runes", stage, amount, callback);
    public void ClaimMilestoneSameRunes(int stage, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("SameRunes", stage, amount, callback);
    public void ClaimMilestoneFortuneRunes(int stage, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("FortuneRunes", stage, amount, callback);
    public void ClaimMilestonePets(int stage, int amount, Action<PlayerActionResult>? callback) => ClaimMilestone("Pets", stage, amount, callback);

    /// <summary>
    /// Sends the rarity as its number, so renumbering RarityType would change the request.
    /// </summary>
    public void ClaimMilestoneMasks(int stage, int amount, RarityType rarity, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("milestones.claimMasks", new { amount, rarity = (int)rarity, stage }, callback);

    /// <summary>
    /// Appends the kind to a fixed start: "Souls" gives "milestones.claimSouls". The kind is
    /// case-sensitive and isn't checked here.
    /// </summary>
    void ClaimMilestone(string what, int stage, int amount, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("milestones.claim" + what, new { amount, stage }, callback);
}
