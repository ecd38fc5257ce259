namespace Trovanites.Game;

/// A running perk, seen in the battle.
public partial class PerkInGame : Component
{
    /// Behind the scene, or back into the battle.
    public void PrestigeLayering(bool on, float zPos) { }
    public void PlayEffect() { }
}
