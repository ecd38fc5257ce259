namespace Trovanites.Game;

partial class OrbsRailUIView
{
    /// Orbs since the last pet's one.
    public int SpawnPetOrbCounter { get; private set; }

    /// None when the rail has no room or spawning is off.
    public Orb? SpawnOrb(bool ignoreIsSpawning, OrbSpecialType type, float extraSpecialChance) => null;
    /// One after another.
    public void SpawnOrbsWithDelay(int count, OrbSpecialType type, float extraSpecialChance) { }
    /// The next hero orb is his.
    public void SetSpecificHeroOrb(Hero hero) { }
    public void SetPetSpawnOrbCounter(int num) => SpawnPetOrbCounter = num;
    public void InitPetOrbs(Pet pet, Pet? replacePet) { }
    public void InitHeroOrbs(Hero hero) { }
}
