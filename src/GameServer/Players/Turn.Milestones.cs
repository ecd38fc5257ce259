namespace Trovanites.GameServer;

sealed partial class Turn
{
    /// What was drawn for one waits if the game never received it: ending the game doesn't draw anew.
    const string Milestone = "milestone", DrawnMilestone = "drawnMilestone";

    public static bool IsMilestone(ClaimRow claim) => claim.kind is Milestone or DrawnMilestone;
    public static string StageKey(int stage) => $"stage {stage}";

    /// Each is paid once, when the player can have reached it.
    public ShopReturnData PayMilestone(int stage, RewardType type, int count, Func<ShopReturnData> draw)
    {
        string key = StageKey(stage);
        Refusal.Unless(Content.Milestones.Any(m => m.Stage == stage && m.RewardType == type && m.Count == count)
            && stage <= Player.maxStage + Settings.Limits.StagesAhead && !HasClaimed(Milestone, key));
        var drawn = State.Claims.Find((DrawnMilestone, key))?.granted;
        var reward = Book(drawn != null && Brings(drawn, type) ? drawn : draw());
        State.Claims.Remove((DrawnMilestone, key));
        // A copy: masks and runes change with what the player does.
        ClaimOnce(Milestone, key, WireJson.ToNode(reward).To<ShopReturnData>());
        return reward;
    }

    /// Of what chance decides. The road may have paid something else there.
    static bool Brings(ShopReturnData drawn, RewardType type) => type switch
    {
        RewardType.MaskRare or RewardType.MaskEpic or RewardType.MaskLegend => drawn.newMasksWithId.Count > 0,
        RewardType.Wisp => drawn.newPetsWithId.Count > 0,
        RewardType.Rune or RewardType.FortuneRune or RewardType.TutorialRuneFuse => drawn.newRunesWithId.Count > 0,
        _ => false,
    };

    /// The game will claim again what its save still counts as open.
    public void TakeBackMilestones(RunDocument run)
    {
        foreach (var milestone in Content.Milestones)
        {
            if (run.HasPassed(milestone) || State.Claims.Find((Milestone, StageKey(milestone.Stage))) is not { } claim) continue;
            if (claim.granted != null)
            {
                TakeBack(claim.granted);
                State.Claims.Put(new() { kind = DrawnMilestone, key = claim.key, granted = claim.granted });
            }
            State.Claims.Remove((claim.kind, claim.key));
        }
    }

    /// Relics follow the road, which may have changed since the player passed.
    public void SettleRelics(RunDocument run)
    {
        foreach (var milestone in Content.Milestones.Where(static m => m.IsRelic))
        {
            int id = MilestoneData.RelicOf(milestone.RewardType);
            if (!run.HasPassed(milestone)) TakeBackRelic(id);
            else if (milestone.Stage <= Player.maxStage && !State.Artifacts.Has(id)) GiveRelic(id);
        }
    }

    public void GiveRelic(int id) => State.Artifacts.Put(new() { id = id, order = Player.nextOrder++ });

    /// Its steps are lost only where a save is. Their souls come back.
    void TakeBackRelic(int id)
    {
        Player.souls += State.Artifacts.Find(id)?.spent ?? 0;
        State.Artifacts.Remove(id);
    }
}
