/*
 * Takes the player along the road of milestones. CheckMilestoneClaim finds one that is due, flies
 * it in and opens its pop-up, which calls ClaimReward. Claim then asks the server, grants, shows
 * the reward and runs a follow-up, which moves LastClaim, saves and checks again. Rewards set
 * aside take the same Claim from the road's screen, but leave LastClaim alone. IsClaiming and
 * isLessonAwaited hold back further checks, and NewlyAdded goes before the ordinary order.
 */
namespace Trovanites.Game;

partial class MilestoneManager
{
    /// <summary>
    /// LastClaim is the index of the next unclaimed milestone, not of the last claimed. With
    /// NewlyAdded [4] and LastClaim 9 this gives 4, and 9 once that list is empty.
    /// </summary>
    int NextClaim => NewlyAdded.Count > 0 ? NewlyAdded[0] : LastClaim;

    public void CheckMilestoneClaim()
    {
        int stage = PlayerManager.Instance.Stage;
        // Comes before the busy check, so stages reached during a claim still count. A prestige
        // cannot lower it.
        HighestStage = Math.Max(HighestStage, stage);
        if (IsBusy) return;
        if (ScreenHold.Instance.IsTaken)
        {
            // Comes back here when the screen is free, with stage and state read anew.
            ScreenHold.Instance.Await(CheckMilestoneClaim);
            return;
        }
        // Only possible with NewlyAdded empty and the road at its end: with 40 milestones, the
        // indexes are 0 to 39 and LastClaim is 40. Later stages then need no check.
        if (NextClaim >= Datas.Length)
        {
            PlayerManager.Instance.OnStageUpdated -= CheckMilestoneClaim;
            ScreenHold.Instance.BeginNext();
            return;
        }
        var next = Datas[NextClaim];
        // Newly added ones lie behind the player already, so they are due at whatever stage he is
        // now.
        if (NewlyAdded.Count > 0 || stage >= next.Stage)
        {
            // Set before waiting for pop-ups, so that a stage reached meanwhile cannot start the
            // same milestone twice.
            IsClaiming = true;
            TutorialManager.Instance.MilestoneClaiming(true);
            if (PopUpManager.Instance.HasPopStack(includeQueue: true)) PopUpManager.Instance.OnAllPopUpClosed += MilestoneAchieveAnimate;
            else MilestoneAchieveAnimate(false);
            return;
        }
        // Only the first check after a claim has ended announces the next milestone; ordinary
        // stage changes do not.
        if (isClaimClose) show.ShowNext(next);
        isClaimClose = false;
        ScreenHold.Instance.BeginNext();
    }

    /// The reward arrives in a circle of light.
    void MilestoneAchieveAnimate(bool isPopUpRunning)
    {
        // Stays subscribed for one closing only. When called directly there is nothing to remove,
        // which does no harm.
        PopUpManager.Instance.OnAllPopUpClosed -= MilestoneAchieveAnimate;
        UIManager.Instance.HideMenu();
        show.FlyIn(() => PopUpManager.Instance.OpenPop(PopupWindowType.MILESTONE_ACHIEVE, Datas[NextClaim]));
    }

    /// <summary>
    /// EndClaiming must come first: the resumption may start the next claim, which tells the
    /// tutorials true again, and a later false would undo that. A refusal needs no handler here,
    /// since the pop-up stays open to retry or set aside, and IsClaiming stays true until then.
    /// </summary>
    public void ClaimReward(Action<ServerManager.PlayerActionResult, MilestoneData>? callback) => Claim(NextClaim, () =>
    {
        EndClaiming();
        OnGameResumeAfterMilestoneClaim();
    }, null, callback);

    /// One that waits on the road. No lesson begins meanwhile.
    public void ClaimRewardByIndex(int index, Action<ServerManager.PlayerActionResult, MilestoneData>? callback)
    {
        // IsClaiming is left alone, so the battle can still find its own milestone due. The
        // refusal handler must therefore undo this mark.
        TutorialManager.Instance.MilestoneClaiming(true);
        Claim(index, () => ClaimedMilestoneFromNode(index), EndClaimFromNode, callback);
    }

