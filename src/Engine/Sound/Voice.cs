namespace Trovanites.Engine;

/// One clip on its way to the device. The game sets what it wants, the device's thread follows.
sealed class Voice(MixerState mixer, AudioSource source, AudioClip clip, bool loop, bool isOnce)
{
    public readonly AudioSource Source = source;
    public readonly AudioClip Clip = clip;
    public readonly bool Loop = loop, IsOnce = isOnce;
    readonly double begun = mixer.Now;

    public volatile int[]? Order;
    public volatile float WantedLeft, WantedRight;
    public volatile bool Stopped;

    double Age => mixer.Now - begun;
    /// As the game knows it, with a device and without one.
    public bool IsOver => !Loop && Age >= Clip.Length;

    // The device's thread only.
    public int Position;
    public float GainLeft, GainRight;
    public bool HasBegun;
    int place;
    bool hasTurned;

    /// Seconds by which a sound may follow what is seen. A single long frame counts as a quarter of one.
    const float MostLate = 0.3f;
    /// Two blocks: time to change over before the next part's first beat.
    const int Lead = 2 * SoundOutput.Block;

    /// Where a song goes on whose parts have an order of their own. What rings on from the part before is in each part's beginning.
    public int? Turn()
    {
        if (Order is not { Length: > 0 } order) return null;
        int part = Clip.Frames / Clip.Parts, left = part - Position % part;
        if (left > Lead) hasTurned = false;
        if (left > Lead || hasTurned) return null;
        hasTurned = true;
        place = (place + 1) % order.Length;
        return ((order[place] - 1) * part - left + Clip.Frames) % Clip.Frames;
    }

    /// Music begins where it was. A sound that had to wait, for the device or for its samples, begins where it would be by now.
    public void Begin(float left, float right)
    {
        if (!Loop && Age > MostLate) Position = (int)Math.Min(Age * AudioClip.Rate, Clip.Frames - 1);
        HasBegun = true;
        // In its middle it fades in, or it would click.
        (GainLeft, GainRight) = Position > 0 ? (0, 0) : (left, right);
    }

    /// Equal power: the middle is as loud as the sides.
    public void Follow()
    {
        Order = Clip.Orders.GetValueOrDefault(Source.Order);
        float volume = Source.Mute ? 0 : Math.Max(0, Source.Volume) * Source.Group.Loudness;
        var (sin, cos) = MathF.SinCos((Math.Clamp(Source.Pan, -1, 1) + 1) * (MathF.PI / 4));
        (WantedLeft, WantedRight) = (volume * cos * MathF.Sqrt(2), volume * sin * MathF.Sqrt(2));
    }
}
