/*
 * Creates the masks, runes and pet levels that rewards are made of. Masks and runes take their ids
 * from counters on the player, so each one made uses up an id whether or not it is handed out.
 * Nothing here adds them to the player's collections: the results are returned, or written into
 * the reward, for the caller to book. Pet draws also read the reward being filled, so that levels
 * gained earlier in it count.
 */
namespace Trovanites.GameServer;

sealed partial class Turn
{
    /// What isn't given is drawn.
    public MaskReturnData NewMask(RarityType? rarity = null, int? hero = null, int? skin = null, Element? element = null, int? legendaryId = null)
    {
        // An argument that is given also skips its random draw. The bonuses follow after this
        // block because they depend on the final element and rarity.
        var mask = new MaskReturnData
        {
            id = Player.nextMaskId++,
            heroId = hero ?? Chances.Choice(Random, UnlockedHeroes),
            rarity = rarity ?? DrawRarity(),
            skin = skin ?? Random.Next(HeroSettings.HeroMaskSkins.Length),
            element = element ?? Chances.Choice(Random, Enum.GetValues<Element>()),
            iLevel = Math.Max(1, FormulaCalculations.CalculateMaskItemLevel(Player.maxStage)),
            runeBonuses = RuneColors(),
        };
        // One bonus more than the rarity's number, but at most three: rarity 0 gets one, and 2 or
        // above gets three.
        mask.rollable = Chances.Distinct(Random, Content.Masks.RollableFor(mask.element), Math.Min((int)mask.rarity + 1, 3));
        if (mask.rarity >= RarityType.Epic) mask.unique = Chances.Choice(Random, UniqueBonuses(mask.element));
        if (mask.rarity == RarityType.Legendary) mask.legendaryId = legendaryId ?? NewLegendaryId(mask.heroId);
        return mask;
    }

    /// <summary>
    /// The upper bound is exclusive, so hero 7 gets 701, 702 or 703.
    /// </summary>
    public int NewLegendaryId(int hero) => hero * 100 + Random.Next(1, 4);
    public List<StatModifier.Type> UniqueBonuses(Element element) => [.. Content.Masks.UniqueBonuses.Where(b => b.Element == element).Select(b => b.Stat)];
    /// <summary>
    /// Two or three colours, and the same one may come twice.
    /// </summary>
    public ColorType[] RuneColors() => [.. Enumerable.Range(0, Random.Next(2, 4)).Select(_ => Chances.Choice(Random, Enum.GetValues<ColorType>()))];

    /// If none is as good as promised, the poorest becomes so.
    public List<MaskReturnData> NewMasks(long count, RarityType? promise = null)
    {
        RarityType[] rarities = [.. Enumerable.Range(0, (int)count).Select(_ => DrawRarity())];
        // Raises only the first of the poorest: with a promise of 2, [1, 0, 0] becomes [1, 2, 0].
        // All rarities are drawn before any mask is made, so this can still change them. A promise
        // needs a count of at least 1, as `Max` throws on an empty array.
        if (promise is { } promised && rarities.Max() < promised) rarities[rarities.IndexOf(rarities.Min())] = promised;
        return [.. rarities.Select(r => NewMask(r))];
    }

    /// <summary>
    /// The drawn index becomes the rarity, so the weights in the settings must stand in the order
    /// of the enum's values.
    /// </summary>
    public RarityType DrawRarity() => (RarityType)Chances.Draw(Random, Settings.Draws.MaskRarity.AsSpan());

    public RuneReturnData NewRune(int stars, ColorType? color = null, ShapeType? shape = null) => new()
    {
        id = Player.nextRuneId++,
        level = stars,
        color = color ?? Chances.Choice(Random, Enum.GetValues<ColorType>()),
        shape = shape ?? Chances.Choice(Random, Enum.GetValues<ShapeType>()),
    };

    /// <summary>
    /// Lazy: runes are drawn and ids taken only while the result is enumerated, so go through it
    /// exactly once.
    /// </summary>
    public IEnumerable<RuneReturnData> NewRunes(long count, StarOdds odds)
    {
        for (int i = 0; i < count; i++) yield return NewRune(odds.Draw(Random, MasteryRank));
    }

    public IEnumerable<RuneReturnData> EqualRunes(int count, int stars)
    {
        // Drawn once before the loop, which is what makes the runes equal. Only their ids differ.
        var (color, shape) = (Chances.Choice(Random, Enum.GetValues<ColorType>()), Chances.Choice(Random, Enum.GetValues<ShapeType>()));
        for (int i = 0; i < count; i++) yield return NewRune(stars, color, shape);
    }

    /// Each draw is one level.
    public void AddPets(ShopReturnData reward, long levels)
    {
        // The kind is drawn anew for each level, so one that reaches the maximum on the way drops
        // out of the later draws.
        for (int i = 0; i < levels; i++) AddLevels(reward, DrawPet(reward), 1);
    }

    /// What a grown-up kind can't take goes to others.
    public void AddPet(ShopReturnData reward, int id, int levels)
    {
        if (LevelWith(reward, id) < PET_MAX_LEVEL) AddLevels(reward, id, levels);
        else AddPets(reward, levels);
    }

    /// One that can still grow, as long as any can.
    public int DrawPet(ShopReturnData reward)
    {
        // If every kind is fully grown, the draw falls back to all of them, so a level is still
        // given.
        int[] all = [.. Content.Pets.Select(p => p.Id)], growing = Array.FindAll(all, id => LevelWith(reward, id) < PET_MAX_LEVEL);
        return Chances.Choice(Random, growing.Length > 0 ? growing : all);
    }

    static void AddLevels(ShopReturnData reward, int id, int levels)
    {
        // A kind has one entry in the reward, and its level is the gain, not the total.
        var pet = reward.newPetsWithId.Find(p => p.id == id);
        if (pet == null) reward.newPetsWithId.Add(pet = new() { id = id });
        pet.level += levels;
    }

    /// <summary>
    /// The stored level plus the gain in this reward: 3 owned and 2 just drawn count as 5. A pet
    /// not owned yet starts from 0.
    /// </summary>
    int LevelWith(ShopReturnData reward, int id) => (State.Pets.Find(id)?.level ?? 0) + (reward.newPetsWithId.Find(p => p.id == id)?.level ?? 0);
}
