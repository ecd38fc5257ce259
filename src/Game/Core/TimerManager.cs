/*
 * Runs callbacks after spans of game time. Start takes a Timer from timerPool, or makes one if
 * that is empty, and puts it into timerList; OnUpdate advances the running ones there and returns
 * ended ones to the pool. Ending just sets hasEnded, whether by Stop or after the last repeat, so
 * a timer goes back to the pool in a later pass of OnUpdate.
 */
namespace Trovanites.Game;

/// Light countdown timers on game time, reused so that starting one allocates nothing.
public sealed class TimerManager : MonoSingleton<TimerManager>
{
    const int INITIAL_POOL_SIZE = 300;

    readonly List<Timer> timerPool = new(1000), timerList = new(1000);

    /// A handle is good until its timer has ended or was stopped.
    public interface ITimer
    {
        float GetCurrentTime();
        float GetTargetTime();
        float GetPercentage();
        void Pause();
        void Unpause();
        void Stop();
        void Restart();
        void FastForward(float time);
        void SetTimeScale(float timeScale);
    }

    sealed class Timer : ITimer
    {
        /// They grow as long as it repeats.
        public double currentTime, targetTime;
        public float repeatTime, timeScale = 1;
        public int remainingRepeats;
        public bool isPaused, hasEnded;
        public Action? triggerCallback;

        public float GetCurrentTime() => (float)currentTime;
        public float GetTargetTime() => (float)targetTime;
        /// <summary>
        /// A repeating timer shows its present round: with repeatTime 2, target 6 and current 5 it
        /// is 1 - 1 / 2 = 0.5. A single one shows current over target.
        /// </summary>
        public float GetPercentage() => (float)Math.Clamp(repeatTime > 0 ? 1 - (targetTime - currentTime) / repeatTime : currentTime / targetTime, 0, 1);
        public void Pause() => isPaused = true;
        public void Unpause() => isPaused = false;
        public void Stop() => hasEnded = true;
        public void Restart() { currentTime = 0; isPaused = hasEnded = false; }
        /// <summary>
        /// Just moves the time; a callback that falls due runs in the next update, or after
        /// Unpause.
        /// </summary>
        public void FastForward(float time) => currentTime += time;
        public void SetTimeScale(float scale) => timeScale = scale;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < INITIAL_POOL_SIZE; i++) timerPool.Add(new());
    }

    public ITimer CreateSingleTimer(float timeout, Action? triggerCallback) => Start(timeout, 0, 1, triggerCallback);

    /// `repeats` below 0 goes on until stopped.
    public ITimer CreateRepeatingTimer(float timeout, int repeats, Action? triggerCallback) => Start(timeout, timeout, repeats, triggerCallback);

    Timer Start(float timeout, float repeatTime, int repeats, Action? triggerCallback)
    {
        // A pooled timer still has the values of its last use, so Start must set every field anew.
        var timer = timerPool.Count > 0 ? timerPool[^1] : new();
        if (timerPool.Count > 0) timerPool.RemoveAt(timerPool.Count - 1);
        (timer.currentTime, timer.targetTime, timer.repeatTime, timer.remainingRepeats) = (0, timeout, repeatTime, repeats);
        (timer.isPaused, timer.hasEnded, timer.timeScale, timer.triggerCallback) = (false, false, 1, triggerCallback);
        timerList.Add(timer);
        return timer;
    }

    protected override void OnUpdate()
    {
        // Backwards, so removing one skips none, and a timer that a callback appends isn't
        // advanced before the next update.
        for (int i = timerList.Count - 1; i >= 0; i--)
        {
            var timer = timerList[i];
            if (timer.hasEnded)
            {
                timerList.RemoveAt(i);
                // Otherwise the pooled timer would keep the callback and what it captured alive.
                timer.triggerCallback = null;
                timerPool.Add(timer);
            }
            else if (!timer.isPaused) Advance(timer);
        }
    }

    static void Advance(Timer timer)
    {
        timer.currentTime += Clock.Delta * timer.timeScale;
        // Catches up after a long frame: a timer repeating each second that gains 2.5 at once
        // fires for 1 and 2 and then waits for 3. A callback that calls Stop ends the loop.
        // Endless timers need a timeout above 0, as the target must move past the current time.
        while (!timer.hasEnded && timer.currentTime >= timer.targetTime)
        {
            // Three repeats count down 2, 1, 0 and end there. A negative count is left alone and
            // so never reaches 0.
            if (timer.remainingRepeats > 0) timer.remainingRepeats--;
            timer.triggerCallback.Raise();
            timer.targetTime += timer.repeatTime;
            if (timer.remainingRepeats == 0) timer.hasEnded = true;
        }
    }
}
