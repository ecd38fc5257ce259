namespace Trovanites.Game;

/// However many coins take off, one sound starts in a frame, and three at most are heard together.
partial class CurrencyManager
{
    readonly List<AudioSource> testAudioSources = [];
    bool isCoinPickedUp;

    void InitSounds()
    {
        for (int i = 0; i < 3; i++) testAudioSources.Add(new GameObject("Pick-up sound", Transform).Add<AudioSource>());
    }

    protected override void OnLateUpdate()
    {
        if (!isCoinPickedUp) return;
        isCoinPickedUp = false;
        foreach (var source in testAudioSources)
        {
            if (source.IsPlaying) continue;
            AudioManager.Instance.PlayAudio(AudioItem.SFX_SPARKS_PICKUP);
            return;
        }
    }
}
