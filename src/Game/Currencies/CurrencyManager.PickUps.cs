namespace Trovanites.Game;

/// Pieces that burst out of a place, or appear one after another, and fly to the counter of what they are.
partial class CurrencyManager
{
    const float SequenceStep = 0.1f, LandTime = 0.3f, SequenceSize = 0.665f, FlownSize = 0.3f, gemRotation = 180;
    /// From the sizes of pick-ups to those of their icons.
    const float IconPicture = 2.2f;

    GameObjectPool<ItemDropInGame> goldPool = null!, goldUiPool = null!, gemPool = null!, gemUiPool = null!, maskDustPool = null!, soulPool = null!;
    GameObjectPool<ItemDropInGame> heroTalentPointPool = null!, chestPointPool = null!, vipPointPool = null!, dailyQuestPointPool = null!;
    GameObjectPool<ItemDropInGame> fateTokenPool = null!, fateTokenUIPool = null!, eventCurrencyPool = null!, eventCurrencyUIPool = null!;
    GameObjectPool<ItemDropInGame> maskPool = null!, runePool = null!, perkPool = null!, buffPool = null!;

    /// No flight has to build its pieces.
    void FillPools()
    {
        const int Many = 20, Some = 12, Few = 10;
        goldPool = Fill("icons/gold", Transform, Many);
        goldUiPool = Fill("icons/gold", uiPickUps, Many);
        gemPool = Fill("icons/gem", Transform, Many);
        gemUiPool = Fill("icons/gem", uiPickUps, Many);
        maskDustPool = Fill("icons/dust", uiPickUps, Many);
        soulPool = Fill("icons/soul", uiPickUps, Many);
        heroTalentPointPool = Fill("icons/talent", uiPickUps, Many);
        chestPointPool = Fill("icons/chest-point", uiPickUps, Many);
        vipPointPool = Fill("icons/vip", uiPickUps, Many);
        dailyQuestPointPool = Fill("icons/star", uiPickUps, Many);
        // Not where their names say: bought tokens fall into an open window, and a jester's fly under it.
        fateTokenPool = Fill("icons/token", uiPickUps, Many);
        fateTokenUIPool = Fill("icons/token", battlePickUps, Many);
        eventCurrencyPool = Fill("icons/event", Transform, Some);
        eventCurrencyUIPool = Fill("icons/event", uiPickUps, Some);
        maskPool = Fill("icons/new-mask", uiPickUps, Few);
        runePool = Fill("icons/rune-red-round", uiPickUps, Few);
        perkPool = Fill("tabs/charms", uiPickUps, Few);
        // Each flies with its hero's face.
        buffPool = Fill("portraits/dog", uiPickUps, HeroesManager.TEAM_SIZE);

        GameObjectPool<ItemDropInGame> Fill(string picture, Transform layer, int capacity) => new(ItemDropInGame.Template(picture, onCanvas: layer != Transform), capacity, layer);
    }

    /// The way of one piece. `Target` is asked when it leaves for its counter. `Held`: seconds that it is shown before it flies.
    sealed record Way(GameObjectPool<ItemDropInGame> Pool, Func<Vector3> Target, bool Unscaled, Action Landed)
    {
        public ExplosionType Type = ExplosionType.Burst;
        public float Size = 0.25f, Turn = 180, DropTime = 0.2f, Stay = 0.2f, ShrinkTime = 0.3f, Speed, Held;
        public float? EndSize, ShrinkAfter;
        public Ease Ease = Ease.OutExpo;
        public bool Spins;
        public Transform? Parent;
        public Sprite? Picture;
    }

    /// The first pieces take what is left over, or the last one all of it.
    internal static long[] Share(long total, int pieces, bool restOnLast = false)
    {
        if (total < 1) return [];
        long count = Math.Min(total, pieces), share = total / count, rest = total % count;
        var shares = new long[count];
        Array.Fill(shares, share);
        if (restOnLast) shares[^1] += rest;
        else for (int i = 0; i < rest; i++) shares[i]++;
        return shares;
    }

    void Send(Way way, Vector3 from, Vector3 to)
    {
        to = InPicture(to);
        var drop = way.Pool.GetObject();
        var body = drop.Transform;
        if (way.Picture != null) drop.ItemObject.GameObject.Get<SpriteRenderer>()!.Sprite = way.Picture;
        body.Position = from;
        body.LocalScale = new(way.Size * IconPicture);
        body.LocalEuler = new(0, 0, way.Type == ExplosionType.Fly ? 0 : EffectRandom.Range(-way.Turn, way.Turn));
        drop.ItemObject.LocalPosition = Vector3.Zero;
        drop.ShadowSetActive(false);
        drop.GameObject.SetActive(true);
        if (way.Parent != null) body.SetParent(way.Parent);
        void Leave() => Fly(drop, way);
        if (way.Held > 0) Tweens.AfterReal(way.Held, Leave).Id(drop);
        else if (way.Type == ExplosionType.Fly) Leave();
        else if (way.Type == ExplosionType.Jump) Jump(drop, from, to, way.Unscaled).OnComplete(Leave);
        else
        {
            if (way.Spins) body.RotateBy(EffectRandom.Range(-gemRotation, gemRotation), way.DropTime);
            body.MoveTo(to, way.DropTime).Ease(way.Ease).Unscaled(way.Unscaled).OnComplete(Leave);
        }
    }

    void Fly(ItemDropInGame drop, Way way)
    {
        var body = drop.Transform;
        if (way.EndSize is { } size) body.ScaleTo(size * IconPicture, way.ShrinkTime).Delay(way.ShrinkAfter ?? way.Stay);
        var flight = body.MoveTo(way.Target() with { Z = body.Position.Z }, way.Speed > 0 ? way.Speed : LandTime).Delay(way.Stay).Unscaled(way.Unscaled);
        if (way.Speed > 0) flight.AtSpeed();
        flight.OnComplete(() =>
        {
            Tweens.Kill(body);
            if (way.Parent != null) body.SetParent(uiPickUps);
            drop.GameObject.SetActive(false);
            way.Pool.ReturnObject(drop);
            way.Landed();
        });
    }

    /// One piece after another, in real time.
    static void InTurn(int count, float delay, Action<int> send)
    {
        for (int i = 0; i < count; i++)
        {
            int piece = i;
            Tweens.AfterReal(delay + SequenceStep * i, () => send(piece));
        }
    }

    static Func<Vector3> IconOf(Text counter, bool isUI, float offset = 0) => () => Util.ConvertIconPosInTextToWorldPos(counter, isUI) + new Vector3(0, offset, 0);
}
