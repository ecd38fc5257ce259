namespace Trovanites.Game;

/// Scores, achievements and saved texts of whoever is signed in.
partial class GameAgent
{
    Action<GSCode, string>? readCallback;
    Action<GSCode>? writeCallback;

    /// Whoever isn't signed in is asked first; the screen follows.
    void Show(Action screen)
    {
        if (IsLogined)
        {
            screen();
            return;
        }
        afterLogin = screen;
        connect(null);
    }

    public void showDefaultLeaderBoardUI() => Show(static () => Service.ShowLeaderboard(null));
    public void showLeaderBoardUI(string id) => Show(() => Service.ShowLeaderboard(id));
    public void showAchievementUI() => Show(Service.ShowAchievements);

    public void submitScore(string id, long score, Action<GSCode, string, long>? callback)
    {
        if (IsLogined) Service.SubmitScore(id, score);
        callback.Raise(IsLogined ? GSCode.SUCCESS : GSCode.NOT_LOGINED, id, score);
    }

    /// `fraction`: 1 is all of it.
    public void reportAchievement(string id, double fraction, Action<GSCode, string>? callback)
    {
        if (IsLogined) Service.SubmitAchievement(id, (float)(fraction * 100));
        callback.Raise(IsLogined ? GSCode.SUCCESS : GSCode.NOT_LOGINED, id);
    }

    /// They come with `OnAchievementLoaded`.
    public bool getAchievements()
    {
        if (IsLogined) Service.GetAchievements(OnAchievementLoaded.Raise);
        else Log.Warning("getAchievements during Not Logined Account!");
        return IsLogined;
    }

    static bool IsEncrypted => GServiceSetting.Instance.isUseCloudSaveEncrypted;

    /// One write at a time: a second is dropped.
    public void saveCloudData(string key, string data, Action<GSCode>? callback)
    {
        if (data == "")
        {
            callback.Raise(GSCode.BAD_INPUT);
            return;
        }
        if (writeCallback != null) return;
        writeCallback = callback ?? (static _ => { });
        Service.WriteData(key, IsEncrypted ? Sec.EncryptS(data) : data, works =>
        {
            var waiting = writeCallback;
            writeCallback = null;
            waiting.Raise(works ? GSCode.SUCCESS : GSCode.FAIL);
        });
    }

    /// One read at a time: a second is dropped.
    public void loadCloudData(string key, Action<GSCode, string>? callback)
    {
        if (callback == null || readCallback != null) return;
        readCallback = callback;
        Service.ReadData(key, (works, data) =>
        {
            var waiting = readCallback;
            readCallback = null;
            if (!works) waiting.Raise(GSCode.FAIL, data);
            else if (data == "" || !IsEncrypted) waiting.Raise(GSCode.SUCCESS, data);
            else if (Sec.TryDecryptS(data, out string plain)) waiting.Raise(GSCode.SUCCESS, plain);
            else waiting.Raise(GSCode.ENCRYPTION_ERROR, "");
        });
    }
}
