namespace Trovanites.Game;

/// Plays music and sounds by name. What can't be played is silent and leaves a line in the log.
public sealed partial class AudioManager : MonoSingleton<AudioManager>
{
    const string DefaultSettings = "sounds/game/default.json";
    /// Several that strike together are heard as one.
    public const double SameMoment = 0.06;

    public AssetReferenceAudioSettings[] additionalSettings = [];
    public AudioItem[] playAudiosOnAwake = [AudioItem.BGM_MAIN, AudioItem.BGM_LIMBO];
    public int instanceLimitedAudioSourceStartCount = 12;
    public bool dontDestroyOnLoad = true, isLogging;

    readonly Dictionary<AudioItem, AudioItemSettings> audioItemSettingsByItem = new(256);
    readonly Dictionary<AudioChannel, AudioChannelSettings> audioChannelSettingsByChannel = new(16);
    readonly Dictionary<AudioSnapshot, AudioSnapshotSettings> audioSnapshotSettingsIndex = new(8);
    readonly Dictionary<AudioItem, AudioClip?> audioClipByItem = new(256);
    readonly Dictionary<string, double> lastStarts = new(256);
    readonly Dictionary<AudioItem, AudioClip?[]> audioClipVariationsByItem = new(8);

    public bool IsDefaultSettingsLoaded { get; private set; }
    public bool IsAdditionalSettingsLoaded { get; private set; }

    protected override void init()
    {
        base.init();
        LoadAudioSettings(StrictJson.Read<AudioManagerSettings>(Application.ContentFolder, DefaultSettings));
        IsDefaultSettingsLoaded = true;
        TransitionToSnapshot(AudioSnapshot.MAINGAME, 0);
        if (dontDestroyOnLoad) GameObject.KeepAcrossScenes();
    }

    protected override void OnStart()
    {
        foreach (var item in playAudiosOnAwake) PlayAudio(item);
        StartRoutine(FillPool());
    }

    public void PlayAudio(AudioItem audioItem)
    {
        if (audioItem == AudioItem.NONE) return;
        if (!audioItemSettingsByItem.TryGetValue(audioItem, out var settings)) Log.Warning($"[AudioManager.PlayAudio] Settings not found for Audio Item : {audioItem}");
        else if (settings.Delay.IsNear(0)) PlayAudioInternal(settings);
        else PlayAudioDelayed(audioItem, settings.Delay);
    }

    /// For moments that have no item: a sound of content/sounds by its name. `isAlone`: not while it still sounds.
    public void PlaySound(string name, AudioChannel channel, bool isAlone = false)
    {
        if (!audioChannelSettingsByChannel.TryGetValue(channel, out var settings) || SoundLibrary.Clip(name) is not { } clip) return;
        if (!PlayOnce(name, SharedSource(settings), clip, isAlone ? clip.Length : SameMoment)) return;
        if (isLogging) Log.Info($"[AudioManager.PlaySound] [Time={Clock.Game}] Played {name}.");
    }

    void PlayAudioInternal(AudioItemSettings settings)
    {
        bool isLimited = settings.InstanceCountLimit >= 1;
        if (isLimited && CountOf(settings.Item) >= settings.InstanceCountLimit) return;
        var source = isLimited ? GetInstanceLimitedAudioSource(settings) : GetAudioSource(settings);
        if (source == null || GetAudioClip(settings.Item) is not { } clip) return;
        if (settings.Loop)
        {
            source.Clip = clip;
            source.Play();
        }
        else if (!PlayOnce(settings.Clip, source, clip, SameMoment)) return;
        if (isLimited) Occupy(source, settings.Item);
        if (isLogging) Log.Info($"[AudioManager.PlayAudio] [Time={Clock.Game}] Played {settings.Item} on <{source.GameObject.Name}>.");
    }

    /// False when it has begun less than `pause` ago: then it takes no place either.
    bool PlayOnce(string name, AudioSource source, AudioClip clip, double pause)
    {
        if (lastStarts.TryGetValue(name, out double last) && Clock.Real - last < pause) return false;
        lastStarts[name] = Clock.Real;
        source.PlayOnce(clip);
        return true;
    }

    /// Unlimited sounds of one channel share a source: all of them fall silent. Limited ones go on: `BreakOff` stops them.
    public void StopAudio(AudioItem audioItem)
    {
        if (audioItem != AudioItem.NONE) GetAudioSource(audioItem)?.Stop();
    }

    /// A limited sound whose show has ended sooner, such as reels at a tap.
    public void BreakOff(AudioItem audioItem)
    {
        foreach (var (source, item) in activeInstanceLimitedAudioSourceList) if (item == audioItem) source.Stop();
    }

    /// What a game that is given up has left, loops above all. Music plays on.
    public void StopSounds()
    {
        scheduledAudioReversedQueue.Clear();
        foreach (var source in SourcesOf(ChannelType.SFX)) source.Stop();
    }

    public void TransitionToSnapshot(AudioSnapshot snapshot)
    {
        if (Find(snapshot) is { } found) Mixer.TransitionTo(found.MixerSnapshot, found.TransitionTime);
    }

    public void TransitionToSnapshot(AudioSnapshot snapshot, float timeToReach)
    {
        if (Find(snapshot) is { } found) Mixer.TransitionTo(found.MixerSnapshot, timeToReach);
    }

    AudioSnapshotSettings? Find(AudioSnapshot snapshot)
    {
        if (audioSnapshotSettingsIndex.TryGetValue(snapshot, out var found)) return found;
        Log.Warning($"[AudioManager.TransitionToSnapshot] Mixer Snapshot not found for Snapshot : {snapshot}");
        return null;
    }

    public AudioItemSettings? GetAudioItemSettings(AudioItem audioItem) => audioItemSettingsByItem.GetValueOrDefault(audioItem);

    /// One of the variations, else the single clip.
    public AudioClip? GetAudioClip(AudioItem audioItem) =>
        audioClipVariationsByItem.TryGetValue(audioItem, out var variations) ? variations[EffectRandom.Range(0, variations.Length)] : audioClipByItem.GetValueOrDefault(audioItem);

    protected override void OnUpdate()
    {
        PlayDue();
        Recycle();
    }
}
