/*
 * Offers the number of 14 orbs as a constant, without needing an instance.
 */
namespace Trovanites.Game;

public sealed class OrbsManager : MonoSingleton<OrbsManager>
{
    public const int MAX_POSSIBLE_ORBS = 14;
}
