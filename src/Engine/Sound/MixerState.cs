/*
 * Keeps the list of playing voices and the groups on the game's side, and hands voices to a
 * SoundOutput when there is one. Play adds a voice, Step updates all of them at the end of each
 * frame and drops those that are over. Because the list doesn't depend on the output, IsPlaying
 * answers alike without a device.
 */
namespace Trovanites.Engine;

/// What plays, as the game knows it: the same with a device and without one.
sealed class MixerState
{
    const int MostVoices = 32;

    readonly GameEngine engine = GameEngine.Current;
    readonly List<Voice> voices = new(MostVoices);
    readonly Dictionary<string, AudioGroup> groups = [];
    SoundOutput? output;
    Task? making;

    public bool Paused;
    /// Seconds without the pauses.
    public double Now;

    public MixerState() => engine.OnFrameEnd += Step;

    public SoundOutput Output
    {
        get
        {
            // A new output replaces an ended one and gets all present voices. Clearing HasBegun
            // makes it call Begin on them again.
            if (output is { HasEnded: false }) return output;
            output = new(engine.ApplicationState, MakeClips);
            foreach (var voice in voices)
            {
                voice.HasBegun = false;
                output.Add(voice);
            }
            return output;
        }
    }

    /// Only once a device listens.
    void MakeClips() => making ??= Task.Run(async () =>
    {
        await SoundLibrary.In(engine.Options.ContentFolder).MakeAll();
        // Pictures that still load would come on top of what this has left.
        engine.Host.FreeMemory();
    });

    public AudioGroup Group(string name)
    {
        if (groups.TryGetValue(name, out var group)) return group;
        int end = name.LastIndexOf('/');
        // Creates outer groups first: "music/limbo" also makes "music".
        return groups[name] = new(name, end < 0 ? null : Group(name[..end]));
    }

    public void TransitionTo(MixerSnapshot to, float seconds)
    {
        foreach (var (name, volume) in to.Volumes) Group(name).FadeTo(volume, seconds);
    }

    public void Play(AudioSource source, AudioClip clip, bool loop, bool isOnce)
    {
        // It would sound late, together with all others of the pause.
        if (!loop && (Paused || engine.ApplicationState.Paused)) return;
        if (voices.Count >= MostVoices)
        {
            // New voices go to the end, so the first that doesn't loop is the oldest. If all 32
            // loop, the new sound is dropped.
            int oldest = voices.FindIndex(static v => !v.Loop);
            if (oldest < 0) return;
            End(oldest);
        }
        var voice = new Voice(this, source, clip, loop, isOnce);
        // Before the output gets the voice, so its first block doesn't mix values that were never
        // set.
        voice.Follow();
        voices.Add(voice);
        if (output is { HasEnded: false }) output.Add(voice);
    }

    public bool IsPlaying(AudioSource source)
    {
        foreach (var voice in voices) if (voice.Source == source) return true;
        return false;
    }

    /// <summary>
    /// With `onlyClip`, sounds from PlayOnce go on.
    /// </summary>
    public void Stop(AudioSource source, bool onlyClip)
    {
        for (int i = voices.Count - 1; i >= 0; i--)
            if (voices[i].Source == source && !(onlyClip && voices[i].IsOnce)) End(i);
    }

    void End(int index)
    {
        // The output has its own list; this flag makes it ramp the voice to silence and then
        // remove it.
        voices[index].Stopped = true;
        voices.RemoveAt(index);
    }

    void Step()
    {
        float step = (float)engine.Time.UnscaledDelta;
        foreach (var group in groups.Values) group.Fade(step);
        output?.Paused = Paused;
        if (!Paused) Now += step;
        // Backwards, since RemoveAt shifts what follows.
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            var voice = voices[i];
            voice.Follow();
            if (!Paused && voice.IsOver) voices.RemoveAt(i);
        }
    }
}
