/*
 * Steps an item through a ring of clips by replacing its entry in audioClipByItem. The first
 * request for an item finds it in testAudioVariations, puts the item's present clip in front and
 * remembers the result; the two Test methods then move the index and swap the clip in. Nothing is
 * played here: the caller starts the item again, as DebugBGM does.
 */
namespace Trovanites.Game;

/// For sound designers: other clips for an item, tried one after another in the running game.
partial class AudioManager
{
    public sealed class TestAudioVariations(AudioItem item, params AudioClip[] variations)
    {
        List<AudioClip>? clips;

        public readonly AudioItem item = item;
        public int CurrentIndex { get; private set; }

        public void Init(AudioClip? original) => clips = original == null ? [.. variations] : [original, .. variations];
        public AudioClip? GetAudioClip() => clips is { Count: > 0 } ? clips[CurrentIndex] : null;
        public void MoveIndexToNext() => Move(1);
        public void MoveIndexToPrevious() => Move(-1);
        /// <summary>
        /// Adding Count keeps the sum from going below zero, as % would keep the minus sign: with 3
        /// clips, back from 0 gives (0 - 1 + 3) % 3 = 2, and on from 2 gives 6 % 3 = 0.
        /// </summary>
        void Move(int by) { if (clips is { Count: > 0 }) CurrentIndex = (CurrentIndex + by + clips.Count) % clips.Count; }
    }

    public TestAudioVariations[] testAudioVariations = [];
    Dictionary<AudioItem, TestAudioVariations>? testAudioVariationsIndex;

    TestAudioVariations? GetTestAudioVariations(AudioItem item)
    {
        testAudioVariationsIndex ??= [];
        if (testAudioVariationsIndex.TryGetValue(item, out var known)) return known;
        if (Array.Find(testAudioVariations, v => v.item == item) is not { } found) return null;
        // Has to run once and before the first swap: later, GetAudioClip could return a swapped
        // clip, which would take the original's place.
        found.Init(GetAudioClip(item));
        return testAudioVariationsIndex[item] = found;
    }

    public int GetTestAudioVariationIndex(AudioItem audioItem) => GetTestAudioVariations(audioItem)?.CurrentIndex ?? 0;
    public bool TestNextAudioVariation(AudioItem audioItem) => Try(audioItem, static v => v.MoveIndexToNext());
    public bool TestPreviousAudioVariation(AudioItem audioItem) => Try(audioItem, static v => v.MoveIndexToPrevious());

    bool Try(AudioItem item, Action<TestAudioVariations> move)
    {
        if (GetTestAudioVariations(item) is not { } variations) return false;
        move(variations);
        DebugSwapAudio(item, variations.GetAudioClip());
        return true;
    }

    /// Heard from the next play on.
    public void DebugSwapAudio(AudioItem audioItem, AudioClip? swapClip)
    {
        // Items without an entry are left out, so a swap never adds one.
        if (audioClipByItem.ContainsKey(audioItem)) audioClipByItem[audioItem] = swapClip;
    }

    public AudioSource? DebugAudioSource(AudioItem audioItem) => GetAudioSource(audioItem);
}
