namespace Trovanites.Game;

/// The strip at the rail's right end with the buttons of the ready ultimates.
public sealed partial class HeroUltimateUI : Component
{
    readonly List<HeroUltimateButton> heroUltimateButtons = new(4);
    readonly List<Hero> ultimateReadyHeroes = new(4);

    /// Slid away for orb fever.
    public bool IsHidden { get; set; }
    public int UltimateReadyCount => ultimateReadyHeroes.Count;
    public bool OrbFeverModeAvailable => false;
    /// Every click on the fever button.
    public event Action? OnOrbTournamentTutorial;

    public void Load() { }
    public void UnlockHeroUltimate(Hero? hero) { }
    public HeroUltimateButton? GetHeroUltiButton(Hero hero) => heroUltimateButtons.Find(b => b.OwnerHero == hero);
    public ImageButton? GetHeroUltiImageButton(Hero hero) => GetHeroUltiButton(hero)?.GetUltiImageButton;
    public void Hero_OnUltimateActivated(Hero hero, Vector3 buttonPosition) { }

    public void SetActiveOrbFeverButton(bool active) { }
    public void ToggleOrbFeverButton(bool isEnable) => OnOrbTournamentTutorial.Raise();
    public void ShowOrbFeverButton() { }
    public void HideOrbFeverButton() { }
}
