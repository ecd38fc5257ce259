/*
 * Sends currencies of several kinds to their counters, as a burst around a point or as a sequence
 * from one spot. Both ways split the total into shares, make a payment for each share with Pay,
 * and hand it to SendCurrency, which picks the pool and runs the payment on landing. Credit then
 * books the share with the player or the events. Event currency in a burst is the exception:
 * landing only lowers EventCurrencyOnItsWay, which the burst raised at its start.
 */
namespace Trovanites.Game;

partial class CurrencyManager
{
    /// Credited already, though counters show it only as it lands.
    public int EventCurrencyOnItsWay { get; private set; }

    /// Credited as they land, but for event currency: that the caller has added already.
    public void CreateCircleCurrencyExplosion(CurrencyType currencyType, long totalAmount, int maxNumberOfGemsToDrop, Vector3 spawnPosition, Vector3 dropPositionOrigin, float radius,
        Text gemText, bool isUI, bool unscaledTime, float delay)
    {
        // Raised by the whole before a piece leaves. Each landing takes off its share, and the
        // shares add up to the total, so the count comes back to where it was.
        if (currencyType == CurrencyType.EventCurrency) EventCurrencyOnItsWay += (int)totalAmount;
        foreach (long amount in Share(totalAmount, maxNumberOfGemsToDrop, restOnLast: true))
            SendCurrency(currencyType, Pay(currencyType, amount, false), spawnPosition,
                GetRandomCirclePosition(dropPositionOrigin, radius), ExplosionType.Burst, gemText, isUI, unscaledTime, delay, SequenceSize);
    }

    /// `totalAmountLong` comes before `totalAmount`.
    public void CreateFlyingCurrencySequence(CurrencyType currencyType, BigFloat totalAmount, int maxNumberOfGemsToDrop, Vector3 spawnPosition, Text gemText, bool isUI, bool unscaledTime,
        float delay, float startSize = SequenceSize, Transform? tempParent = null, long totalAmountLong = 0)
    {
        var total = totalAmountLong >= 1 ? new BigFloat(totalAmountLong) : BigFloat.Round(totalAmount);
        // Less than half a piece rounds to 0 and ends here, before the division by `count`.
        if (total < 1) return;
        int count = total < maxNumberOfGemsToDrop ? (int)total.ToDouble() : maxNumberOfGemsToDrop;
        // The last piece takes what rounding down leaves: 10 over 4 pieces gives 2, 2, 2 and 4.
        var share = BigFloat.Floor(total / count);
        var last = total - share * (count - 1);
        var pays = new Action[count];
        // Every payment is promised now, though the pieces leave one by one, so shares still
        // waiting for their turn are owed too.
        for (int i = 0; i < count; i++) pays[i] = Pay(currencyType, i == count - 1 ? last : share, true);
        InTurn(count, delay, i => SendCurrency(currencyType, pays[i], spawnPosition, spawnPosition, ExplosionType.Fly, gemText, isUI, unscaledTime, 0.5f, startSize, tempParent));
    }

    void SendCurrency(CurrencyType currencyType, Action pay, Vector3 from, Vector3 to, ExplosionType type,
        Text gemText, bool isUI, bool unscaledTime, float delay, float startSize, Transform? tempParent = null)
    {
        bool isInventory = type == ExplosionType.Fly;
        // Dust and tokens come from one pool each, whatever `isUI` says. It still decides where
        // their counter is looked for.
        var pool = currencyType switch
        {
            CurrencyType.Gem => isUI ? gemUiPool : gemPool,
            CurrencyType.Dust => maskDustPool,
            CurrencyType.Token => fateTokenPool,
            CurrencyType.EventCurrency => isUI ? eventCurrencyUIPool : eventCurrencyPool,
            _ => isUI ? goldUiPool : goldPool,
        };
        var way = new Way(pool, IconOf(gemText, isUI), unscaledTime, () =>
        {
            gemText.Transform.Bounce();
            pay();
        })
        { Type = type, DropTime = 0.5f, Stay = delay, Spins = true, Parent = tempParent };
        // Only a sequence takes `startSize` and shrinks in flight. A burst keeps the default size
        // of Way.
        if (isInventory) (way.Size, way.EndSize) = (startSize, FlownSize);
        Send(way, from, to);
    }

    /// <summary>
    /// Tokens and gold also bring an action that adds the share to a save, the other kinds pass
    /// null. The amount is fixed here, not on landing.
    /// </summary>
    Action Pay(CurrencyType currencyType, BigFloat amount, bool isInventory) => Pending.Promise(() => Credit(currencyType, amount, isInventory), currencyType switch
    {
        CurrencyType.Token => saved => saved.token += (int)Whole(amount),
        CurrencyType.Gold => saved => saved.gold += amount,
        _ => null,
    });

    /// A share may fall short of its whole number by a hair.
    static long Whole(BigFloat amount) => (long)Math.Round(amount.ToDouble());

    static void Credit(CurrencyType currencyType, BigFloat amount, bool isInventory)
    {
        var player = PlayerManager.Instance;
        switch (currencyType)
        {
            case CurrencyType.Gem: player.AddGem(Whole(amount)); break;
            case CurrencyType.Dust: player.AddMaskDust(Whole(amount)); break;
            case CurrencyType.Token: player.AddFateToken((int)Whole(amount)); break;
            // Must stand before the plain EventCurrency case, which would otherwise take sequences
            // as well and lower the count instead of paying.
            case CurrencyType.EventCurrency when isInventory: EventsManager.Instance.AddInventoryEventCurrency((int)Whole(amount)); break;
            case CurrencyType.EventCurrency: Instance.EventCurrencyOnItsWay -= (int)Whole(amount); break;
            // Gold stays a BigFloat and is not rounded, unlike the kinds that go through Whole.
            case CurrencyType.Gold: player.AddGold(amount); break;
        }
    }
}
