using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// The loudspeakers, which ask the mixer for samples on a thread of their own. Without any the game is silent and otherwise the same.
sealed unsafe class SoundDevice
{
    /// A fight of four heroes just fills what a device can play.
    internal const float Loudness = 1.6f;
    /// Milliseconds in which every device asks for samples.
    const int FadeTime = 50;
    /// Milliseconds that one which has just been plugged in may need.
    const int Patience = 1000;

    static readonly float[] Samples = new float[8192];
    static SoundOutput? source;

    SDL_AudioStream* stream;
    Task opening = Task.CompletedTask;

    public bool IsOn
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) Open();
            else Close();
        }
    }

    /// The system has a new one.
    public void Find()
    {
        if (IsOn && opening.IsCompleted && stream == null) Open();
    }

    void Open()
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0 && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Info($"No sound: {SDL_GetError()}");
            return;
        }
        source = Mixer.Output;
        source.Volume = Loudness;
        // A wireless headset takes its time, and no picture waits for it.
        opening = Task.Run(() =>
        {
            if (TryConnect()) return;
            Thread.Sleep(Patience);
            if (TryConnect()) return;
            source.End();
            Log.Info($"No sound: {SDL_GetError()}");
        });
    }

    bool TryConnect()
    {
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = AudioClip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0);
        if (stream == null) return false;
        SDL_ResumeAudioStreamDevice(stream);
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint _, SDL_AudioStream* stream, int wanted, int total)
    {
        const int Frame = 2 * sizeof(float);
        for (int frames = (wanted + Frame - 1) / Frame; frames > 0;)
        {
            int count = Math.Min(frames, Samples.Length / 2);
            source!.Fill(Samples.AsSpan(0, count * 2));
            fixed (float* samples = Samples) SDL_PutAudioStreamData(stream, (nint)samples, count * Frame);
            frames -= count;
        }
    }

    void Close()
    {
        opening.Wait();
        source?.End();
        if (stream != null)
        {
            Thread.Sleep(FadeTime);
            SDL_DestroyAudioStream(stream);
            stream = null;
        }
        // The system's sound may start anew meanwhile; only a new connection finds it.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
