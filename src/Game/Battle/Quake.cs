namespace Trovanites.Game;

/// Shakes the battle ground up and down. Its sides stay at the edges of the screen.
public sealed class Quake : Component
{
    const float Blow = 0.2f, SwingsPerSecond = 15;

    float strength, duration, age;

    public void Play(float strength, float duration = Blow) => (this.strength, this.duration, age, Enabled) = (strength, duration, 0, true);

    protected override void OnUpdate()
    {
        age += Clock.UnscaledDelta;
        if (age >= duration) Enabled = false;
        else Transform.SetLocalPositionY(strength * MathF.Cos(age * SwingsPerSecond * MathF.Tau) * (1 - age / duration));
    }

    protected override void OnDisabled() => Transform.SetLocalPositionY(0);
}
