/*
 * Builds the strip of ultimate buttons and, beside it under the same root, the orb fever button
 * and a container for tapped ultimates. The buttons hang in the strip and move with it, while the
 * other two stay where they are.
 */
namespace Trovanites.Game;

partial class HeroUltimateUI
{
    /// Its middle is at the height of the rail's lower row.
    public static HeroUltimateUI Build(Transform parent, float y)
    {
        var root = RailPicture.Group(parent, "Ultimates", new(0, y));
        var panel = root.GameObject.Add<HeroUltimateUI>();
        var strip = RailPicture.Add(root, "Strip", "rail/cover");
        strip.TakesInput = true;
        // With the pivot at the left edge, the strip's x is where it begins, however wide it is.
        // It starts closed.
        strip.Rectangle.Pivot = new(0, 0.5f);
        strip.Transform.LocalPosition = new(BAR_CLOSED_X, 0, 0);
        panel.ultimateBarTransforms = [strip.Transform];
        panel.heroUltimateButtonsContainer = RailPicture.Group(strip.Transform, "Buttons");
        panel.heroUltimateButtonsContainer.LocalPosition = default;
        // Starts hidden, at the place that ShowOrbFeverButton slides it back to.
        var fever = RailPicture.Add(root, "Orb fever", "rail/ultimate-ring", new(ORB_FEVER_BUTTON_DEFAULT_X, 0)).Hidden();
        fever.TakesInput = true;
        panel.orbFeverButton = fever.GameObject.Add<AlertImageButton>();
        panel.ultimateParticleContainer = RailPicture.Group(root, "Tapped ultimates");
        return panel;
    }
}
