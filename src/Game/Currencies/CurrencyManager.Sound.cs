/*
 * Turns the coins counted in coinsPickedUp during a frame into at most one new sound. InitSounds
 * makes three sources on the SFX channel, OnLateUpdate reads the count and chooses between
 * silence, the heap sound and an idle source, and OnDestroyed takes the sources off the channel
 * again.
 */
namespace Trovanites.Game;

/// However many coins take off, one sound starts in a frame, and three at most are heard together. A heap has a sound of its own.
partial class CurrencyManager
{
    const int Heap = 20;

    readonly List<AudioSource> testAudioSources = [];
    int coinsPickedUp;

    void InitSounds()
    {
        for (int i = 0; i < 3; i++)
        {
            var source = new GameObject("Pick-up sound", Transform).Add<AudioSource>();
            source.Group = Mixer.Group("battle");
            AudioManager.Instance.AddAudioSourceToChannelType(source, AudioManager.ChannelType.SFX);
            testAudioSources.Add(source);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!AudioManager.isInstanceReady) return;
        foreach (var source in testAudioSources) AudioManager.Instance.RemoveAudioSourceFromChannelType(source, AudioManager.ChannelType.SFX);
    }

    protected override void OnLateUpdate()
    {
        int coins = coinsPickedUp;
        // Cleared before the early returns, so no frame's coins are counted again in the next.
        coinsPickedUp = 0;
        if (coins >= Heap) AudioManager.Instance.PlaySound("SFX_GOLD_HEAP", AudioChannel.BATTLE_CENTER);
        if (coins is 0 or >= Heap) return;
        // 19 coins still start a single pick-up sound; with all three sources busy they stay
        // silent.
        foreach (var source in testAudioSources)
        {
            if (source.IsPlaying) continue;
            if (AudioManager.Instance.GetAudioClip(AudioItem.SFX_SPARKS_PICKUP) is { } clip) source.PlayOnce(clip);
            return;
        }
    }
}
