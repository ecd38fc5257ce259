/*
 * Builds the panel of ultimates and its orb fever button. The strip starts at its closed position
 * with the button container inside it, so the buttons travel with it, while the fever button and
 * the tapped ultimates hang on the root and do not follow it.
 */
namespace Trovanites.Game;

partial class HeroUltimateUI
{
    /// Its middle is at the height of the rail's lower row.
    public static HeroUltimateUI Build(Transform parent, float y)
    {
        var root = parent.Group("Ultimates", 0, y);
        var panel = root.GameObject.Add<HeroUltimateUI>();
        var strip = root.Picture("rail/cover", BAR_CLOSED_X);
        strip.TakesInput = true;
        // With the pivot at the left edge, a change of width leaves that edge in place.
        strip.Rectangle.Pivot = new(0, 0.5f);
        panel.ultimateBarTransforms = [strip.Transform];
        panel.heroUltimateButtonsContainer = strip.Transform.Group("Buttons");
        panel.heroUltimateButtonsContainer.LocalPosition = default;
        panel.AddOrbFeverButton(root);
        panel.ultimateParticleContainer = root.Group("Tapped ultimates");
        return panel;
    }

    void AddOrbFeverButton(Transform root)
    {
        // Hidden at first, which makes OrbFeverModeAvailable false until the tournament is found
        // to be on.
        orbFeverButton = root.Button<AlertImageButton>("rail/ultimate-ring", ORB_FEVER_BUTTON_DEFAULT_X, 0).Hidden();
        var face = orbFeverButton.Transform.Picture(EventKind.Of(EventCode.OrbTournament).Picture, 0, 4, 100, 100);
        var orbs = OrbFeverSpriteAnimation.Build(orbFeverButton.Transform);
        orbFeverButton.toggleGraphics = [face.Toggle(Color.White, Color.White.WithAlpha(0.5f)), orbs.Toggle(Color.White, Color.White.WithAlpha(0.5f))];
        orbFeverCooldownTimer = orbFeverButton.Transform.Bar(0, -52, 110, 24);
        orbFeverCooldownText = orbFeverButton.Transform.Label("", 0, 0, TextKind.Number);
        noInternetObject = orbFeverButton.Transform.Picture("icons/offline", 44, 44, 50, 50).Hidden().GameObject;
    }
}
