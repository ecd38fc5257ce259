namespace Trovanites.Engine;

/// Echo and reverb, baked into a sound.
static class Room
{
    static readonly float[] Walls = [0.0297f, 0.0371f, 0.0411f, 0.0437f], Corners = [0.005f, 0.0017f];

    public static void Add(Echo echo, float[] samples)
    {
        int way = Math.Max(1, (int)(echo.Seconds * AudioClip.Rate));
        float share = Math.Clamp(echo.Share, 0, 0.9f);
        for (int i = way; i < samples.Length; i++) samples[i] += samples[i - way] * share;
    }

    /// `shift` makes the two sides differ.
    public static void Add(Reverb reverb, float[] samples, int shift)
    {
        var wet = new float[samples.Length];
        foreach (float wall in Walls)
        {
            var line = new float[(int)(wall * AudioClip.Rate) + shift];
            float keep = MathF.Pow(0.001f, wall / Math.Max(reverb.Seconds, 0.05f)), soft = 0;
            for (int i = 0, at = 0; i < samples.Length; i++)
            {
                float back = line[at];
                soft = back + (soft - back) * 0.3f;
                line[at] = samples[i] + soft * keep;
                wet[i] += back * 0.25f;
                if (++at == line.Length) at = 0;
            }
        }
        foreach (float corner in Corners)
        {
            var line = new float[(int)(corner * AudioClip.Rate) + shift];
            for (int i = 0, at = 0; i < wet.Length; i++)
            {
                float back = line[at], x = wet[i];
                line[at] = x + back * 0.5f;
                wet[i] = back - x * 0.5f;
                if (++at == line.Length) at = 0;
            }
        }
        for (int i = 0; i < samples.Length; i++) samples[i] += wet[i] * reverb.Share;
    }
}
