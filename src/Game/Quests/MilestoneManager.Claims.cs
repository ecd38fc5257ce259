/*
 * Leads the player from one stage milestone to the next and grants the rewards.
 * CheckMilestoneClaim compares the stage with the milestone at LastClaim, and when it is reached
 * the reward flies in and its window opens. ClaimRewardByIndex asks the server, then
 * ClaimRewardInternal grants what came back. Afterwards OnGameResumeAfterMilestoneClaim moves on,
 * or MilestoneReverseAchieve puts the milestone aside in NotClaim. IsClaiming guards the whole
 * stretch, and LastClaim is the index of the next milestone, not of the last one taken.
 */
namespace Trovanites.Game;

partial class MilestoneManager
{
    public void CheckMilestoneClaim()
    {
        int stage = PlayerManager.Instance.Stage;
        // Recorded before any early return, so the highest stage is kept even during a claim or a
        // lesson.
        HighestStage = Math.Max(HighestStage, stage);
        // One claim at a time: a stage won while the reward is being shown must not start it
        // again.
        if (IsClaiming) return;
        var lessons = TutorialManager.Instance;
        if (lessons.IsTutorialRunning)
        {
            // Puts itself in the queue, so the check is made again after the running lesson.
            lessons.EnqueueTutorialAction(CheckMilestoneClaim);
            return;
        }
        if (LastClaim >= Datas.Length)
        {
            // All milestones are passed, so stage changes need no more checks.
            PlayerManager.Instance.OnStageUpdated -= CheckMilestoneClaim;
            // This check may itself have come from the queue, so when it starts no claim it lets
            // the next queued action run.
            lessons.DequeueRunTutorialAction();
            return;
        }
        var next = Datas[LastClaim];
        if (stage >= next.Stage)
        {
            IsClaiming = true;
            lessons.MilestoneClaiming(true, next.IsPauseTutorial, true);
            // Open windows come first; the animation starts once they are closed.
            if (PopUpManager.Instance.HasPopStack()) PopUpManager.Instance.OnAllPopUpClosed += MilestoneAchieveAnimate;
            else MilestoneAchieveAnimate(false);
            return;
        }
        // The next goal is announced only on the first check after a claim has ended, not at each
        // new stage.
        if (isClaimClose) show.ShowNext(next.Stage);
        isClaimClose = false;
        lessons.DequeueRunTutorialAction();
    }

