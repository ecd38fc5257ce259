/*
 * Builds the countdown's pictures and number. The number stands outside the background group, so
 * it does not turn with the two layers.
 */
namespace Trovanites.Game;

partial class OrbFeverCountdownEffect
{
    const float Size = 420;

    public static OrbFeverCountdownEffect Build(Transform parent) => Templates.Build(() =>
    {
        var effect = parent.Group("Countdown").GameObject.Add<OrbFeverCountdownEffect>();
        // The cast cuts off a fraction, so a setting of 3.9 would count from 3.
        effect.countdown = (int)Content.Game.Rail.Countdown;
        effect.background = effect.Transform.Group("Background");
        effect.bottomLayer = effect.background.Picture("rail/ultimate-ground", 0, 0, Size, Size);
        effect.topLayer = effect.background.Picture("rail/ultimate-ring", 0, 0, Size, Size);
        effect.countdownText = effect.Transform.Group("Number").GameObject.Add<Text>();
        effect.countdownText.Size = 200;
        return effect;
    });
}
