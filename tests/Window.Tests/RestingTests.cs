/*
 * Runs the real game loop with SDL's offscreen video and disk audio drivers and checks when it
 * draws, plays sound and lets the screen go dark. Each test hands Run a routine that pushes SDL
 * events and notes what follows; Run attaches it to a Counter, quits the game when the routine
 * ends and then deletes the folder. So files in the folder must be looked at inside the routine,
 * and only the collected results are asserted afterwards.
 */
using SDL;
using Trovanites.Desktop;
using static SDL.SDL3;

namespace Trovanites.Window.Tests;

/// What a window costs whose player does something else.
[Collection("Window")]
public class RestingTests
{
    /// Counts frames and pictures while `play` goes on.
    sealed class Counter : Renderer
    {
        public int Frames, Pictures;
        protected override void OnUpdate() => Frames++;
        protected override void Paint(DrawList list, in Affine place, float alpha) => Pictures++;
    }

    readonly string folder = Directory.CreateTempSubdirectory("trovanites-").FullName;
    string Heard => Path.Combine(folder, "heard");

    /// In a window at its true pace, until `play` ends. What the player would hear goes to a file.
    void Run(Func<Counter, IEnumerator<Wait>> play, string? heard = null)
    {
        OffscreenWindow.SkipWithout(ofPlayers: true);
        // SDL reads these hints when it opens video and audio, so they must be set before the loop
        // starts.
        SDL_SetHint("SDL_VIDEO_DRIVER"u8, "offscreen"u8);
        SDL_SetHint("SDL_AUDIO_DRIVER"u8, "disk"u8);
        SDL_SetHint("SDL_AUDIO_DISK_OUTPUT_FILE", heard ?? Heard);
        IEnumerator<Wait> PlayAndQuit(Counter counter)
        {
            for (var steps = play(counter); steps.MoveNext();) yield return steps.Current;
            Application.Quit();
        }
        try
        {
            Assert.Equal(0, GameLoop.Run("Test", ["--data", folder], () =>
            {
                AudioManager.createInstance();
                var counter = new GameObject("counter").Add<Counter>();
                counter.StartRoutine(PlayAndQuit(counter));
            }));
        }
        finally { Directory.Delete(folder, true); }
    }

    static unsafe void Tell(params SDL_EventType[] events)
    {
        foreach (var type in events)
        {
            // Only the type is set and the rest stays zero. SDL copies the event into its queue,
            // so the address of a local is enough.
            var e = new SDL_Event { type = (uint)type };
            SDL_PushEvent(&e);
        }
    }

    [Fact]
    public void Beside_other_work_half_the_pictures_are_drawn_and_none_behind_other_windows()
    {
        const int Frames = 20;
        var pictures = new List<int>();
        IEnumerator<Wait> Play(Counter counter)
        {
            // The events add up. Without focus all 20 pictures are still drawn; once the mouse has
            // left too, it is 10, and behind other windows 0. Exposed brings back 10, as focus and
            // mouse are still away, and the mouse's return gives 20.
            foreach (var events in (SDL_EventType[][])[
                [], [SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST], [SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE], [SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED],
                [SDL_EventType.SDL_EVENT_WINDOW_EXPOSED], [SDL_EventType.SDL_EVENT_WINDOW_MOUSE_ENTER]])
            {
                Tell(events);
                // Lets the loop take in the event before counting starts. Frames go on even when
                // nothing is drawn, so they can measure the time.
                yield return Wait.Frame;
                var (frames, drawn) = (counter.Frames, counter.Pictures);
                while (counter.Frames < frames + Frames) yield return Wait.Frame;
                pictures.Add(counter.Pictures - drawn);
            }
        }
        Run(Play);
        Assert.Equal([Frames, Frames, Frames / 2, 0, Frames / 2, Frames], pictures);
    }

    static bool HasDevice => SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0;

