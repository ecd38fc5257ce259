namespace Trovanites.Game;


public partial class UIManager : MonoSingleton<UIManager>
{
    public bool IsMenuOpen => false;
    public event Action? OnPrestigeReset, OnPrestigeComplete, OnOrbFeverEndedHideMenu;

    public void HideMenu() { }
    /// Slides HUD and menu out, or back in.
    public void Hide(float duration) { }
    public void Show(float duration) { }
    public void ShowBottomPrestigePanel() { }
    public void StartHeroSelection() { }
    public void Load()
    {
        OrbsRailUIView.Instance.Load();
        OrbsRailUIView.Instance.HeroUltimateUI.Load();
    }

    public void InitAfterDataLoaded() => OrbsRailUIView.Instance.CheckTeamBurstAvailable(false);
    /// Drags that begin on a button of a tab move the panel.
    internal IDragHandler? MenuDrag => null;
    public void EnableMenuDrag(bool on) { }
    public void ShowLoadingOverlay() { }
    public void HideLoadingOverlay() { }
    public void UnlockHeroUltimate(Hero hero) => OrbsRailUIView.Instance.HeroUltimateUI.UnlockHeroUltimate(hero);
    /// A short banner over the battle.
    public void ShowDisplayText(string text) { }

    /// Opens or closes the box that tells what a held orb would do.
    public void ToggleOrbInfo(bool on) { }
    public void UpdateOrbInfoText(HeroData? heroData, int orbChains, bool isPower, bool isSoul, string? boostText, Pet? petData, bool isUlti, Character.State state, string? boostNameText) { }

    public void StartOrbFever() => OnOrbFeverEndedHideMenu.Raise();
    public void PrestigeReset() => OnPrestigeReset.Raise();
    public void PrestigeComplete() => OnPrestigeComplete.Raise();
}
