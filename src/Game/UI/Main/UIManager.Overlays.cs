namespace Trovanites.Game;

partial class UIManager
{
    /// Opens or closes the box that tells what a held orb would do.
    public void ToggleOrbInfo(bool on) { }
    public void UpdateOrbInfoText(HeroData? heroData, int orbChains, bool isPower, bool isSoul, string? boostText, Pet? petData, bool isUlti, Character.State state, string? boostNameText) { }
    /// A short line over the battle.
    public void ShowDisplayText(string text) { }
    public void StartOrbFever() => OnOrbFeverEndedHideMenu.Raise();
}
