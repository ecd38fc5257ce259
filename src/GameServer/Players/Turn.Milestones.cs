using System.Globalization;

namespace Trovanites.GameServer;

sealed partial class Turn
{
    const string Milestone = "milestone";

    /// Requests name no milestone, so the first one on the road with this reward counts, if the player can have reached it. Each is paid once.
    public ShopReturnData PayMilestone(RewardType type, int count, Func<ShopReturnData> draw)
    {
        int reachable = Player.maxStage + Settings.Limits.StagesAhead;
        string key = Enumerable.Range(0, Content.Milestones.Length)
            .Where(i => Content.Milestones[i] is var m && m.RewardType == type && m.Count == count && m.Stage <= reachable)
            .Select(Key).FirstOrDefault(k => !HasClaimed(Milestone, k)) ?? throw Refusal.Invalid;
        var reward = Book(draw());
        ClaimOnce(Milestone, key, reward);
        return reward;
    }

    /// The game will claim again what its save still counts as open.
    public void TakeBackMilestones(RunDocument run)
    {
        foreach (var claim in State.Claims.All.Where(c => c.kind == Milestone).ToList())
        {
            int index = int.Parse(claim.key, CultureInfo.InvariantCulture);
            if (index < run.MilestonesPassed && !run.MilestonesSetAside.Contains(index)) continue;
            if (claim.granted != null) TakeBack(claim.granted);
            if (Content.Milestones[index].RewardType is >= RewardType.Relic1 and <= RewardType.Relic3 and var relic) State.Artifacts.Remove(MilestoneData.RelicOf(relic));
            State.Claims.Remove((claim.kind, claim.key));
        }
    }
}
