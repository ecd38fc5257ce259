namespace Trovanites.Game;

/// Whom orbs on the rail belong to: a hero or a pet.
public interface IOrbOwner
{
    Sprite? OrbSprite { get; }
    Color OrbTint { get; }
    bool CanActivateOrb { get; }
    bool CanChain { get; }
    int MaxChainLength { get; }
    Color OrbChainColor { get; }
    /// His orbs may become power or soul orbs, or somebody else's.
    bool CanConvertSpecial { get; }
    /// The chance that a fired chain turns its neighbours into power orbs.
    double PowerAdjacentOrbStat { get; }
    AudioItem OrbClickAudio { get; }
    void ActivateOrbChain(OrbChain.Data data);
    event Action? OnOrbStateChanged;
}
