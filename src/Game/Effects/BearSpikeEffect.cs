/*
 * Scales a row of spikes up, waits and scales them down again. Play waits for the delay, resets
 * the spikes through Init and runs Rise, which hides the object at its end.
 */
namespace Trovanites.Game;

/// Spikes that rise from the ground, hold and sink.
public sealed class BearSpikeEffect : Component
{
    const float Larger = 0.3f, Step = 0.05f;

    public Transform[] spikes = [];
    public Vector3 fromScale, toScale = Vector3.One, toScale2 = Vector3.One;
    /// Seconds, at least and at most.
    public Vector2 duration = Vector2.One;
    public float delay, waitDuration = 1;

    public void Init()
    {
        GameObject.SetActive(true);
        foreach (var spike in spikes) spike.LocalScale = fromScale;
    }

    /// The first `num` of them.
    public void Play(int num) => Tweens.AfterReal(delay, () =>
    {
        Init();
        StartRoutine(Rise(Math.Min(num, spikes.Length), num));
    });

    IEnumerator<Wait> Rise(int count, int num)
    {
        for (int i = 0; i < count; i++)
        {
            float x = EffectRandom.Range(toScale.X, toScale2.X), y = EffectRandom.Range(toScale.Y, toScale2.Y);
            // Each spike outgrows the one before: the third gets 0.6 on top of its random size.
            spikes[i].ScaleTo(new Vector3(x + Larger * i, y + Larger * i, 0), Seconds);
            // Only the first rises alone; the others follow together one Step later.
            if (i == 0) yield return Wait.Seconds(Step);
        }
        // More spikes shorten the hold: 4 with a wait of 1 leave 0.8 seconds.
        yield return Wait.Seconds(waitDuration - Step * num);
        for (int i = 0; i < count; i++)
        {
            spikes[i].ScaleTo(fromScale, Seconds);
            yield return Wait.Seconds(Step);
        }
        GameObject.SetActive(false);
    }

    float Seconds => EffectRandom.Range(duration.X, duration.Y);
}