    /// The reward arrives in a circle of light.
    void MilestoneAchieveAnimate(bool isPopUpRunning)
    {
        // Unsubscribes so that it runs once per claim. When it was called directly there is
        // nothing to remove, which does no harm.
        PopUpManager.Instance.OnAllPopUpClosed -= MilestoneAchieveAnimate;
        UIManager.Instance.HideMenu();
        show.FlyIn(() => PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.MILESTONE_ACHIEVE, Datas[LastClaim]));
    }

    public void ClaimReward(Action<ServerManager.PlayerActionResult, MilestoneData>? callback) => ClaimRewardByIndex(LastClaim, callback);

    /// What is granted is the player's before the callback runs.
    public void ClaimRewardByIndex(int index, Action<ServerManager.PlayerActionResult, MilestoneData>? callback)
    {
        // The index may be LastClaim or that of a milestone set aside earlier, so nothing here
        // moves LastClaim. The callbacks are added in this order so that granting comes first.
        var action = new ServerAction<MilestoneData>(Datas[index], ClaimMilestoneServerAction);
        action.AddCallback(ClaimRewardInternal);
        action.AddCallback(callback);
        action.Invoke();
    }

    static void ClaimMilestoneServerAction(MilestoneData data, Action<ServerManager.PlayerActionResult> callback)
    {
        var server = ServerManager.Instance;
        switch (data.RewardType)
        {
            case RewardType.MaskRare: server.ClaimMilestoneMasks(data.Count, RarityType.Rare, callback); break;
            case RewardType.MaskEpic: server.ClaimMilestoneMasks(data.Count, RarityType.Epic, callback); break;
            case RewardType.MaskLegend: server.ClaimMilestoneMasks(data.Count, RarityType.Legendary, callback); break;
            case RewardType.Wisp: server.ClaimMilestonePets(data.Count, callback); break;
            case RewardType.Arcana: server.ClaimMilestoneSouls(data.Count, callback); break;
            case RewardType.Gem: server.ClaimMilestoneGems(data.Count, callback); break;
            case RewardType.MaskDust: server.ClaimMilestoneMaskDust(data.Count, callback); break;
            case RewardType.Rune: server.ClaimMilestoneRunes(data.Count, callback); break;
            case RewardType.FortuneRune: server.ClaimMilestoneFortuneRunes(data.Count, callback); break;
            case RewardType.TutorialRuneFuse: server.ClaimMilestoneSameRunes(data.Count, callback); break;
            case RewardType.Relic1 or RewardType.Relic2 or RewardType.Relic3: server.BuyArtifact(FirstRelic + data.RewardType - RewardType.Relic1, callback); break;
            // Kinds that need nothing from the server succeed at once with no value.
            // ClaimRewardInternal then grants the fate tokens and the tutorial's mask and rune by
            // itself.
            default: callback(new(PlayerActionStatus.SUCCESS, "", null)); break;
        }
    }

    /// <summary>
    /// Relic1 buys artifact 1000, and the others count on from it by their distance in the enum.
    /// Their values must therefore stay in sequence.
    /// </summary>
    const int FirstRelic = 1000;

    static void ClaimRewardInternal(ServerManager.PlayerActionResult result, MilestoneData data)
    {
        if (!result.isSuccess)
        {
            // On failure an error is shown and nothing is granted.
            UIManager.ShowPlayerActionErrorResultPopUp(result);
            return;
        }
        var player = PlayerManager.Instance;
        switch (data.RewardType)
        {
            case RewardType.Gem: player.AddGem(data.Count); break;
            case RewardType.Arcana:
                player.AddSouls(data.Count);
                StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.SoulsEarnedBF, data.Count);
                break;
            case RewardType.MaskDust: player.AddMaskDust(data.Count); break;
            case RewardType.FateToken: player.AddFateTokenBase(data.Count); break;
            case RewardType.TutorialMask: MasksManager.Instance.AddTutorialDefaultMask(); break;
            case RewardType.TutorialRune: RunesManager.Instance.GetRuneDataById(TutorialRuneId)?.IsHidden = false; break;
        }
        // Plain amounts were added above and bring no such data. Masks and runes come from the
        // server with their ids and are added below.
        if (result.value.To<ShopReturnData>() is not { } given) return;
        foreach (var mask in given.newMasksWithId) MasksManager.Instance.AddMaskFromServerReturnData(mask);
        foreach (var rune in given.newRunesWithId.Concat(given.newFortuneRunesWithId)) RunesManager.Instance.AddRuneFromServerReturnData(rune);
    }

    /// Some milestones move on only when their lesson is over.
    public void OnGameResumeAfterMilestoneClaim()
    {
        var claimed = Datas[LastClaim];
        // Asked before the event is raised, so that its listeners cannot change the answer.
        bool waits = !TutorialManager.Instance.IsLessonKnown(claimed.RewardType);
        OnMilestoneClaim.Raise(claimed.RewardType);
        if (HeroesManager.Instance.GetHeroDataByHeroId(claimed.HeroId) is { } hero) OnHeroClaim.Raise(hero);
        (IsClaiming, isClaimClose) = (false, true);
        // LastClaim stays where it is until the lesson calls TutorialIncreaseMilestoneClaim, which
        // gives back the one taken here and then moves on.
        if (waits) HighestStage--;
        else MoveOn(true);
    }

    public void TutorialIncreaseMilestoneClaim(bool checkNext)
    {
        HighestStage++;
        MoveOn(checkNext);
    }

    void MoveOn(bool checkNext)
    {
        // Raised and saved before the check, so that the check looks at the following milestone
        // and the claimed one is not offered again.
        LastClaim++;
        GameManager.Instance.SaveGame(true);
        if (checkNext) CheckMilestoneClaim();
    }

    /// After two failures the road goes on without it.
    public void MilestoneReverseAchieve()
    {
        (IsClaiming, isClaimClose) = (false, true);
        // Lists the old index and then steps past it: with LastClaim at 5, 5 is set aside and 6
        // comes next.
        NotClaim.Add(LastClaim++);
        TutorialManager.Instance.MilestoneClaiming(false, false, true);
        GameManager.Instance.SaveGame(true);
        show.FlyBack(CheckNotClaimNotification);
    }

    public void ClaimedMilestoneFromNode(int index)
    {
        // LastClaim is left alone, because it moved past this milestone when that was set aside.
        NotClaim.Remove(index);
        CheckNotClaimNotification();
        TutorialManager.Instance.MilestoneClaiming(false, false, true);
        GameManager.Instance.SaveGame(true);
    }

    /// The reward flies to the place where it can be found from now on.
    public void MoveRewardImage(MilestoneData data, Action? callback) => show.FlyReward(data, callback);
}
