/*
 * Keeps the game's currency effects in one shared instance, reached through MonoSingleton:
 * payments still in flight, the sound of picked-up coins and the show of talent points all hold
 * their state here.
 */
namespace Trovanites.Game;


public partial class CurrencyManager : MonoSingleton<CurrencyManager>
{
    public enum ExplosionType { Jump, Burst }

    public void CreateRectangleCoinExplosion(BigFloat totalGold, int maxNumberOfCoinsToDrop, Vector3 spawnPosition, Vector3 dropPositionOrigin, float width, float height,
        ExplosionType type, bool isUI = false, bool unscaledTime = false, float flyDelay = 0.5f, bool pauseFly = false)
    { }

    public void CreateCircleCoinExplosion(BigFloat totalGold, int maxNumberOfCoinsToDrop, Vector3 spawnPosition, Vector3 dropPositionOrigin, float radius,
        ExplosionType type, bool isUI = false, bool unscaledTime = false, float coinFlyDelay = 0.5f, bool considerX10 = false)
    { }
}
