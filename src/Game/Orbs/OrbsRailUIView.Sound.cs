namespace Trovanites.Game;

/// One wooden tone for each length of a chain.
partial class OrbsRailUIView
{
    static readonly string[] ChainTones = ["SFX_CHAIN_2", "SFX_CHAIN_3", "SFX_CHAIN_4", "SFX_CHAIN_5"];

    AudioSource? chainSource;

    public void SoundChain(int length)
    {
        if (chainSource == null)
        {
            chainSource = AudioManager.Instance.CreateNewAudioSource(AudioItem.SFX_ORB_STOP, false);
            chainSource?.Transform.SetParent(Transform);
        }
        if (SoundLibrary.Clip(ChainTones[Math.Clamp(length - 2, 0, ChainTones.Length - 1)]) is { } tone) chainSource?.PlayOnce(tone);
    }

    void ForgetSounds()
    {
        if (chainSource != null && AudioManager.isInstanceReady) AudioManager.Instance.RemoveAudioSourceFromChannelType(chainSource, AudioManager.ChannelType.SFX);
    }
}
