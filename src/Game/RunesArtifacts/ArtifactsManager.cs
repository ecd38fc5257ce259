/*
 * Gives the game one shared artifacts manager, whose Load does nothing.
 */
namespace Trovanites.Game;

public sealed partial class ArtifactsManager : MonoSingleton<ArtifactsManager>
{
    public void Load() { }
}
