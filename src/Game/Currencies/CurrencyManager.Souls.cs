/*
 * Sends souls and mask dust to their counters, as bursts or as sequences. Souls go through
 * SendSoul, which falls back to the relics' tab when no counter is given; dust starts from the Way
 * that Dust prepares. Whether landing pays depends on the call: a flag decides it for soul bursts
 * and dust sequences, soul sequences pay the inventory, and dust bursts only lower DustOnItsWay.
 * Each landed piece of dust raises OnMaskDustEffectDone, whichever method sent it.
 */
namespace Trovanites.Game;

partial class CurrencyManager
{
    const float SoulSpeed = 3500, DustSize = 0.4f;

    /// One piece of mask dust has landed.
    public event Action? OnMaskDustEffectDone;

    static MenuButton relicMenuButton => UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Artifact];

    /// Without a counter they fly to the relics' tab.
    public void CreateSoulExplosion(long totalAmount, int maxNumberToDrop, Vector3 spawnPosition, Area to, Text? soulText, bool unscaledTime,
        float dropSpeed, float stayDelay, float offset, bool addCurrency)
    {
        foreach (long amount in Share(totalAmount, maxNumberToDrop))
            SendSoul(addCurrency ? Pending.Promise(() => PlayerManager.Instance.AddSouls(amount)) : null, spawnPosition,
                to.Random, soulText, unscaledTime, dropSpeed, stayDelay, offset, false);
    }

    public void CreateFlyingSoulSequence(long totalAmount, int maxNumberToDrop, Vector3 spawnPosition, Text? soulText, bool isUI, bool unscaledTime, float delay)
    {
        // Promised for all pieces now, before the first one has had its turn.
        Action[] pays = [.. Share(totalAmount, maxNumberToDrop).Select(amount => Pending.Promise(() => PlayerManager.Instance.AddInventorySouls(amount)))];
        InTurn(pays.Length, delay, i => SendSoul(pays[i], spawnPosition, spawnPosition, soulText, unscaledTime, 0, 0.5f, 0, true));
    }

    /// <summary>
    /// `dropSpeed` is a time in seconds: it becomes the DropTime of the burst. `offset` counts only
    /// on the way to the tab.
    /// </summary>
    void SendSoul(Action? pay, Vector3 from, Vector3 to, Text? soulText, bool unscaledTime, float dropSpeed, float stayDelay, float offset, bool isInventory)
    {
        // Either way a function, so the place is read when the soul leaves and not when it
        // appears.
        var target = soulText != null ? IconOf(soulText, true) : () => relicMenuButton.Transform.Position + new Vector3(0, offset, 0);
        var way = new Way(soulPool, target, unscaledTime, () =>
        {
            if (soulText != null) soulText.Transform.Bounce();
            else relicMenuButton.BounceIcon();
            pay.Raise();
        })
        { Size = FlownSize, Turn = 60, DropTime = dropSpeed, Stay = stayDelay, Speed = soulText == null ? SoulSpeed : 0 };
        // A sequence starts larger, shrinks to FlownSize and skips the drop.
        if (isInventory) (way.Type, way.Size, way.EndSize) = (ExplosionType.Fly, SequenceSize, FlownSize);
        Send(way, from, to);
    }

    /// Credited already, though counters show it only as it lands.
    public long DustOnItsWay { get; private set; }

    /// Only shows: the caller credits the dust.
    public void CreateMaskDustExplosion(long totalAmount, int maxMaskDustToDrop, Vector3 spawnPosition,
        Area to, Vector3 maskDustIconPos, bool unscaledTime)
    {
        // Matched by the promises below, whose shares add up to this total.
        DustOnItsWay += totalAmount;
        foreach (long amount in Share(totalAmount, maxMaskDustToDrop))
        {
            // The count goes down first, so listeners of the event already read the new value.
            var landed = Pending.Promise(() => DustOnItsWay -= amount) + OnDustLanded;
            Send(Dust(() => maskDustIconPos, unscaledTime, 0.2f, landed), spawnPosition, to.Random);
        }
    }

    /// `dustIsAdded`: the player has it already.
    public void CreateFlyingDustSequence(int totalAmount, int maxNumberToDrop, Vector3 spawnPosition,
        Text dustText, bool unscaledTime, float delay, float stayDelay, float startScale, bool dustIsAdded)
    {
        // All pieces are taken from the pool at once and wait in sight, unlike in InTurn. With a
        // delay of 0.5 the third is held for 0.7 seconds, and then stays `stayDelay` longer.
        foreach (var (i, amount) in Share(totalAmount, maxNumberToDrop).Index())
        {
            Action? pay = dustIsAdded ? null : Pending.Promise(() => PlayerManager.Instance.AddMaskDust(amount));
            var way = Dust(IconOf(dustText, true), unscaledTime, stayDelay, () =>
            {
                // Pays before the event, so listeners run after the dust has been credited.
                pay.Raise();
                OnDustLanded();
            });
            (way.Type, way.Size, way.Held) = (ExplosionType.Fly, startScale, delay + SequenceStep * i);
            Send(way, spawnPosition, spawnPosition);
        }
    }

    void OnDustLanded() => OnMaskDustEffectDone.Raise();
    /// <summary>
    /// Shrinks from DustSize to FlownSize once its stay is over. The sequence replaces the first
    /// size with its own.
    /// </summary>
    Way Dust(Func<Vector3> target, bool unscaledTime, float stay, Action landed) =>
        new(maskDustPool, target, unscaledTime, landed) { Size = DustSize, Stay = stay, EndSize = FlownSize };
}
