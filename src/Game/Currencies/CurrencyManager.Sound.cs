namespace Trovanites.Game;

/// However many coins take off, one sound starts in a frame, and three at most are heard together.
partial class CurrencyManager
{
    readonly List<AudioSource> testAudioSources = [];
    bool isCoinPickedUp;

    void InitSounds()
    {
        for (int i = 0; i < 3; i++)
        {
            var source = new GameObject("Pick-up sound", Transform).Add<AudioSource>();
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
        if (!isCoinPickedUp) return;
        isCoinPickedUp = false;
        foreach (var source in testAudioSources)
        {
            if (source.IsPlaying) continue;
            if (AudioManager.Instance.GetAudioClip(AudioItem.SFX_SPARKS_PICKUP) is { } clip) source.PlayOnce(clip);
            return;
        }
    }
}
