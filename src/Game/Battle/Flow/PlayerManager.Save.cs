/*
 * Turns the profile into two records and back: a local one for the run and a server one for what
 * the account owns. Load registers this object with SaveSystem and ServerManager, which then call
 * the handlers through their interfaces; both interfaces have methods of the same names, hence the
 * explicit implementations. Loading assigns the values first and raises the events afterwards, so
 * that listeners see a complete record. A value added to a record has to be added to its
 * GetSaveData and its LoadSaveData.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class PlayerManager
{
    /// From this version of the save on stored places of slot machines and backgrounds hold.
    const int BackgroundsSince = 143, PrestigeSlotsSince = 140, BoughtSlotsSince = 204;

    /// Both records reach the profile at once when they have been loaded.
    public void Load()
    {
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
        ServerManager.Instance.RegisterDataHandler(SAVEKEY_SERVER, this);
    }

    /// <summary>
    /// Not a pure read: it may also move LastLoginTime on and fill in userId.
    /// </summary>
    JsonNode? ILocalSaveDataHandler.GetSaveData()
    {
        var now = TimeManager.Instance.ServerUtcTime;
        // Until the offline gold is dealt with, the old time stays, so that an absence isn't lost
        // when the game ends early. With a last login at 10:00 and a start at 12:00, saves keep
        // 10:00 until the flag is set. The comparison keeps the time from running backwards.
        if (IsOfflineGoldChecked && now >= LastLoginTime) LastLoginTime = now;
        // Filled in once; an id that came with the save is kept.
        if (userId == "") userId = AccountManager.UserId;
        return WireJson.ToNode(new PlayerLocalSaveData
        {
            stage = Stage,
            wave = CurrentWave,
            gold = Gold,
            lastLoginTime = LastLoginTime,
            offlineGold = UncollectedOfflineGold,
            unidentifiedMasks = UnidentifiedMasks,
            identifiedMasks = identifiedMasks,
            prestigeMasks = CurrentPrestigeMasks,
            lastMaxStageMaskMonster = lastMaxStageMaskMonster,
            transcendSouls = TranscendingSouls,
            prestige = Prestige,
            timestamp = Clock.UtcNow,
            lastTranscendTime = LastTranscendTime,
            userId = userId,
            waveType = SavedWaveType,
            monsterType = SavedMonsterType,
            voidCount = VoidMonsterPityCount,
            jesterShown = IsJesterShown,
            token = FateToken,
            empressPopUpIsTriggered = EmpressPopUpIsTriggered,
            empressShowShopNotification = EmpressShowShopNotification,
            saveArea = SavedAreaSettingIndex,
            saveBg = SavedBGIndex,
            slotIndex = PrestigeSlotIndex,
            iapSlotIndex = IapSlotIndex,
            comebackRewardIsClaimed = ComebackRewardIsClaimed,
            teamBurst = OrbsRailUIView.Instance.TeamBurstCharge,
            tokenBase = FateTokenBase,
            offerTokenPack = OfferedTokenPack,
            tokenDeeplink = FateTokenDeeplink,
            adsFairyResetTime = AdsFairyResetTime,
            dailyAdsFairyLimit = DailyAdsFairyLimit,
        });
    }

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        // Writes the field stage and not the property, since a loaded stage mustn't raise
        // OnEnterNextStage. Out of range values are lifted: a wave of 0 becomes 1, a stage of -3
        // becomes 0.
        var d = saveDataObject.To<PlayerLocalSaveData>()!;
        (stage, CurrentWave, Gold, LastLoginTime, UncollectedOfflineGold) = (Math.Max(0, d.stage), Math.Max(1, d.wave), d.gold, d.lastLoginTime, d.offlineGold);
        (UnidentifiedMasks, identifiedMasks) = (d.unidentifiedMasks, d.identifiedMasks);
        (currentPrestigeMaskMonstersKilled, lastMaxStageMaskMonster) = (d.prestigeMasks, d.lastMaxStageMaskMonster);
        (TranscendingSouls, LastTranscendTime, userId) = (d.transcendSouls, d.lastTranscendTime, d.userId ?? "");
        (SavedWaveType, SavedMonsterType, VoidMonsterPityCount, IsJesterShown, FateToken) = (d.waveType, d.monsterType, d.voidCount, d.jesterShown, d.token);
        (EmpressPopUpIsTriggered, EmpressShowShopNotification, SavedAreaSettingIndex) = (d.empressPopUpIsTriggered, d.empressShowShopNotification, d.saveArea);
        // Older saves get a fixed value instead of the stored one: version 142 gives background 1,
        // version 143 gives saveBg.
        SavedBGIndex = versionNumber < BackgroundsSince ? 1 : d.saveBg;
        // For older saves no result counts as waiting, so no slot machine is shown again. A save
        // of version 150 keeps slotIndex but not iapSlotIndex, because bought slots have held only
        // since 204.
        PrestigeSlotIndex = versionNumber < PrestigeSlotsSince ? AllSlotsShown : d.slotIndex;
        IapSlotIndex = versionNumber < BoughtSlotsSince ? AllSlotsShown : d.iapSlotIndex;
        ComebackRewardIsClaimed = d.comebackRewardIsClaimed;
        // The charge lives in the rail's view, which GetSaveData reads it from as well; the
        // profile keeps no copy.
        OrbsRailUIView.Instance.SetTeamBurst(d.teamBurst);
        (FateTokenBase, OfferedTokenPack, FateTokenDeeplink) = (d.tokenBase, d.offerTokenPack, d.tokenDeeplink);
        (AdsFairyResetTime, DailyAdsFairyLimit) = (d.adsFairyResetTime, d.dailyAdsFairyLimit);
        // Every load opens the question of offline gold anew and so holds LastLoginTime still in
        // GetSaveData.
        IsOfflineGoldChecked = false;
        OnGoldUpdated.Raise();
        OnGemUpdated.Raise();
        OnSoulsUpdated.Raise();
        OnMaskDustUpdated.Raise();
        OnProgressUpdated.Raise();
        OnStageUpdated.Raise();
        // Comes last, when the values are set and the single events have been raised.
        OnLocalDataLoaded.Raise();
    }

    void ILocalSaveDataHandler.ClearSaveData()
    {
        (stage, CurrentWave, Gold, UncollectedOfflineGold, TranscendingSouls) = (1, 1, 0, 0, 0);
        // Starts both times at the present, not at DateTime.MinValue, which stands for a profile
        // without a save.
        LastLoginTime = LastTranscendTime = Clock.UtcNow;
        (SavedWaveType, SavedMonsterType, VoidMonsterPityCount, IsJesterShown) = (GameManager.WaveType.Normal, MonsterType.Normal, 0, false);
    }

    /// <summary>
    /// Souls of a prestige that isn't complete are kept apart in TranscendingSouls, but the
    /// server's figure includes them: 100 souls and 40 transcending ones are written as 140.
    /// </summary>
    JsonNode? IServerSaveDataHandler.GetSaveData() => WireJson.ToNode(new PlayerServerSaveData
    {
        gems = Gem,
        souls = Souls + TranscendingSouls,
        prestige = Prestige,
        maskDust = MaskDust,
        maxStage = MaxStage,
        maskDropStages = maskDropStages,
        chestPoints = ChestPoints,
        betaGems = BetaGems,
        empress = IsEmpressPurchased,
        playerName = PlayerName,
        freeNameChange = HasFreeNameChange,
        offensiveNameState = CurrentOffensiveNameState,
        isPrereg = IsPreregisteredPlayer,
        isEarlyAccess = IsEarlyAccessPlayer,
        isPreregRewardClaimed = IsPreregistrationRewardClaimed,
        isPreregReward2Claimed = IsPreregistrationReward2Claimed,
        followFb = IsFollowFacebookRewarded,
        followInsta = IsFollowInstagramRewarded,
        followTwit = IsFollowTwitterRewarded,
        followYT = IsFollowYoutubeRewarded,
        followEmail = IsFollowNewsletterRewarded,
        superTranscendTime = SubsSuperTranscendTime,
        serverTime = TimeManager.Instance.ServerUtcTime,
        slotDatas = PrestigeSlotDatas,
        adsSlotData = AdsSlotData,
        iapSlotDatas = IapSlotDatas,
    });

    /// <summary>
    /// A missing name or list of mask stages becomes an empty one, so the rest of the code needn't
    /// expect null there.
    /// </summary>
    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var d = saveDataObject.To<PlayerServerSaveData>()!;
        (Gem, Souls, Prestige, MaskDust, MaxStage, maskDropStages, ChestPoints, BetaGems) = (d.gems, d.souls, d.prestige, d.maskDust, d.maxStage, d.maskDropStages ?? [], d.chestPoints, d.betaGems);
        (IsEmpressPurchased, PlayerName, HasFreeNameChange, CurrentOffensiveNameState) = (d.empress, d.playerName ?? "", d.freeNameChange, d.offensiveNameState);
        (IsPreregisteredPlayer, IsEarlyAccessPlayer) = (d.isPrereg, d.isEarlyAccess);
        (IsPreregistrationRewardClaimed, IsPreregistrationReward2Claimed) = (d.isPreregRewardClaimed, d.isPreregReward2Claimed);
        (IsFollowFacebookRewarded, IsFollowInstagramRewarded, IsFollowTwitterRewarded) = (d.followFb, d.followInsta, d.followTwit);
        (IsFollowYoutubeRewarded, IsFollowNewsletterRewarded, SubsSuperTranscendTime) = (d.followYT, d.followEmail, d.superTranscendTime);
        // A record without these lists leaves the present ones in place. The result of the ad's
        // slot machine is taken over even when it is null, as null means that there is none.
        if (d.slotDatas != null) PrestigeSlotDatas = d.slotDatas;
        if (d.iapSlotDatas != null) IapSlotDatas = d.iapSlotDatas;
        AdsSlotData = d.adsSlotData;
        // The time at which the record was written goes to TimeManager before listeners are told
        // of the new data.
        TimeManager.Instance.LoadData(d.serverTime);
        OnGemUpdated.Raise();
        OnSoulsUpdated.Raise();
        OnMaskDustUpdated.Raise();
        OnFollowUsClaimed.Raise();
        OnServerDataLoaded.Raise();
    }
}