    static void EndClaiming() => TutorialManager.Instance.MilestoneClaiming(false);

    /// The battle may have reached the next one meanwhile. That keeps the screen, and comes when the road is closed.
    void EndClaimFromNode()
    {
        if (!IsClaiming) EndClaiming();
    }

    /// What is granted is the player's before the callback runs. The road goes on when the reward has been shown.
    void Claim(int index, Action goOn, Action? refused, Action<ServerManager.PlayerActionResult, MilestoneData>? callback)
    {
        var action = new ServerAction<MilestoneData>(Datas[index], ClaimMilestoneServerAction);
        // Added before the caller's callback, so that granting comes first. The milestone is fixed
        // when the action is made, whatever LastClaim does later.
        action.AddCallback((result, data) =>
        {
            if (result.isSuccess)
            {
                var given = ClaimRewardInternal(result, data);
                ShowReward(data, given, Pending.Promise(goOn));
            }
            else refused.Raise();
        });
        action.AddCallback(callback);
        action.Invoke();
    }

    static void ClaimMilestoneServerAction(MilestoneData data, Action<ServerManager.PlayerActionResult> callback)
    {
        var server = ServerManager.Instance;
        switch (data.RewardType)
        {
            case RewardType.MaskRare: server.ClaimMilestoneMasks(data.Stage, data.Count, RarityType.Rare, callback); break;
            case RewardType.MaskEpic: server.ClaimMilestoneMasks(data.Stage, data.Count, RarityType.Epic, callback); break;
            case RewardType.MaskLegend: server.ClaimMilestoneMasks(data.Stage, data.Count, RarityType.Legendary, callback); break;
            case RewardType.Wisp: server.ClaimMilestonePets(data.Stage, data.Count, callback); break;
            case RewardType.Arcana: server.ClaimMilestoneSouls(data.Stage, data.Count, callback); break;
            case RewardType.Gem: server.ClaimMilestoneGems(data.Stage, data.Count, callback); break;
            case RewardType.MaskDust: server.ClaimMilestoneMaskDust(data.Stage, data.Count, callback); break;
            case RewardType.Rune: server.ClaimMilestoneRunes(data.Stage, data.Count, callback); break;
            case RewardType.FortuneRune: server.ClaimMilestoneFortuneRunes(data.Stage, data.Count, callback); break;
            case RewardType.TutorialRuneFuse: server.ClaimMilestoneSameRunes(data.Stage, data.Count, callback); break;
            case RewardType.Relic1 or RewardType.Relic2 or RewardType.Relic3: server.BuyArtifact(MilestoneData.RelicOf(data.RewardType), callback); break;
            // Types without a case, such as heroes, Midas and FateToken, succeed at once without
            // asking the server.
            default: callback(new(PlayerActionStatus.SUCCESS, "", null)); break;
        }
    }