    [Fact]
    public void Nothing_keeps_the_computer_awake_where_nobody_is_or_listens()
    {
        var states = new List<(bool Sound, bool MayGoDark)>();
        void Switch(bool music, bool sounds)
        {
            AudioManager.Instance.SetChannelTypeEnabled(AudioManager.ChannelType.BGM, music);
            AudioManager.Instance.SetChannelTypeEnabled(AudioManager.ChannelType.SFX, sounds);
        }
        IEnumerator<Wait> Play(Counter _)
        {
            // The game looks after the player once a frame, and the first may take long.
            yield return Wait.Frame;
            // The rows in turn: sound plays and the screen stays on; with both channels off the
            // device is closed; sound effects alone open it again, even without focus. With
            // LongestWatch at 0.3 the four waits of 0.1 since the start are too long without
            // input, so sound ends and the screen may go dark. A mouse movement with the old limit
            // brings both back.
            foreach (var change in (Action[])[
                () => { }, () => Switch(false, false), () => { Switch(false, true); Tell(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST); },
                () => GameLoop.LongestWatch = 0.3, () => { GameLoop.LongestWatch = 600; Tell(SDL_EventType.SDL_EVENT_MOUSE_MOTION); }])
            {
                change();
                yield return Wait.Seconds(0.1f);
                states.Add((HasDevice, SDL_ScreenSaverEnabled()));
            }
        }
        // LongestWatch is static, so it is put back even after a failure, or later tests would run
        // with 0.3.
        try { Run(Play); }
        finally { GameLoop.LongestWatch = 600; }
        Assert.Equal([(true, false), (false, false), (true, false), (false, true), (true, false)], states);
    }

    [Fact]
    public void A_headset_that_comes_later_is_heard()
    {
        // This folder is missing at first, so the disk driver can't create its file there and
        // opening the device fails.
        string later = Path.Combine(folder, "later");
        bool isHeard = false;
        IEnumerator<Wait> Play(Counter _)
        {
            // By then it has given up.
            yield return Wait.Seconds(2);
            Directory.CreateDirectory(later);
            Tell(SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED);
            // Waits ten seconds at most. The file appears only once the device has been opened
            // again.
            for (int i = 0; i < 100 && !isHeard; i++)
            {
                yield return Wait.Seconds(0.1f);
                isHeard = File.Exists(Path.Combine(later, "heard"));
            }
        }
        Run(Play, Path.Combine(later, "heard"));
        Assert.True(isHeard);
    }

    [Fact]
    public void While_the_window_is_minimised_sound_is_off_and_the_screen_may_go_dark()
    {
        // A new FileInfo each time, because one that is kept would go on giving its first length.
        long Length() => new FileInfo(Heard) is { Exists: true } file ? file.Length : 0;
        bool IsHeard(int milliseconds)
        {
            long before = Length();
            return SpinWait.SpinUntil(() => Length() != before, milliseconds);
        }
        var heard = new List<bool>();
        var states = new List<(bool MayGoDark, SDL_InitFlags Sound)>();
        void Note() => states.Add((SDL_ScreenSaverEnabled(), SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO)));
        IEnumerator<Wait> Play(Counter _)
        {
            while (!HasDevice) yield return Wait.Frame;
            heard.Add(IsHeard(10000));
            Tell(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
            // The routine gets no further while the window is minimised, so another thread must
            // listen and restore it. It looks for 300 ms in which the file doesn't grow; finding
            // them adds false to `heard`. Its notes must come before those below, which the order
            // of both expected lists relies on.
            Task.Run(() =>
            {
                // On a busy machine the window takes its time.
                heard.Add(!SpinWait.SpinUntil(() => !IsHeard(300), 10000));
                Note();
                Tell(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
            });
            yield return Wait.Frame;
            yield return Wait.Frame;
            heard.Add(IsHeard(10000));
            Note();
        }
        Run(Play);
        Assert.Equal([true, false, true], heard);
        Assert.Equal([(true, default), (false, SDL_InitFlags.SDL_INIT_AUDIO)], states);
    }
}
