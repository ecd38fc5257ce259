/*
 * Drives a small test panel over AudioManager: it steps through the clips of BGM_MAIN, mutes the
 * music and switches the mixer between two snapshots. Build has to fill the fields before OnStart
 * writes the first labels and attaches the clicks. The clicks for clips and mute change
 * AudioManager first and then read the label back from it.
 */
namespace Trovanites.Game;

/// For sound designers: tries the music's variations in the running game.
public sealed partial class DebugBGM : Component
{
    BaseButton toggleButton = null!, nextButton = null!, prevButton = null!, muteButton = null!, snapshotButton = null!;
    GameObject bgmDebugObject = null!;
    Text bgmText = null!, muteText = null!, snapshotText = null!;
    bool isLimboSnapshot;

    protected override void OnStart()
    {
        ShowMusic();
        ShowMute();
        snapshotText.Value = "To Limbo";
        toggleButton.OnClick += () => bgmDebugObject.SetActive(!bgmDebugObject.ActiveSelf);
        nextButton.OnClick += () => Play(AudioManager.Instance.TestNextAudioVariation(AudioItem.BGM_MAIN));
        prevButton.OnClick += () => Play(AudioManager.Instance.TestPreviousAudioVariation(AudioItem.BGM_MAIN));
        muteButton.OnClick += () =>
        {
            AudioManager.Instance.ToggleChannelTypeEnabled(AudioManager.ChannelType.BGM);
            ShowMute();
        };
        snapshotButton.OnClick += SwitchSnapshot;
    }

    void Play(bool hasVariations)
    {
        // Without variations nothing was swapped, so the music isn't started again.
        if (!hasVariations) return;
        AudioManager.Instance.PlayAudio(AudioItem.BGM_MAIN);
        ShowMusic();
    }

    void ShowMusic()
    {
        var audio = AudioManager.Instance;
        // Counts from 1 for the reader: index 0 shows as BGM_TEST1.
        bgmText.Value = $"BGM_TEST{audio.GetTestAudioVariationIndex(AudioItem.BGM_MAIN) + 1} : {audio.GetAudioClip(AudioItem.BGM_MAIN)?.Name}";
    }

    void ShowMute() => muteText.Value = AudioManager.Instance.GetChannelTypeEnabled(AudioManager.ChannelType.BGM) ? "Mute" : "Unmute";

    void SwitchSnapshot()
    {
        AudioManager.Instance.TransitionToSnapshot(isLimboSnapshot ? AudioSnapshot.MAINGAME : AudioSnapshot.LIMBO);
        snapshotText.Value = isLimboSnapshot ? "To Limbo" : "To Main";
        // Turned over last, since both lines above need the old value; the label names where the
        // next click leads.
        isLimboSnapshot = !isLimboSnapshot;
    }
}