    /// <summary>
    /// Pays in two ways: the switch handles what follows from the milestone itself, such as
    /// currencies and lesson items, while masks, wisps and runes have no case and come from the
    /// server's answer through GiveItems.
    /// </summary>
    static ShopReturnData? ClaimRewardInternal(ServerManager.PlayerActionResult result, MilestoneData data)
    {
        var player = PlayerManager.Instance;
        PerksManager.Instance.UnlockPerk(data.PerkType);
        switch (data.RewardType)
        {
            case RewardType.Gem: PayGems(data); break;
            case RewardType.Arcana:
                // addCurrency has the explosion book the amount too, so it must not be added a
                // second time here. Unscaled time lets it play while the game's time stands still.
                CurrencyManager.Instance.CreateSoulExplosion(data.Count, MostPieces, RewardPlace, new(RewardPlace, RewardArea, RewardArea), null, unscaledTime: true, 0.2f, 0.2f, 0, addCurrency: true);
                StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.SoulsEarnedBF, new BigFloat(data.Count));
                break;
            case RewardType.MaskDust: PayDust(data); break;
            case RewardType.FateToken: player.AddFateTokenBase(data.Count); break;
            case RewardType.TutorialMask: MasksManager.Instance.AddTutorialDefaultMask(); break;
            case RewardType.TutorialRune: RunesManager.Instance.AddTutorialDefaultRune(); break;
            case RewardType.Relic1 or RewardType.Relic2 or RewardType.Relic3: ArtifactsManager.Instance.BuyArtifact(result.Read<BuyArtifactReturnData>()); break;
        }
        var given = result.value.To<ShopReturnData>();
        ShopManager.Instance.GiveItems(given);
        return given;
    }

    const int MostPieces = 20;
    /// <summary>
    /// Side of the field for gems and Arcana. Dust flies from a circle and takes half, 350, to be
    /// as wide.
    /// </summary>
    const float RewardArea = 700;
    static readonly Vector3 RewardPlace = new(0, 50, 10);

    static void PayGems(MilestoneData data)
    {
        HUDUIManager.Instance.ShowGemText();
        CurrencyManager.Instance.CreateRectangleGemExplosion(data.Count, MostPieces, new(RewardPlace, 200, 10),
            new(RewardPlace, RewardArea, RewardArea), CurrencyManager.ExplosionType.Burst, unscaledTime: true);
        AudioManager.Instance.PlayAudio(AudioItem.UI_CRYSTAL);
        AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.Milestone, $"Stage{data.Stage}", data.Count);
    }

    static void PayDust(MilestoneData data)
    {
        var hud = HUDUIManager.Instance;
        // Shown first, because the pieces are sent to this text.
        hud.ShowDustText();
        CurrencyManager.Instance.CreateCircleCurrencyExplosion(CurrencyManager.CurrencyType.Dust,
            data.Count, MostPieces, RewardPlace, RewardPlace, RewardArea / 2, hud.DustText, isUI: true, unscaledTime: true, 0.5f);
        AudioManager.Instance.PlayAudio(AudioItem.UI_DUST);
        AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.Milestone, $"Stage{data.Stage}", data.Count);
    }

    /// Some milestones move on only when their lesson is over.
    public void OnGameResumeAfterMilestoneClaim()
    {
        // Read before any event is raised, since listeners may teach the lesson or move the road
        // and so change the answer.
        var (claimed, lessons) = (Datas[NextClaim], TutorialManager.Instance);
        bool isNewlyAdded = NewlyAdded.Count > 0, isKnown = isNewlyAdded || lessons.IsLessonKnown(claimed.RewardType);
        isLessonAwaited = !isKnown;
        // EndLesson adds it back. Until then a milestone at stage 20, just reached, compares with
        // 19 and does not yet count as reached on the road.
        if (isLessonAwaited) HighestStage--;
        OnMilestoneClaim.Raise(claimed.RewardType);
        if (!isNewlyAdded && HeroesManager.Instance.GetHeroDataByHeroId(claimed.HeroId) is { } hero) OnHeroClaim.Raise(hero);
        if (claimed.RewardType == RewardType.Fairy) lessons.StartFairyTutorial();
        (IsClaiming, isClaimClose) = (false, true);
        // LastClaim stays, because Add in the loading code already counted this one.
        if (isNewlyAdded) NewlyAdded.RemoveAt(0);
        else if (isKnown) LastClaim++;
        // It had nothing new to show.
        else if (lessons.IsLessonKnown(claimed.RewardType)) EndLesson();
        else return;
        // Not reached while a lesson is still to come: then TutorialIncreaseMilestoneClaim moves
        // the road, saves and checks.
        GameManager.Instance.SaveGame(true);
        CheckMilestoneClaim();
    }

    /// Ends every lesson of the road.
    public void TutorialIncreaseMilestoneClaim(bool checkNext)
    {
        EndLesson();
        GameManager.Instance.SaveGame(true);
        // Several milestones may be due at once, so the next is looked for without waiting for a
        // new stage.
        if (checkNext) CheckMilestoneClaim();
    }

    /// One that was given after its milestone had been passed moves nothing.
    void EndLesson()
    {
        // Also keeps a lesson that ended while the claim was being announced from counting twice:
        // the first call moves LastClaim from 5 to 6, the second returns here.
        if (!isLessonAwaited) return;
        isLessonAwaited = false;
        HighestStage++;
        LastClaim++;
    }

    /// <summary>
    /// Grants nothing, puts nothing in NotClaim and does not save.
    /// </summary>
    public void SkipNext() => LastClaim++;

    /// Lessons that were added later than the player passed their milestones begin now.
    public void CatchUpOnLessons()
    {
        // With LastClaim 3 this covers the indexes 0 to 2. The slice is a copy, so a listener that
        // moves the road does not disturb the loop. No reward is paid again.
        foreach (var passed in Datas[..LastClaim]) OnMilestoneClaim.Raise(passed.RewardType);
    }

    /// After two failures the road goes on without it.
    public void MilestoneReverseAchieve()
    {
        (IsClaiming, isClaimClose) = (false, true);
        // Must come before the road moves, since NextClaim then names another milestone.
        NotClaim.Add(NextClaim);
        if (NewlyAdded.Count > 0) NewlyAdded.RemoveAt(0);
        else LastClaim++;
        EndClaiming();
        GameManager.Instance.SaveGame(true);
        show.FlyBack(CheckNotClaimNotification);
    }

    public void ClaimedMilestoneFromNode(int index)
    {
        // Removes the index as a value, not a position. LastClaim stays, having passed this
        // milestone when it was set aside.
        NotClaim.Remove(index);
        CheckNotClaimNotification();
        EndClaimFromNode();
        GameManager.Instance.SaveGame(true);
    }

    /// Things are revealed. What is unlocked flies to the place where it can be found from now on. Currencies fly by themselves, and heroes come in person.
    void ShowReward(MilestoneData data, ShopReturnData? given, Action goOn)
    {
        // Reveal gives null for types without a pop-up of their own, and the choice falls through
        // to the lines below. Each branch must run goOn once its showing is over, or the road
        // stands still.
        if (given != null && Reveal(data.RewardType, given) is { } reveal) reveal.onCloseCallback += goOn;
        else if (data.IsHero || data.RewardType is RewardType.Gem or RewardType.Arcana or RewardType.MaskDust or RewardType.Prestige or RewardType.FateToken) goOn();
        else if (data.RewardType == RewardType.Midas) FlyMidas(data, goOn);
        else if (data.IsRelic) FlyRelic(data, goOn);
        else show.FlyReward(data, goOn);
    }

    /// The events below make room for the cat.
    void FlyMidas(MilestoneData data, Action goOn)
    {
        var hud = HUDUIManager.Instance;
        show.FlyReward(data, () =>
        {
            // The road moves on first, then the buttons hidden for the flight come back around the
            // cat's own.
            goOn();
            hud.UpdateGoldBoostButton(true);
            hud.ShowAllEventButtonsAndRearrange();
        }, hud.HideAllEventButtonsAndRearrange);
    }

    /// The player sees it where it lies now, unless the road or a lesson goes on.
    void FlyRelic(MilestoneData data, Action goOn) => show.FlyReward(data, () =>
    {
        goOn();
        // Asked only after goOn, which may itself have begun the next claim or a lesson.
        if (!ScreenHold.Instance.IsTaken) UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Artifact);
    });

    static PopUp? Reveal(RewardType type, ShopReturnData given)
    {
        switch (type)
        {
            case RewardType.MaskRare or RewardType.MaskEpic or RewardType.MaskLegend:
                // Rare and epic masks share one urn; only legendary ones have their own.
                var urn = type == RewardType.MaskLegend ? OpenChestPopUp.ChestType.LegendaryMaskContainer : OpenChestPopUp.ChestType.MaskContainer;
                return PopUpManager.Show(PopupWindowType.OPEN_CHEST, new OpenChestPopUp.Data(urn, new() { newMasksWithId = given.newMasksWithId }));
            case RewardType.Wisp:
                return PopUpManager.Show(PopupWindowType.PET_HATCH, new PetHatchPopUp.Data(new() { newPets = [.. given.newPetsWithId] }, isStack: true));
            case RewardType.Rune or RewardType.FortuneRune or RewardType.TutorialRuneFuse:
                return PopUpManager.Show(PopupWindowType.CLAIM_EVENT_REWARD, new ClaimEventRewardPopUp.Data(given));
            default: return null;
        }
    }
}
