/*
 * Passes scores, achievements and cloud texts to the games service and turns its answers into
 * GSCode values. Calls made while nobody is signed in are answered with a code or a warning,
 * except the screens, which start a sign-in first. The dictionary of reached percentages saves
 * needless reports, and one field each for reading and writing marks a cloud request that is under
 * way.
 */
namespace Trovanites.Game;

/// Scores, achievements and saved texts of whoever is signed in.
partial class GameAgent
{
    /// <summary>
    /// Not null while a read is under way, as writeCallback is for a write. logout empties both,
    /// and a late answer then finds nobody to tell.
    /// </summary>
    Action<GSCode, string>? readCallback;
    Action<GSCode>? writeCallback;
    /// Percent of each achievement, as far as it was told or asked.
    readonly Dictionary<string, double> reached = [];

    /// Whoever isn't signed in is asked first; the screen follows.
    void Show(Action screen)
    {
        if (IsLogined)
        {
            screen();
            return;
        }
        // Set before connect, since the sign-in may end within that call. If one is running
        // already, connect starts no second, and the running one opens the screen.
        afterLogin = screen;
        connect(null);
    }

    public void showDefaultLeaderBoardUI() => Show(static () => Service.ShowLeaderboard(null));
    public void showLeaderBoardUI(string id) => Show(() => Service.ShowLeaderboard(id));
    public void showAchievementUI() => Show(Service.ShowAchievements);

    public void submitScore(string id, long score, Action<GSCode, string, long>? callback)
    {
        if (IsLogined) Service.SubmitScore(id, score, works => callback.Raise(works ? GSCode.SUCCESS : GSCode.FAIL, id, score));
        else callback.Raise(GSCode.NOT_LOGINED, id, score);
    }

    /// `fraction`: 1 is all of it.
    public void reportAchievement(string id, double fraction, Action<GSCode, string>? callback)
    {
        // A fraction of 0.5 is 50 percent. Once 50 is known, a report of 0.4 gives 40 and is
        // answered with ALREADY_REPORTED without asking the service.
        double percent = fraction * 100;
        if (!IsLogined) callback.Raise(GSCode.NOT_LOGINED, id);
        else if (reached.TryGetValue(id, out double known) && known >= percent) callback.Raise(GSCode.ALREADY_REPORTED, id);
        else Service.SubmitAchievement(id, (float)percent, works =>
        {
            // Remembered only after the service has accepted it, so a failed report can be
            // repeated.
            if (works) reached[id] = percent;
            callback.Raise(works ? GSCode.SUCCESS : GSCode.FAIL, id);
        });
    }

    /// They come with `OnAchievementLoaded`.
    public bool getAchievements()
    {
        if (IsLogined) Service.GetAchievements(invokeAchievementLoaded);
        else Log.Warning("getAchievements during Not Logined Account!");
        return IsLogined;
    }

    /// The callback also hears when they are loaded again.
    public bool getAchievements(Action<Achievement[]> callback)
    {
        OnAchievementLoaded += callback;
        return getAchievements();
    }

    public void invokeAchievementLoaded(Achievement[] achievements)
    {
        // Loaded values replace the remembered ones before the event is raised, so a handler that
        // reports progress is measured against the fresh percentages.
        foreach (var a in achievements) reached[a.Id] = a.Percent;
        OnAchievementLoaded.Raise(achievements);
    }

    public void resetAchievement(Action<GSCode>? callback) => callback.Raise(GSCode.NOT_SUPPORTED);
    public void deleteAllCloudData(Action<GSCode>? callback) => callback.Raise(GSCode.NOT_SUPPORTED);

    /// <summary>
    /// Saving and loading both go by this switch, so a text reads back properly only under the
    /// setting it was written with.
    /// </summary>
    static bool IsEncrypted => GServiceSetting.Instance.isUseCloudSaveEncrypted;

    /// One write at a time: a second is dropped.
    public void saveCloudData(string key, string data, Action<GSCode>? callback)
    {
        if (data == "") callback.Raise(GSCode.BAD_INPUT);
        else if (!GServiceSetting.Instance.isUseCloudSave) callback.Raise(GSCode.NOT_SUPPORTED);
        else if (writeCallback == null)
        {
            // An empty function stands in for null, because null in this field means that no write
            // is running and would let a second one through.
            writeCallback = callback ?? (static _ => { });
            Service.WriteData(key, IsEncrypted ? Sec.EncryptS(data) : data, works =>
            {
                // The field is emptied before the caller is told, so that the callback itself can
                // begin the next write.
                var waiting = writeCallback;
                writeCallback = null;
                waiting.Raise(works ? GSCode.SUCCESS : GSCode.FAIL);
            });
        }
    }

    /// One read at a time: a second is dropped.
    public void loadCloudData(string key, Action<GSCode, string>? callback)
    {
        if (callback == null || readCallback != null) return;
        if (!GServiceSetting.Instance.isUseCloudSave)
        {
            callback(GSCode.NOT_SUPPORTED, "");
            return;
        }
        readCallback = callback;
        Service.ReadData(key, (works, data) =>
        {
            var waiting = readCallback;
            readCallback = null;
            // A failure passes on the service's own text. Empty data skips decryption, since a
            // slot never written has nothing to decrypt.
            if (!works) waiting.Raise(GSCode.FAIL, data);
            else if (data == "" || !IsEncrypted) waiting.Raise(GSCode.SUCCESS, data);
            else if (Sec.TryDecryptS(data, out string plain)) waiting.Raise(GSCode.SUCCESS, plain);
            else waiting.Raise(GSCode.ENCRYPTION_ERROR, "");
        });
    }
}
