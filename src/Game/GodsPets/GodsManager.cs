/*
 * Offers a single shared instance whose `Load` does nothing.
 */
namespace Trovanites.Game;

public sealed partial class GodsManager : MonoSingleton<GodsManager>
{
    public void Load() { }
}
