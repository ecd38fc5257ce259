namespace Trovanites.Game;

partial class CurrencyManager
{
    const float minGemSize = 0.2f, maxGemSize = 0.35f, WorldGem = 0.25f;

    /// Bursts pay the wallet when they land, sequences the goods won in a prestige.
    public void CreateCircleGemExplosion(long totalAmount, int maxNumberOfGemsToDrop, Vector3 spawnPosition, Vector3 dropPositionOrigin, float radius, ExplosionType type,
        Text? gemText = null, bool isUI = false, bool unscaledTime = false)
    {
        foreach (long amount in Share(totalAmount, maxNumberOfGemsToDrop))
            SendGem(PayGems(amount, type), spawnPosition, GetRandomCirclePosition(dropPositionOrigin, radius), type, gemText, isUI, unscaledTime);
    }

    public void CreateRectangleGemExplosion(long totalAmount, int maxNumberOfGemsToDrop, Vector3 spawnPosition,
        float spawnWidth, float spawnHeight, Vector3 dropPositionOrigin, float width, float height,
        ExplosionType type, Text? gemText = null, bool isUI = false, bool unscaledTime = false, float UIScale = 0.25f, float offset = 0, float delay = 0.5f, Ease? burstEase = null,
        bool randomUiSize = false, bool randomSpawnDuration = false)
    {
        foreach (long amount in Share(totalAmount, maxNumberOfGemsToDrop))
        {
            var end = GetRandomRectanglePosition(dropPositionOrigin, width, height);
            var pay = PayGems(amount, type);
            void Start() => SendGem(pay, GetRandomRectanglePosition(spawnPosition, spawnWidth, spawnHeight), end, type, gemText, isUI, unscaledTime,
                randomUiSize ? EffectRandom.Range(minGemSize, maxGemSize) : UIScale, offset, delay, burstEase);
            if (randomSpawnDuration) Tweens.AfterReal(EffectRandom.Range(0f, 0.5f), Start);
            else Start();
        }
    }

    public void CreateFlyingGemSequence(long totalAmount, int maxNumberOfGemsToDrop, Vector3 spawnPosition, Text? gemText, bool isUI, bool unscaledTime, float delay)
    {
        Action[] pays = [.. Share(totalAmount, maxNumberOfGemsToDrop).Select(amount => PayGems(amount, ExplosionType.Fly))];
        InTurn(pays.Length, delay, i => SendGem(pays[i], spawnPosition, spawnPosition, ExplosionType.Fly, gemText, isUI, unscaledTime));
    }

    static void PayNothing() { }

    /// Owed from now on. Rain pays nothing.
    Action PayGems(long amount, ExplosionType type) => type switch
    {
        ExplosionType.Rain => PayNothing,
        ExplosionType.Fly => Pending.Promise(() => PlayerManager.Instance.AddInventoryGem(amount)),
        _ => Pending.Promise(() => PlayerManager.Instance.AddGem(amount)),
    };

    void SendGem(Action pay, Vector3 from, Vector3 to, ExplosionType type, Text? gemText, bool isUI,
        bool unscaledTime, float size = 0.25f, float offset = 0, float delay = 0.5f, Ease? ease = null)
    {
        if (type == ExplosionType.Rain) return;
        bool isInventory = type == ExplosionType.Fly;
        var way = new Way(isUI ? gemUiPool : gemPool, IconOf(gemText ?? HUDUIManager.Instance.GemText, isUI, type == ExplosionType.Burst ? offset : 0), unscaledTime, () =>
        {
            if (isInventory) gemText?.Transform.Bounce();
            pay();
        })
        { Type = type, Size = isUI ? size : WorldGem, DropTime = 0.5f, Stay = delay, Ease = ease ?? Ease.OutExpo, Spins = true };
        if (isInventory) (way.Size, way.EndSize, way.ShrinkAfter, way.ShrinkTime) = (SequenceSize, 0.25f, 0.5f, 0.5f);
        Send(way, from, to);
    }
}
