/*
 * Loads the settings of a folder and joins them into one object. `Load` returns the stored object
 * for a known folder, or else runs the private constructor. That reads all files, stops if any had
 * a fault, builds the properties, and stops again if `Check` or `CheckServer` finds something.
 * Both stops throw a single exception with the faults gathered so far.
 */
using System.Collections.Concurrent;
using System.Collections.Immutable;

namespace Trovanites.Rules;

/// All that designers set. Never changes after loading, so every game of the process reads the same object.
public sealed partial class GameContent
{
    /// <summary>
    /// Keyed by full path, so different spellings of a relative path share an entry. A load that
    /// throws stores nothing, and the next call reads the files again. Threads that load the same
    /// folder at once may each run the constructor, but all receive the one object that was stored.
    /// </summary>
    static readonly ConcurrentDictionary<string, GameContent> Loaded = [];

    public GameSettings Game { get; }
    public FormulaSettings Formulas { get; }
    /// In the order of the hero list.
    public ImmutableArray<HeroSettings> Heroes { get; }
    /// <summary>
    /// Places in `Heroes`, not hero ids.
    /// </summary>
    public ImmutableArray<int> StartingHeroIndexes { get; }
    public ImmutableArray<AreaSettings> AllAreaSettings { get; }
    public ImmutableArray<AreaSettings> BeginnerAreaSettings { get; }
    public JesterSettings Jester { get; }
    public MasksSettings Masks { get; }
    public RunesSettings Runes { get; }
    public ArtifactSettings Artifacts { get; }
    public ImmutableArray<GodSettings> Gods { get; }
    public ImmutableArray<PetSettings> Pets { get; }
    public PerksSettings Perks { get; }
    public PowerUpSettings PowerUps { get; }
    public MidasSettings Midas { get; }
    public FairySettings Fairy { get; }
    public ImmutableArray<MilestoneData> Milestones { get; }
    public QuestsSettings Quests { get; }
    public ShopSettings Shop { get; }
    public EventsSettings Events { get; }
    public ServerSettings Server { get; }

    /// Throws a `ContentException` that names every fault.
    public static GameContent Load(string contentFolder) => Loaded.GetOrAdd(Path.GetFullPath(contentFolder), static folder => new(new SettingsReader(folder)));

    GameContent(SettingsReader reader)
    {
        // A faulty file gives null and a fault, and reading goes on, so none of these results may
        // be used before the check below.
        var game = reader.Read<GameSettings>("game");
        var formulas = reader.Read<FormulaSettings>("formulas");
        var heroes = reader.Read<HeroesFile>("heroes");
        var talents = reader.Read<TalentsFile>("talents");
        var areas = reader.Read<AreasFile>("areas");
        var masks = reader.Read<MasksSettings>("masks");
        var runes = reader.Read<RunesSettings>("runes");
        var artifacts = reader.Read<ArtifactsFile>("artifacts");
        var gods = reader.Read<GodsFile>("gods");
        var pets = reader.Read<PetsFile>("pets");
        var perks = reader.Read<PerksSettings>("perks");
        var boosts = reader.Read<BoostsFile>("boosts");
        var milestones = reader.Read<MilestonesFile>("milestones");
        var quests = reader.Read<QuestsFile>("quests");
        var shop = reader.Read<ShopSettings>("shop");
        var events = reader.Read<EventsSettings>("events");
        var server = ServerSettings.Read(reader);
        // Must stand before the first use: the `!` marks from here on rely on it.
        if (reader.Faults.Count > 0) throw new ContentException(reader.Faults);

        (Game, Formulas, Masks, Runes, Perks, Shop, Events, Server) = (game!, formulas!, masks!, runes!, perks!, shop!, events!, server!);
        // Talents have their own file and are added to each hero here; the order of the hero list
        // stays.
        Heroes = [.. heroes!.AllHeroSettings.Select(talents!.AddTo)];
        StartingHeroIndexes = heroes.StartingHeroIndexes;
        // Both lists of areas are built from the same waves and line-ups.
        AllAreaSettings = areas!.Build(areas.AllAreaSettings);
        BeginnerAreaSettings = areas.Build(areas.BeginnerAreaSettings);
        Jester = areas.Jester;
        Artifacts = artifacts!.Build();
        Gods = gods!.Gods;
        Pets = pets!.Pets;
        (PowerUps, Midas, Fairy) = (boosts!.PowerUps, boosts.Midas, boosts.Fairy);
        Milestones = milestones!.Milestones;
        // Needs the hero ids, so it must follow the filling of `Heroes`.
        Quests = quests!.Build(Heroes.Select(h => h.HeroId));

        // The checks read the properties, so each must be set by now. They add to the reader's
        // list, which was empty until here.
        Check(reader.Faults);
        CheckServer(reader.Faults);
        if (reader.Faults.Count > 0) throw new ContentException(reader.Faults);
        // Comes last, so that faulty content never replaces the shared formulas. It is static:
        // content loaded later from another folder takes its place.
        FormulaSettings.Instance = Formulas;
    }

    /// <summary>
    /// Searches by id, not by place, and throws if no hero has it. `Check` makes sure that ids 0 to
    /// 7 exist.
    /// </summary>
    public HeroSettings Hero(int heroId) => Heroes.First(h => h.HeroId == heroId);

    /// Clothes made for a season can be had in no other.
    public bool IsInSeason(ImmutableArray<ItemData> items, DateTime opened) => items.IsDefaultOrEmpty || items.All(i =>
        i.SkinData is not { HeroId: { } hero } skin || Hero(hero).SeasonOf(skin) is var season && (season == SeasonalEvent.None || season == Events.SeasonOf(opened).SeasonalEventType));
}
