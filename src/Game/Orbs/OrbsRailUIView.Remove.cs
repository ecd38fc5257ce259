/*
 * Takes orbs off the rail unfired, either those of one pet or those beyond Capacity. Both ways use
 * TakeAway, which frees the orb from chain and list, and then Renumber, which closes the gaps.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    bool isRemovingOrb;

    public void RemovePetOrb(Pet removedPet)
    {
        // Runs from the back, so that a removal doesn't shift the indexes still to be visited.
        // Orbs whose chain has already been activated stay.
        for (int i = orbsList.Count - 1; i >= 0; i--)
            if (orbsList[i].Owner == removedPet && orbsList[i].OwnerChain is not { OrbSkillActivated: true }) TakeAway(i);
        removedPet.IsOrbSpawned = false;
        Renumber();
        UpdateNonMovingExistingOrbs();
    }

    /// Ready ultimates take the last slots. A lesson may wait for a pet's or a special orb.
    public void OnUltiReadyRemoveOrb() => MakeRoom(ScreenHold.Instance.IsTaken);

    void MakeRoom(bool isLesson)
    {
        // The flag turns away a call that comes in while the loop below is changing the list.
        if (isRemovingOrb || orbsList.Count <= Capacity) return;
        isRemovingOrb = true;
        for (int i = orbsList.Count - 1; i >= Capacity; i--)
        {
            var orb = orbsList[i];
            // Orbs that may not move are passed over, so the rail can stay longer than Capacity.
            if (orb.IsMovementEnabled && !(isLesson && (orb.Owner is Pet || orb.Special != OrbSpecialType.None))) TakeAway(i);
        }
        isRemovingOrb = false;
        Renumber();
    }

    public void OrbFeverButtonUpdated() => OnUltiReadyRemoveOrb();

    /// Unfired: its pet may send another one.
    void TakeAway(int index)
    {
        var orb = orbsList[index];
        if (orb.Owner is Pet pet) pet.IsOrbSpawned = false;
        if (orb.OwnerChain is { } chain)
        {
            chain.RemoveOrb(orb);
            if (chain.ChainLength == 0) PutBack(chain);
        }
        orbsList.RemoveAt(index);
        PutBack(orb);
    }
}
