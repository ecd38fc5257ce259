/*
 * Sends gems from a point, from an area or one after another, and pays for them as they land. Each
 * public method splits the total with Share, turns every share into a payment with PayGems, and
 * passes it to SendGem, which builds the Way. The ExplosionType decides both the look and the
 * purse: Fly pays the inventory, Rain nothing, the others the wallet. Payments are made before any
 * delay, so a gem that has yet to appear is already owed.
 */
namespace Trovanites.Game;

partial class CurrencyManager
{
    /// <summary>
    /// The first two bound the random size of gems with HasOwnSize. WorldGem replaces either size
    /// off the canvas.
    /// </summary>
    const float minGemSize = 0.2f, maxGemSize = 0.35f, WorldGem = 0.25f;

    /// Bursts pay the wallet when they land, sequences the goods won in a prestige.
    public void CreateCircleGemExplosion(long totalAmount, int maxNumberOfGemsToDrop, Vector3 spawnPosition, Vector3 dropPositionOrigin, float radius, ExplosionType type,
        Text? gemText = null, bool isUI = false, bool unscaledTime = false)
    {
        // The first pieces take the rest: 10 gems in 4 pieces are 3, 3, 2 and 2.
        foreach (long amount in Share(totalAmount, maxNumberOfGemsToDrop))
            SendGem(PayGems(amount, type), spawnPosition, GetRandomCirclePosition(dropPositionOrigin, radius), type, gemText, isUI, unscaledTime);
    }

    /// On the canvas a piece is `Size` large, or of a size of its own, and lands `Offset` above its counter.
    public sealed record GemFlight(float Size = 0.25f, float Offset = 0, float Delay = 0.5f, Ease? Ease = null, bool HasOwnSize = false, bool HasOwnStart = false);

    public void CreateRectangleGemExplosion(long totalAmount, int maxNumberOfGemsToDrop, Area from, Area to, ExplosionType type, Text? gemText = null,
        bool isUI = false, bool unscaledTime = false, GemFlight? flight = null)
    {
        var way = flight ?? new();
        foreach (long amount in Share(totalAmount, maxNumberOfGemsToDrop))
        {
            var end = to.Random;
            // Promised outside Start, since Start may run up to half a second later.
            var pay = PayGems(amount, type);
            void Start() => SendGem(pay, from.Random, end, type, gemText, isUI, unscaledTime,
                way.HasOwnSize ? EffectRandom.Range(minGemSize, maxGemSize) : way.Size, way.Offset, way.Delay, way.Ease);
            // Each piece draws its own wait in real time, so they don't appear all at once.
            if (way.HasOwnStart) Tweens.AfterReal(EffectRandom.Range(0f, 0.5f), Start);
            else Start();
        }
    }

    public void CreateFlyingGemSequence(long totalAmount, int maxNumberOfGemsToDrop, Vector3 spawnPosition, Text? gemText, bool isUI, bool unscaledTime, float delay)
    {
        // Filling the array runs the Select now and once, so each share gets one promise. A lazy
        // sequence would put that off until it is read.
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
        // Rain shows nothing here, and its payment is the empty one, so no gem is lost by leaving.
        if (type == ExplosionType.Rain) return;
        bool isInventory = type == ExplosionType.Fly;
        // Without a counter the gem flies to the one of the HUD. The offset counts for a Burst
        // only.
        var way = new Way(isUI ? gemUiPool : gemPool, IconOf(gemText ?? HUDUIManager.Instance.GemText, isUI, type == ExplosionType.Burst ? offset : 0), unscaledTime, () =>
        {
            // Only a sequence bounces its counter, and only one that the caller named, not the
            // HUD's.
            if (isInventory) gemText?.Transform.Bounce();
            pay();
        })
        { Type = type, Size = isUI ? size : WorldGem, DropTime = 0.5f, Stay = delay, Ease = ease ?? Ease.OutExpo, Spins = true };
        // Replaces the size set above. Shrinking waits 0.5 seconds, as long as the default stay,
        // so it begins with the flight.
        if (isInventory) (way.Size, way.EndSize, way.ShrinkAfter, way.ShrinkTime) = (SequenceSize, 0.25f, 0.5f, 0.5f);
        Send(way, from, to);
    }
}
