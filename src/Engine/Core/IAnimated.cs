namespace Trovanites.Engine;

/// Components that move by themselves after the tweens: rigs, sprite sequences, particles.
interface IAnimated
{
    void Animate(float delta, float unscaledDelta);
}
