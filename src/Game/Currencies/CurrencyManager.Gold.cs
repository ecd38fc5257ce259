/*
 * Drops gold coins, lets them burst, hop or rain to the ground, and flies them to the gold counter
 * of the HUD. Explode works out the bonus and the shares, Drop sets up one coin and its promise,
 * and FlyGold and Land bring it home and pay. Coins of a paused jump stop before their flight and
 * wait in `held` and `heldFlights` until ResumeGoldCoinsTween lets them go. These coins don't use
 * Send, but Send borrows Jump for its own pieces.
 */
namespace Trovanites.Game;

partial class CurrencyManager
{
    const float HopTime = 0.2f, FlightTime = 0.5f;

    /// <summary>
    /// IsUI is kept because a coin must go back to the pool it came from. Amount already contains
    /// the tenfold, and IsTenfold only tells the HUD.
    /// </summary>
    sealed record Coin(ItemDropInGame Drop, BigFloat Amount, bool IsUI, bool IsTenfold, Action Pay);

    /// <summary>
    /// Filled together with `heldFlights` and emptied together with it.
    /// </summary>
    readonly List<ItemDropInGame> held = [];
    readonly List<Tween> heldFlights = [];

    /// Coins that wait for the first lesson.
    public IReadOnlyList<ItemDropInGame> tutorialGold => held;
    public Vector3 tutorialGoldOriginPosition { get; private set; }

    public void CreateCircleCoinExplosion(BigFloat totalAmount, int maxNumberOfCoinsToDrop, Vector3 spawnPosition, Vector3 dropPositionOrigin, float radius,
        ExplosionType type, bool isUI = false, bool unscaledTime = false, float coinFlyDelay = 0.5f, bool considerX10 = false) =>
        Explode(totalAmount, maxNumberOfCoinsToDrop, () => spawnPosition, () => GetRandomCirclePosition(dropPositionOrigin, radius), type, isUI, unscaledTime, coinFlyDelay, false, considerX10);

    public void CreateRectangleCoinExplosion(BigFloat totalAmount, int maxNumberOfCoinsToDrop, Area from, Area to, ExplosionType type,
        bool isUI = false, bool unscaledTime = false, float coinFlyDelay = 0.5f, bool isPauseFly = false)
    {
        // Set only for paused coins, and it stays after they have been resumed.
        if (isPauseFly) tutorialGoldOriginPosition = to.Centre;
        Explode(totalAmount, maxNumberOfCoinsToDrop, () => from.Random, () => to.Random, type, isUI, unscaledTime, coinFlyDelay, isPauseFly, true);
    }

