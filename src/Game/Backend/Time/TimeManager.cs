namespace Trovanites.Game;

/// The server's time, by which all cooldowns, daily resets and events go.
public sealed class TimeManager : MonoSingleton<TimeManager>
{
    const float CheckPeriod = 120, LongAbsence = 60;

    DateTime _serverUtcTime;
    double timeOffset;
    DateTime? applicationPauseTime;
    /// The clock has been put right since the server was asked.
    bool isAnswerOutdated;

    public event Action? OnServerTimeSynced;

    public bool IsServerTimeSync { get; private set; }
    public bool isGettingServerTime { get; private set; }

    /// Goes on from the last known time while the server doesn't answer.
    public DateTime ServerUtcTime
    {
        get
        {
            if (!IsServerTimeSync) SyncServerTime();
            return _serverUtcTime.AddSeconds(Clock.Real - timeOffset);
        }
    }

    /// For a moment that has passed. One that is still to come was noted while the clock was ahead, or the clock has been put back since: now stands for it.
    public DateTime Passed(DateTime moment) => moment > ServerUtcTime ? ServerUtcTime : moment;

    protected override void init()
    {
        base.init();
        (_serverUtcTime, timeOffset) = (Clock.UtcNow, Clock.Real);
    }

    protected override void OnStart() => Repeat(CheckServerTimeSynced, CheckPeriod, CheckPeriod);

    void CheckServerTimeSynced()
    {
        if (!IsServerTimeSync) SyncServerTime();
    }

    public void SyncServerTime()
    {
        if (isGettingServerTime) return;
        IsServerTimeSync = false;
        if (!Cloud.IsConnectionReachable) return;
        isGettingServerTime = true;
        ServerManager.Instance.GetServerTime(GetServerTimeCallback);
    }

    void GetServerTimeCallback(ServerManager.Result result)
    {
        isGettingServerTime = false;
        if (isAnswerOutdated)
        {
            isAnswerOutdated = false;
            SyncServerTime();
        }
        else if (result.isSuccess && result.value is { } time) SetTime(time.To<DateTime>());
    }

    /// Takes the time that came with the player's records. Stored records tell an old one.
    public void LoadData(DateTime serverTime)
    {
        if (ServerManager.Instance.IsLoadedFromCache) return;
        isGettingServerTime = false;
        SetTime(serverTime);
    }

    void SetTime(DateTime time)
    {
        (_serverUtcTime, timeOffset, IsServerTimeSync) = (time, Clock.Real, true);
        OnServerTimeSynced.Raise();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (paused) applicationPauseTime = Clock.UtcNow;
        else if ((Clock.UtcNow - applicationPauseTime)?.Duration() > TimeSpan.FromSeconds(LongAbsence))
        {
            isAnswerOutdated = isGettingServerTime;
            SyncServerTime();
        }
    }
}
