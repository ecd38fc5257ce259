/*
 * Offers a Load that can be called like any other manager's but does nothing.
 */
namespace Trovanites.Game;

public sealed partial class InboxManager : MonoSingleton<InboxManager>
{
    public void Load() { }
}
