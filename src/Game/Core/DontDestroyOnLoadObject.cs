/*
 * Keeps its object alive across scene changes from its creation on.
 */
namespace Trovanites.Game;

public sealed class DontDestroyOnLoadObject : Component
{
    protected override void OnCreated() => GameObject.KeepAcrossScenes();
}