    /// What coins of so much gold pay.
    public static BigFloat WithBonus(BigFloat gold) => gold * GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.AllGoldIncrease);
    /// <summary>
    /// Shows the bonus only: neither the rounding nor the chance of ten times the gold is in it.
    /// </summary>
    public static string TellWithBonus(BigFloat gold) => NumberUtils.ToGameDisplayString(WithBonus(gold), true);

    void Explode(BigFloat totalAmount, int coins, Func<Vector3> from, Func<Vector3> to, ExplosionType type,
        bool isUI, bool unscaledTime, float coinFlyDelay, bool isPauseFly, bool considerX10)
    {
        // Coins have no Fly way: Drop would treat it as Rain, so it ends here.
        if (totalAmount <= 0 || type == ExplosionType.Fly) return;
        bool x10 = considerX10 && RandomEx.Chance01(GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.GetExtraGoldChance));
        var total = BigFloat.Round(WithBonus(totalAmount) * (x10 ? 10 : 1));
        // Ten times the gold comes in five times the coins, so each is worth about double: 12 gold
        // in 10 coins becomes 120 in 50, with no other bonus.
        if (x10) coins *= 5;
        // No coin may be worth less than 1. A total that rounds to 0 leaves no coins, and the next
        // line returns before the division.
        if (coins > total) coins = total.ToInt32();
        if (coins < 1) return;
        var share = BigFloat.Floor(total / coins);
        // The first `rest` coins get one more: 23 gold in 5 coins gives a share of 4 and a rest of
        // 3, so 5, 5, 5, 4 and 4.
        int rest = BigFloat.Round(total - share * coins).ToInt32();
        for (int i = 0; i < coins; i++)
        {
            Drop(share + (i < rest ? 1 : 0), from(), CalculateZPos(InPicture(to())), type, isUI, unscaledTime, coinFlyDelay, isPauseFly, x10);
        }
    }

    void Drop(BigFloat amount, Vector3 start, Vector3 end, ExplosionType type, bool isUI, bool unscaledTime, float coinFlyDelay, bool isPauseFly, bool x10)
    {
        var drop = (isUI ? goldUiPool : goldPool).GetObject();
        drop.Transform.LocalScale = new(EffectRandom.Range(minGoldSize, maxGoldSize) * CoinPicture);
        drop.Transform.Position = start;
        // Hops move this inner object, so a coin from the pool is put back on its ground point
        // first.
        drop.ItemObject.LocalPosition = Vector3.Zero;
        drop.GameObject.SetActive(true);
        drop.ShadowSetActive(true);
        // Promised before the coin moves. The second action adds the same amount to a save.
        var coin = new Coin(drop, amount, isUI, x10, Pending.Promise(() => PlayerManager.Instance.AddGold(amount), saved => saved.gold += amount));
        // Only a Jump can be held. Burst and Rain fly on even when a pause is asked for.
        void Fly() => FlyGold(coin, unscaledTime, coinFlyDelay, isPauseFly && type == ExplosionType.Jump);
        if (type == ExplosionType.Burst) drop.Transform.MoveTo(end, 0.5f).Ease(Ease.OutExpo).Unscaled(unscaledTime).OnComplete(Fly);
        else if (type == ExplosionType.Jump) Jump(drop, start, end, unscaledTime).OnComplete(Fly);
        else Rain(drop, end, isUI, unscaledTime, Fly);
    }

    static Sequence Jump(ItemDropInGame drop, Vector3 from, Vector3 to, bool unscaledTime)
    {
        // Three hops, each shorter than the last: from 0 to 100 the coin touches down at 50, 75
        // and 100.
        var middle = (from + to) / 2;
        return Hops(drop, unscaledTime, (middle, 150), ((to + middle) / 2, 105), (to, 31.500002f));
    }

    static Sequence Hops(ItemDropInGame drop, bool unscaledTime, params ReadOnlySpan<(Vector3 To, float Height)> hops)
    {
        var way = Tweens.Sequence().Ease(Ease.OutQuart).Unscaled(unscaledTime).Id(drop);
        // The inner object jumps in units of its scaled parent, so the height is divided by that
        // scale: at 0.5 a hop of 150 is 300 inside and looks like 150.
        float height = 1 / drop.Transform.LocalScale.Y;
        foreach (var (to, high) in hops) way.Append(drop.Transform.MoveTo(to, HopTime)).Join(drop.ItemObject.LocalJump(Vector3.Zero, high * height, 1, HopTime));
        return way;
    }

    static void Rain(ItemDropInGame drop, Vector3 end, bool isUI, bool unscaledTime, Action fly)
    {
        // The first touchdown lies halfway between the end and a random point, which leaves a way
        // to hop.
        var first = (end + GetRandomRectanglePosition(end, 600, 200)) / 2;
        // Replaces the start that Drop has set. At speed 3500 a fall of 1000 to 1500 takes about
        // 0.29 to 0.43 seconds.
        drop.Transform.Position = first + new Vector3(0, EffectRandom.Range(1000f, 1500f), 0);
        if (!isUI) drop.ShadowSetActive(false);
        Tweens.AfterReal(EffectRandom.Range(0f, 0.1f), () => drop.Transform.MoveYTo(first.Y, 3500).AtSpeed().Ease(Ease.Linear).OnComplete(() =>
        {
            drop.ShadowSetActive(true);
            Hops(drop, unscaledTime, ((end + first) / 2, 350), (end, 245)).OnComplete(fly);
        })).Id(drop);
    }

    void FlyGold(Coin coin, bool unscaledTime, float coinFlyDelay, bool isPauseFly)
    {
        var drop = coin.Drop;
        // Read once, before a possible pause, so a held coin still flies to where the counter was
        // then. Z stays the coin's own.
        var target = Util.ConvertIconPosInTextToWorldPos(HUDUIManager.Instance.GoldText, coin.IsUI) with { Z = drop.Transform.Position.Z };
        var flight = drop.Transform.MoveTo(target, FlightTime).Delay(coinFlyDelay).Unscaled(unscaledTime).OnStart(() =>
        {
            drop.ShadowSetActive(false);
            coinsPickedUp++;
        }).OnComplete(() => Land(coin));
        if (!isPauseFly) return;
        flight.Pause();
        held.Add(drop);
        heldFlights.Add(flight);
    }

    void Land(Coin coin)
    {
        coin.Drop.GameObject.SetActive(false);
        (coin.IsUI ? goldUiPool : goldPool).ReturnObject(coin.Drop);
        HUDUIManager.Instance.PlayGoldTextBounceEffect();
        HUDUIManager.Instance.ShowGoldAddedAmount(coin.Amount, coin.IsTenfold);
        coin.Pay();
    }

    /// <summary>
    /// Coins held after this call wait for the next one. `tutorialGold` shows the same list, so it
    /// is empty afterwards.
    /// </summary>
    public void ResumeGoldCoinsTween()
    {
        foreach (var flight in heldFlights) flight.Resume();
        heldFlights.Clear();
        held.Clear();
    }
}
