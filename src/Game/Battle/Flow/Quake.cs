namespace Trovanites.Game;

/// Shakes the battle ground up and down. Its sides stay at the edges of the screen.
public sealed class Quake : Component
{
    const float Duration = 0.2f, Swings = 3;

    float strength, age;

    public void Play(float strength) => (this.strength, age, Enabled) = (strength, 0, true);

    protected override void OnUpdate()
    {
        age += Clock.UnscaledDelta;
        if (age >= Duration) Enabled = false;
        else Transform.SetLocalPositionY(strength * MathF.Cos(age / Duration * Swings * MathF.Tau) * (1 - age / Duration));
    }

    protected override void OnDisabled() => Transform.SetLocalPositionY(0);
}
