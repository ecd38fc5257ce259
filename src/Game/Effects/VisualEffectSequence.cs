namespace Trovanites.Game;

/// A timeline of effects and callbacks.
public sealed class VisualEffectSequence : Component
{
    /// `startTime` in frames or seconds, as the sequence counts.
    public readonly record struct EffectSequenceSettings(float startTime, VisualEffect? effect, Action? callback);

    public bool isFrame = true, ignoreTimeScale;
    public int framesPerSecond = 30;
    readonly List<EffectSequenceSettings> effectSequenceSettings = [];
    float time;
    int currentIndex = -1;

    public bool IsPlaying { get; private set; }

    /// From the beginning; what an earlier run started goes on.
    public void PlaySequence() => (IsPlaying, time, currentIndex) = (true, 0, -1);

    public void AddEffectByFrame(float frame, VisualEffect? effect) => AddEffectSequence(frame / framesPerSecond, null, effect);
    public void AddCallbackByFrame(float frame, Action callback) => AddEffectSequence(frame / framesPerSecond, callback, null);

    /// After seconds. Those of one moment play in the order in which they were added.
    public void AddEffectSequence(float time, Action? callback, VisualEffect? effect)
    {
        int index = effectSequenceSettings.FindIndex(e => Seconds(e) > time);
        effectSequenceSettings.Insert(index < 0 ? effectSequenceSettings.Count : index, new(isFrame ? time * framesPerSecond : time, effect.Exists() ? effect : null, callback));
    }

    float Seconds(EffectSequenceSettings entry) => isFrame ? entry.startTime / framesPerSecond : entry.startTime;

    protected override void OnUpdate()
    {
        if (!IsPlaying) return;
        while (currentIndex + 1 < effectSequenceSettings.Count && time >= Seconds(effectSequenceSettings[currentIndex + 1]))
        {
            var entry = effectSequenceSettings[++currentIndex];
            if (currentIndex == effectSequenceSettings.Count - 1) EndWith(entry.effect);
            entry.effect?.PlayEffect();
            entry.callback?.Invoke();
        }
        time += ignoreTimeScale ? Clock.UnscaledDelta : Clock.Delta;
    }

    /// The run is over when its last effect is. Some never are, and play on into the next run.
    void EndWith(VisualEffect? last)
    {
        if (last == null)
        {
            IsPlaying = false;
            return;
        }
        last.OnCompleteEffect -= LastEffect_OnCompleteEffect;
        last.OnCompleteEffect += LastEffect_OnCompleteEffect;
    }

    void LastEffect_OnCompleteEffect(VisualEffect effect)
    {
        effect.OnCompleteEffect -= LastEffect_OnCompleteEffect;
        IsPlaying = false;
    }
}
