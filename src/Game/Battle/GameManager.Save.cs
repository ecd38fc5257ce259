namespace Trovanites.Game;

partial class GameManager
{
    /// Seconds away from which the absence counts.
    const double IDLE_GOLD_THRESHOLD = 120;

    /// Seconds of play that a crash may cost.
    const double SavedEvery = 5;

    DateTime? applicationPauseTime;
    /// The last save for the server, until it has come there. Then the next one goes there too: the server refuses what it doesn't know the player to have reached.
    string? owedSave;

    /// On this device only: the server gets the save where something important has happened.
    protected override void OnUpdate()
    {
        if (Clock.Game - SaveSystem.Instance.LastSaveLoadTime >= SavedEvery) SaveGame(false);
    }

    public void SaveGame(bool syncToServer)
    {
        if (!SaveSystem.Instance.IsSaveEnabled) return;
        if (syncToServer) ArtifactsManager.Instance.SendUpgradesToServer();
        SaveSystem.Instance.Save();
        ServerManager.Instance.SaveCache();
        if (!syncToServer && owedSave == null) return;
        SendSave(owedSave = SaveSystem.Instance.LastSaveData);
    }

    void SendSave(string save) => ServerManager.Instance.SyncCurrentRunData(save, result => ServerSyncCurrentRunDataCallback(result, save));

    /// What flies or waits on a show is the player's before the game ends.
    void BeforeQuit()
    {
        if (Pending.Settle() && Application.IsPaused) SaveGame(false);
    }

    static void BeforeGameSavedHandler() =>
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.TimePlayedD, Clock.Game - SaveSystem.Instance.LastSaveLoadTime);

    void ServerSyncCurrentRunDataCallback(ServerManager.Result result, string sent)
    {
        if (result.status != ServerManager.ResultStatus.FAILED && owedSave == sent) owedSave = null;
        // Only one is on its way at a time, and a newer one has had to wait for it. After a restart it belongs to the game before.
        else if (result.isSuccess && owedSave != null && this.Exists()) SendSave(owedSave);
        if (result.status == ServerManager.ResultStatus.SERVER_DATA_NEWER) PopUpManager.Show(PopupWindowType.SERVER_DATA_NEWER);
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!IsLoadCompleted) return;
        if (paused)
        {
            SaveGame(true);
            applicationPauseTime = Clock.UtcNow;
            return;
        }
        if (applicationPauseTime is { } since) ReturnAfter((Clock.UtcNow - since).TotalSeconds);
        CheckDeeplinks();
    }

    void ReturnAfter(double seconds)
    {
        if (seconds > IDLE_GOLD_THRESHOLD || DebugTools.AlwaysGetIdleProgress)
        {
            PlayerManager.Instance.IsOfflineGoldChecked = false;
            PowerUpManager.Instance.Pass(seconds);
            StartRoutine(CheckAbsence());
        }
        else HeroesManager.Instance.CheckOfflineUltimateCharge();
        OnGameResume.Raise();
    }

    /// Only the server knows how long it was.
    IEnumerator<Wait> CheckAbsence()
    {
        TimeManager.Instance.SyncServerTime();
        yield return Wait.Until(static () => !TimeManager.Instance.isGettingServerTime);
        absenceEnd = TimeManager.Instance.ServerUtcTime;
        CheckItemPackPopUp();
        CheckOfflineGold(false);
    }

    /// The game begins anew with the server's data.
    public void ResetPlayerData(bool isForceReset)
    {
        SaveSystem.Instance.IsSaveEnabled = false;
        ServerManager.Instance.ResetPlayerData(isForceReset, UIManager.Cover<ServerManager.PlayerActionResult>(static result =>
        {
            if (result.isSuccess) RestartManager.RestartFromLoading(false);
            else SaveSystem.Instance.IsSaveEnabled = true;
        }));
    }
}
