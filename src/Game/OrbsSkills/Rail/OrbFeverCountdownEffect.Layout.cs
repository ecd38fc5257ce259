/*
 * Builds the countdown: two round layers in one background group, with a number added after them.
 */
namespace Trovanites.Game;

partial class OrbFeverCountdownEffect
{
    const float Size = 420;

    public static OrbFeverCountdownEffect Build(Transform parent) => Templates.Build(() =>
    {
        var effect = RailPicture.Group(parent, "Countdown").GameObject.Add<OrbFeverCountdownEffect>();
        // The cast drops a fraction, so 3.9 would count from 3.
        effect.countdown = (int)Content.Game.Rail.Countdown;
        // Parent of both layers, so that moving or scaling it takes them along together.
        effect.background = RailPicture.Group(effect.Transform, "Background");
        effect.bottomLayer = RailPicture.Add(effect.background, "Bottom", "rail/ultimate-ground", default, new(Size));
        effect.topLayer = RailPicture.Add(effect.background, "Top", "rail/ultimate-ring", default, new(Size));
        effect.countdownText = GameObject.Rect("Number", effect.Transform).Add<Text>();
        effect.countdownText.Size = 200;
        return effect;
    });
}
