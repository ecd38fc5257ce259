namespace Trovanites.Game;

/// The rail on which orbs travel, join into chains and are tapped.
public sealed partial class OrbsRailUIView : MonoSingleton<OrbsRailUIView>
{
    public const int ORBVIEWS_PER_ROW = 7, MAX_POSSIBLE_ORBS = 64, ORBFEVER_MAX_ORBS = 63, MAX_TEAM_BURST_CHARGE = 350;
    public static readonly Vector2 ORBVIEW_SIZE = new(148, 152);

#pragma warning disable CS0067
    /// A hero's chain has fired its skill.
    public event Action<Hero, OrbChain.Data>? OnOrbChainActivated;
    public event Action<Orb>? OnSpecialOrbSpawned, OnPetOrbSpawned, OnBoostOrbSpawned;
    public event Action? OnPetOrbActivated, OnBoostOrbActivated, OnOrbFeverFlowEnded, OnOrbTournamentPopUpClosed;
#pragma warning restore CS0067

    readonly List<Orb> orbsList = new(MAX_POSSIBLE_ORBS);
    readonly List<OrbChain> orbChainsList = new(MAX_POSSIBLE_ORBS);

    public bool IsSpawningOrbs { get; private set; }
    /// In the layout of orb fever.
    public bool IsExpanded { get; private set; }

    public void Load() { }
    public void StartGame() { }
    public void PrestigeReset() { }

    public Orb GetTutorialOrb() => orbsList[0];
    public Vector3 CalculateOrbViewPosition(float positionIndex) => default;
    public void ToggleOrbSpawn(bool on) => IsSpawningOrbs = on;
}
