/*
 * Creates the audio sources and decides which one a sound plays on. GetAudioSource returns a
 * remembered source or makes one: its own for a loop, the channel's shared one for other sounds.
 * Limited sounds go through the pool instead: GetInstanceLimitedAudioSource picks an idle source,
 * Occupy marks it as taken, and Recycle returns it once it has stopped. FindChannel stands before
 * the first two paths, so an unknown channel gives null and a warning.
 */
namespace Trovanites.Game;

/// Loops have sources of their own, other sounds share their channel's; limited ones take turns on a pool.
partial class AudioManager
{
    const float PoolStep = 0.2f;

    readonly Dictionary<AudioChannel, AudioSource> audioSourceIndexByChannel = new(16);
    readonly Dictionary<AudioItem, AudioSource> audioSourceIndexByItem = new(64);
    /// <summary>
    /// A pooled source is in just one of these two lists; Occupy and Recycle move it between them.
    /// </summary>
    readonly List<(AudioSource Source, AudioItem Item)> activeInstanceLimitedAudioSourceList = new(16);
    readonly List<AudioSource> inactiveInstanceLimitedAudioSourceList = new(16);

    AudioSource? GetAudioSource(AudioItem item)
    {
        if (audioItemSettingsByItem.TryGetValue(item, out var settings)) return GetAudioSource(settings);
        Log.Warning($"[AudioManager.GetAudioSource] Settings not found for Audio Item : {item}");
        return null;
    }

    AudioSource? GetAudioSource(AudioItemSettings settings)
    {
        if (audioSourceIndexByItem.TryGetValue(settings.Item, out var source)) return source;
        if (FindChannel(settings) is not { } channel) return null;
        source = settings.Loop ? CreateNewAudioSource($"{channel.Channel} - {settings.Item}", channel, true) : SharedSource(channel);
        // Remembered only on success, so a sound whose channel was unknown can still get a source
        // once that channel is loaded.
        return audioSourceIndexByItem[settings.Item] = source;
    }

    AudioSource SharedSource(AudioChannelSettings channel) =>
        audioSourceIndexByChannel.TryGetValue(channel.Channel, out var source) ? source : audioSourceIndexByChannel[channel.Channel] = CreateNewAudioSource(channel.Channel.ToString(), channel, false);

    AudioChannelSettings? FindChannel(AudioItemSettings settings)
    {
        if (audioChannelSettingsByChannel.TryGetValue(settings.Channel, out var channel)) return channel;
        Log.Warning($"[AudioManager.GetAudioSource] Settings not found for Audio Channel : {settings.Channel}");
        return null;
    }

    /// Each ground has an order of its own for the music's parts.
    public void ArrangeMusic(string ground)
    {
        // Does nothing while the main music has no source, so the sound must be registered first.
        if (audioSourceIndexByItem.TryGetValue(AudioItem.BGM_MAIN, out var music)) music.Order = ground;
    }

    /// The caller's own, to play and fade as it likes. Switches of music and sounds still hold for it.
    public AudioSource? CreateNewAudioSource(AudioItem audioItem, bool assignClip)
    {
        if (!audioItemSettingsByItem.TryGetValue(audioItem, out var settings))
        {
            Log.Warning($"[AudioManager.GetAudioSource] Settings not found for Audio Item : {audioItem}");
            return null;
        }
        if (FindChannel(settings) is not { } channel) return null;
        // Not entered in the index by item, so GetAudioSource does not hand it out and
        // UnloadAudioSettings does not destroy it.
        var source = CreateNewAudioSource($"{channel.Channel} - {audioItem} - External", channel, settings.Loop);
        if (assignClip) source.Clip = GetAudioClip(audioItem);
        return source;
    }

    AudioSource CreateNewAudioSource(string objectName, AudioChannelSettings channel, bool loop)
    {
        var source = CreateNewAudioSource(objectName, channel.ChannelType);
        Connect(source, channel, loop);
        return source;
    }

    AudioSource CreateNewAudioSource(string objectName, ChannelType channelType)
    {
        var source = new GameObject(objectName, Transform).Add<AudioSource>();
        AddAudioSourceToChannelType(source, channelType);
        return source;
    }

    /// <summary>
    /// Pooled sources pass from channel to channel, so group, pan and loop are all set again at
    /// each loan.
    /// </summary>
    static void Connect(AudioSource source, AudioChannelSettings channel, bool loop) =>
        (source.Group, source.Pan, source.Loop) = (Mixer.Group(channel.MixerGroup), channel.PanStereo, loop);

    IEnumerator<Wait> FillPool()
    {
        for (int i = 0; i < instanceLimitedAudioSourceStartCount; i++)
        {
            // Spreads the creation over time: ten sources take about 2 s.
            yield return Wait.Seconds(PoolStep);
            CreateNewInstanceLimitedAudioSource();
        }
    }

    void CreateNewInstanceLimitedAudioSource()
    {
        int count = activeInstanceLimitedAudioSourceList.Count + inactiveInstanceLimitedAudioSourceList.Count;
        // The number is the pool's size before the addition, so names run from 0. The source is
        // listed under SFX, whatever channel later borrows it.
        inactiveInstanceLimitedAudioSourceList.Add(CreateNewAudioSource($"Instance Limited Audio Source ({count})", ChannelType.SFX));
    }

    AudioSource? GetInstanceLimitedAudioSource(AudioItemSettings settings)
    {
        if (FindChannel(settings) is not { } channel) return null;
        // Covers a pool that is still filling or fully in use, so a known channel does yield a
        // source.
        if (inactiveInstanceLimitedAudioSourceList.Count == 0) CreateNewInstanceLimitedAudioSource();
        // The source stays in the idle list here. Call Occupy before asking again, or the next
        // request gets the same one.
        var source = inactiveInstanceLimitedAudioSourceList[0];
        Connect(source, channel, settings.Loop);
        return source;
    }

    int CountOf(AudioItem item)
    {
        int count = 0;
        // A sound that has ended still counts until Recycle has run.
        foreach (var active in activeInstanceLimitedAudioSourceList) if (active.Item == item) count++;
        return count;
    }

    void Occupy(AudioSource source, AudioItem item)
    {
        inactiveInstanceLimitedAudioSourceList.Remove(source);
        // Recycle takes back whatever is not playing, so the source should be started before
        // Recycle next runs.
        activeInstanceLimitedAudioSourceList.Add((source, item));
    }

    void Recycle()
    {
        // Runs backwards, so that removing an entry does not shift those still to be visited.
        for (int i = activeInstanceLimitedAudioSourceList.Count - 1; i >= 0; i--)
        {
            var source = activeInstanceLimitedAudioSourceList[i].Source;
            if (source.IsPlaying) continue;
            // Drops the reference, so an idle source does not hold on to a clip that may since
            // have been unloaded.
            source.Clip = null;
            activeInstanceLimitedAudioSourceList.RemoveAt(i);
            inactiveInstanceLimitedAudioSourceList.Add(source);
        }
    }
}
