/*
 * Compares the rail's two views of the same orbs, the flat list and the chains, and describes the
 * first contradiction. The first loop walks the chains while `next` counts through the list; the
 * second checks each orb's own place.
 */
using Trovanites.Game;

namespace Trovanites.Robot;

/// What must hold for the rail after every frame.
static class RailCheck
{
    /// The first thing that is wrong, or null.
    public static string? Find(OrbsRailUIView rail)
    {
        var (orbs, chains) = (rail.Orbs, rail.OrbChains);
        int next = 0;
        for (int c = 0; c < chains.Count; c++)
        {
            if (chains[c].ChainLength == 0) return $"chain {c} is empty";
            // Chains follow each other without gaps: after a first chain of 3 orbs, the second
            // must start at 3.
            if (chains[c].ChainStartIndex != next) return $"chain {c} starts at {chains[c].ChainStartIndex}, not at {next}";
            foreach (var orb in chains[c].Orbs)
            {
                if (next >= orbs.Count || orbs[next] != orb) return $"chain {c} holds an orb that isn't at {next}";
                if (orb.OwnerChain != chains[c]) return $"orb {next} doesn't know its chain";
                if (orb.Owner != chains[c].Owner) return $"orb {next} and its chain have different owners";
                next++;
            }
        }
        for (int i = 0; i < orbs.Count; i++)
        {
            var orb = orbs[i];
            // Orbs from `next` on lie behind the last chain and so may not name one.
            if (i >= next && orb.OwnerChain != null) return $"orb {i} has a chain that isn't on the rail";
            // Tapped orbs are excused from the checks of place and visibility below.
            if (orb.AlreadyTapped) continue;
            if (orb.PositionIndex != i) return $"orb {i} belongs to slot {orb.PositionIndex}";
            if (orb.CurrentPositionIndex < i) return $"orb {i} has gone too far: {orb.CurrentPositionIndex}";
            if (!orb.GameObject.ActiveInHierarchy) return $"orb {i} is hidden";
        }
        return null;
    }
}
