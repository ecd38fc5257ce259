/*
 * Carries the player's profile to and from its two stores. `run` is the record of the device and
 * `account` that of the server; Load registers this object for both, and the stores then call the
 * methods here. Each LoadSaveData replaces its whole record, mends what old or partial saves lack,
 * and only then raises the events, so that listeners read finished values. GetSaveData goes the
 * other way and writes some values that differ from the live ones.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class PlayerManager
{
    /// From these versions of the save on, stored places of slot machines and backgrounds hold.
    const int BackgroundsSince = 143, PrestigeSlotsSince = 140, BoughtSlotsSince = 204;

    /// Both records reach the profile at once when they have been loaded.
    public void Load()
    {
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
        ServerManager.Instance.RegisterDataHandler(SAVEKEY_SERVER, this);
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData()
    {
        // Also when a clock that was ahead has left a moment in the future.
        if (IsOfflineGoldChecked) LastLoginTime = TimeManager.Instance.ServerUtcTime;
        // A game begun while the server was silent names nobody: he may have a better one there.
        if (string.IsNullOrEmpty(run.userId) && ServerManager.Instance.HasSeenSave) run.userId = AccountManager.UserId;
        // The values from here to `teamBurst` are owned elsewhere and only copied into `run` for
        // the save, so a change made to them in `run` is overwritten.
        run.prestige = Prestige;
        run.nextMaskId = MasksManager.Instance.NextMaskId;
        run.timestamp = Clock.UtcNow;
        run.teamBurst = OrbsRailUIView.Instance.TeamBurstCharge;
        // `with` makes a copy, so the shorter list of receipts and the rounded gold go into the
        // save while the game plays on with its own. `Except` also writes a receipt that is listed
        // twice only once.
        var saved = run with { receipts = [.. run.receipts.Except(settledReceipts)] };
        Pending.AddTo(saved);
        saved.gold = BigFloat.Round(saved.gold);
        return WireJson.ToNode(saved);
    }

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        run = saveDataObject.To<PlayerLocalSaveData>()!;
        // Written to the record and not through `Stage`, whose setter would raise OnEnterNextStage
        // for a mere load.
        run.stage = Math.Max(0, run.stage);
        run.wave = Math.Max(1, run.wave);
        run.unidentifiedMasks = Math.Max(0, run.unidentifiedMasks);
        if (ServerManager.Instance.HasSeenSave) run.receipts.Clear();
        if (versionNumber < BackgroundsSince) run.saveBg = 1;
        // A save of version 139 loses its place, one of version 140 keeps it unless it is
        // negative. AllSlotsShown lies behind the end of every list, so no result is shown again.
        if (versionNumber < PrestigeSlotsSince || run.slotIndex < 0) run.slotIndex = AllSlotsShown;
        if (versionNumber < BoughtSlotsSince || run.iapSlotIndex < 0) run.iapSlotIndex = AllSlotsShown;
        OrbsRailUIView.Instance.SetTeamBurst(run.teamBurst);
        // Until this is true again, GetSaveData leaves LastLoginTime alone, and a save made early
        // can't wipe out when the absence began.
        IsOfflineGoldChecked = false;
        OnGoldUpdated.Raise();
        OnGemUpdated.Raise();
        OnSoulsUpdated.Raise();
        OnMaskDustUpdated.Raise();
        OnProgressUpdated.Raise();
        OnStageUpdated.Raise();
        OnLocalDataLoaded.Raise();
    }

    /// <summary>
    /// Sets single values back and keeps the `run` object. The stage is written directly, so no
    /// next stage is announced.
    /// </summary>
    void ILocalSaveDataHandler.ClearSaveData()
    {
        (run.stage, CurrentWave, Gold, TranscendingSouls) = (1, 1, 0, 0);
        ForgetAbsences();
        LastLoginTime = LastTranscendTime = Clock.UtcNow;
        (SavedWaveType, SavedMonsterType, VoidMonsterPityCount, IsJesterShown) = (GameManager.WaveType.Normal, MonsterType.Normal, 0, false);
    }

    JsonNode? IServerSaveDataHandler.GetSaveData()
    {
        account.serverTime = TimeManager.Instance.ServerUtcTime;
        var record = WireJson.ToNode(account)!;
        // Souls of an unfinished prestige are counted in the record only: with 100 souls and 40 on
        // their way it says 140, while Souls stays 100.
        record["souls"] = WireJson.ToNode(Souls + TranscendingSouls);
        return record;
    }

    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var former = account;
        account = saveDataObject.To<PlayerServerSaveData>()!;
        account.maskDropStages ??= [];
        account.playerName ??= "";
        // Only a missing list is replaced by the former one. An empty list is an answer too and
        // stays empty.
        account.slotDatas ??= former.slotDatas;
        account.iapSlotDatas ??= former.iapSlotDatas;
        TimeManager.Instance.LoadData(account.serverTime);
        OnGemUpdated.Raise();
        OnSoulsUpdated.Raise();
        OnMaskDustUpdated.Raise();
        OnFollowUsClaimed.Raise();
        OnServerDataLoaded.Raise();
    }
}
