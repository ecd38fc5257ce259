namespace Trovanites.Engine;

enum KeyEase : byte { Smooth, Linear, In, Out, Hold }

/// Values of one bone, slot or figure over time. Two keys at one time are a jump.
sealed class RigKeys(float[] times, float[] values, KeyEase[] eases, int width)
{
    int Find(float t, out float share)
    {
        int i = 0, last = times.Length - 1;
        share = 0;
        if (t <= times[0]) return 0;
        while (i < last && t >= times[i + 1]) i++;
        if (i == last) return i;
        float u = (t - times[i]) / (times[i + 1] - times[i]);
        share = eases[i] switch { KeyEase.Smooth => u * u * (3 - 2 * u), KeyEase.Linear => u, KeyEase.In => u * u, KeyEase.Out => u * (2 - u), _ => 0 };
        return i;
    }

    public float At(float t)
    {
        int i = Find(t, out float share);
        return share == 0 ? values[i] : values[i] + (values[i + 1] - values[i]) * share;
    }

    public void At(float t, Span<float> into)
    {
        int i = Find(t, out float share) * width;
        for (int k = 0; k < width; k++) into[k] = share == 0 ? values[i + k] : values[i + k] + (values[i + width + k] - values[i + k]) * share;
    }
}

/// Something that changes at once: a slot's picture, the order of the slots.
sealed class RigSteps<T>(float[] times, T[] values)
{
    public T At(float t, T before)
    {
        int i = times.Length;
        while (i > 0 && times[i - 1] > t) i--;
        return i == 0 ? before : values[i - 1];
    }
}
