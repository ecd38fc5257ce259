namespace Trovanites.Engine;

/// One clip on its way to the device. The game sets what it wants, the device's thread follows.
sealed class Voice(AudioSource source, AudioClip clip, bool loop, bool isOnce)
{
    public readonly AudioSource Source = source;
    public readonly AudioClip Clip = clip;
    public readonly bool Loop = loop, IsOnce = isOnce;
    public double Left = clip.Length;

    public volatile float WantedLeft, WantedRight;
    public volatile bool Stopped;

    // The device's thread only.
    public int Position;
    public float GainLeft, GainRight;
    public bool HasBegun;

    /// Equal power: the middle is as loud as the sides.
    public void Follow()
    {
        float volume = Source.Mute ? 0 : Math.Max(0, Source.Volume) * Source.Group.Loudness;
        var (sin, cos) = MathF.SinCos((Math.Clamp(Source.Pan, -1, 1) + 1) * (MathF.PI / 4));
        (WantedLeft, WantedRight) = (volume * cos * MathF.Sqrt(2), volume * sin * MathF.Sqrt(2));
    }
}
