/*
 * Adds and removes sound settings at run time and keeps the clip and source tables in step with
 * them. LoadAudioSettings merges settings by key, and Register prepares the clips, and where
 * needed the source, of each newly added sound. UnloadAudioSettings takes the sounds out again.
 * LoadAdditionalSettings fetches further settings over several frames and sends them through the
 * same merge.
 */
namespace Trovanites.Game;

/// Which sounds are known at present.
partial class AudioManager
{
    const float LongestWait = 30;

    /// What is known already stays as it is.
    public void LoadAudioSettings(AudioManagerSettings? settings)
    {
        if (settings == null)
        {
            Log.Error("Cannot load null audio settings!");
            return;
        }
        // Channels go in first, because registering a sound may look up its channel to make a
        // source.
        foreach (var channel in settings.AudioChannelSettings)
            if (!audioChannelSettingsByChannel.TryAdd(channel.Channel, channel)) Log.Warning($"[Load] Duplicate Audio Channel Settings Key : {channel.Channel}");
        foreach (var snapshot in settings.AudioSnapshotSettings)
            if (!audioSnapshotSettingsIndex.TryAdd(snapshot.Snapshot, snapshot)) Log.Warning($"[Load] Duplicate Audio Snapshot Settings Key : {snapshot.Snapshot}");
        foreach (var item in settings.AudioItemSettings)
            if (audioItemSettingsByItem.TryAdd(item.Item, item)) Register(item);
            else Log.Warning($"[Load] Duplicate Audio Item Settings Key : {item.Item}");
    }

    void Register(AudioItemSettings item)
    {
        // Sounds without a limit get their source now; a limit of 1 or more leaves them to the
        // pool.
        if (item.InstanceCountLimit < 1) GetAudioSource(item);
        if (item.HasRandomVariations) audioClipVariationsByItem[item.Item] = Array.ConvertAll(item.VariationClips, SoundLibrary.Clip);
        else audioClipByItem[item.Item] = SoundLibrary.Clip(item.Clip);
    }

    /// Channels and snapshots stay.
    public void UnloadAudioSettings(AudioManagerSettings? settings)
    {
        if (settings == null)
        {
            Log.Error("Cannot unload null audio settings!");
            return;
        }
        foreach (var item in settings.AudioItemSettings)
        {
            audioItemSettingsByItem.Remove(item.Item);
            // A loop has a source of its own, which goes with it. Other sounds share their
            // channel's source, which must survive for the rest.
            if (item.Loop && audioSourceIndexByItem.Remove(item.Item, out var source))
            {
                // The source leaves its channel type before it is destroyed, so that no dead one
                // stays listed there.
                if (audioChannelSettingsByChannel.TryGetValue(item.Channel, out var channel)) RemoveAudioSourceFromChannelType(source, channel.ChannelType);
                source.GameObject.Destroy();
            }
            audioClipByItem.Remove(item.Item);
            audioClipVariationsByItem.Remove(item.Item);
        }
    }

    public void LoadAdditionalSettings()
    {
        if (!IsAdditionalSettingsLoaded) StartRoutine(WaitForAdditionalSettings());
    }

    /// What comes too late is still registered.
    IEnumerator<Wait> WaitForAdditionalSettings()
    {
        int arrived = 0;
        double start = Clock.Game;
        foreach (var reference in additionalSettings)
            AssetManager.Instance.LoadAssetRef(reference, settings =>
            {
                // A null result is logged there and still counted below, so it does not hold up
                // the wait.
                LoadAudioSettings(settings);
                arrived++;
            });
        while (arrived < additionalSettings.Length && Clock.Game - start < LongestWait) yield return Wait.Frame;
        // Reached when all have answered, after 30 s at the latest, or at once if there is nothing
        // to load. A missing asset therefore cannot keep the flag false for good.
        IsAdditionalSettingsLoaded = true;
    }
}
