namespace Trovanites.Game;

/// An equipped pet, seen in the battle.
public partial class PetInGame : Component
{
    /// Behind the scene, or back into the battle.
    public void PrestigeLayering(bool on, float zPos) { }
}
