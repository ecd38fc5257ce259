namespace Trovanites.Game;


public partial class AudioManager : MonoSingleton<AudioManager>
{
    public void PlayAudio(AudioItem audioItem) { }
}
