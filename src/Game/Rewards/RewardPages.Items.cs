namespace Trovanites.Game;

/// Sections below each other, the whole in the middle. Each piece appears when its turn comes, the rarer the slower.
partial class RewardPages<T>
{
    const int MAX_MASK_PER_ROW = 4, MAX_RUNE_PER_ROW = 5, MAX_PET_PER_ROW = 2;
    const float TITLE_SIZE_Y = 39, BetweenSections = 25, CounterX = 270, PetWidth = 510, BroadestRow = 980, Largest = 1.6f;
    static readonly Vector2 MaskSize = new(ReceivedItemMask.Size), RuneSize = new(ReceivedItemRune.Width, ReceivedItemRune.Height);

    readonly record struct Counter(ReceivedItemCurrency Tile, long Amount, Util.SpriteType Currency);

    /// Between a header and what stands around it.
    protected float TITLE_GAP { get; init; } = 15;
    protected bool HasGemTitle { get; set; }
    /// The height for what was won, and its middle. What it came out of stands above it.
    protected const float RoomY = 90;
    const float Room = 1560, RoomBelowGiver = 1230, BelowGiverY = -90;

    /// `Step`: seconds until the next one; the picture shows at their end.
    readonly record struct Pace(float Step, AudioItem Sound, float ColorChange = 0, AudioItem ChangeSound = AudioItem.NONE)
    {
        const float Burst = 0.1f;

        public static readonly Pace Common = new(0.2f, AudioItem.UI_ITEM_COMMON);

        public static Pace Of(RarityType rarity) => rarity switch
        {
            RarityType.Rare => Common with { Sound = AudioItem.UI_ITEM_RARE },
            RarityType.Epic => new(1.1f, AudioItem.UI_ITEM_EPIC),
            RarityType.Legendary => new(1.6f, AudioItem.UI_ITEM_EPIC, 1, AudioItem.UI_ITEM_LEGENDARY),
            _ => Common,
        };

        public void Play(ReceivedItem tile) => tile.PlayAppearEffect(Step - Burst, Step, ColorChange, Sound, ChangeSound);
    }

    float top, broadest, turn;
    Sequence appearSequence = null!;

    /// All but pets and costumes. False when there is nothing else, so that `then` isn't called.
    protected bool CreateItems(ShopReturnData given, Action then)
    {
        ClearPage();
        List<MaskData> masks = [.. given.newMasksWithId.Select(static m => new MaskData(m))];
        MasksManager.SortList(masks, MasksManager.SortType.Rarity, true);
        Counter[] counters = [.. Counters(given)];
        if (masks.Count + given.newFortuneRunesWithId.Count + given.newRunesWithId.Count + counters.Length == 0) return false;

        BeginLayout();
        turn = 0;
        appearSequence = Tweens.Sequence().Unscaled().Id(this);
        ShowMasks(masks);
        ShowRunes(fortuneRuneGlow, given.newFortuneRunesWithId);
        ShowRunes(runeGlow, given.newRunesWithId);
        ShowCounters(counters);
        Fit();
        appearSequence.CallAt(turn + Settle, () => isRevealing = false).Interval(UntilButton).OnComplete(then);
        return true;
    }

    IEnumerable<Counter> Counters(ShopReturnData given)
    {
        if (given.maskDustQuantity > 0) yield return new(dustItem, given.maskDustQuantity, Util.SpriteType.MaskDust);
        if (given.gemsQuantity > 0) yield return new(gemItem, given.gemsQuantity, Util.SpriteType.Gem);
    }

    static int Rows(int count, int perRow) => (count + perRow - 1) / perRow;

    void BeginLayout() => (top, broadest) = (0, ReceivedItemCurrency.Width);

    /// What was laid out from 0 down comes into the middle of its room: little of it large, much of it small.
    void Fit()
    {
        var (room, middle) = giver is { ActiveSelf: true } ? (RoomBelowGiver, BelowGiverY) : (Room, RoomY);
        float scale = MathF.Min(Largest, MathF.Min(room / MathF.Max(1, -top), BroadestRow / broadest));
        content.LocalScale = new(scale);
        content.LocalPosition = new(0, middle - top * scale / 2, 0);
    }

    /// One row after another below the header, the last one in the middle.
    void Lay(RectTransform? header, IReadOnlyList<Component> tiles, int perRow, Vector2 size)
    {
        if (tiles.Count == 0) return;
        if (top < 0) top -= BetweenSections;
        if (header != null) ShowHeader(header);
        for (int i = 0; i < tiles.Count; i++)
        {
            int row = i / perRow, inRow = Math.Min(perRow, tiles.Count - row * perRow);
            tiles[i].Rectangle.AnchoredPosition = new((i % perRow - (inRow - 1) / 2f) * size.X, top - (row + 0.5f) * size.Y);
        }
        top -= Rows(tiles.Count, perRow) * size.Y + TITLE_GAP;
        broadest = MathF.Max(broadest, Math.Min(tiles.Count, perRow) * size.X);
        // Names stand over the light of the row below.
        foreach (var row in tiles.Chunk(perRow))
            foreach (var tile in row.Reverse()) tile.Transform.SetAsFirst();
    }

    void ShowHeader(RectTransform header)
    {
        header.AnchoredPosition = new(0, top - TITLE_SIZE_Y / 2);
        header.GameObject.SetActive(true);
        top -= TITLE_SIZE_Y + TITLE_GAP;
    }

    void Reveal(ReceivedItem tile, Pace pace)
    {
        appearSequence.CallAt(turn, () => pace.Play(tile));
        turn += pace.Step;
    }

    void ShowMasks(List<MaskData> masks)
    {
        ReceivedItemMask[] tiles = [.. masks.Select(_ => maskPool.GetObject())];
        Lay(maskGlow, tiles, MAX_MASK_PER_ROW, MaskSize);
        foreach (var (tile, mask) in tiles.Zip(masks))
        {
            tile.AssignMaskData(mask);
            Reveal(tile, Pace.Of(mask.Rarity));
        }
    }

    void ShowRunes(RectTransform header, List<RuneReturnData> runes)
    {
        ReceivedItemRune[] tiles = [.. runes.Select(_ => runePool.GetObject())];
        Lay(header, tiles, MAX_RUNE_PER_ROW, RuneSize);
        foreach (var (tile, rune) in tiles.Zip(runes))
        {
            tile.AssignRuneData(RunesManager.GetNewRuneData(rune));
            Reveal(tile, Pace.Common);
        }
    }

    /// Both come at once.
    void ShowCounters(ReadOnlySpan<Counter> counters)
    {
        if (HasGemTitle && counters is [.., { Currency: Util.SpriteType.Gem }])
        {
            top -= BetweenSections;
            ShowHeader(gemGlow);
        }
        foreach (var (tile, amount, currency) in counters)
        {
            tile.AssignAmount(amount, currency);
            tile.Rectangle.AnchoredPosition = new(counters.Length == 1 ? 0 : currency == Util.SpriteType.MaskDust ? CounterX : -CounterX, top - ReceivedItemCurrency.Height / 2);
            appearSequence.CallAt(turn, () => Pace.Common.Play(tile));
        }
        if (counters.Length == 0) return;
        top -= ReceivedItemCurrency.Height;
        broadest = MathF.Max(broadest, (counters.Length - 1) * 2 * CounterX + ReceivedItemCurrency.Width);
        turn += Pace.Common.Step;
    }
}
