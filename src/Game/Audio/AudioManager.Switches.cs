/*
 * Keeps one switch for music and one for sound effects and carries it to the audio sources by
 * muting them. Sources join a channel type and take its present state; SetChannelTypeEnabled then
 * mutes or unmutes the whole list and saves the choice. GetPrefs and SetPrefs share
 * enabledByChannelType, a copy in memory that spares reading Preferences again.
 */
namespace Trovanites.Game;

/// The player turns music and sounds on and off.
partial class AudioManager
{
    public enum ChannelType { BGM, SFX }

    /// <summary>
    /// Keys under which the choices are stored; under a changed key a saved choice would no longer
    /// be found.
    /// </summary>
    static readonly Dictionary<ChannelType, string> CHANNEL_PREFS_NAME = new() { [ChannelType.BGM] = "MusicSet", [ChannelType.SFX] = "SoundSet" };

    readonly Dictionary<ChannelType, bool> enabledByChannelType = new(2);
    readonly Dictionary<ChannelType, List<AudioSource>> audioSourceIndexByType = new(2);

    /// <summary>
    /// Makes the list at first use, so callers can loop over a type that has no sources yet.
    /// </summary>
    List<AudioSource> SourcesOf(ChannelType type) => audioSourceIndexByType.TryGetValue(type, out var list) ? list : audioSourceIndexByType[type] = new(32);

    public void AddAudioSourceToChannelType(AudioSource source, ChannelType channelType)
    {
        SourcesOf(channelType).Add(source);
        source.Mute = !GetPrefs(channelType);
    }

    public void RemoveAudioSourceFromChannelType(AudioSource source, ChannelType channelType) => SourcesOf(channelType).Remove(source);

    public void SetChannelTypeEnabled(ChannelType channelType, bool enabled)
    {
        foreach (var source in SourcesOf(channelType)) source.Mute = !enabled;
        SetPrefs(channelType, enabled);
    }

    /// Whether the player wants to hear anything at all.
    public bool IsOn => GetPrefs(ChannelType.BGM) || GetPrefs(ChannelType.SFX);

    public bool GetChannelTypeEnabled(ChannelType channelType) => GetPrefs(channelType);
    public void ToggleChannelTypeEnabled(ChannelType channelType) => SetChannelTypeEnabled(channelType, !GetPrefs(channelType));

    void SetPrefs(ChannelType type, bool value)
    {
        if (!CHANNEL_PREFS_NAME.TryGetValue(type, out string? key))
        {
            Log.Warning($"[AudioManager.SetPrefs] Preferences name not found for Channel Type : {type}");
            return;
        }
        Preferences.SetInt(key, value ? 1 : 0);
        enabledByChannelType[type] = value;
    }

    bool GetPrefs(ChannelType type)
    {
        if (enabledByChannelType.TryGetValue(type, out bool known)) return known;
        // Without a stored value the default 1 counts as on; a stored number other than 1 is off.
        // The result is kept for later calls.
        if (CHANNEL_PREFS_NAME.TryGetValue(type, out string? key)) return enabledByChannelType[type] = Preferences.GetInt(key, 1) == 1;
        Log.Warning($"[AudioManager.GetPrefs] Preferences name not found for Channel Type : {type}");
        return true;
    }
}
