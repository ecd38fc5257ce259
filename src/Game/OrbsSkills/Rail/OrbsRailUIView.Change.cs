namespace Trovanites.Game;

partial class OrbsRailUIView
{
    /// Chooses plain orbs at random; `autoConvert` changes them at once.
    public List<Orb> UpgradeRandomOrbs(OrbSpecialType specialType, int orbCount, bool autoConvert) => [];
    public Orb UpgradeSpecificOrb(int index, OrbSpecialType specialType) => orbsList[index];
    public void TriggerOnSpecialOrbSpawned(Orb orb) => OnSpecialOrbSpawned.Raise(orb);
    /// After unscaled seconds the orbs of the hero with most of them are this one's.
    public void ChangeHeroOrb(Hero hero, float delay) { }
    public Hero? GetMostOrbsHero(Hero? ignoreHero) => null;

    public void RemovePetOrb(Pet removedPet) { }
    public void OnUltiReadyRemoveOrb() { }
    public void OrbFeverButtonUpdated() => OnUltiReadyRemoveOrb();
    public void UpdateExistingOrbs(Orb orb, int index) { }
    public void UpdateNonMovingExistingOrbs() { }
    /// Fires about ten hero orbs from the front. Answers how many.
    public int ActivateOrbsWithDelay(float dmg, float gold, Color? ringColor = null) => 0;
}
