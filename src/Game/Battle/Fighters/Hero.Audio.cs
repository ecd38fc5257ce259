/*
 * Loads the hero's sound settings through an asset reference and registers them with AudioManager;
 * UnloadAudio takes them out again and gives the reference back. The Play methods pass single
 * sounds from the hero's settings on.
 */
namespace Trovanites.Game;

/// The hero's own sounds come and go with him.
partial class Hero
{
    AssetReference<AudioManagerSettings> audioSettingsReference = null!;

    void LoadAudio()
    {
        audioSettingsReference = heroSettings.AudioSettingsReference;
        AssetManager.Instance.LoadAssetRef(audioSettingsReference, AudioManager.Instance.LoadAudioSettings);
    }

    void UnloadAudio()
    {
        if (!AudioManager.isInstanceReady || audioSettingsReference?.Handle is not { IsValid: true } handle) return;
        // Taken out of AudioManager before the reference is released, since the release may free
        // them. Without a loaded result only the release is left to do.
        if (handle.Result is { } loaded) AudioManager.Instance.UnloadAudioSettings(loaded);
        AssetManager.Living?.ReleaseAssetRef(audioSettingsReference);
    }

    public void PlayNormalAttackSound() => AudioManager.Instance.PlayAudio(heroSettings.AutoAttackAudio);
    public void PlayLightHitSound() => AudioManager.Instance.PlayAudio(heroSettings.LightHitAudio);
    public void PlayHeavyHitSound() => AudioManager.Instance.PlayAudio(heroSettings.HeavyHitAudio);
}
