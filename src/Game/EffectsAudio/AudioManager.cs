/*
 * Gives the game one shared place to ask for sounds, snapshots and sound settings; the method
 * bodies are empty, so a call returns at once and changes nothing.
 */
namespace Trovanites.Game;

public partial class AudioManager : MonoSingleton<AudioManager>
{
    public void PlayAudio(AudioItem audioItem) { }
    public void TransitionToSnapshot(AudioSnapshot snapshot, float? duration = null) { }
    public void StopAudio(AudioItem audioItem) { }
    public void LoadAudioSettings(AudioManagerSettings? settings) { }
    public void UnloadAudioSettings(AudioManagerSettings? settings) { }
}
