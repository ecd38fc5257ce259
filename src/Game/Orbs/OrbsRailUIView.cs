/*
 * Runs the orb rail: pools for orbs, chains and flying particles, the two ordered lists, and the
 * per-frame work of spawning and moving. Build fills the last point of railPath, OnCreated derives
 * the other three from it, Load makes the pools and subscribes, and StartGame switches spawning
 * on. After that OnUpdate drives everything until PrestigeReset switches spawning off. Positions
 * along the rail are plain numbers counted from the front, which CalculateOrbViewPosition turns
 * into places.
 */
namespace Trovanites.Game;

/// The rail on which orbs travel, join into chains and are tapped.
public sealed partial class OrbsRailUIView : MonoSingleton<OrbsRailUIView>
{
    /// <summary>
    /// The lists start with room for 64, so even the 63 orbs of the expanded rail never make them
    /// grow.
    /// </summary>
    public const int ORBVIEWS_PER_ROW = 7, MAX_POSSIBLE_ORBS = 64, ORBFEVER_MAX_ORBS = 63;
    public static readonly Vector2 ORBVIEW_SIZE = new(148, 152);

    /// Both rows; the expanded rail goes on below with the next two.
    const int Block = 2 * ORBVIEWS_PER_ROW;
    /// <summary>
    /// Extra space between pairs of rows, so one block lies 2 * 152 + 3 = 307 below the last.
    /// </summary>
    const float BlockGap = 3;

    readonly List<Orb> orbsList = new(MAX_POSSIBLE_ORBS);
    readonly List<OrbChain> orbChainsList = new(MAX_POSSIBLE_ORBS);

    HeroUltimateUI heroUltimateUI = null!;
    /// <summary>
    /// Four points from the way in to the front; OnCreated needs the last one set beforehand.
    /// </summary>
    Vector3[] railPath = [];
    Vector3 railEndLocationCache;
    internal GameObjectPool<Orb> orbPool = null!;
    GameObjectPool<OrbChain> orbChainPool = null!;
    GameObjectPool<OrbParticle> orbParticlePool = null!, ultiParticlePools = null!;
    GameObjectPool<ParticleSystem> orbParticleTrailPool = null!;

    /// A hero's chain has fired its skill.
    public event Action<Hero, OrbChain.Data>? OnOrbChainActivated;
    public event Action<Orb>? OnSpecialOrbSpawned, OnPetOrbSpawned, OnBoostOrbSpawned;
    public event Action? OnPetOrbActivated, OnBoostOrbActivated, OnOrbFeverFlowEnded, OnOrbTournamentPopUpClosed;

    /// Front first.
    public IReadOnlyList<Orb> Orbs => orbsList;
    public IReadOnlyList<OrbChain> OrbChains => orbChainsList;
    public HeroUltimateUI HeroUltimateUI => heroUltimateUI;
    /// In the layout of orb fever.
    public bool IsExpanded { get; private set; }

    /// Orbs that the rail holds. Ready ultimates and the fever button take room.
    public int Capacity => IsExpanded ? ORBFEVER_MAX_ORBS : maxOrbs - heroUltimateUI.UltimateReadyCount - (heroUltimateUI.OrbFeverModeAvailable ? 1 : 0);

    protected override void OnCreated()
    {
        base.OnCreated();
        // Must come first, as CalculateOrbViewPosition measures each place from this point and the
        // next step calls it three times.
        railEndLocationCache = railPath[^1];
        (railPath[0], railPath[1], railPath[2]) = (CalculateOrbViewPosition(Block), CalculateOrbViewPosition(ORBVIEWS_PER_ROW), CalculateOrbViewPosition(ORBVIEWS_PER_ROW - 1));
        nextPetOrbCounter = GameRandom.Range(FewestOrbsToPet, MostOrbsToPet + 1);
    }

    /// <summary>
    /// Call it once: a second call would subscribe InitOrbFeverData again and replace the pools.
    /// </summary>
    public void Load()
    {
        LoadSpawning();
        orbPool = new(Orb.Template, MAX_POSSIBLE_ORBS, orbViewsContainerTransform);
        orbChainPool = new(OrbChain.Template, MAX_POSSIBLE_ORBS, orbChainsContainerTransform);
        orbParticlePool = new(OrbParticle.Template, MAX_POSSIBLE_ORBS, orbParticleContainerTransform);
        orbParticleTrailPool = new(TrailTemplate, MAX_POSSIBLE_ORBS, orbParticleTrailContainerTransform);
        ultiParticlePools = new(OrbParticle.Template, 4, ultiViewContainerTransform);
        EventsManager.Instance.OnEventListUpdated += InitOrbFeverData;
        ShowTeamBurstCharge();
    }

    /// Again after each prestige.
    public void StartGame()
    {
        IsSpawningOrbs = true;
        InitOrbFeverData();
    }

    /// <summary>
    /// Spawning stays off afterwards until StartGame runs again.
    /// </summary>
    public void PrestigeReset()
    {
        IsSpawningOrbs = false;
        specificHeroOrb = null;
        DebugClearOrbs();
        CheckTeamBurstAvailable(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        GlobalStatManager.Living?.OnStatsUpdated -= OnGlobalStatsUpdated;
        EventsManager.Living?.OnEventListUpdated -= InitOrbFeverData;
    }

    protected override void OnUpdate()
    {
        // The expanded rail skips the regular spawning; the other steps run in both layouts, on
        // unscaled time, so that slowing the game doesn't slow the rail.
        if (!IsExpanded) TickSpawning(Clock.UnscaledDelta);
        TickOrbFever(Clock.UnscaledDelta);
        ShowCountdown();
        MoveOrbs(Clock.UnscaledDelta);
    }

    /// What the tutorial points at.
    public Orb GetTutorialOrb() => orbsList[0];

    /// From the front at the upper right: left, one row down, right.
    public Vector3 CalculateOrbViewPosition(float positionIndex)
    {
        float inBlock = positionIndex % Block, leaving = Math.Clamp(inBlock - (Block - 1), 0, 1);
        // Rounding comes before the whole-number division, so that a float error such as 13.999
        // still counts as block 1. Position 20 gives 20 - 6 = 14, hence block 1.
        int block = (int)MathF.Round(positionIndex - inBlock) / Block;
        // Grows to 6 along the upper row, then shrinks along the lower one: position 9 gives 6 - 2
        // = 4.
        float left = MathF.Min(inBlock, ORBVIEWS_PER_ROW - 1) - MathF.Max(inBlock - ORBVIEWS_PER_ROW, 0);
        // Goes from 0 to 1 between positions 6 and 7, where left stays at 6, so an orb there moves
        // straight down.
        float down = Math.Clamp(inBlock - (ORBVIEWS_PER_ROW - 1), 0, 1);
        if (IsExpanded) down += leaving;
        else left -= leaving;
        return railEndLocationCache - new Vector3(left * ORBVIEW_SIZE.X, down * ORBVIEW_SIZE.Y + block * (2 * ORBVIEW_SIZE.Y + BlockGap), 0);
    }
}
