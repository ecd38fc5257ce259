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

    static readonly float[] Samples = new float[8192];
    static SoundOutput? source;

    SDL_AudioStream* stream;

    public SoundDevice() => Open();

    public void Open()
    {
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = AudioClip.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0);
        if (stream == null) { Log.Info($"No sound: {SDL_GetError()}"); return; }
        source = Mixer.Output;
        source.Volume = Loudness;
        SDL_ResumeAudioStreamDevice(stream);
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

    /// After the game has paused or ended. The mixer fades out meanwhile: cut off, sounds click.
    public void Close()
    {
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
