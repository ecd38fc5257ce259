/*
 * Compares the owned amounts with the last shown ones whenever it is enabled and in each frame,
 * and writes the text only after a difference. `Keep` attaches it without asking a manager for
 * anything; until then its arrays are empty and `Show` does nothing.
 */
namespace Trovanites.Game;

/// Keeps a text at what the player owns. Unlike a `Follower`, it may be laid out before the managers are there.
public sealed class Balance : Component
{
    const string Gap = "      ";

    Text text = null!;
    Util.SpriteType[] currencies = [];
    long[] shown = [];

    /// <summary>
    /// What is still on its way is held back: 500 dust with 40 under way shows as 460. A currency
    /// without a case throws.
    /// </summary>
    static long Owned(Util.SpriteType currency) => currency switch
    {
        Util.SpriteType.Gem => PlayerManager.Instance.Gem,
        Util.SpriteType.MaskDust => PlayerManager.Instance.MaskDust - CurrencyManager.Instance.DustOnItsWay,
        Util.SpriteType.Souls => PlayerManager.Instance.Souls,
        Util.SpriteType.Token => PlayerManager.Instance.FateToken,
        Util.SpriteType.EventCurrency => EventsManager.Instance.EventCurrency - CurrencyManager.Instance.EventCurrencyOnItsWay,
        _ => throw new ArgumentOutOfRangeException(nameof(currency), currency, null),
    };

    public static void Keep(Text text, params Util.SpriteType[] currencies)
    {
        // Starting from -1 makes an amount of 0 count as a change, so it is written too.
        var balance = text.GameObject.Add<Balance>();
        (balance.text, balance.currencies, balance.shown) = (text, currencies, [.. currencies.Select(static _ => -1L)]);
    }

    protected override void OnEnabled() => Show();
    protected override void OnUpdate() => Show();

    void Show()
    {
        bool isRight = true;
        for (int i = 0; i < currencies.Length; i++)
        {
            long owned = Owned(currencies[i]);
            // No early exit here: the text is joined from all of `shown`, so each entry must be up
            // to date.
            isRight &= owned == shown[i];
            shown[i] = owned;
        }
        if (!isRight) text.Value = string.Join(Gap, currencies.Select((c, i) => Util.InsertSprite(c) + LongConversion.GemDisplayString(shown[i])));
    }
}
