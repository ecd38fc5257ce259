/*
 * Presents a pet as the owner of an orb that works alone: it can always be used and never chains.
 * Using it leads from `ActivateOrbChain` to `ActivateSkill`, which frees the pet for its next orb.
 */
namespace Trovanites.Game;

public partial class Pet(PetSettings settings) : IOrbOwner
{
    public PetSettings Settings => settings;
    public string Name => settings.Name;
    public string SkillDesc => settings.SkillFormat;
    /// One of its orbs is on the rail or its skill still runs.
    public bool IsOrbSpawned { get; set; }

    public Sprite? OrbSprite => Art.Sprite("orbs/orb-pet");
    public Color OrbTint => Color.White;
    public bool CanActivateOrb => true;
    public bool CanChain => false;
    public int MaxChainLength => 1;
    public Color OrbChainColor => Color.White;
    public bool CanConvertSpecial => false;
    public double PowerAdjacentOrbStat => 0;
    public AudioItem OrbClickAudio => AudioItem.SFX_WISP_ORB_CLICK;
    /// <summary>
    /// The chain's data is not needed, since a pet's orb has a length of 1.
    /// </summary>
    public void ActivateOrbChain(OrbChain.Data data) => ActivateSkill();
    /// <summary>
    /// Keeps no subscribers and is never raised: whether the orb can be used does not change.
    /// </summary>
    public event Action? OnOrbStateChanged { add { } remove { } }

    public void ActivateSkill() => IsOrbSpawned = false;
}
