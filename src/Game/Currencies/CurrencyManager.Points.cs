/*
 * Flies points for talents, chests, VIP and daily quests to an icon, as a show without any payment
 * to the player. Most kinds go through SendPoints, which needs only the number of pieces and not
 * what each is worth. Daily quest points call Send themselves, because each piece must take its
 * share off QuestPointsOnTheirWay. The size of VIP points is state shared by their burst and their
 * sequence.
 */
namespace Trovanites.Game;

/// Points only show what the player has already.
partial class CurrencyManager
{
    const float PointSize = 0.3f;

    /// <summary>
    /// Starts as PointSize and changes when a sequence brings a `scale`. Bursts of VIP points use
    /// it too.
    /// </summary>
    float vipPointSize = PointSize;

    /// One of the talent points has landed.
    public event Action? OnHeroTalentPointEffectDone;

    public void CreateHeroTalentPointExplosion(int totalAmount, int maxNumberOfTPToDrop, Vector3 spawnPosition, Area to, Vector3 heroTalentPointIconPos, bool unscaledTime) =>
        SendPoints(heroTalentPointPool, totalAmount, maxNumberOfTPToDrop, spawnPosition, to, heroTalentPointIconPos, unscaledTime, () => OnHeroTalentPointEffectDone.Raise());

    /// The callbacks run once for each piece.
    public void CreateChestPointExplosion(int totalAmount, int maxChestPointToDrop, Vector3 spawnPosition, Area to, Vector3 chestPointIconPos, bool unscaledTime, Action? onCompleteCallback) =>
        SendPoints(chestPointPool, totalAmount, maxChestPointToDrop, spawnPosition, to, chestPointIconPos, unscaledTime, onCompleteCallback);

    public void CreateVipPointExplosion(int totalAmount, int maxVipPointToDrop, Vector3 spawnPosition, Area to, Vector3 vipPointIconPos, bool unscaledTime,
        Action? onCompleteCallback, ExplosionType explosionType) =>
        SendPoints(vipPointPool, totalAmount, maxVipPointToDrop, spawnPosition, to, vipPointIconPos, unscaledTime, onCompleteCallback, explosionType, vipPointSize);

    /// Later points keep the `scale`.
    public void CreateFlyingVipPointSequence(int totalAmount, int maxVipPointToDrop, Vector3 spawnPosition,
        Vector3 vipPointIconPos, bool unscaledTime, Action? onCompleteCallback, float delay,
        ExplosionType explosionType, float? scale = null)
    {
        // Null keeps the size of the last call. The pieces read the field when they leave, not
        // now.
        vipPointSize = scale ?? vipPointSize;
        // Each turn sends one piece by a call of its own, 0.1 seconds after the one before. The
        // zero area doesn't matter to Fly pieces, which go straight to the icon.
        InTurn(Share(totalAmount, maxVipPointToDrop).Length, delay, _ =>
            SendPoints(vipPointPool, 1, 1, spawnPosition, Vector3.Zero, vipPointIconPos, unscaledTime, onCompleteCallback, explosionType, vipPointSize));
    }

    /// Credited already, though bars show them only as they land.
    public int QuestPointsOnTheirWay { get; private set; }

    /// `landed` runs once for each piece.
    public void CreateDailyQuestPointExplosion(int totalAmount, int maxObjNum, Vector3 spawnPosition, Area to, Vector3 iconPos, bool unscaledTime, Action landed)
    {
        // Raised by the whole at once. 12 points in 5 pieces come off as 3, 3, 2, 2 and 2, and
        // each share comes off before `landed` runs, so `landed` can read the new count.
        QuestPointsOnTheirWay += totalAmount;
        foreach (long amount in Share(totalAmount, maxObjNum))
            Send(new(dailyQuestPointPool, () => iconPos, unscaledTime, Pending.Promise(() => QuestPointsOnTheirWay -= (int)amount) + landed) { Size = PointSize, DropTime = 0.5f, Stay = 0.5f },
                spawnPosition, to.Random);
    }

    /// <summary>
    /// A total below 1 sends nothing, so `landed` doesn't run at all.
    /// </summary>
    void SendPoints(GameObjectPool<ItemDropInGame> pool, int totalAmount, int most, Vector3 from, Area to, Vector3 icon, bool unscaledTime, Action? landed,
        ExplosionType type = ExplosionType.Burst, float size = PointSize)
    {
        bool flies = type == ExplosionType.Fly;
        // Only the length of the shares counts: the smaller of `totalAmount` and `most`. Any type
        // but Fly becomes a Burst.
        for (int i = Share(totalAmount, most).Length; i > 0; i--)
            Send(new(pool, () => icon, unscaledTime, () => landed.Raise()) { Type = flies ? type : ExplosionType.Burst, Size = size, Stay = flies ? 0 : 0.2f }, from, to.Random);
    }
}
