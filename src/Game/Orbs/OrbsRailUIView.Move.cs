/*
 * Moves orbs towards their slots and joins them into chains. MoveOrbs lowers CurrentPositionIndex
 * until it meets PositionIndex; Arrive then starts a chain, adds the orb to the one in front or
 * tries to merge two chains. Index 0 of orbsList is the front of the rail, and Renumber needs
 * orbChainsList in the same order.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    const float SlotsPerSecond = 33;

    void MoveOrbs(float delta)
    {
        bool hasArrived = false;
        for (int i = 0; i < orbsList.Count; i++)
        {
            var orb = orbsList[i];
            // An orb at its slot without a chain still passes, so Arrive is tried again each step
            // until the orb in front has a chain.
            if (!orb.IsMovementEnabled || !orb.IsMoving && orb.OwnerChain != null) continue;
            // With a delta of 0.02 an orb goes 0.66 slots: from 10.5, bound for 10, it would land
            // at 9.84, so it is set to 10 and arrives.
            orb.CurrentPositionIndex -= SlotsPerSecond * delta;
            if (orb.CurrentPositionIndex <= orb.PositionIndex)
            {
                orb.CurrentPositionIndex = orb.PositionIndex;
                hasArrived = true;
                Arrive(orb, i);
            }
            orb.Transform.LocalPosition = CalculateOrbViewPosition(orb.CurrentPositionIndex);
        }
        if (hasArrived) AudioManager.Instance.PlayAudio(AudioItem.SFX_ORB_STOP);
        // One waiting tap at most is fired per step, that of the frontmost orb which is in a chain
        // by now.
        orbsList.Find(static o => o is { IsTapWaiting: true, IsMovementEnabled: true, OwnerChain: not null })?.FireWaitingTap();
    }

    void Arrive(Orb orb, int index)
    {
        if (orb.OwnerChain != null) UpdateExistingOrbs(orb, index);
        else if (index == 0) StartChain(orb, orbChainsList.Count);
        // An orb behind one that still moves waits for it.
        else if (orbsList[index - 1].OwnerChain is { } front)
        {
            if (front.CheckCanMerge(orb)) front.AddOrb(orb);
            else StartChain(orb, orbChainsList.Count);
        }
    }

    void StartChain(Orb orb, int place)
    {
        var chain = orbChainPool.GetObject();
        chain.Init(orb.Owner, OrbChainActivationCallback);
        chain.ChainStartIndex = orb.PositionIndex;
        chain.AddOrb(orb);
        orbChainsList.Insert(place, chain);
        chain.GameObject.SetActive(true);
    }

    /// The chain in front takes what fits of this orb's chain.
    public void UpdateExistingOrbs(Orb orb, int index)
    {
        if (orb.OwnerChain is not { } chain) { Log.Warning("[UpdateExistingOrbs] Owner Chain is null"); return; }
        if (index == 0 || orbsList[index - 1].OwnerChain is not { } front || !front.CheckCanMerge(chain)) return;
        front.MergeFrom(chain);
        // The chain in front may take only a part. The rest stays a chain of its own, and only an
        // empty one goes back to the pool.
        if (chain.ChainLength == 0) PutBack(chain);
    }

    public void UpdateNonMovingExistingOrbs()
    {
        for (int i = 0; i < orbsList.Count; i++)
        {
            var orb = orbsList[i];
            if (!orb.AlreadyTapped && MathF.Abs(orb.CurrentPositionIndex - orb.PositionIndex) < 1e-4f) UpdateExistingOrbs(orb, i);
        }
    }

    void PutBack(OrbChain chain)
    {
        orbChainsList.Remove(chain);
        chain.Clear(true);
        orbChainPool.ReturnObject(chain);
    }

    void PutBack(Orb orb)
    {
        orb.GameObject.SetActive(false);
        orb.ResetOrb();
        orbPool.ReturnObject(orb);
    }

    /// After orbs have left: what is behind them moves up.
    void Renumber()
    {
        // Chains of 3, 2 and 4 orbs get the starts 0, 3 and 5. This holds because Arrive gives an
        // orb a chain only at the front or behind a chained one, so loose orbs are at the back.
        // CurrentPositionIndex is left alone, and the orbs slide to their new slots.
        int start = 0;
        foreach (var chain in orbChainsList)
        {
            chain.ChainStartIndex = start;
            start += chain.ChainLength;
        }
        for (int i = 0; i < orbsList.Count; i++) orbsList[i].PositionIndex = i;
    }
}
