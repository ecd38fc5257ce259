/*
 * A singleton whose Load has an empty body, so calling it changes nothing.
 */
namespace Trovanites.Game;

public sealed partial class PowerUpManager : MonoSingleton<PowerUpManager>
{
    public void Load() { }
}
